/*
 * Dresses a hand that is already posed. Add puts on the pieces of one glove and then the sleeve,
 * all through the same MeshBuilder. Its Grip is shared state: it names the bone that the next
 * pieces belong to, so it is set before they are drawn, and the finger helpers, which move it from
 * bone to bone, set it back to the hand. Here x points out of the back of the hand and -z runs to
 * the elbow.
 */
namespace Brelvo.Game.Items.Models;

/// <summary>
/// What is worn over the skin of a hand: plates, talons, crystals, and the sleeve. In centimetres around the fist, as <see cref="HandSkeleton"/>
/// counts them.
/// </summary>
static class HandArmour
{
    /// <summary>
    /// Static fields are set in the order they stand. The ring tables below use these paints, so
    /// the paints must stay above them.
    /// </summary>
    static readonly Paint Plate = SkinPaint.Finish(0.12f), Rim = SkinPaint.Trim(), Dark = SkinPaint.Trim(0.22f, 0.5f), Light = SkinPaint.Light;
    static readonly Paint Metal = SkinPaint.Trim(0.42f, 0.95f); // plates stand out from the finish below them
    static readonly Paint Lacquer = Paint.Object(new(0x16, 0x17, 0x1E), 0.95f, 0.2f); // the sleeve keeps quiet beside the glove

    /// <param name="pose">Where the bones were when the skin grew.</param>
    public static void Add(MeshBuilder mesh, Glove glove, Matrix4x4[] pose)
    {
        mesh.Grip = new(HandSkeleton.Hand);
        switch (glove)
        {
            case Glove.Bare:
                AddBand(mesh, 6.9f, 0.5f, 0.15f, Rim);
                AddBand(mesh, 7.6f, 0.35f, 0.1f, Light);
                break;
            case Glove.Fingerless:
                AddPlate(mesh, new(4.0f, 0.2f, -3.6f), new(0.6f, 4.6f, 2.2f), new(1, 0, -0.04f));
                AddPlate(mesh, new(4.15f, 0.2f, -1.3f), new(0.6f, 5.8f, 3.0f), new(1, 0, 0.12f));
                AddSeal(mesh, new(4.5f, 0.2f, -1.3f), 0.98f);
                break;
            case Glove.Wrapped:
                AddBand(mesh, 7.2f, 0.9f, 0.2f, SkinPaint.Cord);
                AddPlate(mesh, new(4.1f, 0.2f, -2.0f), new(0.6f, 2.9f, 2.9f), new(1, 0, 0.08f));
                AddSeal(mesh, new(4.48f, 0.2f, -2.0f), 1);
                break;
            case Glove.Plated:
                AddPlate(mesh, new(4.2f, 0.2f, -4.9f), new(0.9f, 4.4f, 2.2f), new(1, 0, -0.04f));
                AddPlate(mesh, new(4.2f, 0.2f, -2.7f), new(0.7f, 5.8f, 2.3f), new(1, 0, 0));
                AddPlate(mesh, new(4.25f, 0.2f, -0.4f), new(0.8f, 6.8f, 2.7f), new(1, 0, 0.2f));
                AddSeal(mesh, new(4.62f, 0.2f, -2.7f), 0.8f);
                AddFingerPlates(mesh, pose);
                break;
            case Glove.Taloned:
                AddPlate(mesh, new(4.15f, 0.2f, -2.2f), new(0.7f, 5.4f, 4.6f), new(1, 0, 0.05f));
                for (int i = -1; i <= 1; i++) AddShard(mesh, new(4.3f, i * 2.0f + 0.2f, -0.2f), new(0.75f, 0, 0.66f), 2.1f, 0.6f, Rim);
                // Only two joints get plates; the third bone carries the talon.
                AddFingerPlates(mesh, pose, 2);
                AddTalons(mesh, pose);
                break;
            case Glove.Bracer: // one great plate from the wrist to the knuckles
                AddPlate(mesh, new(4.05f, 0.2f, -3.1f), new(0.8f, 4.4f, 7.2f), new(1, 0, 0.06f));
                AddPlate(mesh, new(4.5f, 0.2f, -3.0f), new(0.5f, 1.5f, 5.6f), new(1, 0, 0.06f));
                AddSeal(mesh, new(4.78f, 0.2f, -1.2f), 0.62f);
                AddBand(mesh, 6.9f, 0.4f, 0.1f, Rim);
                break;
            case Glove.Crystal:
                AddCrystals(mesh);
                break;
            case Glove.Orbit:
                AddOrbit(mesh);
                break;
        }
        // From here on the pieces belong to the sleeve's bone, no longer to the hand's.
        mesh.Grip = new(HandSkeleton.Sleeve);
        AddSleeve(mesh, glove);
    }

    static void AddPlate(MeshBuilder mesh, Vector3 center, Vector3 size, Vector3 outward) => AddPlate(mesh, center, size, outward, Vector3.UnitY);

    /// <summary>
    /// Builds the plate's own axes: x outward, z square to outward and across, y square to both, so
    /// across need not be exact. It must not be parallel to outward, or the cross product has no
    /// direction. With outward (1, 0, 0) and across (0, 1, 0) the axes stay x, y and z. Size thus
    /// means thickness, breadth and length.
    /// </summary>
    static void AddPlate(MeshBuilder mesh, Vector3 center, Vector3 size, Vector3 outward, Vector3 across)
    {
        var x = Vector3.Normalize(outward);
        var z = Vector3.Normalize(Vector3.Cross(x, across));
        var y = Vector3.Cross(z, x);
        mesh.Within(new(x.X, x.Y, x.Z, 0, y.X, y.Y, y.Z, 0, z.X, z.Y, z.Z, 0, center.X, center.Y, center.Z, 1),
            m => m.Box(Vector3.Zero, size, size.X * 0.42f, Metal, Rim));
    }

    /// <summary>The mark of the eclipse.</summary>
    static void AddSeal(MeshBuilder mesh, Vector3 center, float radius)
    {
        // Leans back 0.12 in x for each unit of z, which lays the seal flat on a plate whose
        // outward is (1, 0, 0.12).
        Vector3 At(int i, float r)
        {
            var (s, c) = MathF.SinCos(i * MathF.Tau / 24);
            return center + new Vector3(-0.12f * s, c, s) * r;
        }
        // The 25th point falls on the first and closes the ring of 24 pieces.
        Vector3[] Circle(float r) => [.. Enumerable.Range(0, 25).Select(i => At(i, r))];
        mesh.Strip(Light, false, Circle(radius * 0.8f), Circle(radius));
    }

    /// <summary>On every finger bone a small plate, so that a fist looks forged.</summary>
    static void AddFingerPlates(MeshBuilder mesh, Matrix4x4[] pose, int joints = HandSkeleton.JointsOfFinger)
    {
        for (int f = 0; f < HandSkeleton.Fingers; f++)
        {
            var line = HandSkeleton.FingerLine(f);
            for (int j = 0; j < joints; j++)
            {
                var along = Vector3.Normalize(line[j + 1] - line[j]);
                var middle = (line[j] + line[j + 1]) / 2;
                // Index 4 stands apart from the lower ones: its bones share one fixed outward
                // direction, and its radius is 1.12 times as large.
                var outward = f < 4 ? Vector3.Cross(along, -Vector3.UnitY) : Vector3.Normalize(new(-0.35f, 1, 0));
                float size = HandSkeleton.Size(f), radius = (1.12f - 0.12f * j) * size * (f == 4 ? 1.12f : 1);
                // The plate's middle sits 0.02 under the radius, so about half its thickness is
                // sunk in. The last argument makes its length run along the bone, of which 0.78 is
                // covered, leaving gaps at the joints.
                AddToBone(mesh, f, j, pose, m => AddPlate(m, middle + outward * (radius - 0.02f),
                    new(0.42f, radius * 1.65f, Vector3.Distance(line[j], line[j + 1]) * 0.78f), outward, Vector3.Cross(along, outward)));
            }
        }
        mesh.Grip = new(HandSkeleton.Hand);
    }

    static void AddTalons(MeshBuilder mesh, Matrix4x4[] pose)
    {
        for (int f = 0; f < HandSkeleton.Fingers; f++)
        {
            var line = HandSkeleton.FingerLine(f);
            var along = Vector3.Normalize(line[3] - line[2]);
            float size = HandSkeleton.Size(f);
            // The talon starts 0.9 before the fingertip and is 3.0 long, so at size 1 it stands
            // out 2.1.
            AddToBone(mesh, f, 2, pose, m => AddShard(m, line[3] - along * 0.9f, along, 3.0f * size, 1.02f * size, Rim));
        }
        mesh.Grip = new(HandSkeleton.Hand);
    }

    /// <summary>Adds what is drawn around the fist to the place that the bone had when the skin grew.</summary>
    static void AddToBone(MeshBuilder mesh, int finger, int joint, Matrix4x4[] pose, Action<MeshBuilder> add)
    {
        int bone = HandSkeleton.FirstFinger + finger * HandSkeleton.JointsOfFinger + joint;
        mesh.Grip = new((byte)bone);
        // The left matrix works first: the joint's place moves to the origin, then the pose
        // carries it to where the bone stood. In the other order the piece would turn around the
        // wrong point.
        mesh.Within(Matrix4x4.CreateTranslation(-HandSkeleton.Joints[bone].Place) * pose[bone], add);
    }

    /// <summary>Something pointed with five sides.</summary>
    static void AddShard(MeshBuilder mesh, Vector3 root, Vector3 direction, float length, float radius, Paint paint)
    {
        var along = Vector3.Normalize(direction);
        // A direction close to y would make the cross product with y almost vanish, so beyond 0.9
        // the x axis is used instead.
        var x = Vector3.Normalize(Vector3.Cross(along, MathF.Abs(along.Y) > 0.9f ? Vector3.UnitX : Vector3.UnitY));
        var y = Vector3.Cross(along, x);
        Vector3[] Ring(float at, float r) =>
        [
            .. Enumerable.Range(0, 5).Select(i =>
                root + along * at * length + (x * MathF.Cos(i * MathF.Tau / 5) + y * MathF.Sin(i * MathF.Tau / 5)) * r * radius),
        ];
        // Widest at 0.4 of the length, then down to the point: with length 3 and radius 1 that is
        // 1 at 1.2 and 0.02 at 3.
        mesh.Loft([Ring(0, 0.8f), Ring(0.4f, 1), Ring(0.75f, 0.55f), Ring(1, 0.02f)], [paint, paint, paint], false);
    }

    static void AddCrystals(MeshBuilder mesh)
    {
        (Vector3 Root, Vector3 Way, float Length, float Radius)[] shards =
        [
            (new(2.9f, 2.7f, 0.6f), new(1, 0.55f, 0.35f), 4.6f, 1.0f),
            (new(2.9f, 0.7f, 0.1f), new(1, 0.05f, 0.1f), 6.2f, 1.25f),
            (new(2.9f, -1.5f, 0.2f), new(1, -0.45f, 0.25f), 4.4f, 1.05f),
            (new(2.9f, -3.0f, -1.0f), new(0.8f, -0.9f, -0.1f), 3.4f, 0.8f),
            (new(2.9f, 2.0f, -2.6f), new(1, 0.4f, -0.6f), 5.2f, 1.05f),
            (new(2.9f, -0.6f, -3.0f), new(1, -0.2f, -0.7f), 4.6f, 1.0f),
            (new(2.8f, 0.8f, -5.2f), new(0.9f, 0.2f, -0.9f), 3.8f, 0.85f), (new(2.4f, 2.8f, -4.4f), new(0.6f, 0.9f, -0.5f), 3.0f, 0.7f),
        ];
        // Roots lie at x 2.4 to 2.9, deeper than the plates' 4, so that a shard seems to grow out
        // of the hand.
        foreach (var (root, way, length, radius) in shards) AddShard(mesh, root, way, length, radius, SkinPaint.Finish());
        AddBand(mesh, 6.9f, 0.5f, 0.15f, Light);
    }

    /// <summary>Plates that float around the hand, held by a ring of light.</summary>
    static void AddOrbit(MeshBuilder mesh)
    {
        for (int i = 0; i < 5; i++)
        {
            // Five plates fan out from -1.24 to 1.24 radians on an oval around (1.2, 0.2). The
            // middle one (i = 2) stands farthest out, at x = 5.8, and is 3.6 long; the outer two
            // sit 0.8 nearer the elbow and are 2.6 long. Across is the oval's direction (-s, c),
            // so they curve around the hand.
            var (s, c) = MathF.SinCos((i - 2) * 0.62f);
            AddPlate(
                mesh, new(1.2f + 4.6f * c, 0.2f + 5.0f * s, -2.2f - 0.4f * MathF.Abs(i - 2)),
                new(0.5f, 2.4f, 3.6f - 0.5f * MathF.Abs(i - 2)), new(c, s, 0.06f), new(-s, c, 0));
        }
        AddBand(mesh, 5.2f, 0.22f, 2.3f, Light);
        AddBand(mesh, 6.0f, 0.1f, 2.5f, Light);
    }

    /// <summary>A ring around the wrist, this far towards the elbow and off the skin.</summary>
    static void AddBand(MeshBuilder mesh, float z, float width, float off, Paint paint)
    {
        Vector3 Point(int corner, float at, float more)
        {
            var (s, c) = MathF.SinCos(corner * MathF.Tau / 20);
            // The center sinks 0.25 in y for each unit towards the elbow, following the arm: -0.9
            // at 8, -1.4 at 10.
            return new(2.3f + c * (2.55f + off + more), s * (2.75f + off + more) - 0.9f - (at - 8) * 0.25f, -at);
        }
        Vector3[] Ring(float at, float more) => [.. Enumerable.Range(0, 21).Select(i => Point(i, at, more))];
        Vector3[] near = Ring(z, 0), far = Ring(z + width, 0), ridge = Ring(z + width / 2, 0.18f);
        mesh.Strip(paint, false, ridge, near);
        mesh.Strip(paint, false, far, ridge);
        mesh.Strip(paint, false, near, far); // seen from inside, where it floats
    }

    /// <summary>
    /// Z counts towards the elbow, and the paint covers the stretch from this ring to the next. Z
    /// may step back, as from 14.4 to 14.2 in Lacquered: there the plate folds in under its own lip
    /// and the next one comes out from inside it.
    /// </summary>
    readonly record struct Ring(float Z, float Radius, Paint Paint);

    /// <summary>A cuff with a ring of light, then overlapping plates, each with a thin lip.</summary>
    static readonly Ring[] Lacquered =
    [
        new(7.6f, 2.5f, Plate), new(7.9f, 3.15f, Plate), new(10.0f, 3.35f, Rim), new(10.15f, 3.2f, Light), new(10.55f, 3.22f, Rim), new(10.7f, 3.4f, Lacquer),
        new(14.2f, 3.75f, Rim), new(14.4f, 3.7f, Dark), new(14.2f, 3.35f, Lacquer),
        new(24, 4.7f, Rim), new(24.2f, 4.65f, Dark), new(24, 4.2f, Lacquer), new(75, 7.5f, Lacquer),
    ];

    /// <summary>Wide armour that stands off the arm, open towards the hand.</summary>
    static readonly Ring[] Heavy =
    [
        new(8.6f, 2.6f, Light), new(8.4f, 3.7f, Rim), new(8.0f, 4.5f, Rim), new(8.5f, 4.75f, Plate),
        new(13.5f, 4.6f, Rim), new(13.8f, 4.3f, Light), new(14.4f, 4.3f, Rim), new(14.7f, 4.75f, Lacquer),
        new(20.5f, 5.2f, Rim), new(20.8f, 5.0f, Dark), new(20.4f, 4.3f, Lacquer), new(32, 5.4f, Rim), new(32.2f, 5.2f, Lacquer), new(75, 7.5f, Lacquer),
    ];

    /// <summary>Cord and cloth.</summary>
    static readonly Ring[] Soft =
    [
        new(7.4f, 2.5f, SkinPaint.Cord), new(7.7f, 2.95f, SkinPaint.Cord), new(9.2f, 3.0f, Plate),
        new(9.3f, 3.15f, Plate), new(11.4f, 3.15f, Plate), new(11.5f, 3.35f, Plate), new(13.9f, 3.4f, Plate),
        new(14.0f, 3.6f, Plate), new(16.8f, 3.75f, Rim), new(17.2f, 3.75f, Dark), new(17, 3.5f, Lacquer), new(30, 4.8f, Lacquer), new(75, 7.5f, Lacquer),
    ];

    static void AddSleeve(MeshBuilder mesh, Glove glove)
    {
        var rings = glove switch { Glove.Bracer or Glove.Plated => Heavy, Glove.Wrapped or Glove.Bare => Soft, _ => Lacquered };
        const int corners = 14;
        Vector3 Point(int ring, int corner) // the forearm leaves the wrist at an angle
        {
            var (s, c) = MathF.SinCos((corner + 0.5f) * MathF.Tau / corners);
            var (z, r, _) = rings[ring];
            // The arm slants as z grows: at 28, which is 20 beyond 8, the center is 2 farther in x
            // and 11 lower in y. The last term tilts each ring so that it stays nearly square to
            // that slant.
            return new(2.3f + c * r * 0.9f + (z - 8) * 0.10f, s * r * 0.88f - 1.1f - (z - 8) * 0.55f, -(z + s * r * 0.45f));
        }
        // Stops one ring early because a face needs the next ring too. Corner 14 falls on corner
        // 0, so the sleeve closes without wrapping the index.
        for (int r = 0; r + 1 < rings.Length; r++)
            for (int i = 0; i < corners; i++) mesh.Face(rings[r].Paint, false, Point(r, i + 1), Point(r, i), Point(r + 1, i), Point(r + 1, i + 1));
    }
}
