using Brelvo.Game.Multiplayer.Racers;

namespace Brelvo.Game.Multiplayer;

sealed class MultiplayerAssets : IAssetSource
{
    public void AddTo(AssetCatalogue catalogue)
    {
        catalogue.AddToScene<MultiplayerController>(SceneNames.Start);
        catalogue.AddToScene<LobbyController>(SceneNames.Menu);
        catalogue.AddToScene<MultiplayerLevelBestTime>(SceneNames.Gameplay);
        catalogue.AddToScene<MultiplayerLevel>(SceneNames.Gameplay);
        catalogue.AddToScene<MultiplayerConnectionUI>(SceneNames.Gameplay);
        catalogue.AddTemplate(NetworkPlayerSpawner.PlayerTemplate, NetworkPlayer.Build);
    }
}
