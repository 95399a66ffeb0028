/*
 * Checks how the player's view answers the mouse, a stick, a finger, a loss and the field of view
 * setting. xUnit builds the class anew for each case, so each begins with its own course that has
 * run one frame. The tests hand in input, let frames pass so that it takes effect, and read the
 * angles back through View from the camera's forward vector.
 */
using Brelvo.Game.Level;
using Brelvo.Game.Menu.Selection;
using Brelvo.Rooms.Movement;

namespace Brelvo.Tests;

public class LookTests : Fresh
{
    readonly Course _course;

    public LookTests()
    {
        _course = Live(new Course(LevelInformation.LevelBaseType.Surf, default));
        Frames(1);
    }

    /// <summary>Degrees to the right and up.</summary>
    (float Right, float Up) View
    {
        get
        {
            // Straight ahead is +Z and gives 0 and 0; +X is 90 to the right.
            var ahead = _course.Player.camera.Object.Forward;
            return (MathF.Atan2(ahead.X, ahead.Z) * 180 / MathF.PI, MathF.Asin(ahead.Y) * 180 / MathF.PI);
        }
    }

    [Theory, InlineData(false, 30, 20, 20), InlineData(true, 30, 20, -20), InlineData(false, -170, 300, 90), InlineData(false, 0, -300, -90)]
    public void The_mouse_turns_the_view_and_stops_straight_up_and_down(bool inverted, float right, float up, float seen)
    {
        SaveSettingsValues.INVERT_CONTROL = inverted;
        Pilot.Turn(right, up);
        Frames(1);
        Assert.Equal(seen, View.Up, .1f);
        // Straight up or down, X and Z of the forward vector are almost zero, so the angle to the
        // right means nothing there.
        if (MathF.Abs(seen) < 90) Assert.Equal(right, View.Right, .1f);
        Frames(3);
        Assert.Equal(seen, View.Up, .1f);
    }

    [Fact]
    public void A_stick_turns_as_far_in_a_second_at_any_frame_rate()
    {
        var turned = new List<float>();
        foreach (int rate in new[] { 30, 60, 240 })
        {
            float before = View.Right;
            Devices.Tilt(Axes.RightStick, new(.3f, 0));
            // Half a second at each rate: 15 frames of 1/30, 30 of 1/60 or 120 of 1/240.
            Frames(rate / 2, 1f / rate);
            Devices.Tilt(Axes.RightStick, default);
            Frames(1, .001f);
            turned.Add(View.Right - before);
        }
        Assert.All(turned, turn => Assert.Equal(turned[0], turn, .1f));
        Assert.NotEqual(0, turned[0]);
    }

    // At the highest sensitivity a finger's way counts 1.4846 twice on this screen.
    [Theory, InlineData(ControlType.Default, 100, 22.04f), InlineData(ControlType.Joystick, 100, 0), InlineData(ControlType.Joystick, 600, 22.04f)]
    public void A_finger_turns_the_view_except_where_the_stick_is(ControlType type, float start, float turn)
    {
        (Screen.Width, Screen.Height, SaveSettingsValues.SENSITIVITY, SaveSettingsValues.CONTROL_TYPE) = (1080, 1920, 1, (int)type);
        // Ten pixels make 10 * 1.4846 * 1.4846 = 22.04 degrees.
        Touches.Report(1, new(start, 500));
        Frames(1);
        Touches.Report(1, new(start + 10, 500));
        Frames(1);
        Assert.Equal(turn, View.Right, .1f);
        Touches.Report(1, new(start + 50, 500), down: false); // the last finger lifts: the view stays
        Frames(2);
        Assert.Equal(turn, View.Right, .1f);
    }

    [Fact]
    public void A_loss_turns_back_to_where_the_stage_looks()
    {
        Pilot.Turn(40, 30);
        Frames(1);
        GameEventsManager.Lose();
        Assert.Equal((0f, 0f), View);
        // The angles are radians: 1 is 57.3 degrees, .5 is 28.6, and a positive pitch looks down.
        _course.Controller.TeleportToPoint(default, Quaternion.CreateFromYawPitchRoll(1, .5f, 0));
        Assert.Equal(57.3f, View.Right, .1f);
        Assert.Equal(-28.6f, View.Up, .1f);
    }

    [Fact]
    public void A_wider_view_is_seen_at_once_and_stays()
    {
        var eyes = _course.Player.camera.Get<Camera>()!;
        SaveSettingsValues.FOV = 90;
        SettingsSetup.OnUpdatedFOV.Raise();
        Assert.Equal(90, eyes.FieldOfView);
        Frames(1);
        Assert.InRange(eyes.FieldOfView, 90, 96); // speed widens it further
    }
}
