/*
 * Registers the multiplayer components by scene, and two templates with the functions that build
 * them. The controller is registered for the start scene alone, because its Init keeps its object
 * across scenes and the menu and levels then use that same one.
 */
using Brelvo.Game.Multiplayer.Chat;
using Brelvo.Game.Multiplayer.Racers;
using Brelvo.Game.Multiplayer.Watching;
using Brelvo.Game.Multiplayer.Windows;

namespace Brelvo.Game.Multiplayer;

sealed class MultiplayerAssets : IAssetSource
{
    public void AddTo(AssetCatalogue catalogue)
    {
        catalogue.AddToScene<MultiplayerController>(SceneNames.Start);
        catalogue.AddToScene<LobbyController>(SceneNames.Menu);
        // The gameplay components are also there in a run without a race, so they have to cope
        // with MultiplayerController.Race being null.
        catalogue.AddToScene<MultiplayerLevelBestTime>(SceneNames.Gameplay);
        catalogue.AddToScene<MultiplayerLevel>(SceneNames.Gameplay);
        catalogue.AddToScene<MultiplayerConnectionUI>(SceneNames.Gameplay);
        catalogue.AddToScene<PlayerReplayWatch>(SceneNames.Gameplay);
        catalogue.AddToScene<ChatController>(SceneNames.Gameplay);
        catalogue.AddToScene<LikeCasesManager>(SceneNames.Gameplay);
        catalogue.AddToScene<GivenLikes>(SceneNames.Gameplay);
        catalogue.AddTemplate(LikesCase.Template, LikesCase.Build);
        catalogue.AddToScene<RacerNames>(SceneNames.Gameplay);
        catalogue.AddToScene<ObservePlayer>(SceneNames.Gameplay);
        catalogue.AddTemplate(NetworkPlayerSpawner.PlayerTemplate, NetworkPlayer.Build);
    }
}
