/*
 * Shows one cap for each binding that fits the device used last. Each paint compares that device
 * and the pad family with what is shown, and rebuilds the caps only when one of them has changed.
 */
using Brelvo.Engine.Input;
using Brelvo.Engine.UI.Painting;

namespace Brelvo.Engine.UI.Controls;

/// <summary>Keys of the device used last. Name those of the keyboard and of the gamepad.</summary>
public sealed class KeyCaps : Row
{
    readonly KeyBinding[] _keys;
    readonly List<(Key Key, KeyCap Cap)> _caps = [];
    (bool, PadFamily)? _shown;

    public KeyCaps(params KeyBinding[] keys)
    {
        _keys = keys;
        Gap = Theme.Space.X2;
        Update();
    }

    /// <summary>The key that is meant there; one alone is meant anywhere.</summary>
    public Key? At(Vector2 place)
    {
        foreach (var (key, cap) in _caps) if (_caps.Count == 1 || cap.PixelBox.Contains(place)) return key;
        return null;
    }

    protected override void Paint(Painter painter) => Update();

    void Update()
    {
        var now = (Devices.Last == Device.Gamepad, Devices.Pad);
        // Null before the first call, so the constructor gets past this and builds the caps.
        if (_shown == now) return;
        _shown = now;
        foreach (var (_, cap) in _caps) cap.DestroyNow();
        _caps.Clear();
        // Mouse keys count with the keyboard, as only the gamepad is told apart. A binding without
        // a family fits every pad.
        foreach (var (key, only) in _keys)
            if (key.Device() == Device.Gamepad == now.Item1 && (only == null || only == now.Pad))
                _caps.Add((key, (KeyCap)Add(Cap(key, now.Pad))));
    }

    static KeyCap Cap(Key key, PadFamily pad) =>
        key.Device() == Device.Mouse ? new() { Word = $"keys.{key}" } : new(key.Label(pad)) { IsRound = key is >= Key.PadSouth and <= Key.PadNorth };
}
