/*
 * Tells the game which special zone the player has run into. EnterZone picks a branch by the tag
 * and then needs the matching component on the object; only with both does it write to the log and
 * raise an event or call the zone's Interact.
 */
using Brelvo.Game.Gameplay;
using Brelvo.Game.Hub;

namespace Brelvo.Game.Player;

/// <summary>The zones that do something when the player runs into them.</summary>
public sealed partial class PlayerTrigger
{
    static void EnterZone(string tag, SceneObject zone)
    {
        // When the tag fits but the component is absent, no later tag fits either, and nothing
        // happens.
        if (tag == SpecialTrigger && zone.TryGet(out SpecialTrigger? lesson))
        {
            DebugLog.Write("Special trigger activated: " + lesson.TriggerName);
            // The lesson's own listeners hear of it before the game-wide ones.
            lesson.OnActivate.Raise();
            GameEventsManager.SpecialTriggerEnter(lesson);
        }
        else if (tag == UpgradeTrigger && zone.TryGet(out PolygonUpgradeZone? upgrade))
        {
            DebugLog.Write("Upgrade zone trigger activated: " + upgrade.id);
            GameEventsManager.UpgradeZoneTriggerEnter(upgrade);
        }
        else if (tag == ZoneInfo && zone.TryGet(out PolygonUpgradeZoneInfoTrigger? info))
        {
            DebugLog.Write("Upgrade zone trigger activated: " + zone.Name);
            info.Interact();
        }
        else if (tag == Teleporter && zone.TryGet(out ZoneTeleporter? teleporter))
        {
            DebugLog.Write("Upgrade zone trigger activated: " + zone.Name);
            GameEventsManager.TeleporterZoneEnter(teleporter);
        }
    }
}
