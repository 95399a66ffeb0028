using static Brelvo.Game.Level.Goals.MenuLevelRewardInformation;

namespace Brelvo.Game.Rewards.Statistics;

/// <summary>A reward for having done so much of something.</summary>
public sealed class CompletionRewardValue : RewardValue
{
    /// <summary>Percent.</summary>
    public float CompletionProgressForOpen { get; init; } = 100;
    /// <summary>Only for owners of the premium pass.</summary>
    public bool IsPremium { get; init; }

    public bool CanRewardComplete(float progress) => progress >= CompletionProgressForOpen;
}
