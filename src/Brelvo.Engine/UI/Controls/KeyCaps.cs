using Brelvo.Engine.Input;
using Brelvo.Engine.UI.Painting;

namespace Brelvo.Engine.UI.Controls;

/// <summary>Keys of the device used last. Name those of the keyboard and of the gamepad.</summary>
public sealed class KeyCaps : Row
{
    readonly KeyBinding[] _keys;
    (bool, PadFamily)? _shown;

    public KeyCaps(params KeyBinding[] keys)
    {
        _keys = keys;
        Gap = Theme.Space.X2;
        Update();
    }

    protected override void Paint(Painter painter) => Update();

    void Update()
    {
        var now = (Devices.Last == Device.Gamepad, Devices.Pad);
        if (_shown == now) return;
        _shown = now;
        for (int i = Children.Count - 1; i >= 0; i--) Children[i].DestroyNow();
        foreach (var (key, only) in _keys)
            if (key.Device() == Device.Gamepad == now.Item1 && (only == null || only == now.Pad))
                Add(new KeyCap(key.Label(now.Pad)) { IsRound = key is >= Key.PadSouth and <= Key.PadNorth });
    }
}
