/*
 * Builds its frame once in the constructor and leaves what changes to two calls that do not depend
 * on each other. Show writes the title, the likes still to give and a line for each racer;
 * ShowRewards fills the places, the goals and the first focus. Both replace the old lines with new
 * ones, so no line carries state from one call to the next. Clicks only go out through the
 * callbacks: a like or a taken reward becomes visible when the holder calls Show or ShowRewards
 * again with new numbers.
 */
using Brelvo.Game.Items.Widgets;

namespace Brelvo.Game.Multiplayer.Windows;

/// <summary>After a race: everybody's place and run, likes to give away, and what the own place pays.</summary>
public sealed class RaceResultsPage : Page
{
    /// <summary>
    /// ContentTop is used twice: the base page gets it, and the header is made that high less a
    /// gap, so both move together.
    /// </summary>
    const float RowHeight = 56, ContentTop = 120;

    readonly Label _where = new() { Style = Theme.Type.Caption }, _title = new() { Style = Theme.Type.Display }, _showing = new() { IsNote = true };
    readonly Column _racers = new() { Padding = Theme.Space.X2 }, _places = new() { Gap = Theme.Space.X2 }, _goals = new() { Gap = Theme.Space.X2, ActiveSelf = false };
    readonly Row _hearts = new() { Gap = Theme.Space.X2 };
    readonly Label _more = new() { IsNote = true };
    readonly TabStrip _tabs;

    public RaceResultsPage() : base(ContentTop)
    {
        Scrim = Theme.Scrim.Pause;
        // Tab 0 holds the places with the note below them, tab 1 the goals. _goals is built
        // inactive, which is its state under tab 0.
        _tabs = new("race.by_place", "race.goals") { OnChange = i => { _places.SetActive(i == 0); _more.SetActive(i == 0); _goals.SetActive(i == 1); } };
        Add(new Layer
        {
            Place = Anchor.Top, Width = Theme.Page.Columns(12), Height = ContentTop - Theme.Space.X6,
            Children =
            {
                new Column { Place = Anchor.BottomLeft, Children = { _where, _title } },
                new Column { Place = Anchor.BottomRight, Across = Align.End, Gap = Theme.Space.X1, Children = { new Label("race.can_like") { IsNote = true }, _hearts } },
            },
        });
        Content.Add(
        [
            new Row
            {
                Gap = Theme.Page.Gutter, Across = Align.Start, Place = Anchor.TopLeft,
                Children =
                {
                    new Panel { Width = Theme.Page.Columns(8), Children = { new Column { Children = { new Row { Padding = new(20, 0), Height = 44, Gap = Theme.Space.X2, Children = { new Label("race.result") { Style = Theme.Type.Label, Grow = 1 }, new Icon("play") { IsSmall = true, Tone = Theme.Accent.Base }, _showing } }, new Divider(), _racers } } } },
                    new Panel { Width = Theme.Page.Columns(4), Children = { new Column { Children = { new Row { Padding = new(Theme.Space.X3, 0), Height = 44, Children = { _tabs } }, new Divider(), new Column { Padding = Theme.Space.X4, Gap = Theme.Space.X3, Children = { _places, _goals, _more } } } } } },
                },
            },
            new Button("win.menu") { Icon = "home", Format = ButtonFormat.Large, Place = Anchor.BottomLeft, OnClick = () => OnMenu?.Invoke() },
            Again = new Button("race.again") { Icon = "restart", Format = ButtonFormat.Large, MinWidth = 284, Place = Anchor.BottomRight },
        ]);
        Hints.Add([new KeyHint("race.take", Key.Enter, Key.PadSouth), new KeyHint("win.menu", Key.Escape, Key.PadEast)]);
    }

    /// <summary>
    /// Gets no OnClick here, unlike the menu button, so its action is for the holder to set. It
    /// also takes the first focus when there is no reward to take.
    /// </summary>
    public Button Again { get; }
    /// <summary>
    /// Looked up at the moment of a click, like the callbacks below, so it may be set after the
    /// page is built; while it is null a click does nothing.
    /// </summary>
    public Action? OnMenu { get; set; }
    public Action<RacerView>? OnWatch { get; set; }
    public Action<RacerView>? OnLike { get; set; }
    public Action? OnTake { get; set; }

    /// <param name="racers">In the order of their places.</param>
    /// <param name="likes">Who liked whose run: the colours on each line.</param>
    public void Show(string level, IReadOnlyList<RacerView> racers, RacerView showing, ILookup<RacerView, RacerView> likes, int canLike, int allLikes)
    {
        // -1 when the player is not among the racers; the title then reads as for an unfinished
        // run.
        int me = racers.ToList().FindIndex(r => r.IsMe);
        (_where.Key, _where.Values) = ("race.subtitle", [level]);
        if (me >= 0 && racers[me].IsDone) (_title.Key, _title.Values) = ("race.finished", [me + 1]); else _title.Key = "race.not_finished";
        (_showing.Key, _showing.Values) = ("race.showing", [showing.Name]);
        // Filled hearts come first: canLike 1 and allLikes 3 give one filled and two outlined.
        _hearts.Refill(Enumerable.Range(0, allLikes).Select(i => new Icon(i < canLike ? "like" : "like-outline") { Tone = i < canLike ? GameTheme.Of(CurrencyType.Likes).Tone : Theme.Text.Disabled }));
        // A racer whom nobody liked needs no entry, since a lookup gives an empty sequence for a
        // missing key. Keys are found by equality, so build likes from the same views as racers.
        _racers.Refill(racers.Select((racer, i) => Line(racer, i, likes[racer], canLike > 0)));
    }

    RacerRow Line(RacerView racer, int index, IEnumerable<RacerView> likedBy, bool canLike)
    {
        // The width is fixed so that the buttons after it stay in line, whether a racer has no
        // heart or three.
        var hearts = new Row { Gap = 2, Width = 62, Pack = Align.End };
        foreach (var other in likedBy.Take(3)) hearts.Add(new Icon("like") { IsSmall = true, Tone = other.Color });
        var like = new Button { Format = ButtonFormat.Small, Icon = "like-outline", Hint = "race.hint_like", Interactable = canLike, OnClick = () => OnLike?.Invoke(racer) };
        // Nobody likes himself. The button is made invisible, not left out, so it keeps its room
        // in the line.
        if (racer.IsMe) (like.Fade.Alpha, like.Interactable) = (0, false);
        var time = racer.IsDone ? new Label { Text = AbbrevationUtility.Time(racer.Time) } : new Label("race.reached", racer.Stage);
        (time.Style, time.TextAlign) = (Theme.Type.LeadStrong, Align.End);
        // Children stand in the order of adding: band, place and name, then the worn items, then
        // times, hearts and buttons. Wear appends at the end and sizes its cells by the Height
        // that the constructor set, so it has to run between the two.
        var row = new RacerRow(racer, index, RowHeight) { Children = { new Band(racer.Color), new Label { Text = $"{index + 1}", Style = Theme.Type.NumeralLarge, Width = 32, Tone = index == 0 ? Theme.Status.Warning : null }, RacerRow.NameOf(racer, racer.HasLeft ? new Label("race.left_race") : null) } };
        row.Wear(racer);
        row.Children.Add(
        [
            new Column { Width = 124, Children = { time, new Label("race.best", AbbrevationUtility.Time(racer.Best)) { IsNote = true, TextAlign = Align.End, ActiveSelf = racer.Best > 0 } } },
            hearts, new Button { Format = ButtonFormat.Small, Icon = "play", Hint = "race.hint_watch", OnClick = () => OnWatch?.Invoke(racer) }, like,
        ]);
        return row;
    }

    /// <param name="likes">What each place pays in this race.</param>
    /// <param name="mine">The own place from 0; nothing when none can be taken.</param>
    public void ShowRewards(IReadOnlyList<int> likes, int? mine, bool isTaken, int finished, float factor, int goals, IEnumerable<RewardCell> levelGoals)
    {
        // When mine is null, i == mine is false for every place, so all rows are dim and none has
        // a button.
        _places.Refill(likes.Select((amount, i) => new PlaceRow(i + 1, amount, i == mine, isTaken, () => OnTake?.Invoke())));
        if (mine == null) _more.Key = "race.few"; else (_more.Key, _more.Values) = ("race.more", [finished, $"{factor:0.##}"]);
        _more.SetActive(mine == null || factor != 1);
        _tabs.Mark(1, goals);
        _goals.Refill(levelGoals);
        // Relies on the Refill above: one row per place, in order, so mine 2 is the row that reads
        // 3, and mine must be below likes.Count. Take exists just when the row is the own one and
        // not yet taken, which is what is tested here.
        FirstFocus = mine != null && !isTaken ? ((PlaceRow)_places.Children[mine.Value]).Take : Again;
    }

    sealed class PlaceRow : Row
    {
        /// <summary>
        /// True only while the reward can still be taken, so it is narrower than the constructor's
        /// isMine.
        /// </summary>
        readonly bool _isMine;

        public PlaceRow(int place, int likes, bool isMine, bool isTaken, Action take)
        {
            _isMine = isMine && !isTaken;
            (Height, Padding, Gap) = (Theme.Size.ButtonLarge, new(Theme.Space.X4, 0, Theme.Space.X2, 0), Theme.Space.X6);
            Children.Add([new Label { Text = $"{place}", Style = Theme.Type.Numeral, Width = 16 }, new Amount(CurrencyType.Likes, likes), new Spacer()]);
            if (isMine && isTaken) Add(new Icon("check") { Tone = Theme.Status.Success });
            if (_isMine) Add(Take = new Button("race.take") { Kind = ButtonKind.Primary, OnClick = take });
            // Tests isMine, not _isMine, so that the own row stays bright after its reward is
            // taken.
            if (!isMine) Fade.Alpha = .55f;
        }

        public Button? Take { get; }

        protected override void Paint(Painter painter)
        {
            painter.Box(new(default, Size), Theme.Surface.Card, Theme.Radius.Control);
            if (_isMine) painter.Outline(new(default, Size), Theme.Accent.Base, Theme.Stroke.Normal, Theme.Radius.Control);
        }
    }
}
