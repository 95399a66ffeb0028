/*
 * Puts one or more of each kind of stage part before a camera that stands still, so that their
 * looks can be judged together. Build places cases, ramps, pads, hazards and a gate by fixed
 * formulas, with Piece wrapping a bare mesh and At setting the place. The drifting rocks are one
 * renderer with a list of places instead of an object for each.
 */
using Brelvo.Game.Gameplay.Hazards;
using Brelvo.Game.World;
using Brelvo.Game.World.Meshes;

namespace Brelvo.Rooms;

public sealed class StageLookRoom : Room
{
    public override string About => "everything that a stage is made of, without any game";

    public override void Build(Scene scene)
    {
        AddWorld(scene, LevelColors.Blue);
        scene.Add(new SceneObject("Camera")
        {
            LocalPosition = new(-1.4f, 4.6f, -9.5f), LocalRotation = Compass.Look(new(0.14f, -0.1f, 1)),
            Components = { new Camera { FieldOfView = 82, Effects = new() { Contrast = 0.35f, Saturation = 1.08f, Vignette = 0.55f } } },
        });

        scene.Add(Piece(PadMesh.Build(13, 15, 0), StageMaterials.Pad(), Vector3.Zero));
        for (int rank = 0; rank < 3; rank++) scene.Add(At(StageThings.Case(rank), new(rank * 2.7f - 3.2f, 1.1f, 4.5f)));
        // The ramps take turns at X -22 and -13, each 4 lower and 75 farther; as a ramp is 65
        // long, 10 units stay open between them.
        for (int i = 0; i < 4; i++)
            scene.Add(Piece(RampMesh.Build([new(default), new(new(0, -5, 20)), new(new(2, -7, 40)), new(new(6, -6, 65))], 9, 50, i),
                StageMaterials.Ramp(), new(-22 + i % 2 * 9, 3 - i * 4, 20 + i * 75)));
        for (int i = 0; i < 12; i++)
            scene.Add(Piece(PadMesh.Build(5, 6, i, (PadMark)(i % 3)), StageMaterials.Pad(), new(9 + MathF.Sin(i) * 3, -1 - i * 0.2f, 14 + i * 11)));
        scene.Add(At(HazardTemplates.Laser(15), new(9, 0.6f, 36)));
        scene.Add(At(StageThings.Cross(4.5f), new(11, 3, 58)));
        scene.Add(At(StageThings.Gate(7, LevelColors.Red), new(4, 4, 150)));
        scene.Add(Piece(HazardMesh.BuildBlock(new(3, 7, 4)), StageMaterials.Thing, new(-6, 2, 30)));

        var rocks = new InstancedRenderer { Mesh = MeshBuilder.Build(m => RockMesh.Add(m, 5)), Material = StageMaterials.DriftingRock };
        // The fixed seed gives the same rocks in each run. Each rock draws five numbers in order,
        // so one more draw would move all that follow.
        var random = new Random(9);
        // Turned, then scaled, then moved, so the scale does not stretch the distance. The product
        // of two random numbers favours small rocks: sizes run from 5 to 27, with a mean of 10.5.
        for (int i = 0; i < 40; i++)
            rocks.Places.Add(Matrix4x4.CreateFromYawPitchRoll(i, i * 2, i) * Matrix4x4.CreateScale(5 + 22 * random.NextSingle() * random.NextSingle())
                * Matrix4x4.CreateTranslation(random.NextSingle() * 900 - 450, 60 + random.NextSingle() * 260, random.NextSingle() * 1800 - 60));
        scene.Add(new SceneObject("Rocks") { Components = { rocks } });
    }

    static SceneObject Piece(Mesh mesh, Material material, Vector3 at) => At(
        new("Piece") { Components = { new MeshRenderer { Mesh = mesh, Material = material } } },
        at);

    static SceneObject At(SceneObject thing, Vector3 at)
    {
        thing.LocalPosition = at;
        return thing;
    }
}
