/*
 * Builds one still page of the interface's basics: rows of text samples, three plates with
 * different corner radii and a primary button. UiRoom's Build calls Content and puts the returned
 * column over an opaque page panel, so nothing here touches the scene itself. Line and Plate make
 * the repeated parts, so samples differ only in what is to be compared.
 */
using Brelvo.Engine.UI.Fonts;

namespace Brelvo.Rooms.Interface;

public sealed class FoundationsRoom : UiRoom
{
    public override string About => "colours, type and corners of the interface";

    /// <summary>
    /// The sizes and weights in the names are plain text, not read from Theme.Type, so a changed
    /// style needs its name changed here too. The body sample mixes Latin and Cyrillic to show both
    /// scripts in one style.
    /// </summary>
    protected override Widget Content() => new Column
    {
        Place = new(Anchor.TopLeft, 48, 32), Width = 1184,
        Children =
        {
            new Label { Text = "Foundations", Style = Theme.Type.Heading },
            new Label { Text = "Dark plates, one accent that follows the stage, rails of segments for everything that counts.", Tone = Theme.Text.Secondary },
            Line("display 40/44, 700", Theme.Type.Display, "Glass Canyon"),
            Line("heading 26/32, 700", Theme.Type.Heading, "Daily rewards"),
            Line("title 18/24, 600", Theme.Type.Title, "Possible result"),
            Line("lead 16/24, 500", Theme.Type.Lead, "Look along the ramp, not down at it"),
            Line("label 14/20, 600", Theme.Type.Label, "Quick settings"),
            Line("body 14/20, 400", Theme.Type.Body, "Full glow, distant islands, clean edges. Полное свечение, чистые края."),
            Line("caption 12/16, 500", Theme.Type.Caption, "Best today 01:48.220"),
            Line("numeralHero 56", Theme.Type.NumeralHero, "48.3"),
            Line("numeralLarge 34", Theme.Type.NumeralLarge, "01:23.480"),
            Line("numeral 22", Theme.Type.Numeral, "2,460"),
            new Row
            {
                Gap = 12,
                Children =
                {
                    Plate(Theme.Radius.Small),
                    Plate(Theme.Radius.Control),
                    Plate(Theme.Radius.Panel),
                    new Button
                    {
                        Kind = ButtonKind.Primary, Icon = "play",
                        Content = { new Label { Text = "Play", Style = Theme.Type.Label } },
                    },
                },
            },
        },
    };

    /// <summary>
    /// The name keeps a fixed width of 170, so the samples begin at the same x however long the
    /// name is. Only the sample takes the style.
    /// </summary>
    static Row Line(string name, TextStyle style, string text) => new()
    {
        Margin = new(0, 6),
        Children = { new Label { Text = name, IsNote = true, Width = 170 }, new Label { Text = text, Style = style } },
    };

    static Panel Plate(float radius) => new() { Surface = Theme.Surface.Control, Border = Theme.Line.Normal, Radius = radius, Width = 72, Height = 48 };
}
