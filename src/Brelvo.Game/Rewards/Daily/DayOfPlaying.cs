using static Brelvo.Game.Level.Goals.MenuLevelRewardInformation;

namespace Brelvo.Game.Rewards.Daily;

/// <summary>
/// What a day of playing pays, and its end at midnight UTC. It turns the day wherever the player is then, so that what he plays
/// afterwards belongs to the new one.
/// </summary>
public sealed class DayOfPlaying : MonoSingleton<DayOfPlaying>
{
    public sealed record Plan(GiftStep[] Time, GiftStep[] Adverts, float SecondsBetweenAdverts);

    const string SessionTimeKey = "activity_t", RewardedKey = "activity_r";

    public static readonly GameEvent OnNewDay = new();

    static Plan? _plan;
    public static Plan Data => _plan ??= DataFile.Read<Plan>("rewards/activity.jsonc");

    public UpdateNextDateTimer _updateLeftTime = new() { _id = "activity" };

    public List<RewardValue> TimeRewards { get; } = Rewards(Data.Time, SessionTimeKey);
    public List<RewardValue> AdvertRewards { get; } = Rewards(Data.Adverts, RewardedKey);

    static List<RewardValue> Rewards(GiftStep[] steps, string key) => [.. steps.Select((step, i) => step.Reward($"{key}_{i}"))];

    /// <summary>Something that was played or watched for can be taken.</summary>
    public bool HasReady =>
        IsReady(TimeRewards, Data.Time, SaveManager.DAILY_TIME_LEFT)
            || IsReady(AdvertRewards, Data.Adverts, SaveRewardsValues.DAILY_ACTIVITY_REWARDED_COUNT);

    static bool IsReady(List<RewardValue> rewards, GiftStep[] steps, double reached) =>
        rewards.Where((r, i) => reached >= steps[i].At && !r.IsRewardCompleted()).Any();

    protected override void Init() => Object.Add(new SceneObject("Day") { Components = { _updateLeftTime } });

    protected override void OnEnable() => Listen(_updateLeftTime.OnUpdateNextDateTimer, NextDate);

    void NextDate()
    {
        DebugLog.Write("Next date");
        SaveRewardsValues.DAILY_ACTIVITY_REWARDED_COUNT = 0;
        SaveRewardsValues.CLAIMED_DAILY_ACTIVITY_REWARDS.Clear();
        SaveManager.DAILY_TIME_LEFT = 0;
        foreach (var reward in TimeRewards.Concat(AdvertRewards)) SaveManager.COMPLETED_REWARDS_MENU_LEVELS.Remove(reward.RewardId);
        OnNewDay.Raise();
    }
}
