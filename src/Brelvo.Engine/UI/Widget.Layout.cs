using Brelvo.Engine.Objects;

namespace Brelvo.Engine.UI;

/// <summary>
/// Layout in two passes: each widget says how much room it wants, then its container gives it a box. Both are remembered
/// and worked out again only on the way from a change up to the canvas.
/// </summary>
public partial class Widget
{
    Vector2 _offered = new(float.NaN), _wanted, _corner;
    bool _newWish = true, _newPlaces = true;

    /// <summary>A fixed size; without one the content decides.</summary>
    public float? Width { get; set => Change(ref field, value); }
    public float? Height { get; set => Change(ref field, value); }
    public float MinWidth { get; set => Change(ref field, value); }
    public float MinHeight { get; set => Change(ref field, value); }
    public float MaxWidth { get; set => Change(ref field, value); } = float.PositiveInfinity;
    public float MaxHeight { get; set => Change(ref field, value); } = float.PositiveInfinity;

    /// <summary>Free room around the widget.</summary>
    public Edges Margin { get; set => Change(ref field, value); }

    /// <summary>Its share of the room that a row or column has left; 0 takes only what it needs.</summary>
    public float Grow { get; set => Change(ref field, value); }

    /// <summary>Where it sits in its room; without a wish the container decides.</summary>
    public Align? AlignX { get; set => Change(ref field, value); }
    public Align? AlignY { get; set => Change(ref field, value); }

    /// <summary>Its place when it hangs on a <see cref="Layer"/>.</summary>
    public Place Place { get; set => Change(ref field, value); }

    /// <summary>The size that its container gave it.</summary>
    public Vector2 Size { get; private set; }
    /// <summary>The room it asked for last, its margin included.</summary>
    internal Vector2 Wanted => _wanted;
    /// <summary>Its box in its parent.</summary>
    public Rect Box => new(_corner, Size);

    /// <summary>The widgets among its children that are switched on.</summary>
    protected internal ShownWidgets Shown => new(Children);

    /// <summary>Something changed that the layout depends on.</summary>
    public void Relayout()
    {
        for (Widget? widget = this; widget is { _newWish: false } or { _newPlaces: false }; widget = widget.Parent as Widget)
            widget._newWish = widget._newPlaces = true;
    }

    /// <summary>Sets a field, and lays out again when the value is another.</summary>
    protected bool Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return false;
        field = value;
        Relayout();
        return true;
    }

    /// <summary>How much room the content wants of what is offered (which may be endless).</summary>
    protected virtual Vector2 MeasureContent(Vector2 offered)
    {
        var most = Vector2.Zero;
        foreach (var child in Shown) most = Vector2.Max(most, child.Measure(offered));
        return most;
    }

    /// <summary>Gives every child its box.</summary>
    protected virtual void ArrangeContent(Vector2 size)
    {
        foreach (var child in Shown) child.Arrange(new(default, size));
    }

    /// <summary>The room it wants, its margin included.</summary>
    public Vector2 Measure(Vector2 offered)
    {
        if (!_newWish && offered == _offered) return _wanted;
        _newWish = false;
        _newPlaces = true;
        _offered = offered;
        var inner = offered - Margin.Size;
        var content = MeasureContent(Vector2.Max(new(Width ?? MathF.Min(inner.X, MaxWidth), Height ?? MathF.Min(inner.Y, MaxHeight)), Vector2.Zero));
        return _wanted = Limit(new(Width ?? content.X, Height ?? content.Y)) + Margin.Size;
    }

    /// <summary>Gives it its room. <paramref name="x"/> and <paramref name="y"/> hold where it has no wish of its own.</summary>
    public void Arrange(Rect room, Align x = Align.Stretch, Align y = Align.Stretch)
    {
        if (_newWish) Measure(room.Size); // its container took a size of its own without asking
        room = room.Without(Margin);
        var wanted = _wanted - Margin.Size;
        (float left, float width) = Settle(AlignX ?? x, room.X, room.Width, wanted.X, Width != null);
        (float top, float height) = Settle(AlignY ?? y, room.Y, room.Height, wanted.Y, Height != null);
        _corner = new(left, top);
        var size = Limit(new(width, height));
        if (size == Size && !_newPlaces) return;
        Size = size;
        _newPlaces = false;
        ArrangeContent(size);
    }

    Vector2 Limit(Vector2 size) => Vector2.Clamp(size, new(MinWidth, MinHeight), Vector2.Max(new(MaxWidth, MaxHeight), new(MinWidth, MinHeight)));

    // What has a fixed size can't stretch and stays at the start.
    static (float At, float Length) Settle(Align align, float start, float room, float wanted, bool isFixed) => align switch
    {
        Align.Stretch => (start, isFixed ? wanted : MathF.Max(room, 0)),
        Align.Center => (start + (room - wanted) / 2, wanted),
        Align.End => (start + room - wanted, wanted),
        _ => (start, wanted),
    };

    protected override void OnChildrenChanged() => Relayout();

    protected override void OnActiveChanged()
    {
        Relayout();
        (Parent as Widget)?.Relayout();
    }
}

/// <summary>Walks the widgets among an object's children that are switched on.</summary>
public struct ShownWidgets(PartList<SceneObject> children)
{
    int _next;
    public Widget Current { get; private set; } = null!;

    public readonly ShownWidgets GetEnumerator() => this;

    public bool MoveNext()
    {
        while (_next < children.Count)
            if (children[_next++] is Widget { ActiveSelf: true } widget) { Current = widget; return true; }
        return false;
    }
}
