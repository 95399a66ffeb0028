using Brelvo.Engine.Drawing;
using Brelvo.Engine.UI.Controls;
using Brelvo.Engine.UI.Painting;

namespace Brelvo.Engine.UI;

/// <summary>All canvases that live, from back to front.</summary>
public static class Canvases
{
    static List<Canvas> _all = [];

    public static IReadOnlyList<Canvas> All => _all;

    public static Vector2 ScreenSize => new(Screen.Width, Screen.Height);

    /// <summary>Pixels for each unit: the whole interface grows with the window.</summary>
    public static float Scale => MathF.Min(Screen.Width / 1280f, Screen.Height / 720f);

    /// <summary>The player's wish: 1 is normal.</summary>
    public static float InterfaceSize { get; set; } = 1;

    /// <summary>The frontmost widget that catches the pointer there.</summary>
    public static Widget? At(Vector2 pixel)
    {
        for (int i = _all.Count - 1; i >= 0; i--)
        {
            _all[i].LayOut();
            if (_all[i].Meet(pixel) is { } hit) return hit;
        }
        return null;
    }

    /// <summary>The frontmost window or page; the focus stays in it.</summary>
    public static Widget? Front()
    {
        for (int i = _all.Count - 1; i >= 0; i--)
            if (Front(_all[i]) is { } holder) return holder;
            else if (Controls(_all[i]).Any()) return _all[i];
        return null;
    }

    static Widget? Front(Widget from)
    {
        if (from.OwnFade is { BlocksPointer: false }) return null; // on its way out, or only to look at
        for (int i = from.Children.Count - 1; i >= 0; i--)
            if (from.Children[i] is Widget { ActiveSelf: true } child && Front(child) is { } holder) return holder;
        return from is IFocusHolder and not Canvas ? from : null;
    }

    /// <summary>Everything below a widget that can have the focus now, in the order of drawing.</summary>
    public static IEnumerable<Control> Controls(Widget from)
    {
        if (from.OwnFade is { Interactable: false }) yield break;
        if (from is Control { IsUsable: true, TakesFocus: true } control) yield return control;
        foreach (var child in from.Children)
            if (child is Widget { ActiveSelf: true } widget)
                foreach (var below in Controls(widget)) yield return below;
    }

    /// <summary>Once a frame, after everything has moved: the layout is brought up to date.</summary>
    internal static void Frame()
    {
        Atlas.Shared.MakeRoom();
        Theme.Frame();
        for (int i = 0; i < _all.Count; i++) _all[i].LayOut();
        Pointer.Frame();
        Focus.Frame();
    }

    /// <summary>Makes the triangles of every canvas on the screen. The window calls this when it draws.</summary>
    public static void Draw() { for (int i = 0; i < _all.Count; i++) if (_all[i].IsOnScreen) _all[i].Draw(); }

    internal static void Change(Canvas canvas, bool lives)
    {
        if (!lives) _all.Remove(canvas);
        else if (!_all.Contains(canvas)) _all.Add(canvas);
        Sort();
    }

    // Insertion keeps canvases of the same order as they came.
    internal static void Sort()
    {
        for (int i = 1; i < _all.Count; i++)
            for (int j = i; j > 0 && _all[j - 1].Order > _all[j].Order; j--) (_all[j - 1], _all[j]) = (_all[j], _all[j - 1]);
    }
}
