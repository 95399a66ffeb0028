using Brelvo.Game.Level.Design;
using Brelvo.Game.World.Meshes;

namespace Brelvo.Game.Hub;

/// <summary>Where everything of the harbour lies.</summary>
public static class HubPlan
{
    public const string File = $"levels/{LevelCatalogue.HubFile}.jsonc";
    /// <summary>The island behind everybody's back.</summary>
    public const string Lee = "lee";

    static StagePlan? _plan;

    public static StagePlan Stage => _plan ??= CoursePlanner.Plan(LevelFile.Read(File, hard: false).Stages[0])[0];

    public static IEnumerable<Surface> Islands => Stage.Road.Where(s => s.Name != null);

    /// <summary>It is run against the clock, and only its gate leads there.</summary>
    public static bool IsCourse(Way way) => way.Surfaces[0].With?.StartsWith("parkour") == true;

    /// <summary>From metres to the right of the quay's southern edge, above it and toward the lookout.</summary>
    public static Vector3 FromQuay(Vector3 place) => Stage.Island("quay").Line[0] + place;

    public static Placed Upgrade(string id) => Stage.Things.Find(t => t.What is Upgrade upgrade && upgrade.Id == id);
    public static IEnumerable<(Spot What, Vector3 Place)> Spots => Stage.Things.Where(t => t.What is Spot).Select(t => ((Spot)t.What, t.Position));

    /// <summary>Whether somebody stands there, or is about to.</summary>
    public static bool Carries(this Surface island, Vector3 place)
    {
        var along = island.Line[1] - island.Line[0];
        float
            length = along.Length(),
            x = MathF.Abs(Vector3.Dot(place - island.Middle, Compass.Right(Compass.Of(along)))) / (island.Width / 2),
            z = MathF.Abs(Vector3.Dot(place - island.Middle, along)) / (length * length / 2);
        return place.Y - island.Line[0].Y is > 0 and < 2 && MathF.Max(MathF.Max(x, z), (x + z) / (2 - 2 * IslandMesh.Cut)) < 1;
    }

    /// <summary>A point to set the player on. Such points look across the way.</summary>
    public static SceneObject StandingPoint(string name, Vector3 place, float heading) =>
        new(name) { LocalPosition = place + Vector3.UnitY * 1.2f, LocalRotation = Compass.Look(Compass.Ahead(heading - 90)) };
}
