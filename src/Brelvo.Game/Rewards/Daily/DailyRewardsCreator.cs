using Brelvo.Game.Level.Goals;

namespace Brelvo.Game.Rewards.Daily;

/// <summary>
/// Draws the calendar. It goes on for as long as the player comes each day; who misses one begins another. The save holds only
/// what it was drawn from, so the same one comes back after a restart.
/// </summary>
public static class DailyRewardsCreator
{
    sealed record Plan(int Days, int RareEvery, int ExceedinglyRareEvery, Gift[] Simple, Gift[] Rare, Gift[] ExceedinglyRare);

    static Plan? _plan;
    static Plan Data => _plan ??= DataFile.Read<Plan>("rewards/calendar.jsonc");

    public static List<DailyRewardData> Initialize()
    {
        if (!GoesOn()) Begin();
        var dice = new Random(SaveRewardsValues.DAILY_REWARDS_CURRENT_SEED);
        return [.. Enumerable.Range(1, Data.Days).Select(day =>
        {
            var (rarity, gifts) = day % Data.ExceedinglyRareEvery == 0 ? (DailyRewardRarity.ExceedinglyRare, Data.ExceedinglyRare)
                : day % Data.RareEvery == 0 ? (DailyRewardRarity.Rare, Data.Rare)
                : (DailyRewardRarity.Simple, Data.Simple);
            return new DailyRewardData(gifts[dice.Next(gifts.Length)].Reward(""), SaveRewardsValues.DAILY_REWARD_SEED_START_DATE_DAY + day, rarity);
        })];
    }

    // One that begins in the future comes from a clock that was ahead once.
    static bool GoesOn()
    {
        int
            today = Utilities.GetCurrentDayStartsFrom2000(), start = SaveRewardsValues.DAILY_REWARD_SEED_START_DATE_DAY,
            last = SaveRewardsValues.DAILY_REWARDS_LAST_CLAIMED_DAY;
        return last < Data.Days && SaveRewardsValues.DAILY_REWARDS_CURRENT_SEED != 0 && start <= today && start + last >= today;
    }

    static void Begin()
    {
        SaveRewardsValues.DAILY_REWARDS_CURRENT_SEED = Chance.Range(1, int.MaxValue);
        SaveRewardsValues.DAILY_REWARD_SEED_START_DATE_DAY = Utilities.GetCurrentDayStartsFrom2000();
        SaveRewardsValues.DAILY_REWARDS_LAST_CLAIMED_DAY = SaveRewardsValues.DAILY_REWARDS_X2_LAST_DAY = 0;
        SaveRewardsValues.CLAIMED_DAILY_REWARDS.Clear();
    }
}
