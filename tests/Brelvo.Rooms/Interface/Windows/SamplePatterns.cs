using Brelvo.Game.Cases.Windows;
using Brelvo.Game.World;
using Brelvo.Game.World.Meshes;

namespace Brelvo.Rooms.Interface.Windows;

/// <summary>Pictures of the platform patterns, taken from real ramps and pads far away from everything.</summary>
static class SamplePatterns
{
    static readonly Dictionary<string, RenderTexture> Pictures = [];

    public static List<PatternView> All(PlatformType type) => [.. PlatformPattern.All.Where(p => p.Type == type).OrderByDescending(p => p.Rarity)
        .Select((p, i) => new PatternView(p.Name, p.Rarity, Picture(p, LevelColors.LightBlue, 200, 200), i > 6 ? 3 : 1, i == 3, i == 3))];

    public static RenderTexture Picture(PlatformPattern pattern, LevelColors colour, int width, int height)
    {
        string name = $"{pattern.Key} {colour} {width}";
        if (Pictures.TryGetValue(name, out var taken)) return taken;
        var picture = Pictures[name] = new RenderTexture(width, height);
        bool surf = pattern.Type == PlatformType.Surf, isSwatch = width == height;
        var camera = new Camera { Target = picture, FieldOfView = isSwatch ? 50 : 74, Effects = isSwatch ? null : new() { Contrast = .35f, Saturation = 1.08f }, Order = -20 };
        // A small picture shows nothing but the face itself.
        var (eye, look) = isSwatch ? surf ? (new Vector3(-12.5f, 3.4f, 0), new Vector3(.766f, -.643f, 0)) : (new(0, 8.5f, 0), new(0, -1, .02f))
            : surf ? (new Vector3(-5, 3.5f, -4), new Vector3(.18f, -.22f, 1)) : (new(-.5f, 4.6f, -8.5f), new(.06f, -.42f, 1));
        var stand = new SceneObject("Pattern picture")
        {
            LocalPosition = new(5000 + 900 * Pictures.Count, 0, 0),
            Children = { new SceneObject("Eye") { LocalPosition = eye, LocalRotation = SceneObject.Toward(Vector3.Normalize(look)), Components = { camera } } },
        };
        var material = pattern.Material(colour);
        if (isSwatch) Add(surf ? RampMesh.Build([new(new(0, 0, -40)), new(default), new(new(0, 0, 40))], 14, 50, 1) : PadMesh.Build(14, 14, 1), default);
        else if (surf)
        {
            Add(RampMesh.Build([new(default), new(new(0, -4, 40)), new(new(4, -6, 80)), new(new(12, -6, 130))], 14, 50, 1), new(3, 5, -10));
            Add(RampMesh.Build([new(default), new(new(0, -4, 40)), new(new(-4, -6, 80)), new(new(-12, -6, 130))], 14, 50, 2), new(-19, 2, 6));
        }
        else for (int i = 0; i < 8; i++) Add(PadMesh.Build(i == 0 ? 9 : 7, i == 0 ? 9 : 7, i + 1), new(MathF.Sin(i * 1.7f) * 4, -i * .5f, i * 15));
        Scenes.Current.Add(stand);
        stand.Add(new SceneObject { Components = { new WhileActive(life => life.Run(async _ => { await MainThread.RealSeconds(3); await MainThread.Until(() => !PatternTexture.IsBeingPainted); await MainThread.RealSeconds(1); stand.Destroy(); })) } });
        return picture;

        void Add(Mesh mesh, Vector3 at) => stand.Add(new SceneObject("Piece") { LocalPosition = at, Components = { new MeshRenderer { Mesh = mesh, Material = material } } });
    }
}
