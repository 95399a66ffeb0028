using Brelvo.Engine.Drawing;

namespace Brelvo.Engine.UI.Painting;

/// <summary>
/// What a widget draws with. Places are the widget's own units; edges are rounded to whole pixels. Everything becomes
/// triangles in one <see cref="TriangleList"/>, cut at the clip on the way, so that nothing has to be drawn apart.
/// </summary>
public sealed partial class Painter
{
    /// <summary>What changes from widget to widget.</summary>
    internal struct State
    {
        public Matrix3x2 ToPixels, Turn;
        public float Density;
        public float Alpha;
        public Rect Clip;
        public bool IsStraight, IsClipped;
        public Color Foreground;
    }

    TriangleList _list = null!;
    State _now;
    (State, Rect, float)? _ring;

    /// <summary>Pixels for each unit.</summary>
    public float Density => _now.Density;

    /// <summary>For texts and icons below this widget that have no colour of their own.</summary>
    public Color Foreground { get => _now.Foreground; set => _now.Foreground = value; }

    internal void Begin(TriangleList list, float density, Vector2 pixels)
    {
        _list = list;
        _list.Clear();
        _now = new() { Density = density, Alpha = 1, Clip = new(default, pixels), Foreground = Theme.Text.Primary };
        Use(Matrix3x2.CreateScale(density));
    }

    internal State Enter(in Matrix3x2 pose, float zoom, float alpha, Rect? clip)
    {
        var before = _now;
        _now.Density *= zoom;
        Use(pose * _now.ToPixels);
        _now.Alpha *= alpha;
        if (clip is { } box)
        {
            _now.Clip = _now.Clip.Overlap(Around(box));
            _now.IsClipped = true;
        }
        return before;
    }

    internal void Leave(in State before) => _now = before;

    /// <summary>From here to <see cref="Unclip"/> only what lies in this box is drawn.</summary>
    public Rect Clip(Rect box)
    {
        var before = _now.Clip;
        _now.Clip = before.Overlap(Around(box));
        return before;
    }

    public void Unclip(Rect before) => _now.Clip = before;

    // A turned box is widened to the upright one around it.
    Rect Around(Rect box)
    {
        Vector2 a = Vector2.Transform(box.Corner, _now.ToPixels), b = Vector2.Transform(box.Corner + box.Size, _now.ToPixels);
        return new(Vector2.Min(a, b), Vector2.Abs(b - a));
    }

    /// <summary>Whether a widget of this size can be seen at all. Outside of clips it always is, as children may lie anywhere.</summary>
    internal bool IsVisible(Vector2 size)
    {
        const float Shine = 32; // glows and shadows reach beyond the box
        if (_now.Alpha <= 0) return false;
        if (!_now.IsClipped || !_now.IsStraight) return true;
        var corner = Vector2.Transform(new(-Shine), _now.ToPixels);
        var seen = new Rect(corner, (size + new Vector2(2 * Shine)) * Density).Overlap(_now.Clip);
        return seen.Width > 0 && seen.Height > 0;
    }

    void Use(in Matrix3x2 toPixels)
    {
        _now.ToPixels = toPixels;
        _now.Turn = Matrix3x2.CreateScale(1 / Density) * toPixels;
        _now.IsStraight = MathF.Abs(_now.Turn.M11 - 1) < 1e-4f && MathF.Abs(_now.Turn.M12) < 1e-4f && MathF.Abs(_now.Turn.M22 - 1) < 1e-4f;
    }

    // Inside, everything is worked out in upright pixels of the widget; Turn brings them to the canvas.

    /// <summary>The box in pixels, its edges on whole pixels of the canvas.</summary>
    Rect Snap(Rect box)
    {
        if (!_now.IsStraight) return new(box.Corner * Density, box.Size * Density);
        Vector2 corner = Snap(box.Corner), size = Snap(box.Corner + box.Size) - corner;
        // A thin line between two pixels must not vanish.
        return new(corner, new(box.Width > 0 ? MathF.Max(size.X, 1) : 0, box.Height > 0 ? MathF.Max(size.Y, 1) : 0));
    }

    Vector2 Snap(Vector2 point)
    {
        point *= Density;
        if (!_now.IsStraight) return point;
        var shift = _now.Turn.Translation;
        return new(MathF.Floor(point.X + shift.X + .5f) - shift.X, MathF.Floor(point.Y + shift.Y + .5f) - shift.Y);
    }

    /// <summary>A line's width in whole pixels, never less than one.</summary>
    int Stroke(float width) => width <= 0 ? 0 : Math.Max((int)MathF.Round(width * Density), 1);

    void Quad(Rect box, Vector2 texel, Vector2 texelEnd, Color top, Color bottom, Texture? texture = null)
    {
        Span<Corner> quad =
        [
            new(new(box.X, box.Y), texel, top), new(new(box.Right, box.Y), new(texelEnd.X, texel.Y), top),
            new(new(box.Right, box.Bottom), texelEnd, bottom), new(new(box.X, box.Bottom), new(texel.X, texelEnd.Y), bottom),
        ];
        Shape(quad, texture);
    }

    /// <summary>A convex shape in upright pixels: turned, cut at the clip, and added to the list.</summary>
    void Shape(Span<Corner> shape, Texture? texture = null)
    {
        switch (Bring(shape))
        {
            case Sight.All: _list.Add(shape, texture); break;
            case Sight.Part: Cut(shape, texture); break;
        }
    }

    enum Sight { None, Part, All }

    /// <summary>Fades and turns the corners in place, and says how much of them the clip leaves.</summary>
    Sight Bring(Span<Corner> corners)
    {
        Vector2 least = new(float.MaxValue), most = new(float.MinValue);
        foreach (ref var corner in corners)
        {
            var place = _now.IsStraight ? corner.Position + _now.Turn.Translation : Vector2.Transform(corner.Position, _now.Turn);
            corner = new(place, corner.Texel, _now.Alpha < 1 ? corner.Color.Fade(_now.Alpha) : corner.Color);
            least = Vector2.Min(least, place);
            most = Vector2.Max(most, place);
        }
        var clip = _now.Clip;
        if (least.X >= clip.Right || least.Y >= clip.Bottom || most.X <= clip.X || most.Y <= clip.Y) return Sight.None;
        return least.X >= clip.X && least.Y >= clip.Y && most.X <= clip.Right && most.Y <= clip.Bottom ? Sight.All : Sight.Part;
    }

    void Cut(ReadOnlySpan<Corner> shape, Texture? texture)
    {
        var clip = _now.Clip;
        Span<Corner> from = stackalloc Corner[shape.Length + 8], to = stackalloc Corner[shape.Length + 8];
        shape.CopyTo(from);
        int count = shape.Length;
        for (int side = 0; side < 4 && count > 0; side++)
        {
            int kept = 0;
            for (int i = 0; i < count; i++)
            {
                Corner a = from[i], b = from[(i + 1) % count];
                float insideA = Inside(a.Position, clip, side), insideB = Inside(b.Position, clip, side);
                if (insideA >= 0) to[kept++] = a;
                if (insideA >= 0 != insideB >= 0)
                {
                    float part = insideA / (insideA - insideB);
                    to[kept++] = new(Vector2.Lerp(a.Position, b.Position, part), Vector2.Lerp(a.Texel, b.Texel, part), Color.Lerp(a.Color, b.Color, part));
                }
            }
            var swap = from; from = to; to = swap;
            count = kept;
        }
        if (count >= 3) _list.Add(from[..count], texture);
    }

    static float Inside(Vector2 point, Rect clip, int side) => side switch
    {
        0 => point.X - clip.X,
        1 => clip.Right - point.X,
        2 => point.Y - clip.Y,
        _ => clip.Bottom - point.Y,
    };
}
