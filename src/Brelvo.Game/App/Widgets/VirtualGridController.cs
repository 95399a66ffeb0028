namespace Brelvo.Game.App.Widgets;

/// <summary>Fills a virtual grid with a number of equal cells.</summary>
public sealed class VirtualGridController : Component
{
    public required VirtualGrid _grid;
    public required Vector2 _cellSize;
    public required Func<Widget> _cellTemplate;
    public int _numberOfCells;

    public void InitializeGrid()
    {
        (_grid.CellSize, _grid.Make) = (_cellSize, _cellTemplate);
        _grid.ScrollTo(0);
        _grid.Show(_numberOfCells);
    }
}
