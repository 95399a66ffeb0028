/*
 * Shows a sky over a row of pads, with the landmarks of a level if one is named. The choice is
 * read as sky, colour, level and turn, each of them optional from the end. AddWorld has to come
 * first, because the sky that is changed afterwards is looked up among the things it adds.
 */
using Brelvo.Game.World;
using Brelvo.Game.World.Meshes;

namespace Brelvo.Rooms;

public sealed class SkyRoom : Room
{
    public override string About => "sky:storm/Red shows one of the skies; sky:storm/Red/12/90 the landmarks of level 12 too, turned by 90 degrees";

    public override void Build(Scene scene)
    {
        string[] words = Choice.Split('/', StringSplitOptions.RemoveEmptyEntries);
        var color = Enum.Parse<LevelColors>(words.ElementAtOrDefault(1) ?? "Blue");
        AddWorld(scene, color);
        var level = words.Length > 2 ? LevelSky.Of(int.Parse(words[2])) : null;
        // A first word of a single letter or sign counts as no sky: "-/Blue/12" takes the sky of
        // level 12 itself.
        scene.Children.SelectMany(c => c.All<StageSky>()).First().Look =
            SkyLook.Of(words.ElementAtOrDefault(0) is { Length: > 1 } key ? key : level?.Sky ?? "");
        if (level != null) scene.Add(new SceneObject("Landmarks") { Components = { new Landmarks { All = level.Landmarks } } });
        // The camera is turned, not the landmarks: at 90 degrees the view (.14, .06, 1) becomes
        // (1, .06, -.14), along X.
        float turn = words.Length > 3 ? float.Parse(words[3]) * MathF.PI / 180 : 0;
        scene.Add(new SceneObject("Camera")
        {
            LocalPosition = new(0, 4, -9), LocalRotation = Compass.Look(Vector3.TransformNormal(new(.14f, .06f, 1), Matrix4x4.CreateRotationY(turn))),
            Components = { new Camera { FieldOfView = 82, Effects = new() { Contrast = .35f, Saturation = 1.08f, Vignette = .55f } } },
        });
        scene.Add(new SceneObject("Pad") { Components = { new MeshRenderer { Mesh = PadMesh.Build(9, 9, 1), Material = StageMaterials.Pad() } } });
        for (int i = 1; i < 10; i++)
            scene.Add(new SceneObject("Pad")
            {
                LocalPosition = new(MathF.Sin(i * 1.7f) * 5, -i * .4f, 6 + i * 15),
                Components = { new MeshRenderer { Mesh = PadMesh.Build(6, 6, i + 1), Material = StageMaterials.Pad() } },
            });
    }
}
