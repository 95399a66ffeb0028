using Brelvo.Engine.Drawing;
using Brelvo.Engine.UI.Painting;

namespace Brelvo.Engine.UI.Controls;

public partial class Button
{
    float Tall => Format switch { ButtonFormat.Small => Theme.Size.ButtonSmall, ButtonFormat.Large => Theme.Size.ButtonLarge, _ => Theme.Size.Button };

    protected override Vector2 MeasureContent(Vector2 offered)
    {
        if (Label != null) Label.Style ??= Format == ButtonFormat.Large ? Theme.Type.Lead : Theme.Type.Label;
        _row.Gap = Theme.Space.X2;
        _row.Pack = Align.Center;
        float side = Label == null ? (Tall - Theme.Size.Icon) / 2 : Format == ButtonFormat.Large ? Theme.Space.X6 : Theme.Space.X4;
        _row.Padding = new(side, 0);
        return new(_row.Measure(offered).X, Tall);
    }

    protected override void Paint(Painter painter)
    {
        var (fill, border, text) = Colors();
        var box = new Rect(0, IsPressed ? 1 : 0, Size.X, Size.Y);
        painter.Box(box, fill, Theme.Radius.Control);
        painter.Outline(box, border, Theme.Stroke.Hair, Theme.Radius.Control);
        painter.Foreground = text;
    }

    (Color Fill, Color Border, Color Text) Colors()
    {
        if (!IsUsable) return (Kind == ButtonKind.Ghost ? Color.Clear : Theme.Surface.Control.Fade(.45f), Color.Clear, Theme.Text.Disabled);
        Color plain = IsPressed ? Theme.Surface.ControlPressed : IsHovered ? Theme.Surface.ControlHover : Theme.Surface.Control;
        return Kind switch
        {
            ButtonKind.Primary => (IsPressed ? Color.Lerp(Theme.Accent.Base, Color.Black, .15f) : IsHovered ? Theme.Accent.Bright : Theme.Accent.Base, Color.Clear, Theme.Text.OnAccent),
            ButtonKind.Ghost => (IsPressed || IsHovered ? plain : Color.Clear, Color.Clear, IsHovered ? Theme.Text.Primary : Theme.Text.Secondary),
            ButtonKind.Danger => IsHovered || IsPressed ? (Theme.Status.DangerFill, Color.Clear, Color.White) : (plain, Theme.Status.Danger.Fade(.5f), Theme.Status.Danger),
            _ => (plain, Theme.Line.Soft, Theme.Text.Primary),
        };
    }
}
