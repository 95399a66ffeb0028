using Brelvo.Engine.Input;
using Brelvo.Engine.UI.Painting;

namespace Brelvo.Engine.UI.Controls;

/// <summary>Which keys do something here. Name those of the keyboard and of the gamepad; the device used last decides what is shown.</summary>
public sealed class KeyHint : Row
{
    readonly KeyBinding[] _keys;
    readonly Label _label;
    (bool, PadFamily)? _shown;

    public KeyHint(string text, params KeyBinding[] keys)
    {
        _keys = keys;
        Gap = Theme.Space.X2;
        Add(_label = new Label(text) { Style = Theme.Type.Caption, Tone = Theme.Text.Secondary });
        Update();
    }

    protected override void Paint(Painter painter) => Update();

    void Update()
    {
        var now = (Devices.Last == Device.Gamepad, Devices.Pad);
        if (_shown == now) return;
        _shown = now;
        for (int i = Children.Count - 1; i >= 0; i--) if (Children[i] != _label) Children[i].DestroyNow();
        foreach (var (key, only) in _keys)
            if (key.Device() == Device.Gamepad == now.Item1 && (only == null || only == now.Pad))
                Add(new KeyCap(key.Label(now.Pad)) { IsRound = key is >= Key.PadSouth and <= Key.PadNorth });
        _label.SetLast();
    }
}
