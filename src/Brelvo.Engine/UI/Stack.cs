namespace Brelvo.Engine.UI;

/// <summary>Children one after the other. What grows shares the room that the others leave.</summary>
public abstract class Stack(bool isRow) : Widget
{
    public float Gap { get; set => Change(ref field, value); }
    public Edges Padding { get; set => Change(ref field, value); }

    /// <summary>Where the children sit when nothing grows and room is left.</summary>
    public Align Pack { get; set => Change(ref field, value); } = Align.Start;

    /// <summary>Across the stack, for children without a wish of their own.</summary>
    public Align Across { get; set => Change(ref field, value); } = isRow ? Align.Center : Align.Stretch;

    protected override Vector2 MeasureContent(Vector2 offered)
    {
        var room = Turn(offered - Padding.Size);
        float left = room.X, across = 0, shares = 0, growing = 0;
        int count = 0;
        foreach (var child in Shown)
        {
            if (count++ > 0) left -= Gap;
            shares += child.Grow;
            if (child.Grow > 0) continue;
            var wanted = Turn(child.Measure(Turn(new(MathF.Max(left, 0), room.Y))));
            left -= wanted.X;
            across = MathF.Max(across, wanted.Y);
        }
        if (shares > 0)
            foreach (var child in Shown)
            {
                if (child.Grow <= 0) continue;
                var wanted = Turn(child.Measure(Turn(new(MathF.Max(left, 0) * child.Grow / shares, room.Y))));
                growing += wanted.X;
                across = MathF.Max(across, wanted.Y);
            }
        float used = float.IsFinite(room.X) ? room.X - left : Used(count);
        return Turn(new(used + growing, across)) + Padding.Size;
    }

    // In endless room "what is left" says nothing; the children remember what they wanted.
    float Used(int count)
    {
        float sum = Gap * Math.Max(count - 1, 0);
        foreach (var child in Shown) if (child.Grow <= 0) sum += Turn(child.Wanted).X;
        return sum;
    }

    protected override void ArrangeContent(Vector2 size)
    {
        var room = Turn(size - Padding.Size);
        float left = room.X, shares = 0;
        int count = 0;
        foreach (var child in Shown)
        {
            if (count++ > 0) left -= Gap;
            shares += child.Grow;
            if (child.Grow <= 0) left -= Turn(child.Wanted).X;
        }
        left = MathF.Max(left, 0);
        float at = shares > 0 ? 0 : Pack switch { Align.Center => left / 2, Align.End => left, _ => 0 };
        foreach (var child in Shown)
        {
            float length = child.Grow > 0 ? left * child.Grow / shares : Turn(child.Wanted).X;
            if (child.Grow > 0) child.Measure(Turn(new(length, room.Y)));
            var box = new Rect(new Vector2(Padding.Left, Padding.Top) + Turn(new(at, 0)), Turn(new(length, room.Y)));
            if (isRow) child.Arrange(box, Align.Stretch, Across); else child.Arrange(box, Across, Align.Stretch);
            at += length + Gap;
        }
    }

    // Both kinds are worked out as a row; a column swaps the axes.
    Vector2 Turn(Vector2 v) => isRow ? v : new(v.Y, v.X);
}

/// <summary>Children from left to right.</summary>
public class Row() : Stack(true);

/// <summary>Children from top to bottom.</summary>
public class Column() : Stack(false);

/// <summary>Takes the room that a row or column has left, and pushes the others apart.</summary>
public sealed class Spacer : Widget { public Spacer() => Grow = 1; }
