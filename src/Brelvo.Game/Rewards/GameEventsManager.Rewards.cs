/*
 * Announces rewards taken in a run, one at a time or as a list; the methods only raise the events,
 * so granting and saving are up to others.
 */
using Brelvo.Game.Level.Goals;

namespace Brelvo.Game.Core;

/// <summary>Rewards that the player takes in a run.</summary>
public static partial class GameEventsManager
{
    public static readonly GameEvent<MenuLevelRewardInformation.RewardValue> OnRewardCollected = new();
    public static void CollectSecret(MenuLevelRewardInformation.RewardValue reward) => OnRewardCollected.Raise(reward);
    public static readonly GameEvent<List<MenuLevelRewardInformation.RewardValue>> OnRewardsCollected = new();
    public static void CollectReward(List<MenuLevelRewardInformation.RewardValue> rewards) => OnRewardsCollected.Raise(rewards);
}
