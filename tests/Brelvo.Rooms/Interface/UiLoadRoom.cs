/*
 * Fills a page with 750 small cards, each a panel with a number in it, so that layout and drawing
 * can be measured under load.
 */
namespace Brelvo.Rooms.Interface;

public sealed class UiLoadRoom : UiRoom
{
    public override string About => "1,500 plates and 3,000 letters, to measure";

    protected override Widget Content()
    {
        var grid = new Grid { CellWidth = 38, Gap = 2, Padding = 4 };
        // Counting from 1000 to 1749 keeps each number at four digits, so 750 labels make 3,000
        // letters.
        for (int i = 0; i < 750; i++)
            grid.Add(new Panel
            {
                Surface = Theme.Surface.Card, Radius = 4, Height = 18,
                Children = { new Label { Text = $"{1000 + i}", Style = Theme.Type.Caption, TextAlign = Align.Center } },
            });
        return grid;
    }
}
