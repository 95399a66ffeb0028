namespace Brelvo.Game.Player;

/// <summary>What borrowed knives and things in the air do to the player: one push each, from data/player/boosts.jsonc.</summary>
public static class Boosts
{
    static Dictionary<string, MovementElementState>? _all;

    static Dictionary<string, MovementElementState> All => _all ??= DataFile.Read<Dictionary<string, MovementElementState>>("player/boosts.jsonc");

    public static IEnumerable<string> Names => All.Keys;
    public static MovementElementState Get(string name) => All[name];
}
