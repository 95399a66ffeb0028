/*
 * Shows the player's non-unique items of one type in a grid and hands the clicked one to the
 * callback given to Show, then closes. The grid fills its cells by index from the sorted _items.
 */
using Brelvo.Game.Items;
using Brelvo.Game.Items.Widgets;
using Brelvo.Game.Items.Windows;

namespace Brelvo.Game.MiniGames.Windows;

/// <summary>The player's knives, or his hands, to let one of them give its buffs: the best researched first, and no unique ones.</summary>
public sealed class ChooseBuffItemWindow : MenuWindow
{
    const float High = 400;

    readonly VirtualGrid _grid;
    List<SkinInfo> _items = [];
    Action<SkinInfo>? _choose;

    public ChooseBuffItemWindow() : base("buffs.choose")
    {
        Extent = Theme.Size.WindowMedium;
        _grid = new() { CellSize = new(118), Height = High, Make = Cell, OnShow = (cell, i) => ((ItemFrame)cell).Show(new OwnedItem(_items[i])) };
        Content.Add(_grid);
    }

    ItemFrame Cell()
    {
        var cell = new ItemFrame { Format = ItemFormat.Medium, Width = null, Height = null };
        // The cell is matched to its item by ID when clicked, not by the index it was made for.
        // The callback runs before the window closes.
        cell.OnClick = () => { _choose?.Invoke(_items.First(i => $"{i.ID}" == cell.Name)); Disable(); };
        return cell;
    }

    public void Show(SkinItemType type, Action<SkinInfo> choose)
    {
        _choose = choose;
        // A collection without a saved level counts as 0. Equal levels keep the inventory's order,
        // as the sort is stable.
        _items =
        [
            .. Inventory.Of(type).GetAllSavedSkins().Where(i => !i.Unique)
                .OrderByDescending(i => SaveLaboratoryValues.COLLECTIONS_LEVEL.GetValueOrDefault((int)i.CollectionName)),
        ];
        _grid.Show(_items.Count);
    }
}
