namespace Brelvo.Engine.UI;

public enum PointerKind { Mouse, Pen, Touch }

/// <summary>What a mouse, a pen or a finger does. One object lives from the press to the release, so handlers may compare it.</summary>
public sealed class PointerEvent
{
    /// <summary>Below zero for a mouse's buttons (-1 left, -2 right, -3 middle), from 0 on for fingers.</summary>
    public int Id { get; init; }
    public PointerKind Kind { get; init; }

    /// <summary>In pixels of the window, from its top left corner.</summary>
    public Vector2 Position { get; internal set; }
    public Vector2 PressPosition { get; internal set; }
    /// <summary>The way since this pointer's last event.</summary>
    public Vector2 Delta { get; internal set; }
    /// <summary>Turns of the wheel, up is positive.</summary>
    public Vector2 Scroll { get; internal set; }
    public bool IsDragging { get; internal set; }

    /// <summary>What lies under the pointer.</summary>
    public Widget? Over { get; internal set; }

    internal Widget? Pressed, Clicked, Dragged;

    /// <summary>Position on this widget, in its own units.</summary>
    public Vector2 On(Widget widget) => widget.FromScreen(Position);
}
