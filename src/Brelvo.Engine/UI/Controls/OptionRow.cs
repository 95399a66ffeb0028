using Brelvo.Engine.UI.Painting;

namespace Brelvo.Engine.UI.Controls;

/// <summary>A setting with its name: the whole row has the focus, and hands keys on to its control.</summary>
public sealed class OptionRow : Control, IPointerClick
{
    readonly Row _row = new();

    public OptionRow(string key, Control control)
    {
        Option = control;
        control.TakesFocus = false;
        _row.Add(new Label(key) { Grow = 1 });
        _row.Add(control);
        Add(_row);
    }

    public Control Option { get; }

    /// <summary>How wide the control is; a switch stays as it is.</summary>
    public float OptionWidth { get; set; } = 306;

    public override void Submit() => Option.Submit();
    public void OnPointerClick(PointerEvent pointer) { if (Option is OnOff flip && IsUse(pointer)) flip.Flip(); }

    /// <summary>Left and right change whatever stands in the row: of a switch, right is on.</summary>
    public override bool Step(Vector2 direction)
    {
        if (Option is not OnOff flip || direction.X == 0) return Option.Step(direction);
        if (flip.IsOn != direction.X > 0) flip.Flip();
        return true;
    }

    protected override Vector2 MeasureContent(Vector2 offered)
    {
        if (Option is not OnOff) Option.Width = OptionWidth;
        _row.Padding = new(Theme.Space.X3, 0);
        return new(_row.Measure(offered).X, Theme.Size.Row);
    }

    protected override void Paint(Painter painter)
    {
        if (!Option.IsUsable) painter.Foreground = Theme.Text.Disabled;
        painter.Box(new(default, Size), Theme.Surface.Control.Fade(IsFocused && Focus.IsShown ? 1 : Light * .5f), Theme.Radius.Control);
    }
}
