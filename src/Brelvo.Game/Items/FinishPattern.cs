/*
 * Turns a pattern's name into a texture of one square tile, to be repeated over an item. Of keeps
 * the textures by name; for a new name it looks up a drawing and hands it to Draw, which asks it
 * for line, tone and piece at each pixel and fills green from Flow itself. Drawings run on several
 * threads at once, so they must depend on their arguments alone. To meet at the tile's edges they
 * count cells in whole numbers and wrap cell indices before hashing them.
 */
using static Brelvo.Engine.Drawing.TileNoise;

namespace Brelvo.Game.Items;

/// <summary>
/// The patterns that finishes are made of, drawn by the program when somebody first sees them. Red is the distance to the nearest
/// line, so that the shader draws it sharp at any width; green is drifting light, blue the tone, alpha a number for each piece.
/// </summary>
public static class FinishPattern
{
    const int Size = 256;

    /// <summary>
    /// Takes a place in the tile, between 0 and 1. Line is 0 on a line; results beyond 0 to 1 are
    /// cut off by Byte, so drawings may overshoot.
    /// </summary>
    delegate (float Line, float Tone, float Piece) Drawing(float x, float y);

    static readonly Dictionary<string, Drawing> Drawings = new()
    {
        ["brushed"] = (x, y) => (1, Noise(x, y, 96, 3, 1) * 0.7f + Noise(x, y, 48, 2, 2) * 0.3f, Noise(x, y, 48, 1, 3)),
        ["hammered"] = Hammered,
        ["layers"] = Layers,
        ["cracks"] = Cracks,
        ["shards"] = Shards,
        ["stars"] = Stars,
        ["scan"] = (x, y) => (
            MathF.Abs(Fraction(x * 20) - 0.5f) * 2, Noise(x, y, 3, 5, 3),
            Hash((int)(x * 20), (int)(y * 3 + Hash((int)(x * 20), 0, 4) * 3) % 3, 5)),
        ["frost"] = Frost,
        ["sparks"] = Filaments,
        ["plates"] = Plates,
        ["facets"] = Facets,
        ["garland"] = Garland,
        ["waves"] = (x, y) => Arcs(x, y, 4),
        ["scales"] = (x, y) => Arcs(x, y, 1),
        ["signs"] = Signs,
        ["ribs"] = Ribs,
    };

    static Dictionary<string, Texture> _drawn = [];

    public static Texture Of(string name)
    {
        if (_drawn.TryGetValue(name, out var texture)) return texture;
        // An unknown name throws before anything is stored. Finishes with the same pattern share
        // one texture.
        return _drawn[name] = Draw(Drawings.GetValueOrDefault(name) ?? throw new InvalidDataException($"items/finishes.jsonc: there is no pattern {name}."));
    }

    static Texture Draw(Drawing at) => new(Size, Size)
    {
        Repeats = true,
        HasSmallSizes = true,
        Painter = pixels => Parallel.For(0, Size, y =>
        {
            // Each row writes only its own bytes, so the parallel rows need no lock.
            for (int x = 0; x < Size; x++)
            {
                // The half takes the middle of the pixel: u runs from 1/512 to 511/512 and never
                // reaches 1, so (int)(x * n) stays below n in the drawings.
                float u = (x + 0.5f) / Size, v = (y + 0.5f) / Size;
                var (line, tone, piece) = at(u, v);
                int i = (y * Size + x) * 4;
                (pixels[i], pixels[i + 1], pixels[i + 2], pixels[i + 3]) = (Byte(line), Byte(Flow(u, v)), Byte(tone), Byte(piece));
            }
        }),
    };

    static byte Byte(float share) => (byte)(Math.Clamp(share, 0, 1) * 255);
    /// <summary>
    /// Floor keeps negative places in order: -0.25 gives 0.75, where % would give -0.25.
    /// </summary>
    static float Fraction(float x) => x - MathF.Floor(x);

    /// <summary>
    /// Squaring deepens the dark parts and doubling restores the middle: 0.3 becomes 0.18, 0.5
    /// stays 0.5, and from about 0.71 on it is full.
    /// </summary>
    static float Flow(float x, float y) => MathF.Pow(Noise(x, y, 3, 4, 11) * 0.65f + Noise(x, y, 7, 9, 12) * 0.35f, 2) * 2;

    /// <summary>The scattered cell around a place; its distances are shares of the tile.</summary>
    static (float Border, float Number, float Middle) CellAt(float x, float y, int cells, int seed)
    {
        // Cell measures in cells. Dividing makes grids of different density comparable, which
        // Cracks needs when it takes the nearer of two.
        var (border, number, middle) = Cell(x, y, cells, cells, 1, seed);
        return (border / cells, number, middle / cells);
    }

    /// <summary>One shallow bowl for each blow.</summary>
    static (float, float, float) Hammered(float x, float y)
    {
        var bowl = CellAt(x, y, 7, 4);
        return (1, 0.25f + 4.5f * bowl.Middle, bowl.Number);
    }

    static (float, float, float) Shards(float x, float y)
    {
        var shard = CellAt(x, y, 5, 21);
        return (shard.Border * 14, 0.2f + 0.8f * Noise(x, y, 7, 7, 2), shard.Number);
    }

    /// <summary>Folded steel: contour lines of a slow hill.</summary>
    static (float, float, float) Layers(float x, float y)
    {
        // From y = 0 to 1 the hill gains exactly 5, so the layers meet at the edge, and % 5 below
        // gives layer 5 the number of layer 0. Change both fives together.
        float hill = y * 5 + 2.4f * Noise(x, y, 3, 2, 1) + 0.9f * Noise(x, y, 7, 6, 2) + 0.2f * Noise(x, y, 20, 20, 3);
        float layer = Fraction(hill);
        // The line runs through the middle of a layer. The tone climbs from 0.2 to 0.7 and falls
        // back, so it has no jump: 0.25 and 0.75 both give 0.45.
        return (MathF.Abs(layer - 0.5f) * 2, layer < 0.5f ? 0.2f + layer : 1.2f - layer, Hash((int)MathF.Floor(hill) % 5, 0, 3));
    }

    static (float, float, float) Cracks(float x, float y)
    {
        // Bends the place before the cells are looked up, so that their straight borders become
        // crooked cracks.
        float u = x + 0.10f * (Noise(x, y, 5, 5, 8) - 0.5f) + 0.03f * Noise(x, y, 17, 17, 6);
        float v = y + 0.10f * (Noise(x, y, 5, 5, 9) - 0.5f) + 0.03f * Noise(x, y, 17, 17, 7);
        var deep = CellAt(u, v, 3, 3);
        // The added 0.008 keeps hair cracks from reaching 0: at best 0.008 * 14 = 0.112, so they
        // stay fainter than deep ones. Where the slow noise exceeds 0.3 they fade further.
        float hair = CellAt(u, v, 8, 5).Border + 0.008f + 0.03f * MathF.Max(0, Noise(x, y, 4, 4, 13) - 0.3f);
        return (MathF.Min(deep.Border, hair) * 14, 0.25f + 0.75f * Noise(x, y, 6, 6, 5) * Noise(x, y, 23, 23, 15), deep.Number);
    }

    /// <summary>A few large stars, many small ones, and dust between them.</summary>
    static (float, float, float) Stars(float x, float y)
    {
        var near = CellAt(x, y, 5, 31);
        var far = CellAt(x, y, 13, 32);
        float dust = Noise(x, y, 3, 3, 33) * 0.6f + Noise(x, y, 8, 8, 34) * 0.4f;
        // A higher number makes a smaller star: with factor 9 the distance is full at 0.11 of the
        // tile, with 39 at 0.026.
        return (MathF.Min(near.Middle * (9 + 30 * near.Number), far.Middle * (26 + 60 * far.Number)), dust * dust * 1.6f, near.Number);
    }

    /// <summary>Needles of ice that branch off each other.</summary>
    static (float, float, float) Frost(float x, float y)
    {
        float least = 1;
        for (int i = 0; i < 3; i++)
        {
            float along = i switch { 0 => x * 5, 1 => (x + y) * 4, _ => (x - y) * 4 };
            float branch = MathF.Abs(Fraction(along + 0.25f * Noise(x, y, 6, 6, 40 + i)) - 0.5f) * 2;
            // The noise lifts most of each line off 0, which breaks it into needles.
            least = MathF.Min(least, branch + 0.9f * Noise(x, y, 9, 9, 50 + i));
        }
        return (least, 1 - least * 0.8f, Noise(x, y, 30, 30, 44));
    }

    static (float, float, float) Filaments(float x, float y)
    {
        float u = x + 0.12f * Noise(x, y, 6, 6, 60), v = y + 0.12f * Noise(x, y, 6, 6, 61);
        // Noise crosses its middle value along winding curves; the distance from 0.5 turns these
        // into threads.
        float ridge = MathF.Abs(Noise(u, v, 3, 3, 62) - 0.5f) * 3 + MathF.Abs(Noise(u, v, 11, 11, 63) - 0.5f) * 0.35f;
        float thin = MathF.Abs(Noise(u, v, 6, 6, 64) - 0.5f) * 3 + 0.06f;
        return (MathF.Min(ridge, thin), 1 - MathF.Min(1, ridge), Noise(x, y, 5, 5, 65));
    }

    /// <summary>Six-sided plates.</summary>
    static (float, float, float) Plates(float x, float y)
    {
        const int across = 4, down = 4; // rows come in pairs
        var step = new Vector2(1, 1.7320508f);
        var p = new Vector2(x * across, y * down * step.Y / 1);
        // Two grids of 1 by 1.73 cells, the second shifted by half a cell, hold the middles of the
        // plates. Whichever middle is nearer owns the place, and that yields hexagons.
        Vector2 a = new(p.X - MathF.Floor(p.X) - 0.5f, (p.Y / step.Y - MathF.Floor(p.Y / step.Y) - 0.5f) * step.Y);
        var q = p + step / 2;
        Vector2 b = new(q.X - MathF.Floor(q.X) - 0.5f, (q.Y / step.Y - MathF.Floor(q.Y / step.Y) - 0.5f) * step.Y);
        bool isFirst = a.LengthSquared() < b.LengthSquared();
        var h = isFirst ? a : b;
        var home = isFirst ? p : q;
        float border = 0.5f - MathF.Max(MathF.Abs(h.X), MathF.Abs(h.X) * 0.5f + MathF.Abs(h.Y) * 0.8660254f);
        // A plate cut by the edge keeps one number: in the shifted grid x = 0.99 gives column 4,
        // wrapped to 0, as at x = 0.01. The seeds keep the two grids apart.
        float number = Hash(Mod((int)MathF.Floor(home.X), across), Mod((int)MathF.Floor(home.Y / step.Y), down), isFirst ? 70 : 71);
        return (border * 3, 0.35f + 0.5f * number + 0.3f * h.Y, number);
    }

    /// <summary>Cut like a jewel: triangles, each with its own slope.</summary>
    static (float, float, float) Facets(float x, float y)
    {
        const int n = 5;
        float a = x * n, b = y * n, c = (x + y) * n;
        // Moving one unit in x + y is only 0.7071 units straight across the diagonal, hence the
        // factor.
        float border = MathF.Min(MathF.Min(Border(a), Border(b)), Border(c) * 0.7071f);
        // The last difference tells the two triangles of a square apart: a = 2.3, b = 1.4 gives 3
        // - 2 - 1 = 0; a = 2.8 gives 4 - 2 - 1 = 1.
        float number = Hash(
            Mod((int)MathF.Floor(a), n), Mod((int)MathF.Floor(b), n),
            80 + Mod((int)MathF.Floor(c) - (int)MathF.Floor(a) - (int)MathF.Floor(b), 2));
        return (border * 4, number, number);
        static float Border(float t) => 0.5f - MathF.Abs(Fraction(t) - 0.5f);
    }

    /// <summary>Beads of light on hanging cords.</summary>
    static (float, float, float) Garland(float x, float y)
    {
        const int cords = 4, beads = 8;
        float sag = y * cords - 0.5f * MathF.Abs(MathF.Sin(x * MathF.PI * 2));
        float at = Fraction(x * beads) - 0.5f, off = Fraction(sag) - 0.5f;
        // Back to shares of the tile, or beads would be oval, as there are 8 across but 4 cords.
        float bead = new Vector2(at / beads, off / cords).Length();
        return (MathF.Max(0, bead * 26 - 0.3f), MathF.Max(0, 1 - MathF.Abs(off) * 9), Hash((int)(x * beads), Mod((int)MathF.Floor(sag), cords), 6));
    }

    /// <summary>Overlapping rounds in rows, each holding so many rings: one is a scale, several are a wave.</summary>
    static (float, float, float) Arcs(float x, float y, int rings)
    {
        const int n = 4, rows = 8;
        for (int row = (int)MathF.Floor(y * rows) + 2; ; row--) // the front row covers those behind it
        {
            float u = x * n + (Mod(row, 2) == 0 ? 0 : 0.5f), column = MathF.Floor(u);
            var p = new Vector2(u - column - 0.5f, (y * rows - row) * n / rows + 0.5f);
            float r = p.Length() * 2;
            // Rounds of neighbouring rows just cover the tile, so one of the first two rows
            // normally holds the place. The second condition ends the loop even if rounding misses
            // both. Rows must stay even, or the half-column shift breaks at the edge.
            if (r > 1 && row > y * rows - 3) continue;
            float ring = r * rings, line = rings == 1 ? 1 - r : MathF.Min(MathF.Abs(Fraction(ring) - 0.5f) * 2, 1);
            return (rings == 1 ? line * 3.5f : line, rings == 1 ? r * r : 0.3f + 0.5f * r, Hash(Mod((int)column, n), Mod(row, rows), 9));
        }
    }

    /// <summary>Small signs in a grid, alike on both sides, as a forgotten alphabet would be.</summary>
    static (float, float, float) Signs(float x, float y)
    {
        const int n = 6, dots = 7;
        int sx = (int)(x * n), sy = (int)(y * n), dx = (int)(Fraction(x * n) * dots), dy = (int)(Fraction(y * n) * dots);
        bool isInside = dx is > 0 and < 6 && dy is > 0 and < 6;
        // Column 5 reads the hash of column 1, which mirrors the sign. The factor 8 exceeds the 7
        // dots, so neighbouring signs share no hash input.
        bool isSet = isInside && Hash(sx * 8 + Math.Min(dx, 6 - dx), sy * 8 + dy, 91) > 0.46f;
        return (isSet ? 0 : 1, 0.3f + 0.4f * Noise(x, y, 5, 5, 92), Hash(sx, sy, 93));
    }

    /// <summary>What an x-ray shows: a spine and bent ribs.</summary>
    static (float, float, float) Ribs(float x, float y)
    {
        // Aside is 0 on the spine and 1 at both edges, so the ribs bend alike on either side and
        // meet when the tile repeats.
        float aside = MathF.Abs(y - 0.5f) * 2, rib = Fraction(x * 6 + aside * aside * 1.3f) - 0.5f;
        float bone = MathF.Abs(rib) * 2.6f + 0.5f * aside, spine = aside * 3.2f + 0.25f * MathF.Abs(Fraction(x * 12) - 0.5f);
        return (MathF.Min(bone, spine), 1 - MathF.Min(1, MathF.Min(bone, spine)), Hash((int)(x * 6), y > 0.5f ? 1 : 0, 95));
    }
}
