/*
 * Holds the menu's item events, each beside the method that raises it. Both are static, so a
 * sender needs no reference to the listeners; the methods pass their arguments on unchanged and
 * keep nothing.
 */
using Brelvo.Game.Items;

namespace Brelvo.Game.Core;

/// <summary>The player's items.</summary>
public static partial class MenuEventsManager
{
    public static readonly GameEvent<List<SkinInfo>> OnDropItems = new();
    public static void DropItems(List<SkinInfo> drop) => OnDropItems.Raise(drop);
    public static readonly GameEvent<SkinInfo> OnItemWasRemove = new();
    public static void ItemWasRemove(SkinInfo skinInfo) => OnItemWasRemove.Raise(skinInfo);
    /// <summary>
    /// Carries no item: change the saved list first, then raise it, since InventoryUI redraws and
    /// ItemSaves saves on hearing it.
    /// </summary>
    public static readonly GameEvent OnUpdateFavoritesEquipment = new();
    public static void UpdateFavoritesEquipment() => OnUpdateFavoritesEquipment.Raise();
    public static readonly GameEvent<int, Material, int> OnChangedHandsMaterialShaderSettings = new();
    public static void ChangeHandsMaterialSettings(int itemID, Material newMaterial, int flag) =>
        OnChangedHandsMaterialShaderSettings.Raise(itemID, newMaterial, flag);
    public static readonly GameEvent<int, Material> OnChangedKnifeMaterialShaderSettings = new();
    public static void ChangeKnifeMaterialSettings(int itemID, Material newMaterial) => OnChangedKnifeMaterialShaderSettings.Raise(itemID, newMaterial);
    /// <summary>
    /// Raised without the item sold; ItemSaves answers by saving all data, so the sale must be
    /// entered before.
    /// </summary>
    public static readonly GameEvent OnItemSold = new();
    public static void SoldItem() => OnItemSold.Raise();
    public static readonly GameEvent<SkinInfo> OnPutItemInCollection = new();
    public static void PutItemInCollection(SkinInfo item) => OnPutItemInCollection.Raise(item);
}
