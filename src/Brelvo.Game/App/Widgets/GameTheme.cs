namespace Brelvo.Game.App.Widgets;

/// <summary>
/// How the interface shows the things of this game, read from data/ui/game.jsonc; each folder knows the looks of its own. The
/// rest is <see cref="Theme"/>.
/// </summary>
public static partial class GameTheme
{
    public sealed record CurrencyLook(string Icon, Tone Tone);

    sealed partial record Data
    {
        public required Dictionary<CurrencyType, CurrencyLook> Currency { get; init; }
    }

    static Data? _data;
    static Data All => _data ??= DataFile.Read<Data>("ui/game.jsonc");

    public static CurrencyLook Of(CurrencyType currency) => All.Currency[currency];
}
