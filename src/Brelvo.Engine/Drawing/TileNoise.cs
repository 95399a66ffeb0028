namespace Brelvo.Engine.Drawing;

/// <summary>Chance for textures that the program draws itself. All of it repeats after one tile; cells are counted per tile.</summary>
public static class TileNoise
{
    /// <summary>The scattered cell around a place: distance to its border and to its middle as shares of the tile, and a number of its own from 0 to 1.</summary>
    public readonly record struct Cell(float Border, float Middle, float Number);

    public static Cell CellAt(float x, float y, int cells, int seed)
    {
        x *= cells;
        y *= cells;
        Vector2 home = default;
        float best = 9, border = 9, number = 0;
        for (int pass = 0; pass < 2; pass++)
            for (int j = -2; j <= 2; j++)
                for (int i = -2; i <= 2; i++)
                {
                    int cx = (int)MathF.Floor(x) + i, cy = (int)MathF.Floor(y) + j, ax = Mod(cx, cells), ay = Mod(cy, cells);
                    var p = new Vector2(cx + Hash(ax, ay, seed) - x, cy + Hash(ax, ay, seed + 50) - y);
                    if (pass == 0) { if (p.Length() < best) (best, home, number) = (p.Length(), p, Hash(ax, ay, seed + 90)); }
                    else if ((p - home).LengthSquared() > 1e-6f) border = MathF.Min(border, Vector2.Dot((home + p) / 2, Vector2.Normalize(p - home)));
                }
        return new(border / cells, best / cells, number);
    }

    public static float Noise(float x, float y, int cellsX, int cellsY, int seed)
    {
        x *= cellsX;
        y *= cellsY;
        int ix = (int)MathF.Floor(x), iy = (int)MathF.Floor(y);
        float fx = Soft(x - ix), fy = Soft(y - iy);
        float At(int a, int b) => Hash(Mod(ix + a, cellsX), Mod(iy + b, cellsY), seed);
        return float.Lerp(float.Lerp(At(0, 0), At(1, 0), fx), float.Lerp(At(0, 1), At(1, 1), fx), fy);
        static float Soft(float t) => t * t * (3 - 2 * t);
    }

    public static int Mod(int a, int n) => (a % n + n) % n;

    public static float Hash(int x, int y, int seed)
    {
        uint h = (uint)(x * 374761393 + y * 668265263 + seed * 1274126177);
        h = (h ^ (h >> 13)) * 1274126177;
        return ((h ^ (h >> 16)) & 0xFFFF) / 65535f;
    }
}
