/*
 * Checks how a player runs, falls, jumps, flies, pauses and loses, with xUnit tests that build a
 * small stage out of boxes and let time pass by hand. OnFloor lays a long platform and starts a
 * Course above it, Put adds a tagged box, and Frames and Seconds move the simulation on before
 * results are read from the course's Motor, Controller and Player. Events, the current scene and
 * SaveManager are static, so a handler has to be added before the action it should hear. Where a
 * test pauses, a GameProcess goes live before the course does.
 */
using Brelvo.Engine.Physics;
using Brelvo.Game.Hud;
using Brelvo.Game.Level;
using Brelvo.Game.Menu.Selection;
using Brelvo.Game.Player;
using Brelvo.Game.Player.States;
using Brelvo.Rooms.Movement;

namespace Brelvo.Tests;

/// <summary>The rules behind the movement.</summary>
public class PlayerTests : Fresh
{
    /// <summary>A player runs along z over a long floor.</summary>
    static Course OnFloor(Vector3? start = null)
    {
        // The box is one unit thick and centred half a unit below zero, so its top lies at y = 0.
        // Along z it reaches from -100 to 1900.
        Put("Platform", new(0, -.5f, 900), new(40, 1, 2000));
        var course = Live(new Course(LevelInformation.LevelBaseType.Surf, start ?? new(0, 1.05f, 0)));
        // From a start at 1.05 these frames bring the player to the floor. From 500 he is still in
        // the air when the caller takes over.
        Frames(30);
        return course;
    }

    /// <summary>
    /// The tag is what tells a platform, a gate, an obstacle and a wall apart, since they are boxes
    /// alike. The collider and the extra component are attached before the object enters the scene.
    /// </summary>
    static Collider Put(string tag, Vector3 at, Vector3 size, bool trigger = false, Component? extra = null)
    {
        var collider = new BoxCollider { Size = size, IsTrigger = trigger };
        var thing = new SceneObject(tag) { Tag = tag, LocalPosition = at, Components = { collider } };
        if (extra != null) thing.Add(extra);
        Scenes.Current.Add(thing);
        return collider;
    }

    [Theory]
    [InlineData(Ease.OutQuad, false, 100, 10), InlineData(Ease.None, true, 100, 10)]
    [InlineData(Ease.None, false, 100, 200)] // gives its force again at every step
    [InlineData(Ease.Linear, false, 10, 3)] // let go at 10 %, it runs on to its least of 30 %
    public void Elements_give_what_they_promise(Ease ease, bool once, float letGoAt, float gives)
    {
        var course = OnFloor(new(0, 500, 0));
        course.Controller.AddMovementElement(new()
        {
            duration = .4f, force = 10, direction = MovementElementDirection.Right, easeVelocity = ease, onlyOnceUse = once,
            isJumpElement = true, minJumpProgressInPercentage = 30, disableGravityWhileActive = true,
        });
        float most = 0;
        // A step of .02 s is 5 % of the .4 s, so i * 5 is the progress in percent, and 25 steps
        // run past the end. Let go at 10 %, the linear element is cancelled from i = 2 on, yet
        // still climbs to 30 % of its force: 10 * .3 = 3. Without easing and with repeated use, 20
        // steps give 10 each, which makes 200.
        for (int i = 0; i < 25; i++)
        {
            if (i * 5 >= letGoAt) HudController.OnJumpCanceled.Raise();
            Frames(1, .02f);
            most = MathF.Max(most, course.Controller.targetMovementVelocity.X);
        }
        // The tolerance is one percent of the expected value: .1 for 10, but 2 for 200.
        Assert.Equal(gives, most, gives * .01f);
    }

    [Fact]
    public void A_cut_element_takes_back_only_what_it_gave()
    {
        var course = OnFloor(new(0, 500, 0));
        course.Controller.AddMovementElement(new()
        {
            duration = 1, force = 10, direction = MovementElementDirection.Right,
            easeVelocity = Ease.Linear, isJumpElement = true, removeVelocityAfterDurationExpire = true,
        });
        // Twenty steps of .02 s are .4 of the one second, so the linear element has given 4 of its
        // 10. Taking back the whole force after the cut would leave -6 instead of 0.
        Frames(20, .02f);
        Assert.Equal(4, course.Controller.targetMovementVelocity.X, .1f);
        HudController.OnJumpCanceled.Raise();
        Frames(2, .02f);
        Assert.Equal(0, course.Controller.targetMovementVelocity.X, .1f);
    }

    [Fact]
    public void A_gate_leads_one_stage_on_however_long_it_is_touched()
    {
        var course = OnFloor();
        Put("Transition", new(0, 0, 300), new(20, 20, 30), trigger: true);
        // At speed 100 a frame of .1 s covers 10 units, 2 in each step, so a gate 30 deep is
        // touched for about fifteen steps in a row. The limit of 40 frames allows 400 units,
        // enough to pass the gate at 300.
        course.Controller.movementValues.currentSpeed = course.Controller.movementValues.currentMaxSpeed = 100;
        for (int i = 0; i < 40 && course.Finishes == 0; i++) Frames(1, .1f); // five steps a frame
        Assert.Equal(1, course.Finishes);
        Frames(1);
        // A finish takes the player back to the start, so one frame later he may have run only a
        // little way from z = 0.
        Assert.InRange(course.Motor.Position.Z, 0, 3);
    }

    [Fact]
    public void Who_went_through_a_gate_no_longer_touches_what_stood_beside_it()
    {
        var course = OnFloor();
        // The gate and the obstacle fill the same box at z = 40, so one step can meet both. This
        // handler moves the player to z = 100 during the transition, and a loss after that would
        // come from a place he has already left.
        GameEventsManager.OnTransition.Add(() => course.Player.TeleportToSpawn(new(0, 1.05f, 100), Quaternion.Identity));
        foreach (string tag in new[] { "Transition", "Obstacle" }) Put(tag, new(0, 0, 40), new(20, 20, 1), trigger: true);
        for (int i = 0; i < 60 && course.Finishes + course.Losses == 0; i++) Frames(1);
        Assert.Equal((1, 0), (course.Finishes, course.Losses));
    }

    [Theory, InlineData(false, 1), InlineData(true, 0)]
    public void An_obstacle_loses_unless_the_player_is_frozen(bool frozen, int losses)
    {
        Live(new GameProcess());
        var course = OnFloor();
        if (frozen) GameEventsManager.FreezePlayerMegaBuff();
        Put("Obstacle", new(0, 0, 40), new(20, 20, 1));
        // Sixty frames are enough to reach the obstacle, as the case without the freeze shows by
        // its one loss. The obstacle is solid here, not a trigger as beside the gate.
        Frames(60);
        Assert.Equal(losses, course.Losses);
    }

    [Theory, InlineData(""), InlineData("Wall")]
    public void Who_has_no_ground_falls_and_loses(string wall)
    {
        // He begins "surfing", in the air or beside a short wall, and nobody ever tells him that he left a surface.
        if (wall != "") Put(wall, new(1.01f, 0, 20), new(1, 10, 60));
        // OnFloor is not used, because it would put ground under him. The wall is one unit wide
        // and centred at 1.01, so its near face is at x = .51, close beside the start, and it ends
        // at z = 50.
        var course = Live(new Course(LevelInformation.LevelBaseType.Surf, default));
        var states = new HashSet<PlayerStateID>();
        // The states are gathered after each frame, since surfing on the wall is long over when he
        // loses. The limit of 300 frames turns a fall without end into a failed check.
        for (int i = 0; i < 300 && course.Losses == 0; i++) { Frames(1); states.Add(course.Player.stateID); }
        Assert.Equal(1, course.Losses);
        Assert.Equal(40, course.Motor.MaxStableSlope);
        Assert.Equal(wall != "", states.Contains(PlayerStateID.WallSurfing));
    }

    [Fact]
    public void A_pause_stands_still_and_a_loss_in_it_goes_on_from_rest()
    {
        Live(new GameProcess());
        var course = OnFloor();
        Seconds(2);
        float speed = course.Controller.movementValues.currentSpeed;
        GameEventsManager.Pause();
        var place = course.Motor.Position;
        Seconds(1);
        // The position is compared without a tolerance: a pause may not let the motor drift at
        // all.
        Assert.Equal((place, PlayerStateID.PlayerPauseState), (course.Motor.Position, course.Player.stateID));
        GameEventsManager.Resume();
        Frames(2);
        Assert.Equal(speed, course.Controller.movementValues.currentSpeed, .2f);

        GameEventsManager.Pause();
        // The current state is the pause here, so the reset goes to it and must not end it. The
        // effect shows on Resume, which has to give AirState, speed 30 and no target velocity at
        // once, as no frame runs before the check.
        course.Player.movementStateMachine!.CurrentState!.ResetState();
        Frames(5);
        Assert.Equal(PlayerStateID.PlayerPauseState, course.Player.stateID);
        GameEventsManager.Resume();
        Assert.Equal(
            (30f, default, PlayerStateID.AirState),
            (course.Controller.movementValues.currentSpeed, course.Controller.targetMovementVelocity, course.Player.stateID));
    }

    [Fact]
    public void Timed_antigravity_keeps_its_rest_over_a_pause()
    {
        Live(new GameProcess());
        var course = OnFloor();
        string told = "";
        GameEventsManager.OnStartTemporaryAntigravity.Add(() => told += "start ");
        GameEventsManager.OnCompleteTemporaryAntigravity.Add(() => told += "end ");
        course.Player.movementStateMachine!.CurrentState!.TemporaryAntigravity();
        Pilot.Turn(0, 30);
        Seconds(2);
        Assert.InRange(course.Motor.Position.Y, 40, 80); // he flies where he looks
        GameEventsManager.Pause();
        Seconds(4);
        GameEventsManager.Resume();
        // Two seconds before the pause and 2.8 after it make 4.8, still within the flight; .4 more
        // ends it. Had the four paused seconds counted, it would be over by now, and had it begun
        // anew, it would outlast the last check.
        Seconds(2.8f);
        Assert.Equal(PlayerStateID.Antigravity, course.Player.stateID);
        Seconds(.4f);
        Assert.Equal(PlayerStateID.AirState, course.Player.stateID);
        // The middle "end start" comes from the pause and the resume, so listeners hear a pair for
        // each part of the flight.
        Assert.Equal("start end start end ", told);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void A_loss_ends_timed_antigravity_and_zones_last_as_long_as_they_are(bool inPause)
    {
        Live(new GameProcess());
        var course = OnFloor();
        // A function rather than a variable, because a pause, a resume or a reset can put another
        // state in place.
        PlayerState State() => course.Player.movementStateMachine!.CurrentState!;
        State().TemporaryAntigravity();
        Pilot.Turn(0, 30);
        Seconds(3);
        if (inPause) GameEventsManager.Pause();
        State().ResetState();
        if (inPause) GameEventsManager.Resume();
        State().Antigravity();
        // The timed flight had used three of its five seconds. A timer left over from it would run
        // out two seconds into this flight, which has no limit, and end it before the check.
        Seconds(3);
        Assert.Equal(PlayerStateID.Antigravity, course.Player.stateID);
    }

    [Fact]
    public void Who_flies_down_past_the_stage_has_lost()
    {
        Live(new GameProcess());
        var course = OnFloor();
        int losses = 0;
        GameEventsManager.OnLose.Add(() => losses++);
        course.Player.movementStateMachine!.CurrentState!.Antigravity();
        // He is put far below the stage by hand, as antigravity would not let him fall there. Any
        // number of losses above zero is accepted.
        course.Controller.TeleportToPoint(new(0, -200, 0), Quaternion.Identity);
        Seconds(3);
        Assert.NotEqual(0, losses);
    }

    // Bounces, seconds on ramps, seconds since the last jump, needed bounces: is it back?
    [Theory]
    [InlineData(2, 0, 1, 2, true), InlineData(1, .5f, 1, 2, true), InlineData(1, .4f, 1, 2, false), InlineData(5, 0, .5f, 2, false)]
    [InlineData(0, 1, 1, 2, true), InlineData(0, 0, .5f, 0, false), InlineData(0, 0, 1, 0, true)]
    public void The_jump_comes_back_after_its_delay_and_a_full_reload(int bounces, float surfed, float since, int needed, bool back)
    {
        // Bounces and ramp time fill one reload together: a bounce adds 1 / needed, a second on a
        // ramp adds 1. So 1/2 + .5 is full and 1/2 + .4 is not. When no bounces are needed, only
        // the delay holds the jump back.
        var values = LevelPlayerSettings.Read(LevelInformation.LevelBaseType.Surf).MovementValues;
        values.reloadJumpBhopCount = needed;
        values.UseJump();
        Assert.False(values.CanJump);
        for (int i = 0; i < bounces; i++) values.AddBhop();
        values.AddSurfTimer(surfed);
        // The .01 keeps rounding in the summed t from adding a step: 1 second gives ten steps, .5
        // gives five.
        for (float t = 0; t < since - .01f; t += .1f) { values.UpdateJumpDelay(.1f); values.UpdateJumpProgress(false); }
        Assert.Equal(back, values.CanJump);
    }

    [Fact]
    public void A_checkpoint_gives_back_pushes_and_speed_as_often_as_one_likes()
    {
        var course = OnFloor();
        Devices.Press(Key.Space);
        Frames(12);
        GameEventsManager.CreateCheckpoint();
        var velocity = course.Motor.Velocity;
        // The second round proves that loading neither uses up the checkpoint nor changes the push
        // saved in it.
        for (int i = 0; i < 2; i++)
        {
            Seconds(1.5f);
            GameEventsManager.LoadCheckpoint();
            Frames(1, .02f);
            // One step has already run since the load, so the vertical speed may differ a little
            // from the saved one.
            Assert.Equal(velocity.Y, course.Motor.Velocity.Y, 1.5f);
            Assert.True(course.Controller.ContainsMovementElement("jump"));
        }
    }

    [Fact]
    public void An_endless_run_grows_harder_and_pays_for_what_it_added()
    {
        var endless = LevelPlayerSettings.Read(LevelInformation.LevelBaseType.Bhop).GetEndlessLevelValues(LevelInformation.LevelBaseType.Surf);
        // The four stages lie on both sides of the borders: Middle begins at 10 and End at 25.
        Assert.Equal("Start Middle Middle End", string.Join(" ", new[] { 9, 10, 24, 25 }.Select(endless.CalculateCurrentLevelComplexity)));
        var run = new LevelGameData();
        run.SetLevelInformation(new() { LevelName = "Endless" });
        run.SetCompletedStagesCount(5);
        SaveManager.ENDLESS_LEVELS_START_STAGE["Endless"] = 3;
        // Begun at stage 3 with five completed, the run pays for stages 3 and 4, 345 + 360 = 705,
        // and nothing for those before its start. Stage 5 alone pays 300 + 75 = 375.
        Assert.Equal((300 + 15 * 3 + 300 + 15 * 4, 300 + 15 * 5), (endless.CalculateRewardForStagesCompleteCount(run), endless.CalculateRewardForStage(run)));
        Assert.Throws<ArgumentOutOfRangeException>(() => new LevelPlayerSettings().GetEndlessLevelValues(LevelInformation.LevelBaseType.Challenge));
    }

    [Fact]
    public void Statistics_count_way_speed_and_flight_but_no_teleport_and_no_pause()
    {
        Live(new GameProcess());
        var course = OnFloor();
        Seconds(1);
        double way = SaveManager.DISTANCE_COVERED, air = SaveManager.AIR_TIME;
        course.Controller.TeleportToPoint(new(0, 200, 0), Quaternion.Identity);
        Seconds(1);
        // About 34 units are covered in the second after the teleport, and its own 200 must not be
        // among them. Written 3d, the last argument is a tolerance; a plain 3 would mean decimal
        // places.
        Assert.Equal(way + 34, SaveManager.DISTANCE_COVERED, 3d);
        Assert.Equal(air + 1, SaveManager.AIR_TIME, .05);
        Assert.InRange(SaveManager.FASTEST_SPEED, 30, 45);
        GameEventsManager.Pause();
        Seconds(1);
        Assert.Equal(air + 1, SaveManager.AIR_TIME, .05);
        GameEventsManager.Lose();
        Assert.Equal(1, SaveManager.DEFEATS);
    }
}
