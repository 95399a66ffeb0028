/*
 * Checks when Gate.IsGameProcessPlaying is true and what OnPause and OnResume tell on the way. The
 * constructor subscribes before a level is played, so _told holds the sequence from the first
 * start on. The theory takes pairs of actions, one that stops play and one that lets it go on. The
 * facts cover a start behind a covered scene and the loss of focus.
 */
using Brelvo.Game.Level;
using Brelvo.Game.Menu.Selection;
using Brelvo.Game.Rewards.Adverts;

namespace Brelvo.Tests;

/// <summary>When the game counts as being played.</summary>
public class GameProcessTests : PlayedLevel
{
    readonly List<string> _told = [];

    public GameProcessTests()
    {
        GameProcess.OnPause.Add(() => _told.Add("pause"));
        GameProcess.OnResume.Add(() => _told.Add("resume"));
    }

    /// <summary>
    /// The last value tells when play stops: with true the gate is closed as soon as the stopping
    /// call returns, with false it is still open then and closes within the next two frames.
    /// </summary>
    public static TheoryData<string, Action, Action, bool> Reasons => new()
    {
        { "pause", GameEventsManager.Pause, GameEventsManager.Resume, true },
        { "pause until a scene loads", GameEventsManager.Pause, SceneLoader.OnStartLoadScene.Raise, true },
        { "loss", GameEventsManager.Lose, TryAgain, true },
        { "victory", GameEventsManager.LevelComplete, () => { GameEventsManager.RestartLevel(); GameEventsManager.Resume(); }, true },
        { "intro", GameEventsManager.StartIntro, GameEventsManager.CompleteIntroBlending, true },
        { "view of the level", GameEventsManager.ViewLevel, GameEventsManager.CancelViewLevel, true },
        { "another racer", () => MultiplayerEventsManager.Observe(new()), MultiplayerEventsManager.CancelObserve, true },
        { "replay", () => MultiplayerEventsManager.WatchReplay(default), () => Gate.DisableWatchReplay(), true },
        { "permanent pause", () => GameEventsManager.PermanentPause(true), GameEventsManager.DisablePermanentPause, true },
        {
            "last life",
            EndlessLevelController.OnLivesOver.Raise,
            () => { GameEventsManager.EndlessLevelLivesWithAdsAdded(); GameEventsManager.Resume(); },
            false
        },
        { "present", AdsReward.OnShowRewardedWindow.Raise, AdsRewardView.OnClosed.Raise, false },
    };

    [Theory]
    [MemberData(nameof(Reasons))]
    public void Each_reason_stops_play_until_it_is_over(string reason, Action stop, Action goOn, bool atOnce)
    {
        Play(Level(2));
        // The start of a level is itself told as a resume, so the lists expected at the end begin
        // with one.
        Assert.Equal(["resume"], _told);
        stop();
        Assert.Equal(!atOnce, Gate.IsGameProcessPlaying);
        Frames(2);
        Assert.False(Gate.IsGameProcessPlaying, reason);
        goOn();
        Frames(2);
        Assert.True(Gate.IsGameProcessPlaying, reason);
        // The beginning of a permanent pause is told to nobody.
        Assert.Equal(reason == "permanent pause" ? ["resume", "resume"] : ["resume", "pause", "resume"], _told);
    }

    [Fact]
    public void Nobody_runs_before_he_has_seen_where_he_stands()
    {
        SceneLoader.IsCovered = true;
        // Play is expected to throw while the scene is covered. The test goes on with the same
        // level once the cover is gone.
        Assert.ThrowsAny<Exception>(() => Play(Level(2)));
        SceneLoader.IsCovered = false;
        // At .9 seconds nobody plays and the level clock still reads 0; at 1.2 seconds play has
        // begun. The wait must end between the two.
        Seconds(.9f);
        Assert.Equal((false, 0), (Gate.IsGameProcessPlaying, Run.GetLevelTimePassed()));
        Seconds(.3f);
        Assert.True(Gate.IsGameProcessPlaying);
    }

    [Fact]
    public void Losing_the_focus_pauses_a_game_that_has_begun()
    {
        Application.SetFocus(false);
        Assert.ThrowsAny<Exception>(() => Play(Level(2))); // it begins and pauses in the same moment
        Assert.True(Gate.IsPaused);
        // The focus comes back before Resume, because a resume without it doesn't hold, as the
        // last part shows.
        Application.SetFocus(true);
        GameEventsManager.Resume();
        Frames(1);
        Assert.True(Gate.IsGameProcessPlaying);
        Application.SetFocus(false);
        Assert.True(Gate.IsPaused);
        GameEventsManager.Resume(); // a gamepad reaches the game from anywhere
        Frames(1);
        Assert.True(Gate.IsPaused);
        SceneLoader.OnStartLoadScene.Raise();
        Frames(1);
        Assert.Empty(Errors);
    }
}
