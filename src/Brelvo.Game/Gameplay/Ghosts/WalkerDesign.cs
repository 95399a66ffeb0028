using System.Text.Json.Serialization;
using Brelvo.Game.Level.Design;

namespace Brelvo.Game.Gameplay.Ghosts;

/// <summary>Walks so many metres along its surface and back.</summary>
public sealed record WalkerDesign : Thing
{
    const int Steps = 8;

    [JsonPropertyName("walker")] public required float Way { get; init; }
    public float Seconds { get; init; } = 8;
    /// <summary>Made of the same stuff as obstacles: no strike ends it, and to touch it is to lose.</summary>
    public bool Deadly { get; init; }

    public override string Happening => Deadly ? "" : "struck";
    public override Vector3 Other(Surface on) => on.At(At + Way / on.Span, Across, Up).Point;

    /// <summary>A watchman follows the bends of his surface.</summary>
    public override IEnumerable<Vector3> Path(Surface on, IReadOnlyList<Surface> ahead) =>
        Deadly ? [] : Enumerable.Range(0, Steps + 1).Select(i => on.At(At + Way / on.Span * i / Steps, Across, Up).Point);

    public override SceneObject Build(Placed at, BuildingSite site) =>
        Deadly ? GhostTemplates.Obstacle(at.Other - at.Position, Seconds) : GhostTemplates.Enemy(at.Path, Seconds, Up);
}
