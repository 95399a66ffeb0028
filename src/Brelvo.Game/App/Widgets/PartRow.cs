namespace Brelvo.Game.App.Widgets;

/// <summary>A part of the game in a list of such parts: its name, how much of it is done, and whether something waits there.</summary>
public class PartRow : Button
{
    const float Tall = 61;

    /// <param name="count">How much is done, in words; nothing where nothing is counted.</param>
    /// <param name="part">The same from 0 to 1.</param>
    public PartRow(string icon, string name, string? count = null, float part = 0)
    {
        var words = new Row { Gap = Theme.Space.X2, Children = { new Label(name) { Grow = 1, MostLines = 1, Style = Theme.Type.Label }, Mark } };
        var lines = new Column { Grow = 1, Gap = 6, Children = { words } };
        Content.Add([new Icon(icon) { Tone = Theme.Text.Secondary }, lines]);
        if (count == null) return;
        words.Add(new Label { Text = count, IsNote = true });
        lines.Add(new ProgressBar { IsThin = true, Value = part, Tone = part >= 1 ? Theme.Status.Success : Theme.Text.Secondary });
    }

    /// <summary>The one whose content is shown.</summary>
    public bool IsSelected { get; set; }

    /// <summary>Seen while something can be taken there.</summary>
    protected Badge Mark { get; } = new() { ActiveSelf = false };

    protected override Vector2 MeasureContent(Vector2 offered)
    {
        (Line.Gap, Line.Padding) = (Theme.Space.X3, new(Theme.Space.X3, 0));
        return new(Line.Measure(offered).X, Tall);
    }

    protected override void Paint(Painter painter)
    {
        var box = new Rect(default, Size);
        painter.Foreground = Theme.Text.Primary;
        painter.Box(box, Theme.Surface.Control.Fade(Light), Theme.Radius.Control);
        if (!IsSelected) return;
        painter.Box(box, Theme.Accent.Base.Fade(Theme.State.Selected), Theme.Radius.Control);
        painter.Box(new(0, 8, Theme.Stroke.SelectedBar, Size.Y - 16), Theme.Accent.Base, 1);
    }
}
