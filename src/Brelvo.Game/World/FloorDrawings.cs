using static Brelvo.Engine.Drawing.TileNoise;
using static Brelvo.Game.World.PatternTexture;

namespace Brelvo.Game.World;

/// <summary>Drawings for the floors of great islands: each is larger than the island and has its middle in the island's.</summary>
static class FloorDrawings
{
    /// <summary>Sand raked around stones, as in gardens where one walks slowly.</summary>
    public static Func<float, float, Ink> Raked(PatternCanvas canvas)
    {
        const float furrow = 2.1f, ringed = 8.4f;
        Vector2[] stones = [new(-14, 9), new(11, 16), new(17, -12), new(-6, -17), new(-27, -9), new(2, 1)];
        return (x, y) =>
        {
            var p = Middle(x, y, canvas);
            float near = stones.Min(s => Vector2.Distance(s, p)), wave = p.Y + 1.6f * MathF.Sin(p.X / 9);
            float line = MathF.Min(Step(near < ringed ? near : wave, furrow), MathF.Abs(near - ringed));
            return new(line, Flow(x, y), near < furrow ? .75f : Grain(x, y) + (near < ringed ? .1f : 0));
        };
    }

    /// <summary>The years of a great tree, wide ones and narrow ones, and the cracks of its drying.</summary>
    public static Func<float, float, Ink> Years(PatternCanvas canvas) => (x, y) =>
    {
        var p = Middle(x, y, canvas);
        float
            angle = MathF.Atan2(p.Y, p.X),
            far = p.Length() * (1 + .06f * MathF.Sin(angle * 2 + .7f) + .025f * MathF.Sin(angle * 5)) + 2.4f * Noise(x, y, 9, 9, 41);
        float year = far / 2.3f + .9f * MathF.Sin(far / 7), line = MathF.Abs(year - MathF.Round(year)) * 2.3f;
        foreach (float crack in (ReadOnlySpan<float>)[.4f, 2.3f, 4.4f])
            if (far > 7) line = MathF.Min(line, MathF.Abs(Wrap(angle - crack - .02f * MathF.Sin(far / 2), MathF.Tau)) * far + .012f * far);
        return new(line, Flow(x, y), Grain(x, y) + .2f * Hash((int)MathF.Round(year), 0, 5));
    };

    /// <summary>Boards laid in a star, ring around ring, as in halls for dancing.</summary>
    public static Func<float, float, Ink> Parquet(PatternCanvas canvas) => (x, y) =>
    {
        const float deep = 5.2f;
        var p = Middle(x, y, canvas);
        float far = p.Length(), turn = MathF.Atan2(p.Y, p.X) / MathF.Tau + .5f;
        int ring = (int)(far / deep), boards = 8 * Math.Max(ring, 1);
        float
            lean = ring % 2 == 0 ? .35f : -.35f, board = turn * boards + lean * (far / deep - ring),
            seam = MathF.Abs(board - MathF.Round(board)) * far * MathF.Tau / boards;
        return new(
            MathF.Min(MathF.Abs(far - MathF.Round(far / deep) * deep), ring == 0 ? 9 : seam),
            Flow(x, y), Grain(x, y) + .35f * Hash(Mod((int)MathF.Floor(board), boards), ring, 6));
    };

    /// <summary>What three bells would draw on still water.</summary>
    public static Func<float, float, Ink> Chimes(PatternCanvas canvas)
    {
        Vector2[] bells = [new(-11, -8), new(13, -3), new(-2, 14)];
        return (x, y) =>
        {
            var p = Middle(x, y, canvas);
            float first = 99, second = 99;
            foreach (var bell in bells)
            {
                float far = Vector2.Distance(bell, p);
                (first, second) = far < first ? (far, first) : (first, MathF.Min(second, far));
            }
            return new(MathF.Min(Step(first, 2.4f), (second - first) / 2), Flow(x, y), Grain(x, y) + .3f * MathF.Max(0, 1 - first / 14));
        };
    }

    /// <summary>The sun with its rays, long ones and short ones.</summary>
    public static Func<float, float, Ink> Rays(PatternCanvas canvas) => (x, y) =>
    {
        const int rays = 24;
        const float disc = 8;
        var p = Middle(x, y, canvas);
        float far = p.Length(), turn = (MathF.Atan2(p.Y, p.X) / MathF.Tau + .5f) * rays, aside = MathF.Abs(turn - MathF.Round(turn)) * far * MathF.Tau / rays;
        float length = Mod((int)MathF.Round(turn), rays) % 2 == 0 ? 34 : 21, half = disc * MathF.PI / rays * .92f * (1 - (far - disc - 1) / length);
        float line = MathF.Min(MathF.Abs(far - disc), MathF.Min(MathF.Abs(far - disc * .8f), MathF.Abs(far - 44)));
        bool isRay = far > disc + 1 && aside < half;
        if (far > disc + 1 && half > 0) line = MathF.Min(line, MathF.Abs(aside - half));
        return new(line, Flow(x, y), Grain(x, y) + (isRay ? .35f : far < disc * .8f ? -.1f : 0));
    };

    /// <summary>One line that winds outward, for a place where one waits.</summary>
    public static Func<float, float, Ink> Spiral(PatternCanvas canvas) => (x, y) =>
    {
        var p = Middle(x, y, canvas);
        return new(Step(p.Length() + (MathF.Atan2(p.Y, p.X) / MathF.Tau + .5f) * 3, 3), Flow(x, y), Grain(x, y));
    };

    /// <summary>Metres from the island's middle.</summary>
    static Vector2 Middle(float x, float y, PatternCanvas canvas) => new Vector2(Wrap(x, 1), Wrap(y, 1)) * canvas.Tile;

    /// <summary>Metres to the nearest of many lines that lie so far apart.</summary>
    static float Step(float at, float apart) => MathF.Abs(Wrap(at, apart));

    static float Grain(float x, float y) => .21f + .6f * Noise(x, y, 80, 80, 15) * Noise(x, y, 320, 320, 16);
}
