/*
 * Adds pickups, engines and breakable things to a MeshBuilder that the caller hands over, built
 * around the origin. The shapes come from boxes, from HoopMesh and from the private helpers at the
 * end: Turned lofts a profile into a round body, Diamond is a ready profile for it, Thorn makes a
 * spike and Band an upright hoop wall. Matrices given to Within work from left to right, so a part
 * is first turned around its own middle and then moved to its place. Breakables maps names to such
 * builders, and the static paints are shared by all of them.
 */
namespace Brelvo.Game.World.Meshes;

/// <summary>
/// What hangs in the air to be struck, about two metres across. One colour means one thing: blue gives height, orange throws ahead, violet
/// is energy, green leads back, brass is worth a strike, and bone on black kills. For the shader "object".
/// </summary>
public static class BonusMesh
{
    public static readonly Color
        Blue = new(0x66, 0xC8, 0xFF), Orange = new(0xFF, 0x9A, 0x3C), Violet = new(0xB0, 0x70, 0xFF),
        Green = new(0x7C, 0xFF, 0x9A), Gold = new(0xFF, 0xC4, 0x5A), Ice = new(0x9F, 0xE8, 0xFF);

    /// <summary>
    /// HazardMesh holds Tar and Bone with the same numbers, and CaseMesh repeats Tar and the two
    /// metals below, so a change made here alone lets them drift apart.
    /// </summary>
    static readonly Paint
        Tar = Paint.Object(new(0x15, 0x15, 0x1B), .7f), Bone = Paint.Object(new(0xE9, 0xE2, 0xD4), .45f),
        Danger = Paint.Object(new(0x10, 0x10, 0x10), 0, 0, Paint.Danger);
    /// <summary>
    /// Has to stay below Gold: static fields are filled in the order of the text, and Brass would
    /// otherwise take an empty colour.
    /// </summary>
    static readonly Paint Brass = Paint.Object(Gold, .9f, .9f), Steel = Paint.Object(new(0xAE, 0xB8, 0xC8), .8f, .85f);

    /// <summary>Bright enough to be seen against the sun, and yet a colour.</summary>
    internal static Paint Shine(Color color)
    {
        // Squaring leaves 0 and 255 as they are and pushes down what lies between, which deepens
        // the colour: Blue (102, 200, 255) becomes (40, 156, 255), while white stays white. The
        // product is an int, so it can't overflow before the division.
        static byte Deep(byte part) => (byte)(part * part / 255);
        return Paint.Object(new(Deep(color.R), Deep(color.G), Deep(color.B)), .5f, 0, .42f);
    }

    /// <summary>A thorned ball.</summary>
    public static void Bomb(MeshBuilder m)
    {
        // A paint reaches from its own ring up to the next, so Danger is a belt from -.1 to .1 at
        // the widest place.
        Turned(
            m, 8, (-.8f, .05f, Tar), (-.72f, .35f, Tar), (-.4f, .7f, Tar), (-.1f, .82f, Danger),
            (.1f, .82f, Tar), (.4f, .7f, Tar), (.72f, .35f, Tar), (.8f, .05f, Tar));
        foreach (var way in (Vector3[])[Vector3.UnitX, -Vector3.UnitX, Vector3.UnitY, -Vector3.UnitY, Vector3.UnitZ, -Vector3.UnitZ])
            Thorn(m, way, .62f, 1.55f, .24f);
        // The three bits of i choose the signs of x, y and z, which gives the eight corners of a
        // cube: 5 is (1, -1, 1). They are normalized because Thorn takes foot and tip as distances
        // along a way of length 1.
        for (int i = 0; i < 8; i++) Thorn(m, Vector3.Normalize(new((i & 1) * 2 - 1, (i >> 1 & 1) * 2 - 1, (i >> 2) * 2 - 1)), .62f, 1.2f, .17f);
    }

    /// <summary>A broken hoop that glows nowhere.</summary>
    public static void Drain(MeshBuilder m)
    {
        // Nine blocks 40 degrees apart. The remainders of i tilt them by -.16, 0 or .16 and push
        // the odd ones back, so the hoop looks broken without chance. Blocks 0, 3 and 6 carry a
        // tooth that ends at 1.57, .2 beyond an untilted block.
        for (int i = 0; i < 9; i++)
            m.Within(Matrix4x4.CreateRotationZ(i * MathF.Tau / 9), a =>
            {
                a.Within(
                    Matrix4x4.CreateRotationZ(.16f * (i % 3 - 1)) * Matrix4x4.CreateTranslation(1.2f, 0, .12f * (i % 2)),
                    p => p.Box(Vector3.Zero, new(.34f, .74f, .5f), .08f, Tar));
                if (i % 3 == 0) a.Box(new(1.42f, 0, 0), new(.3f, .12f, .2f), .03f, Bone);
            });
    }

    /// <summary>Hoops that rise.</summary>
    public static void Refill(MeshBuilder m) => Hoops(m, Shine(Blue), Shine(Color.White));

    /// <summary>The same as long as nobody needs them.</summary>
    public static void SleepingRefill(MeshBuilder m)
    {
        var dim = Paint.Object(new(0x1C, 0x3A, 0x4E), .5f, 0, .2f);
        Hoops(m, dim, dim);
    }

    static void Hoops(MeshBuilder m, Paint low, Paint top)
    {
        // The bands get narrower in equal steps of .65 upward. With the .2 that a band is high
        // they reach from -.75 to .75, so the whole stays centred.
        Band(m, 1.15f, -.75f, low);
        Band(m, .8f, -.1f, low);
        Band(m, .45f, .55f, top);
    }

    /// <summary>Arrowheads that point ahead and up.</summary>
    public static void Kick(MeshBuilder m)
    {
        // Two bars make one arrowhead. Half a bar is .725 long and tilted by .72, so its inner end
        // lies at about x = -.05 and crosses the other just past the middle. The three heads climb
        // by .62 and go ahead by .3, since z is ahead.
        for (int i = 0; i < 3; i++)
            foreach (int side in (int[])[-1, 1])
                m.Within(
                    Matrix4x4.CreateRotationZ(side * -.72f) * Matrix4x4.CreateTranslation(side * .5f, i * .62f - .7f, i * .3f),
                    a => a.Box(Vector3.Zero, new(1.45f, .3f, .3f), .07f, Shine(Orange)));
    }

    /// <summary>A moon in two rings.</summary>
    public static void Float(MeshBuilder m)
    {
        var moon = Paint.Object(new(0xE6, 0xD8, 0xFF), .6f, 0, .75f);
        Turned(m, 10, (-.55f, .04f, moon), (-.42f, .34f, moon), (0, .55f, moon), (.42f, .34f, moon), (.55f, .04f, moon));
        HoopMesh.Standing(m, 1.15f, .1f, Shine(Violet));
        m.Within(Matrix4x4.CreateRotationX(.35f), a => HoopMesh.Flat(a, 1.2f, 0, Shine(Violet)));
    }

    /// <summary>A hoop with a door.</summary>
    public static void Home(MeshBuilder m)
    {
        HoopMesh.Standing(m, 1.15f, .18f, Shine(Green));
        m.Box(new(0, -.62f, 0), new(.62f, 1, .25f), .08f, Shine(Green));
        // A square standing on its corner makes the gable: half its diagonal is .44, wider than
        // the door's .31, and its lower corner at -.34 sinks into the door, which ends at -.12.
        m.Within(
            Matrix4x4.CreateRotationZ(MathF.PI / 4) * Matrix4x4.CreateTranslation(0, .1f, 0),
            a => a.Box(Vector3.Zero, new(.62f, .62f, .25f), .06f, Shine(Green)));
    }

    /// <summary>
    /// Closed below, not a shell: the first step goes from radius .05 to .86 within .02 of height,
    /// and its Tar lets the mouth look hollow. The clapper's top at -.7 is hidden inside.
    /// </summary>
    public static void Bell(MeshBuilder m)
    {
        Turned(
            m, 12, (-.78f, .05f, Tar), (-.76f, .86f, Brass), (-.66f, .92f, Brass), (-.5f, .74f, Brass),
            (.1f, .58f, Brass), (.42f, .42f, Brass), (.56f, .12f, Brass), (.66f, .12f, Brass), (.72f, .02f, Brass));
        Turned(m, 6, (-1.02f, .03f, Shine(Gold)), (-.92f, .16f, Shine(Gold)), (-.8f, .12f, Shine(Gold)), (-.7f, .02f, Shine(Gold)));
        HoopMesh.Standing(m, .16f, .07f, Brass, .82f);
    }

    public static void Key(MeshBuilder m)
    {
        // Blocks on a circle of .52 around the origin, lifted to .85 only after the turn; lifted
        // before it, they would circle the origin instead. Their centres are .32 apart and they
        // are .38 long, so they overlap into a closed bow.
        for (int i = 0; i < 10; i++)
            m.Within(
                Matrix4x4.CreateTranslation(.52f, 0, 0) * Matrix4x4.CreateRotationZ(i * MathF.Tau / 10)
                    * Matrix4x4.CreateTranslation(0, .85f, 0),
                a => a.Box(Vector3.Zero, new(.2f, .38f, .24f), .06f, Brass));
        m.Box(new(0, .85f, 0), new(.3f), .1f, Shine(Gold));
        m.Box(new(0, -.4f, 0), new(.22f, 1.6f, .22f), .06f, Brass);
        m.Box(new(0, .28f, 0), new(.42f, .14f, .42f), .05f, Brass);
        // Both bits begin at x = .08, inside the shaft, which reaches to .11, so no gap shows.
        m.Box(new(.36f, -1.05f, 0), new(.56f, .2f, .18f), .05f, Brass);
        m.Box(new(.3f, -.7f, 0), new(.44f, .18f, .18f), .05f, Brass);
    }

    /// <summary>An open cup around a light, which shows between two of its blades to who comes along the road.</summary>
    public static void Socket(MeshBuilder m)
    {
        m.Box(new(0, -.95f, 0), new(1.5f, .3f, 1.5f), .1f, Steel);
        // The lean of -.18 comes before the move outward, so the blades open like a cup at the
        // top. The half step puts them at 45 degrees to the axes and leaves the view along z free.
        for (int i = 0; i < 4; i++)
            m.Within(
                Matrix4x4.CreateRotationZ(-.18f) * Matrix4x4.CreateTranslation(.85f, 0, 0)
                    * Matrix4x4.CreateRotationY((i + .5f) * MathF.Tau / 4),
                a => a.Box(Vector3.Zero, new(.22f, 1.7f, .45f), .08f, Steel, Tar));
        Diamond(m, 6, .6f, .85f, Shine(Violet));
    }

    /// <summary>A drum, and around it the coils, which are dark behind a shield.</summary>
    public static void Generator(MeshBuilder m) =>
        Turned(m, 10, (-1.15f, .05f, Tar), (-1.1f, .6f, Steel), (-.95f, .66f, Tar), (.95f, .6f, Steel), (1.1f, .3f, Tar), (1.15f, .05f, Tar));

    /// <summary>
    /// Three rings .58 apart that fit over the drum of Generator. Their edges at radius .6 lie
    /// under its skin, which is between .61 and .66 there, so the open ends are not seen. Both have
    /// ten sides, which keeps their corners in line; change them together.
    /// </summary>
    public static void Coils(MeshBuilder m)
    {
        for (int i = -1; i <= 1; i++)
            Turned(
                m, 10, (i * .58f - .12f, .6f, Shine(Blue)), (i * .58f - .08f, .82f, Shine(Blue)),
                (i * .58f + .08f, .82f, Shine(Blue)), (i * .58f + .12f, .6f, Shine(Blue)));
    }

    /// <summary>A generator that has been struck. It lies so low that who rides on looks over it.</summary>
    public static void Wreck(MeshBuilder m)
    {
        // The foot of a drum, broken off at -.58 where the whole one reaches 1.15. The last ring
        // shrinks to .05 almost at the same height and so closes the break.
        m.Within(Matrix4x4.CreateRotationZ(.15f), a => Turned(
            a, 7, (-1.2f, .05f, Tar), (-1.15f, .6f, Tar), (-.75f, .66f, Tar), (-.6f, .4f, Tar), (-.58f, .05f, Tar)));
        m.Within(Matrix4x4.CreateRotationZ(-.7f) * Matrix4x4.CreateTranslation(.95f, -.85f, 0), a => a.Box(Vector3.Zero, new(.5f, .5f, .35f), .1f, Tar));
    }

    /// <summary>A blade in a hoop. It points where it throws.</summary>
    /// <param name="turn">Of the blade; 0 points up, a quarter ahead.</param>
    public static void Knife(MeshBuilder m, Color color, float turn)
    {
        // A turn of a quarter takes the tip from (0, 1.155, 0) to (0, 0, 1.155). The hoop is added
        // outside and stays upright whatever the turn.
        m.Within(Matrix4x4.CreateScale(1.1f) * Matrix4x4.CreateRotationX(turn), a =>
        {
            Vector3 tip = new(0, 1.05f, 0), left = new(-.24f, -.2f, 0), right = new(.24f, -.2f, 0), front = new(0, -.2f, -.07f), back = new(0, -.2f, .07f);
            foreach (var (p, q) in ((Vector3, Vector3)[])[(left, front), (front, right), (right, back), (back, left)]) a.Face(Steel, false, q, tip, p);
            a.Box(new(0, -.26f, 0), new(.66f, .12f, .22f), .05f, Shine(color));
            a.Box(new(0, -.62f, 0), new(.18f, .62f, .18f), .06f, Tar);
            a.Box(new(0, -.98f, 0), new(.24f, .12f, .24f), .05f, Brass);
        });
        HoopMesh.Standing(m, 1.25f, .1f, Shine(color));
    }

    /// <summary>A casket like a large cut stone, with light between its halves.</summary>
    public static void Secret(MeshBuilder m)
    {
        Turned(
            m, 4, (-1.25f, .02f, Steel), (-1.15f, .08f, Tar), (-.1f, .92f, Steel), (-.05f, .96f, Shine(Green)),
            (.05f, .96f, Steel), (.1f, .92f, Tar), (1.15f, .08f, Steel), (1.25f, .02f, Steel));
        HoopMesh.Flat(m, 1.25f, 0, Shine(Green));
        foreach (int side in (int[])[-1, 1]) m.Box(new(0, side * .55f, 0), new(.18f), .05f, Brass);
    }

    /// <summary>What has to be broken to open a secret, by the names that level files have for it.</summary>
    public static readonly IReadOnlyDictionary<string, Action<MeshBuilder>> Breakables = new Dictionary<string, Action<MeshBuilder>>
    {
        ["crystal"] = m =>
        {
            Diamond(m, 6, .48f, 1.2f, Paint.Object(new(0x3C, 0x8C, 0xB4), .95f, .3f, .25f));
            // Scaled and tilted before it is moved, so the offset is in full size and not shrunk
            // to .55.
            m.Within(
                Matrix4x4.CreateScale(.55f) * Matrix4x4.CreateRotationZ(-.6f) * Matrix4x4.CreateTranslation(.42f, -.35f, .1f),
                a => Diamond(a, 6, .48f, 1.1f, Shine(Ice)));
        },
        ["bell"] = m => m.Within(Matrix4x4.CreateScale(.9f), Bell),
        ["bulb"] = m => Turned(
            m, 10, (-.85f, .1f, Tar), (-.8f, .26f, Steel), (-.4f, .3f, Shine(Gold)), (.1f, .62f, Shine(Gold)),
            (.5f, .5f, Shine(Gold)), (.78f, .1f, Shine(Gold)), (.8f, .01f, Shine(Gold))),
        ["clock"] = m =>
        {
            m.Within(Matrix4x4.CreateRotationX(MathF.PI / 2), a => Turned(
                a, 14, (-.2f, .05f, Brass), (-.2f, .82f, Brass), (.2f, .82f, Bone), (.2f, .66f, Bone), (.16f, .02f, Bone)));
            m.Box(new(0, .2f, -.24f), new(.08f, .5f, .05f), .02f, Tar);
            m.Box(new(.16f, 0, -.24f), new(.36f, .08f, .05f), .02f, Tar);
            m.Box(new(0, .95f, 0), new(.2f, .24f, .2f), .05f, Brass);
        },
        ["fruit"] = m =>
        {
            // Heights may also fall: the last step from .52 down to .5 makes the dent, and the
            // stalk starts at .48, just under it.
            Turned(
                m, 10, (-.65f, .08f, Shine(Orange)), (-.5f, .42f, Shine(Orange)), (-.05f, .7f, Shine(Orange)),
                (.4f, .5f, Shine(Orange)), (.52f, .12f, Tar), (.5f, .02f, Tar));
            m.Box(new(0, .68f, 0), new(.08f, .4f, .08f), .03f, Tar);
        },
        ["jar"] = m => Turned(
            m, 10, (-.8f, .05f, Steel), (-.78f, .5f, Shine(Green)), (.3f, .55f, Shine(Green)),
            (.45f, .34f, Steel), (.62f, .36f, Steel), (.7f, .3f, Tar), (.74f, .02f, Tar)),
        ["lantern"] = m =>
        {
            Turned(
                m, 6, (-.75f, .05f, Brass), (-.72f, .5f, Tar), (-.6f, .4f, Shine(Gold)),
                (.35f, .4f, Tar), (.42f, .56f, Brass), (.78f, .1f, Brass), (.8f, .02f, Brass));
            HoopMesh.Standing(m, .16f, .06f, Brass, .95f);
        },
        ["rib"] = m =>
        {
            // Five blocks on an arc of radius .95, thinner toward the end: .32 wide at first, .2
            // at last. A step of .55 is about .52 along the arc, less than their length of .56, so
            // they overlap. The last move brings the arc back to the middle.
            for (int i = 0; i < 5; i++)
                m.Within(
                    Matrix4x4.CreateTranslation(.95f, 0, 0) * Matrix4x4.CreateRotationZ(i * .55f - .5f)
                        * Matrix4x4.CreateTranslation(-.5f, -.2f, 0),
                    a => a.Box(Vector3.Zero, new(.2f + .03f * (4 - i), .56f, .24f - .02f * i), .07f, i % 2 == 0 ? Bone : Shine(Ice)));
        },
        ["star"] = m =>
        {
            foreach (var way in (Vector3[])[Vector3.UnitX, -Vector3.UnitX, Vector3.UnitY, -Vector3.UnitY, Vector3.UnitZ, -Vector3.UnitZ])
                Thorn(m, way, 0, 1.15f, .26f, Shine(Gold));
        },
    };

    /// <summary>A hoop that lies flat and is seen from all sides.</summary>
    static void Band(MeshBuilder m, float radius, float y, Paint paint)
    {
        const float height = .2f;
        // 25 points for 24 pieces: the last falls on the first and closes the hoop.
        Vector3[] Circle(float at) =>
        [
            .. Enumerable.Range(0, 25).Select(i => new Vector3(
                radius * MathF.Cos(i * MathF.Tau / 24), at, -radius * MathF.Sin(i * MathF.Tau / 24))),
        ];
        m.Strip(paint, false, Circle(y), Circle(y + height));
        m.Strip(paint, false, Circle(y + height), Circle(y));
    }

    /// <summary>
    /// Longer above than below: a height of 1.2 reaches from -.9 to 1.2 and is widest at -.12. The
    /// ends keep a radius of .01, so their points don't fall together.
    /// </summary>
    static void Diamond(MeshBuilder m, int sides, float radius, float height, Paint paint) =>
        Turned(m, sides, (-height * .75f, .01f, paint), (-height * .1f, radius, paint), (height * .25f, radius * .92f, paint), (height, .01f, paint));

    /// <summary>
    /// A pyramid with four sides and no base, so its foot has to lie inside something. The way must
    /// have length 1; foot and tip are measured along it from the origin, and width goes from the
    /// middle to a corner.
    /// </summary>
    static void Thorn(MeshBuilder m, Vector3 way, float foot, float tip, float width, Paint? paint = null)
    {
        // The cross product with a parallel axis is zero and can't be normalized, so ways close to
        // Y are crossed with X.
        var side = Vector3.Normalize(Vector3.Cross(way, MathF.Abs(way.Y) > .9f ? Vector3.UnitX : Vector3.UnitY)) * width;
        var other = Vector3.Cross(way, side);
        Vector3[] corners = [way * foot + side, way * foot + other, way * foot - side, way * foot - other];
        for (int i = 0; i < 4; i++) m.Face(paint ?? Bone, false, corners[i], corners[(i + 1) % 4], way * tip);
    }

    /// <summary>Turned on a lathe: height, radius, and the paint from there up.</summary>
    static void Turned(MeshBuilder m, int sides, params (float Y, float Radius, Paint Paint)[] profile)
    {
        Vector3[] Ring(float y, float r) =>
        [
            .. Enumerable.Range(0, sides).Select(k =>
            {
                // The half step turns flat sides, not corners, to the axes when there are four.
                // Unlike in Band, the first point is not repeated at the end.
                var (s, c) = MathF.SinCos((k + .5f) * MathF.Tau / sides);
                return new Vector3(c * r, y, -s * r);
            }),
        ];
        m.Loft([.. profile.Select(p => Ring(p.Y, p.Radius))], [.. profile.Select(p => p.Paint)], false);
    }
}
