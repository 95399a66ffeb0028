using Brelvo.Game.Items;

namespace Brelvo.Game.Cases;

/// <summary>
/// A case of items: a closed bud of stone around a core of light, for the shader "skin". Its petals are pieces of their own, so that
/// it can open. The rarer it is, the more petals it has and the further they stand off; then come rings, and at last a crown.
/// </summary>
public static class ItemCaseMesh
{
    const float Height = 0.34f;

    static readonly Paint Shell = SkinPaint.Finish(), Rim = SkinPaint.Trim(), Light = SkinPaint.Light;

    /// <summary>Height and radius of a petal's middle line, from its hinge to its tip.</summary>
    static readonly Vector2[] Outline = [new(0.03f, 0.36f), new(0.16f, 0.62f), new(0.36f, 0.74f), new(0.6f, 0.66f), new(0.82f, 0.4f), new(1, 0.08f)];

    public static int Petals(SkinItemRarity rarity) => 3 + ((int)rarity + 1) / 2;

    /// <summary>The whole case. Turn the petals (the children called "Petal") around their z axis, to below 0, to open it.</summary>
    public static SceneObject Build(SkinItemRarity rarity, Material material)
    {
        int petals = Petals(rarity);
        var petal = BuildPetal(rarity);
        var whole = new SceneObject("Case") { Components = { new MeshRenderer { Mesh = BuildCore(rarity), Material = material } } };
        for (int i = 0; i < petals; i++)
        {
            var turn = Quaternion.CreateFromAxisAngle(Vector3.UnitY, i * MathF.Tau / petals);
            whole.Add(new SceneObject("Petal")
            {
                LocalRotation = turn, LocalPosition = Vector3.Transform(Hinge, turn),
                Components = { new MeshRenderer { Mesh = petal, Material = material } },
            });
        }
        return whole;
    }

    static Vector3 Hinge => new(Outline[0].Y * Height / 2, Outline[0].X * Height, 0);

    /// <summary>One petal, hanging at its hinge and looking along x.</summary>
    static Mesh BuildPetal(SkinItemRarity rarity) => MeshBuilder.Build(mesh =>
    {
        int petals = Petals(rarity);
        float half = MathF.PI / petals * (0.95f - 0.02f * (int)rarity), thick = 0.012f;
        const int across = 4;
        Vector3 At(int cut, float share, float inwards)
        {
            var (y, r) = (Outline[cut].X, Outline[cut].Y);
            float narrow = cut == Outline.Length - 1 ? 0.5f : 1, ridge = 1 + 0.07f * (1 - MathF.Abs(share)); // folded along its middle
            var (s, c) = MathF.SinCos(share * half * narrow);
            return new Vector3(c, 0, -s) * (r * Height / 2 * ridge - inwards) + new Vector3(0, y * Height, 0) - Hinge;
        }
        Vector3[] Line(float share, float inwards) => [.. Enumerable.Range(0, Outline.Length).Select(cut => At(cut, share, inwards))];
        for (int i = 0; i < across; i++)
        {
            float a = i * 2f / across - 1, b = (i + 1) * 2f / across - 1;
            mesh.Strip(Shell, false, Line(a, 0), Line(b, 0));
            mesh.Strip(Rim, false, Line(b, thick), Line(a, thick));
        }
        mesh.Strip(Rim, false, Line(1, 0), Line(1, thick));
        mesh.Strip(Rim, false, Line(-1, thick), Line(-1, 0));
    });

    static Mesh BuildCore(SkinItemRarity rarity) => MeshBuilder.Build(mesh =>
    {
        mesh.Loft([Circle(0, 0.17f), Circle(0.012f, 0.2f), Circle(0.022f, 0.2f), Circle(0.03f, 0.14f)], [Rim, Rim, Rim], false);
        mesh.Loft([Circle(0.03f, 0.1f), Circle(0.1f, 0.19f), Circle(0.2f, 0.19f), Circle(0.3f, 0.02f)], [Light, Light, Light], false);
        if (rarity >= SkinItemRarity.Mythical) AddRing(mesh, 0.155f, 0.44f, 0.02f, 0.16f);
        if (rarity >= SkinItemRarity.Ancient) AddRing(mesh, 0.155f, 0.5f, 0.012f, -0.3f);
        if (rarity < SkinItemRarity.ExceedinglyRare) return;
        for (int i = 0; i < 5; i++) // the crown floats
        {
            var turn = Matrix4x4.CreateRotationY(i * MathF.Tau / 5);
            mesh.Within(turn, m => m.Loft([Diamond(0.345f, 0.002f), Diamond(0.365f, 0.011f), Diamond(0.42f, 0.001f)], [Rim, Rim], false));
        }
    });

    static Vector3[] Diamond(float y, float size) => [new(0, y, 0.05f - size), new(-size, y, 0.05f), new(0, y, 0.05f + size), new(size, y, 0.05f)];

    /// <summary>The radius counts from the middle, as a share of the height.</summary>
    static Vector3[] Circle(float y, float radius) =>
        [
            .. Enumerable.Range(0, 16).Select(i =>
                new Vector3(MathF.Cos(i * MathF.Tau / 16), 0, -MathF.Sin(i * MathF.Tau / 16)) * radius * Height + new Vector3(0, y, 0)),
        ];

    static void AddRing(MeshBuilder mesh, float y, float radius, float width, float tilt) =>
        mesh.Within(Matrix4x4.CreateRotationX(tilt) * Matrix4x4.CreateTranslation(0, y, 0), m =>
        {
            Vector3[] Line(float r) =>
            [
                .. Enumerable.Range(0, 41).Select(i =>
                    new Vector3(MathF.Cos(i * MathF.Tau / 40), 0, -MathF.Sin(i * MathF.Tau / 40)) * r * Height),
            ];
            Vector3[] near = Line(radius), far = Line(radius + width);
            m.Strip(Light, false, near, far); // seen from above and below
            m.Strip(Light, false, far, near);
        });
}
