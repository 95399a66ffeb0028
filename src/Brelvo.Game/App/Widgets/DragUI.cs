using Brelvo.Engine.UI;

namespace Brelvo.Game.App.Widgets;

/// <summary>A part of the interface that the player drags to where he wants it.</summary>
public sealed class DragUI : Component, IPointerDrag
{
    public readonly GameEvent<DragUI> OnSelect = new();

    public string _id = "";
    public bool _canChangeScale = true;
    public float _minScale = .5f, _maxScale = 2;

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

    // What lies below has to feel the drop.
    public void OnBeginDrag(PointerEvent pointer)
    {
        Widget.Fade.BlocksPointer = false;
        IsDragging = true;
        _offset = PointerPlace(pointer) - AnchoredPosition;
        OnSelect.Raise(this);
    }

    public void OnDrag(PointerEvent pointer) { if (IsDragging) AnchoredPosition = PointerPlace(pointer) - _offset; }

    public void OnEndDrag(PointerEvent pointer)
    {
        Widget.Fade.BlocksPointer = true;
        IsDragging = false;
    }

    Vector2 PointerPlace(PointerEvent pointer) => pointer.On((Widget)Object.Parent!);

    protected override void OnDestroy() => OnSelect.Clear();
}
