using System.Text.Json.Serialization;
using Brelvo.Game.Level.Design;

namespace Brelvo.Game.Gameplay.Energy;

/// <summary>Where the player arrives who uses a knife of energy.</summary>
public sealed record RiftDesign : Thing
{
    [JsonPropertyName("rift")] public required float Size { get; init; }

    public override SceneObject Build(Placed at, BuildingSite site) => EnergyTeleportator.Build(Size, site.AddStandingPoint("Rift", at.Position, at.Heading));
}
