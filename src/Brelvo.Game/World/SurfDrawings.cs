/*
 * Each pattern is a method that takes a canvas and hands back a function from a place on the tile
 * to an Ink. x and y are fractions of the tile; times canvas.Tile they become lengths. The first
 * value given to Ink is a distance to a line in such lengths, or 9 where the function has no line
 * of its own. Patterns with strokes, rings or dots put them on the canvas once, before the
 * function is returned. The class keeps no state, and Random gets fixed seeds, so a changed order
 * of draws changes the pattern.
 */
using static Brelvo.Engine.Drawing.TileNoise;
using static Brelvo.Game.World.PatternTexture;

namespace Brelvo.Game.World;

/// <summary>Patterns for ramps. They run along x, so that they stream past or point ahead. Both faces of a ramp wear them, one as the other's mirror.</summary>
static class SurfDrawings
{
    public static Func<float, float, Ink> Layers(PatternCanvas canvas) => (x, y) =>
    {
        const float step = 1f / PatternCanvas.Size;
        // Over the whole tile y * 9 grows by a whole number, so this term doesn't shift the
        // distance to the nearest whole number at the edge.
        static float Field(float x, float y) => y * 9 + 2.3f * Noise(x, y, 3, 2, 1) + 0.7f * Noise(x, y, 8, 5, 2) + 0.12f * Noise(x, y, 32, 16, 3);
        float layer = Field(x, y);
        float slope = new Vector2((Field(x + step, y) - layer) / step / 2, (Field(x, y + step) - layer) / step).Length();
        // How far g is from a whole number, divided by the slope, is about the way to that
        // contour. The floor of 2 keeps flat places from dividing by almost nothing.
        float Line(float g) => MathF.Abs(g - MathF.Round(g)) / MathF.Max(slope, 2);
        // Contours at thirds of a layer: at layer 4.3, layer * 3 is 12.9, so the next one is .1 /
        // 3 away before the slope counts. Noise above .4 moves them off, which thins them in
        // places.
        float thin = Line(layer * 3) / 3 + 0.004f + 0.012f * MathF.Max(0, Noise(x, y, 5, 4, 13) - 0.4f);
        return new(MathF.Min(Line(layer), thin) * canvas.Tile.Y, Flow(x, y), 0.1f + 0.9f * Noise(layer / 9, 0, 36, 1, 5));
    };

    /// <summary>Slats laid in arrows that point ahead; light lies in some of the joints.</summary>
    public static Func<float, float, Ink> Marquetry(PatternCanvas canvas) => (x, y) =>
    {
        const int bands = 4, slats = 12;
        int band = (int)(y * bands);
        // The lean rises in even bands and falls in odd ones, so slats meet at each border: y = .3
        // gives band 1, across .2, lean .8. The number of bands must stay even, or the last
        // wouldn't fit the first.
        float across = y * bands - band, lean = band % 2 == 0 ? across : 1 - across;
        float at = x * slats + lean * 1.3f;
        int slat = (int)MathF.Floor(at);
        float joint = MathF.Min(at - slat, slat + 1 - at) * canvas.Tile.X / slats * .75f, own = Hash(Mod(slat, slats), band, 3);
        // The joint is chosen by rounding, not by slat: 7.96 and 8.04 lie in different slats but
        // both give 8, so both sides agree whether this joint is lit. A hash below .5 pushes it
        // out of reach.
        int nearest = (int)MathF.Round(at);
        if (Hash(Mod(nearest, slats), band, 8) < .5f) joint += .5f;
        float border = MathF.Min(across, 1 - across) * canvas.Tile.Y / bands;
        float grain = Noise(x + lean / slats, lean / slats + own, 24, 190, 4);
        return new(MathF.Min(joint, border + .03f), Flow(x, y), .06f + .55f * own * own + .35f * grain * (.4f + own));
    };

    /// <summary>Braids of three cords, each laid over the next.</summary>
    public static Func<float, float, Ink> Cords(PatternCanvas canvas) => (x, y) =>
    {
        const int braids = 3, turns = 4;
        float width = canvas.Tile.Y / braids, half = width * .15f, reach = width * .26f, across = (y * braids % 1 - .5f) * width;
        // What stays when no cord covers the point. Heights are sines, so the first cord that is
        // hit beats -9.
        float line = 9, top = -9, tone = .03f, turn = 0;
        for (int k = 0; k < 3; k++)
        {
            // The cords follow one sine, a third of a turn apart. The slope is its derivative by
            // length, with which the next step turns the distance along y into one across the
            // cord.
            float angle = (x * turns + k / 3f) * MathF.Tau, slope = reach * MathF.Cos(angle) * MathF.Tau * turns / canvas.Tile.X;
            // The sine of the double angle decides who lies on top: cords 0 and 1 cross at 30 and
            // 150 degrees, where their heights are .87 and -.87, so 0 covers 1.
            float off = (across - reach * MathF.Sin(angle)) / MathF.Sqrt(1 + slope * slope), height = MathF.Sin(angle * 2);
            if (MathF.Abs(off) > half || height < top) continue;
            float round = MathF.Sqrt(1 - off * off / half / half), fibre = MathF.Abs((x * 80 + off / half * .8f + k) % 1 - .5f) * 2;
            (top, line, turn) = (height, half - MathF.Abs(off), k / 3f);
            tone = .05f + .9f * round * (.3f + .7f * fibre) * (.7f + .3f * height);
        }
        // Within a cord, line counts inwards from its edge, so the drawn line lies .03 inside it.
        return new(MathF.Abs(line - .03f), Flow(x, y), tone, turn);
    };

    /// <summary>The heads of broken columns: each mirrors the sky a little differently.</summary>
    public static Func<float, float, Ink> Basalt(PatternCanvas canvas) => (x, y) =>
    {
        var (border, number, _) = Cell(x, y, 14, 8, .16f, 2);
        // Only noise above .35 wears a joint: it adds to the distance, so the line fades there.
        float worn = .35f * MathF.Max(0, Noise(x, y, 6, 3, 6) - .35f);
        return new(border * canvas.Tile.Y / 8 + worn, Flow(x, y), .04f + .9f * number * number * (.8f + .2f * Noise(x, y, 90, 45, 7)), number);
    };

    /// <summary>Joints of light led like the wires of a machine, in bundles that change lanes together.</summary>
    public static Func<float, float, Ink> Circuit(PatternCanvas canvas)
    {
        var random = new Random(12);
        var (length, width) = (canvas.Tile.X, canvas.Tile.Y);
        const int lanes = 20;
        float lane = width / lanes;
        for (int bundle = 0; bundle < 4; bundle++)
        {
            float x = 1 + 4 * random.NextSingle(), first = bundle * 5 + .5f;
            // First and last must be equal: the wire then leaves the tile in the lane where it
            // entered.
            int[] shifts = [0, 2, -1, 1, 0];
            for (int wire = 0; wire < 3; wire++)
            {
                var points = new List<Vector2> { new(0, (first + wire) * lane) };
                for (int s = 1; s < shifts.Length; s++)
                {
                    // Wires of a bundle turn one after the other, the inner one first. For bends
                    // of 45 degrees, .41 of a lane would keep their spacing exactly; .45 comes
                    // close.
                    float from = points[^1].Y, to = (first + wire + shifts[s]) * lane, at = x + s * 3.4f + (to > from ? -wire : wire) * lane * .45f;
                    points.Add(new(at, from));
                    points.Add(new(at + MathF.Abs(to - from), to));
                }
                points.Add(new(length, points[^1].Y));
                float turn = random.NextSingle();
                canvas.Path([.. points], wire == 1 ? .012f : -.012f, turn);
                if (wire != 1) continue;
                // Point 0 is the start, 1 and 2 are the first change of lane, and 3 is where the
                // second begins.
                var joint = points[3] + new Vector2(.9f, 0);
                canvas.Ring(joint, .3f, .015f, turn);
                canvas.Dot(joint, .1f, turn);
            }
            for (int i = 0; i < 3; i++) // ends that lead nowhere
            {
                var end = new Vector2(random.NextSingle() * length, (first + 3.6f) * lane);
                canvas.Stroke(end, end + new Vector2(1.2f + 1.5f * random.NextSingle(), 0), -.01f, .2f, .2f);
                canvas.Ring(end - new Vector2(.12f, 0), .12f, 0, .2f);
            }
        }
        return (x, y) =>
        {
            // Rounding down gives the noise one value for a whole plate: x from .25 up to .3125
            // all read .25.
            float plate = Noise(MathF.Floor(x * 16) / 16, MathF.Floor(y * 8) / 8, 16, 8, 3);
            return new(9, Flow(x, y), .1f + .4f * plate * plate + .15f * Noise(x, y, 3, 120, 4));
        };
    }

    /// <summary>Scales that lie over each other like tiles on a roof, tips ahead.</summary>
    public static Func<float, float, Ink> Scales(PatternCanvas canvas) => (x, y) =>
    {
        const int rows = 16, across = 8;
        float step = canvas.Tile.X / rows, width = canvas.Tile.Y / across, radius = width * .62f;
        var p = new Vector2(x * canvas.Tile.X, y * canvas.Tile.Y);
        // The search begins at the lowest row that can reach the point and returns at the first
        // hit, so a scale covers those ahead of it. Another order would lay them differently.
        int from = (int)MathF.Floor((p.X - radius) / step);
        for (int i = from; i < from + 5; i++)
            for (int j = (int)(y * across) - 1; j <= (int)(y * across) + 1; j++)
            {
                // Odd rows are shifted by half a scale. Rows below zero work too: -1 is odd like
                // 15, whose hash it shares through Mod, which needs an even number of rows.
                var middle = new Vector2(i * step, (j + .5f + (i & 1) * .5f) * width);
                float far = Vector2.Distance(p, middle);
                if (far >= radius) continue;
                float ridge = MathF.Abs(p.Y - middle.Y) + .05f;
                float own = Hash(Mod(i, rows), Mod(j, across), 3);
                return new(
                    MathF.Min(radius - far, p.X > middle.X ? ridge * 1.6f + .12f : 9), Flow(x, y),
                    .05f + .75f * MathF.Pow(far / radius, 3) * (.45f + .55f * own), own * .12f);
            }
        return new(9, 0, 0);
    };

    /// <summary>The net of light on the ground of clear water.</summary>
    public static Func<float, float, Ink> Water(PatternCanvas canvas) => (x, y) =>
    {
        float
            u = x + .035f * (Noise(x, y, 7, 4, 3) - .5f) + .012f * Noise(x, y, 19, 11, 5),
            v = y + .07f * (Noise(x, y, 7, 4, 4) - .5f) + .024f * Noise(x, y, 19, 11, 6);
        // Where light gathers the net is thick: far from the middles of its meshes.
        float Net(int across, int seed)
        {
            // The division is of whole numbers: 5 across gives 8 along, and 9 gives 15.
            var (border, _, middle) = Cell(u, v, across * 7 / 4, across, .8f, seed, .05f);
            return MathF.Max(border, 0) * canvas.Tile.Y / across * .8f + .16f * MathF.Max(0, .8f - middle);
        }
        // The added .05 keeps the fine net weaker than the wide one, as its distance doesn't fall
        // below that.
        float wide = Net(5, 4), fine = Net(9, 6) + .05f;
        return new(
            MathF.Min(wide, fine), .1f + .9f * Noise(x, y, 6, 3, 8) * (.3f + .7f * MathF.Exp(-wide * 3)),
            .1f + .35f * Noise(x, y, 5, 3, 9), Noise(x, y, 3, 2, 7));
    };

    /// <summary>Drops of ink that spread on water, ring in ring, until a breath marbles them.</summary>
    public static Func<float, float, Ink> Ink(PatternCanvas canvas)
    {
        const int drops = 9;
        const float ring = .62f;
        float Field(float x, float y)
        {
            float
                u = x + .10f * (Noise(x, y, 4, 3, 1) - .5f) + .03f * Noise(x, y, 11, 6, 3),
                v = y + .26f * (Noise(x, y, 4, 3, 2) - .5f) + .06f * Noise(x, y, 11, 6, 4), sum = 0;
            for (int i = 0; i < drops; i++)
            {
                // Each drop has its own ninth of the length and strays by .4 of it at most if the
                // hash stays below one, so they don't gather in one place.
                var off = new Vector2(Wrap(u - (i + .4f * Hash(i, 0, 7)) / drops, 1), Wrap(v - Hash(i, 1, 7), 1)) * canvas.Tile;
                sum += MathF.Exp(-off.Length() * 1.6f);
            }
            // A soft minimum of the distances, counted in rings: one drop alone gives its plain
            // distance, so 1.24 away is ring 2. Two equally near give .43 less, which melts their
            // rings together.
            return -MathF.Log(sum) / 1.6f / ring;
        }
        return (x, y) =>
        {
            const float step = 1f / PatternCanvas.Size;
            float f = Field(x, y), press = Noise(x, y, 9, 5, 8);
            float slope = new Vector2((Field(x + step, y) - f) / step / canvas.Tile.X, (Field(x, y + step) - f) / step / canvas.Tile.Y).Length();
            // Pressure above .5 thickens the line and below .5 thins it: .9 takes .044 off the
            // distance, .1 adds .04.
            float line = MathF.Abs(f - MathF.Round(f)) / MathF.Max(slope, .5f) - .11f * MathF.Max(0, press - .5f) + .10f * MathF.Max(0, .5f - press);
            return new(line, .1f + .9f * Noise(x, y, 5, 3, 9), .05f + .5f * (f - MathF.Floor(f)) * Noise(x, y, 4, 2, 11), -f * .22f);
        };
    }

    /// <summary>A crust over the fire: it breaks where the heat wanders, and sparks fly below it.</summary>
    public static Func<float, float, Ink> Forge(PatternCanvas canvas)
    {
        var random = new Random(5);
        for (int i = 0; i < 110; i++)
        {
            var at = new Vector2(random.NextSingle(), random.NextSingle()) * canvas.Tile;
            canvas.Stroke(at, at + new Vector2(.1f + .5f * random.NextSingle(), .04f * random.NextSingle()), -.02f, random.NextSingle(), random.NextSingle());
        }
        return (x, y) =>
        {
            float u = x + .03f * Noise(x, y, 12, 7, 3), v = y + .06f * Noise(x, y, 12, 7, 4);
            var (border, number, _) = Cell(u, v, 4, 6, .8f, 5); // long plates, as they lie on a stream
            // Fine cracks keep to the neighbourhood of the big ones: beyond .2 from those, half of
            // the further way is added to their distance.
            float crack = border * canvas.Tile.Y / 6, fine = Cell(u, v, 13, 17, .9f, 6).Border * canvas.Tile.Y / 17 + .07f + .5f * MathF.Max(0, crack - .2f);
            float heat = MathF.Exp(-crack * 2.6f);
            return new(
                MathF.Min(crack - .02f, fine), MathF.Pow(Noise(x, y, 5, 3, 8), 1.6f) * (.5f + .7f * heat),
                .03f + .3f * number * Noise(x, y, 60, 30, 7), number);
        };
    }

    /// <summary>Fires that race ahead in the night below the lacquer: green alone shows them, so they fly past the resting stars.</summary>
    public static Func<float, float, Ink> Comets(PatternCanvas canvas)
    {
        var random = new Random(8);
        // ToArray is needed: without it each pass of the loop below would draw new comets from
        // random, for every point.
        var comets = Enumerable.Range(0, 26).Select(_ => (
            Head: new Vector2(random.NextSingle(), random.NextSingle()) * canvas.Tile, Long: 3 + 9 * random.NextSingle(),
            Wide: .05f + .10f * random.NextSingle(), Light: .5f + .5f * random.NextSingle())).ToArray();
        for (int i = 0; i < 260; i++)
        {
            float size = random.NextSingle();
            // The cube makes large dots rare: a size of .5 adds only .004, a size of 1 adds .035.
            canvas.Dot(new Vector2(random.NextSingle(), random.NextSingle()) * canvas.Tile, -.012f + .035f * size * size * size, random.NextSingle());
        }
        return (x, y) =>
        {
            float light = 0;
            foreach (var comet in comets)
            {
                float behind = comet.Head.X - x * canvas.Tile.X, off = Wrap(y * canvas.Tile.Y - comet.Head.Y, canvas.Tile.Y) / comet.Wide;
                // A tail runs on over the edge: with the head at 1 and the point 1 before the far
                // end, behind becomes 2.
                if (behind < 0) behind += canvas.Tile.X;
                if (behind > comet.Long) continue;
                float left = 1 - behind / comet.Long;
                // The light rises within the first ninth of a unit behind the head, then fades
                // with the square of what is left, while the tail widens. The maximum keeps
                // crossing comets from adding up.
                light = MathF.Max(light, comet.Light * left * left * MathF.Min(behind * 9, 1) * MathF.Exp(-off * off * (.4f + left * .6f)));
            }
            float cloud = Noise(x, y, 4, 3, 3) * (.5f + .5f * Noise(x, y, 11, 7, 4));
            return new(9, MathF.Max(light, .3f * cloud), .05f + .5f * cloud, Noise(x, y, 5, 3, 6));
        };
    }
}
