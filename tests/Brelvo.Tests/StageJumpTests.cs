/*
 * Checks what a jump to another stage costs, what it leaves untouched and when it is refused.
 * PlayWithBuff starts a level, adds the buff that allows jumps and initializes the teleporter;
 * Jump then asks for a stage by its index, counted from 0. The tests read the result from the
 * run's stage index, its clock and its reward multiplier, and from the static save data.
 */
using Brelvo.Game.Gameplay.Buffs;
using Brelvo.Game.Level;
using Brelvo.Game.MiniGames.Laboratory;

namespace Brelvo.Tests;

/// <summary>The laboratory's jump to a stage.</summary>
public class StageJumpTests : PlayedLevel
{
    static void Jump(int stage) => Scenes.Find<StagesTeleporter>()!.Teleport(stage);

    static void PlayWithBuff(int stages, LevelMode mode = LevelMode.Simple)
    {
        Play(Level(stages, mode));
        GameplayBuffsController.Instance!.GetActiveMegaBuffs().Add(MegaBuffType.StagesTeleport);
        // Called again after the buff was added, since the level was already playing by then
        // without it.
        Scenes.Find<StagesTeleporter>()!.Initialize();
    }

    [Fact]
    public void A_jump_costs_time_and_pay_and_leaves_no_records()
    {
        PlayWithBuff(5);
        PassGate(); // the first stage has its record
        var records = SaveManager.TIME_COMPLETED_STAGES.ToArray();
        // Emptied before the jump, so that the check for emptiness further down covers just what
        // the jump and the gate after it would write.
        SaveManager.NOT_COMPLETED_LEVEL_STAGE_NUMBER_STATES.Clear();
        PlayFor(1);
        GameEventsManager.Pause();
        Jump(2);
        PlayFor(.1f);
        Assert.Equal((2, .6f, true), (Run.GetCurrentStageIndex(), Run.StagesTeleportReduceRewardsMultiplier, Gate.IsGameProcessPlaying));
        Assert.InRange(Run.GetLevelTimePassed(), 600, 601);
        Assert.Equal(records, SaveManager.TIME_COMPLETED_STAGES);
        PassGate();
        Assert.Equal(3, Run.GetCurrentStageIndex());
        Assert.Empty(SaveManager.NOT_COMPLETED_LEVEL_STAGE_NUMBER_STATES); // nothing to be continued
        GameEventsManager.RestartLevel();
        Assert.Equal((0, 1f), (Run.GetCurrentStageIndex(), Run.StagesTeleportReduceRewardsMultiplier));
    }

    [Fact]
    public void A_jump_to_where_another_run_was_left_changes_nothing_of_it()
    {
        PlayWithBuff(5);
        PassGate();
        PassGate();
        var left = UnfinishedRun.Of(Run.GetLevelInformation());
        PlayFor(1);
        Jump(2);
        PlayFor(1);
        GameEventsManager.Lose();
        // The score above 0 shows that there was an unfinished run to spoil. The jump goes to the
        // very stage where that run stopped, and the loss there must not overwrite it.
        Assert.Equal((true, left), (left!.Score > 0, UnfinishedRun.Of(Run.GetLevelInformation())));
    }

    [Fact]
    public void The_best_result_gives_back_what_was_run_since_a_jump_but_not_its_price()
    {
        PlayWithBuff(5);
        GameplayBuffsController.Instance!.GetActiveMegaBuffs().Add(MegaBuffType.BestResult);
        PlayFor(1);
        Jump(3);
        PlayFor(2);
        GameEventsManager.Lose();
        TryAgain();
        // The two seconds run since the jump are given back, as 800 and 2 would be outside the
        // range, but the 800 that the jump cost stay on the clock.
        Assert.InRange(Run.GetLevelTimePassed(), 800, 801);
    }

    [Fact]
    public void Nobody_jumps_too_early_twice_at_once_or_right_after_a_loss()
    {
        PlayWithBuff(5);
        // Two frames pass before the check, so a jump that was wrongly accepted would have had
        // time to happen.
        void Expect(int stage) { Frames(2); Assert.Equal(stage, Run.GetCurrentStageIndex()); }
        Run.SetNewTimePassed(.3f);
        Jump(1);
        Expect(0);
        PlayFor(1);
        Jump(1);
        // Asked for while the first jump is still under way and therefore dropped: the run ends up
        // in stage 1, not 3.
        Jump(3);
        Expect(1);
        PlayFor(1.1f);
        GameEventsManager.Lose();
        Jump(3);
        Expect(1);
        PlayFor(3);
        Jump(3);
        Expect(3);
    }

    [Fact]
    public void In_a_level_of_one_stage_a_jump_is_a_restart()
    {
        PlayWithBuff(1);
        PlayFor(1);
        Jump(0);
        // Neither time nor pay is taken: the clock is back at 0 and the multiplier is still 1.
        Assert.Equal((0, 1f, 0), (Run.GetLevelTimePassed(), Run.StagesTeleportReduceRewardsMultiplier, Run.GetCurrentStageIndex()));
    }
}
