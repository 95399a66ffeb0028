/*
 * Sizes and paints a button from its format, kind and state. Measuring takes the height from the
 * format alone, and the width from the content line with its padding. Painting asks Colors for
 * fill, border and text, then draws either a lit primary box or a flat one with an outline.
 */
using Brelvo.Engine.Drawing;
using Brelvo.Engine.UI.Painting;

namespace Brelvo.Engine.UI.Controls;

public partial class Button
{
    protected override Vector2 MeasureContent(Vector2 offered)
    {
        float height = Format switch { ButtonFormat.Small => Theme.Size.ButtonSmall, ButtonFormat.Large => Theme.Size.ButtonLarge, _ => Theme.Size.Button };
        float side = Format switch { ButtonFormat.Small => Theme.Space.X3, ButtonFormat.Large => Theme.Space.X6, _ => Theme.Space.X4 } + Theme.Stroke.Hair;
        bool isIcon = Label == null && Line.Children.Count == 1 && Line.Children[0] is Icon;
        // A style that is already set stays, even when the format changes later.
        if (Label != null) Label.Style ??= Format == ButtonFormat.Large ? Theme.Type.LeadStrong : Theme.Type.Label;
        Line.Gap = Theme.Space.X2;
        Line.Pack = Align.Center;
        // A lone icon gets the same room beside it as above and below, so a button around an icon
        // of the theme's size comes out square.
        Line.Padding = new(isIcon ? (height - Theme.Size.Icon) / 2 : side, 0);
        return new(Line.Measure(offered).X, height);
    }

    protected override void Paint(Painter painter)
    {
        var (fill, border, text) = Colors();
        var box = new Rect(0, IsPressed ? Theme.State.PressedDown : 0, Size.X, Size.Y);
        // The content sinks with the box while pressed; only the painting moves, the measured size
        // stays.
        Line.LocalPosition = new(0, box.Y, 0);
        painter.Foreground = text;
        if (Kind == ButtonKind.Primary && IsUsable)
        {
            // Light from above: a bright line below the upper edge.
            var inside = box.Grow(-Theme.Stroke.Hair);
            painter.Box(box, fill, Theme.Radius.Control);
            painter.Box(inside, Color.Lerp(fill, Color.White, .4f), Theme.Radius.Control - Theme.Stroke.Hair);
            // Starts one unit lower than the bright box and covers the rest of it, so just the top
            // unit stays bright.
            painter.Box(inside with { Y = inside.Y + 1, Height = inside.Height - 1 }, fill, Theme.Radius.Control - Theme.Stroke.Hair);
            return;
        }
        painter.Box(box, fill, Theme.Radius.Control);
        painter.Outline(box, border, Theme.Stroke.Hair, Theme.Radius.Control);
    }

    (Color Fill, Color Border, Color Text) Colors()
    {
        if (!IsUsable) return (Theme.Surface.Control.Fade(Theme.State.Disabled), Color.Clear, Theme.Text.Disabled);
        // A press shows at once, whereas hovering blends by Light: 0 gives the still colour, 1 the
        // lit one.
        Color Mix(Color still, Color lit, Color pressed) => IsPressed ? pressed : Color.Lerp(still, lit, Light);
        Color plain = Mix(Theme.Surface.Control, Theme.Surface.ControlHover, Theme.Surface.ControlPressed);
        // Primary needs no border, as Paint returns before the outline.
        return Kind switch
        {
            ButtonKind.Primary => (
                Mix(Theme.Accent.Base, Theme.Accent.Bright, Color.Lerp(Theme.Accent.Base, Theme.Surface.Well, .18f)),
                default, Theme.Text.OnAccent),
            ButtonKind.Ghost => (
                Mix(Color.Clear, Theme.Line.Soft, Theme.Part.RowAlt), default,
                Mix(Theme.Text.Secondary, Theme.Text.Primary, Theme.Text.Secondary)),
            ButtonKind.Danger => (
                Mix(Theme.Surface.Control, Theme.Status.DangerFill, Color.Lerp(Theme.Status.DangerFill, Theme.Surface.Well, .25f)),
                Theme.Status.Danger.Fade(Theme.State.Disabled), Mix(Theme.Status.Danger, Color.White, Color.White)),
            _ => (plain, Theme.Line.Soft, Theme.Text.Primary),
        };
    }
}
