/*
 * Lists the teleporters of the polygon and lets the player travel or choose where his next visit
 * begins. UpdateView builds a row for each zone from its state and the saved start id, and runs
 * again after a new start is chosen. Travelling and plain closing both go through Teleport, which
 * raises the teleport event and then closes the window.
 */
using Brelvo.Game.Hub.Managers;
using Brelvo.Game.Hub.Zones;

namespace Brelvo.Game.Hub.Windows;

/// <summary>The other places to go to. A star says where the next visit begins.</summary>
public sealed class WindowPolygonTeleporter : Window
{
    readonly PolygonTeleportManager _manager;
    readonly ZoneTeleporter _current;
    readonly Column _places = new() { Gap = Theme.Space.X1 };

    /// <summary>Whoever only closes it steps out before the teleporter he stands in.</summary>
    public WindowPolygonTeleporter(PolygonTeleportManager manager, ZoneTeleporter current) : base("hub.teleporter")
    {
        (_manager, _current, Extent, OnBack) = (manager, current, Theme.Size.WindowMedium, () => Teleport(current));
        Content.Add(_places);
        UpdateView();
    }

    void UpdateView() => _places.Refill(_manager.ZoneTeleporters.Select(Entry));

    Panel Entry(ZoneTeleporter zone)
    {
        // The start is known by the saved id, and the current place by being the very zone that
        // the window was opened for.
        bool isOpen = zone.IsUnlocked, isHere = zone == _current, isStart = SavePolygonValues.SPAWN_POINT_ID == zone.GetID;
        // Pressable only on an open place that isn't the start yet, so SetSpawnPoint is never
        // called from here without a change.
        var star = new Button
        {
            Kind = ButtonKind.Ghost, Icon = isStart ? "star-full" : "star", Hint = "hub.begin_here", Interactable = isOpen && !isStart,
            OnClick = () => SetSpawnPoint(zone),
        };
        var go = new Button(isHere ? "hub.stay" : "hub.go") { MinWidth = 112, Interactable = isOpen, OnClick = () => Teleport(zone) };
        // The first open place other than this one gets the focus; ??= keeps later rows from
        // taking it.
        if (!isHere && isOpen) FirstFocus ??= go;
        // Only the first that fits is told: a start that he stands in reads as "here", and its
        // full star still shows the rest. An open place that is neither has no second line; a
        // locked one names what it needs.
        var about = isHere ? new Label("hub.here") : isStart ? new Label("hub.begins") : isOpen ? null : new Label("hub.needs", zone.Info.Place);
        var words = new Column
        {
            Grow = 1,
            Children = { new Label { Text = zone.Info.Name, Style = Theme.Type.Label, Tone = isOpen ? null : Theme.Text.Disabled } },
        };
        if (about != null) { (about.Style, about.Tone) = (Theme.Type.Caption, Theme.Text.Secondary); words.Add(about); }
        return new()
        {
            Surface = Theme.Surface.Card, Border = isHere ? Theme.Accent.Base : Color.Clear,
            Radius = Theme.Radius.Control, Padding = new(Theme.Space.X4, Theme.Space.X2),
            Children =
            {
                new Row
                {
                    Gap = Theme.Space.X3,
                    Children =
                    {
                        new Icon(isOpen ? "portal" : "lock") { Tone = isHere ? Theme.Accent.Base : Theme.Text.Secondary },
                        words,
                        star,
                        go,
                    },
                },
            },
        };
    }

    void Teleport(ZoneTeleporter zone)
    {
        // Raised for staying as well. PolygonUI notes the time of this event, and so doesn't open
        // the window again right after he is set down in a zone.
        GameEventsManager.CollectTeleportToCustomPoint(zone.SpawnPoint);
        Sounds.Play("Use teleporter");
        Close();
    }

    void SetSpawnPoint(ZoneTeleporter zone)
    {
        SoundPlayer.InstanceOrNone?.PlayInterfaceClick4();
        // The id is written first: the save has to contain it, and UpdateView compares with it to
        // place the full star.
        SavePolygonValues.SPAWN_POINT_ID = zone.GetID;
        _manager.UpdateSpawnPoint();
        SaveManager.SaveAllDatas();
        UpdateView();
    }
}
