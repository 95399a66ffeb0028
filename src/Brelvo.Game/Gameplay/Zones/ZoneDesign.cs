using System.Text.Json.Serialization;
using Brelvo.Game.Level.Design;

namespace Brelvo.Game.Gameplay.Zones;

/// <summary>One ring of a timed run. The rings of a run follow each other as in the file; the first one starts the clock.</summary>
public sealed record ZoneDesign : Thing
{
    [JsonPropertyName("zone")] public required string Run { get; init; }
    public float Seconds { get; init; } = 25;
    /// <summary>Who is too late stands before the first ring again. On a road that goes on without the rings that would only annoy.</summary>
    public bool Back { get; init; }
    public float Size { get; init; } = 14;

    public override string Called => Run;
    public override string Happening => "done";
    public override Vector3 Other(Surface on) => on.At(At - (Size / 2 + 9) / on.Span, Across, 1.2f).Point;

    public override SceneObject Build(Placed at, BuildingSite site) => TemporaryZone.Build(Size);

    /// <summary>The first ring holds the run together and says how long it may take.</summary>
    public override void Join(SceneObject built, BuildingSite site)
    {
        BuildingSite.Standing[] rings = [.. site.Things.Where(t => t.What is ZoneDesign zone && zone.Run == Run)];
        if (rings[0].Object != built) return;
        var start = BuildingSite.StandingPoint("Start", rings[0].At.Other, rings[0].At.Heading);
        TemporaryZone[] zones = [.. rings.Select(ring => ring.Object.Get<TemporaryZone>()!)];
        var run = site.Under.Add(new SceneObject(Run)
        {
            Components = { new TemporaryZones { Zones = zones, Timer = Seconds, StartSpawnPoint = Back ? start : null } },
            Children = { start },
        });
        foreach (var zone in zones) run.Add(zone.Object);
    }

    public override SceneObject Actor(SceneObject built) => built.Parent!;
}
