namespace Brelvo.Game.Items.Crafting;

/// <summary>What the designers say about crafting.</summary>
/// <param name="Cells">As many things make a new one.</param>
/// <param name="Knife">Whether a knife on the table speaks for a knife or for hands.</param>
/// <param name="Chances">For the rarity of each thing on the table its shares of the results, in the order of <see cref="CraftItemType"/>.</param>
/// <param name="Items">What can come out.</param>
/// <param name="UniqueItemsCanBeUseInCraft">The unique items that may go in.</param>
public sealed record CraftItemsList(
    int Cells, CraftItemsList.ItemTypeChances Knife, CraftItemsList.ItemTypeChances Hands,
    Dictionary<SkinItemRarity, float[]> Chances, Dictionary<SkinItemRarity, float[]> SpecialChances, int[] Items, int[] UniqueItemsCanBeUseInCraft)
{
    public readonly record struct ItemTypeChances(float Knife, float Hands);

    public static readonly CraftItemsList Asset = DataFile.Read<CraftItemsList>("items/craft.jsonc");

    /// <summary>What can come out of one kind and rarity.</summary>
    public List<SkinInfo> Find(SkinItemType type, SkinItemRarity rarity) =>
        ItemsInformationController.Asset.All(Items).FindAll(i => i.SkinItemType == type && i.SkinItemRarity == rarity);
}
