namespace Brelvo.Game.Level.Goals;

/// <summary>What a reward grants.</summary>
public enum RewardType { Currency, Item, Case, Likes, Pattern, Recipe }
