/*
 * Shows a recipe as a row of cells with a count of those already placed. Show adds cells until
 * there are enough, then fills them by index, and a click on a cell reports that same index
 * through OnCell. What the click means is left to the owner, since the cell calls it in every
 * state.
 */
using Brelvo.Game.Items;
using Brelvo.Game.Items.Widgets;
using Brelvo.Game.Items.Windows;

namespace Brelvo.Game.MiniGames.Windows;

public enum RecipeState { Missing, Ready, Placed }

/// <summary>The items that a recipe asks for, each with what can be done: put it in, take it out, or go and find it.</summary>
public sealed class RecipeRow : Column
{
    readonly Label _placed = new() { IsNote = true };
    readonly Row _row = new();
    /// <summary>
    /// Cells are kept between calls of Show; the position here is the number that OnCell gets.
    /// </summary>
    readonly List<Cell> _cells = [];

    public RecipeRow() => Add(new Section("laboratory.recipe") { Remark = { _placed }, Content = { _row } });

    /// <summary>The cell with this number was clicked.</summary>
    public Action<int>? OnCell { get; set; }

    public void Show(IReadOnlyList<(SkinInfo Item, RecipeState State)> cells)
    {
        (_placed.Key, _placed.Values) = ("laboratory.placed", [cells.Count(c => c.State == RecipeState.Placed), cells.Count]);
        while (_cells.Count < cells.Count)
        {
            // A copy for this turn of the loop. Reading _cells.Count inside the lambda would give
            // the count at the time of the click.
            int number = _cells.Count;
            // A line goes before each cell but the first, so 3 cells get 2 lines.
            if (number > 0) _row.Children.Add([new Spacer(), new Divider { Width = Theme.Space.X4, Height = 1, Margin = new(0, 0, 0, 40) }, new Spacer()]);
            _cells.Add(new Cell(() => OnCell?.Invoke(number)));
            _row.Add(_cells[^1]);
        }
        for (int i = 0; i < cells.Count; i++) _cells[i].Show(cells[i].Item, cells[i].State);
    }

    sealed class Cell : Column
    {
        readonly ItemFrame _frame = new();
        readonly Button _put = new("laboratory.put") { Format = ButtonFormat.Small, Place = Anchor.Center, TakesFocus = false };
        readonly IconText _isPlaced = new("check", "laboratory.is_placed", Theme.Status.Success, isSmall: true)
        {
            Style = Theme.Type.CaptionStrong, Place = Anchor.Center,
        };
        readonly Label _missing = new("laboratory.missing") { Style = Theme.Type.Caption, Tone = Theme.Text.Disabled, Place = Anchor.Center };

        public Cell(Action use)
        {
            (Gap, Across, _frame.OnClick, _put.OnClick) = (Theme.Space.X2, Align.Center, use, use);
            // Button, mark and text share one layer of fixed height, so a change of state does not
            // move the row.
            Children.Add([_frame, new Layer { Height = Theme.Size.ButtonSmall, Width = _frame.Width, Children = { _put, _isPlaced, _missing } }]);
        }

        public void Show(SkinInfo item, RecipeState state)
        {
            var owned = item.Owned(1);
            // The frame is filled again only for another item. Favourite and equipped can change
            // for the same one, so they are set on each call.
            if (_frame.Name != $"{item.ID}") _frame.Show(owned);
            (_frame.IsFavourite, _frame.IsEquipped) = (owned.IsFavourite, owned.IsEquipped);
            _frame.IsUnavailable = state == RecipeState.Missing;
            _put.SetActive(state == RecipeState.Ready);
            _isPlaced.SetActive(state == RecipeState.Placed);
            _missing.SetActive(state == RecipeState.Missing);
        }
    }
}
