/*
 * Shows the waiting room before a race; the rules of the race are decided by its caller. Open
 * names level and room and puts the page back into its entering state, after which the caller
 * feeds it through the Show overloads, Look and ShowPing. The list of racers has to be shown
 * before the state of a single one, since that one is found by its position among the rows. Show
 * with a LobbyMoment picks the visible parts, the ring's text and the focus. The player's wishes
 * go out through OnLook, OnLeave and the public buttons.
 */
using Brelvo.Game.Items;

namespace Brelvo.Game.Multiplayer.Windows;

/// <summary>How near the race is.</summary>
/// <param name="Here">So many are in the room; nobody while it is being entered.</param>
/// <param name="StartsIn">Seconds; nothing while too few are there.</param>
/// <param name="HasBegun">Whoever gets ready now is in it at once.</param>
/// <param name="Left">Seconds of the race that the others run; nothing when they wait too, or only run meanwhile.</param>
public readonly record struct LobbyMoment(
    int Here, int Ready, int Needed, bool IsReady = false, float? StartsIn = null, bool HasBegun = false, int? Left = null);

/// <summary>Waiting together: who is here and ready, when it begins, and whose room is seen behind it.</summary>
public sealed class LobbyPage : Page, IWindowView, IClosesFirst, IShortcuts
{
    const float Wide = 584;

    readonly Label _level = new() { Style = Theme.Type.Display, HasShadow = true }, _room = new() { Style = Theme.Type.Label };
    readonly Label _count = new() { Style = Theme.Type.Label, Grow = 1 }, _prize = new() { IsNote = true };
    readonly Column _racers = new() { Padding = Theme.Space.X2 };
    readonly Ring _ring = new() { Width = 72, Height = 72, Thickness = 7 };
    readonly Label _left = new() { Style = Theme.Type.Numeral, Place = Anchor.Center };
    readonly Label _state = new() { Style = Theme.Type.Title }, _needed = new() { Tone = Theme.Text.Secondary };
    readonly Rail _ready = new() { Width = 160, Height = 8, Margin = new(0, Theme.Space.X1, 0, 0) };
    readonly Label _looking = new("lobby.room_of") { IsNote = true, TextAlign = Align.Center }, _record = new() { IsNote = true, TextAlign = Align.Center };
    readonly Label _come = new() { Tone = Theme.Text.Secondary }, _connection = new() { IsNote = true };
    readonly Row _owner = new() { Gap = Theme.Space.X2, Pack = Align.Center }, _head;
    readonly Layer _knifeBuff = new(), _handsBuff = new();
    /// <summary>
    /// Kept as fields because the moment switches them on and off, while the constructor builds
    /// them in the middle of the tree.
    /// </summary>
    readonly Panel _list, _alone, _whose;
    readonly KeyHint _turn = new("lobby.hint_look", Key.Q, Key.E, Key.PadLeftShoulder, Key.PadRightShoulder);
    /// <summary>
    /// The moment shown last. It is null until the first one, so even an empty LobbyMoment differs
    /// from it and is drawn.
    /// </summary>
    LobbyMoment? _moment;

    public LobbyPage() : base(Theme.Page.Top + 44)
    {
        (Name, Scrim) = ("Lobby", null);
        _ring.Add(_left);
        Ready = new Button("lobby.get_ready") { Kind = ButtonKind.Primary, Format = ButtonFormat.Large, MinWidth = 180 };
        // Invitation is handed over as a method, not as a text, because level and room are unknown
        // until Open.
        Copy = new CopyButton { Kind = ButtonKind.Ghost, Format = ButtonFormat.Small, Hint = "lobby.copy", What = Invitation };
        Invite = new CopyButton("lobby.copy") { What = Invitation };
        // Open reaches the room's panel as Children[1] of this row, so the level has to stay first
        // and the panel second.
        _head = new Row
        {
            Gap = Theme.Space.X4,
            Children =
            {
                _level,
                new Panel
                {
                    Height = 36, Radius = Theme.Radius.Control,
                    Children =
                    {
                        new Row
                        {
                            Gap = Theme.Space.X2, Padding = new(Theme.Space.X3, 0, 2, 0),
                            Children = { new Label("lobby.room") { IsNote = true }, _room, Copy },
                        },
                    },
                },
            },
        };
        var title = new Column
        {
            Place = Anchor.BottomLeft, Margin = new(0, 0, 0, Theme.Space.X3),
            Children = { new Label("lobby.title") { Style = Theme.Type.Caption, HasShadow = true }, _head },
        };
        Add(new Layer { Place = Anchor.Top, Width = Theme.Page.Columns(12), Height = 100, Children = { title } });
        Content.Add(
        [
            new Column
            {
                Place = Anchor.TopLeft, Width = Wide, Gap = Theme.Page.Gutter,
                Children =
                {
                    (_list = new Panel
                    {
                        Children =
                        {
                            new Column { Children = { new Row { Padding = new(20, 0), Height = 44, Children = { _count, _prize } }, new Divider(), _racers } },
                        },
                    }),
                    new Panel
                    {
                        Padding = Theme.Space.X4,
                        Children =
                        {
                            new Row
                            {
                                Gap = Theme.Space.X6, MinHeight = 72,
                                Children = { _ring, new Column { Grow = 1, Gap = 2, Children = { _state, _needed, _ready } }, Ready },
                            },
                        },
                    },
                    (_alone = new Panel
                    {
                        Padding = Theme.Space.X4,
                        Children =
                        {
                            new Column
                            {
                                Gap = Theme.Space.X3,
                                Children =
                                {
                                    new Column { Gap = 2, Children = { new Label("lobby.invite") { Style = Theme.Type.LeadStrong }, _come } },
                                    new Row { Gap = Theme.Space.X3, Children = { Invite, Meanwhile } },
                                },
                            },
                        },
                    }),
                },
            },
            _whose = new Panel
            {
                Place = Anchor.BottomRight, Width = 384, Height = 80,
                Children =
                {
                    new Row
                    {
                        Padding = new(Theme.Space.X2, 0),
                        Children = { Previous, _knifeBuff, new Column { Grow = 1, Gap = 1, Children = { _looking, _owner, _record } }, _handsBuff, Next },
                    },
                },
            },
        ]);
        Notes.Add(_connection);
        Hints.Add([_turn, new KeyHint("lobby.hint_leave", Key.Escape, Key.PadEast)]);
    }

    /// <summary>
    /// The page sets no click handler for this button, nor for Meanwhile, Previous and Next; they
    /// get their work from outside.
    /// </summary>
    public Button Ready { get; }
    public Button Copy { get; }
    public Button Invite { get; }
    /// <summary>Begins at once; who comes later joins the race.</summary>
    public Button Meanwhile { get; } = new("lobby.meanwhile") { Icon = "play" };
    public Button Previous { get; } = new() { Kind = ButtonKind.Ghost, Icon = "chevron-left" };
    public Button Next { get; } = new() { Kind = ButtonKind.Ghost, Icon = "chevron-right" };

    /// <summary>The room of the racer with this number in the list shall be seen.</summary>
    public Action<int>? OnLook { get; set; }
    /// <summary>The player wants to go.</summary>
    public Action? OnLeave { get; set; }

    /// <summary>
    /// Opens by Name, which the constructor sets. The page has to hang directly under a
    /// WindowManager, as the cast demands.
    /// </summary>
    public void Activate() => ((WindowManager)Parent!).Open(Name);
    public void Disable() => ((WindowManager)Parent!).Back();

    /// <summary>
    /// Passes the wish on to OnLeave and doesn't close the page itself. Without a listener the
    /// answer is still true.
    /// </summary>
    public bool TryClose()
    {
        OnLeave?.Invoke();
        return true;
    }

    /// <summary>
    /// Clicks the same buttons as the pointer does, so turning has one path. The two tab shortcuts
    /// are answered with true even when nobody else is there to turn to; other shortcuts get false.
    /// </summary>
    public bool Hear(Shortcut shortcut)
    {
        if (shortcut is not (Shortcut.PreviousTab or Shortcut.NextTab)) return false;
        (shortcut == Shortcut.NextTab ? Next : Previous).Click();
        return true;
    }

    /// <param name="room">Empty for a public room.</param>
    /// <param name="places">Likes for the first places.</param>
    public void Open(string level, string room, IReadOnlyList<int> places)
    {
        (_level.Text, _room.Text) = (level, room);
        _head.Children[1].SetActive(room != "");
        // Places of 5, 3 and 1 are written as "5, 3, 1"; without places the label is hidden.
        _prize.SetActive(places.Count > 0);
        (_prize.Key, _prize.Values) = ("lobby.prize", [string.Join(", ", places)]);
        (_come.Key, _come.Values) = (room == "" ? "lobby.invite_public" : "lobby.invite_room", [level, room]);
        // Wipes what an earlier visit left: first the rows, then the moment. The empty moment has
        // Here at 0, which means entering.
        Show([], 0);
        Show(new LobbyMoment());
    }

    /// <param name="most">So many can be in a room.</param>
    public void Show(IReadOnlyList<RacerView> racers, int most)
    {
        (_count.Key, _count.Values) = ("lobby.players", [racers.Count, most]);
        // The rows are built anew, so marks set for a single racer are lost: each row starts from
        // its racer's IsReady and as not in the game. OnLook is read at the click, so it may be
        // set after the list.
        _racers.Refill(racers.Select((racer, i) => new LobbyPlayerInformationUI(racer, i, () => OnLook?.Invoke(i))));
        _turn.SetActive(racers.Count > 1);
        // The inner assignment sets Interactable, and its result picks the alpha: two racers give
        // true and 1, one or none give false and 0. The buttons turn transparent but stay active.
        foreach (var turn in (Button[])[Previous, Next]) turn.Fade.Alpha = (turn.Interactable = racers.Count > 1) ? 1 : 0;
    }

    /// <summary>What somebody in the list does.</summary>
    public void Show(int racer, bool isReady, bool isInGame) => ((LobbyPlayerInformationUI)_racers.Children[racer]).Show(isReady, isInGame);

    /// <summary>Whose room is seen.</summary>
    /// <param name="record">His best time of all days; 0 without any.</param>
    /// <param name="knife">The items whose research helps him.</param>
    public void Look(RacerView owner, float record, (SkinInfo Item, int Level) knife, (SkinInfo Item, int Level) hands)
    {
        _knifeBuff.Refill(new BuffCell(knife.Item, knife.Level));
        _handsBuff.Refill(new BuffCell(hands.Item, hands.Level));
        _looking.Key = owner.IsMe ? "lobby.own_room" : "lobby.room_of";
        _owner.Refill(new Band(owner.Color, 18), new Label { Text = owner.Name, Style = Theme.Type.Title });
        // Without a record the other key takes over, and the old values are left as they were.
        if (record > 0) (_record.Key, _record.Values) = ("lobby.record", [AbbrevationUtility.Time(record)]); else _record.Key = "lobby.no_record";
    }

    /// <param name="milliseconds">To the server and back; 0 without any connection.</param>
    public void ShowPing(int milliseconds)
    {
        _connection.SetActive(milliseconds > 0);
        (_connection.Key, _connection.Values) = ("lobby.connected", [milliseconds]);
    }

    /// <summary>In every frame.</summary>
    public void Show(LobbyMoment moment)
    {
        // Equality of a record struct compares its members, so a lobby in which nothing happens
        // costs one comparison per frame. While StartsIn runs down the moment keeps changing, and
        // what follows runs again.
        if (moment == _moment) return;
        _moment = moment;
        // A player waits in this sense when the race has begun and he isn't ready: he can still
        // step in.
        bool isEntering = moment.Here == 0, isAlone = moment.Here == 1, waits = !moment.IsReady && moment.HasBegun;
        foreach (var part in (Widget[])[_list, _whose]) part.SetActive(!isEntering);
        // Two who met in a public room needn't wait for a third either.
        _alone.SetActive(isAlone || !isEntering && moment.Here < moment.Needed && !moment.HasBegun);
        // The check for entering is needed: in the empty moment Here and Needed are both 0, and 0
        // >= 0 would show the rail.
        _ready.SetActive(moment.Here >= moment.Needed && !isEntering && !waits);
        Ready.SetActive(!isEntering && !moment.IsReady);
        // Alone, the player sees the button but can't press it; the focus is offered to Invite
        // instead.
        Ready.Interactable = moment.Here > 1;
        // Has to come after the lines above, because Begin asks whether the button is usable, and
        // they have just settled that.
        Begin(isAlone ? Invite : Ready);
        (_ready.Count, _ready.Lit) = (moment.Needed, Math.Min(moment.Ready, moment.Needed));

        // Starting values that the branches below may replace: an empty ring and, with 2 of 3
        // ready, "2/3".
        _ring.Value = 0;
        _left.Text = isEntering ? "" : $"{moment.Ready}/{moment.Needed}";
        // The order of the branches counts: entering goes before the rest, and a race that has
        // begun goes before a countdown, even if StartsIn is set too.
        if (isEntering) (_state.Key, _needed.Key) = ("lobby.entering", "lobby.entering_text");
        else if (waits)
        {
            (_state.Key, _needed.Key, _ring.Value) = (moment.Left == null ? "lobby.all_here" : "lobby.race_on", "lobby.join_now", 1);
            // 125 seconds become "2:05". Without Left the ring keeps the ready count, and the
            // number of racers decides: with enough of them lobby.all_here stands, with too few it
            // is replaced by lobby.running.
            if (moment.Left is { } left) _left.Text = $"{left / 60}:{left % 60:00}";
            else if (moment.Here < moment.Needed) (_state.Key, _needed.Key, _needed.Values) = ("lobby.running", "lobby.run_along", [moment.Needed]);
        }
        else if (moment.StartsIn is { } seconds)
        {
            // Fills up as the time runs out: with a quarter of StartSeconds left it stands at
            // 0.75.
            _ring.Value = 1 - seconds / RaceData.All.Room.StartSeconds;
            _left.Text = $"{seconds:0.0}";
            (_state.Key, _state.Values) = ("lobby.starts_in", [_left.Text]);
            // Among friends the time runs as soon as two have met, whoever is ready.
            if (moment.Ready >= moment.Needed) (_needed.Key, _needed.Values) = ("lobby.needed", [moment.Ready, moment.Needed]);
            else _needed.Key = moment.IsReady ? "lobby.later" : "lobby.join_now";
        }
        else
        {
            _state.Key = "lobby.waiting";
            // With too few racers the text tells how many are needed; with enough it counts those
            // who are ready.
            if (moment.Here < moment.Needed) (_needed.Key, _needed.Values) = ("lobby.alone", [moment.Needed]);
            else (_needed.Key, _needed.Values) = ("lobby.needed", [moment.Ready, moment.Needed]);
        }
    }

    // Where the focus waits for the player: what there is to do changes with those who come and go.
    void Begin(Button first)
    {
        // Without this return each changed moment, so nearly every frame of a countdown, would
        // pull the focus back to the button. A button that can't be used leaves the earlier choice
        // standing.
        if (FirstFocus == first || !first.IsUsable) return;
        (FirstFocus, LastFocus) = (first, null);
        // When another window is in front, the new first focus is noted but the focus isn't taken
        // from that window.
        if (Canvases.Front() == this) Focus.Enter(this);
    }

    string Invitation()
    {
        // Both messages get the level as {0} and the room as {1}. string.Format ignores an
        // argument that its text doesn't use, so the public message can do without the room.
        string message = LocalizationManager.GetLocalization(_room.Text == "" ? "lobby.message_public" : "lobby.message_room");
        return string.Format(message, _level.Text, _room.Text);
    }

    // The room behind stays bright; only where words stand it is darker.
    protected override void Paint(Painter painter)
    {
        // The page has no scrim, so it paints its own shade: 62 percent of the width from the
        // left, going from dark to clear, then the lowest 200 units, going from clear to dark.
        Color dark = Theme.Scrim.Page;
        painter.Across(new(0, 0, Size.X * .62f, Size.Y), dark, dark.Fade(0));
        painter.Box(new(0, Size.Y - 200, Size.X, 200), dark.Fade(0), dark);
    }
}
