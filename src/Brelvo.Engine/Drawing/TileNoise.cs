namespace Brelvo.Engine.Drawing;

/// <summary>
/// Noise and cells for textures that the program draws itself. All of it repeats after one tile: places are shares of the tile, cells are
/// counted per tile.
/// </summary>
public static class TileNoise
{
    /// <summary>Smooth, from 0 to 1.</summary>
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

    /// <summary>The cell that a place belongs to: how far its border and its middle are, in cells, and a number of its own.</summary>
    /// <param name="chaos">0 even rows like a honeycomb, 1 scattered.</param>
    /// <param name="round">How far its corners are rounded off.</param>
    public static (float Border, float Number, float Middle) Cell(float x, float y, int cellsX, int cellsY, float chaos, int seed, float round = 0)
    {
        x *= cellsX;
        y *= cellsY;
        Vector2 home = default;
        float best = 99, border = 9, number = 0, sum = 0;
        for (int pass = 0; pass < 2; pass++)
            for (int j = -2; j <= 2; j++)
                for (int i = -2; i <= 2; i++)
                {
                    int cx = (int)MathF.Floor(x) + i, cy = (int)MathF.Floor(y) + j, tx = Mod(cx, cellsX), ty = Mod(cy, cellsY);
                    var middle = new Vector2(.5f + (cy & 1) * .5f * (1 - chaos), .5f);
                    var p = new Vector2(cx, cy) + Vector2.Lerp(middle, new(Hash(tx, ty, seed), Hash(tx, ty, seed + 50)), chaos) - new Vector2(x, y);
                    if (pass == 0) { if (p.LengthSquared() < best) (best, home, number) = (p.LengthSquared(), p, Hash(tx, ty, seed + 99)); }
                    else if ((p - home).LengthSquared() > 1e-6f)
                    {
                        float far = Vector2.Dot((home + p) / 2, Vector2.Normalize(p - home));
                        border = MathF.Min(border, far);
                        if (round > 0) sum += MathF.Exp(-far / round);
                    }
                }
        return (round > 0 ? -MathF.Log(sum) * round : border, number, MathF.Sqrt(best));
    }

    public static int Mod(int a, int n) => (a % n + n) % n;

    /// <summary>How far a place lies beyond the middle of its stretch, from -size/2 to size/2.</summary>
    public static float Wrap(float a, float size) => a - MathF.Round(a / size) * size;

    public static float Hash(int x, int y, int seed)
    {
        uint h = (uint)(x * 374761393 + y * 668265263 + seed * 1274126177);
        h = (h ^ (h >> 13)) * 1274126177;
        return ((h ^ (h >> 16)) & 0xFFFF) / 65535f;
    }
}
