/*
 * Draws the harbour's ornaments out of code, as corners and faces added to a mesh builder. A
 * caller looks a form up by its name in Forms and calls what it finds with a builder and the paint
 * of the light; the form then adds its parts around its own origin. Bars, sheets, blocks, basins,
 * frames and plinths are shared helpers, and bigger shapes are turned from a profile or placed
 * with a nested transform. Nothing is kept between calls: the builder receives the whole result,
 * and the paints and the table are fixed once the class is initialized.
 */
namespace Brelvo.Game.Hub.Look;

/// <summary>
/// The small things with which the harbour becomes somebody's own. Hundreds of them stand about, so each has few corners.
/// A form gets the light that it carries; its front looks along z.
/// </summary>
static class OrnamentMesh
{
    /// <summary>
    /// Paints that don't follow the light handed to a form: a candle burns in Flame whatever colour
    /// the harbour has.
    /// </summary>
    static readonly Paint
        Paper = Paint.Object(new(0xB8, 0xAC, 0xA2), .15f, 0, .04f),
        Water = Paint.Object(new(0x24, 0x50, 0x70), .5f, .7f, .05f), Flame = Craft.Light(new(0xFF, 0xA8, 0x48), .8f);

    /// <summary>
    /// The names are keys that callers must match exactly, spaces included, and a lookup by index
    /// throws for a name that isn't here. The entries share one signature, so a pond is handed a
    /// light too, though it has no use for it. Writing the same key twice in this initializer would
    /// raise no error: the later entry would silently replace the earlier. A turned profile is read
    /// as height, radius and paint, as the moon shows, whose pairs lie on a circle of radius 1.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Action<MeshBuilder, Paint>> Forms = new Dictionary<string, Action<MeshBuilder, Paint>>
    {
        ["nail"] = (m, light) => m.Turn(8, (0, .62f, Craft.Brass), (.05f, .5f, light), (.055f, .36f, Craft.Dark), (.06f, .02f, Craft.Dark)),
        ["bench"] = Bench, ["pot"] = Pot, ["flower"] = (m, light) => Flower(m, default, .8f, light), ["tree"] = Tree, ["arch"] = Arch,
        ["candle"] = (m, light) => m.Turn(4, (0, .17f, Paper), (.5f, .15f, Paper), (.52f, .03f, Flame), (.68f, .1f, Flame), (.98f, .01f, Flame)),
        ["lantern"] = (m, light) => m.Turn(
            5, (0, .08f, Craft.Lacquer), (2.14f, .06f, Craft.Brass), (2.18f, .32f, light),
            (2.55f, .44f, light), (2.95f, .26f, Craft.Brass), (3.08f, .03f, Craft.Brass)),
        ["floating lantern"] = (m, light) =>
            m.Turn(6, (-.7f, .04f, Craft.Brass), (-.68f, .34f, light), (.2f, .56f, light), (.62f, .4f, Craft.Lacquer), (.7f, .02f, Craft.Lacquer)),
        ["spark"] = (m, light) => m.Turn(3, (-.16f, .01f, light), (0, .13f, light), (.16f, .01f, light)),
        ["stone"] = Stone, ["cairn"] = Cairn, ["pond"] = (m, light) => Basin(m, 3.2f), ["fountain"] = Fountain, ["fall"] = Fall,
        ["chime"] = Chime, ["tubes"] = Tubes, ["gong"] = Gong, ["great bell"] = GreatBell, ["swing"] = Swing, ["seat"] = Seat,
        ["post"] = (m, light) => m.Turn(5, (0, .45f, Craft.Stone), (.25f, .1f, Craft.Lacquer), (3.1f, .06f, Craft.Brass), (3.2f, .01f, Craft.Brass)),
        ["arrow"] = Arrow, ["pinwheel"] = Pinwheel, ["letterbox"] = Letterbox, ["cat"] = Cat,
        ["pennants"] = (m, light) => Line(m, light, flags: true),
        ["lights"] = (m, light) => Line(m, light, flags: false),
        ["fish"] = (m, light) => Fish(m, light, 4), ["whale"] = Whale, ["bird"] = Bird, ["boat"] = Boat, ["kite"] = Kite, ["tea"] = Tea, ["rail"] = Rail,
        ["runner"] = Runner, ["cup"] = Cup, ["blade"] = Blade, ["secret"] = Secret, ["star map"] = StarMap, ["sundial"] = Sundial, ["clock"] = Clock,
        ["anchor"] = Anchor, ["sail"] = Sail, ["banner"] = Banner,
        ["telescope"] = (m, light) => StandMesh.AddView(m),
        ["book"] = Book, ["lighthouse"] = Lighthouse, ["chandelier"] = Chandelier,
        ["battery"] = Battery, ["burst"] = Burst,
        ["moon"] = (m, light) => m.Turn(
            12, (-1, .02f, light), (-.87f, .5f, light), (-.5f, .87f, light), (0, 1, light),
            (.5f, .87f, light), (.87f, .5f, light), (1, .02f, light)),
        ["small sun"] = SmallSun,
    };

    /// <summary>A bar with four sides between two points.</summary>
    static void Rod(this MeshBuilder mesh, Vector3 a, Vector3 b, float thick, Paint paint)
    {
        // The two ends must differ: a bar without length has no direction, and normalizing it
        // gives NaN corners.
        var along = Vector3.Normalize(b - a);
        // The bar's direction is crossed with an axis that isn't nearly parallel to it, or the
        // result would shrink towards zero. UnitY serves until the bar is steeper than about 64
        // degrees (.9 is the sine), then UnitZ takes over.
        var x = Vector3.Normalize(Vector3.Cross(MathF.Abs(along.Y) > .9f ? Vector3.UnitZ : Vector3.UnitY, along)) * thick;
        // Already as long as thick, because the direction has length 1 and stands at right angles
        // to x.
        var y = Vector3.Cross(along, x);
        // Thick is half the width: .1 gives a bar .2 by .2, with its corners .14 from the middle
        // line.
        Vector3[] ring = [x + y, y - x, -x - y, x - y];
        // Two corners at one end, then the same two at the other end in reverse, so that the
        // outline doesn't cross itself and the face looks outwards. The ends get no face; they are
        // mostly hidden in something else or too thin to matter.
        for (int i = 0; i < 4; i++) mesh.Face(paint, false, a + ring[i], a + ring[(i + 1) % 4], b + ring[(i + 1) % 4], b + ring[i]);
    }

    /// <summary>Thin, and seen from both sides.</summary>
    static void Sheet(this MeshBuilder mesh, Paint paint, params Vector3[] corners)
    {
        // The corners must go round the outline in order. A face shows on one side, so the second
        // takes them backwards for the other; a sheet therefore costs two faces, which counts
        // where hundreds stand about.
        mesh.Face(paint, false, corners);
        mesh.Face(paint, false, [.. corners.Reverse()]);
    }

    /// <summary>
    /// The 0 is where bench, letterbox, cat and battery hand Box a value from .04 to .12.
    /// </summary>
    static void Block(this MeshBuilder mesh, Vector3 center, Vector3 size, Paint paint) => mesh.Box(center, size, 0, paint);

    /// <summary>
    /// Caps the glow for broad areas such as flags and petals: .8 becomes .16, while .05 stays .05.
    /// The expression makes a copy, so the form's own light keeps its strength for the small parts.
    /// </summary>
    static Paint Cloth(Paint light) => light with { Light = MathF.Min(light.Light, .16f) };

    /// <summary>
    /// The strip of light sits under the front edge of the seat: its top is at .475, the seat's
    /// underside at .48, and the seat reaches a little further forward.
    /// </summary>
    static void Bench(MeshBuilder mesh, Paint light)
    {
        mesh.Box(new(0, .55f, 0), new(2.9f, .14f, .85f), .04f, Craft.Lacquer, Craft.Brass);
        foreach (int x in (int[])[-1, 1]) mesh.Block(new(x * 1.05f, .25f, 0), new(.24f, .5f, .66f), Craft.Stone);
        // A plate takes two depths along z and then its outline in x and y, so this backrest
        // stands at the rear edge of the seat.
        mesh.Plate(Craft.Lacquer, Craft.Brass, -.46f, -.36f, new(-1.4f, .75f), new(1.4f, .75f), new(1.28f, 1.36f), new(0, 1.52f), new(-1.28f, 1.36f));
        mesh.Block(new(0, .45f, .36f), new(2.3f, .05f, .04f), light);
    }

    static void Flower(MeshBuilder mesh, Vector3 foot, float high, Paint light)
    {
        // Scaling the foot moves the blossom away from the origin, so flowers set in a ring lean
        // outwards. The height of the foot is scaled too: a foot at .6 with a stem of .8 ends at
        // .81 + .8 = 1.61.
        var top = foot * 1.35f + Vector3.UnitY * high;
        mesh.Sheet(Craft.Leaf, foot + new Vector3(-.05f, 0, 0), foot + new Vector3(.05f, 0, 0), top);
        mesh.Within(Matrix4x4.CreateTranslation(top), m => m.Turn(5, (-.08f, .03f, light), (.12f, .2f, Cloth(light)), (.02f, .02f, light)));
    }

    /// <summary>
    /// Five flowers stand 72 degrees apart, .8 and 1 high in turn, and the sixth (i == 5) stands
    /// taller in the middle. Their feet are at .6, below the soil at about .8, which hides where
    /// the stems begin.
    /// </summary>
    static void Pot(MeshBuilder mesh, Paint light)
    {
        mesh.Turn(7, (0, .36f, Craft.Stone), (.12f, .44f, Craft.Lacquer), (.72f, .66f, Craft.Brass), (.84f, .62f, Craft.Dark), (.8f, .02f, Craft.Dark));
        for (int i = 0; i < 6; i++) Flower(mesh, Compass.Ahead(i * 72) * (i == 5 ? 0 : .34f) + Vector3.UnitY * .6f, i == 5 ? 1.2f : .8f + i % 2 * .2f, light);
    }

    /// <summary>A bent trunk with three clouds of leaves, and blossoms in the harbour's colour.</summary>
    static void Tree(MeshBuilder mesh, Paint light)
    {
        mesh.Turn(5, (0, .8f, Craft.Stone), (.2f, .05f, Craft.Dark));
        Vector3 knee = new(.28f, 1.5f, 0);
        mesh.Rod(default, knee, .15f, Craft.Brass);
        // Each pair is the place of a crown and its size. All three branches start at the knee, so
        // moving the knee moves the trunk's end and the branches together.
        foreach (var (top, size) in ((Vector3, float)[])[(new(-.45f, 3.1f, .1f), 1.3f), (new(1.1f, 2.7f, .3f), .95f), (new(.3f, 2.75f, -1), .85f)])
        {
            mesh.Rod(knee, top, .08f, Craft.Brass);
            // Craft.At takes its heading in degrees but its tilt in radians. The heading made from
            // the size (104, 76 and 68 degrees) keeps the three crowns from looking like copies,
            // and the scale also shrinks the blossoms with their crown.
            mesh.Within(Craft.At(top, size * 80, 0, size), m =>
            {
                m.Turn(6, (-.25f, .3f, Craft.Leaf), (.05f, .98f, Craft.Leaf), (.62f, .12f, Craft.Leaf));
                // Steps of 137.5 degrees, the golden angle, keep blossoms that follow each other
                // far apart. Even ones sit on the rim, at radius .84 and height .12; odd ones
                // higher up, at radius .5 and height .42.
                for (int i = 0; i < 8; i++)
                {
                    float up = i % 2 * .5f, r = up > 0 ? .5f : .84f;
                    var out_ = Vector3.Normalize(Compass.Ahead(i * 137.5f) + Vector3.UnitY * (up > 0 ? 1.6f : .5f));
                    // The blossom is a square lying across the outward direction: side is level,
                    // and top is at right angles to both. In here top is half of the blossom's
                    // diagonal, no longer the place of the crown.
                    Vector3
                        heart = Compass.Ahead(i * 137.5f) * r + Vector3.UnitY * (up * .6f + .12f),
                        side = Vector3.Normalize(Vector3.Cross(Vector3.UnitY, out_)) * .19f, top = Vector3.Cross(out_, side);
                    // Lifts the blossom off the leaves, which would otherwise cover part of it. It
                    // has one face, turned outwards, since its back is against the crown.
                    heart += out_ * .1f;
                    m.Face(light, false, heart + side, heart + top, heart - side, heart - top);
                }
            });
        }
    }

    /// <summary>Two ribs, grown over from both feet to the top.</summary>
    static void Arch(MeshBuilder mesh, Paint light)
    {
        // Half an ellipse: share 0 is the left foot at x -3.6, .5 the top at height 4.6, and 1 the
        // right foot at x 3.6. Ribs, bars and leaves all take their places from it, so they stay
        // together when its size changes.
        Vector3 Point(float share, float z) { var (s, c) = MathF.SinCos(share * MathF.PI); return new(-c * 3.6f, s * 4.6f, z); }
        foreach (float z in (float[])[-.55f, .55f])
            for (int i = 0; i < 10; i++) mesh.Rod(Point(i / 10f, z), Point((i + 1) / 10f, z), .06f, Craft.Lacquer);
        // From 1 to 9, so that no bar lies on the ground between the feet.
        for (int i = 1; i < 10; i++) mesh.Rod(Point(i / 10f, -.55f), Point(i / 10f, .55f), .035f, Craft.Brass);
        // The half step keeps the growth off the very ends. The sine scatters it across both ribs
        // and slightly beyond them, to .6 where the ribs stand at .55. Every third piece is a
        // light, which makes 15 lights and 29 leaves.
        for (int i = 0; i < 44; i++)
            mesh.Within(Craft.At(Point((i + .5f) / 44, MathF.Sin(i * 2.1f) * .6f), i * 50, i * .8f, i % 3 == 0 ? 1 : 1.5f), m =>
            {
                if (i % 3 == 0) m.Turn(4, (-.13f, .02f, light), (0, .16f, light), (.13f, .02f, light));
                else m.Sheet(Craft.Leaf, new(0, 0, -.2f), new(.13f, .05f, 0), new(0, 0, .26f), new(-.13f, .05f, 0));
            });
    }

    static void Stone(MeshBuilder mesh, Paint light)
    {
        // The top of the stone lies at about .055 and the three petals at .06: without that small
        // gap the two would flicker through each other.
        mesh.Turn(6, (0, 1, Craft.Brass), (.05f, .92f, Craft.Dark), (.055f, .02f, Craft.Dark));
        for (int i = 0; i < 3; i++)
            mesh.Within(Craft.At(new(0, .06f, 0), i * 120), m => m.Face(
                light, false, default, new(-.1f, 0, .34f), new(0, 0, .7f), new(.1f, 0, .34f)));
    }

    static void Cairn(MeshBuilder mesh, Paint light)
    {
        // The top of the pile so far. Each stone is placed at it before its own height is added,
        // so the order within the loop matters. The heights run from .5 down to .25 and add up to
        // 2.25.
        float y = 0;
        for (int i = 0; i < 6; i++)
        {
            float r = .95f - i * .14f, high = .5f - i * .05f;
            // The sine and cosine push each stone at most .1 to the side along each axis, little
            // enough that it still rests on the one below, whose radius is .14 larger. The fourth
            // carries the light.
            mesh.Within(Craft.At(new(MathF.Sin(i * 2.3f) * .1f, y, MathF.Cos(i * 1.7f) * .1f), i * 47), m =>
                m.Turn(
                    6, (0, r * .75f, Craft.Stone), (high * .45f, r, i == 3 ? light : Craft.Stone),
                    (high * .6f, r * .98f, Craft.Stone), (high, r * .6f, Craft.Dark), (high + .01f, .02f, Craft.Dark)));
            y += high;
        }
    }

    /// <summary>
    /// The radius must stay well above .62, which is taken off for the edge of the water. A pond of
    /// 3.2 has water from 2.58 inwards, at about .31, with the rim at .46 around it.
    /// </summary>
    static void Basin(MeshBuilder mesh, float radius) => mesh.Turn(
        12, (0, radius, Craft.Stone), (.42f, radius - .12f, Craft.Brass), (.46f, radius - .45f, Craft.Lacquer),
        (.3f, radius - .5f, Craft.Glow), (.31f, radius - .62f, Water), (.32f, .02f, Water));

    static void Fountain(MeshBuilder mesh, Paint light)
    {
        Basin(mesh, 3.6f);
        // The profile starts at .3, just under the water of the basin, so the foot stands in it
        // without a gap.
        mesh.Turn(
            8, (.3f, .5f, Craft.Lacquer), (1.3f, .3f, Craft.Brass), (1.5f, 1.5f, Craft.Lacquer), (1.62f, 1.45f, Water),
            (1.6f, .25f, Craft.Brass), (2.6f, .18f, Craft.Brass), (2.75f, .7f, Craft.Brass), (2.85f, .66f, Water), (2.86f, .02f, Water));
        for (int i = 0; i < 10; i++) // what jumps, and what runs over
            mesh.Within(Matrix4x4.CreateRotationY(i * MathF.Tau / 10), m =>
            {
                // Five jets rise from the upper bowl and five streams run over the edge of the
                // lower one, in turn, 36 degrees apart. Both are drawn in the plane x = 0 and end
                // at .35, just above the water, well inside the basin.
                Vector3[] arc = i % 2 == 0
                    ? [new(0, 2.85f, .1f), new(0, 4.3f, .5f), new(0, 4.1f, 1), new(0, 2.6f, 1.5f), new(0, .35f, 1.9f)]
                    : [new(0, 1.62f, 1.35f), new(0, 1.5f, 1.7f), new(0, .35f, 2.05f)];
                // Starts at 1, as each ribbon joins a point to the one before it. The width is
                // added along x, across the plane of the arc; the same holds for the streams of
                // the fall.
                for (int k = 1; k < arc.Length; k++)
                    m.Sheet(
                        light, arc[k - 1] - Vector3.UnitX * .06f, arc[k - 1] + Vector3.UnitX * .06f,
                        arc[k] + Vector3.UnitX * .09f, arc[k] - Vector3.UnitX * .09f);
            });
    }

    /// <summary>Light that runs over the edge behind it and thins out on its way down.</summary>
    static void Fall(MeshBuilder mesh, Paint light)
    {
        // Three streams, the middle one wider. The remainder gives them different depths: 0, 4 and
        // 8 are added to 9, so they reach 9, 13 and 17 metres below the origin.
        for (int i = 0; i < 3; i++)
        {
            float x = (i - 1) * .85f, half = .22f + i % 2 * .14f, deep = 9 + i * 37 % 11;
            // The first stretch lies on the floor and the next goes down just past z 0, so the
            // origin belongs on the edge, with z looking out over the drop.
            Vector3[] way = [new(x, .06f, -1.6f), new(x, .06f, .05f), new(x, -deep * .35f, .7f), new(x, -deep, .9f)];
            for (int k = 1; k < way.Length; k++)
            {
                // Each piece begins as wide as the last one ended: 1, .78, .56 and .34 of the half
                // width.
                float a = half * (1 - (k - 1) * .22f), b = half * (1 - k * .22f);
                // The last and longest piece is dimmed to two fifths. A light stronger than 1
                // isn't dimmed and keeps its strength down to the end.
                mesh.Sheet(
                    k > 2 && light.Light <= 1 ? light with { Light = light.Light * .4f } : light,
                    way[k - 1] - Vector3.UnitX * a, way[k - 1] + Vector3.UnitX * a, way[k] + Vector3.UnitX * b, way[k] - Vector3.UnitX * b);
            }
        }
    }

    static void Chime(MeshBuilder mesh, Paint light)
    {
        // The stand alone; the tubes are a form of their own. Its arm ends at height 3.75, a
        // little in front of the origin.
        mesh.Turn(6, (0, .6f, Craft.Stone), (.2f, .5f, Craft.Lacquer), (.24f, .02f, Craft.Lacquer));
        mesh.Rod(new(0, .1f, -.2f), new(0, 3.5f, -.9f), .07f, Craft.Lacquer);
        mesh.Rod(new(0, 3.5f, -.9f), new(0, 3.75f, .1f), .06f, Craft.Brass);
    }

    /// <summary>Hangs from its origin.</summary>
    static void Tubes(MeshBuilder mesh, Paint light)
    {
        mesh.Turn(6, (-.25f, .62f, Craft.Lacquer), (-.2f, .6f, Craft.Brass), (0, .05f, Craft.Brass));
        // The tubes grow from 1 to 1.8 metres, so the longest ends at -2.05, above the leaf of
        // light that begins at -2.2. Longer tubes would need a longer cord.
        for (int i = 0; i < 6; i++)
        {
            var top = Compass.Ahead(i * 60) * .46f - Vector3.UnitY * .25f;
            mesh.Rod(top, top - Vector3.UnitY * (1 + i * .16f), .06f, i % 2 == 0 ? Craft.Gold : Craft.Steel);
        }
        mesh.Rod(new(0, -.2f, 0), new(0, -2.2f, 0), .02f, Craft.Brass);
        mesh.Sheet(light, new(-.18f, -2.5f, 0), new(0, -2.75f, 0), new(.18f, -2.5f, 0), new(0, -2.2f, 0));
    }

    /// <summary>
    /// Wide is half the distance between the feet, and high is the underside of the beam. The posts
    /// lean inwards to .94 of that width at the top, so what hangs between them has less room above
    /// than below.
    /// </summary>
    static void Frame(MeshBuilder mesh, float wide, float high)
    {
        foreach (int x in (int[])[-1, 1])
        {
            mesh.Block(new(x * wide, .15f, 0), new(.7f, .3f, 1.1f), Craft.Stone);
            mesh.Rod(new(x * wide, .2f, 0), new(x * wide * .94f, high, 0), .11f, Craft.Lacquer);
        }
        mesh.Plate(
            Craft.Lacquer, Craft.Brass, -.16f, .16f, new(-wide - .35f, high), new(wide + .35f, high),
            new(wide + .5f, high + .3f), new(0, high + .5f), new(-wide - .5f, high + .3f));
    }

    static void Gong(MeshBuilder mesh, Paint light)
    {
        Frame(mesh, 1.45f, 3.2f);
        // Turned lying down, then tilted by a quarter turn, which lays the turning axis along z so
        // that the gong looks forwards. With its middle at 1.85 and a radius of 1.1 it stays below
        // the beam at 3.2.
        mesh.Within(Craft.At(new(0, 1.85f, 0), 0, MathF.PI / 2), m => m.Turn(
            14, (-.1f, .02f, Craft.Brass), (-.1f, 1.05f, Craft.Gold), (.08f, 1.1f, Craft.Gold),
            (.1f, .9f, Craft.Brass), (.1f, .36f, light), (.12f, .3f, Craft.Gold), (.2f, .02f, Craft.Gold)));
    }

    static void GreatBell(MeshBuilder mesh, Paint light)
    {
        Frame(mesh, 2.7f, 5.6f);
        // The profile starts inside the mouth and goes down to the lip before it climbs, which
        // puts the light on the underside. Its last point, at 5.6, is the height given to the
        // frame, so the two must change together.
        mesh.Turn(
            12, (1.2f, 1.3f, light), (1.14f, 1.75f, Craft.Gold), (1.5f, 1.72f, Craft.Brass),
            (2.2f, 1.28f, Craft.Gold), (2.3f, 1.28f, Craft.Brass), (3.9f, 1, Craft.Gold),
            (4.6f, .6f, Craft.Brass), (4.75f, .2f, Craft.Brass), (5.6f, .15f, Craft.Brass));
    }

    /// <summary>
    /// The seat is a separate form, so that it can move while this stands still. Hung from the bar
    /// at 3.6, its board comes to .7 above the ground.
    /// </summary>
    static void Swing(MeshBuilder mesh, Paint light)
    {
        foreach (int x in (int[])[-1, 1])
            foreach (int z in (int[])[-1, 1]) mesh.Rod(new(x * 1.7f, 0, z * 1.1f), new(x * 1.4f, 3.6f, 0), .07f, Craft.Lacquer);
        mesh.Rod(new(-1.7f, 3.6f, 0), new(1.7f, 3.6f, 0), .09f, Craft.Brass);
    }

    /// <summary>Hangs from its origin.</summary>
    static void Seat(MeshBuilder mesh, Paint light)
    {
        // The ropes start at y 0 and go down, so that turning the form around its origin swings
        // it.
        foreach (int x in (int[])[-1, 1]) mesh.Rod(new(x * .6f, 0, 0), new(x * .6f, -2.9f, 0), .025f, Craft.Brass);
        mesh.Block(new(0, -2.9f, 0), new(1.5f, .08f, .5f), Craft.Lacquer);
        mesh.Block(new(0, -2.96f, 0), new(1.3f, .03f, .4f), light);
    }

    static void Arrow(MeshBuilder mesh, Paint light)
    {
        // The shaft runs along z through the origin, with the gold tip at 1.6 in front. Both
        // sheets stand upright in the plane x = 0, so the arrow reads from the side and is a mere
        // line from the front.
        mesh.Rod(new(0, 0, -1), new(0, 0, 1), .05f, Craft.Brass);
        mesh.Sheet(Craft.Gold, new(0, -.32f, .8f), new(0, 0, 1.6f), new(0, .32f, .8f));
        mesh.Sheet(light, new(0, -.4f, -1.4f), new(0, 0, -.7f), new(0, .4f, -1.4f), new(0, 0, -1.15f));
    }

    /// <summary>Turns around z.</summary>
    static void Pinwheel(MeshBuilder mesh, Paint light)
    {
        // The corner at z .16 stands out of the plane and gives each wing its twist. Cloth and
        // paper take turns, but with five wings the last and the first are neighbours and both are
        // cloth.
        for (int i = 0; i < 5; i++)
            mesh.Within(Matrix4x4.CreateRotationZ(i * MathF.Tau / 5), m => m.Sheet(
                i % 2 == 0 ? Cloth(light) : Paper, default, new(.5f, .15f, .16f), new(.2f, .85f, 0)));
        mesh.Within(Craft.At(new(0, 0, .05f), 0, MathF.PI / 2), m => m.Turn(5, (0, .1f, Craft.Gold), (.1f, .01f, Craft.Gold)));
    }

    static void Letterbox(MeshBuilder mesh, Paint light)
    {
        mesh.Rod(default, new(0, 1.2f, 0), .09f, Craft.Lacquer);
        mesh.Box(new(0, 1.55f, 0), new(.8f, .75f, 1.1f), .12f, Craft.Lacquer, Craft.Brass);
        // The front of the box is at .55, so this slot stands out by .025 and isn't buried in it.
        mesh.Block(new(0, 1.7f, .56f), new(.5f, .06f, .03f), light);
        mesh.Rod(new(.46f, 1.5f, -.2f), new(.46f, 2.3f, -.2f), .03f, Craft.Brass);
        mesh.Sheet(Craft.Light(Craft.Shut, .4f), new(.46f, 2.3f, -.2f), new(.46f, 2, -.2f), new(.46f, 2.15f, .25f));
    }

    /// <summary>Sits, and looks along z at whoever comes.</summary>
    static void Cat(MeshBuilder mesh, Paint light)
    {
        var fur = Craft.Lacquer;
        // The slight tilt leans the body forwards, under the head. The light is the collar, near
        // the top of the profile.
        mesh.Within(Craft.At(new(0, 0, -.1f), 0, .12f), m => m.Turn(
            8, (.02f, .34f, fur), (.2f, .42f, fur), (.62f, .28f, fur), (.98f, .15f, light), (1.03f, .15f, fur), (1.1f, .02f, fur)));
        foreach (int x in (int[])[-1, 1])
        {
            mesh.Rod(new(x * .12f, .8f, .14f), new(x * .13f, 0, .3f), .055f, fur);
            // Each ear is two faces, one for the front and one for the back with its lower corners
            // swapped. The .1 isn't multiplied by x: mirrored offsets would reverse the order of
            // the corners and turn the ear on one side inside out.
            mesh.Face(fur, false, new(x * .12f - .1f, 1.36f, .08f), new(x * .12f + .1f, 1.36f, .08f), new(x * .17f, 1.62f, .05f));
            mesh.Face(fur, false, new(x * .12f + .1f, 1.36f, .04f), new(x * .12f - .1f, 1.36f, .04f), new(x * .17f, 1.62f, .05f));
            // The face of the head ends at z .28; the eyes reach .3 and so stay visible.
            mesh.Block(new(x * .1f, 1.24f, .285f), new(.07f, .05f, .03f), light);
        }
        mesh.Box(new(0, 1.22f, .08f), new(.46f, .36f, .4f), .11f, fur);
        Vector3[] tail = [new(0, .08f, -.5f), new(.42f, .06f, -.42f), new(.6f, .06f, -.02f), new(.46f, .12f, .34f)];
        // The tail gets thinner with each piece, from .054 to .042, and curls round one side to
        // the front paws.
        for (int i = 1; i < 4; i++) mesh.Rod(tail[i - 1], tail[i], .06f - i * .006f, fur);
    }

    /// <summary>Six metres of cord along x, hung with flags or with lights.</summary>
    static void Line(MeshBuilder mesh, Paint light, bool flags)
    {
        // The cord hangs in a parabola: 3.3 high at both posts and 3.3 - 3.6 * .25 = 2.4 in the
        // middle.
        static Vector3 Point(float share) => new((share - .5f) * 6, 3.3f - 3.6f * share * (1 - share), 0);
        Paint[] cloth = [Cloth(light), Paper, Paint.Object(new(0xC0, 0x48, 0x50), .2f, 0, .16f)];
        foreach (int x in (int[])[-3, 3])
            mesh.Within(Matrix4x4.CreateTranslation(x, 0, 0), m => m.Turn(
                3, (0, .09f, Craft.Lacquer), (3.35f, .06f, Craft.Brass), (3.6f, .01f, Craft.Brass)));
        for (int i = 0; i < 7; i++)
        {
            // Seven pieces, each from one point of the curve to the next. A flag takes the middle
            // three fifths of its piece and hangs .75 below it, so the lowest tip is about 1.67
            // above the ground.
            Vector3 a = Point(i / 7f), b = Point((i + 1) / 7f), middle = (a + b) / 2;
            mesh.Sheet(Craft.Brass, a, b, b + Vector3.UnitY * .03f, a + Vector3.UnitY * .03f);
            if (flags) mesh.Sheet(cloth[i % 3], a * .8f + b * .2f, middle - Vector3.UnitY * .75f, a * .2f + b * .8f);
            else
                mesh.Within(Matrix4x4.CreateTranslation(middle - Vector3.UnitY * .2f), m => m.Turn(
                    3, (-.17f, .02f, light), (-.03f, .14f, light), (.17f, .02f, light)));
        }
    }

    static void Fish(MeshBuilder mesh, Paint light, int sides)
    {
        // Drawn upright and laid along z by the quarter turn, so the nose, the highest point of
        // the profile, looks forwards. More sides make the body rounder and cost more corners.
        mesh.Within(Craft.At(default, 0, MathF.PI / 2), m => m.Turn(sides, (-.7f, .02f, light), (-.3f, .14f, light), (.3f, .22f, light), (.75f, .02f, light)));
        mesh.Sheet(light, new(0, 0, -.55f), new(0, .3f, -1.05f), new(0, 0, -.9f), new(0, -.3f, -1.05f));
        mesh.Sheet(Cloth(light), new(0, .15f, .2f), new(0, .45f, -.1f), new(0, .12f, -.3f));
    }

    /// <summary>As long as four men. It swims along z.</summary>
    static void Whale(MeshBuilder mesh, Paint light)
    {
        Paint skin = Paint.Object(new(0x24, 0x3A, 0x5C), .6f, .2f, .12f);
        // The body is turned like the fish, with the nose at z 3.5. The flukes below are placed by
        // hand in final coordinates and begin at -3.6, inside the tail that ends at -4.
        mesh.Within(Craft.At(default, 0, MathF.PI / 2), m => m.Turn(
            8, (-4, .05f, skin), (-2.6f, .34f, skin), (-.4f, 1.05f, light), (-.3f, 1.07f, skin),
            (1.4f, 1.2f, skin), (2.7f, .95f, light), (2.8f, .92f, skin), (3.5f, .05f, skin)));
        mesh.Sheet(skin, new(0, 0, -3.6f), new(-1.7f, .25f, -4.9f), new(0, .05f, -4.5f), new(1.7f, .25f, -4.9f));
        foreach (int x in (int[])[-1, 1])
        {
            mesh.Sheet(skin, new(x * .9f, -.5f, 1.6f), new(x * 2.5f, -1.2f, .2f), new(x * .9f, -.5f, .6f));
            mesh.Block(new(x * .98f, .15f, 2.5f), new(.1f, .12f, .12f), Flame);
        }
        // Seven small ridges from z .9 back to -2.4. Each sits .13 lower than the one before,
        // which follows the narrowing back; a change to the profile needs new numbers here.
        for (int i = 0; i < 7; i++)
            mesh.Within(Matrix4x4.CreateTranslation(0, 1.15f - i * .13f, .9f - i * .55f), m => m.Turn(
                4, (-.05f, .1f, light), (.12f, .01f, light)));
    }

    /// <summary>Flat when its wings are level: who moves it changes its height.</summary>
    static void Bird(MeshBuilder mesh, Paint light)
    {
        // The body lies at y 0 and the wings have all the height, so scaling y beats them: 0 makes
        // the bird flat, and a negative scale lowers the wings. Inner and outer wing share two
        // corners, which must change together or a gap opens.
        foreach (int x in (int[])[-1, 1])
        {
            mesh.Sheet(light, new(0, 0, .28f), new(x * .55f, .3f, .12f), new(x * .5f, .26f, -.14f), new(0, 0, -.22f));
            mesh.Sheet(light, new(x * .55f, .3f, .12f), new(x * 1.25f, .22f, -.22f), new(x * .5f, .26f, -.14f));
        }
        mesh.Sheet(light, new(0, 0, .5f), new(-.09f, 0, 0), new(0, 0, -.6f), new(.09f, 0, 0));
    }

    /// <summary>Folded from one sheet.</summary>
    static void Boat(MeshBuilder mesh, Paint light)
    {
        // The folds meet because all sheets use these same points. Only side and the feet of the
        // sail are mirrored, so a point moved here moves on both halves.
        Vector3 bow = new(0, .75f, 1.7f), stern = new(0, .75f, -1.7f), front = new(0, 0, .8f), back = new(0, 0, -.8f), mast = new(0, 1.55f, 0);
        foreach (int x in (int[])[-1, 1])
        {
            Vector3 side = new(x * .62f, .62f, 0);
            mesh.Sheet(Paper, bow, front, side);
            mesh.Sheet(Paper, side, front, back);
            mesh.Sheet(Paper, side, back, stern);
            mesh.Sheet(Paper, new(x * .1f, .35f, .9f), mast, new(x * .1f, .35f, -.9f));
        }
        mesh.Within(Matrix4x4.CreateTranslation(0, 1, 1.15f), m => m.Turn(4, (-.14f, .02f, light), (0, .12f, light), (.16f, .02f, light)));
    }

    static void Kite(MeshBuilder mesh, Paint light)
    {
        // The heart lies in front of the other four corners, which gives the kite its belly. The
        // colours alternate across it.
        Vector3 top = new(0, 1.4f, 0), left = new(-1, .35f, -.15f), right = new(1, .35f, -.15f), low = new(0, -1.5f, 0), heart = new(0, .35f, .2f);
        mesh.Sheet(Cloth(light), top, left, heart);
        mesh.Sheet(Paper, top, heart, right);
        mesh.Sheet(Paper, left, low, heart);
        mesh.Sheet(Cloth(light), heart, low, right);
        for (int i = 0; i < 5; i++)
        {
            // The end of one piece is computed as the start of the next, with i + 1 in the sine
            // and .7 further down, so the tail has no breaks. It begins at the low corner, at
            // -1.5, and ends at -5.
            Vector3 a = new(MathF.Sin(i * 1.2f) * .3f, -1.5f - i * .7f, 0), b = new(MathF.Sin((i + 1) * 1.2f) * .3f, -2.2f - i * .7f, 0);
            mesh.Sheet(Craft.Brass, a, b, b + new Vector3(.03f, 0, 0));
            mesh.Sheet(light, b, b + new Vector3(.25f, .13f, 0), b + new Vector3(.25f, -.13f, 0));
            mesh.Sheet(light, b, b + new Vector3(-.25f, -.13f, 0), b + new Vector3(-.25f, .13f, 0));
        }
    }

    /// <summary>A table with three cups, and a parasol against a sun that has gone out.</summary>
    static void Tea(MeshBuilder mesh, Paint light)
    {
        mesh.Turn(
            8, (0, .6f, Craft.Stone), (.12f, .12f, Craft.Lacquer), (.95f, .1f, Craft.Brass), (1, 1.15f, Craft.Lacquer),
            (1.08f, 1.15f, Craft.Lacquer), (1.09f, .05f, Craft.Brass), (3.1f, .04f, Craft.Brass));
        mesh.Turn(8, (2.75f, 2.1f, Cloth(light)), (3.3f, .9f, Paper), (3.5f, .05f, Craft.Gold));
        // The parasol once more, from the top down and slightly lower, which gives it a dark
        // underside for whoever sits below.
        mesh.Turn(8, (3.3f, .05f, Craft.Dark), (2.74f, 2.1f, Craft.Dark));
        // Cups and stools use the same angles, 20, 140 and 260 degrees, so each stool has its cup.
        // The cups stand at 1.09, the height of the table top, and must follow it.
        for (int i = 0; i < 3; i++)
            mesh.Within(Craft.At(Compass.Ahead(i * 120 + 20) * .75f + Vector3.UnitY * 1.09f), m => m.Turn(
                6, (0, .08f, Paper), (.2f, .15f, Paper), (.17f, .02f, Flame)));
        for (int i = 0; i < 3; i++)
            mesh.Within(Craft.At(Compass.Ahead(i * 120 + 20) * 1.9f), m => m.Turn(
                6, (0, .28f, Craft.Lacquer), (.5f, .42f, Craft.Brass), (.58f, .4f, Cloth(light)), (.6f, .02f, Cloth(light))));
    }

    static void Rail(MeshBuilder mesh, Paint light)
    {
        // The posts stand at a quarter of the length from each end, so rails laid end to end, five
        // metres apart, have a post every 2.5 metres.
        foreach (int x in (int[])[-1, 1]) mesh.Rod(new(x * 1.25f, 0, 0), new(x * 1.25f, 1.2f, 0), .06f, Craft.Lacquer);
        mesh.Rod(new(-2.5f, 1.2f, 0), new(2.5f, 1.2f, 0), .05f, Craft.Brass);
        mesh.Sheet(light, new(-2.5f, .68f, 0), new(2.5f, .68f, 0), new(2.5f, .74f, 0), new(-2.5f, .74f, 0));
    }

    /// <summary>
    /// Shared by runner, cup, blade and secret, whose own heights are written for a top at about
    /// 1.34. A higher plinth would swallow their feet.
    /// </summary>
    static void Plinth(MeshBuilder mesh) => mesh.Turn(
        6, (0, 1.25f, Craft.Stone), (.25f, 1.15f, Craft.Lacquer), (.35f, .85f, Craft.Lacquer), (1.1f, .75f, Craft.Brass),
        (1.2f, .98f, Craft.Lacquer), (1.32f, .95f, Craft.Brass), (1.34f, .02f, Craft.Lacquer));

    /// <summary>In the middle of a jump, one foot still on the ground.</summary>
    static void Runner(MeshBuilder mesh, Paint light)
    {
        Plinth(mesh);
        Vector3 hip = new(0, 2.6f, .1f), neck = new(0, 3.55f, .5f);
        mesh.Rod(hip, neck, .2f, Craft.Gold);
        mesh.Within(Matrix4x4.CreateTranslation(0, 3.95f, .66f), m => m.Turn(7, (-.26f, .08f, Craft.Gold), (0, .25f, Craft.Gold), (.26f, .05f, Craft.Gold)));
        // Each limb is three points and becomes two bars, the upper one thicker. Arms and legs
        // swing against each other: where the leg goes forwards, the arm on that side goes back.
        // The rear foot ends at 1.34, on the plinth.
        foreach (var way in (Vector3[][])
        [
            [hip, new(.14f, 2.1f, .75f), new(.14f, 1.75f, 1.35f)],
            [hip, new(-.14f, 1.95f, -.25f), new(-.14f, 1.34f, -.75f)],
            [neck, new(.42f, 3, .1f), new(.4f, 2.85f, -.4f)],
            [neck, new(-.42f, 3.2f, .95f), new(-.4f, 3.65f, 1.35f)],
        ])
            for (int i = 1; i < 3; i++) mesh.Rod(way[i - 1], way[i], i == 1 ? .13f : .09f, Craft.Gold);
        // Three streaks of light behind the runner, at different heights; the middle one is half a
        // metre longer.
        for (int i = 0; i < 3; i++) mesh.Rod(new((i - 1) * .35f, 2 + i * .6f, -.9f), new((i - 1) * .35f, 2 + i * .6f, -2 - i % 2 * .5f), .03f, light);
    }

    static void Cup(MeshBuilder mesh, Paint light)
    {
        Plinth(mesh);
        // The profile climbs to the rim at 3.1 and then goes back down inside to 2.9, so the cup
        // looks filled with light.
        mesh.Turn(
            10, (1.34f, .5f, Craft.Brass), (1.5f, .14f, Craft.Gold), (1.95f, .12f, Craft.Gold), (2.15f, .55f, Craft.Gold),
            (3, .8f, Craft.Brass), (3.1f, .78f, light), (3, .6f, light), (2.9f, .02f, light));
        foreach (int x in (int[])[-1, 1])
            mesh.Within(Craft.At(new(x * .8f, 2.6f, 0), 0, MathF.PI / 2), m => m.Hoop(8, .36f, -.05f, .1f, .1f, Craft.Gold));
    }

    static void Blade(MeshBuilder mesh, Paint light)
    {
        Plinth(mesh);
        // The tip is at 1.3, a little below the top of the plinth, so the blade looks thrust into
        // it.
        mesh.Plate(Craft.Steel, Craft.Steel, -.08f, .08f, new(-.06f, 1.3f), new(.1f, 1.3f), new(.42f, 2.2f), new(.36f, 3.5f), new(-.3f, 3.5f));
        // Thicker than the steel by .02 on both sides, or the light would be hidden inside it.
        mesh.Plate(light, light, -.1f, .1f, new(0, 1.9f), new(.12f, 2.2f), new(.1f, 3.3f), new(0, 3.3f));
        mesh.Block(new(.03f, 3.56f, 0), new(1.1f, .14f, .3f), Craft.Gold);
        mesh.Rod(new(.03f, 3.6f, 0), new(.03f, 4.6f, 0), .13f, Craft.Lacquer);
        mesh.Block(new(.03f, 4.66f, 0), new(.36f, .16f, .36f), Craft.Gold);
    }

    static void Secret(MeshBuilder mesh, Paint light)
    {
        Plinth(mesh);
        // Starts at 1.7, clear of the plinth, so the crystal floats. The ring around it has almost
        // twice its radius and can lean without touching it.
        mesh.Turn(5, (1.7f, .02f, light), (2.5f, .62f, Cloth(light)), (2.7f, .62f, light), (3.6f, .02f, light));
        mesh.Within(Craft.At(new(0, 2.6f, 0), 20, .35f), m => m.Hoop(18, 1.15f, -.04f, .08f, .08f, Craft.Gold));
    }

    /// <summary>Inlaid in the floor: two rings, and lines between stars.</summary>
    static void StarMap(MeshBuilder mesh, Paint light)
    {
        mesh.Hoop(28, 5.4f, 0, .2f, .03f, Craft.Gold);
        mesh.Hoop(20, 3, 0, .08f, .03f, Craft.Brass);
        // The fixed seed draws the same sky each time. One number is taken per star, so another
        // draw inside the loop would move the stars after it.
        var random = new Random(5);
        Vector3 last = default;
        // The distance runs from 1.2 to just under 4.9. The big stars have points half a metre
        // long, so they still end within the outer ring at 5.4.
        for (int i = 0; i < 17; i++)
        {
            var star = Compass.Ahead(i * 71) * (1.2f + 3.7f * random.NextSingle()) + Vector3.UnitY * .04f;
            // No line leads to stars 0, 6 and 12, which leaves three separate constellations. Star
            // 0 has to be skipped in any case, as last is still the origin then.
            if (i % 6 != 0) mesh.Rod(last, star, .025f, Craft.Brass);
            mesh.Within(Craft.At(star, i * 40, 0, i % 4 == 0 ? .5f : .3f), m =>
            {
                m.Face(light, false, new(-.2f, .06f, 0), new(0, .06f, 1), new(.2f, .06f, 0), new(0, .06f, -1));
                m.Face(light, false, new(-1, .06f, 0), new(0, .06f, .2f), new(1, .06f, 0), new(0, .06f, -.2f));
            });
            last = star;
        }
    }

    static void Sundial(MeshBuilder mesh, Paint light)
    {
        mesh.Turn(12, (0, 2.1f, Craft.Stone), (.2f, 2, Craft.Brass), (.24f, 1.85f, Craft.Lacquer), (.25f, .02f, Craft.Lacquer));
        // Twelve marks, 30 degrees apart, each third one longer. The one in front carries the
        // light.
        for (int i = 0; i < 12; i++)
            mesh.Within(Craft.At(default, i * 30), m => m.Block(
                new(0, .27f, 1.55f), new(.08f, .04f, i % 3 == 0 ? .5f : .26f), i == 0 ? light : Craft.Gold));
        // The plate is drawn in x and y, so it needs the quarter turn to stand along z, in line
        // with the mark of light.
        mesh.Within(Craft.At(default, 90), m => m.Plate(Craft.Gold, Craft.Brass, -.06f, .06f, new(-1.1f, .25f), new(.9f, .25f), new(-1, 2.3f)));
    }

    static void Clock(MeshBuilder mesh, Paint light)
    {
        mesh.Turn(
            6, (0, .8f, Craft.Stone), (.3f, .6f, Craft.Lacquer), (.6f, .22f, Craft.Lacquer),
            (3.6f, .16f, Craft.Brass), (3.7f, .4f, Craft.Brass), (3.9f, .02f, Craft.Brass));
        // Two dials back to back. Each is drawn looking along z from the middle of the clock, and
        // the heading of 180 turns the second one round with its marks and hands.
        foreach (int side in (int[])[0, 180])
            mesh.Within(Craft.At(new(0, 4.9f, 0), side), face =>
            {
                face.Within(Craft.At(default, 0, MathF.PI / 2), m => m.Turn(
                    16, (0, 1.25f, Craft.Brass), (.3f, 1.2f, Craft.Gold), (.32f, 1.04f, Craft.Dark),
                    (.24f, 1, Craft.Dark), (.25f, .02f, Craft.Dark)));
                // The marks turn around z because the dial already stands upright. They lie at
                // .27, just in front of its floor at .25, with the hands further out.
                for (int i = 0; i < 12; i++)
                    face.Within(Matrix4x4.CreateRotationZ(i * MathF.Tau / 12), m => m.Block(
                        new(0, .86f, .27f), new(.05f, i % 3 == 0 ? .22f : .1f, .03f), light));
                face.Rod(new(0, -.1f, .3f), new(.42f, .3f, .3f), .035f, Craft.Gold);
                face.Rod(new(0, -.15f, .33f), new(-.12f, .78f, .33f), .025f, Craft.Gold);
            });
    }

    /// <summary>
    /// The whole anchor leans by .2 radians. The ring is placed inside that frame, so it leans
    /// along and stays on the shank.
    /// </summary>
    static void Anchor(MeshBuilder mesh, Paint light) => mesh.Within(Craft.At(new(0, .2f, 0), 0, -.2f), m =>
    {
        m.Rod(new(0, .2f, 0), new(0, 4.6f, 0), .16f, Craft.Steel);
        m.Rod(new(-1.2f, 3.9f, 0), new(1.2f, 3.9f, 0), .1f, Craft.Lacquer);
        m.Within(Craft.At(new(0, 5, 0), 0, MathF.PI / 2), n => n.Hoop(10, .4f, -.06f, .13f, .12f, Craft.Brass));
        foreach (int x in (int[])[-1, 1])
        {
            Vector3[] arm = [new(0, .2f, 0), new(x * .95f, .4f, 0), new(x * 1.7f, 1.1f, 0), new(x * 1.95f, 2, 0)];
            // Three pieces to each arm, thinner towards the end: .15, .13 and .11.
            for (int i = 1; i < 4; i++) m.Rod(arm[i - 1], arm[i], .17f - i * .02f, Craft.Steel);
            m.Sheet(light, new(x * 1.5f, 1.7f, 0), new(x * 2.4f, 1.55f, 0), new(x * 2.05f, 2.6f, 0));
        }
    });

    static void Sail(MeshBuilder mesh, Paint light)
    {
        mesh.Turn(6, (0, .9f, Craft.Stone), (.3f, .7f, Craft.Lacquer), (.5f, .17f, Craft.Lacquer), (11.4f, .07f, Craft.Brass), (11.6f, .01f, Craft.Gold));
        mesh.Rod(new(0, 1.7f, 0), new(5.4f, 1.9f, .7f), .07f, Craft.Brass);
        // Up runs along the mast and along runs away from it. The sail is 5 wide at the foot and
        // .2 at the top; the sine gives it a belly that is strongest halfway out and fades to
        // nothing upwards. Its lower outer corner, at (5.2, 2, .7), lies close to the end of the
        // boom.
        Vector3 Point(float up, float along) =>
            new(.2f + along * 5 * (1 - up * .96f), 2 + up * 8.8f, (MathF.Sin(along * MathF.PI) * 1.1f + along * .7f) * (1 - up));
        // Twelve patches that share their corners through Point, so the curve has no gaps. The
        // second row from below is the coloured one.
        for (int y = 0; y < 4; y++)
            for (int x = 0; x < 3; x++)
                mesh.Sheet(
                    y == 1 ? Cloth(light) : Paper, Point(y / 4f, x / 3f), Point(y / 4f, (x + 1) / 3f),
                    Point((y + 1) / 4f, (x + 1) / 3f), Point((y + 1) / 4f, x / 3f));
    }

    /// <summary>Hangs beside its mast, and may turn around it.</summary>
    static void Banner(MeshBuilder mesh, Paint light)
    {
        mesh.Turn(5, (0, .4f, Craft.Stone), (.2f, .08f, Craft.Lacquer), (7.2f, .06f, Craft.Brass), (7.4f, .16f, Craft.Gold), (7.7f, .01f, Craft.Gold));
        mesh.Rod(new(0, 7, 0), new(1.6f, 7, 0), .04f, Craft.Brass);
        // The wave depends on the height alone. Each strip asks for it at its own edges, so strips
        // that meet at a height also meet in depth.
        float Bend(float y) => MathF.Sin(y * 1.1f) * .16f;
        for (int i = 0; i < 4; i++)
        {
            float a = 6.95f - i * 1.15f, b = a - 1.15f;
            mesh.Sheet(Cloth(light), new(.15f, a, Bend(a)), new(.15f, b, Bend(b)), new(1.5f, b, Bend(b)), new(1.5f, a, Bend(a)));
        }
        // Two points make the swallow tail. They start at 2.35, which is where the fourth strip
        // ends (6.95 - 4 * 1.15), and must be moved when the strips change.
        mesh.Sheet(Cloth(light), new(.15f, 2.35f, Bend(2.35f)), new(.15f, 1.4f, 0), new(.82f, 2.35f, Bend(2.35f)));
        mesh.Sheet(Cloth(light), new(.82f, 2.35f, Bend(2.35f)), new(1.5f, 1.4f, 0), new(1.5f, 2.35f, Bend(2.35f)));
        // The sign is a single face on each side, .06 in front of the cloth; the half turn makes
        // the second one look the other way.
        foreach (int z in (int[])[0, 180])
            mesh.Within(Craft.At(new(.82f, 5.6f, Bend(5.6f)), z), m => m.Face(
                Craft.Gold, false, new(-.32f, 0, .06f), new(0, -.6f, .06f), new(.32f, 0, .06f), new(0, .6f, .06f)));
    }

    static void Book(MeshBuilder mesh, Paint light)
    {
        mesh.Turn(6, (0, .6f, Craft.Stone), (.15f, .5f, Craft.Lacquer), (.3f, .14f, Craft.Brass), (1.3f, .12f, Craft.Brass));
        // The tilt leans the pages towards z, to the reader. Cover, pages and lines are all placed
        // within it, so they lie flat on each other.
        mesh.Within(Craft.At(new(0, 1.45f, 0), 0, .5f), m =>
        {
            m.Block(default, new(1.7f, .08f, 1.1f), Craft.Lacquer);
            foreach (int x in (int[])[-1, 1])
            {
                // Each page reaches from .02 to .76 beside the middle, which leaves a narrow fold
                // between the two.
                m.Block(new(x * .39f, .09f, 0), new(.74f, .09f, .94f), Paper);
                for (int i = 0; i < 3; i++) m.Block(new(x * .39f, .14f, -.25f + i * .22f), new(.5f, .015f, .035f), light);
            }
        });
    }

    static void Lighthouse(MeshBuilder mesh, Paint light)
    {
        // The lamp room near the top burns in Flame, whatever light is given; that goes to the
        // windows.
        mesh.Turn(
            8, (0, 1.9f, Craft.Stone), (.5f, 1.6f, Craft.Lacquer), (.6f, 1.25f, Paper), (2.2f, 1.1f, Craft.Lacquer), (3.8f, .96f, Paper),
            (5.4f, .82f, Craft.Lacquer), (7, .7f, Craft.Brass), (7.1f, 1.1f, Craft.Brass), (7.25f, 1.1f, Craft.Lacquer),
            (7.26f, .55f, Flame), (8.3f, .55f, Craft.Brass), (8.32f, .85f, Craft.Lacquer), (9.1f, .05f, Craft.Gold));
        mesh.Block(new(0, 1.1f, 1.2f), new(.6f, 1.1f, .1f), Craft.Lacquer);
        // The tower narrows upwards, so each window is set .055 further in for each metre of
        // height: .855 at 3, about .68 at 6.1. A constant depth would leave the upper ones in the
        // air.
        foreach (float y in (float[])[3, 4.6f, 6.1f]) mesh.Block(new(0, y, 1.02f - y * .055f), new(.25f, .4f, .2f), light);
    }

    /// <summary>Hangs in the air, its candles upright.</summary>
    static void Chandelier(MeshBuilder mesh, Paint light)
    {
        // The origin lies at the height of the ring; crystals hang below it and the rod rises to
        // 1.4 for whatever holds it.
        mesh.Hoop(12, 1.5f, 0, .12f, .14f, Craft.Brass);
        mesh.Turn(5, (-.7f, .02f, light), (-.4f, .24f, light), (-.1f, .06f, Craft.Gold), (1.4f, .03f, Craft.Gold));
        for (int i = 0; i < 6; i++)
            mesh.Within(Craft.At(default, i * 60), m =>
            {
                // Each chain goes down to the ring's radius of 1.5, where its candle stands. The
                // part is turned around the upright axis alone, which keeps the candles straight.
                m.Rod(new(0, 1.3f, 0), new(0, .12f, 1.5f), .02f, Craft.Brass);
                m.Within(Matrix4x4.CreateTranslation(0, .14f, 1.5f), n => n.Turn(
                    4, (0, .07f, Paper), (.3f, .06f, Flame), (.42f, .08f, Flame), (.65f, .01f, Flame)));
            });
    }

    static void Battery(MeshBuilder mesh, Paint light)
    {
        mesh.Box(new(0, .2f, 0), new(1.8f, .4f, 1), .08f, Craft.Lacquer, Craft.Brass);
        // The tubes fan out, as their tops are spread wider than their feet (.44 against .34). The
        // middle one is the tallest, at 1.3, and the outer two end at 1.06.
        for (int i = 0; i < 5; i++)
            mesh.Rod(
                new((i - 2) * .34f, .3f, 0), new((i - 2) * .44f, 1.3f - MathF.Abs(i - 2) * .12f, 0),
                .11f, i % 2 == 0 ? Paint.Object(new(0xA8, 0x34, 0x3C), .3f) : Craft.Brass);
    }

    /// <summary>A rocket's flower, one metre from its middle to its tips.</summary>
    static void Burst(MeshBuilder mesh, Paint light)
    {
        const int rays = 36;
        for (int i = 0; i < rays; i++)
        {
            // Equal steps in height, with a turn of 2.4 radians between rays, spread them evenly
            // over a ball. The half step keeps y off 1 and -1: a ray straight up or down would
            // have no cross product with UnitY, and its side would become NaN. Each third ray is
            // shortened to .62.
            float y = 1 - (i + .5f) * 2 / rays, r = MathF.Sqrt(1 - y * y), far = i % 3 == 0 ? .62f : 1;
            var (s, c) = MathF.SinCos(i * 2.4f);
            Vector3 tip = new Vector3(s * r, y, c * r) * far, side = Vector3.Normalize(Vector3.Cross(tip, Vector3.UnitY)) * .032f;
            // A thin wedge from half the way out to just before the spark at the tip, at three
            // fifths of its light.
            mesh.Sheet(light with { Light = light.Light * .6f }, tip * .5f, tip * .93f + side, tip * .93f - side);
            mesh.Within(Matrix4x4.CreateTranslation(tip), m => m.Turn(3, (-.07f, .005f, light), (0, .06f, light), (.07f, .005f, light)));
        }
    }

    /// <summary>The great gate in small, with a sun in it that shines.</summary>
    static void SmallSun(MeshBuilder mesh, Paint light)
    {
        mesh.Turn(
            8, (0, 1.5f, Craft.Stone), (.3f, 1.35f, Craft.Lacquer), (.4f, .5f, Craft.Brass), (1.3f, .3f, Craft.Brass),
            (1.7f, .75f, Craft.Gold), (1.8f, .7f, Craft.Lacquer), (1.75f, .02f, Craft.Lacquer));
        mesh.Within(Matrix4x4.CreateTranslation(0, 3.9f, 0), m =>
        {
            m.Turn(10, (-1, .02f, light), (-.8f, .6f, light), (-.3f, .95f, light), (.3f, .95f, light), (.8f, .6f, light), (1, .02f, light));
            // Fourteen rays, long and short in turn; the number must be even for that to close.
            // The one pointing straight down (i == 7) is short and ends at 3.9 - 2 = 1.9, just
            // above the stand's rim at 1.8. A long one would cut into it.
            for (int i = 0; i < 14; i++)
                m.Within(Matrix4x4.CreateRotationZ(i * MathF.Tau / 14), n => n.Plate(
                    i % 2 == 0 ? Craft.Gold : Craft.Lacquer, Craft.Brass, -.07f, .07f,
                    new(-.22f, 1.45f), new(.22f, 1.45f), new(.05f, i % 2 == 0 ? 2.5f : 2)));
        });
    }
}
