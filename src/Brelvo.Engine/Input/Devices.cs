using System.Runtime.InteropServices;
using Brelvo.Engine.Time;

namespace Brelvo.Engine.Input;

/// <summary>
/// What the player's devices say. The window, a play script or a test reports here at any time; each frame begins by
/// taking all of it over at once, so that everybody in a frame reads the same.
/// </summary>
public static class Devices
{
    struct KeyState { public bool IsDown; public int Pressed, Released; }

    static KeyState[] _keys = new KeyState[(int)Key.Finger + 1];
    static List<(Key Key, bool Down)> _reports = [], _kept = [];
    static Vector2[] _axes = new Vector2[5], _moved = new Vector2[5];

    static Vector2 _lastPointer;
    static List<char> _typed = [], _typing = [];

    /// <summary>The device that the player touched last.</summary>
    public static Device Last { get; private set; } = Device.Mouse;

    /// <summary>When he did, in real time: whoever waits for a rest looks here.</summary>
    public static double LastTouch { get; private set; }

    /// <summary>The labels of the gamepad in use.</summary>
    public static PadFamily Pad { get; set; }

    /// <summary>Where the free pointer is, in pixels from the window's top left.</summary>
    public static Vector2 Pointer { get; set; }

    /// <summary>A captured pointer is hidden and held in the window, and only its moves count. The window follows this wish.</summary>
    public static bool PointerCaptured { get; set; }

    /// <summary>How many presses and releases a frame takes over; the others wait.</summary>
    public static int MostEvents { get; set; } = 250;

    public static bool IsDown(Key key) => _keys[(int)key].IsDown;
    public static bool WasPressed(Key key) => _keys[(int)key].Pressed == Clock.Frame && Clock.Frame > 0;
    public static bool WasReleased(Key key) => _keys[(int)key].Released == Clock.Frame && Clock.Frame > 0;

    /// <summary>Somebody has acted on this press: to all others in this frame it never happened.</summary>
    internal static void Take(Key key) => _keys[(int)key].Pressed = 0;

    public static Vector2 Read(Axes axes) => axes == Axes.Pointer ? Pointer : _axes[(int)axes];

    public static void Press(Key key) => _reports.Add((key, true));
    public static void Release(Key key) => _reports.Add((key, false));

    /// <summary>A letter, as the keyboard's language has it.</summary>
    public static void Type(char letter) => _typing.Add(letter);

    /// <summary>What was typed since the last frame.</summary>
    public static ReadOnlySpan<char> Typed => CollectionsMarshal.AsSpan(_typed);

    /// <summary>Adds to what the mouse, the wheel or the finger has moved since the last frame.</summary>
    public static void Move(Axes axes, Vector2 by) => _moved[(int)axes] += by;

    /// <summary>Says where a gamepad's stick stands now, -1 to 1. A worn stick that rests a little off its middle counts as still.</summary>
    public static void Tilt(Axes stick, Vector2 to)
    {
        const float still = .125f, full = .925f;
        float length = to.Length();
        _moved[(int)stick] = length <= still ? default : to / length * MathF.Min(1, (length - still) / (full - still));
    }

    internal static void Frame()
    {
        if (_reports.Count > 0 || Pointer != _lastPointer || Array.Exists(_moved, static m => m != default)) LastTouch = Clock.RealNow;
        _lastPointer = Pointer;

        // A key changes once a frame. What else it did waits for the next one, so the shortest tap is seen by everybody.
        int taken = 0;
        foreach (var report in _reports)
        {
            ref var key = ref _keys[(int)report.Key];
            if (taken++ >= MostEvents || Math.Max(key.Pressed, key.Released) == Clock.Frame) _kept.Add(report);
            else if (key.IsDown != report.Down)
            {
                key.IsDown = report.Down;
                (report.Down ? ref key.Pressed : ref key.Released) = Clock.Frame;
                Last = report.Key.Device();
            }
        }
        (_reports, _kept) = (_kept, _reports);
        _kept.Clear();
        (_typed, _typing) = (_typing, _typed);
        _typing.Clear();

        for (int i = 0; i < _axes.Length; i++)
        {
            _axes[i] = _moved[i];
            if (_axes[i] == default) continue;
            var device = ((Axes)i).Device();
            Last = device;
            if (device != Device.Gamepad) _moved[i] = default;
        }
    }
}
