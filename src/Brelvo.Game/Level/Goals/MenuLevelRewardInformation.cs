using static Brelvo.Game.Level.Goals.MenuLevelRewardInformation.RewardValue;

namespace Brelvo.Game.Level.Goals;

/// <summary>A list of rewards, in the order in which they are shown. It is shared: who changes a reward changes it for everybody.</summary>
public partial class MenuLevelRewardInformation
{
    public List<RewardValue> Rewards { get; init; } = [];

    /// <summary>Neither hidden nor for the few: what a level has to give to everybody.</summary>
    static bool IsDefault(RewardValue r) => !r.SuperSecret && r.RewardWay != RewardAchievementWay.DiamondTimeResult;

    IEnumerable<RewardValue> Secrets(bool super) => Rewards.Where(r => r.RewardWay == RewardAchievementWay.Secret && r.SuperSecret == super);

    public RewardValue? GetRewardByIndex(int index) => Rewards.ElementAtOrDefault(index);
    public RewardValue? GetRewardByID(string id) => Rewards.FirstOrDefault(r => r.RewardId == id);

    public int GetAllRewardsCompletedCount() => Rewards.Count(r => r.IsRewardCompleted());
    public int GetCanRewardsCompletedCount(LevelInformation level) => Rewards.Count(r => r.CanRewardCompleted(level));
    public bool IsAllSimpleRewardsCompleted() => Rewards.All(r => !IsDefault(r) || r.HideReward || r.IsRewardCompleted());

    public int GetDefaultRewardsCount() => Rewards.Count(IsDefault);
    public int GetDefaultRewardsCompletedCount() => Rewards.Count(r => !r.SuperSecret && r.IsRewardCompleted());
    public int GetSimpleSecretsRewardsCount() => Secrets(super: false).Count();
    public int GetSuperSecretsRewardsCount() => Secrets(super: true).Count();
    public int GetSimpleSecretsRewardsCompletedCount() => Secrets(super: false).Count(r => r.IsRewardCompleted());
    public int GetSuperSecretsRewardsCompletedCount() => Secrets(super: true).Count(r => r.IsRewardCompleted());

    public RewardValue? HasDiamondReward() => Rewards.FirstOrDefault(r => r.RewardWay == RewardAchievementWay.DiamondTimeResult);
    public RewardValue? HasGoldReward() => Rewards.FirstOrDefault(r => r.RewardWay == RewardAchievementWay.BestDeveloperResult);
    public RewardValue? HasBestScoreReward() => Rewards.Where(r => r.RewardWay == RewardAchievementWay.MaxScore).MaxBy(r => r.MaxScoreForOpen);
    /// <summary>The time that a run of so many seconds missed by the least, and by how much. Nothing when all are reached.</summary>
    public (RewardValue? Goal, float Missing) GetMissedTime(LevelInformation level, float time) => Rewards
        .Where(r =>
            r.RewardWay is RewardAchievementWay.TimePass or RewardAchievementWay.BestDeveloperResult or RewardAchievementWay.DiamondTimeResult
                && !r.IsRewardCompleted() && !r.CanRewardCompleted(level))
        .Select(r => (
            (RewardValue?)r,
            time - (r.RewardWay == RewardAchievementWay.BestDeveloperResult ? level.BestDeveloperTimeResult : r.TimePassLevelForOpen)))
        .OrderBy(r => r.Item2).FirstOrDefault();

    /// <summary>Seconds for the diamond trophy; 999 when the level has none.</summary>
    public float GetNecessaryDiamondSpeedrunTime() => HasDiamondReward()?.TimePassLevelForOpen ?? 999;
}
