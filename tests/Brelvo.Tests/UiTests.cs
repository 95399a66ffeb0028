/*
 * Checks layout, scrolling, text, pointer, hints and focus on the 1280 x 720 screen of UiRig. A
 * test builds a small tree of widgets, and Show adds it to the screen and runs one frame, so that
 * boxes are laid out before they are read or clicked. Later changes to sizes or texts need another
 * Frames call before their boxes count. Input comes either straight through Pointer and Focus or
 * through Devices, which is read as frames run.
 */
using Brelvo.Game.Menu.Selection;

namespace Brelvo.Tests;

public class UiTests : UiRig
{
    /// <summary>
    /// Of 540, 20 go to the padding, 40 to two gaps and 100 to the fixed widget. The 380 left are
    /// shared 1 to 3, as 95 and 285. The hidden widget takes neither width nor gap. The height is
    /// the tallest child's 30 plus 10 of padding, and lower children are centred in it.
    /// </summary>
    [Fact]
    public void What_grows_shares_the_room_that_the_rest_of_a_row_leaves()
    {
        Widget
            one = new() { Grow = 1, Height = 10 },
            gone = new() { Width = 500, ActiveSelf = false },
            wide = new() { Width = 100, Height = 30 },
            three = new() { Grow = 3 };
        var row = Show(new Row { Width = 540, Gap = 20, Padding = new(10, 5), Place = Anchor.TopLeft, Children = { one, gone, wide, three } });
        Assert.Equal(new(540, 40), row.Size);
        Assert.Equal([new(10, 15, 95, 10), new(125, 5, 100, 30), new(245, 20, 285, 0)], new[] { one.Box, wide.Box, three.Box });
        // Now 520 less three gaps leaves 460, which is less than the 500 asked for: the fixed
        // width is kept, and what grows ends at 0 rather than below it.
        gone.SetActive(true);
        wide.Width = 0;
        Frames(1);
        Assert.Equal(500, gone.Size.X);
        Assert.Equal(0, one.Size.X);
    }

    [Fact]
    public void A_long_list_takes_the_room_that_is_left_and_scrolls_the_rest()
    {
        var list = new ScrollView { Padding = 0, Children = { new Widget { Height = 900 } } };
        Show(new Column { Height = 300, Place = Anchor.TopLeft, Children = { new Widget { Height = 100, Width = 50 }, list } });
        // The list takes 300 - 100 = 200 without any Grow, and its content of 900 can be scrolled
        // by 900 - 200 = 700.
        Assert.Equal((200, 700), (list.Size.Y, list.MostOffset));
    }

    /// <summary>The mouse tells of itself a hundred times a second.</summary>
    [Theory]
    [InlineData(50, false, 400)]
    [InlineData(300, false, 400)]
    [InlineData(300, true, 300)]
    public void A_list_that_is_let_go_rolls_on_as_fast_as_the_hand_was_on_any_screen(int framesPerSecond, bool rests, float end)
    {
        var list = new ScrollView { Height = 500, Padding = 0, Place = Anchor.TopLeft, Children = { new Widget { Width = 100, Height = 5000 } } };
        Show(list);
        Devices.Pointer = new(50, 400);
        Devices.Press(Key.MouseLeft);
        // The hand moves for a fifth of a second, 15 pixels each hundredth: 300 in all. At 300
        // frames a second the whole-number division moves the pointer in every third frame only,
        // so a speed taken from the last frame alone could be zero.
        for (int frame = 1; frame <= framesPerSecond / 5; frame++)
        {
            Frames(1, 1f / framesPerSecond);
            Devices.Pointer = new(50, 400 - 15 * (frame * 100 / framesPerSecond));
        }
        // The last position was set after its frame, so one more frame must read it before the
        // button is let go. With rests the hand lies still for a whole second instead, and the
        // list must stay at 300 without rolling the further 100.
        Frames(rests ? framesPerSecond : 1, 1f / framesPerSecond);
        Devices.Release(Key.MouseLeft);
        Frames(2 * framesPerSecond, 1f / framesPerSecond);
        Assert.InRange(list.Offset, end - 25, end + 25);
    }

    [Fact]
    public void Texts_break_at_their_width_and_push_what_follows()
    {
        var text = new Label { Text = "Look along the ramp, not down at it" };
        var below = new Widget { Height = 10 };
        Show(new Column { Width = 160, Place = Anchor.TopLeft, Children = { text, below } });
        // A line is 20 high, so the sentence takes two lines at a width of 160. The widget below
        // has to follow both when the text grows and when it shrinks.
        Assert.Equal(40, text.Size.Y);
        Assert.Equal(40, below.Box.Y);
        text.Text = "Look";
        Frames(1);
        Assert.Equal(20, below.Box.Y);
        text.Text = "Not a single place to break this";
        text.MostLines = 1;
        Frames(1);
        Assert.Equal((20, true), (below.Box.Y, text.IsCut));
    }

    /// <summary>
    /// Both buttons fill the layer, and the later child lies in front. A button that is not
    /// interactable still stops the pointer, so the second click reaches nobody; only without
    /// BlocksPointer does the click fall through to the one behind.
    /// </summary>
    [Fact]
    public void A_click_reaches_the_frontmost_widget_that_its_groups_let_it()
    {
        var clicks = "";
        Button back = new() { OnClick = () => clicks += "back " }, front = new() { OnClick = () => clicks += "front " };
        Show(new Layer { Children = { back, front } });
        Click(front);
        front.Fade.Interactable = false;
        Click(front);
        front.Fade.BlocksPointer = false;
        Seconds(.5f); // no double click
        Click(front);
        Assert.Equal("front back ", clicks);
    }

    [Fact]
    public void A_hint_leaves_the_main_button_in_sight()
    {
        Button gift = new("Gift") { Hint = "What is in it" }, main = new("Go on") { Kind = ButtonKind.Primary };
        Show(new Column { Place = Anchor.Center, Children = { gift, main } });
        // The main button stands below, so the hint must go above: y grows downwards, and its
        // Bottom has to be smaller than the gift's Y.
        Assert.True(HintOf(gift).Bottom < gift.PixelBox.Y);
    }

    [Fact]
    public void A_hint_for_a_part_of_a_control_leaves_its_other_words_in_sight()
    {
        var picture = new Icon("coin") { Hint = "What it shows", CatchesPointer = true };
        var cell = new Button { Children = { new Column { Children = { new Label { Text = "Above" }, picture, new Label { Text = "Below" } } } } };
        Show(new Column { Place = Anchor.Center, Children = { cell } });
        // Measured against the whole cell and not the picture, since a hint right below the
        // picture would cover the word "Below".
        Assert.True(HintOf(picture).Y > cell.PixelBox.Bottom);
    }

    Rect HintOf(Widget widget)
    {
        // The pointer rests on the widget for two seconds so that the hint can come up. It is
        // looked for in the last canvas, and Single fails when no panel or more than one is shown
        // there.
        Devices.Pointer = widget.PixelBox.Center;
        Seconds(2);
        return Canvases.All[^1].Children.OfType<Panel>().Single(p => p.ActiveSelf).PixelBox;
    }

    [Fact]
    public void A_drag_that_begins_on_a_button_belongs_to_the_list_and_clicks_nothing()
    {
        var told = "";
        var button = new Button { OnClick = () => told += "click " };
        Show(new Layer { Components = { new Dragged(t => told += t) }, Children = { button } });
        Pointer.Press(new(100, 100));
        Assert.True(button.IsPressed);
        // Forty pixels are enough to turn the press into a drag. The button gives up its press,
        // and the layer's component gets both begin and drag from this one move.
        Pointer.Move(new(100, 140));
        Assert.False(button.IsPressed);
        Pointer.Release();
        Assert.Equal("begin drag end ", told);
    }

    sealed class Dragged(Action<string> tell) : Component, IPointerDrag
    {
        public void OnBeginDrag(PointerEvent pointer) => tell("begin ");
        public void OnDrag(PointerEvent pointer) => tell("drag ");
        public void OnEndDrag(PointerEvent pointer) => tell("end ");
    }

    [Fact]
    public void Focus_goes_to_the_nearest_control_that_way_and_enter_uses_it()
    {
        var chosen = "";
        Button Make(string name) => new() { Name = name, Width = 100, OnClick = () => chosen += name };
        Button a = Make("a"), b = Make("b"), c = Make("c"), d = Make("d");
        Show(new Column
        {
            Place = Anchor.TopLeft, Gap = 8, Across = Align.Start,
            Children = { new Row { Gap = 8, Children = { a, b } }, new Row { Gap = 8, Children = { c, d } } },
        });
        Focus.Move(new(1, 0)); // only brings the ring
        Assert.Equal(a, Focus.Current);
        // The buttons stand as a b over c d. From a the way goes right to b and down to d; down
        // again finds nothing and stays; then left to c and up to a.
        foreach (var (direction, next) in new[] { (new Vector2(1, 0), b), (new(0, 1), d), (new(0, 1), d), (new(-1, 0), c), (new(0, -1), a) })
        {
            Focus.Move(direction);
            Assert.Equal(next, Focus.Current);
        }
        Focus.Submit();
        b.Interactable = false;
        // With b out of use the nearest control to the right of a is d, one row lower.
        Focus.Move(new(1, 0));
        Assert.Equal(d, Focus.Current);
        d.Interactable = false; // as by using it: who presses on sees first where he is then
        // The focused d can no longer be used, so this only moves the focus to c. It takes the
        // next Submit to use c, hence "ac".
        Focus.Submit();
        Assert.Equal((c, "a"), (Focus.Current, chosen));
        Focus.Submit();
        Assert.Equal("ac", chosen);
    }

    [Fact]
    public void A_double_click_means_only_what_it_began_on()
    {
        var told = "";
        Button first = new(), behind = new() { OnClick = () => told += "behind " };
        first.OnClick = () => { told += "first "; first.SetActive(false); };
        Show(new Layer { Children = { behind, first } });
        // The first click hides its button, so the second, .1 s later, lands on the one behind but
        // belongs to a double click begun elsewhere and is dropped. After .5 s the third counts as
        // a click of its own.
        foreach (float wait in new[] { .1f, .5f, 0 })
        {
            Pointer.Press(new(100, 100));
            Pointer.Release();
            Seconds(wait);
        }
        Assert.Equal("first behind ", told);
    }

    [Fact]
    public void To_the_side_the_focus_stays_in_its_row_however_wide_the_gap_is()
    {
        Button left = new() { Width = 100, Height = 40 }, right = new() { Width = 100, Height = 40 }, above = new() { Width = 100, Height = 40 };
        Show(new Column
        {
            Place = Anchor.TopLeft, Width = 900, Gap = 8,
            Children = { new Row { Children = { new Widget { Width = 650 }, above } }, new Row { Children = { left, new Spacer(), right } } },
        });
        // The button in the upper row ends about 50 units left of this one, while its neighbour in
        // the row is about 700 away. The row has to win over the distance.
        Focus.Set(right);
        Focus.Move(new(-1, 0));
        Assert.Equal(left, Focus.Current);
    }

    [Fact]
    public void A_button_on_a_sign_in_the_world_is_met_where_it_is_seen()
    {
        int clicks = 0;
        var sign = new WorldCanvas
        {
            Width = 400, Height = 200, LocalPosition = new(0, 0, 4),
            Children = { new Button { Width = 100, Height = 50, Place = Anchor.TopRight, OnClick = () => clicks++ } },
        };
        Scenes.Current.Add(sign);
        Live(new Camera { FieldOfView = 90 }); // from 4 m away, 8 m are as wide as a 4:3 picture
        Frames(1);
        // At 100 units a metre the sign is 4 x 2 m, and its button's centre lies at (1.5, .75),
        // which is pixel (820, 270). The other two places, mirrored to the left and below the
        // button, must not click.
        foreach (var place in new Vector2[] { new(1.5f, .75f), new(-1.5f, .75f), new(1.5f, 0) })
        {
            Pointer.Press(new(640 + place.X / 4 * 480, 360 - place.Y / 4 * 480));
            Pointer.Release();
        }
        Assert.Equal(1, clicks);
    }
}
