/*
 * Plays from the start of the program through the first level into the second, leaves for the menu
 * and continues there. Levels are won by raising stage events instead of by moving the player, and
 * WaitFor runs frames until the wanted level is really playing.
 */
using Brelvo.Game.Level;
using Brelvo.Game.Menu.Selection;
using Brelvo.Game.Setup;

namespace Brelvo.Tests;

/// <summary>The way through the real scenes.</summary>
public class JourneyTests : Fresh
{
    static LevelGameData Run => LevelController.Instance!.GetGameData();

    /// <summary>
    /// Skips any intro on the way and gives up after 900 frames. The name is compared too, because
    /// the previous level may still be playing while the next one loads.
    /// </summary>
    static void WaitFor(string level)
    {
        for (int i = 0; i < 900; i++)
        {
            Frames(1);
            if (GameProcess.InstanceOrNone is { IsIntro: true }) GameEventsManager.SkipIntro();
            if (GameProcess.InstanceOrNone is { IsGameProcessPlaying: true } && Run.GetLevelInformation().LevelName == level) return;
        }
        Assert.Fail($"{level} never begins.");
    }

    [Fact]
    public void A_new_player_wins_the_first_level_leaves_the_next_one_and_takes_it_up_again()
    {
        GameProgram.Start(null);
        WaitFor("Tutorial");
        // The pause gives each stage a time above zero, as a stage passed in no time is not kept.
        for (int i = Run.GetAllStagesCount(); i > 0; i--) { Seconds(.2f); GameEventsManager.NextStage(); }
        Assert.True(GameProcess.Instance!.IsWin);
        GameEventsManager.LoadNextLevel();
        WaitFor("Bhop Tutorial");
        Seconds(.2f);
        GameEventsManager.NextStage();
        GameEventsManager.NextStage(); // in no time at all: that is no record, and no state to go on from
        GameEventsManager.BackToMenu();
        Seconds(3);
        Assert.False(GameController.IsGameScene);

        var level = LevelsHandler.Instance!.GetLevelInformationByName("Bhop Tutorial")!;
        SceneLoader.Instance!.LoadLevel(level, isContinue: true, sceneLoad: true);
        WaitFor("Bhop Tutorial");
        // Two stages were passed, but only the first took time, so the run goes on after one.
        Assert.Equal(1, Run.GetCompletedStages());
        Assert.Empty(Errors);
    }
}
