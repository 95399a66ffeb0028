namespace Brelvo.Engine.UI;

// What a widget, or a component on it, implements to hear the pointer. An event goes to the frontmost widget under the
// pointer that catches it, and from there up to the first that has a handler.

public interface IPointerHover
{
    void OnPointerEnter(PointerEvent pointer);
    void OnPointerExit(PointerEvent pointer);
}

public interface IPointerPress
{
    void OnPointerDown(PointerEvent pointer);
    /// <summary>Wherever the pointer is by then. Also when a drag took the press away.</summary>
    void OnPointerUp(PointerEvent pointer);
}

/// <summary>Pressed and released on the same widget, with no drag in between.</summary>
public interface IPointerClick
{
    void OnPointerClick(PointerEvent pointer);
}

public interface IPointerDrag
{
    void OnBeginDrag(PointerEvent pointer);
    void OnDrag(PointerEvent pointer);
    void OnEndDrag(PointerEvent pointer);
}

/// <summary>The wheel.</summary>
public interface IPointerScroll
{
    void OnScroll(PointerEvent pointer);
}
