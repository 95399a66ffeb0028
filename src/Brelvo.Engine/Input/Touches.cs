using System.Runtime.InteropServices;

namespace Brelvo.Engine.Input;

public enum TouchPhase { Began, Moved, Still, Ended }

/// <summary>One finger on the screen, from its first contact to the frame in which it leaves. Positions are pixels from the top left.</summary>
public record struct Touch(int Id, TouchPhase Phase, Vector2 Start, Vector2 Position)
{
    /// <summary>How far it went since the last frame.</summary>
    public Vector2 Delta { get; internal set; }
}

/// <summary>Every finger by itself. Tracked only while somebody asks for it.</summary>
public static class Touches
{
    static List<Touch> _active = [];
    static List<(int Id, Vector2 Position, bool Down)> _reports = [], _kept = [];

    public static bool IsTracked { get; set; }

    public static ReadOnlySpan<Touch> Active => IsTracked ? All : default;
    internal static ReadOnlySpan<Touch> All => CollectionsMarshal.AsSpan(_active);

    /// <summary>The screen says where a finger is, or was when it left.</summary>
    public static void Report(int id, Vector2 position, bool down = true) => _reports.Add((id, position, down));

    /// <summary>Before the keys: the first finger is also a key and a pair of axes.</summary>
    internal static void Frame()
    {
        _active.RemoveAll(t => t.Phase == TouchPhase.Ended);
        foreach (ref var touch in CollectionsMarshal.AsSpan(_active)) touch = touch with { Phase = TouchPhase.Still, Delta = default };
        foreach (var report in _reports)
            if (!Take(report.Id, report.Position, report.Down)) _kept.Add(report);
        (_reports, _kept) = (_kept, _reports);
        _kept.Clear();
    }

    /// <returns>False when the report has to wait: a finger begins in one frame and ends in a later one.</returns>
    static bool Take(int id, Vector2 position, bool down)
    {
        int index = _active.FindIndex(t => t.Id == id);
        if (index < 0)
        {
            if (!down) return true;
            if (_active.Count == 0) { Devices.Press(Key.Finger); Devices.Pointer = position; }
            _active.Add(new(id, TouchPhase.Began, position, position));
            return true;
        }
        var touch = _active[index];
        if (!down && touch.Phase == TouchPhase.Began) return false;
        if (index == 0)
        {
            Devices.Pointer = position;
            Devices.Move(Axes.Finger, (position - touch.Position) * new Vector2(1, -1));
            if (!down) Devices.Release(Key.Finger);
        }
        var phase = !down ? TouchPhase.Ended : touch.Phase == TouchPhase.Began ? TouchPhase.Began : TouchPhase.Moved;
        _active[index] = touch with { Phase = phase, Delta = touch.Delta + position - touch.Position, Position = position };
        return true;
    }
}
