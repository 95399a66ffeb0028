using static Brelvo.Engine.Drawing.TileNoise;

namespace Brelvo.Game.World;

/// <summary>What a place of a pattern looks like.</summary>
/// <param name="Line">Metres to the nearest inlay line, 0 on it.</param>
/// <param name="Flow">Drifting light.</param>
/// <param name="Tone">How bright the stone is.</param>
/// <param name="Turn">When it beats, as a share of the beat.</param>
readonly record struct Ink(float Line, float Flow, float Tone, float Turn = 0);

/// <summary>Strokes and dots on a tile that repeats. It remembers for every pixel how far the nearest one is.</summary>
sealed class PatternCanvas(Vector2 tile)
{
    public const int Size = 1024;
    /// <summary>From a line to where nothing of it is left: a share of the tile's shorter side, and at most so many metres.</summary>
    const float Reach = 1 / 32f, FurthestReach = 1;

    readonly float[] _line = Enumerable.Repeat(9f, Size * Size).ToArray(), _turn = new float[Size * Size];

    /// <summary>The tile's size in metres, along and across the ride.</summary>
    public Vector2 Tile => tile;
    public float Far => MathF.Min(MathF.Min(tile.X, tile.Y) * Reach, FurthestReach);

    /// <param name="half">Half its width; a negative one makes a hairline.</param>
    public void Stroke(Vector2 from, Vector2 to, float half = 0, float turnFrom = 0, float turnTo = 0)
    {
        var way = to - from;
        float length = MathF.Max(way.LengthSquared(), 1e-6f);
        Each(Vector2.Min(from, to), Vector2.Max(from, to), MathF.Max(half, 0), p =>
        {
            float at = Math.Clamp(Vector2.Dot(p - from, way) / length, 0, 1);
            return (Vector2.Distance(p, from + way * at) - half, float.Lerp(turnFrom, turnTo, at));
        });
    }

    public void Path(ReadOnlySpan<Vector2> points, float half = 0, float turn = 0)
    {
        for (int i = 1; i < points.Length; i++) Stroke(points[i - 1], points[i], half, turn, turn);
    }

    public void Dot(Vector2 at, float radius, float turn = 0) => Stroke(at, at, radius, turn, turn);

    public void Ring(Vector2 at, float radius, float half = 0, float turn = 0) =>
        Each(at - new Vector2(radius), at + new Vector2(radius), MathF.Max(half, 0), p => (MathF.Abs(Vector2.Distance(p, at) - radius) - half, turn));

    void Each(Vector2 low, Vector2 high, float half, Func<Vector2, (float Line, float Turn)> of)
    {
        var pixel = tile / Size;
        low = (low - new Vector2(Far + half)) / pixel;
        high = (high + new Vector2(Far + half)) / pixel;
        for (int y = (int)low.Y; y <= (int)high.Y; y++)
            for (int x = (int)low.X; x <= (int)high.X; x++)
            {
                var (line, turn) = of(new Vector2(x, y) * pixel);
                int i = Mod(y, Size) * Size + Mod(x, Size);
                if (line < _line[i]) (_line[i], _turn[i]) = (line, turn);
            }
    }

    /// <summary>Fills a texture: what was drawn, and over it what a function says of every place.</summary>
    public void Fill(byte[] pixels, Func<float, float, Ink> at) => Parallel.For(0, Size, y =>
    {
        for (int x = 0; x < Size; x++)
        {
            int i = y * Size + x;
            var ink = at((float)x / Size, (float)y / Size);
            if (_line[i] < ink.Line) ink = ink with { Line = _line[i], Turn = _turn[i] };
            (pixels[i * 4], pixels[i * 4 + 1], pixels[i * 4 + 2], pixels[i * 4 + 3]) =
                (Byte(ink.Line / Far), Byte(ink.Flow), Byte(ink.Tone), Byte(ink.Turn - MathF.Floor(ink.Turn)));
        }
    });

    /// <summary>Tells one picture from another: whoever changes the recipe changes a stroke, or what it gives at some of these places.</summary>
    public long Fingerprint(Func<float, float, Ink> at)
    {
        long print = Size;
        void Add(float value) => print = print * 1099511628211 ^ BitConverter.SingleToInt32Bits(value);
        foreach (float value in _line) Add(value);
        foreach (float value in _turn) Add(value);
        for (int i = 0; i < 500; i++)
        {
            var (line, flow, tone, turn) = at(i * .618034f % 1, i / 500f);
            foreach (float value in (ReadOnlySpan<float>)[line, flow, tone, turn]) Add(value);
        }
        return print;
    }

    static byte Byte(float share) => (byte)(Math.Clamp(share, 0, 1) * 255);
}
