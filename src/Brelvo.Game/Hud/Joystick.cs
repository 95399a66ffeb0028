/*
 * Turns the finger's place on the widget into a steering direction. Press and drag both run
 * through Follow, which sets Value, and Paint places the knob from it. Value goes back to zero
 * when the finger lifts and whenever the widget is switched on or off, so no steering is left
 * over.
 */
namespace Brelvo.Game.Hud;

/// <summary>A stick on the screen, steered by the finger that rests on it.</summary>
public sealed class Joystick : Widget, IPointerPress, IPointerDrag
{
    const float Reach = 56, Knob = 26;

    public Joystick() => (Width, Height, CatchesPointer) = (2 * Reach, 2 * Reach, true);

    /// <summary>Right and up are positive, the rim is 1.</summary>
    public Vector2 Value { get; private set; }

    public void OnPointerDown(PointerEvent pointer) => Follow(pointer);
    public void OnPointerUp(PointerEvent pointer) => Value = default;
    public void OnBeginDrag(PointerEvent pointer) { }
    public void OnDrag(PointerEvent pointer) => Follow(pointer);
    public void OnEndDrag(PointerEvent pointer) { }

    void Follow(PointerEvent pointer)
    {
        // A finger 28 to the right of the centre gives (0.5, 0). Screen y grows downwards, hence
        // the flip, which Paint undoes.
        var way = (pointer.On(this) - Size / 2) / Reach * new Vector2(1, -1);
        // Within the rim the divisor is 1, so the centre gives zero and not 0 / 0; a length of 2
        // is halved to 1.
        Value = way / MathF.Max(way.Length(), 1);
    }

    protected override void OnActiveChanged()
    {
        base.OnActiveChanged();
        Value = default;
    }

    protected override void Paint(Painter painter)
    {
        painter.Disc(Size / 2, Reach, Theme.Surface.HudPlate);
        painter.Arc(Size / 2, Reach, Theme.Stroke.Hair, 0, 1, Theme.Line.Strong);
        painter.Disc(Size / 2 + Value * new Vector2(1, -1) * (Reach - Knob), Knob, Theme.Line.Strong);
    }
}
