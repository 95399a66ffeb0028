using Brelvo.Game.Level.Goals;
using static Brelvo.Game.Level.Goals.MenuLevelRewardInformation;

namespace Brelvo.Game.Rewards.Daily;

public enum DailyRewardRarity { Simple, Rare, ExceedinglyRare }
public enum DailyRewardState { Future, Claim, Collected }

/// <summary>One day of the calendar.</summary>
/// <param name="Day">Its number in the save: the day after it.</param>
public sealed record DailyRewardData(RewardValue Reward, int Day, DailyRewardRarity Rarity)
{
    /// <summary>From 1 to the last one.</summary>
    public int Number => Day - SaveRewardsValues.DAILY_REWARD_SEED_START_DATE_DAY;

    public bool IsToday => Day == Utilities.GetCurrentDayStartsFrom2000() + 1;

    public DailyRewardState GetState() =>
        SaveRewardsValues.CLAIMED_DAILY_REWARDS.Contains(Day) ? DailyRewardState.Collected : IsToday ? DailyRewardState.Claim : DailyRewardState.Future;

    /// <summary>Today's present, once more for an advert.</summary>
    public bool CanBeDoubled => SaveRewardsValues.DAILY_REWARDS_X2_LAST_DAY != Day;

    /// <summary>Nothing happens on any day but its own.</summary>
    public void Claim()
    {
        if (GetState() != DailyRewardState.Claim) return;
        SaveRewardsValues.CLAIMED_DAILY_REWARDS.Add(Day);
        SaveRewardsValues.DAILY_REWARDS_LAST_CLAIMED_DAY = Number;
        Give();
    }

    public void Double()
    {
        if (GetState() != DailyRewardState.Collected || !CanBeDoubled) return;
        SaveRewardsValues.DAILY_REWARDS_X2_LAST_DAY = Day;
        Give();
    }

    void Give()
    {
        MenuRewardsController.Grant(Reward, Reward.TypeReward == RewardType.Likes ? "likes" : "daily_reward", viewItem: true);
        MenuEventsManager.DailyRewardClaimed(Day);
    }
}
