namespace Brelvo.Game.Items.Crafting;

/// <summary>What the designers say about crafting.</summary>
/// <param name="Cells">As many things make a new one.</param>
/// <param name="Knife">Whether a knife on the table speaks for a knife or for hands.</param>
/// <param name="Chances">For the rarity of each thing on the table its shares of the results, in the order of <see cref="CraftItemType"/>.</param>
/// <param name="Items">What can come out.</param>
/// <param name="UniqueItemsCanBeUseInCraft">The unique items that may go in.</param>
public sealed record CraftItemsList(
    int Cells, CraftItemsList.ItemTypeChances Knife, CraftItemsList.ItemTypeChances Hands,
    Dictionary<SkinItemRarity, float[]> Chances, ItemChoice Items, int[] UniqueItemsCanBeUseInCraft)
{
    public readonly record struct ItemTypeChances(float Knife, float Hands);

    public static readonly CraftItemsList Asset = DataFile.Read<CraftItemsList>("items/craft.jsonc");

    readonly List<SkinInfo> _all = ItemsInformationController.Asset.Choose(Items);

    /// <summary>What can come out of one kind and rarity.</summary>
    public List<SkinInfo> Find(SkinItemType type, SkinItemRarity rarity) => _all.FindAll(i => i.SkinItemType == type && i.SkinItemRarity == rarity);

    /// <summary>A thing's shares of the results. A special one counts as one step rarer.</summary>
    public float[] SharesOf(SkinInfo item) =>
        Chances[item.Special && item.SkinItemRarity < SkinItemRarity.Prime ? item.SkinItemRarity + 1 : item.SkinItemRarity];
}
