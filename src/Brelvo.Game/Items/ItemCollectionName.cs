namespace Brelvo.Game.Items;

/// <summary>The collections, each with a finish of its own in data/items/finishes.jsonc.</summary>
public enum ItemCollectionName
{
    Lava, Gradient, Space, Hologram, Blizzard, Simple, Rare, Rarest, XRay, Plasma, Antigravity,
    Everything, NewYear, CommunityPack2, Crystal, Diamond, EasterEgg, CommunityPack4,
}

/// <summary>How hard a recipe is that asks for an item.</summary>
public enum SkinDifficulty { Simple, Middle, Hard, VeryHard, Extreme }
