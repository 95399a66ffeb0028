/*
 * Turns events of the run into hub windows. While enabled it remembers the polygon that was last
 * initialized and the time of the last teleport, and opens the teleporter window, the winter
 * rewards or a one-time welcome through RunWindows. The teleport time keeps an arrival from
 * opening the teleporter window again.
 */
using Brelvo.Game.Gameplay;
using Brelvo.Game.Hub.Managers;
using Brelvo.Game.Hub.Zones;
using Brelvo.Game.Level;

namespace Brelvo.Game.Hub.Windows;

/// <summary>Opens the harbour's windows when the player runs into what they belong to.</summary>
public sealed class PolygonUI : Component
{
    const string VisitPolygonTutorial = "visit_polygon";
    /// <summary>Whoever has just arrived isn't asked again.</summary>
    const double AfterTeleport = 1;

    Polygon? _polygon;
    /// <summary>
    /// Starting from the lowest number makes the first entry count as long after any teleport.
    /// </summary>
    double _lastTeleporterUseTime = double.MinValue;

    protected override void OnEnable()
    {
        Listen(Polygon.OnPolygonInitialized, polygon => _polygon = polygon);
        Listen(GameEventsManager.OnTeleporterZoneEnter, ShowTeleporterWindow);
        Listen(GameEventsManager.OnSpecialTriggerEnter, ShowSeasonRewardWindow);
        Listen(GameEventsManager.OnCollectTeleportToCustomPoint, _ => _lastTeleporterUseTime = Clock.RealNow);
        Listen(GameEventsManager.OnLevelDataInitialized, ShowFirstVisitHint);
    }

    void ShowTeleporterWindow(ZoneTeleporter teleporter)
    {
        // Arriving inside another teleporter zone .4 seconds after the jump opens nothing;
        // entering one after 1.5 seconds does. Without a living polygon that has the manager
        // nothing opens either.
        if (Clock.RealNow - _lastTeleporterUseTime > AfterTeleport && _polygon.OrNone()?.Get<PolygonTeleportManager>() is { } manager)
            RunWindows.Instance!.Open(new WindowPolygonTeleporter(manager, teleporter));
    }

    void ShowSeasonRewardWindow(SpecialTrigger trigger)
    {
        if (trigger.TriggerName == WindowWinterSeasonRewards.Trigger) RunWindows.Instance!.Open(new WindowWinterSeasonRewards());
    }

    static void ShowFirstVisitHint(LevelGameData run)
    {
        if (!run.GetLevelInformation().IsHub || SaveManager.TUTORIALS_COMPLETED.Contains(VisitPolygonTutorial)) return;
        var window = new SimpleWindowGameObject("hub.welcome")
        {
            Content = { new Label("hub.welcome_text") { Style = Theme.Type.Lead } },
            Footer = { new Spacer() },
            Button1 = "tutorial.understood",
        };
        // The hint counts as seen only when it is closed. OnBack must be set before
        // RunWindows.Open, which wraps the handler it finds there to add the closing sound.
        window.OnBack = () => { SaveManager.TUTORIALS_COMPLETED.Add(VisitPolygonTutorial); window.Close(); };
        window.OnClickButton1.Add(window.InvokeButtonBack);
        RunWindows.Instance!.Open(window);
    }
}
