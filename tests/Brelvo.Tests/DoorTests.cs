/*
 * Plays small designed levels to test what opens a curtain and what a loss, a checkpoint or a
 * restart does to it. Power lines burn wire by wire after a generator is struck; sparks are
 * collected and handed to a socket until the barrier has enough. The tests call Collect directly
 * instead of steering the player, then let playing time pass and look at the parts of the current
 * stage. A rift and a hopping robot are tested in the same way.
 */
using Brelvo.Game.Gameplay;
using Brelvo.Game.Gameplay.Buffs;
using Brelvo.Game.Gameplay.Curtains;
using Brelvo.Game.Gameplay.Doors;
using Brelvo.Game.Gameplay.Energy;
using Brelvo.Game.Gameplay.HitBonuses;
using Brelvo.Game.Gameplay.Weapons;

namespace Brelvo.Tests;

/// <summary>Curtains that open with power lines or sparks, and what carries a secret.</summary>
public class DoorTests : PlayedLevel
{
    /// <summary>
    /// Looks the parts up anew at each call, in the stage being played and only among active
    /// objects. A collected spark stays in the list, so the indices used in the tests do not shift.
    /// </summary>
    static T[] All<T>() where T : Component => [.. Run.GetCurrentStage()!.Object.All<T>().Where(c => c.Object.IsActive)];
    static T The<T>() where T : Component => All<T>()[0];
    /// <summary>
    /// One sign for each wire, ordered by how far along the course its generator stands: "-x-"
    /// means that only the middle one of three is burnt.
    /// </summary>
    static string Burnt => string.Concat(All<DoorBlockerWire>().OrderBy(w => w.PowerGenerator.Object.Position.Z).Select(w => w.IsBurnt ? 'x' : '-'));

    static string Drums(int line, params float[] at) =>
        string.Join(',', at.Select(a => $$"""{ "strike": "generator", "line": {{line}}, "at": {{a}}, "up": 300 }"""));
    /// <summary>
    /// Passes over a drum that cannot be collected now or already was, so striking a shielded drum
    /// changes nothing.
    /// </summary>
    static void Strike(int drum)
    {
        var thing = All<PowerGenerator>()[drum];
        if (thing.CanCollected && !thing.IsCollected) thing.Collect(thing.Object);
    }

    [Fact]
    public void A_spark_burns_the_wire_from_the_struck_generator_to_the_door()
    {
        Play(Designed(Drums(1, .1f, .2f, .3f, .4f) + """, { "door": 1, "at": 0.9 }"""));
        PlayFor(.1f);
        Strike(2);
        PlayFor(1);
        Assert.Equal(("---", "100%"), (Burnt, The<LightCurtain>().Sign)); // shielded
        // Drum 0 has to be struck before drum 2 can be; it burns no wire itself, and so the first
        // sign stays "-" to the end.
        Strike(0);
        Strike(2);
        PlayFor(.25f);
        // The spark has burnt for .25 seconds here. The two seconds of pause must not count, for
        // they would be enough for both wires.
        GameEventsManager.CreateCheckpoint();
        GameEventsManager.Pause();
        PlayFor(2);
        Assert.Equal("---", Burnt);
        GameEventsManager.Resume();
        PlayFor(.4f);
        Assert.Equal(("-x-", false), (Burnt, The<LightCurtain>().IsOpen));
        PlayFor(.5f);
        Assert.Equal(("-xx", true), (Burnt, The<LightCurtain>().IsOpen));
        GameEventsManager.LoadCheckpoint(); // half way along the first wire
        // The .25 seconds from before the checkpoint count on: .4 in all is too little for a wire,
        // .6 after the next step is enough. Begun from nothing, the spark would have only .35 by
        // then and the wire would still be whole.
        PlayFor(.15f);
        Assert.Equal(("---", false), (Burnt, The<LightCurtain>().IsOpen));
        PlayFor(.2f);
        Assert.Equal("-x-", Burnt);
        GameEventsManager.Lose();
        TryAgain();
        PlayFor(1);
        Strike(2);
        PlayFor(1);
        Assert.Equal(("---", false), (Burnt, The<LightCurtain>().IsOpen)); // and the shields are up again
        Assert.Empty(Errors);
    }

    [Fact]
    public void A_door_on_two_lines_opens_half_by_half()
    {
        Play(Designed(Drums(1, .1f, .2f) + "," + Drums(2, .3f, .4f) + """, { "door": 2, "at": 0.9 }"""));
        PlayFor(.1f);
        Strike(0);
        Strike(1);
        PlayFor(.7f);
        Assert.Equal(("50%", false), (The<LightCurtain>().Sign, The<LightCurtain>().IsOpen));
        Strike(2);
        Strike(3);
        PlayFor(.7f);
        Assert.True(The<LightCurtain>().IsOpen);
    }

    const string Sparks = """
        { "knife": "energy", "at": 0.05, "up": 3 }, { "knife": "energy", "at": 0.08, "up": 3 }, { "knife": "energy", "at": 0.11, "up": 3 },
        { "strike": "socket", "at": 0.2, "up": 3 }, { "barrier": 2, "at": 0.5, "up": 7 }
        """;

    [Fact]
    public void Delivered_sparks_count_until_a_restart_and_the_others_come_back()
    {
        Play(Designed(Sparks));
        var barrier = The<EnergyBlocker>();
        var socket = The<EnergyConsumer>();
        // Collecting alone gives the barrier nothing; the socket takes the spark from the player
        // and passes it on.
        void Bring(int spark)
        {
            All<WeaponBonus>()[spark].Collect(Player.Object);
            socket.Collect(Player.Object);
        }
        Bring(0);
        Assert.Equal((1, false), (barrier.CurrentEnergy, barrier.Curtain.IsOpen));
        // Collected but not delivered, so after the loss this spark lies in its place again while
        // the delivered one stays gone.
        All<WeaponBonus>()[1].Collect(Player.Object);
        GameEventsManager.Lose();
        TryAgain();
        Assert.Equal([true, false, false], All<WeaponBonus>().Select(s => s.IsCollected));
        Assert.InRange(Player.motor.Position.Z, 0, 10);
        // Made with one spark delivered. Loading it later takes back the second spark and shuts
        // the barrier again.
        GameEventsManager.CreateCheckpoint();
        Bring(1);
        Assert.True(barrier.Curtain.IsOpen);
        Run.SetNewTimePassed(20);
        GameEventsManager.Lose();
        TryAgain();
        // The barrier stands at half of the course, about 500. Once it is open a loss leads back
        // to there and no longer to the start.
        Assert.InRange(Player.motor.Position.Z, 500, 515);
        Assert.InRange(Run.GetLevelTimePassed(), 20, 21);
        Assert.InRange(Run.GetStagePartDone(Player.motor.Position), .4f, .5f); // what is behind him stays done
        GameEventsManager.LoadCheckpoint();
        Assert.Equal((1, false), (barrier.CurrentEnergy, barrier.Curtain.IsOpen));
        GameEventsManager.RestartLevel();
        Assert.Equal((0, false, 0), (barrier.CurrentEnergy, barrier.Curtain.IsOpen, All<WeaponBonus>().Count(s => s.IsCollected)));
        Assert.InRange(Player.motor.Position.Z, 0, 10);
    }

    [Fact]
    public void Behind_an_open_barrier_the_best_result_gives_back_no_time()
    {
        Play(Designed(Sparks));
        GameplayBuffsController.Instance!.GetActiveMegaBuffs().Add(MegaBuffType.BestResult);
        GameEventsManager.NextStage();
        Frames(2);
        foreach (var spark in All<WeaponBonus>().Take(2))
        {
            spark.Collect(Player.Object);
            The<EnergyConsumer>().Collect(Player.Object);
        }
        Run.SetNewTimePassed(90);
        // The two clocks differ, so it shows if either is set back: without the 40 seconds of this
        // stage the level would stand at 50.
        Run.SetStageTimePassed(40);
        LoseAndTryAgain();
        Assert.InRange(Player.motor.Position.Z, 500, 515);
        Assert.Equal(90, Run.GetLevelTimePassed(), .2f);
        Assert.Equal(40, Run.GetStageTimePassed(), .2f);
    }

    [Fact]
    public void A_used_spark_takes_the_player_through_the_rift()
    {
        Play(Designed("""{ "rift": 16, "at": 0.7, "up": 5 }"""));
        GameEventsManager.UseWeaponBonusEnergy();
        Assert.InRange(Player.motor.Position.Z, 690, 710);
    }

    [Fact]
    public void A_robot_hops_on_with_each_strike_and_gives_up_its_secret_on_the_way_home()
    {
        Play(Designed(
            "",
            course: """
                { "deck": 100, "width": 30, "on": [{ "robot": "k_s", "stops": 3, "seconds": 1, "up": 300 }] },
                { "deck": 100, "width": 30 }, { "deck": 600, "width": 30 }, { "ramp": 100 }, { "portal": 20 }
                """));
        var robot = The<WaypointsMove>();
        // Gives -1 while the robot is between two stops.
        int Stop() => Array.FindIndex([.. robot.Waypoints], p => Vector3.Distance(p, robot.Object.Position) < .1f);
        void Strike() => robot.Collect(Player.Object);
        Strike();
        PlayFor(.5f);
        Strike(); // under way it hears nobody
        // 1.1 seconds in all, just over the one second that a hop takes. The strike on the way
        // must not send the robot further than stop 1.
        PlayFor(.6f);
        Assert.Equal(1, Stop());
        GameEventsManager.Lose();
        TryAgain();
        Assert.Equal(0, Stop());
        Strike();
        for (int i = 0; i < 4; i++)
        {
            // Holds the player on the long deck, which reaches from 200 to 800, while the robot
            // waits in vain and goes home.
            Player.motor.SetPosition(new(0, Player.motor.Position.Y, 300));
            PlayFor(2.6f);
        }
        Assert.Equal(0, Stop()); // nobody came
        for (int i = 0; i < 2; i++) { Strike(); PlayFor(1.1f); }
        Assert.Equal((2, false), (Stop(), robot.IsCollected));
        // From the last stop this strike sends it home, and only one that meets it on that way
        // collects it.
        Strike();
        PlayFor(.3f);
        Strike();
        Assert.True(robot.IsCollected);
    }
}
