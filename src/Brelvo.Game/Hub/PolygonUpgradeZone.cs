using Brelvo.Game.Gameplay;

namespace Brelvo.Game.Hub;

/// <summary>An upgrade of the hub area that the player can buy.</summary>
public class PolygonUpgradeZone : Component, IZone
{
    public string id { get; init; } = "";

    public void Enter() => GameEventsManager.UpgradeZoneTriggerEnter(this);
}
