using Brelvo.Engine.Objects;
using Brelvo.Game.Items;
using Brelvo.Game.Items.Widgets;
using Brelvo.Game.Items.Windows;

namespace Brelvo.Game.MiniGames.Windows;

public enum RecipeState { Missing, Ready, Placed }

/// <summary>The seven items that a recipe asks for, each with what can be done: put it in, take it out, or go and find it.</summary>
public sealed class RecipeRow : Column
{
    readonly Label _placed = new() { Style = Theme.Type.Caption, Tone = Theme.Text.Secondary };
    readonly Section _section = new("laboratory.recipe");

    public RecipeRow()
    {
        _section.Remark.Add(_placed);
        Add(_section);
    }

    /// <summary>The cell with this number was clicked.</summary>
    public Action<int>? OnCell { get; set; }

    public void Show(IReadOnlyList<(SkinInfo Item, RecipeState State)> cells)
    {
        (_placed.Key, _placed.Values) = ("laboratory.placed", [cells.Count(c => c.State == RecipeState.Placed), cells.Count]);
        var row = new Row();
        for (int i = 0; i < cells.Count; i++)
        {
            int number = i;
            if (i > 0) row.Children.Add([new Spacer(), new Divider { Width = Theme.Space.X4, Height = 1, Margin = new(0, 0, 0, 40) }, new Spacer()]);
            row.Add(new Cell(cells[i].Item, cells[i].State) { Use = () => OnCell?.Invoke(number) });
        }
        _section.Body.Refill(row);
    }

    sealed class Cell : Column
    {
        readonly ItemFrame _frame;
        readonly Widget _below;

        public Cell(SkinInfo item, RecipeState state)
        {
            (Gap, Across) = (Theme.Space.X2, Align.Center);
            _frame = item.Cell();
            _frame.IsUnavailable = state == RecipeState.Missing;
            var below = new Layer { Height = Theme.Size.ButtonSmall, Width = _frame.Width };
            _below = state switch
            {
                RecipeState.Ready => new Button("laboratory.put") { Format = ButtonFormat.Small, Place = Anchor.Center, TakesFocus = false },
                RecipeState.Placed => new Row { Gap = Theme.Space.X1, Place = Anchor.Center, Children = { new Icon("check") { IsSmall = true, Tone = Theme.Status.Success }, new Label("laboratory.is_placed") { Style = Theme.Type.CaptionStrong, Tone = Theme.Status.Success } } },
                _ => new Label("laboratory.missing") { Style = Theme.Type.Caption, Tone = Theme.Text.Disabled, Place = Anchor.Center },
            };
            below.Add(_below);
            Children.Add([_frame, below]);
        }

        public Action Use { set { _frame.OnClick = value; if (_below is Button button) button.OnClick = value; } }
    }
}
