/*
 * Puts a virtual grid, a pop-up, a chart and a label with a hint on one page. Grid, pop-up and
 * label are fields, because Opening has to reach them after Content has placed them. When the
 * scene starts, Opening fills the grid and then opens the pop-up at one of its cells. With the
 * choice "hint" it instead keeps the pop-up hidden and the pointer on the label.
 */
using Brelvo.Engine.UI.Windows;
using Brelvo.Game.Items;
using Brelvo.Game.Items.Widgets;

namespace Brelvo.Rooms.Interface;

public sealed class ListsRoom : UiRoom
{
    public override string About => "300 cells of which only the seen ones exist, a pop-up, a chart, a hint";

    /// <summary>
    /// Inactive until Opening opens it. The last row can't be used and says why in its own label.
    /// </summary>
    readonly Popup _popup = new()
    {
        ActiveSelf = false,
        Content =
        {
            new ListRow("Equip") { Format = ButtonFormat.Small, Icon = "check" },
            new ListRow("View in 3D") { Format = ButtonFormat.Small, Icon = "eye" },
            new ListRow("Use for crafting") { Format = ButtonFormat.Small, Icon = "craft" },
            new ListRow("Sell")
            {
                Format = ButtonFormat.Small, Icon = "sell", Interactable = false,
                Content = { new Label { Text = "Your only one", Style = Theme.Type.Caption } },
            },
        },
    };

    /// <summary>
    /// Make creates a bare cell and OnShow fills it for an index. A cell may later serve another
    /// index, so OnShow has to set every value that differs between items.
    /// </summary>
    readonly VirtualGrid _grid = new()
    {
        CellSize = new(120, 140),
        Make = () => new ItemFrame(),
        OnShow = (cell, index) =>
        {
            // Whole-number division gives 40 cells to each rarity: index 0 to 39 gives 7, index
            // 299 gives 7 - 7 = 0. From index 320 on the value would drop below zero, so the count
            // passed to Show must stay under that. The item count runs from 0 to 6.
            var item = (ItemFrame)cell;
            (item.Rarity, item.ItemName, item.Count) = ((SkinItemRarity)(7 - index / 40), $"Item {index}", index % 7);
        },
    };

    readonly Label _hinted = new()
    {
        Text = "What is a combo?", Hint = "Grows with each trick and falls back when you stand still.",
        CatchesPointer = true, Place = new(Anchor.TopLeft, 860, 480),
    };

    protected override Widget Content()
    {
        var chart = new LineChart
        {
            Across = new(0, 10), Range = new(0, 3), Levels = [0, 1, 2, 3], Mark = 1,
            Describe = v => $"X{v:0.00}",
            ShowsEnd = true, Height = 240,
        };
        // The curve stops just short of 8 while the axis goes to 10, which leaves room after its
        // end. Its values run from 1 to about 2.6, inside the range of 0 to 3.
        for (float x = 0; x < 8; x += .1f) chart.Add(x, 1 + MathF.Sin(x) * .4f + x * .15f);
        return new Layer
        {
            Children =
            {
                new Panel { Place = new(Anchor.TopLeft, 48, 124), Width = 784, Height = 532, Padding = 3, Children = { _grid } },
                new Panel { Place = new(Anchor.TopLeft, 848, 124), Width = 384, Padding = 20, Children = { chart } },
                _hinted, _popup,
            },
        };
    }

    public override void Build(Scene scene)
    {
        base.Build(scene);
        scene.Add(new SceneObject { Components = { new Opening(this) } });
    }

    sealed class Opening(ListsRoom room) : Component
    {
        protected override void OnStart()
        {
            // The grid is filled first, because Cells[7] exists only once cells are shown.
            room._grid.Show(300);
            room._popup.Open(room._grid.Cells[7]);
        }

        protected override void OnUpdate()
        {
            // Repeated with each update, so the pointer stays on the label even if the layout or
            // the real mouse moves.
            if (room.Choice == "hint") { room._popup.SetActive(false); Brelvo.Engine.Input.Devices.Pointer = room._hinted.PixelBox.Center; }
        }
    }
}
