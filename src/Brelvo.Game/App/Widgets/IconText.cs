using Brelvo.Engine.UI.Fonts;

namespace Brelvo.Game.App.Widgets;

/// <summary>A sign and what it says, in one colour, such as a tick with "Bought".</summary>
public sealed class IconText : Row
{
    readonly Label _text;

    public IconText(string icon, string text, Tone tone, bool isSmall = false)
    {
        Gap = isSmall ? Theme.Space.X1 : Theme.Space.X2;
        Children.Add([new Icon(icon) { IsSmall = isSmall, Tone = tone }, _text = new Label(text) { Style = Theme.Type.Label, Tone = tone }]);
    }

    public TextStyle Style { set => _text.Style = value; }
}
