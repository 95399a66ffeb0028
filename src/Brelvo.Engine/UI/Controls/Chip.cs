using Brelvo.Engine.UI.Painting;

namespace Brelvo.Engine.UI.Controls;

/// <summary>A short remark on a small plate: "New", "Done", a time that runs out.</summary>
public sealed class Chip : Widget
{
    readonly Label _label;

    public Chip(string key, params object[] values) => Add(_label = new Label(key, values) { MostLines = 1, Margin = new(6, 2) });

    public Label Label => _label;

    /// <summary>The colour that says what it means; none is plain.</summary>
    public Tone? Tone { get; set; }

    protected override Vector2 MeasureContent(Vector2 offered)
    {
        _label.Style ??= Theme.Type.CaptionStrong;
        return base.MeasureContent(offered);
    }

    protected override void Paint(Painter painter)
    {
        painter.Box(new(default, Size), Tone?.Fade(Theme.State.Chip) ?? Theme.Part.Chip, Theme.Radius.Small);
        if (Tone != null) painter.Foreground = Tone == Theme.Accent.Base ? Theme.Accent.Bright : Tone;
    }
}
