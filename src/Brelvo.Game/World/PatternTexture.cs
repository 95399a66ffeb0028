using System.Runtime.CompilerServices;
using Brelvo.Engine.Storage;
using static Brelvo.Engine.Drawing.TileNoise;

namespace Brelvo.Game.World;

/// <summary>
/// Pattern textures, drawn by the program itself. Red holds the distance to the inlay line, not the line
/// itself, so that the shader draws it sharp at any distance and width. Green is drifting light, blue the tone of the stone.
/// </summary>
public static class PatternTexture
{
    const int Size = 1024;
    const float Reach = 32; // full red is 1/32 of a tile away from the line

    static Texture? _layers, _cracks;

    /// <summary>Layers of cut stone for ramps: they stream past along the ride.</summary>
    public static Texture Layers => _layers ??= Draw((x, y) =>
    {
        const float step = 1f / Size;
        float layer = LayerField(x, y);
        float slope = new Vector2((LayerField(x + step, y) - layer) / step / 2, (LayerField(x, y + step) - layer) / step).Length();
        float Line(float g) => MathF.Abs(g - MathF.Round(g)) / MathF.Max(slope, 2);
        float thin = Line(layer * 3) / 3 + 0.004f + 0.012f * MathF.Max(0, Noise(x, y, 5, 4, 13) - 0.4f);
        return (MathF.Min(Line(layer), thin) * Reach, Flow(x, y), 0.1f + 0.9f * Noise(layer / 9, 0, 36, 1, 5));
    });

    /// <summary>Mended cracks for pads: few deep ones, and hairlines that run out between them.</summary>
    public static Texture Cracks => _cracks ??= Draw((x, y) =>
    {
        float u = x + 0.10f * (Noise(x, y, 5, 5, 8) - 0.5f) + 0.03f * Noise(x, y, 17, 17, 6);
        float v = y + 0.10f * (Noise(x, y, 5, 5, 9) - 0.5f) + 0.03f * Noise(x, y, 17, 17, 7);
        float hair = Crack(u, v, 7, 5) + 0.005f + 0.03f * MathF.Max(0, Noise(x, y, 4, 4, 13) - 0.35f);
        return (MathF.Min(Crack(u, v, 3, 3), hair) * Reach, Flow(x, y), 0.25f + 0.6f * Noise(x, y, 6, 6, 5) * Noise(x, y, 23, 23, 15));
    });

    static float LayerField(float x, float y) =>
        y * 9 + 2.3f * Noise(x, y, 3, 2, 1) + 0.7f * Noise(x, y, 8, 5, 2) + 0.12f * Noise(x, y, 32, 16, 3);

    static float Flow(float x, float y) => MathF.Pow(Noise(x, y, 4, 8, 11) * 0.7f + Noise(x, y, 9, 17, 12) * 0.3f, 1.5f) * 1.5f;

    /// <summary>Distance to the nearest border between scattered cells, as a share of the tile.</summary>
    static float Crack(float x, float y, int cells, int seed) => CellAt(x, y, cells, seed).Border;

    /// <summary>While one of them is still white, whoever takes a picture should wait.</summary>
    public static bool IsBeingPainted => Layers.IsBeingPainted || Cracks.IsBeingPainted;

    static Texture Draw(Func<float, float, (float R, float G, float B)> at, [CallerMemberName] string name = "") => new(Size, Size)
    {
        Repeats = true,
        HasSmallSizes = true,
        Painter = pixels => Cache.Fill($"stone {name}", Fingerprint(at), pixels, _ => Parallel.For(0, Size, y =>
        {
            for (int x = 0; x < Size; x++)
            {
                var (r, g, b) = at((float)x / Size, (float)y / Size);
                int i = (y * Size + x) * 4;
                (pixels[i], pixels[i + 1], pixels[i + 2], pixels[i + 3]) = (Byte(r), Byte(g), Byte(b), 255);
            }
        })),
    };

    // Whoever changes the recipe changes what it gives at some of these places.
    static long Fingerprint(Func<float, float, (float R, float G, float B)> at)
    {
        long print = Size;
        for (int i = 0; i < 500; i++)
        {
            var (r, g, b) = at(i * .618034f % 1, i / 500f);
            foreach (float value in (ReadOnlySpan<float>)[r, g, b]) print = print * 1099511628211 ^ BitConverter.SingleToInt32Bits(value);
        }
        return print;
    }

    static byte Byte(float share) => (byte)(Math.Clamp(share, 0, 1) * 255);
}
