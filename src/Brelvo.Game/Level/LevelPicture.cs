using Brelvo.Game.Level.Stages;
using Brelvo.Game.World;

namespace Brelvo.Game.Level;

/// <summary>
/// Takes the pictures of the levels. Only what can be seen of a stage is set up, on a layer and under a sky of its own, and it is
/// gone again after one frame.
/// </summary>
static class LevelPicture
{
    /// <summary>No other camera sees this layer.</summary>
    public const int Layer = 29;

    const int Width = 964, Height = 560;
    /// <summary>Where the camera stands, seen from something to ride: above it, a little before it and to the right.</summary>
    const float Before = 2, Above = 12, Aside = 12;

    static Dictionary<string, Task<RenderTexture>> _taken = [];
    static Task _last = Task.CompletedTask;

    /// <summary>The picture of the stage in the level's middle; both modes share it. It is taken when it is first asked for, one after the other.</summary>
    public static Task<RenderTexture> Of(LevelInformation level)
    {
        string stage = level.StageReferences[level.StageReferences.Count / 2];
        if (_taken.TryGetValue(stage, out var picture) && !picture.IsFaulted) return picture;
        _last = _taken[stage] = picture = Take(stage, LevelSky.Of(level.LevelNumber), _last);
        return picture;
    }

    static async Task<RenderTexture> Take(string address, LevelSky sky, Task before)
    {
        await Task.WhenAny(before); // whether it went well or not
        await MainThread.NextFrame();
        var build = AssetCatalogue.All.Find<SceneObject>(address) ?? throw new KeyNotFoundException($"There is no template \"{address}\".");
        var stage = build().Get<Stage>()!;
        stage.PreInitialize(LevelMode.Simple);
        var picture = new RenderTexture(Width, Height) { HasSmallSizes = true };
        var world = Look(stage.Object);
        world.SetActive(true);
        var camera = world.Add(Camera(picture, world, SkyLook.Of(sky.Sky), StagePalette.Of(stage.StageColor)));
        world.Add(new SceneObject("Landmarks") { Layer = Layer, Components = { new Landmarks { All = sky.Landmarks, SeenBy = camera.Get<Camera>() } } });
        await RenderTexture.Take(world);
        world.DestroyNow();
        return picture;
    }

    static SceneObject Camera(RenderTexture picture, SceneObject stage, SkyLook sky, StagePalette palette)
    {
        var road = stage.All<MeshRenderer>().Where(r => r.Material?.Shader.Vertex == "surface").Select(r => r.Mesh!.Bounds.Transform(r.Object.World)).ToList();
        // From where the way leads most toward the sun.
        int at = Enumerable.Range(0, Math.Max(road.Count - 2, 1)).MaxBy(i => Ahead(road, i).Z);
        Vector3 ahead = Ahead(road, at), right = Vector3.Cross(Vector3.UnitY, ahead);
        var place = road[at].Center - ahead * (Before + road[at].Radius) + Vector3.UnitY * Above + right * Aside;
        return new("Camera")
        {
            LocalPosition = place,
            LocalRotation = Compass.Look(ahead * .5f + StageSky.Direction with { Y = -.1f } - right * .1f),
            Components =
            {
                new Camera
                {
                    Target = picture, Layers = LayerMask.Only(Layer), Order = -20, FieldOfView = 80, Values = StageSky.Of(sky, palette, place.Y),
                    Effects = new() { Contrast = .35f, Saturation = 1.08f },
                },
            },
        };
    }

    static Vector3 Ahead(List<Sphere> road, int from)
    {
        var way = road[Math.Min(from + 2, road.Count - 1)].Center - road[from].Center;
        return Vector3.Normalize(way with { Y = 0 } + Vector3.UnitZ * .01f);
    }

    /// <summary>A copy of a branch that does nothing but be seen.</summary>
    static SceneObject Look(SceneObject thing)
    {
        var look = new SceneObject(thing.Name)
        {
            Layer = Layer, LocalPosition = thing.LocalPosition, LocalRotation = thing.LocalRotation, LocalScale = thing.LocalScale,
        };
        if (thing.Get<MeshRenderer>() is { } seen) look.Add(new MeshRenderer { Mesh = seen.Mesh, Materials = seen.Materials });
        foreach (var child in thing.Children) if (child.ActiveSelf) look.Add(Look(child));
        return look;
    }
}
