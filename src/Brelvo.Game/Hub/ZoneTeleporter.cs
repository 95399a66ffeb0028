using Brelvo.Game.Gameplay;

namespace Brelvo.Game.Hub;

/// <summary>A place of the hub area to teleport from and to.</summary>
public class ZoneTeleporter : Component, IZone
{
    public void Enter() => GameEventsManager.TeleporterZoneEnter(this);
}
