using Brelvo.Engine.Assets;
using Brelvo.Engine.UI;
using Brelvo.Engine.UI.Controls;
using Brelvo.Game.App;
using Brelvo.Game.App.Loading;
using Brelvo.Game.App.Settings;
using Brelvo.Game.Level;
using Brelvo.Game.Menu.Windows;

namespace Brelvo.Game.Menu;

sealed class MenuAssets : IAssetSource
{
    public void AddTo(AssetCatalogue catalogue)
    {
        catalogue.AddScene(SceneNames.Menu, MenuScene);
        catalogue.AddTemplate("Menu/Exit window", ExitWindowView.Build);
    }

    static Scene MenuScene() => new(SceneNames.Menu)
    {
        Children =
        {
            new SceneObject("Menu")
            {
                Components =
                {
                    new SaveManager(), new SaveDataController(), new SettingsController(),
                    new SoundPlayer(), new MusicPlayer { _firstPlaylist = "Menu" }, new BackButtonInputHandler(),
                    new MenuController(),
                },
            },
            CoverWorld.Build(null, LevelColors.LightBlue),
            new Canvas
            {
                Children =
                {
                    new Column
                    {
                        Place = Anchor.BottomLeft,
                        Margin = Theme.Space.X12,
                        Gap = Theme.Space.X2,
                        Children =
                        {
                            new Label { Text = "Brelvo", Style = Theme.Type.Display, HasShadow = true, Margin = new(0, 0, 0, Theme.Space.X4) },
                            new Button("menu.play") { Kind = ButtonKind.Primary, Format = ButtonFormat.Large, Icon = "play", MinWidth = 284, OnClick = Play },
                            new Button("menu.quit") { Icon = "exit", OnClick = Quit },
                        },
                    },
                },
            },
        },
    };

    static void Play()
    {
        var levels = LevelsHandler.Instance!.AllLevelsInfo;
        var level = levels.FirstOrDefault(l => !LevelsHandler.IsCompletedLevel(l)) ?? levels[0];
        SceneLoader.Instance!.LoadLevel(level, SaveManager.NOT_COMPLETED_LEVEL_TIME_STATES.ContainsKey(level.LevelName), true);
    }

    static void Quit() => SceneLoader.Instance!.Run(_ => SceneLoader.Instance.LoadScene(SceneNames.Exit, true));
}
