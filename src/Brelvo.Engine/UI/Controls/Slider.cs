namespace Brelvo.Engine.UI.Controls;

/// <summary>A value between two ends, by dragging, clicking, or with the arrow keys.</summary>
public partial class Slider : Control, IPointerDrag, IGauge
{
    /// <summary>How many key presses go from end to end when there is no <see cref="Step"/>.</summary>
    const int KeySteps = 20;

    float _value;

    public float Min { get; set { field = value; Value = _value; } }
    public float Max { get; set { field = value; Value = _value; } } = 1;

    /// <summary>Only whole multiples of this from <see cref="Min"/> on; 0 allows every value.</summary>
    public float Unit { get; set; }

    public float Value { get => _value; set => _value = Math.Clamp(value, Min, MathF.Max(Min, Max)); }

    /// <summary>Called when the player changes it, never when the program does.</summary>
    public Action<float>? OnChange { get; set; }

    /// <summary>What stands at its right end, for instance <c>v => $"{v:0} %"</c>.</summary>
    public Func<float, string>? Describe { get; set { field = value; _shown = null; Relayout(); } }

    /// <summary>How far the value lies between its ends.</summary>
    public float Part => Max > Min ? (_value - Min) / (Max - Min) : 0;

    public override bool Step(Vector2 direction)
    {
        if (direction.X == 0) return false;
        Choose(_value + MathF.Sign(direction.X) * (Unit > 0 ? Unit : (Max - Min) / KeySteps));
        return true;
    }

    public override void OnPointerDown(PointerEvent pointer)
    {
        base.OnPointerDown(pointer);
        if (IsPressed) Follow(pointer);
    }

    public void OnBeginDrag(PointerEvent pointer) => OnDrag(pointer);
    public void OnDrag(PointerEvent pointer) { if (IsPressed) Follow(pointer); }
    public void OnEndDrag(PointerEvent pointer) { }

    void Follow(PointerEvent pointer)
    {
        var track = Track;
        Choose(Min + (pointer.On(this).X - track.X) / track.Width * (Max - Min));
    }

    void Choose(float value)
    {
        float before = _value;
        if (Unit > 0) value = Min + MathF.Round((value - Min) / Unit) * Unit;
        Value = value;
        if (_value != before) OnChange?.Invoke(_value);
    }
}
