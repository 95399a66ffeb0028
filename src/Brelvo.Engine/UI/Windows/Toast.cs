using Brelvo.Engine.UI.Controls;

namespace Brelvo.Engine.UI.Windows;

/// <summary>A short message that comes and goes by itself: an icon, what it is about, and the message.</summary>
public sealed class Toast : Panel
{
    readonly Row _row = new() { Gap = Theme.Space.X4, Padding = new(Theme.Space.X4, 0) };

    /// <param name="tone">The icon's colour, which says how it is meant.</param>
    /// <param name="text">The message; the heading above it may be empty.</param>
    public Toast(string icon, Tone tone, Label text, Label? heading = null)
    {
        (Surface, Border, Shadow, Radius) = (
            Theme.Surface.Popup, tone == Theme.Status.Danger ? tone.Fade(Theme.State.Disabled) : Theme.Line.Normal,
            Theme.Shadow.Popup, Theme.Radius.Panel);
        (Width, MinHeight, CatchesPointer) = (Theme.Size.Toast, Theme.Size.WindowHeader, false);
        text.Style ??= Theme.Type.Label;
        var texts = new Column { Grow = 1, Children = { text } };
        if (heading != null)
        {
            (heading.Style, heading.Tone) = (Theme.Type.Caption, Theme.Text.Secondary);
            texts.Add(heading).SetFirst();
        }
        _row.Children.Add([new Icon(icon) { Tone = tone }, texts]);
        Add(_row);
        Add(new Appearing { Stays = Theme.Motion.Toast });
    }
}
