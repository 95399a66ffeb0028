/*
 * Registers the scenes at both ends of the program. The start scene holds the managers, nearly all
 * on objects of their own, and a "Start" object whose components work together. The exit scene
 * holds a single component, which announces the end and quits as soon as it starts.
 */
using Brelvo.Game.Hud.Tutorials;
using Brelvo.Game.Level;
using Brelvo.Game.Menu.Loading;
using Brelvo.Game.World;

namespace Brelvo.Game.Setup;

/// <summary>The first and the last scene.</summary>
sealed class AppAssets : IAssetSource
{
    public void AddTo(AssetCatalogue catalogue)
    {
        catalogue.AddScene(SceneNames.Start, StartScene);
        catalogue.AddScene(SceneNames.Exit, () => new Scene(SceneNames.Exit)
        {
            Children = { new SceneObject("Exit") { Components = { new ExitGameScene() } } },
        });
    }

    /// <summary>What lives as long as the program is born here, each manager on its own object. Features add their own.</summary>
    static Scene StartScene()
    {
        // Both are components of the "Start" object and also fields of StartScene. They are made
        // once up here so that StartScene works with the very instances that live in the scene.
        var settings = new StartGameSettings();
        var tutorial = new FirstOpenGameTutorial();
        return new(SceneNames.Start)
        {
            Children =
            {
                Lasting(new LocalizationManager()),
                Lasting(new RemoteConfigController()),
                Lasting(new LoadAssetsController()),
                Lasting(new SceneLoader()),
                Lasting(new LoadingScreenUI { _loadingTime = 2 }),
                Lasting(new SceneFailedMessage()),
                Lasting(new SaveTrouble()),
                Lasting(new LevelsHandler()),
                Lasting(new GlobalShaderValues()),
                Lasting(new UiQualityElement()),
                FPSShow.Build(),
                new SceneObject("Start")
                {
                    Components =
                    {
                        new SaveManager(),
                        new SettingsController(),
                        settings,
                        tutorial,
                        new StartScene { _startGameSettings = settings, _firstOpenGameTutorial = tutorial },
                    },
                },
            },
        };
    }

    /// <summary>
    /// Names the object by the runtime type, since the parameter is only known as a Component: a
    /// SceneLoader gives an object called "SceneLoader".
    /// </summary>
    static SceneObject Lasting(Component manager) => new(manager.GetType().Name) { Components = { manager } };
}
