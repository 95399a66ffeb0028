/*
 * Registers PlatformPatterns for both the menu and the gameplay scene.
 */
namespace Brelvo.Game.Cases;

sealed class CaseAssets : IAssetSource
{
    public void AddTo(AssetCatalogue catalogue)
    {
        catalogue.AddToScene<PlatformPatterns>(SceneNames.Menu, SceneNames.Gameplay);
    }
}
