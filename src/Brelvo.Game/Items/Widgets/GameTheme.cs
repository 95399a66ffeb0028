using Brelvo.Game.World;

namespace Brelvo.Game.Items.Widgets;

/// <summary>How the interface shows the things of this game, read from data/ui/game.jsonc. The rest is <see cref="Theme"/>.</summary>
public static class GameTheme
{
    public sealed record CurrencyLook(string Icon, Tone Tone);

    /// <param name="Third">A colour more, for a frame that turns.</param>
    public sealed record RarityLook(SkinItemRarity Rarity, Tone Base, Tone Bright, float Frame, float Plate, float Glow, float GlowAlpha, Tone? Third = null);

    sealed record Data(Dictionary<CurrencyType, CurrencyLook> Currency, Tone[] Cases, RarityLook[] Rarity);

    static Data? _data;
    static Data All => _data ??= DataFile.Read<Data>("ui/game.jsonc");

    public static CurrencyLook Of(CurrencyType currency) => All.Currency[currency];
    public static Tone Of(MoneyCaseType moneyCase) => All.Cases[(int)moneyCase];
    public static RarityLook Of(SkinItemRarity rarity) => All.Rarity[(int)rarity];

    /// <summary>The whole interface takes the stage's colour.</summary>
    public static void FollowStage(LevelColors stage)
    {
        if (stage != LevelColors.None) Theme.TurnAccent(StagePalette.Of(stage).Accent, StagePalette.Of(stage).AccentBright);
    }
}
