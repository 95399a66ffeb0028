/*
 * Plays small designed stages to check that timed rings, a curtain and the ways back work
 * together. Each test joins JSON pieces into a level, plays it, moves the player by hand and then
 * looks at the active components of the current stage. A finished ring run opens the vault through
 * the rule in When.
 */
using Brelvo.Game.Gameplay.Curtains;
using Brelvo.Game.Gameplay.Zones;

namespace Brelvo.Tests;

/// <summary>Things of a stage that work together, from the level file to the running game.</summary>
public class MachineTests : PlayedLevel
{
    const string Rings = """
        { "zone": "race", "seconds": 5, "back": true, "at": 0.1, "up": 3 }, { "zone": "race", "at": 0.2, "up": 3 }, { "zone": "race", "at": 0.3, "up": 3 },
        { "shutter": "vault", "at": 0.9 }
        """;
    const string When = """ "when": ["race done: vault opens"], """;

    static T In<T>() where T : Component => Run.GetCurrentStage()!.Object.All<T>().First(c => c.Object.IsActive);

    static void RideTo(float z)
    {
        // Only Z jumps and the height stays. The rides go to 95, 195 and 295, just short of the
        // rings, and the .4 seconds carry him through.
        Player.motor.SetPosition(new(0, Player.motor.Position.Y, z));
        PlayFor(.4f);
    }

    static int Shown => Run.GetCurrentStage()!.Object.All<TemporaryZone>().Count(z => z.Object.IsActive);

    /// <summary>What happens after the run was done, and whether the vault is still open.</summary>
    public static TheoryData<Action, bool> WaysBack => new()
    {
        { TryAgain, false }, { GameEventsManager.RestartLevel, false }, { GameEventsManager.LoadCheckpoint, true },
        { () => { GameEventsManager.CreateCheckpoint(); TryAgain(); GameEventsManager.LoadCheckpoint(); }, true },
    };

    [Theory, MemberData(nameof(WaysBack))]
    public void A_timed_run_opens_a_vault_until_the_player_goes_back(Action back, bool isOpen)
    {
        Play(Designed(Rings, When));
        var vault = In<LightCurtain>();
        foreach (float z in (float[])[95, 195, 295])
        {
            // One ring shows at a time, and the vault stays shut until the third.
            Assert.Equal((1, false), (Shown, vault.IsOpen));
            RideTo(z);
        }
        Assert.True(vault.IsOpen);
        back();
        Assert.Equal(isOpen, vault.IsOpen);
        Assert.Empty(Errors);
    }

    [Fact]
    public void Who_is_too_late_stands_before_the_first_ring_again()
    {
        Play(Designed(Rings, When));
        RideTo(95);
        // The pause outlasts the 5 seconds of the run, so a clock that went on would have ended
        // it.
        GameEventsManager.Pause();
        PlayFor(6);
        GameEventsManager.Resume();
        RideTo(195);
        GameEventsManager.CreateCheckpoint();
        var run = In<TemporaryZones>();
        float left = run.TimeLeft;
        Assert.InRange(left, 3.5f, 4.5f);
        // He is held past the second ring until the clock is back at 5, at most 300 frames.
        for (int i = 0; i < 5 * 60 && run.TimeLeft < 5; i++)
        {
            Player.motor.SetPosition(new(0, Player.motor.Position.Y, 220));
            Frames(1);
        }
        Assert.InRange(Player.motor.Position.Z, 70, 99);
        GameEventsManager.LoadCheckpoint();
        // The checkpoint brings back the time and the two rings, so the third alone completes the
        // run.
        Assert.Equal(left, run.TimeLeft);
        RideTo(295);
        Assert.True(In<LightCurtain>().IsOpen);
    }

    [Fact]
    public void A_closed_curtain_stops_the_player()
    {
        Play(Designed("""{ "shutter": "vault", "at": 0.1, "up": 7 }"""));
        PlayFor(6);
        Assert.InRange(Player.motor.Position.Z, 0, 100);
    }
}
