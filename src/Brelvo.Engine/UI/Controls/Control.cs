using Brelvo.Engine.Objects;
using Brelvo.Engine.UI.Painting;

namespace Brelvo.Engine.UI.Controls;

/// <summary>Something the player can use with mouse, keyboard and gamepad. How it looks in each state is up to the look.</summary>
public abstract class Control : Widget, IPointerHover, IPointerPress
{
    /// <summary>The player has pressed a button or chosen something, and it has done what it does.</summary>
    public static readonly GameEvent OnUsed = new();

    protected Control(string name = "") : base(name) => CatchesPointer = true;

    public bool Interactable { get; set; } = true;

    /// <summary>Off for a part of a larger control that has the focus in its place.</summary>
    public bool TakesFocus { get; set; } = true;

    /// <summary>Whether it reacts right now: switched on itself, in all groups above, and seen.</summary>
    public bool IsUsable => Interactable && IsReachable;

    public bool IsHovered { get; private set; }
    public bool IsPressed { get; private set; }
    public bool IsFocused => Focus.Current == this;

    Glide _hover;

    /// <summary>How far it has come alight under the pointer, 0 to 1.</summary>
    protected float Light => _hover.Toward(IsHovered && IsUsable, Theme.Motion.Instant);

    /// <summary>Enter, or A on a gamepad.</summary>
    public virtual void Submit() { }

    /// <summary>Takes an arrow key for itself, as a slider does; false lets the focus move on.</summary>
    public virtual bool Step(Vector2 direction) => false;

    public virtual void OnPointerEnter(PointerEvent pointer) => IsHovered = true;
    public virtual void OnPointerExit(PointerEvent pointer) => IsHovered = false;
    public virtual void OnPointerDown(PointerEvent pointer) => IsPressed = IsUsable && IsUse(pointer);
    public virtual void OnPointerUp(PointerEvent pointer) => IsPressed = false;

    /// <summary>The left button, or a finger.</summary>
    protected static bool IsUse(PointerEvent pointer) => pointer.Kind != PointerKind.Mouse || pointer.Id == Pointer.LeftButton;

    protected override void OnActiveChanged()
    {
        base.OnActiveChanged();
        if (!IsActive) IsHovered = IsPressed = false;
    }

    /// <summary>The corners of its ring.</summary>
    protected virtual float RingRadius => Theme.Radius.Control;

    protected override void PaintOver(Painter painter)
    {
        if (IsFocused && Focus.IsShown) painter.FocusRing(new(default, Size), RingRadius);
    }
}
