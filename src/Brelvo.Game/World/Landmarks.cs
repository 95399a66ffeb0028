using Brelvo.Game.World.Meshes;

namespace Brelvo.Game.World;

/// <summary>
/// Large things so far away that nobody ever comes nearer. They stay where they are seen, like the eclipse, and give a
/// level its face. All of them are one mesh.
/// </summary>
public sealed class Landmarks : Component
{
    /// <summary>In degrees.</summary>
    /// <param name="What">A name from <see cref="LandmarkMesh"/>.</param>
    /// <param name="Turn">To the right of the eclipse.</param>
    /// <param name="Size">How high it looks.</param>
    /// <param name="Up">How far its foot is above the horizon.</param>
    /// <param name="Away">1 at the edge of what can be seen, less for nearer and clearer ones.</param>
    /// <param name="Look">Turned around itself.</param>
    public sealed record Landmark(string What, float Turn, float Size, float Up = -1.5f, float Away = 1, int Seed = 1, float Look = 0);

    /// <summary>The farthest that is drawn, as a share of the drawing distance, and how much of it the haze takes.</summary>
    const float Reach = .8f, Haze = .95f;

    /// <summary>In the sky of one level.</summary>
    public required IReadOnlyList<Landmark> All { get; init; }

    /// <summary>Who sees them; the player unless said otherwise.</summary>
    public Camera? SeenBy { get; init; }

    readonly Material _stone = new(new("stone")) { Name = "Landmarks" };

    protected override void OnAwake()
    {
        if (All.Count > 0) Object.Add(new MeshRenderer { Mesh = MeshBuilder.Build(m => { foreach (var one in All) Add(m, one); }), Material = _stone });
    }

    static void Add(MeshBuilder mesh, Landmark one)
    {
        float degree = MathF.PI / 180, size = one.What == "hall" ? one.Away : MathF.Tan(one.Size * degree) * one.Away;
        var place = one.What == "hall" ? default : Matrix4x4.CreateTranslation(0, MathF.Tan(one.Up * degree) * one.Away, one.Away).Translation;
        float sun = MathF.Atan2(StageSky.Direction.X, StageSky.Direction.Z);
        mesh.Within(
            Matrix4x4.CreateScale(size) * Matrix4x4.CreateRotationY(one.Look * degree) * Matrix4x4.CreateTranslation(place)
                * Matrix4x4.CreateRotationY(sun + one.Turn * degree),
            m => LandmarkMesh.Add(m, one.What, one.Seed));
    }

    protected override void OnEnable() => Follow();
    protected override void OnLateUpdate() => Follow(); // after the player's eyes have moved

    void Follow()
    {
        if ((SeenBy ?? Camera.Main) is not { } camera) return;
        float far = camera.Far * Reach;
        _stone.Set("hazePerMetre", Haze / far);
        Object.LocalScale = new(far);
        Object.Position = camera.View.Eye;
    }
}
