namespace Brelvo.Game.Items.Models;

/// <summary>
/// A right hand, what it wears, and its sleeve, for the shader "skin". The hand is a distance field of soft capsules around its bones: joints,
/// webbing and knuckles flow into each other as no set of tubes would. Sizes are in centimetres.
/// </summary>
public static class HandMesh
{
    /// <summary>The hand is modelled half open, so that its skin bends little on the way to a fist and to a flat hand.</summary>
    const float ModelledCurl = 0.45f;
    /// <summary>Over this width the skin between two bones follows both.</summary>
    const float SoftJoint = 1.1f;
    /// <summary>So much of a cell the skin may move to need two fifths fewer triangles. Nobody sees it.</summary>
    const float Loss = 0.2f;
    const int Palm = 0; // parts 1 to 5 are the fingers

    readonly record struct Capsule(int Part, int Bone, Vector3 From, Vector3 To, float FromRadius, float ToRadius)
    {
        public float Distance(Vector3 p)
        {
            var along = To - From;
            float t = Math.Clamp(Vector3.Dot(p - From, along) / along.LengthSquared(), 0, 1);
            return Vector3.Distance(p, From + along * t) - float.Lerp(FromRadius, ToRadius, t);
        }
    }

    static readonly Matrix4x4[] Modelled = HandSkeleton.Pose(ModelledCurl);
    static readonly Capsule[] Capsules = [.. MakeCapsules()];

    static readonly Paint Cloth = SkinPaint.Cloth();

    /// <summary>For each bone, in metres, the way from the mesh into the bone's own space.</summary>
    public static Matrix4x4[] ToBone { get; } = [.. Modelled.Select(m =>
    {
        m.Translation /= 100;
        return Matrix4x4.Invert(m, out var inverse) ? inverse : throw new InvalidOperationException("A bone of the hand is flat.");
    })];

    static IEnumerable<Capsule> MakeCapsules()
    {
        float[][] fingerRadii = [[1.22f, 1.04f], [1.06f, 0.96f], [0.95f, 0.84f]], thumbRadii = [[1.55f, 1.25f], [1.2f, 1.08f], [1.08f, 0.8f]];
        for (int f = 0; f < HandSkeleton.Fingers; f++)
        {
            var line = HandSkeleton.FingerLine(f);
            float size = HandSkeleton.Size(f);
            if (f < 4) yield return Make(Palm, HandSkeleton.Hand, new(2.3f, line[0].Y * 0.62f, -5.4f), line[0], 1.25f, 1.35f);
            for (int j = 0; j < HandSkeleton.JointsOfFinger; j++)
            {
                float[] radii = (f < 4 ? fingerRadii : thumbRadii)[j];
                yield return Make(
                    f + 1, HandSkeleton.FirstFinger + f * HandSkeleton.JointsOfFinger + j,
                    line[j], line[j + 1], radii[0] * size, radii[1] * size);
            }
        }
        yield return Make(Palm, HandSkeleton.Hand, new(1.5f, 1.2f, -4.6f), new(1.2f, 2.2f, -2.6f), 1.9f, 1.6f); // ball of the thumb
        yield return Make(Palm, HandSkeleton.Hand, new(2.4f, -1.9f, -9.6f), new(2.2f, -0.2f, -6.2f), 2.4f, 2.3f); // wrist
    }

    static Capsule Make(int part, int bone, Vector3 from, Vector3 to, float fromRadius, float toRadius)
    {
        Vector3 Place(Vector3 p) => Vector3.Transform(p - HandSkeleton.Joints[bone].Place, Modelled[bone]);
        return new(part, bone, Place(from), Place(to), fromRadius, toRadius);
    }

    /// <summary>What is bare of the hand, and the glove with its armour.</summary>
    /// <param name="cell">Fineness of the skin: 0.37 is smooth; 0.5 halves the triangles for machines without a graphics card.</param>
    public static (Mesh Hands, Mesh Gloves) Build(Glove glove, float cell)
    {
        if (glove == Glove.Wrapped) cell *= 0.65f; // thin folds
        var skin = new MeshBuilder { Transform = Matrix4x4.CreateScale(0.01f) };
        FieldSkin.Add(skin, p => Distance(p, out int part) - Winding(glove, p, part), p => SkinAt(glove, p), new(-7, -6, -11), new(6, 10, 10), cell);
        var whole = Thinning.Thin(skin.Build(), cell / 100 * Loss);
        var gloves = new MeshBuilder();
        gloves.Add(Beyond(whole, -1, Cloth));
        gloves.Transform = Matrix4x4.CreateScale(0.01f);
        HandArmour.Add(gloves, glove, Modelled);
        return (Beyond(whole, 1, SkinPaint.Flesh), gloves.Build());
    }

    /// <summary>The triangles of one side of the hem. Those that cross it belong to both; the shader cuts them.</summary>
    static Mesh Beyond(Mesh whole, int side, Paint paint)
    {
        var vertices = (Vertex[])whole.Vertices.Clone();
        foreach (ref var v in vertices.AsSpan())
        {
            v.Edges.X *= side;
            if (v.Edges.X < 0 || side > 0) v.Color = paint.Color;
        }
        var indices = new List<ushort>();
        for (int i = 0; i < whole.Indices.Length; i += 3)
        {
            var corners = whole.Indices.AsSpan(i, 3);
            float farthest = MathF.Max(vertices[corners[0]].Edges.X, MathF.Max(vertices[corners[1]].Edges.X, vertices[corners[2]].Edges.X));
            if (farthest > 0) indices.AddRange(corners);
        }
        return new(vertices, [.. indices]);
    }

    static float Distance(Vector3 p, out int part)
    {
        Span<float> parts = stackalloc float[HandSkeleton.Fingers + 1];
        parts.Fill(100);
        foreach (var c in Capsules) parts[c.Part] = Join(parts[c.Part], c.Distance(p), c.Part == Palm ? 1.2f : 0.4f);
        part = Palm;
        float all = 100;
        for (int i = 1; i < parts.Length; i++)
        {
            if (parts[i] < parts[part]) part = i;
            all = Join(all, parts[i], 0.18f); // fingers stay apart
        }
        return Join(all, parts[Palm], 1); // but grow out of the palm
    }

    /// <summary>The smaller distance, with the seam filled over a width.</summary>
    static float Join(float a, float b, float soft)
    {
        float h = MathF.Max(soft - MathF.Abs(a - b), 0) / soft;
        return MathF.Min(a, b) - h * h * soft * 0.25f;
    }

    static SkinPoint SkinAt(Glove glove, Vector3 p)
    {
        Distance(p, out int part);
        return new(glove == Glove.Wrapped ? SkinPaint.Cloth(0.05f + 2.6f * Winding(glove, p, part)) : Cloth, GripAt(p), BeyondHem(glove, p, part) / 100);
    }

    /// <summary>Centimetres from the glove's hem; below 0 it covers the hand.</summary>
    static float BeyondHem(Glove glove, Vector3 p, int part)
    {
        int bareJoints = glove switch { Glove.Fingerless => 1, Glove.Wrapped => 2, _ => 0 };
        if (glove is Glove.Bare or Glove.Bracer or Glove.Crystal) return p.Z + 7.4f;
        if (part == Palm || bareJoints == 0) return -10;
        var first = Capsules.Last(c => c.Part == part && c.Bone == HandSkeleton.FirstFinger + part * HandSkeleton.JointsOfFinger - bareJoints);
        return Vector3.Dot(p - first.From, Vector3.Normalize(first.To - first.From));
    }

    /// <summary>How much a wound bandage lifts the skin.</summary>
    static float Winding(Glove glove, Vector3 p, int part)
    {
        if (glove != Glove.Wrapped || BeyondHem(glove, p, part) > 0) return 0;
        float turn = (p.Z + 0.45f * p.Y) / 1.7f, strip = turn - MathF.Floor(turn);
        return 0.22f * strip * MathF.Min(1, (1 - strip) * 5); // each turn lies on the one before
    }

    static Grip GripAt(Vector3 p)
    {
        int nearest = HandSkeleton.Hand, other = HandSkeleton.Hand;
        float distance = float.MaxValue, otherDistance = float.MaxValue;
        foreach (var c in Capsules) if (c.Distance(p) is var d && d < distance) (distance, nearest) = (d, c.Bone);
        foreach (var c in Capsules)
            if (c.Bone != nearest && (HandSkeleton.Joints[c.Bone].Parent == nearest || HandSkeleton.Joints[nearest].Parent == c.Bone)
                && c.Distance(p) is var d && d < otherDistance)
                (otherDistance, other) = (d, c.Bone);
        float share = 0.5f * Math.Clamp(1 - (otherDistance - distance) / SoftJoint, 0, 1);
        return new((byte)nearest, (byte)other, (byte)(share * 255));
    }
}
