/*
 * Sets landmarks on the horizon, either a single one or nearly the whole set in rows, and points a
 * camera at them. Choice holds a name, a sky and a colour in this order, and each may be left out
 * from the end.
 */
using Brelvo.Game.World;
using Brelvo.Game.World.Meshes;

namespace Brelvo.Rooms;

public sealed class LandmarksRoom : Room
{
    public override string About => "all that can stand on a horizon; landmarks:bell one of them; landmarks:bell/dawn/Red under another sky";

    public override void Build(Scene scene)
    {
        string[] words = Choice.Split('/', StringSplitOptions.RemoveEmptyEntries);
        AddWorld(scene, words.Length > 2 ? Enum.Parse<LevelColors>(words[2]) : LevelColors.Blue);
        // The sky is among the scene's children only after AddWorld.
        if (words.Length > 1) scene.Children.SelectMany(c => c.All<StageSky>()).First().Look = SkyLook.Of(words[1]);
        string[] names = words.Length > 0 ? [words[0]] : [.. LandmarkMesh.Names.Where(n => n != "hall")];
        const int columns = 9;
        const float step = 12;
        // Rows of nine are centred on 180, 12 apart: the first column is at (0 - 4) * 12 + 180 =
        // 132, the last at 228. The tenth landmark starts again at 132, with 10 more in the fourth
        // value.
        var all = names.Length == 1
            ? [new(names[0], -30, 26)]
            : names.Select((name, i) => new Landmarks.Landmark(name, (i % columns - columns / 2) * step + 180, 7, i / columns * 10, .5f)).ToArray();
        scene.Add(new SceneObject("Landmarks") { Components = { new Landmarks { All = all } } });
        // A single landmark is seen toward the sky's Direction, the rows with the camera turned
        // half a circle away from it.
        float turn = MathF.Atan2(StageSky.Direction.X, StageSky.Direction.Z) + (names.Length == 1 ? 0 : MathF.PI);
        scene.Add(new SceneObject("Camera")
        {
            LocalPosition = new(0, 500, 0), LocalRotation = Compass.Look(new(MathF.Sin(turn), names.Length == 1 ? .16f : .34f, MathF.Cos(turn))),
            Components = { new Camera { FieldOfView = names.Length == 1 ? 82 : 105, Effects = new() { Contrast = .35f, Saturation = 1.08f, Vignette = .3f } } },
        });
    }
}
