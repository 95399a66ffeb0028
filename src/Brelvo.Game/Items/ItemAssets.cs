using Brelvo.Game.Items.Crafting;

namespace Brelvo.Game.Items;

sealed class ItemAssets : IAssetSource
{
    public void AddTo(AssetCatalogue catalogue) => catalogue.AddToScene<ToCrafting>(SceneNames.Menu);

    /// <summary>Whoever wants to craft with an item is taken to the table.</summary>
    sealed class ToCrafting : Component
    {
        protected override void OnEnable() =>
            Listen(MenuEventsManager.OnOpenCraftWindowWithItem, item => MenuWindowsLoader.Open<CraftInventory>().ForcePutItemInCraft(item));
    }
}
