using Brelvo.Game.Gameplay.Weapons;
using Brelvo.Game.Level;
using Brelvo.Game.Level.Design;

namespace Brelvo.Bot;

/// <summary>One way through a stage: the road, or a shortcut in place of a part of it.</summary>
sealed record Route(string Name, IReadOnlyList<Track> Tracks, Vector3 Gate)
{
    public const string Road = "road";
    public bool HasKnives { get; init; }

    /// <summary>Whether the air behind a surface is wider, higher or deeper than a plain flight.</summary>
    public bool NeedsHelp(int surface)
    {
        if (surface + 1 >= Tracks.Count) return false;
        Vector3 from = Tracks[surface].Surface.Line[^1], to = Tracks[surface + 1].Surface.Line[0];
        float gap = new Vector2(to.X - from.X, to.Z - from.Z).Length(), fall = from.Y - to.Y;
        return gap > 90 || fall < -6 || fall > 18 && gap < 25;
    }

    /// <summary>All ways through a stage, the plain road first.</summary>
    public static List<Route> Of(string file, int stage, LevelMode mode)
    {
        return Of(CoursePlanner.Plan(LevelFile.Read(file, hard: false).Stages[stage], LevelFile.Read(file, hard: true).Stages[stage])[(int)mode]);
    }

    public static List<Route> Of(StagePlan plan)
    {
        List<Route> routes = [Way(Road, plan.Road)];
        foreach (var side in plan.SideRoads.Where(s => !s.IsTwin))
            routes.Add(Way("shortcut", [.. plan.Road[..side.After], .. side.Surfaces, .. plan.Road[(side.After + side.Skips)..]]));
        return routes;

        Track Ride(Surface surface)
        {
            var track = new Track(surface, plan.Things);
            if (plan.SideRoads.Find(r => r.IsTwin && r.After <= plan.Road.IndexOf(surface) && plan.Road.IndexOf(surface) < r.After + r.Skips) is { } row)
                track.Twin = new(row.Surfaces[plan.Road.IndexOf(surface) - row.After], plan.Things) { Twin = track };
            return track;
        }

        Route Way(string name, IEnumerable<Surface> surfaces) =>
            new(name, [.. surfaces.Select(Ride)], plan.Gate.Position) { HasKnives = plan.Things.Any(t => t.What is KnifeDesign) };
    }
}
