using Brelvo.Game.Cases;

namespace Brelvo.Game.Level.Stages;

/// <summary>The kind of a platform, and of a pattern that fits it.</summary>
public enum PlatformType { None, Surf, Bhop }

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
        if (Renderer != null && skin.GetCachedVariant(PlatformColor) is { } material) Renderer.Material = material;
    }
}
