using Brelvo.Game.Items;
using Brelvo.Game.World;

namespace Brelvo.Game.Cases;

/// <summary>A pattern that the player lays on all platforms of its kind.</summary>
public sealed class PlatformSkinInformation(PlatformPattern look)
{
    readonly Dictionary<LevelColors, PatternMaterialVariant> _variants = [];

    public int ID => look.Id;
    public string ItemName => look.Name;
    public SkinItemRarity SkinItemRarity => look.Rarity;
    public PlatformType PlatformType => look.Type;

    /// <summary>How it looks on platforms of this colour. Where there is no colour, there is no pattern.</summary>
    public PatternMaterialVariant? GetCachedVariant(LevelColors color)
    {
        if (color == LevelColors.None) return null;
        return _variants.TryGetValue(color, out var variant) ? variant : _variants[color] = new(color, look.Material(color).Copy());
    }
}

/// <summary>A pattern in one colour. The material is shared by all platforms that wear it, and by nothing else.</summary>
public sealed record PatternMaterialVariant(LevelColors Color, Material CachedMaterial);
