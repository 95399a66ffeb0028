using System.Text.Json.Serialization;
using Brelvo.Game.Level.Design;

namespace Brelvo.Game.Gameplay;

/// <summary>Carries a secret. Each strike sends it on to the next surface; struck on its last stop, it runs back past the player.</summary>
public sealed record RobotDesign : Thing
{
    [JsonPropertyName("robot")] public required string Secret { get; init; }
    public int Stops { get; init; } = 3;
    /// <summary>From one stop to the next.</summary>
    public float Seconds { get; init; } = 2;

    public override string Happening => "struck";
    public override bool Can(Deed deed) => deed == Deed.Moves || base.Can(deed);
    public override Thing InHardMode(Func<string, string> hardId) => this with { Secret = hardId(Secret) };

    /// <summary>The same place on each of the next surfaces.</summary>
    public override IEnumerable<Vector3> Path(Surface on, IReadOnlyList<Surface> ahead) =>
        Stops >= 2 && Stops <= ahead.Count
            ? ahead.Take(Stops).Select(s => s.At(At, Across, Up).Point)
            : throw Fault($"there is no way with {Stops} stops from here");

    public override SceneObject Build(Placed at, BuildingSite site) => WaypointsMove.Build(at.Path, Seconds, Secret);
}
