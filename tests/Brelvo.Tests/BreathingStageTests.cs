/*
 * Plays levels and checks the parts of a stage that change with time: rows of objects that
 * alternate, and lava that climbs. The tests let measured spans of play pass and then read which
 * objects are active or how high the lava stands. They also lose, restart and load checkpoints,
 * because both mechanisms must go back together with the player. Objects are found through the
 * current stage of the run.
 */
using Brelvo.Game.Gameplay.Hazards;
using Brelvo.Game.Gameplay.Platforms;
using static Brelvo.Game.Gameplay.Platforms.GameObjectsSwitcher;

namespace Brelvo.Tests;

/// <summary>Platforms that take turns, and fire that rises.</summary>
public class BreathingStageTests : PlayedLevel
{
    /// <summary>Which of three rows are there at the start, just before the first change, and after it.</summary>
    [Theory]
    [InlineData(ObjectsSwitcherType.ActivateCurrent, "100", "111", "010")]
    [InlineData(ObjectsSwitcherType.DisableCurrent, "011", "111", "101")]
    public void Rows_take_turns_and_all_are_there_before_a_change(ObjectsSwitcherType type, string first, string change, string next)
    {
        Play(Level(2));
        SceneObject[] rows = [new(), new(), new()];
        Run.GetCurrentStage()!.Object.Children.Add(rows);
        Run.GetCurrentStage()!.Object.Add(new SceneObject
        {
            Components =
            {
                new GameObjectsSwitcher { SwitchObjects = [.. rows.Select(r => new[] { r })], Ghosts = [], SwitcherType = type },
            },
        });
        // Writes the rows as digits, 1 for an active row: "100" means that the first alone is
        // there.
        string There() => string.Concat(rows.Select(r => r.IsActive ? 1 : 0));
        void Cycle()
        {
            // The checks fall at .8, .92 and 1.04 seconds, so all rows must appear between the
            // first two and the change must come between the last two.
            PlayFor(.8f);
            Assert.Equal(first, There());
            PlayFor(.12f);
            Assert.Equal(change, There());
            PlayFor(.12f);
            Assert.Equal(next, There());
        }
        Frames(1);
        Cycle();
        GameEventsManager.CreateCheckpoint();
        PlayFor(1);
        GameEventsManager.LoadCheckpoint();
        Assert.Equal(next, There());
        TryAgain();
        // Passes only if another try also sets the switcher's time back to zero, since the same
        // spans are measured again.
        Cycle();
    }

    [Fact]
    public void Twin_rows_of_a_level_carry_the_player_in_turn()
    {
        Play(Designed("", """ "size": [20, 20], """, course: """{ "deck": 300, "width": 30 }, { "pads": 2, "twin": 40, "seconds": 2 }, { "portal": 20 }"""));
        string There() => string.Join(
            ' ',
            Run.GetCurrentStage()!.Object.All<Brelvo.Game.Level.Stages.Platform>()
                .Where(p => p.Object.IsActive && p.Object.Tag == Game.Player.PlayerTrigger.BhopPlatform)
                .Select(p => $"{p.Object.Position.X:0}"));
        string start = There();
        // With two seconds a row, 2.1 lies just after the first swap and 4.1 just after the
        // second, which brings the first row back.
        PlayFor(2.1f);
        Assert.NotEqual(start, There());
        PlayFor(2);
        Assert.Equal(("0 0", start), (start, There()));
    }

    /// <summary>
    /// Searched for at each use, so that it follows the stage that is current after a restart.
    /// </summary>
    static LavaFloor Lava => Run.GetCurrentStage()!.Object.All<LavaFloor>().First(l => l.Object.IsActive);

    /// <summary>
    /// Heights follow from lava that climbs 2 a second and has risen for one second before the
    /// action: another second of play gives 4, a second in which it is held gives 2, and a return
    /// to the start gives 0. The checkpoint is made at 2, so loading it undoes the second played
    /// since.
    /// </summary>
    public static TheoryData<string, Action, float> Tides => new()
    {
        { "play", () => PlayFor(1), 4 },
        { "pause", () => { GameEventsManager.Pause(); PlayFor(1); }, 2 },
        { "untouchable", () => { GameEventsManager.FreezePlayerMegaBuff(); PlayFor(1); }, 2 },
        { "stopped", () => { GameEventsManager.StopObstaclesMegaBuff(); PlayFor(1); }, 2 },
        { "another try", () => { GameEventsManager.Lose(); TryAgain(); }, 0 },
        { "restart", GameEventsManager.RestartLevel, 0 },
        { "back to the spawn", GameEventsManager.CollectTeleportToSpawn, 0 },
        { "checkpoint", () => { GameEventsManager.CreateCheckpoint(); PlayFor(1); GameEventsManager.LoadCheckpoint(); }, 2 },
    };

    [Theory, MemberData(nameof(Tides))]
    public void Lava_rises_while_the_game_is_played_and_goes_back_with_the_player(string what, Action happens, float height)
    {
        Play(Designed("", """ "lava": 2, "under": 200, """));
        float start = Lava.Object.Position.Y;
        TryAgain();
        PlayFor(1);
        happens();
        Assert.True(MathF.Abs(Lava.Object.Position.Y - start - height) < .15f, $"{what}: {Lava.Object.Position.Y - start}");
    }

    [Fact]
    public void Lava_burns_and_shows_who_fell_in()
    {
        Play(Designed("", """ "lava": 40, "under": 60, """));
        // Waits for the lava to reach the player, but gives up after 240 frames so that a failure
        // ends in the assert instead of hanging.
        for (int i = 0; i < 4 * 60 && !Gate.IsLoseWindowShow; i++) Frames(1);
        Assert.True(Gate.IsLoseWindowShow);
        Player.motor.SetPosition(Player.motor.Position - new Vector3(0, 30, 0));
        TryAgain();
        PlayFor(.5f);
        Assert.False(Gate.IsLoseWindowShow);
        // Thirty below the surface the player would be out of sight; losing must lift him to about
        // 3 above it.
        Player.motor.SetPosition(Lava.Object.Position - new Vector3(0, 30, 0));
        GameEventsManager.Lose();
        Assert.InRange(Player.Object.Position.Y - Lava.Object.Position.Y, 2.5f, 3.1f);
    }
}
