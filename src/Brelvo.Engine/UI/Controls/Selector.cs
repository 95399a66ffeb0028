/*
 * Shows one option at a time in a single label and walks through the keys in a circle. A click
 * becomes a call of Step, which wraps the index and hands it to Choose; OnIndexChanged puts the
 * matching key into the label. Paint draws the arrows in the side margins that the label leaves
 * free.
 */
using Brelvo.Engine.UI.Painting;

namespace Brelvo.Engine.UI.Controls;

/// <summary>Longer options of which one is seen; arrows lead to the others, round and round.</summary>
public sealed class Selector : Choice
{
    readonly string[] _keys;
    readonly Label _label;

    public Selector(params string[] keys)
    {
        // Needs at least one key, as the label starts with the first.
        _keys = keys;
        Add(_label = new Label(keys[0]) { MostLines = 1, TextAlign = Align.Center, Margin = new(Theme.Size.Choice, 0) });
    }

    protected override int Count => _keys.Length;
    protected override void OnIndexChanged() => _label.Key = _keys[Math.Clamp(Index, 0, Count - 1)];

    public override bool Step(Vector2 direction)
    {
        if (direction.X == 0) return false;
        // Adding Count keeps the remainder from going negative: with three keys, left from 0 gives
        // (0 - 1 + 3) % 3 = 2, the last.
        Choose((Index + MathF.Sign(direction.X) + Count) % Count);
        return true;
    }

    /// <summary>
    /// The left third goes back, the rest forward.
    /// </summary>
    public override void OnPointerClick(PointerEvent pointer) { if (IsUse(pointer)) Step(new(pointer.On(this).X < Size.X / 3 ? -1 : 1, 0)); }

    protected override Vector2 MeasureContent(Vector2 offered)
    {
        _label.Style ??= Theme.Type.Label;
        var text = _label.Measure(offered);
        return new(float.IsFinite(offered.X) ? offered.X : text.X, Theme.Size.Choice);
    }

    protected override void Paint(Painter painter)
    {
        painter.Box(new(default, Size), Theme.Surface.Well, Theme.Radius.Control);
        painter.Outline(new(default, Size), Theme.Line.Soft, Theme.Stroke.Hair, Theme.Radius.Control);
        if (!IsUsable) painter.Foreground = Theme.Text.Disabled;
        // A negative Grow shrinks the square about its middle: height 40 and icon 20 give -10, so
        // y = 10.
        var arrow = new Rect(0, 0, Size.Y, Size.Y).Grow((Theme.Size.Icon - Size.Y) / 2);
        painter.Icon("chevron-left", arrow with { X = Theme.Space.X2 - 2 }, Theme.Text.Secondary);
        painter.Icon("chevron-right", arrow with { X = Size.X - Theme.Space.X2 + 2 - Theme.Size.Icon }, Theme.Text.Secondary);
    }
}
