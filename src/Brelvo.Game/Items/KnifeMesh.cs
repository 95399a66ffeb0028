namespace Brelvo.Game.Items;

/// <summary>Knives are outlines plus a grind. The handle runs along y through the fist; the cutting edge looks along z.</summary>
public static class KnifeMesh
{
    static readonly Paint Black = Paint.Object(new(0x20, 0x22, 0x2C), 0.95f, 0.75f), Bright = Paint.Object(new(0xDD, 0xE4, 0xF0), 0.95f, 0.92f);
    static readonly Paint Brass = Paint.Object(new(0xC9, 0xA3, 0x6A), 0.85f, 0.9f), Wrap = Paint.Object(new(0x26, 0x22, 0x2A), 0.25f);
    static readonly Paint Light = Paint.Object(new(0x10, 0x10, 0x10), 0, 0, Paint.Glow);

    public static Mesh BuildBlade(BladeShape shape) => Build(mesh => AddBlade(mesh, shape.Cuts));

    public static Mesh BuildHandle(BladeShape shape) => Build(mesh =>
    {
        mesh.Box(new(0, 0.067f, -0.002f), new(0.022f, 0.009f, shape.Guard / 100), 0.003f, Brass);
        mesh.Box(new(0, 0.0735f, 0), new(0.014f, 0.006f, 0.034f), 0.002f, Brass);
        AddGrip(mesh);
        if (shape.Pommel == Pommel.Ring) AddRing(mesh);
        else mesh.Box(new(0, -0.068f, 0), new(0.026f, 0.012f, 0.035f), 0.004f, Brass);
        if (shape.Pommel == Pommel.Spike) mesh.Loft([Oval(-0.105f, 0.05f), Oval(-0.074f, 0.7f)], [Brass], false);
    });

    // The outlines are drawn with the edge towards -z.
    static Mesh Build(Action<MeshBuilder> add) => MeshBuilder.Build(mesh => mesh.Within(Matrix4x4.CreateScale(1, 1, -1), add));

    static void AddBlade(MeshBuilder mesh, float[][] cuts)
    {
        foreach (int side in (int[])[1, -1])
        {
            Vector3[] Line(Func<float, float, float, float, float> z, float thick) =>
                [.. cuts.Select(c => new Vector3(side * c[4] * thick / 2, c[0], z(c[1], c[2], c[3], c[4])) / 100)];
            Vector3[] back = Line((back, _, _, _) => back, 0.3f), shoulder = Line((back, _, _, thick) => back - 0.25f * thick, 1);
            Vector3[] grind = Line((_, grind, _, _) => grind, 1), edge = Line((_, _, edge, _) => edge, 0);
            Vector3[] vein = Line((_, grind, _, thick) => grind + 0.11f * MathF.Min(1, thick * 5), 1); // the blade is mended too
            Band(Bright, back, shoulder);
            Band(Black, shoulder, vein);
            Band(Light, vein, grind);
            Band(Bright, grind, edge);
            if (side > 0) mesh.Strip(Black, false, [.. back.Select(p => p with { X = -p.X })], back);

            void Band(Paint paint, Vector3[] a, Vector3[] b) => mesh.Strip(paint, false, side > 0 ? a : b, side > 0 ? b : a);
        }
    }

    static void AddGrip(MeshBuilder mesh)
    {
        const int ribs = 9;
        Vector3[] Rib(int rib) => Oval(-0.062f + rib * 0.125f / ribs, (rib % 2 == 0 ? 1 : 0.9f) * (1 + 0.08f * MathF.Cos(rib * 0.75f)));
        mesh.Loft([.. Enumerable.Range(0, ribs + 1).Select(Rib)], [.. Enumerable.Repeat(Wrap, ribs)], false);
    }

    static Vector3[] Oval(float y, float swell)
    {
        const int corners = 8;
        Vector3 At(float angle) => new(0.0118f * swell * MathF.Cos(angle), y, -0.0155f * swell * MathF.Sin(angle));
        return [.. Enumerable.Range(0, corners).Select(k => At(k * MathF.Tau / corners))];
    }

    /// <summary>A ring below the little finger, to spin the knife on.</summary>
    static void AddRing(MeshBuilder mesh)
    {
        const int around = 16, section = 5;
        const float radius = 0.0165f, thick = 0.0042f;
        var center = new Vector3(0, -0.08f, 0);
        Vector3 Point(int i, int k)
        {
            var (s, c) = MathF.SinCos(i * MathF.Tau / around);
            var (t, d) = MathF.SinCos(k * MathF.Tau / section);
            return center + new Vector3(0, s, c) * (radius + d * thick) + new Vector3(t * thick * 1.3f, 0, 0);
        }
        for (int i = 0; i < around; i++)
            for (int k = 0; k < section; k++) mesh.Face(Brass, false, Point(i, k), Point(i, k + 1), Point(i + 1, k + 1), Point(i + 1, k));
    }
}
