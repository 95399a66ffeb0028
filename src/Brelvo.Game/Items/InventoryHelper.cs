namespace Brelvo.Game.Items;

/// <summary>For who holds an item or its number and doesn't care in which inventory it lies. Who adds or removes also saves.</summary>
public static class InventoryHelper
{
    public static bool ContainsInInventory(SkinInfo skin) => Inventory.Of(skin.SkinItemType).ContainsInInventory(skin);
    public static int GetNumberOfSkins(SkinInfo skin) => Inventory.Of(skin.SkinItemType).GetNumberOfItems(skin.ID);

    /// <summary>All that there are.</summary>
    public static int GetAllItemsCount() => ItemsInformationController.Asset.GetCombinedSkinInfos().Count;

    public static bool SkinIdIsCorrect(int skinInfoId) => ItemsInformationController.Asset.Find(skinInfoId) != null;

    /// <summary>Owned or not; nothing, and an error, for a number that no item has.</summary>
    public static SkinInfo? GetSkinInfoByID(int skinInfoId)
    {
        var item = ItemsInformationController.Asset.Find(skinInfoId);
        if (item == null) Log.Error($"SkinID not supported: {skinInfoId}");
        return item;
    }

    /// <summary>For a number that no item has, the first item of that kind.</summary>
    public static SkinInfo GetSkinInfoByID(int skinInfoId, SkinItemType skinItemType)
    {
        var catalogue = ItemsInformationController.Asset;
        return catalogue.Find(skinInfoId) ?? skinItemType switch
        {
            SkinItemType.Knife => catalogue.AllKnivesInGame[0],
            SkinItemType.Hands => catalogue.AllHandsInGame[0],
            _ => throw new ArgumentOutOfRangeException(nameof(skinItemType), skinItemType, null),
        };
    }

    /// <param name="view">Shows it in 3D, if the player is in the menu.</param>
    public static void AddItemToInventory(int itemId, bool view)
    {
        if (Home(itemId) is { } inventory) inventory.AddNewSkin(itemId, view);
    }

    public static void RemoveItemFromInventory(int itemId)
    {
        if (Home(itemId) is not { } inventory) return;
        inventory.RemoveSkinWithoutReloadInventory(itemId);
        inventory.ReloadInventoryData();
    }

    static Inventory? Home(int id)
    {
        if (ItemsInformationController.Asset.Find(id) is { } item) return Inventory.Of(item.SkinItemType);
        Log.Error($"SkinItemType not supported: {id}");
        return null;
    }
}
