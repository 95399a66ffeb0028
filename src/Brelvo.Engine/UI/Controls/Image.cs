using Brelvo.Engine.Drawing;
using Brelvo.Engine.UI.Painting;

namespace Brelvo.Engine.UI.Controls;

/// <summary>A picture, or the picture of a camera, stretched over its box. It can be filled only in part, as a gauge is.</summary>
public class Image : Widget
{
    public Texture? Picture { get; set { field = value; Relayout(); } }
    /// <summary>Multiplies the picture's colours.</summary>
    public Tone Tint { get; set; } = Color.White;
    /// <summary>For pictures on a rounded plate; at its head only the upper corners are round.</summary>
    public float Radius { get; set; }
    public bool RoundsBelow { get; set; } = true;
    /// <summary>How much of it is seen, 0 to 1, beginning at <see cref="FillFrom"/>.</summary>
    public float Fill { get; set; } = 1;
    public Anchor FillFrom { get; set; } = Anchor.Left;

    protected override Vector2 MeasureContent(Vector2 offered) => Picture == null ? default : new(Picture.Width, Picture.Height);

    protected override void Paint(Painter painter)
    {
        if (Picture == null || Fill <= 0) return;
        painter.Picture(Picture, Cut(new(default, Size)), Tint, Cut(new(0, 0, Picture.Width, Picture.Height)), Radius, RoundsBelow);
    }

    Rect Cut(Rect box)
    {
        float fill = Math.Clamp(Fill, 0, 1);
        return FillFrom switch
        {
            Anchor.Right => box with { X = box.Right - box.Width * fill, Width = box.Width * fill },
            Anchor.Top => box with { Height = box.Height * fill },
            Anchor.Bottom => box with { Y = box.Bottom - box.Height * fill, Height = box.Height * fill },
            _ => box with { Width = box.Width * fill },
        };
    }
}
