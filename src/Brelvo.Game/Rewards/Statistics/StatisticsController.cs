using Brelvo.Game.Rewards.Windows;
using Brelvo.Game.Services;

namespace Brelvo.Game.Rewards.Statistics;

/// <summary>The statistics: how much of the game is done, with its rewards, and the figures of all runs. They are counted anew at each opening.</summary>
public sealed class StatisticsController : MainWindowAddressable
{
    readonly List<StatisticsCompletionProgress> _completionProgresses = StatisticsCompletionProgress.All();

    ProgressSection View => (ProgressSection)Section;

    public override void Initialize() { }

    protected override void OnEnable()
    {
        Listen(MenuEventsManager.OnCompletionRewardComplete, View.UpdateRewards);
        Listen(Purchaser.OnBuyPremiumPass, UpdateProgress);
        UpdateProgress();
    }

    public void UpdateProgress()
    {
        GameProgressStats.Instance?.UpdateStats();
        foreach (var part in _completionProgresses) part.CalculateProgress();
        // What the game doesn't have yet is no part of it.
        View.Show(_completionProgresses.FindAll(p => p.Count == null || p.Counted.All > 0), _completionProgresses[0].Progress, StatisticBlocks.Window);
    }
}
