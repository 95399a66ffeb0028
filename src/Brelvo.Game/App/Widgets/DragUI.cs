namespace Brelvo.Game.App.Widgets;

/// <summary>A part of the interface that the player drags to where he wants it.</summary>
public sealed class DragUI : Component, IPointerDrag
{
    public const float LeastScale = .5f, MostScale = 2;

    public readonly GameEvent<DragUI> OnSelect = new();

    public string _id = "";
    public bool _canChangeScale = true;
    public float _minScale = LeastScale, _maxScale = MostScale;

    Vector2 _offset;

    public string ID => _id;
    public float MinScale => _minScale;
    public float MaxScale => _maxScale;
    public bool CanChangeScale => _canChangeScale;
    public bool IsDragging { get; private set; }

    Widget Widget => (Widget)Object;

    /// <summary>Where it stands from its anchor, in units.</summary>
    public Vector2 AnchoredPosition
    {
        get => new(Widget.Place.X, Widget.Place.Y);
        set => Widget.Place = new(Widget.Place.Anchor, value.X, value.Y);
    }

    public float Scale { get => Widget.Zoom; set => Widget.Zoom = value; }

    // What lies below has to feel the drop.
    public void OnBeginDrag(PointerEvent pointer)
    {
        Widget.Fade.BlocksPointer = false;
        IsDragging = true;
        _offset = Place(pointer.PressPosition) - AnchoredPosition; // it hangs where it was taken hold of
        OnSelect.Raise(this);
    }

    public void OnDrag(PointerEvent pointer) { if (IsDragging) MoveTo(Place(pointer.Position) - _offset); }

    /// <summary>As near to there as it is seen whole.</summary>
    public void MoveTo(Vector2 position)
    {
        AnchoredPosition = position;
        Widget.Place = Widget.Place.Within(((Widget)Object.Parent!).Size, Widget.Size * Scale);
    }

    public void OnEndDrag(PointerEvent pointer)
    {
        Widget.Fade.BlocksPointer = true;
        IsDragging = false;
    }

    Vector2 Place(Vector2 pixel) => ((Widget)Object.Parent!).FromScreen(pixel);

    protected override void OnDestroy() => OnSelect.Clear();
}
