/*
 * Reads the platform patterns from a data file once and turns each into materials for the shader
 * "surface". Callers find a pattern by its key and ask it for a material in a colour; the first
 * request builds it, later ones get the same instance, so a change to it shows on every platform
 * that wears it. The key also names the drawing that PatternTexture paints, so it has to be known
 * there too.
 */
using Brelvo.Game.Items;

namespace Brelvo.Game.World;

/// <summary>How one pattern looks; the words are explained in its file.</summary>
public sealed record PlatformPattern(
    string Key, int Id, PlatformType Type, SkinItemRarity Rarity, float[] Tile, float Line, float[] Drift, PlatformPattern.Life? Living,
    float Finer = 1, float Held = 0, float Soaked = .05f, float Mirrored = .15f)
{
    /// <summary>What only a pattern does that moves by itself.</summary>
    public sealed record Life(float[]? Stream, float[]? Sway, float[]? Beat, float[]? Veil, float Color, float Depth);

    static PlatformPattern[]? _all;
    readonly Dictionary<LevelColors, Material> _materials = [];

    public static IReadOnlyList<PlatformPattern> All => _all ??= DataFile.Read<PlatformPattern[]>("look/patterns.jsonc");
    /// <summary>
    /// Throws for a key that the file lacks; there is no pattern to fall back on.
    /// </summary>
    public static PlatformPattern Of(string key) => All.First(p => p.Key == key);

    public string Name => LocalizationManager.GetLocalization($"patterns.{Key}");

    /// <summary>Shared by all platforms that wear it. Without a colour it glows in the colour of the stage that the player is in.</summary>
    public Material Material(LevelColors color) => _materials.TryGetValue(color, out var made) ? made : _materials[color] = Make(color);

    Material Make(LevelColors color)
    {
        var tile = new Vector2(Tile[0], Tile[1]);
        // Without Living no switch is set; a Depth of 0 gives LIVING alone, and only one above 0
        // adds DEEP.
        string switches = Living == null ? "" : Living.Depth > 0 ? "LIVING DEEP" : "LIVING";
        var material = new Material(new("surface", "surface", switches)) { Name = color == LevelColors.None ? Key : $"{Key} {color}" };
        material.Set("_AnimatedTex", PatternTexture.Of(Key, tile));
        material.Set("_AnimatedTexBrightness", 0.9f);
        material.Set("_AnimatedTexTiling", 1f);
        material.Set("_AnimatedTexTrigger", 1f);
        material.Set("_ScrollXSpeed", 1f);
        material.Set("_ScrollYSpeed", 1f);
        material.Set("lineWidth", Line);
        material.Set("held", Held);
        material.Set("soaked", Soaked);
        material.Set("mirrored", Mirrored);
        material.Set("drift", new Vector2(Drift[0], Drift[1]));
        // Repeats per metre: a tile of 20 by 10 metres gives (0.05, 0.1), and a Finer of 2 doubles
        // both without drawing the texture anew.
        material.Set("tiles", new Vector2(Finer) / tile);
        if (Living is { } life)
        {
            material.Set("_AnimatedTexColor", life.Color);
            material.Set("stream", Pair(life.Stream, new(.37f, 1)));
            material.Set("sway", Pair(life.Sway, default));
            material.Set("veil", Pair(life.Veil, default));
            // A beat in the file needs at least four numbers, or the vector's constructor throws.
            material.Set("beat", life.Beat is { } beat ? new Vector4(beat) : default);
            material.Set("depth", life.Depth);
        }
        if (color == LevelColors.None) return material;
        material.Set("_ColorID", (float)color);
        material.Set("_GlowColor", StagePalette.Of(color).Glow);
        return material;
    }

    /// <summary>
    /// Only a missing list takes the fallback; one with fewer than two numbers throws.
    /// </summary>
    static Vector2 Pair(float[]? numbers, Vector2 otherwise) => numbers is { } n ? new(n) : otherwise;
}
