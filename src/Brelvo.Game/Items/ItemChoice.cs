namespace Brelvo.Game.Items;

/// <summary>
/// Which items a case or another list holds, as designers say it. Unique ones and those that are only given lie in none.
/// </summary>
/// <param name="Of">Of these collections; without them, of all <paramref name="But"/> those.</param>
/// <param name="Type">Only knives, or only hands.</param>
public sealed record ItemChoice(
    ItemCollectionName[]? Of = null, ItemCollectionName[]? But = null, SkinItemRarity From = SkinItemRarity.Common,
    SkinItemRarity To = SkinItemRarity.Prime, SkinItemType? Type = null)
{
    public bool Has(SkinInfo item) =>
        !item.Unique && !item.OnlyGiven && item.SkinItemRarity >= From && item.SkinItemRarity <= To && item.SkinItemType == (Type ?? item.SkinItemType)
        && Of?.Contains(item.CollectionName) != false && But?.Contains(item.CollectionName) != true;
}
