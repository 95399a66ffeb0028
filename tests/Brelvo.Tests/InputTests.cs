/*
 * Checks how reports from keyboard, mouse, gamepad and fingers become actions, steps of the focus
 * and scripted play. A test reports to Devices or Touches, which by itself triggers nothing, and
 * then runs Frames, in which the input is polled and callbacks fire. How many frames lie between
 * two reports, and how long they are, is therefore part of what is tested. The nested action map
 * and component play the part of a game that listens.
 */
using Brelvo.Game.Menu.Selection;

namespace Brelvo.Tests;

public class InputTests : Fresh
{
    sealed class Actions : ActionMap
    {
        /// <summary>
        /// The west button counts only while the connected pad is of the Xbox family; the other two
        /// keys count on their own.
        /// </summary>
        public readonly ButtonAction Jump = new("Jump", Key.Space, Key.PadSouth, new(Key.PadWest, PadFamily.Xbox));
        public readonly VectorAction Move = new("Move", [Axes.LeftStick], new Cross(Key.W, Key.S, Key.A, Key.D));
        public readonly VectorAction Look = new("Look", [Axes.Mouse, Axes.RightStick]);
    }

    /// <summary>
    /// Counts the same presses once per frame and once per physics step, since the two run at
    /// different rates and each has to see a press exactly once.
    /// </summary>
    sealed class Player : Component
    {
        public readonly Actions Input = new();
        public int InFrames, InSteps;
        /// <summary>
        /// The actions are bound to the life of the component, so they end with it and need no
        /// disabling by hand.
        /// </summary>
        protected override void OnEnable() => Input.Enable(Life);
        protected override void OnUpdate() => InFrames += Input.Jump.WasPressed ? 1 : 0;
        protected override void OnFixedStep() => InSteps += Input.Jump.WasPressed ? 1 : 0;
    }

    /// <summary>
    /// Both reports land between the same two polls, so the key is already up when the next frame
    /// looks.
    /// </summary>
    static void Tap(Key key) { Devices.Press(key); Devices.Release(key); }

    [Theory]
    [InlineData(1 / 240f)] // several frames in a physics step
    [InlineData(1 / 12f)]  // several physics steps in a frame
    public void A_tap_between_two_polls_counts_once_in_frames_and_once_in_steps(float frame)
    {
        var player = Live(new Player());
        var told = "";
        player.Listen(player.Input.Jump.Performed, () => told += "+");
        player.Listen(player.Input.Jump.Cancelled, () => told += "-");
        Frames(3, frame);
        Tap(Key.Space);
        Frames(30, frame);
        Tap(Key.Space);
        Tap(Key.Space);
        Frames(30, frame);
        // InFrames grows by at most one in a frame, so the count of 3 means that the second of the
        // two quick taps was carried over to a later frame instead of being lost. Each press is
        // also followed by its own release.
        Assert.Equal((3, "+-+-+-"), (player.InFrames, told));
        // Two taps within one physics step are one press to it.
        Assert.InRange(player.InSteps, 2, 3);
    }

    /// <summary>
    /// Both actions listen to Space. The press disables the first, which must tell its release
    /// once, and enables the second while the key is still down, which must not count as a new
    /// press. Otherwise one key press would open a window and answer it too.
    /// </summary>
    [Fact]
    public void An_action_lets_go_when_disabled_and_ignores_the_press_that_enabled_it()
    {
        var player = Live(new Player());
        var jump = player.Input.Jump;
        var window = new Actions().Jump;
        int let = 0, window_heard = 0;
        jump.Cancelled.Add(() => let++);
        jump.Performed.Add(() => { jump.Disable(); window.Enable(player.Life); });
        window.Performed.Add(() => window_heard++);
        Devices.Press(Key.Space);
        Frames(3);
        Assert.Equal((1, 0), (let, window_heard));
        Devices.Release(Key.Space);
        Tap(Key.PadSouth);
        Frames(3);
        Assert.Equal(1, window_heard);
        // The second action was enabled for the player's life, so destroying the player has to
        // switch it off although nobody calls Disable.
        player.Object.Destroy();
        Frames(1);
        Tap(Key.Space);
        Frames(2);
        Assert.Equal(1, window_heard);
        Assert.False(window.Enabled);
    }

    [Fact]
    public void Mouse_moves_add_up_exactly_and_the_last_device_is_known()
    {
        var player = Live(new Player());
        Frames(1);
        // Both moves fall into one frame and are added: 3 + 4 = 7 and 1 - 1 = 0. The frame after
        // has neither a value nor a device, so a move is never used twice.
        Devices.Move(Axes.Mouse, new(3, 1));
        Devices.Move(Axes.Mouse, new(4, -1));
        Frames(1);
        Assert.Equal((new Vector2(7, 0), Device.Mouse), (player.Input.Look.Value, player.Input.Look.Device));
        Frames(1);
        Assert.Equal((default, null), (player.Input.Look.Value, player.Input.Look.Device));
        Devices.Tilt(Axes.LeftStick, new(.05f, .05f)); // a worn stick at rest
        Frames(1);
        // So small a tilt must not take over from the mouse as the last device; the full tilt that
        // follows does.
        Assert.Equal(Device.Mouse, Devices.Last);
        Devices.Tilt(Axes.LeftStick, new(0, 1));
        Frames(2);
        Assert.Equal((Vector2.UnitY, Device.Gamepad), (player.Input.Move.Value, Devices.Last));
    }

    [Fact]
    public void Bindings_follow_the_gamepads_labels()
    {
        var jump = Live(new Player()).Input.Jump;
        var heard = 0;
        jump.Performed.Add(() => heard++);
        // Every family is tried with the same button, and only the one bound to it may answer, so
        // a family added later is covered as well.
        foreach (var family in Enum.GetValues<PadFamily>())
        {
            Devices.Pad = family;
            Tap(Key.PadWest);
            Frames(2);
        }
        Assert.Equal(1, heard);
    }

    [Fact]
    public void Fingers_are_followed_one_by_one_and_none_is_missed()
    {
        Touches.IsTracked = true;
        // Finger 7 comes and goes before the first frame, which still shows it as begun. Its end
        // waits for the second frame, with the way it went: 12 - 10 = 2. By the third frame it is
        // gone, and finger 8 moves up to the first place.
        Touches.Report(7, new(10, 10));
        Touches.Report(7, new(12, 10), down: false); // a tap shorter than a frame
        Touches.Report(8, new(50, 50));
        Frames(1);
        Assert.Equal([TouchPhase.Began, TouchPhase.Began], Touches.Active.ToArray().Select(t => t.Phase));
        Assert.True(Devices.IsDown(Key.Finger));
        Touches.Report(8, new(50, 40));
        Frames(1);
        Assert.Equal(
            [(7, TouchPhase.Ended, new(2, 0)), (8, TouchPhase.Moved, new Vector2(0, -10))],
            Touches.Active.ToArray().Select(t => (t.Id, t.Phase, t.Delta)));
        Frames(1);
        Assert.Equal(8, Touches.Active[0].Id);
    }

    [Fact]
    public void Keys_and_pointer_reach_the_interface_only_while_the_pointer_is_free()
    {
        var pressed = "";
        Button Make(string name) => new(name) { Width = 200, Height = 50, OnClick = () => pressed += name };
        Scenes.Current.Add(new Canvas { Children = { new Column { Children = { Make("a"), Make("b"), Make("c") } } } });
        Frames(1);
        // The buttons are 200 by 50, so this is the middle of the first one.
        Devices.Pointer = new(100, 25);
        Tap(Key.MouseLeft);
        Frames(2);
        Assert.Equal("a", pressed);

        Tap(Key.S); // brings the ring back
        Frames(2);
        // The key stays down from here on. Its press steps from a to b, which Enter then presses,
        // and holding it on through the longer frames leads to c.
        Devices.Press(Key.S);
        Frames(1, .3f);
        Tap(Key.Enter);
        Frames(2);
        Frames(2, .2f); // held: one step more
        Tap(Key.Enter);
        Frames(2);
        Assert.Equal("abc", pressed);

        // With the pointer captured the game owns the input, so neither click nor Enter may add a
        // letter.
        Devices.PointerCaptured = true;
        Tap(Key.MouseLeft);
        Tap(Key.Enter);
        Frames(3);
        Assert.Equal("abc", pressed);
    }

    [Fact]
    public void A_button_that_fails_when_a_key_presses_it_ends_no_more_than_itself()
    {
        Scenes.Current.Add(new Canvas { Children = { new Button("a") { OnClick = () => throw new InvalidDataException() } } });
        Frames(1);
        Press(Key.Enter);
        // The exception has to end up in the error list, once, and must not leave the frame loop;
        // otherwise the press above would already throw.
        Assert.Contains("InvalidDataException", Assert.Single(Errors));
    }

    [Fact]
    public void While_a_text_is_written_the_letters_belong_to_it()
    {
        var field = new TextField { Width = 200 };
        Scenes.Current.Add(new Canvas { Children = { new Column { Children = { field, new Button("b") { Height = 40 } } } } });
        Frames(1);
        Focus.Set(field);
        // A keyboard reports a letter twice, as text and as a key, so both are sent. The letters
        // w, a and s also steer, and S would move the focus down to the button if the field did
        // not keep it.
        foreach (char letter in "was") { Devices.Type(letter); Tap(Enum.Parse<Key>(letter.ToString(), true)); }
        Frames(2);
        // Left puts the caret between a and s, so Backspace removes the a and leaves "ws". The
        // frames in between make sure the caret has moved first.
        foreach (var key in (Key[])[Key.Left, Key.Backspace]) { Tap(key); Frames(2); }
        Assert.Equal(("ws", field), (field.Text, Focus.Current));
        Tap(Key.Down);
        Frames(2);
        Assert.IsType<Button>(Focus.Current);
    }

    [Fact]
    public void A_script_presses_the_same_keys_at_the_same_times()
    {
        string file = Path.GetTempFileName();
        // Each line gives a time in seconds, a command and its values. The lines are not in order
        // of time, and the comment and the empty line must be skipped.
        File.WriteAllText(file, """
            # a comment
            0.5 hold Space 0.2

            0.1 look 30 -5
            0.9 press 1
            1 quit
            """);
        var told = "";
        var player = Live(new Player());
        player.Listen(player.Input.Jump.Performed, () => told += $" jump {Clock.Frame}");
        player.Listen(player.Input.Jump.Cancelled, () => told += $" end {Clock.Frame}");
        player.Listen(player.Input.Look.Performed, way => told += $" look {way.X} {way.Y}");
        Live(new PlayScript(file));
        Frames(12, .1f);
        // Frames last .1 seconds, so the .2 for which Space is held are the two frames from 7 to
        // 9. The look comes first although it stands later in the script, and the key 1 leaves no
        // trace because no action is bound to it.
        Assert.Equal(" look 30 -5 jump 7 end 9", told);
        Assert.True(Application.IsQuitting);
    }

    [Theory]
    [InlineData("1 press Entr", "There is no key \"Entr\".")]
    [InlineData("soon quit", "\"soon\" is no number.")]
    [InlineData("1 hold W", "\"hold W\" is none of")]
    public void A_wrong_line_of_a_script_is_named(string line, string error)
    {
        string file = Path.GetTempFileName();
        // A good line stands before the wrong one, so the number 2 in the message is really
        // counted. The error comes from the constructor, before anything is played.
        File.WriteAllText(file, $"0 press W\n{line}\n");
        Assert.StartsWith($"{file}(2): {error}", Assert.Throws<ArgumentException>(() => new PlayScript(file)).Message);
    }
}
