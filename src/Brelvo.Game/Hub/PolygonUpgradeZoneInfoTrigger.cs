using Brelvo.Game.Gameplay;

namespace Brelvo.Game.Hub;

/// <summary>The sign of an upgrade: whoever steps on it is shown what can be bought.</summary>
public class PolygonUpgradeZoneInfoTrigger : Component, IZone
{
    public PolygonUpgradeZone? UpgradeZone { get; init; }

    public void Enter() => Interact();

    public void Interact()
    {
        if (UpgradeZone == null) Log.Error("No upgrade zone!");
        else GameEventsManager.UpgradeZoneTriggerEnter(UpgradeZone);
    }
}
