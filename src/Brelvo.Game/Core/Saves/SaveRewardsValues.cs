using Brelvo.Engine.Storage;

namespace Brelvo.Game.Core.Saves;

/// <summary>Daily, activity and advert rewards.</summary>
public static class SaveRewardsValues
{
    public static int DAILY_REWARD_SEED_START_DATE_DAY; // day number on which the cycle began
    [Saved(Key = "DAILY_REWARDS_LAST_DAY")] public static int DAILY_REWARDS_LAST_CLAIMED_DAY;
    public static int DAILY_REWARDS_CURRENT_SEED; // 0 until the rewards of the cycle are drawn
    public static int DAILY_ACTIVITY_REWARDED_COUNT;
    public static int DAILY_REWARDS_X2_LAST_DAY;
    public static List<int> CLAIMED_DAILY_REWARDS = [];
    public static List<int> CLAIMED_DAILY_ACTIVITY_REWARDS = [];
    public static int ADS_REWARD_COUNT;
    public static int ADS_REWARD_COUNT_TODAY;
    public static double ADS_REWARD_FIRST_REWARD_LAST_TIME; // played seconds at the last one
    public static DateTime ADS_REWARD_COMPLETED_LAST_DATE;

    static readonly SaveKeys Keys = new(typeof(SaveRewardsValues));
    internal static void Load(KeyValueStore source) => Keys.Load(source);
    public static void Save() => Keys.Save();
}
