/*
 * Plays whole levels and checks the run, the events and the save at each turn. Play starts a
 * level, PlayFor lets time pass and PassGate ends a stage; after Lose, TryAgain goes on at the
 * same stage, while RestartLevel begins the run anew. The level is called "Test" and has the
 * number 7 unless a test says otherwise, which is where the keys in the save come from. To
 * continue a run, a test fills the NOT_COMPLETED collections first, or plays a part of the level,
 * and then calls Play with isContinue.
 */
using Brelvo.Game.Gameplay.Buffs;
using Brelvo.Game.Gameplay.MoneyCases;
using Brelvo.Game.Gameplay.Ragdolls;
using Brelvo.Game.Level;
using Brelvo.Game.Level.Stages;
using Brelvo.Game.Menu.Selection;
using Brelvo.Game.Multiplayer;
using Brelvo.Game.World;

namespace Brelvo.Tests;

/// <summary>A level from its start to its end, with the real player, stages and save.</summary>
public class LevelRunTests : PlayedLevel
{
    static Vector3 Place => Player.motor.Position;
    static readonly Vector3 Spawn = new(0, 1, 0);

    /// <summary>
    /// Compares the place on the ground only, since the height is replaced by that of the other
    /// point before measuring.
    /// </summary>
    static bool IsAt(Vector3 place) => Vector3.Distance(Place with { Y = place.Y }, place) < 1;

    [Fact]
    public void A_level_is_played_through_its_gates_to_the_end()
    {
        int completions = 0;
        GameEventsManager.OnLevelComplete.Add(() => completions++);
        Play(Level(5));
        for (int i = 0; i < 5; i++)
        {
            Assert.Equal((LevelColors)i, Run.GetCurrentStage()!.StageColor);
            // A stage announces the colour of the one behind it. The fourth stage names colour 4,
            // and the last one, with nothing behind it, names 4 as well, its own.
            Assert.Equal((i == 4, (LevelColors)Math.Min(i + 1, 4)), (Run.GetCurrentStage()!.IsFinishStage, Run.GetCurrentStage()!.NextLevelColor));
            PlayFor(.5f);
            PassGate();
        }
        Assert.Equal((5, 1, true), (SaveManager.STAGES_COMPLETED, completions, Gate.IsWin));
        Assert.Equal([7], SaveManager.COMPLETED_LEVELS);
        // A victory removes the state of the unfinished run, so there is nothing left to continue.
        Assert.Empty(SaveManager.NOT_COMPLETED_LEVEL_STAGE_NUMBER_STATES);
        Assert.Equal(5, SaveManager.TIME_COMPLETED_STAGES.Keys.Count(k => k.StartsWith("Teststage")));
        // Five stages of half a second make 2.5 seconds, and the rest is room for passing the
        // gates.
        Assert.InRange(SaveManager.TIME_COMPLETED_LEVELS[7], 2.5f, 4);
        Assert.Empty(Errors);
    }

    /// <summary>
    /// The hard version has the number plus 100, so level 110 must show the sky and the landmarks
    /// of level 10.
    /// </summary>
    [Theory]
    [InlineData(10, LevelMode.Simple)]
    [InlineData(110, LevelMode.Hard)]
    public void Both_versions_of_a_level_stand_under_its_own_sky(int number, LevelMode mode)
    {
        Play(Level(1, mode, number: number));
        var around = LevelSky.Of(10);
        Assert.Equal(around.Sky, Scenes.Current.Find<StageSky>()!.Look.Key);
        Assert.Equal(around.Landmarks, Scenes.Current.Find<Landmarks>()!.All);
    }

    [Fact]
    public void A_lost_attempt_begins_again_at_its_stage_and_keeps_the_rest()
    {
        int losses = 0;
        GameEventsManager.OnLose.Add(() => losses++);
        Play(Level(3));
        PassGate();
        PlayFor(4); // past the money case
        Run.SetScore(50);
        float time = Run.GetLevelTimePassed();
        GameEventsManager.Lose();
        GameEventsManager.Lose(); // a second hazard in the same moment
        PlayFor(2);
        // Two calls of Lose count as one loss, and the clock stands still during the two seconds
        // after it.
        Assert.Equal((1, false, time), (losses, Gate.IsGameProcessPlaying, Run.GetLevelTimePassed()));
        Assert.Single(Scenes.Current.All<RagdollCharacter>());

        TryAgain();
        Assert.True(IsAt(Spawn));
        // The retry keeps the completed stage, the score and the case, and only adds the loss.
        Assert.Equal((1, 1, 50, 1), (Run.GetCompletedStages(), Run.GetStageLoses(), Run.GetScore(), Run.GetCollectedSurfCoinCases()));
        PlayFor(1);
        Assert.True(Gate.IsGameProcessPlaying && Run.GetLevelTimePassed() > time);
        // A case that was taken does not come back with the retry, or it could be collected again
        // and again.
        Assert.Null(Run.GetCurrentStage()!.Object.Find<MoneyCase>());
        Assert.Empty(Scenes.Current.All<RagdollCharacter>());

        TryAgain(); // without a loss nobody is moved
        Assert.False(IsAt(Spawn));
        Assert.Empty(Errors);
    }

    [Fact]
    public void Whoever_loses_in_the_first_stage_begins_run_and_stage_anew()
    {
        Play(Level(2));
        PlayFor(2);
        GameEventsManager.Lose();
        PlayFor(2);
        TryAgain();
        PlayFor(1);
        // Two seconds were played before the loss and one after it. A clock that had not been
        // reset would show about three.
        Assert.InRange(Run.GetLevelTimePassed(), .5f, 1.5f);
        Assert.Equal(Run.GetLevelTimePassed(), Run.GetStageTimePassed(), .001f);
    }

    [Fact]
    public void A_fall_is_lost_where_no_surface_can_be_reached_any_more()
    {
        Play(Level(2));
        float height = 0;
        GameEventsManager.OnLose.Add(() => height = Player.motor.Position.Y);
        // Puts the player 35 to the side and 30 up, from where he falls. The listener above notes
        // his height at the moment of the loss.
        Player.motor.SetPosition(new(35, 30, 100));
        Seconds(4);
        Assert.InRange(height, -26, -23); // a jump and a knife lift 25 metres
    }

    [Fact]
    public void Even_who_listened_before_the_level_began_finds_it_changed()
    {
        // These listeners are added before Play, ahead of any that the level adds while it starts.
        // They still have to see the state after the change: the new stage, the stopped game and
        // the first stage again.
        var seen = new List<string>();
        GameEventsManager.OnTransition.Add(() => seen.Add($"stage {Run.GetCurrentStageIndex()}"));
        GameEventsManager.OnLose.Add(() => seen.Add($"playing {Gate.IsGameProcessPlaying}"));
        GameEventsManager.OnRestart.Add(() => seen.Add($"stage {Run.GetCurrentStageIndex()}"));
        Play(Level(3));
        PassGate();
        // A quarter turn makes him look along X. A value above .8 below means the camera is within
        // about 37 degrees of that direction.
        Player.camera.SetRotation(Quaternion.CreateFromAxisAngle(Vector3.UnitY, MathF.PI / 2));
        GameEventsManager.Lose();
        Frames(1);
        Assert.True(Camera.Main!.View.Forward.X > .8f); // the camera that leaves him still looks where he looked
        GameEventsManager.RestartLevel();
        Assert.Equal(["stage 1", "playing False", "stage 0"], seen);
    }

    [Fact]
    public void A_restart_from_the_last_stage_leads_to_a_fresh_run()
    {
        Play(Level(3));
        PassGate();
        PassGate();
        PlayFor(.5f);
        Run.SetScore(50);
        // Collected by hand, so that the restart has a case to forget as well as a score and a
        // time.
        Run.GetCurrentStage()!.Object.Find<MoneyCase>()!.Collect(Player.Object);
        GameEventsManager.RestartLevel();
        Assert.Equal(
            (0, 0f, 0f, 0, 0),
            (
                Run.GetCompletedStages(), Run.GetLevelTimePassed(),
                Run.GetStageTimePassed(), Run.GetScore(), Run.GetCollectedSurfCoinCases()));
        Assert.Equal(LevelColors.White, Run.GetCurrentStage()!.StageColor);
        Assert.True(IsAt(Spawn));
        // Three gates have to lead to the victory again, which shows that no stage of the earlier
        // run is still counted.
        for (int i = 0; i < 3; i++) { PlayFor(.1f); PassGate(); }
        Assert.True(Gate.IsWin);
        Assert.Empty(Errors);
    }

    [Fact]
    public void A_saved_run_goes_on_at_its_stage()
    {
        SaveManager.NOT_COMPLETED_LEVEL_STAGE_NUMBER_STATES["Test"] = 3;
        SaveManager.NOT_COMPLETED_LEVEL_TIME_STATES["Test"] = 30;
        SaveManager.NOT_COMPLETED_LEVEL_SCORE_STATES["Test"] = 120;
        // The three values above are read when the run is continued: three of six stages are done,
        // so three gates remain and the third one wins.
        Play(Level(6), isContinue: true);
        Assert.Equal((3, LevelColors.Purple, 120), (Run.GetCompletedStages(), Run.GetCurrentStage()!.StageColor, Run.GetScore()));
        Assert.InRange(Run.GetLevelTimePassed(), 30, 30.5f);
        for (int i = 0; i < 3; i++) { Assert.False(Gate.IsWin); PassGate(); }
        Assert.True(Gate.IsWin);
        // Counts the stages finished here, not the three that came with the save.
        Assert.Equal(3, SaveManager.STAGES_COMPLETED);
    }

    [Fact]
    public void Points_for_a_stage_without_a_fall_are_there_when_the_run_goes_on()
    {
        var level = Level(3);
        Play(level);
        PassGate();
        int score = Run.GetScore();
        // The second Play takes the score from what the gate saved. The check for more than zero
        // keeps two empty scores from passing as equal.
        Play(level, isContinue: true);
        Assert.Equal((true, score), (score > 0, Run.GetScore()));
    }

    [Fact]
    public void Cases_taken_before_the_run_was_left_still_count()
    {
        var level = Level(3);
        Play(level);
        PlayFor(4);
        PassGate();
        Play(level, isContinue: true);
        // The case comes from the first stage, which the continued run does not play again, so its
        // kind and mode must have been saved with it.
        Assert.Equal(1, Run.GetCollectedSurfCoinCases(MoneyCaseType.Rare, LevelMode.Simple));
        PlayFor(4);
        Assert.Equal(2, Run.GetCollectedSurfCoinCases());
        GameEventsManager.RestartLevel();
        Assert.Equal(0, Run.GetCollectedSurfCoinCases());
    }

    [Fact]
    public void The_save_file_holds_what_a_gate_and_a_victory_brought()
    {
        Play(Level(2));
        PlayFor(.5f);
        PassGate();
        // Loads the values back from the save, so the lines below see what was really written and
        // not what was still in memory.
        SaveManager.LoadValues(isCloudSaveLoading: false);
        Assert.Equal(1, SaveManager.NOT_COMPLETED_LEVEL_STAGE_NUMBER_STATES["Test"]);
        Assert.Contains("Teststage0", SaveManager.TIME_COMPLETED_STAGES.Keys);
        SaveSettingsValues.CONTROL_TYPE = 0;
        PlayFor(1);
        PassGate();
        SaveManager.LoadValues(isCloudSaveLoading: false);
        Assert.Equal([7], SaveManager.COMPLETED_LEVELS);
        Assert.Empty(SaveManager.NOT_COMPLETED_LEVEL_TIME_STATES);
    }

    /// <summary>
    /// Time and score are kept apart: the best time, 90, comes from the third run and the best
    /// score, 30, from the second. The hard lists are used only for a hard level, so an endless one
    /// goes to the simple lists even with the switch on.
    /// </summary>
    [Theory]
    [InlineData(LevelMode.Simple, false, "7")]
    [InlineData(LevelMode.Hard, true, "hard 7")]
    [InlineData(LevelMode.Endless, true, "7")] // as the last hard level left the switch
    public void Only_a_better_result_replaces_the_one_before_and_each_mode_has_its_own(LevelMode mode, bool hard, string completed)
    {
        SaveManager.IS_ENABLED_HARDMOD = hard;
        Play(Level(6, mode));
        foreach (var (time, score) in new[] { (95.2f, 10), (96f, 30), (90f, 20) })
        {
            Run.SetNewTimePassed(time);
            Run.SetScore(score);
            GameEventsManager.LevelComplete();
            GameEventsManager.RestartLevel();
        }
        var times = hard && mode == LevelMode.Hard ? SaveManager.TIME_COMPLETED_HARDMOD_LEVELS : SaveManager.TIME_COMPLETED_LEVELS;
        Assert.Equal((90f, 30), (times[7], SaveManager.SCORE_COMPLETED_LEVELS["Test"]));
        // Joins both lists into one text, which also shows that the other list stayed empty and
        // that three victories enter the level once.
        Assert.Equal(
            completed,
            string.Join(
                ", ",
                SaveManager.COMPLETED_LEVELS.Select(l => $"{l}").Concat(SaveManager.COMPLETED_HARDMOD_LEVELS.Select(l => $"hard {l}"))));
        Assert.Equal((90f, 30), (Run.GetBestTimeResult(), Run.GetBestScoreResult()));
    }

    [Fact]
    public void A_jump_to_a_stage_writes_no_record()
    {
        Play(Level(5));
        PlayFor(.5f);
        GameEventsManager.TeleportStageByIndex(3);
        Assert.Equal((3, LevelColors.Purple, 0f), (Run.GetCompletedStages(), Run.GetCurrentStage()!.StageColor, Run.GetStageTimePassed()));
        // The half second in the first stage and the stages jumped over must leave no time behind,
        // or a jump would set the fastest stage.
        Assert.DoesNotContain(SaveManager.TIME_COMPLETED_STAGES.Keys, k => k.StartsWith("Test"));
        Assert.Equal(0, SaveManager.FASTEST_STAGE_COMPLETED_TIME);
        PassGate();
        PassGate();
        Assert.True(Gate.IsWin);
    }

    /// <summary>
    /// The run is continued at 50 seconds and lost after two more. Without the buff they stay on
    /// the clock and give 52, with it the clock returns to 50, and in the first stage it returns to
    /// 0.
    /// </summary>
    [Theory]
    [InlineData(0, false, 0)] // the first stage of a level costs no time
    [InlineData(2, false, 52)]
    [InlineData(2, true, 50)] // with the buff, back to the time at which the stage began
    public void A_retry_costs_its_time(int stage, bool hasBuff, float expected)
    {
        SaveManager.NOT_COMPLETED_LEVEL_STAGE_NUMBER_STATES["Test"] = stage;
        SaveManager.NOT_COMPLETED_LEVEL_TIME_STATES["Test"] = stage == 0 ? 0 : 50;
        Play(Level(4), isContinue: true);
        if (hasBuff) GameplayBuffsController.Instance!.GetActiveMegaBuffs().Add(MegaBuffType.BestResult);
        PlayFor(2);
        GameEventsManager.Lose();
        TryAgain();
        Assert.Equal(expected, Run.GetLevelTimePassed(), .2f);
    }

    [Fact]
    public void An_endless_run_goes_on_without_repeating_its_last_stages()
    {
        SaveManager.ENDLESS_LEVELS_START_STAGE["Test"] = 10;
        Play(Level(8, LevelMode.Endless));
        var played = new List<LevelColors>();
        // With 110 rounds the run crosses into a newly drawn order, where a stage could otherwise
        // follow too soon upon itself.
        for (int i = 0; i < 110; i++) // the order is drawn a hundred at a time
        {
            Assert.Equal(10 + i, Run.GetCompletedStages());
            played.Add(Run.GetCurrentStage()!.StageColor);
            // Compares the current stage with the five before it. SkipLast leaves out the current
            // one, which was just added.
            Assert.DoesNotContain(played[^1], played.SkipLast(1).TakeLast(5));
            PlayFor(.1f); // the next stage is being built
            Assert.False(Run.GetCurrentStage()!.IsFinishStage);
            Assert.NotEqual(played[^1], Run.GetCurrentStage()!.NextLevelColor);
            PassGate();
        }
        // Stages left behind have to be destroyed, or a long run would pile them up.
        Assert.InRange(Scenes.Current.All<Stage>().Count(s => !s.IsDestroyed), 1, 3);
        GameEventsManager.RestartLevel();
        PlayFor(.5f);
        // A restart goes back to the start stage from the save, which is 10 here, and not to 0.
        Assert.Equal((10, true), (Run.GetCompletedStages(), Run.GetCurrentStage()!.Object.IsActive));
        Assert.Empty(Errors);
    }

    [Fact]
    public void A_gate_whose_next_stage_is_not_built_yet_counts_once_and_gives_way_to_a_restart()
    {
        Play(Level(8, LevelMode.Endless));
        PlayFor(.2f);
        GameEventsManager.NextStage(); // the stage after the next one begins to be built
        GameEventsManager.NextStage();
        // The second gate counts at once although its stage is still being built. The count is the
        // same after the wait, so the arrival of the stage must not add another.
        Assert.Equal(2, Run.GetCompletedStages());
        Assert.False(Run.NextStageIsLoaded);
        PlayFor(.2f);
        Assert.Equal((2, true), (Run.GetCompletedStages(), Run.NextStageIsLoaded));

        GameEventsManager.NextStage();
        GameEventsManager.NextStage();
        // The restart comes while a gate is still waiting for its stage. That stage must not carry
        // the new run forward when it is ready, so the count has to stay at 0.
        GameEventsManager.RestartLevel();
        PlayFor(.2f);
        Assert.Equal((0, true), (Run.GetCompletedStages(), Run.NextStageIsLoaded));
        Assert.True(Run.GetCurrentStage()!.Object.IsActive);
        Assert.Empty(Errors);
    }

    [Fact]
    public void A_race_counts_as_one_victory_and_tells_every_finish()
    {
        int told = 0;
        Scenes.Lasting.Add(new SceneObject { Components = { new Race() } });
        Play(Level(1));
        MultiplayerEventsManager.OnLevelCompleteMultiplayerWrote.Add(() => told++);
        for (int i = 0; i < 2; i++) { GameEventsManager.LevelComplete(); GameEventsManager.RestartLevel(); }
        GameEventsManager.ForceLevelComplete();
        // Three finishes, one of them forced, are told three times but enter the victories and the
        // daily levels once.
        Assert.Equal((3, 1), (told, SaveMultiplayerValues.VICTORIES["Test"]));
        Assert.Equal(["Test"], SaveMultiplayerValues.COMPLETED_DAILY_LEVELS);
    }

    [Fact]
    public void A_race_that_ends_after_midnight_counts_for_the_new_day()
    {
        Scenes.Lasting.Add(new SceneObject { Components = { new Race() } });
        Now(new(2026, 3, 14, 23, 59, 0));
        SaveMultiplayerValues.BeginDay();
        SaveMultiplayerValues.COMPLETED_DAILY_LEVELS.Add("Yesterday");
        SaveMultiplayerValues.LEVEL_TIME_RECORD_TODAY[1] = .01f;
        Play(Level(1));
        Now(new(2026, 3, 15, 0, 1, 0));
        // The day was begun at 23:59 and the level is finished at 0:01. The win has to be entered
        // under the new day: if it went to the old one, the BeginDay below would clear it along
        // with "Yesterday" and the old record.
        GameEventsManager.LevelComplete();
        SaveMultiplayerValues.BeginDay();
        Assert.Equal(["Test"], SaveMultiplayerValues.COMPLETED_DAILY_LEVELS);
        Assert.DoesNotContain(.01f, SaveMultiplayerValues.LEVEL_TIME_RECORD_TODAY.Values);
    }

    /// <summary>
    /// Turns multiplayer on and reports enough players, so that a race can run with a single one.
    /// </summary>
    sealed class Race : MultiplayerController
    {
        public Race() => EnabledMultiplayer = true;
        public override bool EnoughPlayersToPlay => true;
    }

    [Fact]
    public void A_win_is_paid_whoever_fails_to_hear_of_it()
    {
        Play(Level(1));
        long before = SaveManager.CURRENCY_LONG;
        GameEventsManager.OnLevelComplete.Add(() => throw new InvalidOperationException());
        // The exception reaches the caller, and the 150 must be paid all the same. The payment may
        // therefore not depend on listeners coming to their end.
        Assert.Throws<InvalidOperationException>(GameEventsManager.LevelComplete);
        Assert.Equal(150, SaveManager.CURRENCY_LONG - before);
    }

    [Fact]
    public void A_level_that_cannot_be_built_leads_back_to_the_menu()
    {
        string failed = "";
        SceneLoader.OnSceneFailed.Add(scene => failed = scene);
        Scenes.Lasting.Add(new SceneObject { Components = { new SceneLoader { IsLoadingScene = false } } });
        SceneLoader.Instance!.IsLoadingScene = false;
        // The stage reference leads nowhere, so building the level throws. The failure has to be
        // told with the name of the scene as well as thrown.
        Assert.ThrowsAny<Exception>(() => Play(new LevelInformation { LevelName = "Broken", StageReferences = ["Nowhere"] }));
        Assert.Equal(SceneNames.Gameplay, failed);
    }

    [Fact]
    public void Whose_computer_slept_for_an_hour_goes_on_with_his_run()
    {
        Play(Level(2));
        PlayFor(1);
        float before = Run.GetLevelTimePassed();
        // One frame that lasts 3600 seconds. One second is played after it, so the long frame
        // itself may add at most 1.1 seconds to the run.
        Frames(1, 3600);
        PlayFor(1);
        Assert.InRange(Run.GetLevelTimePassed(), before + 1, before + 2.1f);
    }
}
