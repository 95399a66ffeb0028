/*
 * A button laid out as a line: measuring sets the style of the label and the spacing of the inner
 * row, and painting takes its colours from the state. The width follows the content, the height
 * only the format. Each paint sets the tone of the icon anew, so a lasting colour has to go into
 * IconTone, not into the picture.
 */
using Brelvo.Engine.Drawing;
using Brelvo.Engine.UI.Painting;

namespace Brelvo.Engine.UI.Controls;

/// <summary>A line of a list or menu that can be chosen: an icon, a text, and what belongs to its right end.</summary>
public sealed class ListRow : Button
{
    public ListRow() { }
    public ListRow(string key, params object[] values) : base(key, values) => Label!.Grow = 1;

    /// <summary>The one whose content is shown. Another thing than the focus.</summary>
    public bool IsSelected { get; set; }

    public Tone IconTone { get; set; } = Theme.Text.Secondary;

    protected override Vector2 MeasureContent(Vector2 offered)
    {
        // Fills only an empty style: one set beforehand stays.
        if (Label != null) Label.Style ??= Format == ButtonFormat.Large ? Theme.Type.LeadStrong : Theme.Type.Body;
        Line.Gap = Theme.Space.X3;
        Line.Padding = new(Theme.Space.X3, 0);
        return new(Line.Measure(offered).X, Format switch
        {
            ButtonFormat.Large => Theme.Size.RowLarge,
            ButtonFormat.Small => Theme.Size.Button,
            _ => Theme.Size.Row,
        });
    }

    protected override void Paint(Painter painter)
    {
        var box = new Rect(default, Size);
        if (!IsUsable)
        {
            painter.Foreground = Theme.Text.Disabled;
            // Without a tone of its own the icon follows the disabled foreground.
            if (Picture != null) Picture.Tone = null;
            return;
        }
        painter.Foreground = Theme.Text.Primary;
        if (Picture != null) Picture.Tone = IsSelected ? Theme.Accent.Base : IconTone;
        // Shown focus lights the plate fully; otherwise it follows the pointer's glide.
        Color fill = IsPressed ? Theme.Surface.ControlPressed : Theme.Surface.Control.Fade(IsFocused && Focus.IsShown ? 1 : Light);
        painter.Box(box, fill, Theme.Radius.Control);
        if (!IsSelected) return;
        painter.Box(box, Theme.Accent.Base.Fade(Theme.State.Selected), Theme.Radius.Control);
        // Six units stay free above and below: in a row 40 high the bar is 28.
        var bar = new Rect(0, 6, Theme.Stroke.SelectedBar, Size.Y - 12);
        painter.Shine(bar, Theme.Accent.Base.Fade(Theme.Shadow.GlowAlpha), 1, Theme.Shadow.Glow);
        painter.Box(bar, Theme.Accent.Base, 1);
    }
}
