/*
 * Shows the icons named in ui/icons.jsonc as cards, ten to a row, each with its name below it. The
 * page follows the file: a name added there appears here without a change to the code, in the
 * file's order.
 */
namespace Brelvo.Rooms.Interface;

public sealed class IconsRoom : UiRoom
{
    /// <summary>
    /// The shape the file is read into; this page uses only Names.
    /// </summary>
    sealed record Sheet(int Cell, int Icon, string[] Names);

    public override string About => "every icon with its name";

    protected override Widget Content()
    {
        var grid = new Grid { Columns = 10, Gap = 8, Place = new(Anchor.TopLeft, 48, 112), Width = 1184 };
        foreach (string name in DataFile.Read<Sheet>("ui/icons.jsonc").Names)
            grid.Add(new Panel
            {
                Surface = Theme.Surface.Card, Radius = Theme.Radius.Control, Height = 84, Padding = new(0, 18),
                Children =
                {
                    new Column
                    {
                        Gap = 10, Across = Align.Center,
                        Children = { new Icon(name) { Width = 24, Height = 24 }, new Label { Text = name, IsNote = true } },
                    },
                },
            });
        return new Layer { Children = { new Label { Text = "Icons", Style = Theme.Type.Heading, Place = new(Anchor.TopLeft, 48, 32) }, grid } };
    }
}
