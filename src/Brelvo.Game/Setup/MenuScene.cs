using Brelvo.Game.Hub;
using Brelvo.Game.Hub.Quests;
using Brelvo.Game.Hud.Tutorials;
using Brelvo.Game.Level;
using Brelvo.Game.Level.Design;
using Brelvo.Game.Menu;
using Brelvo.Game.Menu.Pages;
using Brelvo.Game.Menu.Windows;
using Brelvo.Game.MiniGames;
using Brelvo.Game.Multiplayer.Ways;
using Brelvo.Game.Rewards;
using Brelvo.Game.Rewards.Daily;
using Brelvo.Game.Rewards.Store;
using Brelvo.Game.Services;

namespace Brelvo.Game.Setup;

/// <summary>All of the menu: the place behind it, its pages, who looks after them, and the order in which they start. Features add what is theirs.</summary>
sealed class MenuScene : IAssetSource
{
    public void AddTo(AssetCatalogue catalogue) => catalogue.AddScene(SceneNames.Menu, Build);

    static Scene Build()
    {
        var canvas = new Canvas { Name = "Menu canvas" };
        var pages = new WindowManager();
        var control = new MenuUIControl { _mainWindowManager = pages };
        var (settings, levels) = (new SettingsPage(), new LevelsPage(LevelCatalogue.All.Levels));
        pages.Children.Add([new HomePage(), .. MenuPages.Build(), levels, settings, .. MenuPages.BuildOthers()]); // the main tabs stand in this order
        canvas.Add(pages);
        canvas.Add(new TutorialHintWindow("goals"));

        var place = MenuPolygonController.Build();
        var tutorial = new FirstOpenGameTutorial();
        var start = new StartUp
        {
            // What all others ask
            (QuestManager quests) => quests.Initialize(),
            (GameProgressStats stats) => stats.UpdateStats(),
            MenuEventsManager.StartLoading,
            StartUp.Frame,

            // What can be bought, and settings
            () => Purchaser.InstanceOrNone?.Initialize(),
            (PremiumPass pass) => pass.Initialize(),
            (NoDonateOfferController offer) => offer.Initialize(),
            settings.Setup.UpdateSettings,
            StartUp.Frame,

            // The place behind the menu: upgrades, artifacts, the hub
            Polygon.AddStartUpgrades,
            (ArtifactsController artifacts) => artifacts.UpdateState(),
            (MenuPolygonController harbour) => harbour.Initialize(),
            (MenuPolygonController harbour) => harbour.LoadLobbyRoom(),
            StartUp.Frame,

            // What there is to do: rating, small games, daily rewards, levels; then the first page
            (MiniGamesManager games) => games.Initialize(),
            ReviewController.Initialize,
            (DailyRewardsController days) => days.Initialize(),
            levels.ChooseLevelMode.Initialize,
            WhatsNewWindowView.ShowIfNew,
            control.Initialize,
            StartUp.Frame,

            // Offers for single items; then the menu counts as there
            tutorial.Initialize,
            IAPRewardsController.CheckIAPs,
            (MenuController menu) => menu.Load(),
            StartUp.Frame,

            // Once a version, a level, a day
            () => { if (!SaveManager.VERSION_INITIALIZATIONS.Contains(Application.Version)) SaveManager.VERSION_INITIALIZATIONS.Add(Application.Version); },
            (LevelsHandler levels) => levels.ResetTimesOfRedesignedLevels(),
            () => SaveMultiplayerValues.ID_HITTED_PLAYERS_COLLECTED.Clear(),
            // They end with their day.
            () => SaveManager.COMPLETED_REWARDS_DAILY_ENDLESS_LEVELS.RemoveAll(reward => !reward.EndsWith(Utilities.GetCurrentDateInDayID())),
            PromotionalGift.Give,
            MenuPolygonController.CompleteHarbour,
        };
        return new(SceneNames.Menu)
        {
            Children =
            {
                Alone(new SoundPlayer()),
                new SceneObject("Menu")
                {
                    Components =
                    {
                        new MenuController { _eventSystem = canvas, _start = start },
                        new SaveManager(),
                        new SaveDataController { _autoSaveEnabled = true },
                        new SettingsController(),
                        new MusicPlayer { _firstPlaylist = "Menu" },
                        new BackButtonInputHandler(),
                        new MenuWindowsLoader { _menuCanvas = canvas },
                        control,
                        tutorial,
                        new MenuTutorial(),
                        new CloudSaveUIController(),
                        new ShareController(),
                        new ShortcutDialogController { _settings = settings.Setup },
                        new LevelSelectSectionsController { _swipeMenu = pages },
                        new Lookout(),
                        new LevelSelectCanvasGroupController { _surfLevelSelectorSwipeMenu = levels.Strip },
                    },
                },
                Alone(new UIOptimizator()),
                place,
                Alone(new MenuLevel { _pages = pages, _menuCanvas = canvas, _place = place }),
                canvas,
            },
        };
    }

    /// <summary>A singleton takes its object with it when another one serves already.</summary>
    static SceneObject Alone(Component manager) => new(manager.GetType().Name) { Components = { manager } };
}
