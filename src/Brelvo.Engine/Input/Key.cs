namespace Brelvo.Engine.Input;

public enum Device { Keyboard, Mouse, Gamepad, Touch }

/// <summary>How a gamepad's maker labels the four buttons on its right: the same place means another thing on each.</summary>
public enum PadFamily { Xbox, PlayStation, Switch }

/// <summary>Everything that can be held down, on any device.</summary>
public enum Key
{
    None,
    A, B, C, D, E, F, G, H, I, J, K, L, M, N, O, P, Q, R, S, T, U, V, W, X, Y, Z,
    D0, D1, D2, D3, D4, D5, D6, D7, D8, D9,
    F1, F2, F3, F4, F5, F6, F7, F8, F9, F10, F11, F12,
    Up, Down, Left, Right, Home, End, PageUp, PageDown,
    Space, Enter, Escape, Tab, Backspace, Delete, Insert, CapsLock,
    LeftShift, RightShift, LeftControl, RightControl, LeftAlt, RightAlt,
    Quote, Comma, Minus, Period, Slash, Semicolon, Equal, LeftBracket, Backslash, RightBracket, Grave,
    Keypad0, Keypad1, Keypad2, Keypad3, Keypad4, Keypad5, Keypad6, Keypad7, Keypad8, Keypad9,
    KeypadPeriod, KeypadSlash, KeypadStar, KeypadMinus, KeypadPlus, KeypadEnter,

    MouseLeft, MouseRight, MouseMiddle, MouseBack, MouseForward,

    PadSouth, PadEast, PadWest, PadNorth,
    PadUp, PadDown, PadLeft, PadRight,
    PadLeftShoulder, PadRightShoulder, PadLeftTrigger, PadRightTrigger,
    PadLeftStick, PadRightStick, PadSelect, PadStart,

    /// <summary>The first finger on the screen.</summary>
    Finger,
}

/// <summary>Everything that moves in two directions. For what moves or tilts, right and up are positive.</summary>
public enum Axes : byte
{
    /// <summary>How far the mouse went since the last frame, in its own exact counts.</summary>
    Mouse,
    Scroll,
    /// <summary>How far the first finger went since the last frame, in pixels.</summary>
    Finger,
    LeftStick,
    RightStick,
    /// <summary>Where the pointer or the first finger is, in pixels from the window's top left.</summary>
    Pointer,
}

public static class Keys
{
    public static Device Device(this Key key) => key switch
    {
        < Key.MouseLeft => Input.Device.Keyboard,
        < Key.PadSouth => Input.Device.Mouse,
        < Key.Finger => Input.Device.Gamepad,
        _ => Input.Device.Touch,
    };

    public static Device Device(this Axes axes) => axes switch
    {
        Axes.Mouse or Axes.Scroll or Axes.Pointer => Input.Device.Mouse,
        Axes.Finger => Input.Device.Touch,
        _ => Input.Device.Gamepad,
    };
}
