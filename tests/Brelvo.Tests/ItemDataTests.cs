using Brelvo.Game.Items;

namespace Brelvo.Tests;

/// <summary>What the designers wrote about items holds together.</summary>
public class ItemDataTests : Fresh
{
    static readonly List<SkinInfo> Items = ItemsInformationController.Asset.GetCombinedSkinInfos();

    [Fact]
    public void Every_item_has_a_number_of_its_own_a_form_and_a_finish()
    {
        Assert.DoesNotContain(Items, i => i.ID == 0);
        Assert.Empty(Items.GroupBy(i => i.ID).Where(g => g.Count() > 1).Select(g => g.Key));
        Assert.All(Items, i =>
        {
            Assert.True(i.SkinItemType == SkinItemType.Knife ? BladeShape.All.ContainsKey(i.Model) : Enum.TryParse<Glove>(i.Model, true, out _), $"{i.ID}: there is no {i.Model}");
            Assert.NotNull(AssetCatalogue.All.Find<Material>(i.MaterialTypeAssetReference));
        });
    }

    [Fact]
    public void Every_item_lies_in_its_collection()
    {
        Assert.Equal(Enum.GetValues<ItemCollectionName>(), ItemCollectionsData.ItemCollections.Select(c => c.Name).Order());
        foreach (var collection in ItemCollectionsData.ItemCollections) Assert.Equal(Items.Where(i => i.CollectionName == collection.Name).Select(i => i.ID).Order(), collection.Items.Select(i => i.ID).Order());
    }
}
