using Brelvo.Game.Items;
using Brelvo.Game.Items.Windows;

namespace Brelvo.Game.MiniGames.Selling;

/// <summary>What may be sold: nothing unique, and never the last knife or the last hands.</summary>
public static class ItemsForSale
{
    /// <summary>With how many copies may go.</summary>
    public static List<OwnedItem> All() =>
    [..
        from type in Enum.GetValues<SkinItemType>()
        from item in Inventory.Of(type).GetAllSavedSkins()
        let count = Inventory.Of(type).GetItemsForSale(item)
        where count > 0
        select item.Owned(count),
    ];
}
