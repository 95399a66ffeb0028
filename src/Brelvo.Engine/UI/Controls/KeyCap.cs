using Brelvo.Engine.UI.Painting;

namespace Brelvo.Engine.UI.Controls;

/// <summary>The picture of a key. A gamepad's face buttons are round.</summary>
public sealed class KeyCap : Widget
{
    readonly Label _label = new() { TextAlign = Align.Center, Margin = new(6, 0) };

    public KeyCap(string name = "") { Add(_label); Key = name; }

    public string Key { get => _label.Text; set => _label.Text = value; }

    /// <summary>For the buttons of a mouse, which have no letters on them: their text in the tables.</summary>
    public string Word { init => _label.Key = value; }

    public bool IsRound { get; set { field = value; _label.Margin = value ? default : new(6, 0); } }

    protected override Vector2 MeasureContent(Vector2 offered)
    {
        _label.Style ??= Theme.Type.CaptionStrong;
        return new(IsRound ? Theme.Size.KeyCap : MathF.Max(_label.Measure(offered).X, Theme.Size.KeyCap), Theme.Size.KeyCap);
    }

    protected override void Paint(Painter painter)
    {
        float radius = IsRound ? Size.Y / 2 : Theme.Radius.Small;
        if (painter.Foreground == Theme.Text.OnAccent.Color)
        {
            // On the main button it stays in the button's colours.
            painter.Box(new(default, Size), painter.Foreground.Fade(Theme.State.Selected), radius);
            painter.Outline(new(default, Size), painter.Foreground.Fade(Theme.State.Disabled), Theme.Stroke.Hair, radius);
            return;
        }
        painter.Box(new(default, Size), Theme.Surface.Well, radius);
        painter.Outline(new(default, Size), Theme.Line.Strong, Theme.Stroke.Hair, radius);
        painter.Foreground = Theme.Text.Primary;
    }
}
