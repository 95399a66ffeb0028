/*
 * Builds a scene that shows one platform pattern on a row of ramps or pads. The choice gives
 * pattern, colour and distance, and the pattern's type decides which shapes are laid out and where
 * the camera stands. A local function hangs each mesh into the scene with the same material.
 * PatternCostsRoom builds on this scene and later changes the material on the pieces.
 */
using Brelvo.Game.World;
using Brelvo.Game.World.Meshes;

namespace Brelvo.Rooms;

public sealed class PatternsRoom : Room
{
    public override string About => "patterns:scales/Red/2.5 shows a platform pattern as the player meets it, seen from so far along the way";

    public override void Build(Scene scene)
    {
        // Empty parts are dropped, so a later word needs the ones before it: "/Red" would be read
        // as a pattern, not as a colour.
        string[] words = Choice.Split('/', StringSplitOptions.RemoveEmptyEntries);
        var pattern = PlatformPattern.Of(words.ElementAtOrDefault(0) ?? "scales");
        var color = Enum.Parse<LevelColors>(words.ElementAtOrDefault(1) ?? "Blue");
        float along = float.Parse(words.ElementAtOrDefault(2) ?? "0");
        bool surf = pattern.Type == PlatformType.Surf;
        AddWorld(scene, color);
        // Only the camera moves with the distance: at 20 it stands at Z 16 for ramps and at 12.5
        // for pads.
        scene.Add(new SceneObject("Camera")
        {
            LocalPosition = surf ? new(-5, 3.5f, along - 4) : new(-.5f, 3.6f, along - 7.5f),
            LocalRotation = Compass.Look(surf ? new(.18f, -.22f, 1) : new(.1f, -.3f, 1)),
            Components = { new Camera { FieldOfView = 82, Effects = new() { Contrast = .35f, Saturation = 1.08f, Vignette = .55f } } },
        });
        var material = pattern.Material(color);
        if (surf)
        {
            Add(RampMesh.Build([new(default), new(new(0, -4, 40)), new(new(4, -6, 80)), new(new(12, -6, 130))], 14, 50, 1), new(3, 5, -10));
            Add(RampMesh.Build([new(default), new(new(0, -4, 40)), new(new(-4, -6, 80)), new(new(-12, -6, 130))], 14, 50, 2), new(-19, 2, 6));
            Add(RampMesh.Build([new(default), new(new(0, -4, 60)), new(new(4, -6, 120))], 14, 50, 3), new(2, -6, 160));
        }
        else
        {
            Add(PadMesh.Build(9, 9, 1), default);
            for (int i = 1; i < 12; i++) Add(PadMesh.Build(7, 7, i + 1), new(MathF.Sin(i * 1.7f) * 4, -i * .5f, 3 + i * 15));
            Add(PadMesh.Build(7, 7, 30), new(-10, -1, 9));
            Add(PadMesh.Build(7, 7, 31), new(10, -1, 9));
        }

        void Add(Mesh mesh, Vector3 at) =>
            scene.Add(new SceneObject("Piece")
            {
                LocalPosition = at,
                Components = { new MeshRenderer { Mesh = mesh, Material = material } },
            });
    }
}
