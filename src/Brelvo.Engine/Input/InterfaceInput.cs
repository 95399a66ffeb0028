using Brelvo.Engine.Time;
using Brelvo.Engine.UI;
using Brelvo.Engine.UI.Controls;

namespace Brelvo.Engine.Input;

/// <summary>Brings pointer, keys and gamepad to the interface while the pointer is free.</summary>
public static class InterfaceInput
{
    /// <summary>What moves the focus, and what presses the control that has it.</summary>
    public static readonly Axes[] NavigateAxes = [Axes.LeftStick, Axes.RightStick];
    public static readonly Cross[] NavigateKeys =
        [new(Key.PadUp, Key.PadDown, Key.PadLeft, Key.PadRight), new(Key.W, Key.S, Key.A, Key.D), new(Key.Up, Key.Down, Key.Left, Key.Right)];
    public static readonly KeyBinding[] SubmitKeys = [Key.Enter, Key.KeypadEnter, Key.Space, Key.PadSouth];

    static readonly (Key Key, int Pointer)[] Buttons =
        [(Key.MouseLeft, Pointer.LeftButton), (Key.MouseRight, Pointer.RightButton), (Key.MouseMiddle, Pointer.MiddleButton)];
    static readonly (Shortcut Shortcut, Key Key, Key Pad)[] Shortcuts =
    [
        (Shortcut.PreviousTab, Key.Q, Key.PadLeftShoulder), (Shortcut.NextTab, Key.E, Key.PadRightShoulder),
        (Shortcut.PreviousSubTab, Key.Z, Key.PadLeftTrigger), (Shortcut.NextSubTab, Key.C, Key.PadRightTrigger),
        (Shortcut.Second, Key.X, Key.PadWest), (Shortcut.View, Key.V, Key.PadNorth), (Shortcut.Reset, Key.R, Key.PadWest),
    ];
    static readonly (Key Key, EditKey Edit)[] EditKeys =
    [
        (Key.Left, EditKey.Left), (Key.Right, EditKey.Right), (Key.Home, EditKey.Home), (Key.End, EditKey.End),
        (Key.Backspace, EditKey.Back), (Key.Delete, EditKey.Delete),
    ];

    static Repeat _steps, _edits;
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
        // What fails behind a button ends no more than a click does, whatever pressed it.
        try { ReadKeys(); }
        catch (Exception error) { Log.Unhandled("keys in the interface", error); }
    }

    static void ReadKeys()
    {
        if (Written is { } field) Write(field);
        else
            foreach (var (shortcut, key, pad) in Shortcuts)
                if (Devices.WasPressed(key) || Devices.WasPressed(pad)) Focus.Press(shortcut);
        foreach (var binding in SubmitKeys)
            if (Devices.WasPressed(binding.Key) && !(binding.Key == Key.Space && Written != null))
            {
                if (Focus.Submit()) Devices.Take(binding.Key); // who presses "Resume" doesn't jump
                break;
            }
        if (Direction() is var direction && _steps.Comes((int)(direction.X + 3 * direction.Y), direction != default)) Focus.Move(direction);
    }

    /// <summary>The text that the player writes just now.</summary>
    static TextField? Written => Focus.Current is TextField { IsUsable: true } text ? text : null;

    static void Bring(Touch touch)
    {
        if (touch.Phase == TouchPhase.Began) Pointer.Press(touch.Position, touch.Id, PointerKind.Touch);
        else Pointer.Move(touch.Position, touch.Id);
        if (touch.Phase == TouchPhase.Ended) Pointer.Release(touch.Id);
    }

    static void Write(TextField field)
    {
        foreach (char letter in Devices.Typed) Focus.Type(letter);
        int held = Array.FindIndex(EditKeys, static e => Devices.IsDown(e.Key));
        if (_edits.Comes(held, held >= 0)) field.Edit(EditKeys[held].Edit);
        // A letter means nothing else now, whoever listens to its key.
        for (var key = Key.A; key <= Key.D9; key++) if (Devices.WasPressed(key)) Devices.Take(key);
    }

    /// <summary>One of the four ways, x to the right and y down; nothing while all rest.</summary>
    static Vector2 Direction()
    {
        var pushed = Vector2.Zero;
        foreach (var axes in NavigateAxes) pushed += Devices.Read(axes);
        foreach (var cross in NavigateKeys)
            // The letters belong to the text that is being written, and so do left and right.
            if (Written == null) pushed += cross.Value;
            else if (cross.Up != Key.W) pushed += cross.Value * Vector2.UnitY;

        var (wide, high) = (MathF.Abs(pushed.X), MathF.Abs(pushed.Y));
        if (MathF.Max(wide, high) < .5f) return default;
        return wide > high ? new(MathF.Sign(pushed.X), 0) : new(0, -MathF.Sign(pushed.Y));
    }

    /// <summary>What is held comes once, and after a moment again and again.</summary>
    struct Repeat
    {
        const float First = .4f, Next = .1f;
        int _held;
        bool _holds;
        double _time;

        public bool Comes(int held, bool holds)
        {
            bool isNew = !_holds || held != _held;
            (_held, _holds) = (held, holds);
            if (!holds || !isNew && Clock.RealNow < _time) return false;
            _time = Clock.RealNow + (isNew ? First : Next);
            return true;
        }
    }
}
