namespace Brelvo.Game.Rewards;

/// <summary>A list of rewards, in the order in which they are shown. It is shared: who changes a reward changes it for everybody.</summary>
public partial class MenuLevelRewardInformation
{
    public List<RewardValue> Rewards { get; init; } = [];
}
