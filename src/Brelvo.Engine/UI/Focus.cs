using Brelvo.Engine.Input;
using Brelvo.Engine.Objects;
using Brelvo.Engine.UI.Controls;

namespace Brelvo.Engine.UI;

/// <summary>Which control the keyboard and the gamepad speak to. It always lies in the frontmost window or page.</summary>
public static class Focus
{
    const float OutOfRow = 100_000;

    static Control? _current;

    public static Control? Current => _current.OrNone();

    /// <summary>The ring is hidden while the mouse is used, and comes back with the next key.</summary>
    public static bool IsShown { get; private set; }

    public static void Set(Control? control, bool shown = true)
    {
        IsShown = shown;
        if (control == Current) return;
        _current = control;
        if (control == null) return;
        for (var above = control.Parent as Widget; above != null; above = above.Parent as Widget)
        {
            if (above is IFocusHolder holder) holder.LastFocus = control;
            if (above is ScrollView scroll && shown) scroll.Reveal(control);
        }
    }

    /// <summary>One step: x to the right, y down. A slider and its like take the step for themselves.</summary>
    public static void Move(Vector2 direction)
    {
        if (!Renew()) return;
        if (Current!.Step(direction)) return;
        for (var above = Current.Parent as Widget; above != null; above = above.Parent as Widget) (above as ScrollView)?.MakeWay(Current, direction);
        if (Nearest(Current, direction) is { } next) Set(next);
    }

    /// <summary>Enter, or A on a gamepad. False when nothing has the focus.</summary>
    public static bool Submit()
    {
        bool isUsedUp = Current is { IsUsable: false } used && Canvases.Front()?.Holds(used) == true;
        Renew();
        if (Current is not { } control) return false;
        if (!isUsedUp) control.Submit(); // else the key only shows where the player goes on
        return true;
    }

    /// <summary>A typed character. Only a text field wants any.</summary>
    public static bool Type(char character) => Current is TextField field && field.Type(character);

    /// <summary>Escape, or B on a gamepad. True when something small in front was closed by it; else it is for the page or the game.</summary>
    public static bool Back() => Canvases.Front() is IClosesFirst front && front.TryClose();

    /// <summary>A key that works anywhere on the page: whoever is nearest to the focus may take it, then everybody else in front.</summary>
    public static bool Press(Shortcut shortcut)
    {
        // A window that has closed may still hold the focus.
        for (Widget? from = Current is { IsActive: true } ? Current : null; from != null; from = from.Parent as Widget)
            if (from is IShortcuts near && near.Hear(shortcut)) return true;
        return Canvases.Front() is { } front && Tell(front, shortcut);
    }

    static bool Tell(Widget from, Shortcut shortcut)
    {
        if (from is IShortcuts listener && listener.Hear(shortcut)) return true;
        foreach (var child in from.Shown) if (Tell(child, shortcut)) return true;
        return false;
    }

    /// <summary>Makes sure that something in the frontmost window has the focus. False when the ring had to be brought back first.</summary>
    static bool Renew()
    {
        var front = Canvases.Front();
        bool holds = Current is { IsUsable: true } control && (front?.Holds(control) ?? true);
        if (holds && IsShown) return true;
        Set(holds ? Current : First(front));
        return false;
    }

    /// <summary>Where a window or page begins: where the player was, else what it names, else its first control.</summary>
    static Control? First(Widget? front)
    {
        if (front is IFocusHolder holder)
        {
            if (holder.LastFocus.OrNone() is { } last && front.Holds(last)) return last.IsUsable ? last : Closest(front, last);
            if (holder.FirstFocus.OrNone() is { IsUsable: true } first) return first;
        }
        return front == null ? null : Canvases.Controls(front).FirstOrDefault();
    }

    // Who has used up a button, as by buying, goes on beside it.
    static Control? Closest(Widget front, Control used)
    {
        var place = used.PixelBox.Center;
        return Canvases.Controls(front).MinBy(other => Vector2.DistanceSquared(other.PixelBox.Center, place));
    }

    /// <summary>A window or page that just opened takes the focus; the ring shows only for players without a mouse in hand.</summary>
    public static void Enter(Widget front) => Set(First(front), IsShown || Devices.Last == Device.Gamepad);

    internal static void Hide() => IsShown = false;

    /// <summary>Once a frame: when another window or page is in front now, the ring goes there.</summary>
    internal static void Frame()
    {
        if (!IsShown || _current == null || Canvases.Front() is not { } front || front is Canvas) return;
        if (Current is not { } control || !front.Holds(control)) Set(First(front));
    }

    internal static void Press(Widget? widget)
    {
        for (; widget != null; widget = widget.Parent as Widget)
            if (widget is Control { IsUsable: true, TakesFocus: true } control) { Set(control, false); return; }
        if (Current is TextField) Set(null, false);
    }

    static Control? Nearest(Control from, Vector2 direction)
    {
        if (Canvases.Front() is not { } front) return null;
        Rect start = from.PixelBox;
        Control? best = null;
        float least = float.MaxValue;
        foreach (var other in Canvases.Controls(front))
        {
            if (other == from || IsOutOfSight(other, from)) continue;
            var box = other.PixelBox;
            // How far it lies in the direction, from edge to edge, and how far beside the way.
            var way = box.Center - start.Center;
            float along = Vector2.Dot(way, direction);
            if (along <= 1) continue;
            var gap = Vector2.Max(Vector2.Max(box.Corner - start.Corner - start.Size, start.Corner - box.Corner - box.Size), Vector2.Zero);
            float ahead = Vector2.Dot(gap, Vector2.Abs(direction)), beside = Vector2.Dot(gap, Vector2.One - Vector2.Abs(direction));
            // What only overlaps in this direction is a neighbour across, not ahead; and beside a list one goes sideways.
            if (beside > 0 && (ahead <= 0 || direction.Y != 0 && IsBesideList(other, from))) continue;
            float cost = ahead + beside * 3 + Vector2.Dot(Vector2.Abs(way), Vector2.One - Vector2.Abs(direction)) * .1f;
            // To the side the row comes first, however wide its gaps are.
            if (direction.X != 0 && beside > 0) cost += OutOfRow;
            if (cost < least) (best, least) = (other, cost);
        }
        return best;
    }

    static bool IsBesideList(Control control, Control from)
    {
        for (var above = from.Parent as Widget; above != null && !above.Holds(control); above = above.Parent as Widget)
            if (above is ScrollView { PixelBox: var list } && (control.PixelBox.X >= list.Right || control.PixelBox.Right <= list.X)) return true;
        return false;
    }

    // Of a list that the focus is not in, only what is seen counts.
    static bool IsOutOfSight(Control control, Control from)
    {
        for (var above = control.Parent as Widget; above != null && !above.Holds(from); above = above.Parent as Widget)
            if (above.Clips && !above.PixelBox.Contains(control.PixelBox.Center)) return true;
        return false;
    }
}
