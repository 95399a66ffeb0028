/*
 * Starts the whole program on a temporary folder and follows which scenes it loads, how it
 * recovers from a broken level and what it keeps after leaving. Start can be called twice in one
 * test, and because the folder stays the same, the second call acts as the player's next start.
 * The names of loaded scenes gather in _scenes, which Start empties first.
 */
using Brelvo.Engine.Storage;
using Brelvo.Engine.UI.Windows;
using Brelvo.Game.Level;
using Brelvo.Game.Menu.Loading;
using Brelvo.Game.Menu.Selection;
using Brelvo.Game.Setup;

namespace Brelvo.Tests;

/// <summary>The real program from its first frame, with a player's folder of its own.</summary>
public class ProgramTests : Fresh, IDisposable
{
    readonly string _folder = Directory.CreateTempSubdirectory().FullName;
    readonly List<string> _scenes = [];

    public void Dispose()
    {
        // Pending writes are finished first, so that none of them meets a folder that is already
        // gone.
        SafeFile.Finish();
        Directory.Delete(_folder, true);
    }

    void Start()
    {
        BeginAnew();
        _scenes.Clear();
        // The handler is added after BeginAnew and before the program starts, so the first scene
        // is recorded too.
        SceneLoader.OnLoadedBaseScene.Add(() => _scenes.Add(Scenes.Current.Name));
        GameProgram.Start(_folder);
        Assert.True(IsCovered);
        Until(() => !IsCovered);
    }

    static bool IsCovered => LoadingScreenUI.Instance!.Object.Children.OfType<LoadingCover>().Single().IsShown;

    static LevelInformation First(LevelType type) => LevelsHandler.Instance!.AllLevelsInfo.First(l => l.Difficulty == type);

    [Fact]
    public void A_new_player_begins_in_the_tutorial_and_one_who_completed_a_level_in_the_menu()
    {
        Start();
        Assert.Equal([SceneNames.Gameplay], _scenes);
        Assert.Equal(First(LevelType.Tutorial).LevelName, SaveManager.PLAY_LEVEL_NAME);

        SaveManager.COMPLETED_LEVELS.Add(First(LevelType.Easy).LevelNumber);
        SceneLoader.Instance!.LoadMenu();
        Seconds(3);
        Start();
        Assert.Equal([SceneNames.Menu], _scenes);
        // Only the easy level was entered by hand, so the tutorial's number must have been added
        // by the program.
        Assert.Contains(First(LevelType.Tutorial).LevelNumber, SaveManager.COMPLETED_LEVELS);
        Assert.Empty(Errors);
    }

    [Fact]
    public void A_broken_level_leads_to_the_menu_with_a_message()
    {
        Start();
        SceneLoader.Instance!.FailScene(new InvalidDataException("no gate"));
        Until(() => Scenes.Current.Name == SceneNames.Menu && !IsCovered);
        var message = Canvases.All.SelectMany(c => c.Children).OfType<Window>().Last(); // in front of what the menu shows a newcomer
        Canvases.Controls(message).OfType<Button>().Last().Click();
        Frames(2);
        Assert.True(message.IsDestroyed);
        // Assert.Single also hands back the one error, so this checks both the count and the text.
        Assert.Contains("no gate", Assert.Single(Errors));
    }

    [Fact]
    public void Leaving_the_game_goes_through_the_exit_scene_and_keeps_the_save()
    {
        Start();
        SaveManager.COUPONS = 12;
        MenuEventsManager.OnExit.Add(() => _scenes.Add("exit"));
        // The task is not awaited, since loading goes on only while the test lets frames pass.
        _ = SceneLoader.Instance!.LoadScene(SceneNames.Exit, true);
        Seconds(2);
        Assert.Equal([SceneNames.Gameplay, SceneNames.Exit, "exit"], _scenes);
        Assert.True(Application.IsQuitting);
        Start();
        Assert.Equal(12, SaveManager.COUPONS);
    }
}
