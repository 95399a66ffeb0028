namespace Brelvo.Game.World.Meshes;

/// <summary>Raw stone: drifting rocks, and the broken undersides of everything that was cut from them.</summary>
public static class RockMesh
{
    /// <summary>For the shader "surface": no mirror, no edge light, no pattern.</summary>
    public static readonly Paint Raw = Paint.Surface(0, 0, 0, 0);

    public static readonly Paint Stone = Paint.Object(new(0x4A, 0x46, 0x52), 0);

    /// <summary>Two flat triangles: broken stone has facets, never smooth bends.</summary>
    public static void Broken(MeshBuilder mesh, Vector3 a, Vector3 b, Vector3 c, Vector3 d)
    {
        mesh.Face(Raw, true, a, b, c);
        mesh.Face(Raw, true, a, c, d);
    }

    /// <summary>A rock of about one metre for the shaders "stone" and "object": a ball from which random planes were cut.</summary>
    public static void Add(MeshBuilder mesh, int seed, int detail = 4)
    {
        var random = new Random(seed);
        float Side() => random.NextSingle() - 0.5f;
        var cuts = Enumerable.Range(0, 13)
            .Select(_ => (Normal: Vector3.Normalize(new(Side(), Side(), Side())), Distance: 0.42f + 0.42f * random.NextSingle())).ToArray();
        Vector3 Shape(Vector3 direction)
        {
            float radius = 1.1f;
            foreach (var (normal, distance) in cuts)
                if (Vector3.Dot(direction, normal) is > 0.05f and var k) radius = MathF.Min(radius, distance / k);
            return direction * radius * new Vector3(1, 0.8f, 1.4f);
        }
        for (int side = 0; side < 6; side++) // the six sides of a cube, blown up to a ball
        {
            Vector3 Point(int a, int b)
            {
                float u = MathF.Tan((a * 2f / detail - 1) * MathF.PI / 4), v = MathF.Tan((b * 2f / detail - 1) * MathF.PI / 4);
                var d = Vector3.Normalize((side / 2) switch { 0 => new(1, u, v), 1 => new(v, 1, u), _ => new Vector3(u, v, 1) });
                return Shape(side % 2 == 0 ? d : -d);
            }
            for (int i = 0; i < detail; i++)
                for (int j = 0; j < detail; j++)
                {
                    Vector3 a = Point(i, j), b = Point(i + 1, j), c = Point(i + 1, j + 1), d = Point(i, j + 1);
                    if (side % 2 == 1) (b, d) = (d, b);
                    mesh.Face(Stone, false, a, b, c);
                    mesh.Face(Stone, false, a, c, d);
                }
        }
    }
}
