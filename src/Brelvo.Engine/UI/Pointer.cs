using Brelvo.Engine.Objects;
using Brelvo.Engine.Time;

namespace Brelvo.Engine.UI;

/// <summary>
/// Brings what mouse, pen and fingers do to the widgets under them. Whoever reads the devices reports here in pixels of the
/// window; tests do the same.
/// </summary>
public static class Pointer
{
    public const int LeftButton = -1, RightButton = -2, MiddleButton = -3;
    /// <summary>A press that moves further than this many units becomes a drag.</summary>
    const float DragStart = 6;
    /// <summary>A second press so soon after the first, in seconds, belongs to a double click.</summary>
    const float DoubleClick = .3f;

    static PointerEvent? _mouse;
    static PointerEvent Mouse => _mouse ??= new() { Id = LeftButton };
    static List<PointerEvent> _down = [];
    static (Widget? On, Vector2 At, double Time) _lastPress = (null, default, double.MinValue);

    /// <summary>The free pointer's place, in pixels.</summary>
    public static Vector2 Position => Mouse.Position;

    public static void Move(Vector2 position, int id = LeftButton)
    {
        var pressed = _down.Find(p => p.Id == id);
        if (id < 0)
        {
            if (position != Mouse.Position) Focus.Hide();
            Follow(Mouse, position);
        }
        if (pressed == null) return;
        Follow(pressed, position);
        if (!pressed.IsDragging && Vector2.Distance(pressed.PressPosition, position) > DragStart * Canvases.Scale) BeginDrag(pressed);
        if (pressed.IsDragging) Tell<IPointerDrag>(pressed.Dragged, pressed, static (h, p) => h.OnDrag(p));
    }

    public static void Press(Vector2 position, int id = LeftButton, PointerKind kind = PointerKind.Mouse)
    {
        if (_down.Exists(p => p.Id == id)) return;
        Move(position, id);
        // Who clicks twice doesn't mean what the first click brought under the pointer.
        var (before, on) = (_lastPress, Find<IPointerClick>(Canvases.At(position)));
        bool again = Clock.RealNow - before.Time < DoubleClick && Vector2.Distance(position, before.At) <= DragStart * Canvases.Scale;
        _lastPress = (again ? before.On : on, position, Clock.RealNow);
        if (on != _lastPress.On) return;
        var pointer = new PointerEvent { Id = id, Kind = kind, Position = position, PressPosition = position };
        _down.Add(pointer);
        Hover(pointer, Canvases.At(position));
        if (id == LeftButton || kind != PointerKind.Mouse) Focus.Press(pointer.Over);
        pointer.Clicked = Find<IPointerClick>(pointer.Over);
        pointer.Dragged = Find<IPointerDrag>(pointer.Over);
        pointer.Pressed = Tell<IPointerPress>(pointer.Over, pointer, static (h, p) => h.OnPointerDown(p));
    }

    public static void Release(int id = LeftButton)
    {
        if (_down.Find(p => p.Id == id) is not { } pointer) return;
        _down.Remove(pointer);
        Tell<IPointerPress>(pointer.Pressed, pointer, static (h, p) => h.OnPointerUp(p));
        if (pointer.IsDragging) Tell<IPointerDrag>(pointer.Dragged, pointer, static (h, p) => h.OnEndDrag(p));
        else if (pointer.Clicked != null && Find<IPointerClick>(Canvases.At(pointer.Position)) == pointer.Clicked)
            Tell<IPointerClick>(pointer.Clicked, pointer, static (h, p) => h.OnPointerClick(p));
        Hover(pointer, null);
    }

    /// <summary>Turns of the wheel, up is positive.</summary>
    public static void Scroll(Vector2 turns)
    {
        Mouse.Scroll = turns;
        Tell<IPointerScroll>(Canvases.At(Position), Mouse, static (h, p) => h.OnScroll(p));
        Mouse.Scroll = default;
    }

    /// <summary>Once a frame: what moved under a resting pointer is met as well, and what is gone is let go.</summary>
    internal static void Frame()
    {
        Hover(Mouse, Canvases.At(Position));
        Windows.Tooltips.Follow(_down.Count == 0 ? Mouse.Over : null);
    }

    static void Follow(PointerEvent pointer, Vector2 position)
    {
        pointer.Delta = position - pointer.Position;
        pointer.Position = position;
        Hover(pointer, Canvases.At(position));
    }

    // The nearest that can be dragged takes the press away from a button on it: a list scrolls although it was caught by a row.
    static void BeginDrag(PointerEvent pointer)
    {
        if (pointer.Dragged == null) return;
        pointer.IsDragging = true;
        if (pointer.Pressed != pointer.Dragged)
        {
            Tell<IPointerPress>(pointer.Pressed, pointer, static (h, p) => h.OnPointerUp(p));
            pointer.Pressed = null;
        }
        Tell<IPointerDrag>(pointer.Dragged, pointer, static (h, p) => h.OnBeginDrag(p));
    }

    // Whoever lies between the old and the new widget and their common parent is left or entered.
    static void Hover(PointerEvent pointer, Widget? now)
    {
        var before = pointer.Over;
        if (before == now) return;
        pointer.Over = now;
        for (var left = before; left != null && !left.Holds(now); left = left.Parent as Widget)
            Here<IPointerHover>(left, pointer, static (h, p) => h.OnPointerExit(p));
        for (var met = now; met != null && !met.Holds(before); met = met.Parent as Widget)
            Here<IPointerHover>(met, pointer, static (h, p) => h.OnPointerEnter(p));
    }

    /// <summary>Who hears such events, from this widget up: the widget itself or a component on it.</summary>
    public static T? Handler<T>(Widget? from) where T : class => Find<T>(from) is { } found ? found.Get<T>() ?? found as T : null;

    /// <summary>The first widget from here up that hears such events.</summary>
    static Widget? Find<T>(Widget? from) where T : class
    {
        for (var widget = from.OrNone(); widget != null; widget = widget.Parent as Widget)
            if (widget is T || widget.Get<T>() != null) return widget;
        return null;
    }

    static Widget? Tell<T>(Widget? from, PointerEvent pointer, Action<T, PointerEvent> call) where T : class
    {
        var found = Find<T>(from);
        if (found != null) Here(found, pointer, call);
        return found;
    }

    static void Here<T>(Widget widget, PointerEvent pointer, Action<T, PointerEvent> call) where T : class
    {
        for (int i = 0; i < widget.Components.Count; i++)
            if (widget.Components[i] is { IsRunning: true } component and T heard) Guard(heard, component, pointer, call);
        if (widget is T handler) Guard(handler, widget, pointer, call);
    }

    static void Guard<T>(T handler, object where, PointerEvent pointer, Action<T, PointerEvent> call)
    {
        try { call(handler, pointer); }
        catch (Exception error) { Log.Unhandled(where.ToString()!, error); }
    }
}
