namespace Brelvo.Game.World.Meshes;

/// <summary>A point of a ramp's ridge line. Roll leans the ramp to the left there, in radians.</summary>
public readonly record struct RidgePoint(Vector3 Position, float Roll = 0);

/// <summary>Surf ramps: a long shard with two polished steep faces and a raw underside, drawn as one skin along its line.</summary>
public static class RampMesh
{
    const float RidgeHalf = 0.09f, Lip = 0.3f;
    /// <summary>Light and haze are worked out at the corners, so long pieces need cuts in between.</summary>
    const float LongestPiece = 6;

    /// <param name="ridge">The sharp edge of the solid, from the ramp's start to its end.</param>
    /// <param name="face">Width of each of the two faces.</param>
    /// <param name="tilt">Their steepness in degrees.</param>
    /// <param name="seed">Chooses the underside; no two ramps of a stage should share it.</param>
    public static Mesh Build(ReadOnlySpan<RidgePoint> ridge, float face, float tilt, int seed)
    {
        var mesh = new MeshBuilder();
        Add(mesh, ridge, face, tilt, seed);
        return mesh.Build();
    }

    public static void Add(MeshBuilder mesh, ReadOnlySpan<RidgePoint> ridge, float face, float tilt, int seed)
    {
        var rings = Rings(ridge, Section(face, tilt));
        Paint slope = Paint.Surface(1, 0.55f), side = Paint.Surface(0, 0.35f, 0, 0.9f), top = Paint.Surface(0, 0.3f, 0.3f);
        Paint[] paints = [side, slope, top, slope, side];
        for (int k = 0; k < paints.Length; k++)
            mesh.Strip(paints[k], true, [.. rings.Select(r => r[k])], [.. rings.Select(r => r[k + 1])]);

        mesh.Face(Paint.Surface(0.35f, 1), true, [.. rings[0].Reverse()]); // from afar it is all that is seen of the next ramp
        mesh.Face(Paint.Surface(0.7f, 0.5f), true, rings[^1]);
        AddUnderside(mesh, rings, new Random(seed));
    }

    /// <summary>A lane of light on both faces below the ridge: whoever rides there gets faster.</summary>
    /// <param name="share">How much of the face it takes, from the ridge down.</param>
    /// <param name="light">How brightly it shines, up to 1.</param>
    public static void AddLane(MeshBuilder mesh, ReadOnlySpan<RidgePoint> ridge, float face, float tilt, float share, float light)
    {
        const float proud = 0.03f;
        var section = Section(face * share, tilt);
        for (int i = 0; i < section.Length; i++) section[i].Y += proud;
        var rings = Rings(ridge, section);
        var lane = Paint.Surface(1, 1, light);
        foreach (int k in (int[])[1, 3]) mesh.Strip(lane, true, [.. rings.Select(r => r[k])], [.. rings.Select(r => r[k + 1])]);
    }

    /// <summary>Arrows of light at the beginning of the face that is to be ridden: there one lands.</summary>
    /// <param name="isLeft">The face, seen along the ride.</param>
    public static void AddLanding(MeshBuilder mesh, ReadOnlySpan<RidgePoint> ridge, float face, float tilt, bool isLeft)
    {
        const float proud = 0.06f, first = 2, step = 4, point = 2.4f, stroke = 1.5f;
        var section = Section(face, tilt);
        for (int i = 0; i < section.Length; i++) section[i].Y += proud;
        var rings = Rings(ridge, section);
        var (top, foot) = isLeft ? (3, 4) : (2, 1);
        var light = Paint.Surface(0, 0, 0.3f);
        for (int i = 0; i < 3; i++)
            foreach (float end in (float[])[0.18f, 0.82f]) // an arm goes from the middle towards the ridge, and one towards the foot
            {
                float at = first + i * step;
                Vector3 a = On(at + point, 0.5f), b = On(at + point - stroke, 0.5f), c = On(at, end), d = On(at - stroke, end);
                if (end < 0.5f == isLeft) mesh.Face(light, true, a, c, d, b); else mesh.Face(light, true, a, b, d, c);
            }

        // A place on the face: metres along, and a share of the way down.
        Vector3 On(float along, float down)
        {
            int i = 0;
            float length;
            while ((length = Vector3.Distance(rings[i][top], rings[i + 1][top])) < along && i < rings.Length - 2) { along -= length; i++; }
            Vector3 At(Vector3[] ring) => Vector3.Lerp(ring[top], ring[foot], down);
            return Vector3.Lerp(At(rings[i]), At(rings[i + 1]), along / length);
        }
    }

    /// <summary>A sheet that floats above such a lane: whoever rides there cuts through it. For triggers.</summary>
    public static (Vector3[] Points, int[] Triangles) LaneSheet(ReadOnlySpan<RidgePoint> ridge, float face, float tilt, float share)
    {
        const float above = 0.6f;
        var section = Section(face * share, tilt);
        for (int i = 0; i < section.Length; i++) section[i].Y += above;
        var rings = Rings(ridge, section);
        int[] strip = [0, 1, 4, 0, 4, 3, 1, 2, 5, 1, 5, 4]; // three points to a ring: the left rim, the ridge, the right rim
        return (
            [.. rings.SelectMany(r => (Vector3[])[r[1], r[2], r[4]])],
            [.. Enumerable.Range(0, rings.Length - 1).SelectMany(i => strip.Select(k => i * 3 + k))]);
    }

    // The ridge is cut flat, so that its edge can shine; the slopes themselves lie exactly on the solid.
    static Vector2[] Section(float face, float tilt)
    {
        var (sin, cos) = MathF.SinCos(tilt * MathF.PI / 180);
        float reach = face * cos, height = face * sin, cut = RidgeHalf * sin / cos;
        return [new(-reach, -height - Lip), new(-reach, -height), new(-RidgeHalf, -cut), new(RidgeHalf, -cut), new(reach, -height), new(reach, -height - Lip)];
    }

    static Vector3[][] Rings(ReadOnlySpan<RidgePoint> ridge, Vector2[] section)
    {
        var rings = new List<Vector3[]>();
        for (int i = 0; i < ridge.Length; i++)
        {
            var here = Ring(ridge, i, section);
            if (i > 0)
            {
                var before = rings[^1];
                int cuts = (int)MathF.Ceiling(Vector3.Distance(ridge[i - 1].Position, ridge[i].Position) / LongestPiece);
                for (int c = 1; c < cuts; c++) rings.Add([.. before.Select((p, k) => Vector3.Lerp(p, here[k], (float)c / cuts))]);
            }
            rings.Add(here);
        }
        return [.. rings];
    }

    static Vector3[] Ring(ReadOnlySpan<RidgePoint> ridge, int i, Vector2[] section)
    {
        var origin = ridge[i].Position;
        var forward = Vector3.Normalize(ridge[Math.Min(i + 1, ridge.Length - 1)].Position - ridge[Math.Max(i - 1, 0)].Position);
        var level = Vector3.Normalize(Vector3.Cross(forward, Vector3.UnitY)); // to the left
        var left = Vector3.TransformNormal(level, Matrix4x4.CreateFromAxisAngle(forward, ridge[i].Roll));
        var up = Vector3.Cross(left, forward);
        return [.. section.Select(s => origin + left * s.X + up * s.Y)];
    }

    /// <summary>One broken keel line under the ramp. It is only seen, never touched.</summary>
    static void AddUnderside(MeshBuilder mesh, Vector3[][] rings, Random random)
    {
        int last = rings.Length - 1;
        float size = Vector3.Distance(rings[0][0], rings[0][5]) / 11;
        Vector3 left = default, keel = default, right = default;
        for (int i = 0; ; i = Math.Min(i + 2, last))
        {
            float hang = size * (i == 0 || i == last ? 0.4f : 1.2f + 2.6f * random.NextSingle());
            Vector3 l = rings[i][0], r = rings[i][5], k = Vector3.Lerp(l, r, 0.35f + 0.3f * random.NextSingle()) - new Vector3(0, hang, 0);
            if (i > 0)
            {
                RockMesh.Broken(mesh, keel, left, l, k);
                RockMesh.Broken(mesh, right, keel, k, r);
            }
            (left, keel, right) = (l, k, r);
            if (i == last) return;
        }
    }
}
