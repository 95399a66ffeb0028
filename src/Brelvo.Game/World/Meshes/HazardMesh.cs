namespace Brelvo.Game.World.Meshes;

/// <summary>Everything deadly is bone white with black bands: it reads before light and before dark, in every stage. For the shader "object".</summary>
public static class HazardMesh
{
    static readonly Paint Bone = Paint.Object(new(0xE9, 0xE2, 0xD4), 0.45f), Tar = Paint.Object(new(0x15, 0x15, 0x1B), 0.7f);
    static readonly Paint Warning = Paint.Object(new(0x10, 0x10, 0x10), 0, 0, Paint.Danger);

    /// <summary>A cross to turn around the z axis.</summary>
    /// <param name="arm">From the middle to the root of the tip.</param>
    public static Mesh BuildCross(float arm) => MeshBuilder.Build(mesh =>
    {
        mesh.Transform = Matrix4x4.CreateScale(arm / 3.6f);
        mesh.Box(Vector3.Zero, new(1.5f, 1.5f, 1.3f), 0.3f, Tar, Bone);
        mesh.Box(Vector3.Zero, new(0.7f, 0.7f, 1.42f), 0.15f, Warning);
        for (int k = 0; k < 4; k++) mesh.Within(Matrix4x4.CreateRotationZ(k * MathF.PI / 2), AddArm);
    });

    static void AddArm(MeshBuilder mesh)
    {
        const int bands = 5;
        const float arm = 3.6f, step = (arm - 0.7f) / bands;
        for (int b = 0; b < bands; b++)
            mesh.Box(new(0.7f + step * (b + 0.5f), 0, 0), new(step, 0.85f - b * 0.07f, 0.7f - b * 0.06f), 0.09f, b % 2 == 0 ? Bone : Tar);
        Vector3 tip = new(arm + 0.9f, 0, 0), a = new(arm, -0.28f, 0.2f), c = new(arm, 0.28f, 0.2f), d = new(arm, 0.28f, -0.2f), e = new(arm, -0.28f, -0.2f);
        mesh.Face(Bone, false, a, tip, c);
        mesh.Face(Bone, false, c, tip, d);
        mesh.Face(Bone, false, d, tip, e);
        mesh.Face(Bone, false, e, tip, a);
    }

    /// <summary>A solid block that stands or swings in the way, banded from foot to head.</summary>
    public static Mesh BuildBlock(Vector3 size) => MeshBuilder.Build(mesh =>
    {
        int bands = Math.Max(3, (int)MathF.Round(size.Y / 1.6f) | 1);
        float step = size.Y / bands;
        for (int b = 0; b < bands; b++)
        {
            bool isBone = b % 2 == 0;
            var slab = new Vector3(size.X, step, size.Z) - (isBone ? default : new Vector3(0.3f, 0, 0.3f));
            mesh.Box(new(0, step * (b + 0.5f) - size.Y / 2, 0), slab, MathF.Min(0.14f, step * 0.2f), isBone ? Bone : Tar);
        }
        mesh.Box(Vector3.Zero, new(size.X * 0.5f, MathF.Min(0.22f, step * 0.3f), size.Z + 0.02f), 0.02f, Warning);
    });

    /// <summary>A laser turret that looks along x, on its own piece of rock: a beaked shell of rings, four tusks around the light.</summary>
    public static Mesh BuildTurret() => MeshBuilder.Build(mesh =>
    {
        AddTurretFoot(mesh);
        AddTurretHead(mesh);
    });

    public static void AddTurretFoot(MeshBuilder mesh)
    {
        mesh.Within(Matrix4x4.CreateScale(1.5f, 0.95f, 1.2f) * Matrix4x4.CreateTranslation(-0.2f, -1.85f, 0), m => RockMesh.Add(m, 11, 3));
        mesh.Box(new(-0.1f, -0.85f, 0), new(0.5f, 1, 0.5f), 0.1f, Tar);
    }

    public static void AddTurretHead(MeshBuilder mesh) => mesh.Within(Matrix4x4.CreateRotationZ(-MathF.PI / 2), AddShell); // rings are stacked along the barrel

    /// <summary>What a turret shoots: a thorn that flies along z.</summary>
    public static Mesh BuildBullet() => MeshBuilder.Build(mesh =>
    {
        (float Z, float Radius, Paint Paint)[] rings = [(-1, .02f, Bone), (-.3f, .42f, Tar), (-.1f, .42f, Warning), (.1f, .36f, Bone), (1.1f, .01f, Bone)];
        mesh.Within(Matrix4x4.CreateRotationX(MathF.PI / 2), m => m.Loft([.. rings.Select(r => Ring(r.Z, r.Radius))], [.. rings.Select(r => r.Paint)], false));
    });

    static void AddShell(MeshBuilder mesh)
    {
        (float Y, float Radius, Paint Paint)[] shell =
        [
            (-1.25f, 0.05f, Bone), (-1.0f, 0.36f, Bone), (-0.5f, 0.60f, Tar), (-0.46f, 0.52f, Tar), (-0.38f, 0.52f, Bone), (-0.36f, 0.66f, Bone),
            (0.15f, 0.60f, Tar), (0.18f, 0.50f, Tar), (0.27f, 0.50f, Bone), (0.29f, 0.56f, Bone),
            (0.72f, 0.34f, Tar), (0.70f, 0.24f, Warning), (0.78f, 0.01f, Warning),
        ];
        mesh.Loft([.. shell.Select(s => Ring(s.Y, s.Radius))], [.. shell.Select(s => s.Paint)], false);
        for (int k = 0; k < 4; k++) AddTusk(mesh, (k + 0.5f) * MathF.Tau / 4);
    }

    static Vector3[] Ring(float y, float r) =>
        [.. Enumerable.Range(0, 8).Select(k => { var (s, c) = MathF.SinCos((k + 0.5f) * MathF.Tau / 8); return new Vector3(c * r, y, -s * r); })];

    static void AddTusk(MeshBuilder mesh, float angle)
    {
        var (s, c) = MathF.SinCos(angle);
        Vector3 outward = new(c, 0, -s), half = new(-s * 0.13f, 0, -c * 0.13f), up = Vector3.UnitY;
        Vector3 root = outward * 0.58f - up * 0.1f, bend = outward * 0.72f + up * 0.6f, tip = outward * 0.42f + up * 1.35f, inner = outward * 0.5f + up * 0.55f;
        mesh.Face(Bone, false, root - half, root + half, bend + half, bend - half);
        mesh.Face(Bone, false, bend - half, bend + half, tip);
        mesh.Face(Bone, false, root + half, inner, bend + half);
        mesh.Face(Bone, false, bend + half, inner, tip);
        mesh.Face(Bone, false, inner, root - half, bend - half);
        mesh.Face(Bone, false, inner, bend - half, tip);
    }
}
