namespace Brelvo.Engine.UI;

/// <summary>Where a widget sits in the room that its container has for it.</summary>
public enum Align { Stretch, Start, Center, End }

/// <summary>A corner, a side or the middle; <see cref="Fill"/> takes the whole room.</summary>
public enum Anchor { Fill, TopLeft, Top, TopRight, Left, Center, Right, BottomLeft, Bottom, BottomRight }

/// <summary>
/// A place on a <see cref="Layer"/>: the widget's own corner (side, middle) lies on the layer's, moved by x to the right and y down.
/// </summary>
public readonly record struct Place(Anchor Anchor, float X = 0, float Y = 0)
{
    public static implicit operator Place(Anchor anchor) => new(anchor);

    /// <summary>The anchor as a part of a box: 0 is left or top, 1 right or bottom.</summary>
    public Vector2 Point => Anchor == Anchor.Fill ? new(.5f) : new Vector2(((int)Anchor - 1) % 3, ((int)Anchor - 1) / 3) / 2;

    public Align AlongX => Anchor == Anchor.Fill ? Align.Stretch : Align.Start + ((int)Anchor - 1) % 3;
    public Align AlongY => Anchor == Anchor.Fill ? Align.Stretch : Align.Start + ((int)Anchor - 1) / 3;

    /// <summary>The nearest one at which something of this size is seen whole.</summary>
    public Place Within(Vector2 room, Vector2 size)
    {
        var free = Vector2.Max(room - size, Vector2.Zero);
        var at = Vector2.Clamp(new(X, Y), -Point * free, (Vector2.One - Point) * free);
        return new(Anchor, at.X, at.Y);
    }
}
