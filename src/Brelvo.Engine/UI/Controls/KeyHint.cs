using Brelvo.Engine.Input;

namespace Brelvo.Engine.UI.Controls;

/// <summary>Which keys do something here, and what.</summary>
public sealed class KeyHint : Row
{
    public KeyHint(string text, params KeyBinding[] keys)
    {
        Gap = Theme.Space.X2;
        Children.Add([new KeyCaps(keys), new Label(text) { Style = Theme.Type.Caption, Tone = Theme.Text.Secondary }]);
    }
}
