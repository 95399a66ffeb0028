/*
 * Sets up lasers, blades and money cases along a row of pads that leads away from one fixed
 * camera. At places each thing before it goes into the scene.
 */
using Brelvo.Game.Gameplay.Hazards;
using Brelvo.Game.World;
using Brelvo.Game.World.Meshes;

namespace Brelvo.Rooms;

public sealed class HazardsRoom : Room
{
    public override string About => "a laser that meets something, one that doesn't, swinging and turning blades, and the three money cases";

    public override void Build(Scene scene)
    {
        AddWorld(scene, LevelColors.Purple);
        scene.Add(new SceneObject("Camera")
        {
            LocalPosition = new(0.7f, 4, -12), LocalRotation = Compass.Look(new(0, -.12f, 1)),
            Components = { new Camera { FieldOfView = 82, Effects = new() { Contrast = .35f, Saturation = 1.08f, Vignette = .55f } } },
        });
        // Each pad lies 24 further away and 1 lower than the one before, so the last is at z 120
        // and y -5. Things further back need heights to match.
        for (int i = 0; i < 6; i++)
            scene.Add(At(
                new("Pad") { Components = { new MeshRenderer { Mesh = PadMesh.Build(10, 13, i), Material = StageMaterials.Pad() } } },
                new(0, -i, i * 24)));
        scene.Add(At(HazardTemplates.Laser(14), new(0, 1.6f, 14)));
        var post = new MeshRenderer { Mesh = PadMesh.Build(1, 1, 3), Material = StageMaterials.Pad() };
        // The collider gives the first laser something to meet at the same depth, z 14. The second
        // laser at z 38 has no such post.
        scene.Add(At(new("Post") { Components = { post, new BoxCollider { Size = new(1, 4, 1) } } }, new(2, 1.7f, 14)));
        scene.Add(At(HazardTemplates.Laser(14, new(0, 4, 0)), new(0, .6f, 38)));
        scene.Add(At(HazardTemplates.Blades(2.5f, new(5, 0, 0)), new(-4, 3, 26)));
        scene.Add(At(HazardTemplates.Blades(4), new(6, 2, 62)));
        for (int rank = 0; rank < 3; rank++) scene.Add(At(StageThings.Case(rank), new(rank * 3 - 3, 1.1f, 4)));
    }

    static SceneObject At(SceneObject thing, Vector3 at)
    {
        thing.LocalPosition = at;
        return thing;
    }
}
