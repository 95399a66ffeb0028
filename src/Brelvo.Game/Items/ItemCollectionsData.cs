/*
 * Sorts the combined item list into collections once and answers lookups from that array.
 */
namespace Brelvo.Game.Items;

/// <summary>The items of each collection, the rarest first.</summary>
public static class ItemCollectionsData
{
    public sealed record ItemsCollectionList(ItemCollectionName Name, string TextNameTranlation, List<SkinInfo> Items);

    /// <summary>
    /// Each enum value gets an entry, even with no items. The sort is stable, so knives stay before
    /// hands within a rarity.
    /// </summary>
    public static readonly ItemsCollectionList[] ItemCollections =
    [..
        from name in Enum.GetValues<ItemCollectionName>()
        select new ItemsCollectionList(name, $"items.collection.{DataFile.NameOf(name)}",
            [.. ItemsInformationController.Asset.GetCombinedSkinInfos().Where(i => i.CollectionName == name).OrderByDescending(i => i.SkinItemRarity)]),
    ];

    /// <summary>
    /// Hands out a new list, so a caller may reorder it without touching the shared one.
    /// </summary>
    public static List<SkinInfo> GetItemsInCollection(ItemCollectionName collectionName) => [.. Find(collectionName).Items];

    public static ItemsCollectionList Find(ItemCollectionName collectionName) =>
        Array.Find(ItemCollections, c => c.Name == collectionName) ?? throw new ArgumentException("Collection with same name is null");
}
