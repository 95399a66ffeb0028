/*
 * Adds the hub's signals to GameEventsManager, each as a static event with a method that raises
 * it.
 */
using Brelvo.Game.Hub;
using Brelvo.Game.Hub.Zones;

namespace Brelvo.Game.Core;

/// <summary>The zones of the hub.</summary>
public static partial class GameEventsManager
{
    public static readonly GameEvent<PolygonUpgradeZone> OnUpgradeZoneTriggerEnter = new();
    public static void UpgradeZoneTriggerEnter(PolygonUpgradeZone zone) => OnUpgradeZoneTriggerEnter.Raise(zone);
    public static readonly GameEvent<ZoneTeleporter> OnTeleporterZoneEnter = new();
    public static void TeleporterZoneEnter(ZoneTeleporter teleporter) => OnTeleporterZoneEnter.Raise(teleporter);
    /// <summary>
    /// The inventory of borrowed knives listens to this and empties itself, so a run against the
    /// clock starts without them.
    /// </summary>
    public static readonly GameEvent OnStartPolygonRunChallenge = new();
    public static void StartPolygonRunChallenge() => OnStartPolygonRunChallenge.Raise();
}
