using Brelvo.Game.World;

namespace Brelvo.Game.Cases;

/// <summary>A pattern that the player lays on platforms of its kind: one material for each colour of a stage.</summary>
public class PlatformSkinInformation(PlatformType type, Func<LevelColors, Material?> variants)
{
    public PlatformType PlatformType { get; } = type;
    public Material? GetCachedVariant(LevelColors color) => variants(color);
}
