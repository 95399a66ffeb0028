/*
 * Makes a plain likeness of a thing, chosen by its type in Of. Curtains, ghosts and gates come
 * from shared builders, while the robot's mesh is put together here and wrapped by Floating and
 * Skin. Nothing here sets a position, so placing the result is up to the caller.
 */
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

    /// <summary>
    /// Splits a number into its three colour bytes, so 0x66C8FF becomes 0x66, 0xC8 and 0xFF.
    /// </summary>
    static Paint Shine(uint rgb) => Paint.Object(new((byte)(rgb >> 16), (byte)(rgb >> 8), (byte)rgb), 0.5f, 0, 1);

    /// <summary>
    /// A curtain without a Size becomes 20 by 16. A rift passes half its Size, so 6 becomes 3. A
    /// kind without an arm here gives an empty object, never null.
    /// </summary>
    public static SceneObject Of(Thing thing) => thing switch
    {
        Curtain c => Open(LightCurtain.Build(c.Size?[0] ?? 20, c.Size?[1] ?? 16, c switch { Door => LevelColors.LightBlue, _ => LevelColors.Violet })),
        Robot => Floating(AddRobot),
        Walker w => w.Deadly ? FigureLook.Ghost(new(0xFF, 0x50, 0x40)) : FigureLook.Ghost(new(0xFF, 0xD8, 0x80)),
        Rift r => StageThings.Gate(r.Size / 2, LevelColors.Violet),
        _ => new SceneObject(),
    };

    static SceneObject Skin(Mesh mesh, float scale = 1) => new("Stand-in") { Components = { new MeshRenderer { Mesh = mesh, Material = StageMaterials.Thing } }, LocalScale = new(scale) };

    /// <summary>
    /// The scale sits on an inner child, so a caller can place, turn or scale the outer object
    /// without losing it.
    /// </summary>
    static SceneObject Floating(Action<MeshBuilder> add, float scale = 1.5f)
    {
        var skin = Skin(MeshBuilder.Build(add), scale);
        return new("Stand-in") { Children = { skin } };
    }

    /// <summary>Nobody could open it yet.</summary>
    static SceneObject Open(SceneObject curtain)
    {
        // The collider must sit on the curtain object itself, or this throws. The light stays
        // visible.
        curtain.Get<BoxCollider>()!.Enabled = false;
        return curtain;
    }

    /// <summary>
    /// These measures come before Floating's scale of 1.5, so the body's 1.2 ends up as 1.8.
    /// </summary>
    static void AddRobot(MeshBuilder m)
    {
        m.Box(Vector3.Zero, new(1.2f, .9f, 1), .2f, Bone, Steel);
        m.Box(new(0, .1f, -.5f), new(.6f, .25f, .1f), .05f, Shine(0x66C8FF));
        m.Box(new(0, .75f, 0), new(.5f, .4f, .5f), .1f, Brass);
        HoopMesh.Flat(m, 1.1f, -.6f, Shine(0x66C8FF));
    }
}
