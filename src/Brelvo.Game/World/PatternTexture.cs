using Brelvo.Engine.Storage;
using static Brelvo.Engine.Drawing.TileNoise;

namespace Brelvo.Game.World;

/// <summary>
/// Pattern textures, drawn by the program itself. Red holds the distance to the inlay line, not the line
/// itself, so that the shader draws it sharp at any distance and width. Green is drifting light, blue the tone of the stone,
/// alpha says when a place has its turn to beat.
/// </summary>
public static class PatternTexture
{
    /// <summary>Draws strokes onto the canvas and gives what else is to be seen of each place, told as a share of the tile.</summary>
    delegate Func<float, float, Ink> Drawing(PatternCanvas canvas);

    static readonly Dictionary<string, Drawing> Drawings = new()
    {
        ["layers"] = SurfDrawings.Layers, ["marquetry"] = SurfDrawings.Marquetry, ["cords"] = SurfDrawings.Cords, ["basalt"] = SurfDrawings.Basalt,
        ["circuit"] = SurfDrawings.Circuit, ["scales"] = SurfDrawings.Scales, ["water"] = SurfDrawings.Water, ["ink"] = SurfDrawings.Ink,
        ["forge"] = SurfDrawings.Forge, ["comets"] = SurfDrawings.Comets,
        ["cracks"] = BhopDrawings.Cracks, ["pebbles"] = BhopDrawings.Pebbles, ["mail"] = BhopDrawings.Mail, ["frost"] = BhopDrawings.Frost,
        ["map"] = BhopDrawings.Map, ["rosette"] = BhopDrawings.Rosette, ["stars"] = BhopDrawings.Stars, ["embers"] = BhopDrawings.Embers,
        ["lightning"] = BhopDrawings.Lightning, ["well"] = BhopDrawings.Well,
        ["raked"] = FloorDrawings.Raked, ["years"] = FloorDrawings.Years, ["parquet"] = FloorDrawings.Parquet, ["chimes"] = FloorDrawings.Chimes,
        ["rays"] = FloorDrawings.Rays, ["spiral"] = FloorDrawings.Spiral,
    };

    static Dictionary<string, Texture> _made = [];

    /// <summary>Layers of cut stone for ramps: they stream past along the ride.</summary>
    public static Texture Layers => Of("layers", new(20, 10));

    /// <summary>Mended cracks for pads: few deep ones, and hairlines that run out between them.</summary>
    public static Texture Cracks => Of("cracks", new(7, 7));

    /// <param name="tile">Its size in metres, along and across the ride.</param>
    public static Texture Of(string drawing, Vector2 tile) =>
        _made.TryGetValue(drawing, out var texture) ? texture : _made[drawing] = new(PatternCanvas.Size, PatternCanvas.Size)
        {
            Repeats = true,
            HasSmallSizes = true,
            Painter = pixels =>
            {
                var canvas = new PatternCanvas(tile);
                var at = Drawings[drawing](canvas);
                Cache.Fill($"stone {drawing}", canvas.Fingerprint(at), pixels, _ => canvas.Fill(pixels, at));
            },
        };

    /// <summary>Those that nobody has seen since this frame give their memory back.</summary>
    public static void Forget(int since)
    {
        foreach (var texture in _made.Values) texture.FreeUnlessSeenSince(since);
    }

    /// <summary>The light that drifts through most patterns, in soft clouds.</summary>
    internal static float Flow(float x, float y) => MathF.Pow(Noise(x, y, 4, 8, 11) * 0.7f + Noise(x, y, 9, 17, 12) * 0.3f, 1.5f) * 1.5f;
}
