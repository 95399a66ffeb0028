namespace Brelvo.Game.World.Meshes;

/// <summary>What a pad does to whoever lands on it; it shows in the marks on its top.</summary>
public enum PadMark { None, Up, Ahead }

/// <summary>
/// Pads, decks and walls: a rock cut flat, polished black on top, left raw below. The origin is the middle of the top;
/// only the polished slab is solid.
/// </summary>
public static class PadMesh
{
    const float Bevel = 0.07f;

    /// <param name="depth">Along z.</param>
    /// <param name="seed">Chooses the underside; no two pads of a stage should share it.</param>
    public static Mesh Build(float width, float depth, int seed, PadMark mark = PadMark.None, float thickness = 1)
    {
        var mesh = new MeshBuilder();
        Add(mesh, width, depth, seed, mark, thickness);
        return mesh.Build();
    }

    public static void Add(MeshBuilder mesh, float width, float depth, int seed, PadMark mark = PadMark.None, float thickness = 1)
    {
        var random = new Random(seed);
        float Between(float a, float b) => a + (b - a) * random.NextSingle();
        float cut = Cut(width, depth);
        Vector3[] low = Ring(width, depth, cut, -thickness), high = Ring(width, depth, cut, -Bevel);
        Vector3[] inner = Ring(width - Bevel * 2, depth - Bevel * 2, cut - 0.03f, 0);
        mesh.Loft([low, high, inner], [Paint.Surface(0.6f, 0, 0, 0.9f), Paint.Surface(0, 0.3f, 0.1f)], true);
        mesh.Face(Paint.Surface(1, 0.55f), true, inner);
        AddMark(mesh, MathF.Min(width, depth), mark);

        // the raw underside: one broken ring and a tip off the middle
        float hang = MathF.Min(width, depth) * Between(0.45f, 0.8f);
        Vector3[] belly = [.. low.Select(p => new Vector3(p.X * Between(0.6f, 0.9f), -hang * Between(0.3f, 0.65f) - thickness, p.Z * Between(0.6f, 0.9f)))];
        var tip = new Vector3(width * Between(-0.12f, 0.12f), -hang - thickness, depth * Between(-0.12f, 0.12f));
        for (int i = 0; i < 8; i++)
        {
            int j = (i + 1) % 8;
            RockMesh.Broken(mesh, belly[i], belly[j], low[j], low[i]);
            mesh.Face(RockMesh.Raw, true, tip, belly[j], belly[i]);
        }
    }

    /// <summary>The same outline for the distance, with a quarter of the triangles.</summary>
    public static Mesh BuildFar(float width, float depth, float thickness = 1) => MeshBuilder.Build(mesh =>
    {
        var rim = Ring(width, depth, Cut(width, depth), 0);
        var tip = new Vector3(0, -0.62f * MathF.Min(width, depth) - thickness, 0);
        mesh.Face(Paint.Surface(1, 0.55f), true, rim);
        for (int i = 0; i < 8; i++) mesh.Face(RockMesh.Raw, true, tip, rim[(i + 1) % 8], rim[i]);
    });

    /// <summary>Rings of light for pads that throw up, arrows for those that throw ahead.</summary>
    static void AddMark(MeshBuilder mesh, float size, PadMark mark)
    {
        const float above = 0.015f;
        var light = Paint.Surface(0, 0, 0.85f);
        if (mark == PadMark.Up)
            foreach (float share in (float[])[0.15f, 0.24f, 0.33f])
                mesh.Strip(light, true, Circle(share * size), Circle(share * size + 0.12f));
        if (mark == PadMark.Ahead)
            for (int i = -1; i <= 1; i++)
                foreach (int side in (int[])[-1, 1])
                {
                    float z = i * size * 0.2f, arm = size * 0.22f, width = size * 0.06f;
                    Vector3 a = new(0, above, z + arm * 0.6f), b = a with { Z = a.Z - width }, c = new(side * arm, above, z), d = c with { Z = z - width };
                    if (side > 0) mesh.Face(light, true, a, c, d, b); else mesh.Face(light, true, a, b, d, c);
                }
        Vector3[] Circle(float r) =>
            [.. Enumerable.Range(0, 33).Select(i => new Vector3(r * MathF.Cos(i * MathF.Tau / 32), above, -r * MathF.Sin(i * MathF.Tau / 32)))];
    }

    static float Cut(float width, float depth) => Math.Clamp(MathF.Min(width, depth) * 0.12f, 0.3f, 1.6f);

    /// <summary>A rectangle with cut corners.</summary>
    static Vector3[] Ring(float width, float depth, float cut, float y)
    {
        float x = width / 2, z = depth / 2;
        return
        [
            new(x, y, -z + cut), new(x - cut, y, -z), new(-x + cut, y, -z), new(-x, y, -z + cut),
            new(-x, y, z - cut), new(-x + cut, y, z), new(x - cut, y, z), new(x, y, z - cut),
        ];
    }
}
