using Brelvo.Engine.Drawing;

namespace Brelvo.Engine.UI.Painting;

public sealed partial class Painter
{
    /// <summary>A filled box, rounded where a radius is given.</summary>
    public void Box(Rect box, Color color, float radius = 0) => Box(box, color, color, radius);

    /// <summary>A filled box whose colour changes from top to bottom.</summary>
    public void Box(Rect box, Color top, Color bottom, float radius = 0)
    {
        if (top.A + bottom.A == 0) return;
        var pixels = Snap(box);
        int round = Round(radius, pixels);
        if (round == 0) Quad(pixels, Atlas.White, Atlas.White, top, bottom);
        else Slices(pixels, round, Corners.Of(round, 0), round, top, bottom, true);
    }

    /// <summary>A filled box whose colour changes from left to right.</summary>
    public void Across(Rect box, Color left, Color right)
    {
        var pixels = Snap(box);
        Shape([
            new(pixels.Corner, Atlas.White, left), new(new(pixels.Right, pixels.Y), Atlas.White, right),
            new(new(pixels.Right, pixels.Bottom), Atlas.White, right), new(new(pixels.X, pixels.Bottom), Atlas.White, left)]);
    }

    /// <summary>A band of light across a box: brightest at its middle line, gone at both ends.</summary>
    public void Band(Rect box, Color color)
    {
        var half = box with { Width = box.Width / 2 };
        Across(half, color with { A = 0 }, color);
        Across(half with { X = half.Right }, color, color with { A = 0 });
    }

    /// <summary>Light that comes in from the edges of a box and is gone before its middle.</summary>
    public void Edges(Rect box, Color color, float depth)
    {
        if (color.A == 0) return;
        Rect outer = Snap(box), inner = outer.Grow(-depth * Density);
        Span<Vector2> around = [outer.Corner, new(outer.Right, outer.Y), new(outer.Right, outer.Bottom), new(outer.X, outer.Bottom), outer.Corner];
        Span<Vector2> within = [inner.Corner, new(inner.Right, inner.Y), new(inner.Right, inner.Bottom), new(inner.X, inner.Bottom), inner.Corner];
        var clear = color with { A = 0 };
        for (int i = 0; i < 4; i++)
            Shape(
            [
                new(around[i], Atlas.White, color),
                new(around[i + 1], Atlas.White, color),
                new(within[i + 1], Atlas.White, clear),
                new(within[i], Atlas.White, clear),
            ]);
    }

    /// <summary>The outline of a box, drawn inside of its edge.</summary>
    public void Outline(Rect box, Color color, float width, float radius = 0) => Outline(box, color, color, width, radius);

    public void Outline(Rect box, Color top, Color bottom, float width, float radius = 0)
    {
        if (top.A + bottom.A == 0) return;
        var pixels = Snap(box);
        int stroke = Stroke(width), round = Round(radius, pixels), side = Math.Max(round, stroke);
        Slices(pixels, side, Corners.Of(round, stroke), side, top, bottom, false);
    }

    /// <summary>A broken line around a box.</summary>
    public void Dashes(Rect box, Color color, float width, float dash, float gap)
    {
        for (float at = dash; at < box.Width - dash; at += dash + gap)
        {
            Box(new(box.X + at, box.Y, MathF.Min(dash, box.Width - dash - at), width), color);
            Box(new(box.X + at, box.Bottom - width, MathF.Min(dash, box.Width - dash - at), width), color);
        }
        for (float at = dash; at < box.Height - dash; at += dash + gap)
        {
            Box(new(box.X, box.Y + at, width, MathF.Min(dash, box.Height - dash - at)), color);
            Box(new(box.Right - width, box.Y + at, width, MathF.Min(dash, box.Height - dash - at)), color);
        }
    }

    /// <summary>The shadow below something that floats. Draw it before the thing itself.</summary>
    public void Shadow(Rect box, Shadow shadow, float radius) => Soft(box with { Y = box.Y + shadow.Down }, shadow.Tone, shadow.Blur, radius, false);

    /// <summary>Light around a box, none on it.</summary>
    public void Shine(Rect box, Color color, float radius, float blur) => Soft(box, color, blur, radius, true);

    void Soft(Rect box, Color color, float blur, float radius, bool hollow)
    {
        if (color.A == 0 || Theme.Effects < Effects.Glow) return;
        var pixels = Snap(box);
        float sigma = blur * Density / 2;
        var mask = Corners.Blurred(Round(radius, pixels), sigma, hollow, out float texel);
        float reach = Corners.Reach(sigma / texel) * texel;
        Slices(pixels.Grow(reach), (mask.Width - 1) * texel, mask, mask.Width - 1, color, color, !hollow);
    }

    /// <summary>A piece of a picture; the whole without <paramref name="part"/> (in texels). Rounded at all corners, or only above.</summary>
    public void Picture(Texture picture, Rect box, Color tint, Rect? part = null, float radius = 0, bool roundsBelow = true)
    {
        var texels = part ?? new(0, 0, picture.Width, picture.Height);
        var pixels = Snap(box);
        int round = Round(radius, pixels);
        if (round == 0) Quad(pixels, texels.Corner, texels.Corner + texels.Size, tint, tint, picture);
        else RoundPicture(picture, pixels, texels, tint, round, roundsBelow);
    }

    void RoundPicture(Texture picture, Rect pixels, Rect texels, Color tint, float radius, bool roundsBelow)
    {
        const int steps = 8;
        Span<Corner> shape = stackalloc Corner[4 * (steps + 1)];
        int count = 0;
        for (int corner = 0; corner < 4; corner++)
        {
            // Clockwise from the upper left one.
            var outer = new Vector2(corner is 1 or 2 ? 1 : 0, corner >= 2 ? 1 : 0);
            var middle = pixels.Corner + outer * pixels.Size + (new Vector2(.5f) - outer) * 2 * radius;
            bool isRound = corner < 2 || roundsBelow;
            for (int i = 0; i <= (isRound ? steps : 0); i++)
            {
                var (sin, cos) = MathF.SinCos((corner + 2 + (float)i / steps) * MathF.PI / 2);
                var point = isRound ? middle + new Vector2(cos, sin) * radius : pixels.Corner + outer * pixels.Size;
                shape[count++] = new(point, texels.Corner + (point - pixels.Corner) / pixels.Size * texels.Size, tint);
            }
        }
        Shape(shape[..count], picture);
    }

    /// <summary>An icon in the middle of a box, as large as its shorter side.</summary>
    public void Icon(string name, Rect box, Color color) => Icon(Icons.Number(name), box, color);

    public void Icon(int number, Rect box, Color color)
    {
        int size = (int)MathF.Round(MathF.Min(box.Width, box.Height) * Density);
        if (number < 0 || size <= 0 || color.A == 0) return;
        var mask = Icons.Of(number, size);
        var corner = Snap(box.Center - new Vector2(size / Density / 2));
        Quad(new(corner, new(size)), new(mask.X, mask.Y), new(mask.X + size, mask.Y + size), color, color);
    }

    /// <summary>Around the control that has the focus, a little outside of it and above its neighbours.</summary>
    public void FocusRing(Rect box, float radius) => _ring = (_now, box, radius);

    internal void End()
    {
        if (_ring is not var (state, box, radius)) return;
        _now = state;
        float outside = Theme.State.RingGap + Theme.State.Ring;
        Shine(box, Theme.Accent.Base.Fade(Theme.Shadow.FocusAlpha), radius, Theme.Shadow.Glow + 2 * outside);
        Outline(box.Grow(outside), Theme.Line.Focus, Theme.State.Ring, radius + outside);
        _ring = null;
    }

    int Round(float radius, Rect pixels) => (int)MathF.Min(MathF.Round(radius * Density), MathF.Min(pixels.Width, pixels.Height) / 2);

    /// <summary>A box from the mask of its top left corner: a net of four by four corners. Small boxes use only the outer part of the mask.</summary>
    void Slices(Rect box, float corner, Region mask, float texels, Color top, Color bottom, bool filled)
    {
        float partX = MathF.Min(1, box.Width / 2 / corner), partY = MathF.Min(1, box.Height / 2 / corner);
        Span<float> x = [box.X, box.X + corner * partX, box.Right - corner * partX, box.Right];
        Span<float> y = [box.Y, box.Y + corner * partY, box.Bottom - corner * partY, box.Bottom];
        Span<float> u = [mask.X, mask.X + texels * partX, mask.X + texels * partX, mask.X];
        Span<float> v = [mask.Y, mask.Y + texels * partY, mask.Y + texels * partY, mask.Y];
        Span<Corner> net = stackalloc Corner[16];
        for (int i = 0; i < 16; i++)
        {
            int row = i / 4, column = i % 4;
            var color = top == bottom ? top : Color.Lerp(top, bottom, (y[row] - box.Y) / box.Height);
            net[i] = new(new(x[column], y[row]), new(u[column], v[row]), color);
        }
        var sight = Bring(net);
        if (sight == Sight.All) _list.AddNet(net, filled);
        if (sight != Sight.Part) return;
        for (int i = 0; i < 11; i++)
            if (i % 4 != 3 && (filled || i != 5)) Cut([net[i], net[i + 1], net[i + 5], net[i + 4]], null);
    }
}
