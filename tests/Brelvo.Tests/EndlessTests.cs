/*
 * Plays one endless level to test growth, lives, pay, records and the building of stages. Begin
 * sets the first stage and starts the run, Pass goes through gates, and Lose takes a life and
 * tries again while any are left. Pay and record are settled when a run ends, is left or begun
 * anew, or at the next start of the program if it was cut off; several tests therefore compare the
 * coins before and after that moment.
 */
using System.Runtime.CompilerServices;
using Brelvo.Engine.Storage;
using Brelvo.Game.Gameplay.Buffs;
using Brelvo.Game.Gameplay.MoneyCases;
using Brelvo.Game.Hud.Pause;
using Brelvo.Game.Hud.Results;
using Brelvo.Game.Level;
using Brelvo.Game.Level.Design;
using Brelvo.Game.Level.Stages;
using Brelvo.Game.Services.Adverts;
using Brelvo.Game.World;

namespace Brelvo.Tests;

public class EndlessTests : PlayedLevel
{
    const string Name = "Surf Endless Easy";

    static EndlessLevelInformation Endless => (EndlessLevelInformation)LevelCatalogue.All.Levels.Single(l => l.LevelName == Name);

    /// <summary>
    /// The start stage has to be stored before Play, which begins the run from it.
    /// </summary>
    static void Begin(int start = 0)
    {
        SaveManager.ENDLESS_LEVELS_START_STAGE[Name] = start;
        Live(new LevelsHandler());
        Play(Endless);
    }

    static void Pass(int stages)
    {
        for (int i = 0; i < stages; i++)
        {
            // The next stage is built while the current one is played, so the gate has to wait for
            // it, though for no more than 100 frames.
            for (int k = 0; k < 100 && !Run.NextStageIsLoaded; k++) Frames(1);
            GameEventsManager.NextStage();
            Frames(2);
        }
    }

    static void Lose()
    {
        GameEventsManager.Lose();
        Frames(1);
        // After the last life there is nothing to try again. Returning after a single frame also
        // leaves the caller at the very beginning of the last chance.
        if (Gate.IsEndlessLivesOver || Gate.IsWin) return;
        Seconds(2);
        TryAgain();
        Frames(2);
    }

    [Fact]
    public void The_player_grows_with_each_stage_also_from_a_later_start()
    {
        var more = Game.Player.LevelPlayerSettings.Read(Endless.LevelBase)._surfEndlessLevelValues;
        Begin(start: 10);
        float first = Game.Player.LevelPlayerSettings.Read(Endless.LevelBase).MovementValues.startSpeed;
        // The growth counts the stages skipped by a later start: ten steps at once, twelve after
        // two gates, and ten again after a restart.
        Assert.Equal(first + 10 * more._stageCompleteUpStartSpeedValue, Player.movementValues.startSpeed, 3);
        Pass(2);
        Assert.Equal((12, 12 * more._stageCompleteUpMaxSpeedValue), (Run.GetCompletedStages(), Player.movementValues.extraMaxSpeed));
        GameEventsManager.RestartLevel();
        Frames(2);
        Assert.Equal(first + 10 * more._stageCompleteUpStartSpeedValue, Player.movementValues.startSpeed, 3);
        Assert.Empty(Errors);
    }

    [Fact]
    public void A_skipped_stage_costs_no_time_where_the_designers_have_none()
    {
        Begin();
        Run.IncreaseSkippedWithAds();
        Assert.InRange(Run.GetLevelTimePassed(), 0, 1);
    }

    [Fact]
    public void The_world_keeps_the_colour_of_the_stage_that_is_played_while_the_next_one_is_built()
    {
        // Lives before the run begins, so that it is there for the colour of the first stage too.
        Live(new GlobalShaderValues());
        Begin();
        for (int i = 0; i < 3; i++)
        {
            Assert.Equal(Run.GetCurrentStage()!.StageColor, GlobalShaderValues.Instance!.GlowColor);
            Pass(1);
        }
    }

    [Fact]
    public void The_last_life_brings_a_last_chance_and_then_the_end()
    {
        List<int> lives = [];
        int over = 0;
        Begin();
        EndlessLevelController.OnLivesCountUpdate.Add(lives.Add);
        EndlessLevelController.OnLivesOver.Add(() => over++);
        Pass(8);
        // Read after the gates, so whatever came there is already in it and only the pay for the
        // run is measured below.
        int coins = (int)SaveManager.CURRENCY_LONG;
        for (int i = 0; i < 5; i++) Lose();
        Assert.Equal([4, 3, 2, 1, 0], lives);
        Assert.Equal(1, over);
        Assert.False(Gate.IsGameProcessPlaying);
        Assert.False(Gate.IsWin); // he may still decide
        // Longer than the time for deciding, after which the run ends by itself.
        Seconds(11);
        Assert.True(Gate.IsWin);
        Assert.Equal(8, SaveManager.RECORD_STAGES_COMPLETED_ENDLESS_LEVELS[Name]);
        // 300, 315, ... for eight stages
        Assert.Equal(coins + 8 * 300 + 15 * 28, SaveManager.CURRENCY_LONG);
        // The run is already paid, so beginning anew must not pay it again.
        GameEventsManager.RestartLevel();
        Assert.Equal(coins + 8 * 300 + 15 * 28, SaveManager.CURRENCY_LONG);
    }

    [Fact]
    public void No_checkpoint_leads_back_after_the_last_life_or_into_the_stage_of_another_run()
    {
        Begin();
        GameplayBuffsController.Instance!.GetActiveMegaBuffs().Add(MegaBuffType.Checkpoints);
        // Called after the buff is added, so that the checkpoint keys are set up with it in place.
        Controller._teleportToCheckpoint.Initialize();
        PlayFor(1.1f);
        Press(Key.C);
        Assert.True(Controller.IsActiveCheckpoint);
        // Set after the checkpoint was made, so 900 belongs to the later moment and must still
        // stand when B is pressed.
        Run.SetScore(900);
        for (int i = 0; i < 5; i++) Lose();
        Seconds(1);
        Press(Key.B);
        Assert.Equal((true, 900), (Gate.IsEndlessLivesOver, Run.GetScore()));
        GameEventsManager.RestartLevel();
        Assert.False(Controller.IsActiveCheckpoint);
    }

    [Fact]
    public void A_late_jump_answers_no_last_chance()
    {
        int asked = 0;
        Begin();
        LivesForAdsController.OnLivesAddStartRewardAd.Add(() => asked++);
        for (int i = 0; i < 5; i++) Lose();
        // Falls one frame after the last loss, when a player may still be pressing jump. The same
        // key a second later is taken as an answer.
        Press(Key.Space);
        Assert.Equal(0, asked);
        Seconds(1);
        Press(Key.Space);
        Assert.Equal(1, asked);
    }

    [Fact]
    public void An_advert_gives_a_last_life_once_and_one_closed_early_gives_back_the_choice()
    {
        Begin();
        Live(new RewardedAdsController());
        GameEventsManager.Pause();
        Scenes.Find<GamePause>()!.OnAddLife!(); // one from the pause is no last chance
        Seconds(TestAd.Seconds + 3);
        GameEventsManager.Resume();
        // Five lives and the one from the pause make six losses.
        for (int i = 0; i < 6; i++) Lose();
        Seconds(1);
        Assert.True(Focus.Submit());
        Seconds(1);
        Assert.True(AdsManager.AdsOpened);
        Assert.True(Focus.Submit()); // closes it
        // The advert was closed early, so there is no life, but the run is not over either and the
        // choice can be made again.
        Seconds(2);
        Assert.Equal((false, false), (AdsManager.AdsOpened, Gate.IsWin));

        Focus.Submit();
        Seconds(TestAd.Seconds + 3); // longer than the seconds that were left
        Assert.Equal((false, false), (Gate.IsEndlessLivesOver, Gate.IsWin));
        GameEventsManager.Resume();
        Frames(2);
        Assert.True(Gate.IsGameProcessPlaying);
        // The last chance is used up, so this loss ends the run at once.
        Lose();
        Assert.True(Gate.IsWin);
        Assert.Empty(Errors);
    }

    [Fact]
    public void Whoever_leaves_during_the_last_chance_keeps_record_and_pay()
    {
        SaveManager.RECORD_STAGES_COMPLETED_ENDLESS_LEVELS[Name] = 2;
        Begin();
        Pass(3);
        for (int i = 0; i < 5; i++) Lose();
        long coins = SaveManager.CURRENCY_LONG;
        // Stands for leaving the level while the choice is still open; the pay must not wait for
        // the countdown.
        SceneLoader.OnStartLoadScene.Raise();
        Assert.Equal(3, SaveManager.RECORD_STAGES_COMPLETED_ENDLESS_LEVELS[Name]);
        Assert.True(SaveManager.CURRENCY_LONG > coins);
    }

    [Fact]
    public void A_run_that_is_cut_off_counts_and_is_paid_once_at_the_next_start()
    {
        string folder = Directory.CreateTempSubdirectory("saves").FullName;
        void StartProgram()
        {
            // Lets the writes of the last program end before the state is cleared. The folder must
            // be set before the new SaveManager lives, since that one reads the save.
            SafeFile.Finish();
            BeginAnew();
            UserFolder.Path = folder;
            Live(new SaveManager());
            Frames(1);
        }
        StartProgram();
        SaveSettingsValues.CONTROL_TYPE = 0;
        Begin();
        Pass(5);
        // Five stages bring 1500 and the steps 0 to 4 another 150, so 1650.
        long coins = SaveManager.CURRENCY_LONG, pay = 5 * 300 + 15 * 10; // beside the day's reward, which came at the last gate
        // The run was not ended, so the first start has to settle it from what was stored on the
        // way. The second start begins from a save with the pay in it and must add nothing.
        for (int i = 0; i < 2; i++)
        {
            StartProgram();
            Assert.Equal((coins + pay, 5), (SaveManager.CURRENCY_LONG, SaveManager.RECORD_STAGES_COMPLETED_ENDLESS_LEVELS[Name]));
            SaveManager.SaveAllDatas();
        }
        SafeFile.Finish();
        Directory.Delete(folder, true);
    }

    [Fact]
    public void A_run_begun_anew_keeps_what_was_reached_before()
    {
        Begin();
        Pass(4);
        long coins = SaveManager.CURRENCY_LONG;
        Run.CollectSurfCoinCase(new(MoneyCaseType.Rare, MoneyCaseLevelMode.Endless)); // since the last gate
        coins += MoneyCaseRewards.RareCaseReward;
        GameEventsManager.RestartLevel();
        // The four stages of the first run bring 1200 + 90 = 1290, and its result is the record
        // that the new run has to beat.
        Assert.Equal((coins + 4 * 300 + 15 * 6, 4), (SaveManager.CURRENCY_LONG, EndlessLevelController.Instance!.RecordBefore));
        Frames(5);
        Pass(1);
        SceneLoader.OnStartLoadScene.Raise();
        // The new run counts from its first stage again: 1290 and 300 make 1590. Had the steps
        // gone on, the fifth stage would have paid 360.
        Assert.Equal(coins + 5 * 300 + 15 * 6, SaveManager.CURRENCY_LONG);
    }

    [Theory, InlineData(0, true), InlineData(5, false), InlineData(20, false)]
    public void A_reward_of_the_day_comes_once_to_who_began_below_it(int start, bool comes)
    {
        // The name under which the reward is stored ends in the day, so the clock must stand
        // before the run begins.
        Now(new(2025, 1, 11, 12, 0, 0, DateTimeKind.Utc));
        Begin(start);
        Pass(5);
        Assert.Equal(comes, SaveManager.COMPLETED_REWARDS_DAILY_ENDLESS_LEVELS.Contains("surf_5_stages20250111"));
        long coins = SaveManager.CURRENCY_LONG;
        Pass(1);
        // A sixth gate brings no coins: the reward does not come twice, and the stages are paid
        // only at the end.
        Assert.Equal(coins, SaveManager.CURRENCY_LONG);
    }

    [Fact]
    public void Nothing_is_kept_of_a_stage_that_lies_behind()
    {
        Begin();
        Pass(2);
        var behind = Here();
        Pass(4);
        GC.Collect();
        // Any list or listener that still held the old stage would keep it alive through the
        // collection and fail here.
        Assert.False(behind.IsAlive);

        [MethodImpl(MethodImplOptions.NoInlining)] // no register may hold it
        static WeakReference Here() => new(Run.GetCurrentStage());
    }

    [Fact]
    public void All_stages_of_an_endless_run_can_be_built_in_every_band()
    {
        // Goes through every stage of every endless level in three versions, so a stage that
        // cannot be built, or has no place to begin, is found without playing as far as that.
        foreach (var level in LevelCatalogue.All.Levels.Where(l => l.Mode == LevelMode.Endless))
            foreach (string version in (string[])[LevelFile.Normal, LevelFile.Middle, LevelFile.End])
                for (int i = 0; i < level.StageReferences.Count; i++)
                    Assert.NotNull(StageAssembler.Build(LevelCatalogue.All.FileOf(level), i, version).Get<Stage>()!.SpawnPoint);
    }
}
