namespace Brelvo.Game.Hud.Results;

/// <summary>One run of a rating. The player's last one stands out.</summary>
sealed class RankItem : Row
{
    const float PlaceWidth = 32;

    readonly bool _isLast;

    /// <summary>Every other row is, so that the eye keeps its line.</summary>
    public bool IsShaded { get; init; }

    /// <param name="index">0 is the best. The developers have no place among the player's runs: -1.</param>
    /// <param name="value">Milliseconds, or the stages of an endless run.</param>
    /// <param name="utc">When the player did it; nothing for the developers.</param>
    public RankItem(int index, long value, bool isEndless, DateTime? utc = null, bool isLast = false)
    {
        _isLast = isLast;
        (Height, Padding, Gap) = (Theme.Size.Button, new(Theme.Space.X3, 0), Theme.Space.X3);
        var name = new Row
        {
            Grow = 1, Gap = Theme.Space.X1,
            Children = { new Label(utc == null ? "rating.developer" : "rating.you") { Style = isLast ? Theme.Type.Label : null } },
        };
        if (utc is { } day) name.Add(Day(day.ToLocalTime()));
        Children.Add([new Label { Text = index < 0 ? "" : $"{index + 1}", Style = Theme.Type.Numeral, Width = PlaceWidth }, name]);
        if (isLast) Add(new Chip("rating.last") { Tone = Theme.Accent.Base });
        if (utc == null) Add(new Chip("rating.gold") { Tone = Theme.Status.Warning });
        var result = new Label { Text = $"{value}", Style = Theme.Type.Label };
        if (!isEndless) AbbrevationUtility.WriteTime(result, value / 1000f);
        Add(result);
    }

    static Label Day(DateTime day)
    {
        var label = day.Date == Clock.Local.Date ? new Label("rating.today") : new Label($"rating.month_{day.Month}", day.Day);
        (label.Style, label.Tone) = (Theme.Type.Caption, Theme.Text.Secondary);
        return label;
    }

    protected override void Paint(Painter painter)
    {
        var box = new Rect(default, Size);
        if (IsShaded) painter.Box(box, Theme.Part.RowAlt, Theme.Radius.Control);
        if (!_isLast) return;
        painter.Box(box, Theme.Accent.Base.Fade(Theme.State.Selected), Theme.Radius.Control);
        painter.Box(new(0, 6, Theme.Stroke.SelectedBar, Size.Y - 12), Theme.Accent.Base, 1);
    }
}
