namespace Brelvo.Game.Rewards;

/// <summary>A list of rewards, as a designer wrote it.</summary>
public class MenuLevelRewardInformation
{
    /// <summary>One reward.</summary>
    public class RewardValue;
}
