namespace Brelvo.Game.Multiplayer;

sealed class MultiplayerAssets : IAssetSource
{
    public void AddTo(AssetCatalogue catalogue)
    {
        catalogue.AddToScene<MultiplayerController>(SceneNames.Start);
        catalogue.AddToScene<MultiplayerLevelBestTime>(SceneNames.Gameplay);
    }
}
