/*
 * Builds two meshes for a knife, blade and handle, from the numbers of a BladeShape. Both go
 * through Build, which mirrors z, so the helpers draw with the edge towards -z. Blade rows and
 * guard depth are in centimetres and are divided down to metres; the fixed sizes of the handle are
 * metres already.
 */
namespace Brelvo.Game.Items;

/// <summary>Knives are outlines plus a grind, for the shader "skin". The handle runs along y through the fist; the cutting edge looks along z.</summary>
public static class KnifeMesh
{
    static readonly Paint Flat = SkinPaint.Finish(), Back = SkinPaint.Finish(0.35f), Grind = SkinPaint.Finish(0.22f), Trim = SkinPaint.Trim();

    public static Mesh BuildBlade(BladeShape shape) => Build(mesh =>
    {
        AddPiece(mesh, shape.Cuts);
        foreach (var piece in shape.More ?? []) AddPiece(mesh, piece);
        foreach (var piece in shape.Light ?? []) AddLight(mesh, piece);
    });

    public static Mesh BuildHandle(BladeShape shape) => Build(mesh =>
    {
        AddGuard(mesh, shape.GuardForm, shape.Guard);
        AddGrip(mesh);
        AddPommel(mesh, shape.Pommel);
    });

    // The outlines are drawn with the edge towards -z.
    static Mesh Build(Action<MeshBuilder> add) => MeshBuilder.Build(mesh => mesh.Within(Matrix4x4.CreateScale(1, 1, -1), add));

    /// <summary>
    /// A cut is one row: height y, then z of the back, the grind and the edge, then the thickness.
    /// On each side the rows become five lines along the blade, with bands stretched between
    /// neighbours.
    /// </summary>
    static void AddPiece(MeshBuilder mesh, float[][] cuts)
    {
        foreach (int side in (int[])[1, -1])
        {
            Vector3[] Line(Func<float, float, float, float, float> z, float thick) =>
                [.. cuts.Select(c => new Vector3(side * c[4] * thick / 2, c[0], z(c[1], c[2], c[3], c[4])) / 100)];
            // The back keeps 0.3 of the thickness and the shoulder all of it, which bevels the
            // spine. With thickness 0.4, back 1 and grind 0 the shoulder lies at 1 - min(0.1, 0.5)
            // = 0.9; the half keeps it from passing the middle of a narrow blade.
            Vector3[]
                back = Line((back, _, _, _) => back, 0.3f),
                shoulder = Line((back, grind, _, thick) => back - MathF.Min(0.25f * thick, MathF.Abs(back - grind) / 2), 1);
            // Thickness 0 brings the edges of both sides together at x = 0, so the blade closes
            // there without a face of its own.
            Vector3[] grind = Line((_, grind, _, _) => grind, 1), edge = Line((_, _, edge, _) => edge, 0);
            // The blade is mended too.
            Vector3[] vein = Line((back, grind, _, thick) => grind + MathF.Min(0.11f * MathF.Min(1, thick * 5), MathF.Abs(back - grind) / 2), 1);
            Band(Back, back, shoulder);
            Band(Flat, shoulder, vein);
            // The light is 0.11 cm wide, less on blades thinner than 0.2 cm: at 0.1 it is 0.055.
            // It goes no farther than the middle, where the shoulder stops too, so the two don't
            // cross.
            Band(SkinPaint.Light, vein, grind);
            Band(Grind, grind, edge);
            if (side > 0) mesh.Strip(Back, false, [.. back.Select(p => p with { X = -p.X })], back);

            // Mirroring x turns a strip inside out; swapping its lines on the other side turns it
            // back.
            void Band(Paint paint, Vector3[] a, Vector3[] b) => mesh.Strip(paint, false, side > 0 ? a : b, side > 0 ? b : a);
        }
    }

    static void AddLight(MeshBuilder mesh, float[][] cuts)
    {
        // Rows are laid out as in AddPiece, but only the middle line has thickness, so the
        // cross-section is a flat diamond, sharp at both ends.
        foreach (int side in (int[])[1, -1])
        {
            Vector3[] Line(int column, float thick) => [.. cuts.Select(c => new Vector3(side * c[4] * thick / 2, c[0], c[column]) / 100)];
            Vector3[] back = Line(1, 0), middle = Line(2, 1), edge = Line(3, 0);
            mesh.Strip(SkinPaint.Light, false, side > 0 ? back : middle, side > 0 ? middle : back);
            mesh.Strip(SkinPaint.Light, false, side > 0 ? middle : edge, side > 0 ? edge : middle);
        }
    }

    static void AddGuard(MeshBuilder mesh, Guard form, float depth)
    {
        mesh.Box(new(0, 0.0735f, 0), new(0.015f, 0.007f, 0.034f), 0.002f, SkinPaint.Trim(0.8f));
        switch (form)
        {
            case Guard.Bar:
                mesh.Box(new(0, 0.067f, -0.002f), new(0.022f, 0.009f, depth / 100), 0.003f, Trim);
                break;
            case Guard.Disc:
                // Oval is nominally 3.1 cm deep at swell 1, so depth / 3.1 gives depth
                // centimetres; the rings at 2.9 bulge about 7 percent beyond that.
                mesh.Loft(
                    [
                        Oval(0.0635f, depth / 3.1f, 1.3f),
                        Oval(0.0655f, depth / 2.9f, 1.3f),
                        Oval(0.0695f, depth / 2.9f, 1.3f),
                        Oval(0.0715f, depth / 3.1f, 1.3f),
                    ],
                    [Trim, SkinPaint.Finish(0.2f), Trim], false);
                Cap(mesh, Oval(0.0715f, depth / 3.1f, 1.3f));
                Cap(mesh, [.. Oval(0.0635f, depth / 3.1f, 1.3f).Reverse()]);
                break;
            case Guard.Horns:
                foreach (int side in (int[])[-1, 1]) AddHorn(mesh, side, depth / 200);
                break;
            case Guard.None:
                mesh.Loft([Oval(0.062f, 1), Oval(0.071f, 0.85f)], [Trim], false); // or the blade floats above the hand
                break;
        }
    }

    /// <summary>An arm of the guard that bends towards the blade and grows thinner.</summary>
    static void AddHorn(MeshBuilder mesh, int side, float reach)
    {
        const int cuts = 6;
        Vector3[] Cut(int i)
        {
            // From root to tip the arm thins to 0.15 of its start and turns 1.25 radians. With
            // reach 0.04 the tip lies about 0.038 to the side and 0.021 higher.
            float share = (float)i / cuts, thick = 0.0062f * (1 - share * 0.85f);
            var (s, c) = MathF.SinCos(share * 1.25f);
            Vector3 at = new(0, 0.067f + reach * 0.75f * (1 - c), side * reach * s), outward = new(0, -c, side * s * 0.6f);
            Vector3 x = new(thick * 1.3f, 0, 0), y = Vector3.Normalize(outward) * thick;
            Vector3[] ring = [at - x - y, at + x - y, at + x + y, at - x + y];
            return side > 0 ? [.. ring.Reverse()] : ring;
        }
        mesh.Loft([.. Enumerable.Range(0, cuts + 1).Select(Cut)], [.. Enumerable.Repeat(Trim, cuts)], false);
    }

    static void AddGrip(MeshBuilder mesh)
    {
        const int ribs = 11;
        // Twelve rings bound eleven sections, from y = -0.062 to 0.063. Every second ring is drawn
        // in to 0.9 for the ribs, and the cosine lays a slow swell of 8 percent over them.
        Vector3[] Rib(int rib) => Oval(-0.062f + rib * 0.125f / ribs, (rib % 2 == 0 ? 1 : 0.9f) * (1 + 0.08f * MathF.Cos(rib * 0.6f)));
        mesh.Loft([.. Enumerable.Range(0, ribs + 1).Select(Rib)], [.. Enumerable.Range(0, ribs).Select(rib => rib is 1 or 9 ? Trim : SkinPaint.Cord)], false);
    }

    static void AddPommel(MeshBuilder mesh, Pommel pommel)
    {
        // The ring takes the place of the box; the spike and the gem hang below the box, from its
        // lower face at -0.074.
        if (pommel == Pommel.Ring) { AddRing(mesh); return; }
        mesh.Box(new(0, -0.068f, 0), new(0.026f, 0.012f, 0.035f), 0.004f, Trim);
        if (pommel == Pommel.Spike) mesh.Loft([Oval(-0.105f, 0.05f), Oval(-0.074f, 0.7f)], [Trim], false);
        if (pommel == Pommel.Gem) mesh.Loft([Oval(-0.088f, 0.1f), Oval(-0.082f, 0.75f), Oval(-0.074f, 0.85f)], [SkinPaint.Light, Trim], false);
    }

    static Vector3[] Oval(float y, float swell, float wide = 1)
    {
        const int corners = 10;
        Vector3 At(float angle) => new(0.0118f * swell * wide * MathF.Cos(angle), y, -0.0155f * swell * MathF.Sin(angle));
        return [.. Enumerable.Range(0, corners).Select(k => At(k * MathF.Tau / corners))];
    }

    static void Cap(MeshBuilder mesh, Vector3[] ring) => mesh.Face(Trim, false, ring);

    /// <summary>A ring below the little finger, to spin the knife on.</summary>
    static void AddRing(MeshBuilder mesh)
    {
        const int around = 20, section = 6;
        const float radius = 0.0165f, thick = 0.0042f;
        // The upper part of the tube spans y from about -0.068 to -0.059 and so runs into the
        // grip, which ends at -0.062.
        var center = new Vector3(0, -0.08f, 0);
        Vector3 Point(int i, int k)
        {
            var (s, c) = MathF.SinCos(i * MathF.Tau / around);
            var (t, d) = MathF.SinCos(k * MathF.Tau / section);
            return center + new Vector3(0, s, c) * (radius + d * thick) + new Vector3(t * thick * 1.3f, 0, 0);
        }
        for (int i = 0; i < around; i++)
            for (int k = 0; k < section; k++) mesh.Face(Trim, false, Point(i, k), Point(i, k + 1), Point(i + 1, k + 1), Point(i + 1, k));
    }
}
