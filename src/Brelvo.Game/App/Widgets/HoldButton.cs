namespace Brelvo.Game.App.Widgets;

/// <summary>A button that acts as long as it is held, by one finger.</summary>
public sealed class HoldButton : Component, IPointerPress, IPointerHover
{
    const int Nobody = int.MinValue;

    /// <summary>The pointer that did it; none when the button itself went away.</summary>
    public readonly GameEvent<PointerEvent?> OnPressed = new(), OnReleased = new();

    public bool _touchOnly = true, _releaseOnExit;

    int _activePointerId = Nobody;

    public bool IsPressed { get; private set; }

    public void OnPointerDown(PointerEvent pointer)
    {
        if (IsPressed || _touchOnly && pointer.Kind != PointerKind.Touch) return;
        (IsPressed, _activePointerId) = (true, pointer.Id);
        OnPressed.Raise(pointer);
    }

    public void OnPointerUp(PointerEvent pointer) { if (pointer.Id == _activePointerId) Release(pointer); }
    public void OnPointerEnter(PointerEvent pointer) { }
    public void OnPointerExit(PointerEvent pointer) { if (_releaseOnExit && pointer.Id == _activePointerId) Release(pointer); }

    protected override void OnDisable() => Release(null);

    void Release(PointerEvent? pointer)
    {
        if (!IsPressed) return;
        (IsPressed, _activePointerId) = (false, Nobody);
        OnReleased.Raise(pointer);
    }
}
