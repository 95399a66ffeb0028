/*
 * Paints equal options side by side with a plate under the chosen one, and turns a click into the
 * option beneath it. The constructor puts the labels into one row, which places them; Paint sets
 * their tones and works out the plate's place by itself. OnPointerClick sends what IsUse accepts
 * through At to Choose.
 */
using Brelvo.Engine.UI.Painting;

namespace Brelvo.Engine.UI.Controls;

/// <summary>A few short options side by side, all seen at once.</summary>
public sealed class Segments : Choice
{
    /// <summary>
    /// Shared by the row's layout and the arithmetic in Paint and At; if they differed, the plate
    /// would slip off its label.
    /// </summary>
    const float Inset = 4, Gap = 2;

    readonly Label[] _options;
    readonly Row _row = new() { Padding = Inset, Gap = Gap };

    public Segments(params string[] keys) : this(keys.Select(key => new Label(key))) { }

    /// <summary>For what has no text in the tables, such as numbers.</summary>
    public Segments(IEnumerable<Label> options)
    {
        _options = [.. options];
        foreach (var option in _options) (option.Grow, option.TextAlign, option.MostLines) = (1, Align.Center, 1);
        _row.Children.Add(_options);
        Add(_row);
    }

    protected override int Count => _options.Length;

    public override void OnPointerClick(PointerEvent pointer) { if (IsUse(pointer)) Choose(At(pointer)); }

    /// <summary>
    /// Cuts the inner width into equal shares and ignores the gaps: at width 312 with three
    /// options, x = 105 gives 101 / 304 * 3 = 0.997, so option 0, and x = 106 gives option 1.
    /// </summary>
    int At(PointerEvent pointer) => (int)((pointer.On(this).X - Inset) / (Size.X - 2 * Inset) * Count);

    protected override Vector2 MeasureContent(Vector2 offered)
    {
        foreach (var option in _options) option.Style ??= Theme.Type.Label;
        var texts = _row.Measure(offered);
        return new(float.IsFinite(offered.X) ? offered.X : texts.X + Count * 2 * Theme.Space.X3, Theme.Size.Choice);
    }

    protected override void Paint(Painter painter)
    {
        painter.Box(new(default, Size), Theme.Surface.Well, Theme.Radius.Control);
        painter.Outline(new(default, Size), Theme.Line.Soft, Theme.Stroke.Hair, Theme.Radius.Control);
        for (int i = 0; i < Count; i++)
            _options[i].Tone = !IsUsable || i >= Open ? Theme.Text.Disabled : i == Index ? Theme.Text.Primary : Theme.Text.Secondary;
        // At width 312 with three options this is (312 - 8 - 4) / 3 = 100, so the plates start at
        // 4, 106 and 208.
        float width = (Size.X - 2 * Inset - Gap * (Count - 1)) / Count;
        var chosen = new Rect(Inset + Index * (width + Gap), Inset, width, Size.Y - 2 * Inset);
        // The accent line looks out below the plate.
        painter.Box(chosen, Theme.Accent.Base.Fade(IsUsable ? 1 : Theme.State.Disabled), Theme.Radius.Small);
        painter.Box(chosen with { Height = chosen.Height - Theme.Stroke.Normal }, Theme.Surface.ControlHover, Theme.Radius.Small);
    }
}
