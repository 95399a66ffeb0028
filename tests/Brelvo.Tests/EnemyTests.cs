/*
 * Plays small designed stages with one or two ghosts and checks what a strike, a loss, a
 * checkpoint or a restart does to the kill count and the level time. The level mode decides much
 * of it: in simple levels a strike and the time spent survive a loss, in hard ones both start
 * over. Play starts a level, frames pass up to a condition or a limit, and the result is read from
 * Run, Gate, Player or the ghosts themselves.
 */
using Brelvo.Game.Gameplay.Buffs;
using Brelvo.Game.Gameplay.Ghosts;
using Brelvo.Game.Level;

namespace Brelvo.Tests;

/// <summary>Watchmen and ghosts on a stage.</summary>
public class EnemyTests : PlayedLevel
{
    const string Two = """{ "walker": 10, "seconds": 4, "at": 0.1, "up": 1.2 }, { "walker": 10, "at": 0.2, "up": 1.2 }""";

    /// <summary>Won as soon as both are struck.</summary>
    static TestLevel Guarded(LevelMode mode) => new()
    {
        LevelName = "Test", LevelNumber = 7, Mode = mode, LevelPassWay = LevelInformation.PassWay.KillEnemies,
        LevelMusicPlaylist = "Long Ramp", StageReferences = Designed(Two, mode: mode).StageReferences,
    };

    /// <summary>
    /// Read from the current stage at each use, so a test that restarts the level still sees the
    /// ghosts that are there now.
    /// </summary>
    static GhostEnemy[] Enemies => [.. Run.GetCurrentStage()!.GhostEnemies];

    [Theory]
    [InlineData(LevelMode.Simple, 1, 0)]
    [InlineData(LevelMode.Hard, 0, 0)]
    public void Struck_watchmen_stay_away_after_a_loss_only_in_simple_levels(LevelMode mode, int afterLoss, int afterRestart)
    {
        Play(Designed(Two, mode: mode));
        // At most 600 frames, ten seconds. Stopping at the first strike leaves the second watchman
        // standing, so the count is one of two.
        for (int i = 0; i < 10 * 60 && Run.GetKilledEnemies() == 0; i++) Frames(1); // he runs into the first one
        Assert.Equal((1, 2), (Run.GetKilledEnemies(), Run.GetEnemiesCount()));
        GameEventsManager.CreateCheckpoint();
        GameEventsManager.Lose();
        TryAgain();
        Assert.Equal(afterLoss, Run.GetKilledEnemies());
        // The checkpoint was made with one strike counted, yet in a hard level loading it doesn't
        // bring that strike back.
        GameEventsManager.LoadCheckpoint();
        Assert.Equal(afterLoss, Run.GetKilledEnemies());
        GameEventsManager.RestartLevel();
        Assert.Equal(afterRestart, Run.GetKilledEnemies());
    }

    [Fact]
    public void A_watchman_walks_there_and_back_at_any_frame_rate_and_waits_in_a_pause()
    {
        Play(Designed("""{ "walker": 10, "seconds": 4, "at": 0.8, "up": 1.2 }"""));
        float start = Enemies[0].Path[0].Z;
        float Way() => MathF.Abs(Enemies[0].Object.Position.Z - start);
        GameEventsManager.RestartLevel();
        PlayFor(.1f);
        Frames(10, .1f);
        Assert.Equal(5.5f, Way(), .5f);
        GameEventsManager.Pause();
        PlayFor(1);
        GameEventsManager.Resume();
        Frames(120, 1 / 120f);
        // At 5 a second he has gone 5.5 after 1.1 seconds; after 2.1 he has turned at 10 and is
        // back at 9.5, and after 4 he is at the start again. Had the paused second counted, he
        // would be near 4.5 here.
        Assert.Equal(9.5f, Way(), .6f);
        PlayFor(1.9f);
        Assert.InRange(Way(), 0, 1);
    }

    [Fact]
    public void A_gate_leads_round_again_until_the_last_watchman_is_gone()
    {
        Play(Guarded(LevelMode.Simple));
        for (int i = 0; i < 20 * 60 && !Gate.IsWin; i++) Frames(1);
        Assert.Equal((2, true), (Run.GetEnemiesCount(), Gate.IsWin));
        Assert.Equal(1, Run.GetStagePartDone(default));
    }

    [Theory]
    [InlineData(LevelMode.Simple, true)]
    [InlineData(LevelMode.Hard, false)]
    public void The_time_before_a_loss_counts_where_struck_watchmen_stay_away(LevelMode mode, bool counts)
    {
        Play(Guarded(mode));
        for (int i = 0; i < 10 * 60 && Run.GetKilledEnemies() == 0; i++) Frames(1);
        float time = Run.GetLevelTimePassed();
        GameEventsManager.Lose();
        TryAgain();
        Assert.Equal(counts ? time : 0, Run.GetLevelTimePassed(), .2f);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void A_checkpoint_gives_back_neither_struck_watchmen_nor_the_time_they_took(bool loses)
    {
        Play(Guarded(LevelMode.Simple));
        GameplayBuffsController.Instance!.GetActiveMegaBuffs().Add(MegaBuffType.Checkpoints);
        Controller._teleportToCheckpoint.Initialize();
        PlayFor(1.1f);
        // Made before the strike, so a return would undo the strike if the checkpoint kept the
        // count.
        GameEventsManager.CreateCheckpoint();
        for (int i = 0; i < 10 * 60 && Run.GetKilledEnemies() == 0; i++) Frames(1);
        Run.SetNewTimePassed(200);
        if (loses) LoseAndTryAgain();
        for (int i = 0; i < 2; i++) // the second return costs no more than the first
        {
            GameEventsManager.TeleportToCheckpoint();
            Assert.Equal(1, Run.GetKilledEnemies());
            // The first return adds 30 to the 200. Were the second charged as well, this would be
            // 260.
            Assert.Equal(230, Run.GetLevelTimePassed(), .2f);
        }
    }

    [Fact]
    public void A_deadly_ghost_ends_the_attempt_and_not_the_other_way_round()
    {
        Play(Designed("""{ "walker": 1, "deadly": true, "at": 0.1, "up": 1.2 }"""));
        for (int i = 0; i < 5 * 60 && !Gate.IsLoseWindowShow; i++) Frames(1);
        Assert.InRange(Player.motor.Position.Z, 95, 101);
    }
}
