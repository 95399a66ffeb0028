using Brelvo.Game.Cases;
using Brelvo.Game.World;

namespace Brelvo.Game.Level.Stages;

/// <summary>A piece to ride or to land on.</summary>
public class Platform : StageBuildObject
{
    public PlatformType PlatformType { get; init; }
    public LevelColors PlatformColor { get; private set; } = LevelColors.None;

    /// <summary>The player's pattern that it wears.</summary>
    public PlatformSkinInformation? SkinInformation { get; private set; }

    public void SetColor(LevelColors color)
    {
        if (color != LevelColors.None) PlatformColor = color;
    }

    /// <summary>Puts the pattern on if it fits; otherwise the piece stays as it is.</summary>
    public virtual void UpdateMaterial(PlatformSkinInformation? skin)
    {
        if (skin == null || PlatformColor == LevelColors.None || skin.PlatformType != PlatformType) return;
        SkinInformation = skin;
        if (Renderer != null && skin.GetCachedVariant(PlatformColor) is { } variant) Renderer.Material = variant.CachedMaterial;
    }
}
