/*
 * Holds the focus for the whole set of tiles and turns arrow keys into a choice in the selector,
 * which keeps the chosen tile; a step that returns false leaves the choice as it is.
 */
using Brelvo.Game.Level;

namespace Brelvo.Game.Menu.Selection;

/// <summary>All levels of a tab as one control: the arrows choose one, Enter plays it.</summary>
public sealed class LevelGrid : Control
{
    const int Columns = 4;

    public LevelGrid()
    {
        CatchesPointer = false;
        Add(Tiles);
    }

    public Grid Tiles { get; } = new() { Columns = Columns, Gap = Theme.Page.Gutter };

    /// <summary>Set by whoever puts both together.</summary>
    public LevelSelectorController Selector { get; set; } = null!;

    public override void Submit()
    {
        if (Selector._levelInformationController.LevelState != LevelState.Blocked) Selector._levelInformationController.GoOn();
    }

    public override bool Step(Vector2 direction)
    {
        int at = Selector.Selected?.SiblingIndex ?? 0, last = Selector.Indicators.Count - 1;
        int next = at + (int)direction.X + (int)direction.Y * Columns;
        // Sideways steps stay in their line: from 3 to the right gives 4, which is in the next
        // one. From 0 to the left, -1 / 4 is 0 too, hence the check for a negative index.
        if (direction.X != 0 && next / Columns != at / Columns || next < 0) return false;
        if (next > last)
        {
            // With ten tiles, down from 6 gives 10 and ends at 9; from 9 there is no lower line.
            if (at / Columns == last / Columns) return false;
            next = last; // the lowest line is shorter
        }
        Selector.SelectLevel(Selector.Indicators[next].GetLevelInformation()!);
        return true;
    }

    protected override void PaintOver(Painter painter)
    {
        if (IsFocused && Focus.IsShown && Selector.Selected is { } tile) painter.FocusRing(tile.Box, RingRadius);
    }
}
