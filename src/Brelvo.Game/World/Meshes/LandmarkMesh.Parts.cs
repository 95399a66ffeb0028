namespace Brelvo.Game.World.Meshes;

/// <summary>What they are made of.</summary>
public static partial class LandmarkMesh
{
    static readonly Paint
        Lit = Paint.Object(new(0xFF, 0xE6, 0xC8), .5f, 0, 1), // like the eclipse
        Fire = Paint.Object(new(0xFF, 0x96, 0x4A), .5f, 0, 1),
        Paper = Paint.Object(new(0xC8, 0xC0, 0xCC), 0);

    /// <summary>A tapering column with a flat head.</summary>
    static void AddPrism(MeshBuilder mesh, Vector3 at, int sides, float foot, float head, float from, float to, Random random, float uneven = .12f)
    {
        float turn = random.NextSingle();
        Vector3[] Ring(float radius, float y) => [.. Enumerable.Range(0, sides).Select(i =>
        {
            var (sin, cos) = MathF.SinCos((i + turn) * MathF.Tau / sides);
            return at + new Vector3(cos * radius, y + (y == to ? uneven * radius * random.NextSingle() : 0), -sin * radius);
        })];
        Vector3[] low = Ring(foot, from), high = Ring(head, to);
        mesh.Loft([low, high], [RockMesh.Stone], false);
        mesh.Face(RockMesh.Stone, false, high);
    }

    /// <summary>Stones in a circle that stands across z, from one angle to another, counted from the right upwards.</summary>
    /// <param name="thin">How much of its thickness is left at the end.</param>
    static void AddArc(MeshBuilder mesh, Vector3 middle, float radius, float thick, float half, float from, float to, int stones, Random random, float thin = 1)
    {
        Vector3 At(float share, float out_, float z)
        {
            var (sin, cos) = MathF.SinCos(from + (to - from) * share);
            return middle + new Vector3(cos * (radius + out_), sin * (radius + out_), z);
        }
        for (int i = 0; i < stones; i++)
        {
            float
                a = i / (float)stones, b = (i + .96f) / stones,
                here = thick * float.Lerp(1, thin, a) * (.85f + .3f * random.NextSingle()), deep = half * float.Lerp(1, thin, a);
            Vector3[]
                front = [At(a, 0, -deep), At(b, 0, -deep), At(b, here, -deep), At(a, here, -deep)],
                back = [.. front.Select(p => p with { Z = middle.Z + deep })];
            if (to > from) (front, back) = (back, front);
            mesh.Face(RockMesh.Stone, false, front[0], front[3], front[2], front[1]);
            mesh.Face(RockMesh.Stone, false, back);
            for (int k = 0; k < 4; k++) mesh.Face(RockMesh.Stone, false, front[k], front[(k + 1) % 4], back[(k + 1) % 4], back[k]);
        }
    }

    /// <summary>A beam from one point to another. Ropes and wires have the fewest sides that look round.</summary>
    static void AddBeam(MeshBuilder mesh, Vector3 from, Vector3 to, float thick, float end, Paint? paint = null, int sides = 4)
    {
        var ahead = Vector3.Normalize(to - from);
        var right = Vector3.Normalize(Vector3.Cross(ahead, MathF.Abs(ahead.Z) > .9f ? Vector3.UnitX : Vector3.UnitZ));
        var up = Vector3.Cross(ahead, right);
        bool isRope = thick < .012f;
        Vector3[] Ring(Vector3 middle, float radius) => [.. Enumerable.Range(0, isRope ? 3 : sides).Select(i =>
        {
            var (sin, cos) = MathF.SinCos((i + .5f) * MathF.Tau / (isRope ? 3 : sides));
            return middle + (right * cos + up * sin) * radius;
        })];
        Vector3[] low = Ring(from, thick), high = Ring(to, end);
        mesh.Loft([low, high], [paint ?? RockMesh.Stone], false);
        if (isRope) return;
        mesh.Face(paint ?? RockMesh.Stone, false, high);
        mesh.Face(paint ?? RockMesh.Stone, false, [.. low.Reverse()]);
    }

    /// <summary>Turned on a lathe, closed at both ends.</summary>
    /// <param name="flat">How thick it is, beside its breadth.</param>
    static void AddTurned(MeshBuilder mesh, Vector3 at, int sides, float flat, (float Radius, float Y)[] profile, Paint? paint = null)
    {
        Vector3[][] rings = [.. profile.Select(p => Enumerable.Range(0, sides).Select(i =>
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / sides);
            return at + new Vector3(cos * p.Radius, p.Y, -sin * p.Radius * flat);
        }).ToArray())];
        mesh.Loft(rings, [.. profile.Select(_ => paint ?? RockMesh.Stone)], false);
        mesh.Face(paint ?? RockMesh.Stone, false, rings[^1]);
        mesh.Face(paint ?? RockMesh.Stone, false, [.. rings[0].Reverse()]);
    }

    /// <summary>A plate with an outline that has no dents, listed to the left around its middle.</summary>
    static void AddSlab(MeshBuilder mesh, float half, Vector2[] outline, float z = 0)
    {
        Vector3[] front = [.. outline.Select(p => new Vector3(p, z - half))], back = [.. outline.Select(p => new Vector3(p, z + half))];
        mesh.Face(RockMesh.Stone, false, [.. front.Reverse()]);
        mesh.Face(RockMesh.Stone, false, back);
        for (int i = 0; i < outline.Length; i++)
        {
            int j = (i + 1) % outline.Length;
            mesh.Face(RockMesh.Stone, false, front[i], front[j], back[j], back[i]);
        }
    }

    /// <summary>A piece as thin as paper, seen from both sides.</summary>
    static void AddFold(MeshBuilder mesh, Vector3 a, Vector3 b, Vector3 c)
    {
        mesh.Face(Paper, false, a, b, c);
        mesh.Face(Paper, false, c, b, a);
    }
}
