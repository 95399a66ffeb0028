/*
 * Shows a count in a rounded box, or a bare dot at zero: setting the count writes the text and
 * asks for a new layout, and measuring then shows or hides the label and picks the size.
 */
using Brelvo.Engine.UI.Painting;

namespace Brelvo.Engine.UI.Controls;

/// <summary>Something waits here: how many, or only a dot.</summary>
public sealed class Badge : Widget
{
    const int Most = 99;

    readonly Label _label = new() { Place = Anchor.Center, TextAlign = Align.Center, Margin = new(4, 0) };
    int _count;

    public Badge() => Add(_label);

    /// <summary>0 is a dot.</summary>
    public int Count
    {
        get => _count;
        // 99 is written as "99" and 100 as "99+", while the getter still returns 100.
        set { _count = value; _label.Write($"{Math.Min(value, Most)}{(value > Most ? "+" : "")}"); Relayout(); }
    }

    protected override Vector2 MeasureContent(Vector2 offered)
    {
        _label.SetActive(_count > 0);
        _label.Style ??= Theme.Type.CaptionStrong;
        return _count == 0 ? new(Theme.Size.Dot) : Vector2.Max(_label.Measure(offered), new(Theme.Size.Badge));
    }

    protected override void Paint(Painter painter)
    {
        // A radius of half the height rounds the ends fully.
        painter.Box(new(default, Size), Theme.Accent.Base, Size.Y / 2);
        painter.Foreground = Theme.Text.OnAccent;
    }
}
