using static Brelvo.Game.Level.Goals.MenuLevelRewardInformation.RewardValue;

namespace Brelvo.Game.Rewards;

/// <summary>The sign of the way in which a reward is earned. It is bright once the goal is reached.</summary>
public sealed class RewardIndicator() : Icon("clock")
{
    static readonly Dictionary<RewardAchievementWay, string> _rewardIndicatorObjectsByWays = new()
    {
        [RewardAchievementWay.TimePass] = "clock", [RewardAchievementWay.StagesComplete] = "flag", [RewardAchievementWay.BestDeveloperResult] = "medal",
        [RewardAchievementWay.MaxScore] = "trick", [RewardAchievementWay.Secret] = "secret", [RewardAchievementWay.DiamondTimeResult] = "trophy",
    };

    public void UpdateState(bool isCompleted, RewardAchievementWay way)
    {
        if (!_rewardIndicatorObjectsByWays.TryGetValue(way, out var icon))
            throw new ArgumentException($"achievement way for this indicator is not defined! {way}");
        Show(icon);
        Tone = isCompleted ? Theme.Text.Primary : Theme.Text.Disabled;
    }
}
