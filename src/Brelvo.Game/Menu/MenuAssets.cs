using Brelvo.Engine.Assets;
using Brelvo.Game.App;
using Brelvo.Game.App.Settings;

namespace Brelvo.Game.Menu;

sealed class MenuAssets : IAssetSource
{
    public void AddTo(AssetCatalogue catalogue)
    {
        catalogue.AddScene(SceneNames.Menu, MenuScene);
    }

    static Scene MenuScene() => new(SceneNames.Menu)
    {
        Children =
        {
            new SceneObject("Menu") { Components = { new SaveManager(), new SaveDataController(), new SettingsController(), new MenuController() } },
        },
    };
}
