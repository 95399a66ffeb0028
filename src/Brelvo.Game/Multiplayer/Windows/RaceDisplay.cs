using Brelvo.Game.Items;
using Brelvo.Game.Items.Widgets;
using Brelvo.Game.Items.Windows;

namespace Brelvo.Game.Multiplayer.Windows;

/// <summary>Who is where, during the race. Finished ones have a flag and their time; the others their stage.</summary>
public sealed class RaceRanking : Column
{
    const float RowHeight = 28;

    public RaceRanking() => (Width, Gap) = (268, 3);

    public void Show(IReadOnlyList<RacerView> racers, int stages) => this.Refill(racers.Select((racer, i) => new Line(racer, i + 1, stages)));

    sealed class Line : Row
    {
        readonly RacerView _racer;

        public Line(RacerView racer, int place, int stages)
        {
            _racer = racer;
            (Height, Gap, Padding) = (RowHeight, Theme.Space.X2, new(Theme.Space.X3, 0, Theme.Space.X2, 0));
            Children.Add([new Label { Text = $"{place}", Style = Theme.Type.Label, Width = 14 }, new Label { Text = racer.Name, Style = racer.IsMe ? Theme.Type.Label : Theme.Type.Body, MostLines = 1, Grow = 1 }]);
            if (racer.IsDone) Add(new Icon("flag") { IsSmall = true, Tone = Theme.Status.Success });
            else Add(new Label("race.stage", racer.Stage, stages) { IsNote = true });
            Children.Add([new Label { Text = AbbrevationUtility.Time(racer.Time), Style = Theme.Type.CaptionStrong }, new Icon("like") { IsSmall = true, Tone = GameTheme.Of(CurrencyType.Likes).Tone }, new Label { Text = $"{racer.Likes}", Style = Theme.Type.CaptionStrong, Width = 12 }]);
        }

        protected override void Paint(Painter painter)
        {
            painter.Box(new(default, Size), _racer.IsMe ? Theme.Surface.Panel : Theme.Surface.HudPlate, Theme.Radius.Small);
            if (_racer.IsMe) painter.Outline(new(default, Size), Theme.Line.Strong, Theme.Stroke.Hair, Theme.Radius.Small);
            painter.Box(new(0, 0, 4, Size.Y), _racer.Color, 2);
        }
    }
}

/// <summary>What is left of the race, and why it may not count yet. Stands at the end of the stages.</summary>
public sealed class RaceClock : Column
{
    readonly Label _left = new() { Style = Theme.Type.Label, HasShadow = true }, _why = new("race.waits") { Style = Theme.Type.Caption, HasShadow = true, ActiveSelf = false };

    public RaceClock()
    {
        (Across, Gap, Width) = (Align.Start, 2, 160);
        Children.Add([new Row { Gap = Theme.Space.X2, Children = { new Icon("clock") { IsSmall = true }, _left } }, _why]);
    }

    public void Show(float seconds, bool counts)
    {
        if (seconds > 0) (_left.Key, _left.Values) = ("race.left", [Minutes(seconds)]); else _left.Key = "race.over";
        _why.SetActive(!counts && seconds > 0);
    }

    internal static string Minutes(float seconds) => $"{(int)seconds / 60:00}:{(int)seconds % 60:00}";
}

/// <summary>Who watches, likes in this race, and the time to beat. Stands below the ranking.</summary>
public sealed class RaceFigures : Row
{
    readonly Label _watchers = new() { Style = Theme.Type.Label, HasShadow = true }, _likes = new() { Style = Theme.Type.Label, HasShadow = true }, _record = new() { Style = Theme.Type.CaptionStrong, HasShadow = true };
    readonly Row _eye;

    public RaceFigures()
    {
        Gap = Theme.Space.X3;
        _eye = new Row { Gap = Theme.Space.X1, Hint = "race.watchers", Children = { new Icon("eye") { IsSmall = true }, _watchers } };
        Children.Add(
        [
            _eye, new Row { Gap = Theme.Space.X1, Children = { new Icon("like") { IsSmall = true, Tone = GameTheme.Of(CurrencyType.Likes).Tone }, _likes } },
            new Row { Gap = Theme.Space.X2, Children = { new Label("race.record") { Style = Theme.Type.Caption, HasShadow = true }, _record } },
        ]);
    }

    public void Show(int watchers, int likes, float record)
    {
        _eye.SetActive(watchers > 0);
        _watchers.Write($"{watchers}");
        _likes.Write($"{likes}");
        _record.Text = record > 0 ? AbbrevationUtility.Time(record) : "--:--.---";
    }
}

/// <summary>Everybody in the race, beside the pause, with what is left of it.</summary>
public sealed class RacersPanel : Panel
{
    const float RowHeight = 44;

    readonly Label _count = new() { Tone = Theme.Text.Secondary }, _left = new() { IsNote = true, Margin = new(20, Theme.Space.X2) };
    readonly Column _racers = new() { Padding = Theme.Space.X2, Gap = 2 };

    public RacersPanel()
    {
        Width = Theme.Page.Columns(3);
        Add(new Column { Children = { new Row { Height = RowHeight, Padding = new(20, 0), Children = { new Label("race.players") { Style = Theme.Type.Label, Grow = 1 }, _count } }, new Divider(), _racers, new Divider(), _left } });
    }

    /// <param name="racers">In the order of their places.</param>
    public void Show(IReadOnlyList<RacerView> racers, float seconds)
    {
        _count.Text = $"{racers.Count}";
        _racers.Refill(racers.Select((racer, i) => new RacerRow(racer, i, RowHeight)
        {
            Children =
            {
                new Band(racer.Color, 22), new Label { Text = $"{i + 1}", Style = Theme.Type.Numeral, Width = 16 }, new Label { Text = racer.Name, Grow = 1, MostLines = 1 },
                racer.IsDone ? new Label { Text = AbbrevationUtility.Time(racer.Time), Style = Theme.Type.CaptionStrong } : new Label("race.reached", racer.Stage) { IsNote = true },
            },
        }));
        (_left.Key, _left.Values) = ("race.goes_on", [RaceClock.Minutes(seconds)]);
    }
}

/// <summary>Somebody else's run is seen: whose, where he is, and the ways on.</summary>
public sealed class WatchBar : Panel
{
    readonly Row _who = new() { Gap = Theme.Space.X3, Grow = 1 };
    readonly Label _also = new() { IsNote = true };
    readonly Row _buffs = new() { Gap = Theme.Space.X2 };

    public WatchBar()
    {
        (Width, Height, Shadow) = (Theme.Page.Columns(7), 76, Theme.Shadow.Popup);
        Add(new Row
        {
            Gap = Theme.Space.X4, Padding = new(Theme.Space.X3, 0),
            Children = { Previous, _who, _buffs, Next, new Button("watch.back") { Icon = "return", OnClick = () => OnLeave?.Invoke() } },
        });
    }

    public Button Previous { get; } = new() { Kind = ButtonKind.Ghost, Icon = "chevron-left" };
    public Button Next { get; } = new() { Kind = ButtonKind.Ghost, Icon = "chevron-right", Hint = "watch.next" };
    public Action? OnLeave { get; set; }

    /// <param name="others">So many watch the same racer.</param>
    /// <param name="buffs">Items whose research helps him, and how far it is.</param>
    public void Show(RacerView racer, int stages, int others, params ReadOnlySpan<(SkinInfo Item, int Level)> buffs)
    {
        var where = new Row { Gap = Theme.Space.X3, Children = { new Label("watch.stage", racer.Stage, stages) { IsNote = true }, _also } };
        if (others > 0) (_also.Key, _also.Values) = ("watch.also", [others]);
        _also.SetActive(others > 0);
        _who.Refill(new Band(racer.Color, 44), new Column { Grow = 1, Children = { new Label("watch.title") { IsNote = true }, new Label { Text = racer.Name, Style = Theme.Type.Title, MostLines = 1 }, where } });
        _buffs.Refill();
        foreach (var (item, level) in buffs)
        {
            var cell = item.Cell(ItemFormat.Small);
            (cell.TakesFocus, cell.IsSecret) = (false, false); // what somebody wears, everybody sees
            _buffs.Add(new Layer { Children = { cell, new Label { Text = level > 0 ? Utilities.GetRomanianNumber(level) : "", Style = Theme.Type.CaptionStrong, Place = new(Anchor.TopRight, -4, 2), HasShadow = true } } });
        }
    }
}
