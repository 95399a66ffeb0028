using Brelvo.Engine.Drawing;
using Brelvo.Engine.UI.Fonts;

namespace Brelvo.Engine.UI.Painting;

public sealed partial class Painter
{
    /// <summary>How far a slanted letter leans for each unit of height.</summary>
    const float Slant = .176f;
    /// <summary>What is left of the colour at a quiet end.</summary>
    const float Quiet = .6f;

    /// <summary>A text in its box. On the bare world it needs its shadow.</summary>
    public void Text(TextBlock text, Rect box, Color color, Align align = Align.Start, bool shadow = false, int quietEnd = 0)
    {
        if (text.Signs.Count == 0) return;
        if (shadow)
        {
            Letters(text, box with { Y = box.Y + 2 }, Theme.Shadow.Text.Fade(color.A / 255f * .4f), align, true);
            Letters(text, box with { Y = box.Y + 1 }, Theme.Shadow.Text.Fade(color.A / 255f), align, true);
        }
        Letters(text, box, color, align, false, quietEnd);
    }

    void Letters(TextBlock text, Rect box, Color color, Align align, bool oneColor, int quietEnd = 0)
    {
        var style = text.Style;
        float size = style.Size * Density;
        for (int number = 0; number < text.Lines.Count; number++)
        {
            var line = text.Lines[number];
            float shift = align switch { Align.Center => (box.Width - line.Width) / 2, Align.End => box.Width - line.Width, _ => 0 };
            // The line begins on a whole pixel; within it letters keep their distances to a quarter of one.
            var pen = Snap(new Vector2(box.X + shift, box.Y + style.Line * number + style.Baseline));
            for (int i = line.First; i < line.First + line.Count; i++)
            {
                var sign = text.Signs[i];
                float x = sign.X * Density;
                int whole = (int)MathF.Floor(x), step = (int)((x - whole) * Face.Steps);
                var mask = sign.Face.Mask(sign.Letter.Glyph, size, step);
                if (mask.Width == 0) continue;
                var place = pen + new Vector2(whole + mask.OffsetX, mask.OffsetY);
                var own = oneColor ? color : sign.Mark.Color ?? color;
                Letter(place, pen.Y, mask, i >= text.Signs.Count - quietEnd ? own.Fade(Quiet) : own, style.Slanted || sign.Mark.Slanted);
            }
        }
    }

    void Letter(Vector2 place, float foot, Region mask, Color color, bool slanted)
    {
        float lean = slanted ? (foot - place.Y) * Slant : 0, footLean = slanted ? (foot - place.Y - mask.Height) * Slant : 0;
        float right = place.X + mask.Width, bottom = place.Y + mask.Height;
        float u = mask.X, v = mask.Y, uEnd = mask.X + mask.Width, vEnd = mask.Y + mask.Height;
        Span<Corner> quad =
        [
            new(new(place.X + lean, place.Y), new(u, v), color), new(new(right + lean, place.Y), new(uEnd, v), color),
            new(new(right + footLean, bottom), new(uEnd, vEnd), color), new(new(place.X + footLean, bottom), new(u, vEnd), color),
        ];
        Shape(quad);
    }
}
