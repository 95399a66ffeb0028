using Brelvo.Game.Level;
using Brelvo.Game.Level.Design;

namespace Brelvo.Bot;

/// <summary>One way through a stage: the road, or a shortcut in place of a part of it.</summary>
sealed record Route(string Name, IReadOnlyList<Track> Tracks, Vector3 Gate)
{
    public const string Road = "road";

    /// <summary>All ways through a stage, the plain road first.</summary>
    public static List<Route> Of(string file, int stage, LevelMode mode)
    {
        var plan = CoursePlanner.Plan(LevelFile.Read(file, hard: false).Stages[stage], LevelFile.Read(file, hard: true).Stages[stage])[(int)mode];
        List<Route> routes = [Way(Road, plan.Road)];
        foreach (var side in plan.SideRoads) routes.Add(Way("shortcut", [.. plan.Road[..side.After], .. side.Surfaces, .. plan.Road[(side.After + side.Skips)..]]));
        return routes;

        Route Way(string name, IEnumerable<Surface> surfaces) => new(name, [.. surfaces.Select(s => new Track(s, plan.Things))], plan.Gate.Position);
    }
}
