/*
 * Builds the marker that TeleportToCheckpoint puts at a saved place and destroys with the
 * checkpoint: turning rings under a tall beam.
 */
using Brelvo.Game.World;
using Brelvo.Game.World.Meshes;

namespace Brelvo.Game.Gameplay.Buffs;

/// <summary>Shows where the player's checkpoint is: a flag of light, to be seen from afar.</summary>
static class CheckpointMarker
{
    static readonly Paint Light = Paint.Object(new(0x9F, 0xC2, 0xF0), .5f, 0, 1);
    /// <summary>
    /// Made on the first Build and shared by later markers, so don't change it for one of them.
    /// </summary>
    static Mesh? _rings;

    public static SceneObject Build() => new("Checkpoint")
    {
        Components =
        {
            new MeshRenderer { Mesh = _rings ??= MeshBuilder.Build(AddRings), Material = StageMaterials.Thing },
            new Beam { To = new(0, 40, 0), HalfWidth = 1, Material = StageMaterials.PadLight(LevelColors.LightBlue) },
            new Turning { Speed = new(0, 1, 0) },
        },
    };

    static void AddRings(MeshBuilder mesh)
    {
        // For i = 0, 1, 2 this passes 1.1, 0.8, 0.5 and -1, -0.3, 0.4.
        for (int i = 0; i < 3; i++) HoopMesh.Flat(mesh, 1.1f - i * .3f, i * .7f - 1, Light);
    }
}
