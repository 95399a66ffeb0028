/*
 * Builds a runner's meshes in the pose of Bones.Modelled: the near body, a boxy far one and the
 * gloves. For the near body, the capsules in Body are joined into one distance field, from which
 * FieldSkin makes the skin, while GripAt measures the same capsules to bind each point to two
 * bones. AddLine then lays the bands onto that skin by following the field's slope, so a changed
 * capsule moves skin, weights and lines together. The far body has its own table of sizes.
 */
using Brelvo.Game.Items;

namespace Brelvo.Game.Gameplay.Figures;

/// <summary>
/// A runner's body, for the shader "runner" and the <see cref="Bones"/>. It is a distance field of soft capsules, so muscles and joints
/// flow into each other. The lines of light in his suit are bands that lie on it.
/// </summary>
static class RunnerMesh
{
    /// <summary>Metres over which two parts flow together, and over which the skin at a joint follows both bones.</summary>
    const float Soft = .045f, SoftJoint = .1f;
    /// <summary>Metres from the elbow to the upper end of the gloves.</summary>
    const float Cuff = .11f;

    /// <param name="Wide">How much wider than deep it is.</param>
    readonly record struct Part(Bone Bone, Vector3 From, Vector3 To, float FromRadius, float ToRadius, float Wide = 1)
    {
        /// <summary>
        /// Measures in the bone's own space; the result is below zero inside.
        /// </summary>
        public float Distance(Vector3 p)
        {
            p = Vector3.Transform(p, Bones.ToBone[(int)Bone]);
            // Squeezing X widens the capsule: a radius of .094 with Wide 1.32 reaches .124 m to
            // each side. Sideways the result is then no longer a true distance.
            p.X /= Wide;
            var along = To - From;
            // The clamp gives round ends. A part whose ends coincide is a ball; without the check
            // it would divide zero by zero.
            float t = along == default ? 0 : Math.Clamp(Vector3.Dot(p - From, along) / along.LengthSquared(), 0, 1);
            return Vector3.Distance(p, From + along * t) - float.Lerp(FromRadius, ToRadius, t);
        }
    }

    /// <summary>
    /// Hands is filled from this array, and static fields are set in the order they stand, so this
    /// one has to stay above it.
    /// </summary>
    static readonly Part[] Body =
    [
        new(Bone.Hips, new(0, -.02f, -.004f), new(0, .05f, 0), .094f, .094f, 1.32f), new(Bone.Hips, new(0, .1f, 0), new(0, .2f, 0), .094f, .1f, 1.28f),
        new(Bone.Chest, new(0, .09f, .006f), new(0, .21f, .004f), .112f, .122f, 1.48f),
        new(Bone.Chest, new(0, .26f, -.02f), new(0, .34f, -.014f), .09f, .056f, 1.8f),
        new(Bone.Head, new(0, -.06f, -.008f), new(0, .06f, .005f), .052f, .05f),
        new(Bone.Head, new(0, .12f, .018f), new(0, .185f, -.004f), .083f, .094f, .9f), new(Bone.Head, new(0, .07f, .05f), new(0, .1f, .05f), .045f, .06f, .9f),
        new(Bone.Head, new(0, .22f, -.03f), new(0, .17f, -.16f), .055f, .012f, .55f),
        .. Both(Bone.RightArm, new(0, -.005f, 0), new(0, -.035f, 0), .077f, .071f),
        .. Both(Bone.RightArm, new(0, -.06f, 0), new(0, -Bones.UpperArm, 0), .06f, .042f),
        .. Both(Bone.RightForearm, new(0, -.02f, 0), new(0, -.1f, .003f), .04f, .044f),
        .. Both(Bone.RightForearm, new(0, -.1f, .003f), new(0, -Bones.Forearm, 0), .044f, .027f),
        .. Both(Bone.RightHand, new(0, -.035f, .005f), new(0, -.085f, .01f), .036f, .036f, .85f),
        .. Both(Bone.RightThigh, new(.004f, -.02f, -.008f), new(0, -.16f, .008f), .088f, .082f),
        .. Both(Bone.RightThigh, new(0, -.16f, .008f), new(0, -Bones.Thigh, .004f), .084f, .05f),
        .. Both(Bone.RightShin, new(0, 0, .008f), new(0, -.13f, -.016f), .049f, .057f),
        .. Both(Bone.RightShin, new(0, -.13f, -.016f), new(0, -Bones.Shin, 0), .057f, .031f),
        .. Both(Bone.RightFoot, new(0, -.025f, -.035f), new(0, -.03f, .06f), .034f, .036f, 1.1f),
        .. Both(Bone.RightFoot, new(0, -.035f, .06f), new(0, -.045f, .15f), .035f, .024f, 1.4f),
    ];

    /// <summary>What gloves cover.</summary>
    static readonly Part[] Hands = [.. Body.Where(p => p.Bone is Bone.RightForearm or Bone.LeftForearm or Bone.RightHand or Bone.LeftHand)];

    /// <summary>
    /// Relies on each left bone following its right one in the enum. A thigh that starts at X .004
    /// on the right starts at -.004 on the left.
    /// </summary>
    static Part[] Both(Bone right, Vector3 top, Vector3 end, float fromRadius, float toRadius, float wide = 1) =>
        [new(right, top, end, fromRadius, toRadius, wide), new(right + 1, top with { X = -top.X }, end with { X = -end.X }, fromRadius, toRadius, wide)];

    /// <summary>Places on the way of a line, near the skin. Those of the right side are also drawn on the left.</summary>
    static readonly (Bone Bone, Vector3 Place)[][] Lines =
    [
        [(Bone.Chest, new(0, .36f, -.1f)), (Bone.Chest, new(0, .2f, -.15f)), (Bone.Chest, new(0, 0, -.13f)), (Bone.Hips, new(0, .02f, -.15f))], // the spine
        [
            (Bone.Chest, new(.03f, .31f, -.13f)), (Bone.Chest, new(.12f, .3f, -.12f)), (Bone.RightArm, new(.03f, .02f, -.08f)),
            (Bone.RightArm, new(.09f, -.08f, -.02f)), (Bone.RightArm, new(.07f, -.2f, 0)), (Bone.RightForearm, new(.06f, -.02f, 0)),
            (Bone.RightForearm, new(.06f, -.15f, 0)),
        ],
        [
            (Bone.Hips, new(.03f, -.01f, -.15f)), (Bone.Hips, new(.12f, 0, -.1f)), (Bone.RightThigh, new(.12f, -.06f, -.03f)),
            (Bone.RightThigh, new(.11f, -.2f, 0)), (Bone.RightThigh, new(.08f, -.38f, 0)), (Bone.RightShin, new(.07f, -.06f, -.01f)),
            (Bone.RightShin, new(.07f, -.2f, -.02f)), (Bone.RightShin, new(.05f, -.36f, -.01f)),
        ],
        // The breast
        [
            (Bone.RightArm, new(.01f, .03f, .09f)),
            (Bone.Chest, new(.14f, .22f, .14f)),
            (Bone.Chest, new(.05f, .13f, .16f)),
            (Bone.Chest, new(0, .06f, .15f)),
        ],
        // The visor
        [(Bone.Head, new(0, .14f, .14f)), (Bone.Head, new(.06f, .145f, .12f)), (Bone.Head, new(.1f, .16f, .05f)), (Bone.Head, new(.1f, .18f, -.03f))],
        [
            (Bone.RightFoot, new(0, -.05f, -.09f)),
            (Bone.RightFoot, new(.05f, -.05f, -.05f)),
            (Bone.RightFoot, new(.06f, -.05f, .05f)),
            (Bone.RightFoot, new(.05f, -.05f, .13f)),
            (Bone.RightFoot, new(0, -.05f, .19f)),
        ],
        [
            (Bone.RightFoot, new(0, -.05f, -.09f)),
            (Bone.RightFoot, new(-.05f, -.05f, -.05f)),
            (Bone.RightFoot, new(-.05f, -.05f, .05f)),
            (Bone.RightFoot, new(-.05f, -.05f, .13f)),
            (Bone.RightFoot, new(0, -.05f, .19f)),
        ],
    ];

    static readonly Paint Suit = Paint.Object(Color.White, .8f), Light = Paint.Object(Color.White, .8f, 0, Paint.Glow);

    /// <param name="cell">Fineness in metres.</param>
    /// <param name="line">Half the width of the bands on which the lines lie.</param>
    public static Mesh Build(float cell, float line) => MeshBuilder.Build(mesh =>
    {
        FieldSkin.Add(mesh, Distance, p => new(Suit, GripAt(p)), new(-.75f, -1.05f, -.3f), new(.75f, .85f, .3f), cell);
        foreach (var way in Lines)
        {
            AddLine(mesh, way, cell, line);
            // A way wholly at X 0, like the spine, is its own mirror image and would be laid
            // twice. In the others, right bones become left ones, while those in the middle, such
            // as the chest, stay.
            if (way.Any(p => p.Place.X != 0))
                AddLine(mesh, [.. way.Select(p => (p.Bone.Side() > 0 ? p.Bone + 1 : p.Bone, p.Place with { X = -p.Place.X }))], cell, line);
        }
    });

    /// <summary>
    /// Four sides for each limb, with the lines on their outer ones: from some metres on nobody sees the difference, and it costs next to
    /// nothing.
    /// </summary>
    public static Mesh BuildFar() => MeshBuilder.Build(mesh =>
    {
        foreach (var (bone, top, end, topRadius, endRadius, wide) in ((Bone, float, float, float, float, float)[])
        [
            (Bone.Hips, .2f, -.1f, .1f, .115f, 1.3f), (Bone.Chest, .33f, 0, .09f, .11f, 1.7f), (Bone.Head, .25f, .03f, .08f, .08f, .9f),
            .. Limb(Bone.RightArm, .05f, -Bones.UpperArm, .07f, .045f), .. Limb(Bone.RightForearm, 0, -.36f, .045f, .035f),
            .. Limb(Bone.RightThigh, 0, -Bones.Thigh, .09f, .055f), .. Limb(Bone.RightShin, 0, -.46f, .055f, .04f),
        ])
        {
            mesh.Grip = new((byte)bone);
            mesh.Transform = Bones.Modelled[(int)bone];
            for (int side = 0; side < 4; side++)
            {
                // Across is chosen so that the cross product of out_ and across points down for
                // all four sides; one order of corners then suits them all.
                var (out_, across) = side switch
                {
                    0 => (Vector3.UnitX, Vector3.UnitZ),
                    1 => (-Vector3.UnitX, -Vector3.UnitZ),
                    2 => (Vector3.UnitZ, -Vector3.UnitX),
                    _ => (-Vector3.UnitZ, Vector3.UnitX),
                };
                // Hips and chest carry the line in front and behind, the head none, and a limb
                // only on its outer side: +X on the right, where Side is 1, and -X on the left.
                bool hasLine = bone.Side() == 0 ? out_.X == 0 && bone != Bone.Head : out_.X == bone.Side();
                int first = mesh.VertexCount;
                // With .85, a radius of .1 and no extra width put the flat side .085 m and the
                // edges .12 m from the axis, so the box looks about as thick as the round limb.
                foreach (var (y, radius, at) in ((float, float, int)[])[(end, endRadius, -1), (end, endRadius, 1), (top, topRadius, 1), (top, topRadius, -1)])
                    mesh.Vertex(
                        (out_ + across * at) * radius * new Vector3(wide, 1, 1) * .85f + Vector3.UnitY * y,
                        out_ + across * at * .5f, new(hasLine ? Light.Light : 0, 0), new(at * radius, 1, 0, 0), Suit.Color);
                mesh.Triangle(first, first + 2, first + 1);
                mesh.Triangle(first, first + 3, first + 2);
            }
        }

        static (Bone, float, float, float, float, float)[] Limb(Bone right, float top, float end, float topRadius, float endRadius) =>
            [(right, top, end, topRadius, endRadius, 1), (right + 1, top, end, topRadius, endRadius, 1)];
    });

    /// <summary>Both gloves up to the middle of the forearm, for the shader "skin".</summary>
    public static Mesh BuildGloves() => MeshBuilder.Build(mesh =>
    {
        foreach (int side in (int[])[0, 1])
        {
            var (forearm, parts) = (Bones.Modelled[(int)Bone.RightForearm + side], Hands.Where(p => p.Bone.Side() == 1 - 2 * side).ToArray());
            // Height over the glove's upper edge: 0 at .11 m below the elbow, negative towards the
            // hand.
            float Above(Vector3 p) => Vector3.Transform(p, Bones.ToBone[(int)Bone.RightForearm + side]).Y + Cuff;
            float Distance(Vector3 p)
            {
                float all = 10, above = Above(p);
                foreach (var part in parts) all = Join(all, part.Distance(p));
                // Taking the larger value cuts away what lies above the edge. The glove is 7 mm
                // thicker than the arm, and 14 mm in its last 2.5 cm.
                return MathF.Max(all - (above > -.025f ? .014f : .007f), above); // the cuff stands off
            }
            var middle = Vector3.Transform(new(0, -.2f, 0), forearm);
            // Trim begins 3 mm below the cuff's step, so that the step itself has it too.
            FieldSkin.Add(
                mesh, Distance,
                p => new(Above(p) > -.028f ? SkinPaint.Trim() : SkinPaint.Finish(), GripAt(p)),
                middle - new Vector3(.22f), middle + new Vector3(.22f), .026f);
        }
    });

    static float Distance(Vector3 p)
    {
        // Starts far away, so the first part is taken as it is. Join depends slightly on the
        // order, so reordering Body changes the shape.
        float all = 10;
        foreach (var part in Body) all = Join(all, part.Distance(p));
        return all;
    }

    static float Join(float a, float b)
    {
        // h is 0 when the distances differ by Soft or more, which leaves the plain minimum, and 1
        // when they are equal. There the result sinks by .045 * .25, about 11 mm, and fills the
        // crease between two parts.
        float h = MathF.Max(Soft - MathF.Abs(a - b), 0) / Soft;
        return MathF.Min(a, b) - h * h * Soft * .25f;
    }

    /// <summary>
    /// Takes each bone's nearest part without Join, which would mix the bones. Those without a part
    /// stay at 10.
    /// </summary>
    static Grip GripAt(Vector3 p)
    {
        Span<float> bones = stackalloc float[Bones.Count];
        bones.Fill(10);
        foreach (var part in Body) bones[(int)part.Bone] = MathF.Min(bones[(int)part.Bone], part.Distance(p));
        int nearest = 0, other = 0;
        for (int i = 1; i < bones.Length; i++) if (bones[i] < bones[nearest]) nearest = i;
        for (int i = 0; i < bones.Length; i++) if (i != nearest && (other == nearest || bones[i] < bones[other])) other = i;
        // The second bone gets 127, about half of a byte, where both are equally near, so the two
        // can change places there without a jump. A gap of .025 m gives 95, and one of .1 m or
        // more gives 0.
        return new((byte)nearest, (byte)other, (byte)(127 * Math.Clamp(1 - (bones[other] - bones[nearest]) / SoftJoint, 0, 1)));
    }

    /// <summary>A band of the suit's own look, whose corners know how far the line in its middle is.</summary>
    static void AddLine(MeshBuilder mesh, (Bone Bone, Vector3 Place)[] way, float cell, float half)
    {
        var places = way.Select(p => Vector3.Transform(p.Place, Bones.Modelled[(int)p.Bone])).ToArray();
        // Steps from one place to the next: a cell of .05 gives 2, so four places make 7 points. A
        // coarse cell would give 0 and a division by zero below.
        int steps = Math.Max((int)(.12f / cell), 1), last = (places.Length - 1) * steps;
        var middle = new Vector3[last + 1];
        for (int i = 0; i <= last; i++) middle[i] = OntoSkin(Between(places, (float)i / steps));
        int before = 0;
        for (int i = 0; i <= last; i++)
        {
            var out_ = Slope(middle[i]);
            var across = Vector3.Normalize(Vector3.Cross(out_, middle[Math.Min(i + 1, last)] - middle[Math.Max(i - 1, 0)])) * half;
            mesh.Grip = GripAt(middle[i]);
            int left = 0;
            foreach (int side in (int[])[-1, 1])
            {
                var place = OntoSkin(middle[i] + across * side);
                var normal = Slope(place);
                // Lifted off the skin by .3 of the half width, 6 mm for .02, so that the skin does
                // not show through. The first extra value passes through 0 in the band's middle;
                // the second drops to 0 at both ends of the way.
                int corner = mesh.Vertex(
                    place + normal * half * .3f, normal, new(Light.Light, 0),
                    new(half * side, i == 0 || i == last ? 0 : 1, 0, 0), Light.Color);
                if (side < 0) left = corner;
            }
            if (i > 0)
            {
                mesh.Triangle(before, left, before + 1);
                mesh.Triangle(left, left + 1, before + 1);
            }
            before = left;
        }
    }

    /// <summary>On a smooth way through all places, each one further than the last.</summary>
    static Vector3 Between(Vector3[] places, float at)
    {
        // A Catmull-Rom curve, which needs at least two places. The end of the way, 3 with four
        // places, counts as t = 1 in the last section, and the outermost places stand in for the
        // neighbours they lack.
        int i = Math.Min((int)at, places.Length - 2);
        Vector3 a = places[Math.Max(i - 1, 0)], b = places[i], c = places[i + 1], d = places[Math.Min(i + 2, places.Length - 1)];
        float t = at - i;
        return .5f * (2 * b + (c - a) * t + (2 * a - 5 * b + 4 * c - d) * t * t + (3 * b - a - 3 * c + d) * t * t * t);
    }

    static Vector3 OntoSkin(Vector3 p)
    {
        // Slope points outwards and Distance is negative inside, so points reach the skin from
        // either side. Widened and joined parts make a single step inexact, hence the repeats.
        for (int i = 0; i < 6; i++) p -= Slope(p) * Distance(p);
        return p;
    }

    static Vector3 Slope(Vector3 p)
    {
        float Along(Vector3 axis) => Distance(p + axis) - Distance(p - axis);
        // Compares the field 4 mm to either side on each axis. Only the direction is kept, so the
        // differences need no division by the 8 mm between them.
        return Vector3.Normalize(new(Along(new(.004f, 0, 0)), Along(new(0, .004f, 0)), Along(new(0, 0, .004f))));
    }
}
