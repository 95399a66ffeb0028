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
        let items = Inventory.Of(type).GetAllSavedSkins()
        from item in items
        let count = Sellable(item, items)
        where count > 0
        select new OwnedItem(item, count),
    ];

    // Of fewer than three different ones a copy of each stays, and the last copy of the plainest stays in any case.
    static int Sellable(SkinInfo item, List<SkinInfo> items)
    {
        int owned = InventoryHelper.GetNumberOfSkins(item);
        if (item.Unique || owned == 1 && item == items.Where(i => !i.Unique).MinBy(i => i.SkinItemRarity)) return 0;
        return items.Count < 3 ? owned - 1 : owned;
    }
}
