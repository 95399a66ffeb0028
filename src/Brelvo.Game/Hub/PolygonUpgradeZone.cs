namespace Brelvo.Game.Hub;

/// <summary>An upgrade of the hub area that the player can buy.</summary>
public class PolygonUpgradeZone : Component
{
    public string id { get; init; } = "";
}
