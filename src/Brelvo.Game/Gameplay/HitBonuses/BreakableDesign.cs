using System.Text.Json.Serialization;
using Brelvo.Game.Level.Design;

namespace Brelvo.Game.Gameplay.HitBonuses;

/// <summary>A thing that only wants to be broken. A locked secret waits for all of them.</summary>
public sealed record BreakableDesign : Thing
{
    [JsonPropertyName("breakable")] public required string Look { get; init; }

    public override string Happening => "struck";

    public override SceneObject Build(Placed at, BuildingSite site) => HitBonusTemplates.Build(this);
}
