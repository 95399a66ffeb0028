/*
 * Makes patterns as functions that take a point of the tile, x and y as shares of it, and answer
 * with an Ink: distance to the nearest line, a flow or glow, a tone and a last value. Some methods
 * work all of this out from noise and cells for each point. Frost, Map, Stars, Lightning and Well
 * first draw on the canvas, at once when called, and return a function for the ground. Lengths are
 * shares multiplied by canvas.Tile. Random seeds are fixed, so a pattern comes out alike each
 * time, but one more or one fewer random draw changes all that follows it.
 */
using static Brelvo.Engine.Drawing.TileNoise;
using static Brelvo.Game.World.PatternTexture;

namespace Brelvo.Game.World;

/// <summary>Patterns for pads. The corner of the tile lies in the middle of each pad.</summary>
static class BhopDrawings
{
    public static Func<float, float, Ink> Cracks(PatternCanvas canvas) => (x, y) =>
    {
        // Border counts in cells; divided by their number it becomes a share of the tile, so nets
        // of 3 and of 7 cells can be compared.
        static float Crack(float x, float y, int cells, int seed) => Cell(x, y, cells, cells, 1, seed).Border / cells;
        // Both nets are read at the same shifted point, so their straight borders bend together.
        float u = x + 0.10f * (Noise(x, y, 5, 5, 8) - 0.5f) + 0.03f * Noise(x, y, 17, 17, 6);
        float v = y + 0.10f * (Noise(x, y, 5, 5, 9) - 0.5f) + 0.03f * Noise(x, y, 17, 17, 7);
        // The added .005 keeps hair cracks weaker than the bold ones. Where the noise passes .35
        // they recede further: at .75 by another .012.
        float hair = Crack(u, v, 7, 5) + 0.005f + 0.03f * MathF.Max(0, Noise(x, y, 4, 4, 13) - 0.35f);
        return new(MathF.Min(Crack(u, v, 3, 3), hair) * canvas.Tile.X, Flow(x, y), 0.25f + 0.6f * Noise(x, y, 6, 6, 5) * Noise(x, y, 23, 23, 15));
    };

    /// <summary>Round river stones set close together, each polished by itself.</summary>
    public static Func<float, float, Ink> Pebbles(PatternCanvas canvas) => (x, y) =>
    {
        float u = x + .012f * Noise(x, y, 13, 13, 3), v = y + .012f * Noise(x, y, 13, 13, 4);
        var (border, number, middle) = Cell(u, v, 7, 7, .75f, 5, .09f);
        // The gap is negative within .02 of a stone's border, and the dome is flat there. It
        // reaches full height at a gap of .25, then sinks towards the middle value's side.
        float gap = border * canvas.Tile.X / 7 - .02f, dome = Math.Clamp(gap * 4, 0, 1) * (1 - .5f * middle);
        // The absolute value puts the line .02 inside each border, so two neighbours get an
        // outline each instead of sharing one.
        return new(
            MathF.Abs(gap) + .3f * MathF.Max(0, Noise(x, y, 4, 4, 6) - .5f), Flow(x, y),
            dome * (.1f + .9f * number) * (.8f + .2f * Noise(x, y, 60, 60, 7)), number);
    };

    /// <summary>Rings linked into a mail, each over one neighbour and under the other.</summary>
    public static Func<float, float, Ink> Mail(PatternCanvas canvas) => (x, y) =>
    {
        const int rings = 5;
        // A radius of .66 steps makes neighbouring rings overlap. The 9 and -9 mean that no line
        // and no ring has been found yet.
        float step = canvas.Tile.X / rings, radius = step * .66f, half = step * .085f, line = 9, top = -9, tone = .04f, turn = 0;
        var p = new Vector2(x, y) * canvas.Tile;
        // Looking one cell around is enough: a ring reaches .745 steps from its middle, and
        // middles two cells away are at least 1.5 steps off.
        for (int j = (int)(y * rings) - 1; j <= (int)(y * rings) + 1; j++)
            for (int i = (int)(x * rings) - 1; i <= (int)(x * rings) + 1; i++)
            {
                var from = p - new Vector2(i + .5f, j + .5f) * step;
                // The sine makes the rings link. Where two side by side cross above their middles,
                // the left one has about .99 and the right one -.99; at the crossing below, the
                // signs change places.
                float off = from.Length() - radius, height = MathF.Sin(2 * MathF.Atan2(from.Y, from.X)), edge = MathF.Abs(MathF.Abs(off) - half);
                // Outside the wire only its distance matters, and only until some ring covers the
                // point; from then on the top ring alone sets the line.
                if (MathF.Abs(off) > half) { if (top == -9) line = MathF.Min(line, edge); continue; }
                // The higher wire wins. Mod below gives ring -1 the value of ring 4, so that
                // colours agree across the tile's edge.
                if (height < top) continue;
                (top, line, tone, turn) =
                    (height, edge, .2f + .55f * (1 - off * off / half / half), (Mod(i, rings) + Mod(j, rings) * 2) % rings / (float)rings);
            }
        return new(line, Flow(x, y), tone, turn);
    };

    /// <summary>Ice that grew in the cracks: six arms, each with feathers.</summary>
    public static Func<float, float, Ink> Frost(PatternCanvas canvas)
    {
        var random = new Random(3);
        for (int flower = 0; flower < 7; flower++)
        {
            // Seven of nine fields get a flower, each in the middle half of its field: number 4
            // lies between .417 and .583 of the tile both ways.
            var middle = new Vector2((flower % 3 + .25f + .5f * random.NextSingle()) / 3, (flower / 3 + .25f + .5f * random.NextSingle()) / 3) * canvas.Tile;
            float size = .9f + 1.1f * random.NextSingle(), turn = random.NextSingle(), lean = random.NextSingle();
            for (int arm = 0; arm < 6; arm++) Grow(middle, arm * MathF.Tau / 6 + lean, size, 0);

            void Grow(Vector2 from, float angle, float length, int order)
            {
                var way = new Vector2(MathF.Cos(angle), MathF.Sin(angle));
                // The width value falls with each order: -.006, -.02, -.034.
                canvas.Stroke(from, from + way * length, -.006f - .014f * order, turn, turn + .3f);
                // This ends the recursion. The stroke is already drawn, so short feathers still
                // show but bear none of their own.
                if (order == 2 || length < .2f) return;
                // An arm gets four pairs of feathers, a feather two. They shorten outwards: on an
                // arm of 1.5 the first pair is about .54 long, the last .16.
                for (float at = .3f; at < .95f; at += order == 0 ? .2f : .34f)
                    foreach (int side in (int[])[-1, 1]) Grow(from + way * length * at, angle + side * MathF.PI / 3, length * .42f * (1.15f - at), order + 1);
            }
        }
        return (x, y) => new(
            9, Flow(x, y), .12f + .5f * MathF.Pow(Noise(x, y, 5, 5, 4), 2) + .25f * Noise(x, y, 50, 50, 5) * Noise(x, y, 8, 8, 6),
            Noise(x, y, 4, 4, 7));
    }

    /// <summary>An old chart: heights, a bold coast, the sea in squares, and the way to a place worth going.</summary>
    public static Func<float, float, Ink> Map(PatternCanvas canvas)
    {
        const float coast = .46f;
        // The weights add up to 1, so the height stays in the range of the noise and can be held
        // against coast.
        static float Height(float x, float y) => .62f * Noise(x, y, 3, 3, 21) + .27f * Noise(x, y, 7, 7, 22) + .11f * Noise(x, y, 15, 15, 23);
        var at = new Vector2(.1f, .15f);
        for (int i = 0; i < 26; i++) // a dotted way
        {
            var next = at + new Vector2(.022f, .03f * MathF.Sin(i * .55f) + .012f);
            // Every other step is drawn, which gives 13 dashes; the last, undrawn step leads on to
            // the cross.
            if (i % 2 == 0) canvas.Stroke(at * canvas.Tile, next * canvas.Tile, .022f, i / 26f, (i + 1) / 26f);
            at = next;
        }
        var goal = at * canvas.Tile;
        canvas.Stroke(goal - new Vector2(.3f), goal + new Vector2(.3f), .035f, .99f, .99f);
        canvas.Stroke(goal + new Vector2(-.3f, .3f), goal + new Vector2(.3f, -.3f), .035f, .99f, .99f);
        return (x, y) =>
        {
            const float step = 1f / PatternCanvas.Size;
            // The rise over one step of the texture, turned into rise per unit of length.
            float height = Height(x, y), slope = new Vector2(Height(x + step, y) - height, Height(x, y + step) - height).Length() / step / canvas.Tile.X;
            // Height divided by slope is roughly a distance, so lines keep their width on steep
            // and gentle ground alike. The floor of .02 prevents division by zero where it is
            // flat.
            float Line(float of) => MathF.Abs(of) / MathF.Max(slope, .02f);
            // One contour for each sixteenth of height. At .52 the level is 8.32, so the nearest
            // contour is .32 / 16 = .02 of height away.
            float bold = Line(height - coast) - .035f, levels = height * 16;
            if (height > coast)
                return new(
                    MathF.Min(bold, Line(levels - MathF.Round(levels)) / 16 + .025f),
                    Flow(x, y), .25f + .9f * (height - coast) * 2, height);
            float square = MathF.Min(MathF.Abs(Wrap(x, .125f)), MathF.Abs(Wrap(y, .125f))) * canvas.Tile.X;
            return new(MathF.Min(bold, square + .045f), Flow(x, y), .05f + .1f * Noise(x, y, 40, 40, 3), height);
        };
    }

    /// <summary>A flower around the middle of the pad. Its waves of light run outwards from the best place to land.</summary>
    public static Func<float, float, Ink> Rosette(PatternCanvas canvas) => (x, y) =>
    {
        // Wrap measures from the nearest corner of the tile, where the pad has its middle.
        var p = new Vector2(Wrap(x, 1), Wrap(y, 1)) * canvas.Tile;
        float far = p.Length(), angle = MathF.Atan2(p.Y, p.X), line = MathF.Abs(far - .35f);
        float tone = .1f;
        for (int ring = 0; ring < 5; ring++)
        {
            int petals = ring < 2 ? 8 : 16;
            // Rings overlap: the first spans .45 to 1.8, the second starts at 1.4. Odd rings turn
            // by half a petal and so fill the gaps.
            float inner = .45f + ring * .95f, size = 1.35f - ring * .05f, lean = ring % 2 * .5f;
            // The angle may be negative; adding petals keeps the remainder positive. The leaf runs
            // from -.5 to .5 across one petal.
            float leaf = (angle / MathF.Tau * petals + lean + petals) % 1 - .5f, along = (far - inner) / size;
            if (along is < 0 or > 1) continue;
            // The half width is zero at both ends and greatest about .4 of the way out. Off is
            // positive inside the petal.
            float half = MathF.Sin(MathF.PI * MathF.Pow(along, .75f)) * .5f, off = (half - MathF.Abs(leaf)) * far * MathF.Tau / petals;
            line = MathF.Min(line, MathF.Abs(off) + .01f * ring);
            if (off > 0) (tone, line) = (tone + .16f * (1 - along), MathF.Min(line, MathF.Abs(leaf) * far * MathF.Tau / petals + .05f + .2f * along));
        }
        return new(line, Flow(x, y), tone + .12f * Noise(x, y, 50, 50, 3), 1 - far / canvas.Tile.X * 2);
    };

    /// <summary>Stars joined to figures, on the circles of an old instrument.</summary>
    public static Func<float, float, Ink> Stars(PatternCanvas canvas)
    {
        var random = new Random(31);
        var stars = new List<Vector2>();
        // Ends only when 34 stars have found room, so their number and the distance of 1.1 must
        // suit the tile's size.
        while (stars.Count < 34)
        {
            var at = new Vector2(random.NextSingle(), random.NextSingle()) * canvas.Tile;
            if (stars.All(s => Far(s, at).Length() > 1.1f)) stars.Add(at);
        }
        for (int i = 0; i < stars.Count; i++)
        {
            float size = .05f + .09f * random.NextSingle() * random.NextSingle(), turn = random.NextSingle();
            canvas.Dot(stars[i], size, turn);
            for (int ray = 0; ray < 4; ray++)
            {
                var way = new Vector2(MathF.Cos(ray * MathF.PI / 2), MathF.Sin(ray * MathF.PI / 2));
                canvas.Stroke(stars[i], stars[i] + way * size * 2.8f, -.004f, turn, turn);
            }
            // Looking only at later stars keeps a pair from being joined twice; the last star
            // starts no line.
            var nearest = stars.Where((_, k) => k > i).OrderBy(s => Far(stars[i], s).Length()).Take(i % 3 == 0 ? 2 : 1);
            foreach (var other in nearest)
            {
                var way = Far(stars[i], other);
                if (way.Length() > 2.6f) continue;
                // Stars stand more than 1.1 apart, so at least .54 of the line remains between the
                // two gaps.
                var gap = Vector2.Normalize(way) * .28f;
                // The end is reckoned from way, not from the other star, so that a line over the
                // tile's edge takes the short way.
                canvas.Stroke(stars[i] + gap, stars[i] + way - gap, -.014f, turn, turn);
            }
        }
        for (int i = 0; i < 240; i++)
            canvas.Dot(
                new Vector2(random.NextSingle(), random.NextSingle()) * canvas.Tile,
                -.006f + .012f * random.NextSingle(), random.NextSingle());
        foreach (float radius in (float[])[2.2f, 2.35f, 4.6f]) canvas.Ring(canvas.Tile / 2, radius, -.018f, .5f);
        return (x, y) => new(9, Flow(x, y), .08f + .5f * Noise(x, y, 4, 4, 3) * Noise(x, y, 10, 10, 4), Noise(x, y, 5, 5, 6));

        // The shortest way on a repeating tile: if it is 8 wide, from 7.5 to .5 is 1, not -7.
        Vector2 Far(Vector2 from, Vector2 to) => new(Wrap(to.X - from.X, canvas.Tile.X), Wrap(to.Y - from.Y, canvas.Tile.Y));
    }

    /// <summary>Coals that breathe, each in its own time.</summary>
    public static Func<float, float, Ink> Embers(PatternCanvas canvas) => (x, y) =>
    {
        float u = x + .02f * Noise(x, y, 11, 11, 3), v = y + .02f * Noise(x, y, 11, 11, 4);
        var (border, number, _) = Cell(u, v, 7, 7, .9f, 8, .06f);
        float edge = border * canvas.Tile.X / 7, cracks = Cell(u, v, 22, 22, 1, 9).Border * canvas.Tile.X / 22;
        // Dark up to .033 from the border, and past .367 only the noise dims it.
        float coal = Math.Clamp(edge * 3 - .1f, 0, 1) * (.45f + .55f * Noise(x, y, 26, 26, 5));
        // The 9 keeps fine cracks out of the joints between coals. Coal takes the place that Flow
        // has elsewhere, and the tone darkens as it grows.
        return new(cracks + .12f * (1 - coal) + (edge < .06f ? 9 : 0), coal, .03f + .5f * (1 - coal) * Noise(x, y, 40, 40, 6), number);
    };

    /// <summary>Bolts that spread over the stone and strike one after the other.</summary>
    public static Func<float, float, Ink> Lightning(PatternCanvas canvas)
    {
        var random = new Random(17);
        for (int bolt = 0; bolt < 9; bolt++)
        {
            float turn = bolt / 9f;
            Strike(new Vector2(random.NextSingle(), random.NextSingle()) * canvas.Tile, random.NextSingle() * MathF.Tau, 13, .014f);

            void Strike(Vector2 at, float angle, int steps, float half)
            {
                for (int i = 0; i < steps; i++)
                {
                    // Each step strays up to .95 from the bolt's own angle, not from the step
                    // before, so it zigzags but keeps its direction.
                    float lean = angle + (random.NextSingle() - .5f) * 1.9f;
                    var next = at + new Vector2(MathF.Cos(lean), MathF.Sin(lean)) * (.2f + .3f * random.NextSingle());
                    float now = half * (1 - i / (float)steps) - .012f * (i / (float)steps);
                    canvas.Stroke(at, next, now, turn, turn);
                    at = next;
                    // Branches halve the steps, 13 to 6 to 3, and three are too few to branch
                    // again, which ends the recursion.
                    if (steps > 4 && random.NextSingle() < .38f) Strike(at, angle + (random.NextSingle() < .5f ? -.8f : .8f), steps / 2, now * .6f);
                }
            }
        }
        return (x, y) => new(9, Flow(x, y), .06f + .55f * MathF.Pow(Noise(x, y, 4, 4, 3) * .6f + Noise(x, y, 11, 11, 4) * .4f, 2), Noise(x, y, 3, 3, 5));
    }

    /// <summary>A whirl of stars, deep below the middle of the pad.</summary>
    public static Func<float, float, Ink> Well(PatternCanvas canvas)
    {
        var random = new Random(23);
        for (int i = 0; i < 900; i++)
        {
            float far = .25f + 6.4f * MathF.Pow(random.NextSingle(), .7f), size = random.NextSingle();
            // Even and odd stars form two opposite arms. The scatter is .55 to either side, but 3
            // for every fifth star, which fills the space between.
            float angle = i % 2 * MathF.PI + far * .95f + (random.NextSingle() - .5f) * (i % 5 == 0 ? 6 : 1.1f);
            // The fourth power keeps most stars small: a draw of .5 gives about -.009, one near 1
            // gives .038.
            canvas.Dot(new Vector2(MathF.Cos(angle), MathF.Sin(angle)) * far, -.012f + .05f * size * size * size * size, random.NextSingle());
        }
        return (x, y) =>
        {
            var p = new Vector2(Wrap(x, 1), Wrap(y, 1)) * canvas.Tile;
            // The .95 must match that of the stars above, or the mist leaves their arms.
            float
                far = p.Length(), arm = .5f + .5f * MathF.Cos(2 * (MathF.Atan2(p.Y, p.X) - far * .95f)),
                rest = Math.Clamp(1.15f - far / canvas.Tile.X * 2, 0, 1);
            float mist = (.25f + .75f * arm * arm) * rest * (.4f + .6f * Noise(x, y, 9, 9, 3)) + .9f * MathF.Exp(-far * far * 1.6f);
            return new(9, mist, .04f + .4f * mist, far * .3f);
        };
    }
}
