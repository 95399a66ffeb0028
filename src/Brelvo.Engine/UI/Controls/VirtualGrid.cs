namespace Brelvo.Engine.UI.Controls;

/// <summary>
/// Very many equal cells of which only the seen ones exist. A cell that leaves the view is filled anew for the next that
/// enters it.
/// </summary>
public class VirtualGrid : ScrollView
{
    readonly SortedDictionary<int, Widget> _cells = [];
    readonly Stack<Widget> _free = new();
    readonly List<int> _left = [];
    bool _fills, _isOld;

    public required Vector2 CellSize { get; set => Change(ref field, value); }
    public float Gap { get; set => Change(ref field, value); } = Theme.Space.X2;
    /// <summary>Cells in a line; 0 takes as many as fit. 1 makes a list.</summary>
    public int PerLine { get; set => Change(ref field, value); }

    /// <summary>Makes an empty cell.</summary>
    public required Func<Widget> Make { get; set; }
    /// <summary>Fills a cell that comes into view.</summary>
    public Action<Widget, int>? OnShow { get; set; }
    /// <summary>A cell leaves the view.</summary>
    public Action<Widget, int>? OnHide { get; set; }

    public int Count { get; private set; }

    /// <summary>The cells in view, by number.</summary>
    public IReadOnlyDictionary<int, Widget> Cells => _cells;

    /// <summary>The one that the player means: it has the focus, or the mouse rests on it.</summary>
    public Control? MeantCell => _cells.Values.OfType<Control>().FirstOrDefault(c => Focus.IsShown ? c.IsFocused : c.IsHovered);

    /// <summary>
    /// Shows a list of this length: all cells in view are filled when it returns. The place in the list is kept where it still exists,
    /// and each cell its place, so that the focus stays where it was.
    /// </summary>
    public void Show(int count)
    {
        (Count, _isOld) = (count, true);
        Relayout();
        Canvas?.LayOut();
    }

    // The next line has to exist before the focus can go there.
    public override void MakeWay(Widget from, Vector2 direction)
    {
        foreach (var (index, cell) in _cells)
        {
            if (!cell.Holds(from)) continue;
            float at = LineAt(index), step = Along(CellSize) + Gap, way = Along(direction);
            if (way > 0 && at + 2 * step > Offset + Window) ScrollTo(at + 2 * step - Window + Gap);
            if (way < 0 && at - step < Offset) ScrollTo(at - step - Gap);
            return;
        }
    }

    int InLine(Vector2 room) => PerLine > 0 ? PerLine : Math.Max((int)((Across(room) + Gap) / (Across(CellSize) + Gap)), 1);
    float LineAt(int index) => index / InLine(Size - Padding.Size) * (Along(CellSize) + Gap);

    protected override Vector2 MeasureAll(Vector2 offered)
    {
        int inLine = InLine(offered), lines = (Count + inLine - 1) / inLine;
        float along = lines * (Along(CellSize) + Gap) - Gap, across = inLine * (Across(CellSize) + Gap) - Gap;
        return IsHorizontal ? new(along, across) : new(across, along);
    }

    protected override void ArrangeAll(Rect room)
    {
        if (_fills) return; // a cell that is being filled may ask for a layout itself
        _fills = true;
        int inLine = InLine(room.Size);
        float step = Along(CellSize) + Gap, start = -Along(room.Corner);
        int first = Math.Max((int)MathF.Floor((start - Along(new(Padding.Left, Padding.Top))) / step), 0) * inLine;
        int last = Math.Min(((int)MathF.Floor((start + Window) / step) + 1) * inLine, Count) - 1;
        Release(first, last);
        for (int i = first; i <= last; i++)
        {
            bool isNew = !_cells.TryGetValue(i, out var cell);
            if (isNew) _cells[i] = cell = Take();
            float along = i / inLine * step, across = i % inLine * (Across(CellSize) + Gap);
            cell!.Measure(CellSize);
            cell.Arrange(new(room.Corner + (IsHorizontal ? new Vector2(along, across) : new(across, along)), CellSize));
            if (isNew || _isOld) Fill(cell, i);
        }
        _fills = _isOld = false;
    }

    // One bad cell must not leave the rest of the list empty.
    void Fill(Widget cell, int index)
    {
        try { OnShow?.Invoke(cell, index); }
        catch (Exception error) { Log.Unhandled($"cell {index} of {this}", error); }
    }

    Widget Take()
    {
        if (!_free.TryPop(out var cell)) return (Widget)Add(Make());
        cell.SetActive(true);
        return cell;
    }

    void Release(int first, int last)
    {
        _left.Clear();
        foreach (int index in _cells.Keys) if (index < first || index > last) _left.Add(index);
        foreach (int index in _left)
        {
            _cells.Remove(index, out var cell);
            OnHide?.Invoke(cell!, index);
            cell!.SetActive(false);
            _free.Push(cell);
        }
    }
}
