namespace Brelvo.Game.Hub;

sealed class HubAssets : IAssetSource
{
    public void AddTo(AssetCatalogue catalogue)
    {
        catalogue.AddToScene<QuestManager>(SceneNames.Menu, SceneNames.Gameplay);
        catalogue.AddToScene<QuestsInfoUI>(SceneNames.Gameplay);
    }
}
