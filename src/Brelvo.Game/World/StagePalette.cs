namespace Brelvo.Game.World;

/// <summary>All colours of one stage. The accent belongs to the interface, the glow to the things one rides, the rest to the sky behind them.</summary>
public sealed record StagePalette(
    LevelColors Color, Color Accent, Color AccentBright, Color Glow, Color Corona, Color Horizon, Color Zenith, Color Deep, Color Danger)
{
    static StagePalette[]? _all;

    public static IReadOnlyList<StagePalette> All => _all ??= DataFile.Read<StagePalette[]>("look/stages.jsonc");

    /// <summary>The colour's own palette; white's for a colour that has none.</summary>
    public static StagePalette Of(LevelColors color) => All.FirstOrDefault(p => p.Color == color) ?? All[0];
}
