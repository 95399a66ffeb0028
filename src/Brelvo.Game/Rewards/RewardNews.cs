/*
 * Keeps the marks of three menu sections in step with what can be taken. Events lead to one of two
 * checks, LookAtToday or LookAtProgress, and both end in Mark. A timer repeats only the first
 * check.
 */
using Brelvo.Game.Rewards.Daily;
using Brelvo.Game.Rewards.Statistics;
using Brelvo.Game.Rewards.Store;

namespace Brelvo.Game.Rewards;

/// <summary>Marks on the menu's tabs where something can be taken.</summary>
public sealed class RewardNews : Component
{
    const double SecondsBetweenLooks = 5;

    protected override void OnEnable()
    {
        Listen(MenuEventsManager.OnMenuLoaded, LookAtProgress);
        Listen(MenuEventsManager.OnCompletionRewardComplete, LookAtProgress);
        Listen(
            [
                MenuEventsManager.OnMenuLoaded,
                MenuEventsManager.OnMenuLevelRewardComplete,
                DayOfPlaying.OnNewDay,
                PeriodicCurrencyReward.OnTakeDailyReward,
            ],
            LookAtToday);
        Listen(MenuEventsManager.OnDailyRewardClaimed, _ => LookAtToday());
        Run(async life =>
        {
            while (true)
            {
                await MainThread.RealSeconds(SecondsBetweenLooks, life); // the gift comes by itself
                LookAtToday();
            }
        });
    }

    static void LookAtToday()
    {
        Mark("rewards.today", DailyRewardsController.IsPresentWaiting || DayOfPlaying.InstanceOrNone?.HasReady == true);
        Mark("rewards.shop", PeriodicCurrencyReward.IsAvailable);
    }

    static void LookAtProgress()
    {
        var parts = StatisticsCompletionProgress.All();
        // All() builds new parts with a progress of 0, so each is calculated before HasReady is
        // asked; this also reports milestones newly passed.
        foreach (var part in parts) part.CalculateProgress();
        Mark("rewards.progress", parts.Exists(p => p.HasReady));
    }

    /// <summary>
    /// A ready section is passed on as 0 and one with nothing to take as -1, so 0 doesn't mean
    /// empty here.
    /// </summary>
    static void Mark(string section, bool isReady) => MenuNews.Set(section, isReady ? 0 : -1);
}
