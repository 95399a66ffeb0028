/*
 * Shows key caps with a note behind them and turns a click into a press and release of the key
 * meant, so that whatever answers the key answers the click.
 */
using Brelvo.Engine.Input;

namespace Brelvo.Engine.UI.Controls;

/// <summary>Which keys do something here, and what. A click does the same.</summary>
public sealed class KeyHint : Row, IPointerClick, IPointerHover
{
    readonly KeyCaps _keys;
    readonly Label _text;

    public KeyHint(string text, params KeyBinding[] keys)
    {
        (Gap, CatchesPointer) = (Theme.Space.X2, true);
        Children.Add([_keys = new(keys), _text = new(text) { IsNote = true }]);
    }

    public void OnPointerClick(PointerEvent pointer)
    {
        // Among several caps, a click on the text or a gap finds no key and ends here.
        if (_keys.At(pointer.Position) is not { } key) return;
        Devices.Press(key);
        Devices.Release(key);
    }

    public void OnPointerEnter(PointerEvent pointer) => _text.Tone = Theme.Text.Primary;
    public void OnPointerExit(PointerEvent pointer) => _text.Tone = Theme.Text.Secondary;
}
