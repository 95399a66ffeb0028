/*
 * Plain values that layout and hit testing compute with: a widget takes its margin off its room
 * through Without, and finds the pointer through Contains.
 */
namespace Brelvo.Engine.UI;

/// <summary>A box on a canvas: x to the right, y down.</summary>
public readonly record struct Rect(float X, float Y, float Width, float Height)
{
    public Rect(Vector2 corner, Vector2 size) : this(corner.X, corner.Y, size.X, size.Y) { }

    public float Right => X + Width;
    public float Bottom => Y + Height;
    public Vector2 Corner => new(X, Y);
    public Vector2 Size => new(Width, Height);
    public Vector2 Center => new(X + Width / 2, Y + Height / 2);

    /// <summary>
    /// Left and top edges count as inside, right and bottom don't, so boxes side by side never both
    /// hold a point.
    /// </summary>
    public bool Contains(Vector2 point) => point.X >= X && point.Y >= Y && point.X < Right && point.Y < Bottom;

    public Rect Grow(float by) => new(X - by, Y - by, Width + 2 * by, Height + 2 * by);
    /// <summary>
    /// May go below zero: width 10 without 8 on either side gives -6, which Widget.Settle raises to
    /// 0 when stretching.
    /// </summary>
    public Rect Without(Edges edges) => new(X + edges.Left, Y + edges.Top, Width - edges.Across, Height - edges.Down);

    public Rect Overlap(Rect other)
    {
        float x = MathF.Max(X, other.X), y = MathF.Max(Y, other.Y);
        // Boxes apart give size 0: spans 0 to 10 and 15 to 20 give max(10 - 15, 0).
        return new(x, y, MathF.Max(MathF.Min(Right, other.Right) - x, 0), MathF.Max(MathF.Min(Bottom, other.Bottom) - y, 0));
    }
}

/// <summary>Free room at the four sides.</summary>
public readonly record struct Edges(float Left, float Top, float Right, float Bottom)
{
    /// <summary>
    /// Each value counts for both sides, so Across becomes twice the given one.
    /// </summary>
    public Edges(float across, float down) : this(across, down, across, down) { }
    public static implicit operator Edges(float everywhere) => new(everywhere, everywhere, everywhere, everywhere);

    public float Across => Left + Right;
    public float Down => Top + Bottom;
    public Vector2 Size => new(Across, Down);
}
