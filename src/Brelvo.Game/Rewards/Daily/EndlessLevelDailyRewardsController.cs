using Brelvo.Game.Level;
using Brelvo.Game.Level.Goals;

namespace Brelvo.Game.Rewards.Daily;

/// <summary>Gives what an endless run reaches once a day, at the gate where it is reached.</summary>
public sealed class EndlessLevelDailyRewardsController : Component
{
    const string EarnFrom = "endless_gameplay_reward_reel";

    /// <summary>The run has just earned it.</summary>
    public static readonly GameEvent<EndlessLevelDailyRewardData.EndlessDailyRewardValue> OnReward = new();

    protected override void OnEnable() => Listen(EndlessLevelController.OnUpdated, rules => UpdateDailyRewards(rules.GameData!));

    void UpdateDailyRewards(LevelGameData run)
    {
        if (run.GetLevelInformation() is not EndlessLevelInformation { LevelDailyRewardData: { } data } level) return;
        foreach (var reward in data.EndlessDailyRewardValues)
            if (CanRewardCompleted(reward, level, run.GetCompletedStages())) CompleteReward(reward);
    }

    /// <summary>Only who began below a reward can reach it.</summary>
    static bool CanRewardCompleted(EndlessLevelDailyRewardData.EndlessDailyRewardValue reward, LevelInformation level, int stages) =>
        !reward.IsRewardCompleted() && stages >= reward.StagesCompleteForOpen && EndlessStart.Of(level) < reward.StagesCompleteForOpen;

    static void CompleteReward(EndlessLevelDailyRewardData.EndlessDailyRewardValue reward)
    {
        reward.CompleteReward();
        if (reward.RewardType == EndlessLevelDailyRewardData.EndlessDailyRewardType.Life) GameEventsManager.AddLives(reward.LivesCount);
        else CurrencyWallet.EarnCurrency(EarnFrom, reward.Currency, true);
        OnReward.Raise(reward);
    }
}
