/*
 * Registers the hub with the asset catalogue: the harbour as the template for stage 0 of the hub's
 * file, and the components that its scenes need.
 */
using Brelvo.Game.Hub.Quests;
using Brelvo.Game.Hub.Windows;
using Brelvo.Game.Level.Design;
using Brelvo.Game.Level.Stages;

namespace Brelvo.Game.Hub;

sealed class HubAssets : IAssetSource
{
    public void AddTo(AssetCatalogue catalogue)
    {
        catalogue.AddTemplate(StageAssets.Address(LevelCatalogue.HubFile, 0), HubStage.Build);
        // Quests are needed behind the menu too; the components below go only into the gameplay
        // scene.
        catalogue.AddToScene<QuestManager>(SceneNames.Menu, SceneNames.Gameplay);
        catalogue.AddToScene<RunWindows>(SceneNames.Gameplay);
        catalogue.AddToScene<QuestMessages>(SceneNames.Gameplay);
        catalogue.AddToScene<QuestThingsInLevels>(SceneNames.Gameplay);
        catalogue.AddToScene<PolygonUI>(SceneNames.Gameplay);
        catalogue.AddToScene<RingInPassing>(SceneNames.Gameplay);
        catalogue.AddToScene<WindowViewLevel>(SceneNames.Gameplay);
    }
}
