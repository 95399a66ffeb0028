namespace Brelvo.Game.Gameplay.Figures;

/// <summary>The runner's body in a suit of black lacquer, limb by limb or as one figure in a pose. For the shader "object".</summary>
public static class FigureMesh
{
    const int Sides = 8;

    static readonly Paint Suit = Paint.Object(new(0x15, 0x15, 0x1B), .75f), Joint = Paint.Object(new(0xC9, 0xA3, 0x6A), .8f, .8f);
    static readonly Paint Band = Paint.Object(new(0x10, 0x10, 0x10), 0, 0, Paint.Glow);

    /// <summary>From the lower end (0) to the upper (1): how thick the limb is there, and what is on it from there on.</summary>
    static readonly (float At, float Thick, Paint Paint)[] Arm =
    [
        (0, .05f, Joint), (.02f, .6f, Joint), (.08f, .8f, Suit), (.3f, .85f, Suit),
        (.7f, 1.05f, Band), (.74f, 1.05f, Suit), (.93f, .85f, Joint), (1, .05f, Suit),
    ];
    static readonly (float At, float Thick, Paint Paint)[] Trunk =
    [
        (0, .05f, Suit), (.03f, .75f, Suit), (.12f, .95f, Joint), (.17f, .9f, Suit), (.35f, .82f, Suit),
        (.7f, 1.15f, Band), (.74f, 1.18f, Suit), (.9f, 1, Suit), (1, .3f, Suit), (1.01f, .01f, Suit),
    ];
    static readonly (float At, float Thick, Paint Paint)[] Head =
    [
        (0, .05f, Suit), (.05f, .55f, Suit), (.3f, .9f, Suit), (.5f, 1, Band), (.6f, 1, Suit), (.85f, .75f, Suit), (1, .05f, Suit),
    ];

    public static Mesh Build(Limb limb) => MeshBuilder.Build(mesh => Add(mesh, limb));

    /// <param name="pose">Degrees by which limbs turn at their joints: the upper end to the front, and the lower end to the right.</param>
    public static Mesh Build(IReadOnlyDictionary<string, Vector2> pose) => MeshBuilder.Build(mesh =>
    {
        var placed = new Matrix4x4[Ragdoll.Person.Length];
        for (int i = 0; i < placed.Length; i++)
        {
            var limb = Ragdoll.Person[i];
            var bend = pose.GetValueOrDefault(limb.Name) * MathF.PI / 180;
            placed[i] = Matrix4x4.CreateTranslation(-limb.Joint) * Matrix4x4.CreateRotationX(bend.X) * Matrix4x4.CreateRotationZ(bend.Y)
                * Matrix4x4.CreateTranslation(limb.Joint) * (limb.HangsOn < 0 ? Matrix4x4.Identity : placed[limb.HangsOn]);
            mesh.Within(Matrix4x4.CreateTranslation(limb.Middle) * placed[i], m => Add(m, limb));
        }
    });

    static void Add(MeshBuilder mesh, Limb limb)
    {
        var profile = limb.Name switch { "Body" => Trunk, "Head" => Head, _ => Arm };
        var shape = limb.Name == "Body" ? new Vector2(1.15f, .75f) : Vector2.One;
        mesh.Loft([.. profile.Select(p => Ring((p.At - .5f) * limb.Length, p.Thick * limb.Radius * shape))], [.. profile.Select(p => p.Paint)], false);
    }

    static Vector3[] Ring(float y, Vector2 radius) =>
        [
            .. Enumerable.Range(0, Sides).Select(k =>
            {
                var (s, c) = MathF.SinCos((k + .5f) * MathF.Tau / Sides);
                return new Vector3(c * radius.X, y, -s * radius.Y);
            }),
        ];
}
