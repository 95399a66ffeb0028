/*
 * Holds the feel of the movement in measured numbers: speed, height, air time and landing. A test
 * puts pieces of a course into the current scene, makes a Course live above them, lets time pass
 * with Frames or Seconds, and reads the motor and the movement values. Input comes from pressed
 * keys, Pilot.Turn or a Pilot that plays by itself. The pieces are added before the player needs
 * them, and ranges are as narrow as the feel allows, so a small change of the physics can fail
 * here.
 */
using Brelvo.Game.Level;
using Brelvo.Game.Level.Design;
using Brelvo.Game.Menu.Selection;
using Brelvo.Game.Player;
using Brelvo.Rooms.Movement;

namespace Brelvo.Tests;

/// <summary>How it feels to play, in numbers. Whoever changes data/player on purpose changes them here too.</summary>
public class MovementTests : Fresh
{
    /// <summary>
    /// The slope in radians and the length of the face along it. A ridge is therefore about 51.4
    /// wide (2 * 40 * cos 50°) and 30.6 high (40 * sin 50°).
    /// </summary>
    const float Tilt = 50 * MathF.PI / 180, Face = 40;

    /// <summary>A ridge along z, its near end at 0. The player rides its right face: higher is to the left.</summary>
    static void Ridge(float from, float to, float foot = 0) => Scenes.Current.Add(
        Course.Piece(PieceKind.Ramp, new(0, foot, (from + to) / 2), new(2 * Face * MathF.Cos(Tilt), Face * MathF.Sin(Tilt), to - from)));

    /// <summary>
    /// Starts the player at z = 0 over the middle of the right face, a quarter of the width from
    /// the ridge, with 10 units of ramp behind him. The face is at height 0 there; .5 / cos(Tilt)
    /// is a distance of .5 at right angles to the slope, measured upward, and .55 is added as a
    /// short drop.
    /// </summary>
    static Course OnRamp(float length = 3000)
    {
        Ridge(-10, length);
        return Live(new Course(LevelInformation.LevelBaseType.Surf, new(Face * MathF.Cos(Tilt) / 2, .5f / MathF.Cos(Tilt) + .55f, 0)));
    }

    /// <summary>
    /// The deck is 1 thick with its centre at -.5, so its top is at 0. It reaches from z = -100 to
    /// 1900, far more than a test covers.
    /// </summary>
    static Course OnFloor(LevelInformation.LevelBaseType moves = LevelInformation.LevelBaseType.Surf)
    {
        Scenes.Current.Add(Course.Piece(PieceKind.Deck, new(0, -.5f, 900), new(20, 1, 2000)));
        return Live(new Course(moves, new(0, 1.05f, 0)));
    }

    [Fact]
    public void A_ramp_carries_slowly_from_30_to_48_and_sinks_a_metre_a_second()
    {
        var course = OnRamp();
        Seconds(1);
        float height = course.Motor.Position.Y;
        Seconds(3);
        Assert.InRange(course.Controller.movementValues.metersPerSecond, 35, 37);
        Assert.InRange(height - course.Motor.Position.Y, 2, 3.5f);
        Seconds(5);
        Assert.InRange(course.Controller.movementValues.metersPerSecond, 42, 44.5f);
        // Jumps ahead to just below the top speed, instead of waiting for the slow last part of
        // the gain.
        course.Controller.SetCurrentSpeed(47);
        Seconds(2);
        Assert.Equal(48, course.Controller.movementValues.currentSpeed, .1f);
        Assert.Equal(PlayerStateID.SurfingState, course.Player.stateID);
        Assert.Empty(Errors);
    }

    [Fact]
    public void Speed_is_heard_and_so_is_the_side_on_which_the_ramp_lies()
    {
        Engine.Sound.Speakers.Exist = true;
        OnRamp();
        // Left and right samples alternate: 735 for each ear is a sixtieth of a second at 44100
        // per second.
        var samples = new float[2 * 735]; // a frame of them
        // Returns the energy heard in each ear, as the sum of the squared samples. It grows with
        // the time listened, so only spans of equal length can be compared.
        Vector2 Hear(float seconds)
        {
            var power = Vector2.Zero;
            for (float t = 0; t < seconds; t += 1 / 60f)
            {
                Frames(1);
                Engine.Sound.Speakers.Read(samples);
                for (int i = 0; i < samples.Length; i += 2) power += new Vector2(samples[i] * samples[i], samples[i + 1] * samples[i + 1]);
            }
            return power;
        }
        Hear(1);
        var slow = Hear(1.5f);
        Hear(7);
        var fast = Hear(1.5f);
        // The ridge is on the left of the player, so the left ear must gain with speed and also be
        // louder than the right one.
        Assert.True(fast.X > 1.5f * slow.X && fast.X > 1.2f * fast.Y, $"left and right: {slow}, then {fast}");
    }

    [Fact]
    public void Speed_won_on_a_lane_lasts_for_the_next_ramps()
    {
        var course = OnRamp();
        // The lane has the same cross-section as the ridge and is raised by .05 to lie on top of
        // it, from z = 45 to 105.
        Scenes.Current.Add(Course.Piece(PieceKind.SpeedLane, new(0, .05f, 75), new(2 * Face * MathF.Cos(Tilt), Face * MathF.Sin(Tilt), 60)));
        Seconds(4);
        Assert.Equal(PlayerStateID.SurfingState, course.Player.stateID);
        float won = course.Controller.movementValues.currentSpeed;
        Assert.InRange(won, 55, 70);
        // Above the 48 that a ramp gives by itself, the extra speed may only fade slowly: 5 to 7
        // in four seconds.
        Seconds(4);
        Assert.InRange(course.Controller.movementValues.currentSpeed, won - 7, won - 5);
    }

    /// <summary>
    /// Negative degrees turn left, up the right face, and positive ones down. The second number is
    /// the height won in one second.
    /// </summary>
    [Theory, InlineData(-5, 3), InlineData(-10, 7), InlineData(-20, 14.5f), InlineData(5, -5)]
    public void Leaning_into_a_ramp_climbs(float degrees, float climb)
    {
        var course = OnRamp();
        Seconds(1);
        // Sets the same speed for each case, since the climb depends on it.
        course.Controller.SetCurrentSpeed(40);
        Seconds(1);
        float height = course.Motor.Position.Y;
        Pilot.Turn(degrees);
        Seconds(1);
        Assert.Equal(climb, course.Motor.Position.Y - height, .8f);
    }

    /// <summary>
    /// A tap of .05 s rises 2, but holding for 2 s instead of .45 s brings hardly more: the push of
    /// the button runs out.
    /// </summary>
    [Theory, InlineData(.05f, 2, .9f), InlineData(.45f, 9, 2.1f), InlineData(2, 9.3f, 2.1f)]
    public void A_jump_rises_as_long_as_the_button_is_held(float held, float rise, float air)
    {
        var course = OnFloor();
        Seconds(2);
        float top = 0, time = 0;
        Devices.Press(Key.Space);
        for (float t = 0; t < 2.5f; t += 1 / 60f)
        {
            if (t >= held) Devices.Release(Key.Space);
            Frames(1);
            top = MathF.Max(top, course.Motor.Position.Y - 1);
            // Keeps the last moment at which he was still above standing height, which is the air
            // time when the loop ends.
            if (course.Motor.Position.Y > 1.05f) time = t;
        }
        Assert.Equal(rise, top, .4f);
        Assert.Equal(air, time, .1f);
    }

    [Fact]
    public void A_jump_that_is_cut_off_no_longer_counts_as_held()
    {
        var course = OnFloor();
        Seconds(2);
        Devices.Press(Key.Space);
        Seconds(.2f);
        Assert.False(course.Controller.movementValues.CurrentJumpState.FullComplete);
        // The button is still down, so the state can only be completed by this event and not by
        // letting go.
        GameEventsManager.EnergyBarrier();
        Assert.True(course.Controller.movementValues.CurrentJumpState.FullComplete);
    }

    [Fact]
    public void A_jump_just_after_leaving_a_ramp_is_flatter_and_much_faster()
    {
        var course = OnRamp(120);
        Seconds(2);
        while (course.Player.stateID != PlayerStateID.AirState) Frames(1);
        Seconds(.1f);
        // Measured after leaving the ramp and without the vertical part, so the 20 below are won
        // by the jump alone.
        float speed = course.Controller.movementValues.metersPerSecondXZ;
        Devices.Press(Key.Space);
        Seconds(.3f);
        Assert.Equal(speed + 20, course.Controller.movementValues.metersPerSecondXZ, 1.5f);
    }

    [Fact]
    public void Who_leans_in_at_the_end_leaves_a_ramp_rising_and_lands_on_the_next()
    {
        // The next ramp begins 48 behind the end of the first and lies 6 lower.
        Ridge(168, 500, -6);
        var course = OnRamp(120);
        Seconds(.1f);
        course.Controller.SetCurrentSpeed(36);
        // At 36 or a little more this covers some 85 of the 120, so the turn still happens on the
        // ramp.
        Seconds(2.3f);
        Pilot.Turn(-10);
        while (course.Player.stateID != PlayerStateID.AirState) Frames(1);
        float height = course.Motor.Position.Y, top = height;
        // Going up at the moment of leaving proves that the climb is carried into the air.
        Assert.InRange(course.Motor.Velocity.Y, 4, 12);
        Pilot.Turn(10);
        while (course.Player.stateID == PlayerStateID.AirState) { Frames(1); top = MathF.Max(top, course.Motor.Position.Y); }
        Assert.InRange(top - height, 1, 5);
        Assert.InRange(course.Motor.Position.Z, 167, 250);
        Seconds(1);
        Assert.Equal((PlayerStateID.SurfingState, 0), (course.Player.stateID, course.Losses));
    }

    [Fact]
    public void A_pad_bounces_once_four_metres_high_and_a_little_faster_each_time()
    {
        Scenes.Current.Add(Course.Piece(PieceKind.Pad, new(0, -.5f, 500), new(10, 1, 1100)));
        var course = Live(new Course(LevelInformation.LevelBaseType.Bhop, new(0, 1.3f, 0)));
        var pushes = new List<string>();
        Seconds(2);
        while (course.Motor.Velocity.Y > -8) Frames(1);
        // Taken while he falls faster than 8, just before he meets the pad.
        float speed = course.Controller.movementValues.metersPerSecondXZ, top = 0;
        GameEventsManager.OnAddedMovementElement.Add(element => pushes.Add(element.id));
        // A bounce must not pass through any other state, such as standing, for even one step.
        GameEventsManager.OnPlayerChangeState.Add(state => Assert.Equal(PlayerStateID.AirState, state));
        course.Controller.movementValues.canJump = false;
        // Set to nothing just before the contact, so that the count of 1 below belongs to this
        // bounce.
        course.Controller.movementValues.reloadJumpBhopCountCurrent = 0;
        // 69 frames are 1.15 s: enough for the top of the bounce. The list of pushes shows that no
        // second one has happened by then.
        for (int i = 0; i < 69; i++) { Frames(1); top = MathF.Max(top, course.Motor.Position.Y - 1); }
        Assert.Equal(["bhop", "bhop forward", "bhop glide"], pushes);
        Assert.Equal(1, course.Controller.movementValues.reloadJumpBhopCountCurrent);
        Assert.Equal(4, top, .3f);
        Assert.Equal(speed + 2, course.Controller.movementValues.metersPerSecondXZ, 1f);
    }

    [Fact]
    public void The_same_inputs_give_the_same_run_at_any_frame_rate()
    {
        var ends = new HashSet<string>();
        foreach (int rate in new[] { 40, 60, 144, 240 })
        {
            FreshStart.Begin();
            var course = OnRamp(200);
            // The lengths used here give whole numbers of frames at each of the four rates, for
            // example .25 s is 10, 15, 36 and 60. Otherwise the inputs would fall at different
            // times and the ends could not match.
            void Go(float seconds) => Frames((int)MathF.Round(seconds * rate), 1f / rate);
            Go(1); Pilot.Turn(-10); Go(1); Pilot.Turn(10); Go(.5f);
            Devices.Press(Key.Space); Go(.25f); Devices.Release(Key.Space); Pilot.Turn(5, -10);
            Go(2); Pilot.Turn(-5, 20); Go(1.75f);
            // Compared as text, without any tolerance: the runs have to agree in each printed
            // digit.
            ends.Add($"{course.Motor.Position} {course.Player.stateID}");
        }
        Assert.Single(ends);
    }

    [Fact]
    public void The_joints_of_a_bending_ramp_are_not_felt()
    {
        var course = Live(Course.Of("levels/0002-surf-easy-1.jsonc", 1));
        course.Object.Add(new Pilot(course));
        int surfed = 0, kicks = 0, settled = 0;
        for (int i = 0; i < 600 && course.Finishes == 0; i++)
        {
            var before = course.Motor.Velocity;
            // One physics step for each frame, so that the difference of the velocities belongs to
            // a single step.
            Frames(1, Clock.FixedStep);
            // Counts the steps surfed in a row beyond z = 20 and falls back to 0 as soon as he
            // leaves the ramp.
            settled = course.Player.stateID == PlayerStateID.SurfingState && course.Motor.Position.Z > 20 ? settled + 1 : 0;
            if (settled < 7) continue; // landing is meant to be felt, and at the start he brakes
            surfed++;
            if (Vector3.Distance(before, course.Motor.Velocity) > 3) kicks++;
        }
        // Without enough counted steps, zero kicks would prove nothing.
        Assert.True(surfed > 200);
        Assert.Equal(0, kicks);
    }

    [Theory, InlineData("0001-surf-tutorial"), InlineData("2000-bhop-tutorial")]
    public void A_calm_beginner_gets_through_the_first_levels(string level)
    {
        for (int stage = 0; stage < 4; stage++)
        {
            FreshStart.Begin();
            var course = Live(Course.Of($"levels/{level}.jsonc", stage));
            course.Object.Add(new Pilot(course));
            for (int i = 0; i < 2000 && course.Finishes == 0; i++) Frames(1);
            // The stage stands on both sides only so that a failure shows which one it was.
            Assert.Equal((stage, 1, 0), (stage, course.Finishes, course.Losses));
        }
    }
}
