/*
 * Places a money case of the designed kind, in the mode of the site being built, and turns down
 * every deed asked of it.
 */
using System.Text.Json.Serialization;
using Brelvo.Game.Level.Design;
using Brelvo.Game.World;

namespace Brelvo.Game.Gameplay.MoneyCases;

/// <summary>A money case. Each mode has its own.</summary>
public sealed record CaseDesign : Thing
{
    [JsonPropertyName("case")] public required MoneyCaseType Kind { get; init; }

    public override SceneObject Build(Placed at, BuildingSite site) => new() { Components = { new MoneyCase(Kind, site.Mode) } };
    public override bool Can(Deed deed) => false;
}
