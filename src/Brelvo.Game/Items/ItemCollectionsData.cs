namespace Brelvo.Game.Items;

/// <summary>The items of each collection, the rarest first.</summary>
public static class ItemCollectionsData
{
    sealed record Data(ItemCollectionName Name, string TextNameTranlation, int[] Items);

    public sealed record ItemsCollectionList(ItemCollectionName Name, string TextNameTranlation, List<SkinInfo> Items);

    public static readonly ItemsCollectionList[] ItemCollections =
        [.. DataFile.Read<Data[]>("items/collections.jsonc").Select(c => new ItemsCollectionList(c.Name, c.TextNameTranlation, ItemsInformationController.Asset.All(c.Items)))];

    public static List<SkinInfo> GetItemsInCollection(ItemCollectionName collectionName) => [.. Find(collectionName).Items];

    public static ItemsCollectionList Find(ItemCollectionName collectionName) =>
        Array.Find(ItemCollections, c => c.Name == collectionName) ?? throw new ArgumentException("Collection with same name is null");
}
