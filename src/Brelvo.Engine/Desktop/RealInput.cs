using Brelvo.Engine.Input;
using Raylib_cs;
using static Raylib_cs.KeyboardKey;

namespace Brelvo.Engine.Desktop;

/// <summary>Reports what the real keyboard, mouse and gamepad do.</summary>
static class RealInput
{
    // Both in the order of Key.
    static readonly KeyboardKey[] Keyboard =
    [
        .. Row(A, 26), .. Row(Zero, 10), .. Row(F1, 12),
        Up, Down, Left, Right, Home, End, PageUp, PageDown,
        Space, Enter, Escape, Tab, Backspace, Delete, Insert, CapsLock,
        LeftShift, RightShift, LeftControl, RightControl, LeftAlt, RightAlt,
        Apostrophe, Comma, Minus, Period, Slash, Semicolon, Equal, LeftBracket, Backslash, RightBracket, Grave,
        .. Row(Kp0, 10), KpDecimal, KpDivide, KpMultiply, KpSubtract, KpAdd, KpEnter,
    ];
    static readonly MouseButton[] Mouse = [MouseButton.Left, MouseButton.Right, MouseButton.Middle, MouseButton.Side, MouseButton.Extra];
    static readonly int[] DisplaysNumber = [1, 3, 2, 8, 9];
    static readonly GamepadButton[] Pad =
    [
        GamepadButton.RightFaceDown, GamepadButton.RightFaceRight, GamepadButton.RightFaceLeft, GamepadButton.RightFaceUp,
        GamepadButton.LeftFaceUp, GamepadButton.LeftFaceDown, GamepadButton.LeftFaceLeft, GamepadButton.LeftFaceRight,
        GamepadButton.LeftTrigger1, GamepadButton.RightTrigger1, GamepadButton.LeftTrigger2, GamepadButton.RightTrigger2,
        GamepadButton.LeftThumb, GamepadButton.RightThumb, GamepadButton.MiddleLeft, GamepadButton.MiddleRight,
    ];

    static bool[] _held = new bool[(int)Key.Finger];
    static bool _captured;
    static Vector2 _place;
    static int _pad = -1;

    static readonly LinuxClicks? Clicks = LinuxClicks.Open();
    /// <summary>Presses that the display told of and raylib didn't show: now, and in the frame before.</summary>
    static int[] _unseen = new int[10], _unseenBefore = new int[10];

    /// <summary>Right after the system was asked what happened.</summary>
    public static void Read()
    {
        ReadKeyboard();
        ReadMouse();
        ReadPad();
    }

    static void ReadKeyboard()
    {
        // The list of presses also knows the taps that were over before anybody looked.
        for (int code = Raylib.GetKeyPressed(); code != 0; code = Raylib.GetKeyPressed())
            if (Array.IndexOf(Keyboard, (KeyboardKey)code) is >= 0 and var index) Report(Key.A + index, true);
        for (int i = 0; i < Keyboard.Length; i++)
            if (_held[i + (int)Key.A] && !Raylib.IsKeyDown(Keyboard[i])) Report(Key.A + i, false);

        for (int letter = Raylib.GetCharPressed(); letter != 0; letter = Raylib.GetCharPressed()) Devices.Type((char)letter);
        if (Raylib.IsKeyPressed(V) && (Raylib.IsKeyDown(LeftControl) || Raylib.IsKeyDown(RightControl)))
            foreach (char letter in Clipboard.Text) Devices.Type(letter);
    }

    static void ReadMouse()
    {
        Clicks?.Count(_unseen);
        for (int i = 0; i < Mouse.Length; i++) ReadButton(Key.MouseLeft + i, Raylib.IsMouseButtonDown(Mouse[i]), DisplaysNumber[i]);
        Devices.Move(Axes.Scroll, Raylib.GetMouseWheelMoveV());

        if (_captured == Devices.PointerCaptured)
        {
            Devices.Move(Axes.Mouse, Raylib.GetMouseDelta() * new Vector2(1, -1));
            // A mouse that rests leaves the pointer where a script has put it.
            if (!_captured && Raylib.GetMousePosition() is var place && place != _place) Devices.Pointer = _place = place;
            return;
        }
        // The pointer jumps when it is caught or let go; that is no move of the player's hand.
        _captured = Devices.PointerCaptured;
        if (_captured) Raylib.DisableCursor(); else Raylib.EnableCursor();
    }

    static void ReadButton(Key key, bool down, int number)
    {
        ref int unseen = ref _unseen[number];
        if (down && !_held[(int)key]) unseen--;
        Report(key, down);
        if (Clicks == null || down || !Raylib.IsWindowFocused() || !Devices.PointerCaptured && !Raylib.IsCursorOnScreen()) unseen = 0; // or it went elsewhere
        // The two may hear of a press a frame apart. What is still missing then was over between two frames.
        else if (unseen > 0 && _unseenBefore[number] > 0)
        {
            Report(key, true);
            Report(key, false);
            unseen = 0;
        }
        _unseenBefore[number] = unseen;
    }

    static void ReadPad()
    {
        if (_pad < 0 || !Raylib.IsGamepadAvailable(_pad)) FindPad();
        if (_pad < 0) return;
        for (int i = 0; i < Pad.Length; i++) Report(Key.PadSouth + i, Raylib.IsGamepadButtonDown(_pad, Pad[i]));
        Devices.Tilt(Axes.LeftStick, new(Raylib.GetGamepadAxisMovement(_pad, GamepadAxis.LeftX), -Raylib.GetGamepadAxisMovement(_pad, GamepadAxis.LeftY)));
        Devices.Tilt(Axes.RightStick, new(Raylib.GetGamepadAxisMovement(_pad, GamepadAxis.RightX), -Raylib.GetGamepadAxisMovement(_pad, GamepadAxis.RightY)));
    }

    static void FindPad()
    {
        if (_pad >= 0)
        {
            // Pulled out while held: nobody else would let go.
            for (var key = Key.PadSouth; key < Key.Finger; key++) Report(key, false);
            Devices.Tilt(Axes.LeftStick, default);
            Devices.Tilt(Axes.RightStick, default);
        }
        _pad = -1;
        for (int i = 3; i >= 0; i--) if (Raylib.IsGamepadAvailable(i)) _pad = i;
        if (_pad < 0) return;
        string name = Raylib.GetGamepadName_(_pad);
        Devices.Pad = Says(name, "Sony", "PlayStation", "PS3", "PS4", "PS5", "DualShock", "DualSense") ? PadFamily.PlayStation
            : Says(name, "Nintendo", "Switch", "Joy-Con") ? PadFamily.Switch
            : PadFamily.Xbox;
    }

    static bool Says(string name, params string[] words) => words.Any(w => name.Contains(w, StringComparison.OrdinalIgnoreCase));

    static void Report(Key key, bool down)
    {
        if (_held[(int)key] == down) return;
        _held[(int)key] = down;
        if (down) Devices.Press(key); else Devices.Release(key);
    }

    static IEnumerable<KeyboardKey> Row(KeyboardKey first, int count) => Enumerable.Range((int)first, count).Select(code => (KeyboardKey)code);
}
