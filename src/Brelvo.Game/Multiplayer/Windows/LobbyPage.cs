using Brelvo.Engine.UI.Windows;

namespace Brelvo.Game.Multiplayer.Windows;

/// <summary>Waiting together: who is here and ready, when it begins, and whose room is seen behind it.</summary>
public sealed class LobbyPage : Page, IWindowView, IClosesFirst
{
    const float RowHeight = 56, Wide = 584;

    readonly Label _level = new() { Style = Theme.Type.Display, HasShadow = true }, _room = new() { Style = Theme.Type.Label };
    readonly Label _count = new() { Style = Theme.Type.Label, Grow = 1 }, _prize = new() { IsNote = true };
    readonly Column _racers = new() { Padding = Theme.Space.X2 };
    readonly Ring _ring = new() { Width = 72, Height = 72, Thickness = 7 };
    readonly Label _left = new() { Style = Theme.Type.Numeral, Place = Anchor.Center }, _state = new() { Style = Theme.Type.Title }, _needed = new() { Tone = Theme.Text.Secondary };
    readonly Rail _ready = new() { Width = 160, Height = 8, Margin = new(0, Theme.Space.X1, 0, 0) };
    readonly Label _looking = new("lobby.room_of") { IsNote = true, TextAlign = Align.Center }, _record = new() { IsNote = true, TextAlign = Align.Center };
    readonly Row _owner = new() { Gap = Theme.Space.X2, Pack = Align.Center }, _head;

    public LobbyPage() : base(Theme.Page.Top + 44)
    {
        (Name, Scrim) = ("Lobby", null);
        _ring.Add(_left);
        Ready = new Button("lobby.get_ready") { Kind = ButtonKind.Primary, Format = ButtonFormat.Large, MinWidth = 180 };
        _head = new Row
        {
            Gap = Theme.Space.X4,
            Children = { _level, new Panel { Height = 36, Radius = Theme.Radius.Control, Children = { new Row { Gap = Theme.Space.X2, Padding = new(Theme.Space.X3, 0, 2, 0), Children = { new Label("lobby.room") { IsNote = true }, _room, Copy } } } } },
        };
        Add(new Layer { Place = Anchor.Top, Width = Theme.Page.Columns(12), Height = 100, Children = { new Column { Place = Anchor.BottomLeft, Margin = new(0, 0, 0, Theme.Space.X3), Children = { new Label("lobby.title") { Style = Theme.Type.Caption, HasShadow = true }, _head } } } });
        Content.Add(
        [
            new Column
            {
                Place = Anchor.TopLeft, Width = Wide, Gap = Theme.Page.Gutter,
                Children =
                {
                    new Panel { Children = { new Column { Children = { new Row { Padding = new(20, 0), Height = 44, Children = { _count, _prize } }, new Divider(), _racers } } } },
                    new Panel { Padding = Theme.Space.X4, Children = { new Row { Gap = Theme.Space.X6, Children = { _ring, new Column { Grow = 1, Gap = 2, Children = { _state, _needed, _ready } }, Ready } } } },
                },
            },
            new Panel
            {
                Place = Anchor.BottomRight, Width = 384, Height = 80,
                Children = { new Row { Padding = new(Theme.Space.X2, 0), Children = { Previous, new Column { Grow = 1, Gap = 1, Children = { _looking, _owner, _record } }, Next } } },
            },
        ]);
        Hints.Add([new KeyHint("lobby.hint_look", Key.Left, Key.Right, Key.PadLeft, Key.PadRight), new KeyHint("lobby.hint_leave", Key.Escape, Key.PadEast)]);
        FirstFocus = Ready;
    }

    public Button Ready { get; }
    public Button Copy { get; } = new() { Kind = ButtonKind.Ghost, Format = ButtonFormat.Small, Icon = "copy" };
    public Button Previous { get; } = new() { Kind = ButtonKind.Ghost, Icon = "chevron-left" };
    public Button Next { get; } = new() { Kind = ButtonKind.Ghost, Icon = "chevron-right" };

    /// <summary>Somebody's room shall be seen.</summary>
    public Action<RacerView>? OnLook { get; set; }
    /// <summary>The player wants to go.</summary>
    public Action? OnLeave { get; set; }

    public void Activate() => ((WindowManager)Parent!).Open(Name);
    public void Disable() => ((WindowManager)Parent!).Back();

    public bool TryClose()
    {
        OnLeave?.Invoke();
        return true;
    }

    /// <param name="room">Empty for a public room.</param>
    /// <param name="places">Likes for the first places.</param>
    public void Open(string level, string room, IEnumerable<int> places)
    {
        (_level.Text, _room.Text) = (level, room);
        _head.Children[1].SetActive(room != "");
        (_prize.Key, _prize.Values) = ("lobby.prize", [string.Join(", ", places)]);
    }

    /// <param name="most">So many can be in a room.</param>
    public void Show(IReadOnlyList<RacerView> racers, int most, RacerView owner)
    {
        (_count.Key, _count.Values) = ("lobby.players", [racers.Count, most]);
        _racers.Refill(racers.Select((racer, i) =>
        {
            var best = racer.Best > 0 ? new Label("lobby.best_today", AbbrevationUtility.Time(racer.Best)) : new Label("lobby.no_best");
            var look = new Button { Kind = ButtonKind.Ghost, Format = ButtonFormat.Small, Icon = "eye", OnClick = () => OnLook?.Invoke(racer) };
            if (racer.IsMe) (look.Fade.Alpha, look.Interactable) = (0, false);
            var row = new RacerRow(racer, i, RowHeight) { Children = { new Band(racer.Color), RacerRow.NameOf(racer, best) } };
            row.Wear(racer);
            row.Children.Add([new Label(racer.IsReady ? "lobby.ready" : "lobby.not_ready") { Style = Theme.Type.Label, Tone = racer.IsReady ? Theme.Status.Success : Theme.Text.Disabled, Width = 84, TextAlign = Align.End }, look]);
            return row;
        }));
        _looking.Key = owner.IsMe ? "lobby.own_room" : "lobby.room_of";
        _owner.Refill(new Band(owner.Color, 18), new Label { Text = owner.Name, Style = Theme.Type.Title });
        if (owner.Best > 0) (_record.Key, _record.Values) = ("lobby.record", [AbbrevationUtility.Time(owner.Best)]); else _record.Key = "lobby.no_best";
    }

    /// <param name="here">So many are in the room.</param>
    /// <param name="waited">Seconds since enough have been ready; nothing while they aren't.</param>
    public void Show(int here, int ready, int needed, float? waited, float all, bool isReady)
    {
        _ring.Value = (waited ?? 0) / all;
        if (waited is { } seconds)
        {
            _left.Write($"{MathF.Max(all - seconds, 0):0.0}");
            (_state.Key, _state.Values) = ("lobby.starts_in", [$"{MathF.Max(all - seconds, 0):0.0}"]);
        }
        else
        {
            _left.Write($"{ready}/{needed}");
            _state.Key = "lobby.waiting";
        }
        (_needed.Key, _needed.Values) = here < needed ? ("lobby.alone", [needed]) : ("lobby.needed", new object[] { ready, needed });
        _ready.SetActive(here >= needed);
        (_ready.Count, _ready.Lit) = (needed, Math.Min(ready, needed));
        Ready.SetActive(!isReady);
    }

    // The room behind stays bright; only where words stand it is darker.
    protected override void Paint(Painter painter)
    {
        Color dark = Theme.Scrim.Page;
        painter.Across(new(0, 0, Size.X * .62f, Size.Y), dark, dark.Fade(0));
        painter.Box(new(0, Size.Y - 200, Size.X, 200), dark.Fade(0), dark);
    }
}
