/*
 * Registers the components of the mini games with the scenes they belong to.
 */
using Brelvo.Game.Gameplay.Buffs;
using Brelvo.Game.MiniGames.Clicker;
using Brelvo.Game.MiniGames.Laboratory;

namespace Brelvo.Game.MiniGames;

sealed class MiniGamesAssets : IAssetSource
{
    public void AddTo(AssetCatalogue catalogue)
    {
        catalogue.AddToScene<ArtifactsController>(SceneNames.Menu, SceneNames.Gameplay);
        catalogue.AddToScene<GameplayBuffsController>(SceneNames.Menu);
        // Belongs to the start scene, yet MiniGamesManager initializes it, through InstanceOrNone
        // and so only if there is one.
        catalogue.AddToScene<ClickerIdleIncomeBackground>(SceneNames.Start);
        catalogue.AddToScene<MiniGamesManager>(SceneNames.Menu);
        catalogue.AddToScene<StagesTeleporter>(SceneNames.Gameplay);
    }
}
