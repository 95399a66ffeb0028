/*
 * Turns items into what the lists draw. An OwnedItem joins an item with its count and marks, and
 * Show copies both into an ItemFrame. Owned reads the favourites and the worn places when it is
 * called, so its marks are a snapshot and go stale when the player wears or favours something
 * else. The helpers for text build localization keys from the rarity or the collection, or look
 * the words up at once.
 */
using Brelvo.Game.Items.Widgets;

namespace Brelvo.Game.Items.Windows;

/// <summary>So many copies of an item, as a list shows them.</summary>
public sealed record OwnedItem(SkinInfo Item, int Count = 1, bool IsFavourite = false, bool IsEquipped = false, bool IsNew = false);

/// <summary>Fills the cells of items.</summary>
public static class ItemCells
{
    /// <summary>
    /// The marks stay false here, even for an item that is worn or a favourite; pass the result of
    /// Owned to Show where they matter.
    /// </summary>
    public static ItemFrame Cell(this SkinInfo item, ItemFormat format = ItemFormat.Large, int count = 1) =>
        new ItemFrame { Format = format }.Show(new OwnedItem(item, count));

    /// <summary>With the marks of what he wears and likes: nobody should give those away unawares.</summary>
    public static OwnedItem Owned(this SkinInfo item, int count) =>
        new(
            item, count, SaveManager.FAVORITES_EQUIPMENT_ID_LIST.Contains(item.ID),
            Array.Exists(Inventory.Of(item.SkinItemType).Places, p => p.Now() == item.ID));

    /// <summary>
    /// Writes into the given frame and returns it, so that calls can be chained and a frame used
    /// again for another item.
    /// </summary>
    public static ItemFrame Show(this ItemFrame cell, OwnedItem owned)
    {
        var item = owned.Item;
        (cell.Name, cell.Rarity, cell.NameKey, cell.Count) = ($"{item.ID}", item.SkinItemRarity, item.TextNameTranlation, owned.Count);
        (cell.IsSecret, cell.IsUnique, cell.IsSpecial, cell.HasLight) = (item.IsUnknown, item.Unique, item.Special, item.IsAnimatedShader);
        // A collection without an entry counts as level 0.
        cell.Level = SaveLaboratoryValues.COLLECTIONS_LEVEL.GetValueOrDefault((int)item.CollectionName);
        (cell.IsFavourite, cell.IsEquipped, cell.IsNew, cell.Picture) = (owned.IsFavourite, owned.IsEquipped, owned.IsNew, null);
        cell.Item = item;
        return cell;
    }

    /// <summary>The rarity in its colour.</summary>
    public static Label RarityName(this SkinInfo item, bool withCollection = true) => new(
        withCollection ? "equipment.of_collection" : "equipment.rarity_only",
        new Worded(RarityKey(item.SkinItemRarity)), new Worded(CollectionKey(item.CollectionName)))
    {
        Style = Theme.Type.Caption, Tone = GameTheme.Of(item.SkinItemRarity).Bright, MostLines = 1,
    };

    /// <summary>Green for what pays; nothing for a plain thing that pays no more.</summary>
    public static Tone? RewardTone(this SkinInfo item) => item.RewardsMultiplier > 1 ? Theme.Status.Success : null;

    /// <summary>
    /// The number is rounded to one decimal before it enters the localized pattern: 2.36 gives
    /// "2.4".
    /// </summary>
    public static string Metres(float length) => string.Format(LocalizationManager.GetLocalization("equipment.metres"), $"{length:0.0}");
    /// <summary>
    /// The key holds the name of the enum value, so renaming a value changes the key that is looked
    /// up.
    /// </summary>
    static string RarityKey(SkinItemRarity rarity) => $"rarity.{rarity}";
    public static string RarityText(SkinItemRarity rarity) => LocalizationManager.GetLocalization(RarityKey(rarity));
    public static string CollectionKey(ItemCollectionName name) => ItemCollectionsData.Find(name).TextNameTranlation;
    public static string CollectionText(ItemCollectionName name) => LocalizationManager.GetLocalization(CollectionKey(name));
}
