using Brelvo.Engine.Time;
using Brelvo.Engine.UI;

namespace Brelvo.Engine.Input;

/// <summary>Brings pointer, keys and gamepad to the interface while the pointer is free.</summary>
public static class InterfaceInput
{
    /// <summary>What moves the focus, and what presses the control that has it.</summary>
    public static readonly Axes[] NavigateAxes = [Axes.LeftStick, Axes.RightStick];
    public static readonly Cross[] NavigateKeys =
        [new(Key.PadUp, Key.PadDown, Key.PadLeft, Key.PadRight), new(Key.W, Key.S, Key.A, Key.D), new(Key.Up, Key.Down, Key.Left, Key.Right)];
    public static readonly KeyBinding[] SubmitKeys = [Key.Enter, Key.KeypadEnter, Key.PadSouth];

    static readonly (Key Key, int Pointer)[] Buttons =
        [(Key.MouseLeft, Pointer.LeftButton), (Key.MouseRight, Pointer.RightButton), (Key.MouseMiddle, Pointer.MiddleButton)];

    const float FirstRepeat = .4f, NextRepeat = .1f;
    static Vector2 _direction;
    static double _repeat;
    static bool _captured;

    internal static void Frame()
    {
        bool caught = Devices.PointerCaptured && !_captured;
        _captured = Devices.PointerCaptured;
        foreach (var (key, pointer) in Buttons)
            if (caught || Devices.WasReleased(key)) Pointer.Release(pointer);
        if (_captured) return;

        if (Devices.Pointer != Pointer.Position) Pointer.Move(Devices.Pointer);
        foreach (var (key, pointer) in Buttons) if (Devices.WasPressed(key)) Pointer.Press(Devices.Pointer, pointer);
        if (Devices.Read(Axes.Scroll) is var turns && turns != default) Pointer.Scroll(turns);
        foreach (var touch in Touches.All) Bring(touch);

        foreach (char letter in Devices.Typed) Focus.Type(letter);
        foreach (var binding in SubmitKeys) if (Devices.WasPressed(binding.Key)) { Focus.Submit(); break; }
        Navigate();
    }

    static void Bring(Touch touch)
    {
        if (touch.Phase == TouchPhase.Began) Pointer.Press(touch.Position, touch.Id, PointerKind.Touch);
        else Pointer.Move(touch.Position, touch.Id);
        if (touch.Phase == TouchPhase.Ended) Pointer.Release(touch.Id);
    }

    /// <summary>One step at once, then several while the direction is held.</summary>
    static void Navigate()
    {
        var pushed = Vector2.Zero;
        foreach (var axes in NavigateAxes) pushed += Devices.Read(axes);
        foreach (var cross in NavigateKeys)
            // The letters belong to the text that is being written.
            if (Focus.Current is not ITypes || cross.Up != Key.W) pushed += cross.Value;

        var direction = MathF.Max(MathF.Abs(pushed.X), MathF.Abs(pushed.Y)) < .5f ? default
            : MathF.Abs(pushed.X) > MathF.Abs(pushed.Y) ? new Vector2(MathF.Sign(pushed.X), 0) : new Vector2(0, -MathF.Sign(pushed.Y));
        bool turned = direction != _direction;
        _direction = direction;
        if (direction == default || !turned && Clock.RealNow < _repeat) return;
        _repeat = Clock.RealNow + (turned ? FirstRepeat : NextRepeat);
        Focus.Move(direction);
    }
}
