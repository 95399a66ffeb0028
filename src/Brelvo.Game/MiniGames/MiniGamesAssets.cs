namespace Brelvo.Game.MiniGames;

sealed class MiniGamesAssets : IAssetSource
{
    public void AddTo(AssetCatalogue catalogue)
    {
        catalogue.AddToScene<ArtifactsController>(SceneNames.Gameplay);
        catalogue.AddToScene<StagesTeleporter>(SceneNames.Gameplay);
    }
}
