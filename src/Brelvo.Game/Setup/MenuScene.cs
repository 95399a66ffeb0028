using Brelvo.Game.Cases;
using Brelvo.Game.Hub;
using Brelvo.Game.Hud.Tutorials;
using Brelvo.Game.Level;
using Brelvo.Game.Level.Design;
using Brelvo.Game.Menu;
using Brelvo.Game.Menu.Pages;
using Brelvo.Game.Rewards;

namespace Brelvo.Game.Setup;

/// <summary>All of the menu: the place behind it, its pages, and who looks after them.</summary>
sealed class MenuScene : IAssetSource
{
    public void AddTo(AssetCatalogue catalogue) => catalogue.AddScene(SceneNames.Menu, Build);

    static Scene Build()
    {
        var canvas = new Canvas { Name = "Menu canvas" };
        var pages = new WindowManager();
        var loader = new MenuWindowsLoader { _menuCanvas = canvas };
        var control = new MenuUIControl { _mainWindowManager = pages, _menuWindowsLoader = loader };
        var (settings, levels) = (new SettingsPage(), new LevelsPage(LevelCatalogue.All.Levels, control.OpenLeaderboard));
        pages.Children.Add([new HomePage(control.OpenExitWindow), levels, settings]);
        canvas.Add(pages);
        canvas.Add(new TutorialHintWindow("goals"));

        var (tutorial, quests, sounds) = (new FirstOpenGameTutorial(), new QuestManager(), new SoundPlayer());
        var menu = new MenuController
        {
            _eventSystem = canvas, _menuUIController = control, _settingsSetup = settings.Setup, _chooseLevelMode = levels.ChooseLevelMode,
            _firstOpenGameTutorial = tutorial, _questManager = quests, _soundPlayer = sounds,
        };
        return new(SceneNames.Menu)
        {
            Children =
            {
                new SceneObject("Menu")
                {
                    Components =
                    {
                        menu, new SaveManager(), new SaveDataController(), new SettingsController(), new MusicPlayer { _firstPlaylist = "Menu" }, new BackButtonInputHandler(),
                        loader, control, tutorial, new LevelSelectCanvasGroupController { _surfLevelSelectorSwipeMenu = levels.Strip },
                    },
                },
                Alone(sounds), Alone(quests), Alone(new GameProgressStats()), Alone(new PlatformPatterns()), Alone(new UIOptimizator()),
                MenuPlace.Build(),
                canvas,
            },
        };
    }

    /// <summary>A singleton takes its object with it when another one serves already.</summary>
    static SceneObject Alone(Component manager) => new(manager.GetType().Name) { Components = { manager } };
}
