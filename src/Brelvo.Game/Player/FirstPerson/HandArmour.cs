namespace Brelvo.Game.Player.FirstPerson;

/// <summary>What is worn over the glove: plates on the back of the hand, the mark of the eclipse, and the sleeve. Here z points to the elbow.</summary>
static class HandArmour
{
    static readonly Paint Lacquer = Paint.Object(new(0x16, 0x17, 0x1E), 0.95f, 0.2f), Brass = Paint.Object(new(0xC9, 0xA3, 0x6A), 0.85f, 0.9f);
    static readonly Paint Gap = Paint.Object(new(0x0C, 0x0C, 0x10), 0.2f), Light = Paint.Object(new(0x10, 0x10, 0x10), 0, 0, Paint.Glow);

    public static void Add(MeshBuilder mesh)
    {
        mesh.Grip = new(HandSkeleton.Hand);
        AddPlate(mesh, new(4.0f, 0.2f, 3.6f), new(0.6f, 4.6f, 2.2f), new(1, 0, 0.04f));
        AddPlate(mesh, new(4.15f, 0.2f, 1.3f), new(0.6f, 5.8f, 3.0f), new(1, 0, -0.12f));
        AddSeal(mesh, new(4.5f, 0.2f, 1.3f));
        mesh.Grip = new(HandSkeleton.Sleeve);
        AddSleeve(mesh);
    }

    static void AddPlate(MeshBuilder mesh, Vector3 center, Vector3 size, Vector3 outward)
    {
        var x = Vector3.Normalize(outward);
        var z = Vector3.Normalize(Vector3.Cross(x, Vector3.UnitY));
        var y = Vector3.Cross(z, x);
        mesh.Within(new(x.X, x.Y, x.Z, 0, y.X, y.Y, y.Z, 0, z.X, z.Y, z.Z, 0, center.X, center.Y, center.Z, 1),
            m => m.Box(Vector3.Zero, size, size.X * 0.42f, Lacquer, Brass));
    }

    /// <summary>The mark of the eclipse, in the stage's light.</summary>
    static void AddSeal(MeshBuilder mesh, Vector3 center)
    {
        Vector3 At(int i, float r)
        {
            var (s, c) = MathF.SinCos(i * MathF.Tau / 24);
            return center + new Vector3(0.12f * s, c, s) * r;
        }
        Vector3[] Circle(float r) => [.. Enumerable.Range(0, 25).Select(i => At(i, r))];
        mesh.Strip(Light, false, Circle(0.78f), Circle(0.98f));
    }

    /// <summary>A cuff with a ring of light, then overlapping lacquer plates, each with a thin brass lip.</summary>
    static void AddSleeve(MeshBuilder mesh)
    {
        (float Z, float Radius, Paint Paint)[] rings =
        [
            (7.6f, 2.5f, Lacquer), (7.9f, 3.15f, Lacquer), (10.0f, 3.35f, Brass), (10.15f, 3.2f, Light), (10.55f, 3.22f, Brass), (10.7f, 3.4f, Lacquer),
            (14.2f, 3.75f, Brass), (14.4f, 3.7f, Gap), (14.2f, 3.35f, Lacquer), (24, 4.7f, Brass), (24.2f, 4.65f, Gap), (24, 4.2f, Lacquer), (75, 7.5f, Lacquer),
        ];
        const int corners = 12;
        Vector3 Point(int ring, int corner) // the forearm leaves the wrist at an angle
        {
            var (s, c) = MathF.SinCos((corner + 0.5f) * MathF.Tau / corners);
            var (z, r, _) = rings[ring];
            return new(2.3f + c * r * 0.9f + (z - 8) * 0.10f, s * r * 0.88f - 1.1f - (z - 8) * 0.55f, z + s * r * 0.45f);
        }
        for (int r = 0; r + 1 < rings.Length; r++)
            for (int i = 0; i < corners; i++) mesh.Face(rings[r].Paint, false, Point(r, i), Point(r, i + 1), Point(r + 1, i + 1), Point(r + 1, i));
    }
}
