using System.Diagnostics.CodeAnalysis;
using Brelvo.Game.Items.Windows;

namespace Brelvo.Game.Items.Widgets;

/// <summary>A list of items that scrolls, however long it is. A click on a cell chooses what it shows.</summary>
public sealed class ItemsGrid : VirtualGrid
{
    IReadOnlyList<OwnedItem> _items = [];

    [SetsRequiredMembers]
    public ItemsGrid(ItemFormat format, Vector2 cellSize)
    {
        CellSize = cellSize;
        Make = () =>
        {
            var cell = new ItemFrame { Format = format, Width = null, Height = null };
            cell.OnClick = () => { if (this[cell] is { } owned) OnChoose?.Invoke(cell, owned); };
            return cell;
        };
        OnShow = (cell, index) =>
        {
            ((ItemFrame)cell).Show(_items[index]);
            OnFill?.Invoke((ItemFrame)cell, _items[index]);
        };
    }

    public Action<ItemFrame, OwnedItem>? OnChoose { get; set; }

    /// <summary>What the list's owner adds to a filled cell.</summary>
    public Action<ItemFrame, OwnedItem>? OnFill { get; set; }

    /// <summary>What a cell in view shows now.</summary>
    public OwnedItem? this[Widget? cell]
    {
        get
        {
            foreach (var (index, shown) in Cells) if (shown == cell && index < _items.Count) return _items[index];
            return null;
        }
    }

    public void Show(IReadOnlyList<OwnedItem> items)
    {
        _items = items;
        Show(items.Count);
    }
}
