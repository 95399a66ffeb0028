/*
 * Shows a race that is still changing: RaceTable keeps a row for each racer id and updates it at
 * every Show instead of building the list anew. Show first drops rows that no longer fit, then
 * creates and orders the rest, and only then hands each row its result, because a new like flies
 * from the row of its giver. A row remembers how many likes it drew last and redraws its hearts
 * when that number changes. Clicks go back through the table's callbacks with the racer's id.
 * LikesLeft stands apart and only draws a count.
 */
namespace Brelvo.Game.Multiplayer.Windows;

/// <summary>A racer in the table of a race.</summary>
/// <param name="Id">The same on every computer.</param>
/// <param name="LikedBy">Ids, the first first; whoever likes him twice stands there twice.</param>
public sealed record RaceResult(string Id, RacerView Racer, IReadOnlyList<string> LikedBy, bool CanWatch, bool CanLike);

/// <summary>Everybody in a race with place, time and likes. A like flies to its owner from who gave it.</summary>
public sealed class RaceTable : Panel
{
    internal const float HighRow = 56;
    const float LowRow = 40;
    /// <summary>
    /// Seven rows of 56 take 392; eight would take 448, so from there on rows are 40 high and eight
    /// take 320.
    /// </summary>
    const int HighRows = 7;

    readonly Column _rows = new() { Padding = Theme.Space.X2 };
    /// <summary>
    /// By racer id. After Show it holds just the ids of the last results; they have to differ, or
    /// two results share a row.
    /// </summary>
    readonly Dictionary<string, PlayerWinInformationUI> _rowOf = [];

    /// <param name="title">The key of its title.</param>
    /// <param name="watch">What a look at somebody's run is: an icon, and the key of its hint.</param>
    /// <param name="note">To stand at the end of the title's line.</param>
    public RaceTable(string title, (string Icon, string Hint) watch, params Widget[] note)
    {
        (Width, Watch) = (Theme.Page.Columns(8), watch);
        var head = new Row { Padding = new(20, 0), Height = 44, Gap = Theme.Space.X2, Children = { new Label(title) { Style = Theme.Type.Label, Grow = 1 } } };
        head.Children.Add(note);
        Add(new Column { Children = { head, new Divider(), _rows } });
    }

    internal (string Icon, string Hint) Watch { get; }
    /// <summary>With the racer's id.</summary>
    public Action<string>? OnWatch { get; set; }
    public Action<string>? OnLike { get; set; }

    /// <param name="results">In the order of their places.</param>
    public void Show(IReadOnlyList<RaceResult> results)
    {
        float height = results.Count > HighRows ? LowRow : HighRow;
        // A row's styles are chosen for its height when it is built, so going from seven racers to
        // eight rebuilds all rows. ToList takes a copy, since the loop removes from the
        // dictionary.
        foreach (var (id, row) in _rowOf.Where(r => r.Value.Height != height || results.All(result => result.Id != r.Key)).ToList())
        {
            // At once, so that a dropped row no longer counts among the siblings ordered below.
            row.DestroyNow();
            _rowOf.Remove(id);
        }
        for (int i = 0; i < results.Count; i++)
        {
            if (!_rowOf.TryGetValue(results[i].Id, out var row)) _rows.Add(row = _rowOf[results[i].Id] = new(this, results[i], height));
            if (row.SiblingIndex != i) row.SiblingIndex = i;
            row.Index = i;
        }
        // A second pass, since a row asks others for their Index: in the loop above, a giver
        // placed lower might have no row yet, or still his old Index.
        foreach (var result in results) _rowOf[result.Id].Show(result, _rowOf);
    }
}

sealed class PlayerWinInformationUI : RacerRow
{
    const float HeartsWidth = 62, Flight = .7f, Far = 420, Swell = 1.6f;
    const int MostHearts = 3;

    readonly Label _place = new() { Width = 32 };
    readonly Label _left = new("race.left_race") { Style = Theme.Type.Caption, Tone = Theme.Text.Secondary, ActiveSelf = false };
    readonly Label _time = new() { Style = Theme.Type.LeadStrong, TextAlign = Align.End }, _best = new() { IsNote = true, TextAlign = Align.End };
    readonly Row _hearts = new() { Gap = 2, Width = HeartsWidth, Pack = Align.End };
    readonly Button _watch, _like;
    readonly Color _color;
    int _likes;
    (bool, int, float)? _shown;

    /// <summary>
    /// The index 0 is only a start; the table sets the real one before it calls Show.
    /// </summary>
    public PlayerWinInformationUI(RaceTable table, RaceResult result, float height) : base(result.Racer, 0, height)
    {
        var racer = result.Racer;
        _color = racer.Color;
        _place.Style = height < RaceTable.HighRow ? Theme.Type.Numeral : Theme.Type.NumeralLarge; // the tenth needs two digits
        var name = NameOf(racer);
        name.Add(_left);
        Children.Add([new Band(racer.Color, height / 2), _place, name]);
        Wear(racer);
        // Keeps the id and asks the table at the click, so a callback set after the row was built
        // works too.
        _watch = new Button { Format = ButtonFormat.Small, Icon = table.Watch.Icon, Hint = table.Watch.Hint, OnClick = () => table.OnWatch?.Invoke(result.Id) };
        _like = new Button { Format = ButtonFormat.Small, Icon = "like-outline", Hint = "race.hint_like", OnClick = () => table.OnLike?.Invoke(result.Id) };
        if (racer.IsMe) _like.Fade.Alpha = 0;
        Children.Add([new Column { Width = 124, Children = { _time, _best } }, _hearts, _watch, _like]);
    }

    /// <param name="rows">Likes fly in from there.</param>
    public void Show(RaceResult result, Dictionary<string, PlayerWinInformationUI> rows)
    {
        var racer = result.Racer;
        _place.Write($"{Index + 1}");
        _place.Tone = Index == 0 && racer.IsDone ? Theme.Status.Warning : null;
        _left.SetActive(racer.HasLeft);
        // Read before ShowRun, which sets _shown. Read later it would be false for a new row as
        // well, and likes given before would all fly in.
        bool isNew = _shown == null;
        if (_shown != (racer.IsDone, racer.Stage, racer.Best)) ShowRun(racer);
        if (racer.IsDone) _time.Text = AbbrevationUtility.Time(racer.Time);
        else if (racer.Time > 0) RaceClock.Write(_time, racer.Time);
        (_watch.Interactable, _like.Interactable) = (result.CanWatch, result.CanLike && !racer.IsMe);
        if (racer.IsMe) _watch.Fade.Alpha = result.CanWatch ? 1 : 0;
        // Compared by number alone, which suits a list that grows at its end.
        if (result.LikedBy.Count != _likes) ShowHearts(result.LikedBy, rows, fly: !isNew);
    }

    void ShowRun(RacerView racer)
    {
        _shown = (racer.IsDone, racer.Stage, racer.Best);
        bool isRunning = !racer.IsDone && racer.Time > 0;
        if (!racer.IsDone) ShowStage(isRunning ? _best : _time, racer.Stage);
        if (!isRunning) (_best.Key, _best.Values) = ("race.best", [AbbrevationUtility.Time(racer.Best)]);
        _best.SetActive(isRunning || racer.Best > 0);

        static void ShowStage(Label where, int stage) => (where.Key, where.Values) = ("race.reached", [stage]);
    }

    void ShowHearts(IReadOnlyList<string> likedBy, Dictionary<string, PlayerWinInformationUI> rows, bool fly)
    {
        // With more than three likes one slot goes to the count: 3 likes give first 0 and three
        // hearts; 5 give 5 - 3 + 1 = 3, so "+3" and the last two hearts. The old number is kept in
        // before, as the next line overwrites it.
        int before = _likes, first = Math.Max(likedBy.Count - MostHearts + (likedBy.Count > MostHearts ? 1 : 0), 0);
        _likes = likedBy.Count;
        _hearts.Refill();
        if (first > 0) _hearts.Add(new Label { Text = $"+{first}", Style = Theme.Type.CaptionStrong });
        for (int i = first; i < likedBy.Count; i++)
        {
            // Null when the giver has no row; the heart then takes the general colour of likes and
            // starts level with this row.
            var from = rows.GetValueOrDefault(likedBy[i]);
            var heart = (Icon)_hearts.Add(new Icon("like") { IsSmall = true, Tone = from?._color ?? GameTheme.Of(CurrencyType.Likes).Tone.Color });
            // The start is relative to the landing: from Index 4 to Index 1 it is 3 rows lower,
            // 168 at a height of 56.
            if (fly && i >= before) Fly(heart, new(-Far, ((from?.Index ?? Index) - Index) * Size.Y, 0));
        }
    }

    static void Fly(Icon heart, Vector3 from)
    {
        Sounds.Play("Hit player likes reward", .4f);
        Tweens.Value(0, 1, Flight, way =>
        {
            // The offset shrinks to zero at the end. Halfway the heart is 40 off the straight line
            // and 1 + 1.6 = 2.6 times as large.
            heart.LocalPosition = from * (1 - way) - Vector3.UnitY * 40 * MathF.Sin(way * MathF.PI);
            heart.LocalScale = new(1 + Swell * MathF.Sin(way * MathF.PI));
        }, Ease.InOutQuad).InRealTime().Play(heart.Fade);
    }
}

/// <summary>The likes that the player may still give in this race.</summary>
public sealed class LikesLeft : Row
{
    (int, int) _shown;

    public LikesLeft() => Gap = Theme.Space.X2;

    public void Show(int left, int all)
    {
        // A new one holds (0, 0), so a first Show(0, 0) returns here with nothing to draw.
        if (_shown == (left, all)) return;
        _shown = (left, all);
        this.Refill(Enumerable.Range(0, all).Select(i => i < left
            ? new Icon("like") { Tone = GameTheme.Of(CurrencyType.Likes).Tone }
            : new Icon("like-outline") { Tone = Theme.Text.Disabled }));
    }
}
