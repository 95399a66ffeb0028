using Brelvo.Game.Items;

namespace Brelvo.Game.App.Widgets;

/// <summary>Items.</summary>
public static partial class GameTheme
{
    /// <param name="Third">A colour more, for a frame that turns.</param>
    public sealed record RarityLook(SkinItemRarity Rarity, Tone Base, Tone Bright, float Frame, float Plate, float Glow, float GlowAlpha, Tone? Third = null);

    sealed partial record Data
    {
        public required RarityLook[] Rarity { get; init; }
    }

    public static RarityLook Of(SkinItemRarity rarity) => All.Rarity[(int)rarity];
}
