using Brelvo.Engine.Assets;
using Brelvo.Game.App;
using Brelvo.Game.Level;

namespace Brelvo.Tests;

/// <summary>The real program from its first frame.</summary>
public class ProgramTests : Fresh, IDisposable
{
    readonly string _folder = Directory.CreateTempSubdirectory().FullName;
    readonly List<string> _scenes = [];

    public void Dispose() => Directory.Delete(_folder, true);

    void Start()
    {
        FreshStart.Begin();
        _scenes.Clear();
        SceneLoader.OnLoadedBaseScene.Add(() => _scenes.Add(Scenes.Current.Name));
        GameProgram.Start(_folder);
        Seconds(3);
    }

    [Fact]
    public void A_new_player_begins_in_the_surf_tutorial_and_one_who_completed_a_level_in_the_menu()
    {
        Start();
        Assert.Equal([SceneNames.Gameplay], _scenes);
        Assert.Equal("Surf tutorial", SaveManager.PLAY_LEVEL_NAME);

        SaveManager.COMPLETED_LEVELS.Add(LevelsHandler.Instance!.AllLevelsInfo.First(l => l.Difficulty == LevelType.Easy).LevelNumber);
        SceneLoader.Instance!.LoadMenu();
        Seconds(3);
        Start();
        Assert.Equal([SceneNames.Menu], _scenes);
        Assert.Empty(Errors);
    }

    [Fact]
    public void Leaving_the_game_goes_through_the_exit_scene_and_keeps_the_save()
    {
        Start();
        SaveManager.COUPONS = 12;
        MenuEventsManager.OnExit.Add(() => _scenes.Add("exit"));
        _ = SceneLoader.Instance!.LoadScene(SceneNames.Exit, true);
        Seconds(2);
        Assert.Equal([SceneNames.Gameplay, SceneNames.Exit, "exit"], _scenes);
        Assert.True(Application.IsQuitting);
        Start();
        Assert.Equal(12, SaveManager.COUPONS);
    }
}
