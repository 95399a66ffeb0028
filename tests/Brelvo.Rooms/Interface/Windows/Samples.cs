using Brelvo.Game.Items;
using Brelvo.Game.Items.Windows;

namespace Brelvo.Rooms.Interface.Windows;

/// <summary>A player who has come some way. Always the same one.</summary>
static class Samples
{
    public static readonly IReadOnlyList<OwnedItem> Knives = Owned(SkinItemType.Knife, 96), Hands = Owned(SkinItemType.Hands, 31);

    /// <summary>Gives him what he owns.</summary>
    public static void Own()
    {
        foreach (var owned in Knives.Concat(Hands))
        {
            Inventory.Of(owned.Item.SkinItemType).SavedSkinsByIDInInventory[owned.Item.ID] = SaveManager.ALL_ITEMS_GOT_DICTIONARY[owned.Item.ID] = owned.Count;
            if (owned.IsFavourite) SaveManager.FAVORITES_EQUIPMENT_ID_LIST.Add(owned.Item.ID);
        }
        InventoryKnives.Instance.EquipSkin(Knives[0].Item.ID);
        InventoryHands.Instance.Equip(HandsType.Hands, Hands[0].Item.ID);
        InventoryHands.Instance.Equip(HandsType.Gloves, Hands[4].Item.ID);
    }

    static IReadOnlyList<OwnedItem> Owned(SkinItemType type, int count)
    {
        var chance = new Random(7);
        var all = ItemsInformationController.Asset.GetCombinedSkinInfos().Where(i => i.SkinItemType == type).ToList();
        // Rare things are rarely owned.
        var some = all.OrderBy(i => chance.NextDouble() * (1 + (int)i.SkinItemRarity * .45)).Take(count).OrderByDescending(i => i.SkinItemRarity).ToList();
        return [.. some.Select(Own).OrderByDescending(i => i.IsFavourite)];

        OwnedItem Own(SkinInfo item, int i)
        {
            int copies = item.SkinItemRarity < SkinItemRarity.Legendary ? 1 + chance.Next(5) * chance.Next(3) : 1;
            return new(item, copies, i is 0 or 2, i == 0 || type == SkinItemType.Hands && i == 4, i is 5 or 9);
        }
    }
}
