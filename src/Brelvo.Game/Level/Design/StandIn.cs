using Brelvo.Game.Gameplay.Curtains;
using Brelvo.Game.Gameplay.Figures;
using Brelvo.Game.World;
using Brelvo.Game.World.Meshes;

namespace Brelvo.Game.Level.Design;

/// <summary>Shows where things will stand that nobody has built yet: right in size, place and outline, without any behaviour.</summary>
static class StandIn
{
    static readonly Paint Tar = Paint.Object(new(0x15, 0x15, 0x1B), 0.7f), Bone = Paint.Object(new(0xE9, 0xE2, 0xD4), 0.45f);
    static readonly Paint Brass = Paint.Object(new(0xFF, 0xC4, 0x5A), 0.9f, 0.9f), Steel = Paint.Object(new(0xAE, 0xB8, 0xC8), 0.8f, 0.85f);
    static readonly Paint Warning = Paint.Object(new(0x10, 0x10, 0x10), 0, 0, Paint.Danger);

    static Paint Shine(uint rgb) => Paint.Object(new((byte)(rgb >> 16), (byte)(rgb >> 8), (byte)rgb), 0.5f, 0, 1);

    public static SceneObject Of(Thing thing) => thing switch
    {
        Strike s => Floating(m => Outline(m, s.Kind), s.Size / 2),
        Knife k => Floating(m => AddKnife(m, k.Kind), k.Size / 2.7f),
        Curtain c => Open(LightCurtain.Build(c.Size?[0] ?? 20, c.Size?[1] ?? 16, c switch { KeyLock => LevelColors.Yellow, Door => LevelColors.LightBlue, _ => LevelColors.Violet })),
        Robot => Floating(AddRobot),
        Walker w => w.Deadly ? FigureLook.Ghost(new(0xFF, 0x50, 0x40)) : FigureLook.Ghost(new(0xFF, 0xD8, 0x80)),
        Rift r => StageThings.Gate(r.Size / 2, LevelColors.Violet),
        Breakable => Skin(MeshBuilder.Build(AddCrystal), 1.4f),
        Secret => Chest(),
        _ => new SceneObject(),
    };

    static SceneObject Skin(Mesh mesh, float scale = 1) => new("Stand-in") { Components = { new MeshRenderer { Mesh = mesh, Material = StageMaterials.Thing } }, LocalScale = new(scale) };

    static SceneObject Floating(Action<MeshBuilder> add, float scale = 1.5f)
    {
        var skin = Skin(MeshBuilder.Build(add), scale);
        return new("Stand-in") { Children = { skin } };
    }

    /// <summary>Nobody could open it yet.</summary>
    static SceneObject Open(SceneObject curtain)
    {
        curtain.Get<BoxCollider>()!.Enabled = false;
        return curtain;
    }

    static SceneObject Chest()
    {
        var look = StageThings.Case(1);
        look.LocalScale = new(1.3f);
        return new("Secret") { Children = { look } };
    }

    static void Outline(MeshBuilder m, StrikeKind kind)
    {
        switch (kind)
        {
            case StrikeKind.Bomb: // a thorned ball, bone and black like all that kills
                m.Box(Vector3.Zero, new(1.1f), 0.3f, Tar, Bone);
                foreach (var way in (Vector3[])[Vector3.UnitX, -Vector3.UnitX, Vector3.UnitY, -Vector3.UnitY, Vector3.UnitZ, -Vector3.UnitZ]) Thorn(m, way, Bone);
                m.Box(Vector3.Zero, new(1.16f, .3f, 1.16f), 0.05f, Warning);
                break;
            case StrikeKind.Drain: // a broken black hoop that swallows light
                HoopMesh.Standing(m, 1.3f, 0.25f, Tar);
                for (int i = 0; i < 8; i++) m.Within(Matrix4x4.CreateRotationZ(i * MathF.Tau / 8), a => a.Box(new(1.35f, 0, 0), new(.7f, .22f, .5f), .05f, i % 2 == 0 ? Tar : Bone));
                break;
            case StrikeKind.Refill: // two rising hoops
                HoopMesh.Flat(m, 1.1f, -.4f, Shine(0x66C8FF));
                HoopMesh.Flat(m, .75f, .1f, Shine(0x66C8FF));
                HoopMesh.Flat(m, .4f, .6f, Shine(0xFFFFFF));
                break;
            case StrikeKind.Kick: // an arrow head
                for (int i = 0; i < 3; i++) Chevron(m, i * .7f - .7f, Shine(0xFF9A3C));
                break;
            case StrikeKind.Float: // a moon in its halo
                m.Box(Vector3.Zero, new(.8f), .25f, Shine(0xC9A0FF));
                HoopMesh.Standing(m, 1.2f, .12f, Shine(0xC9A0FF));
                HoopMesh.Flat(m, 1.2f, 0, Shine(0xC9A0FF));
                break;
            case StrikeKind.Home: // a hoop with a way in
                HoopMesh.Standing(m, 1.1f, .2f, Shine(0x7CFF9A));
                m.Box(new(0, -1.1f, 0), new(.5f, .9f, .3f), .1f, Shine(0x7CFF9A));
                break;
            case StrikeKind.Target: // a bell
                m.Box(new(0, .5f, 0), new(.7f, .5f, .7f), .15f, Brass);
                m.Box(new(0, 0, 0), new(1.1f, .7f, 1.1f), .2f, Brass);
                m.Box(new(0, -.5f, 0), new(1.5f, .4f, 1.5f), .15f, Brass);
                m.Box(new(0, -.85f, 0), new(.3f), .1f, Shine(0xFFD070));
                break;
            case StrikeKind.Key:
                HoopMesh.Standing(m, .55f, .22f, Brass, .9f);
                m.Box(new(0, -.45f, 0), new(.24f, 1.7f, .24f), .06f, Brass);
                m.Box(new(.4f, -1.15f, 0), new(.6f, .2f, .2f), .05f, Brass);
                m.Box(new(.35f, -.75f, 0), new(.5f, .2f, .2f), .05f, Brass);
                break;
            case StrikeKind.Socket: // an open cup
                m.Box(new(0, -.8f, 0), new(1.4f, .3f, 1.4f), .1f, Steel);
                for (int i = 0; i < 4; i++) m.Within(Matrix4x4.CreateRotationY(i * MathF.Tau / 4), a => a.Box(new(.8f, 0, 0), new(.25f, 1.7f, .7f), .08f, Steel));
                m.Box(Vector3.Zero, new(.6f), .2f, Shine(0xB070FF));
                break;
            case StrikeKind.Generator: // a drum with coils
                m.Box(Vector3.Zero, new(1.1f, 2, 1.1f), .25f, Tar);
                for (int i = -1; i <= 1; i++) m.Box(new(0, i * .6f, 0), new(1.45f, .22f, 1.45f), .08f, Shine(0x66C8FF));
                break;
        }
    }

    static void AddKnife(MeshBuilder m, KnifeKind kind)
    {
        var light = Shine(kind switch { KnifeKind.Jump => 0x66C8FF, KnifeKind.Ahead => 0xFF9A3C, KnifeKind.Down => 0x7CFF9A, _ => 0xB070FF });
        float turn = kind switch { KnifeKind.Jump => 0, KnifeKind.Down => MathF.PI, KnifeKind.Ahead => MathF.PI / 2, _ => .6f };
        m.Within(Matrix4x4.CreateRotationX(turn), a => // the blade points where it throws
        {
            a.Face(Steel, false, new(-.28f, 0, .05f), new(.28f, 0, .05f), new(.05f, 1.8f, 0));
            a.Face(Steel, false, new(.28f, 0, -.05f), new(-.28f, 0, -.05f), new(.05f, 1.8f, 0));
            a.Box(new(0, -.05f, 0), new(.8f, .16f, .25f), .05f, light);
            a.Box(new(0, -.5f, 0), new(.24f, .8f, .24f), .07f, Tar);
        });
        HoopMesh.Standing(m, 1.25f, .1f, light);
    }

    static void AddRobot(MeshBuilder m)
    {
        m.Box(Vector3.Zero, new(1.2f, .9f, 1), .2f, Bone, Steel);
        m.Box(new(0, .1f, -.5f), new(.6f, .25f, .1f), .05f, Shine(0x66C8FF));
        m.Box(new(0, .75f, 0), new(.5f, .4f, .5f), .1f, Brass);
        HoopMesh.Flat(m, 1.1f, -.6f, Shine(0x66C8FF));
    }

    static void AddCrystal(MeshBuilder m)
    {
        var glass = Shine(0x9FE8FF);
        for (int i = 0; i < 6; i++)
        {
            var (s, c) = MathF.SinCos(i * MathF.Tau / 6);
            var (t, d) = MathF.SinCos((i + 1) * MathF.Tau / 6);
            m.Face(glass, false, new(c * .45f, 0, -s * .45f), new(d * .45f, 0, -t * .45f), new(0, 1.2f, 0));
            m.Face(glass, false, new(d * .45f, 0, -t * .45f), new(c * .45f, 0, -s * .45f), new(0, -.7f, 0));
        }
    }

    static void Thorn(MeshBuilder m, Vector3 way, Paint paint)
    {
        var side = MathF.Abs(way.Y) > .5f ? Vector3.UnitX : Vector3.UnitY;
        Vector3 other = Vector3.Cross(way, side), tip = way * 1.5f, foot = way * .5f;
        Vector3[] corners = [foot + side * .3f, foot + other * .3f, foot - side * .3f, foot - other * .3f];
        for (int i = 0; i < 4; i++) { m.Face(paint, false, corners[i], corners[(i + 1) % 4], tip); m.Face(paint, false, corners[(i + 1) % 4], corners[i], tip); }
    }

    static void Chevron(MeshBuilder m, float z, Paint paint)
    {
        foreach (int side in (int[])[-1, 1])
            m.Within(Matrix4x4.CreateRotationZ(side * .7f) * Matrix4x4.CreateTranslation(side * .5f, 0, -z), a => a.Box(Vector3.Zero, new(1.4f, .28f, .28f), .06f, paint));
    }
}
