/*
 * Checks single widgets and components: icons, the visibility of panels, swipes, held buttons, the
 * 3D preview and a vertical layout. Each test puts its component on a widget, shows it through
 * UiRig and then works it with alphas, touches or the pointer. Components that watch their state
 * over time need frames between two changes, so the waits belong to what is tested.
 */
using Brelvo.Game.Menu.Selection;

namespace Brelvo.Tests;

public class WidgetTests : UiRig
{
    [Fact]
    public void A_wrong_icon_name_leaves_its_place_empty_and_is_told()
    {
        Show(new Icon("nowhere"));
        Screen.Draw();
        Assert.Equal("There is no icon \"nowhere\" in ui/icons.jsonc.", Assert.Single(Errors));
    }

    [Fact]
    public void A_panel_is_seen_from_a_quarter_of_its_groups_alpha_on()
    {
        var panel = new CanvasGroupVisibilityChecker();
        var above = Show(new Layer { Components = { new FadeGroup() }, Children = { new Layer { Children = { new Widget { Components = { panel } } } } } });
        // The panel lies two layers below the group, so the alpha has to be gathered from above. A
        // quarter itself already counts as seen.
        foreach (var (alpha, seen) in new[] { (.24f, false), (.25f, true) })
        {
            above.Fade.Alpha = alpha;
            Assert.Equal(seen, panel.IsVisible());
        }
        int came = 0, first = 0;
        // Starting unseen makes the first alpha of 1 a change that can be told.
        above.Fade.Alpha = 0;
        panel.CacheVisible(() => came++, true);
        panel.CacheVisible(() => first++, false);
        // The panel appears twice, at the first 1 and again after the zeros. A value that repeats
        // is no new appearance, so the lasting callback runs twice and the other one once.
        foreach (float alpha in new[] { 1f, 1, 0, 0, 1, 1 }) { above.Fade.Alpha = alpha; Seconds(1.1f); }
        Assert.Equal((2, 1), (came, first));
    }

    [Fact]
    public void A_panel_that_fades_in_may_show_its_first_values()
    {
        var panel = new CanvasGroupVisibilityChecker();
        Show(new Widget { ActiveSelf = false, Components = { panel } });
        panel.InitializeCanvasGroupVisibilityChecker(true);
        // The widget is inactive, so the first true can only come from the call above. It holds
        // for one question and is then used up.
        Assert.Equal([true, false], new[] { panel.IsVisible(), panel.IsVisible() });
    }

    [Fact]
    public void A_gesture_is_one_swipe_along_its_longer_way()
    {
        var swipes = "";
        var detector = new SwipeDetector();
        foreach (var (swipe, name) in new[]
        {
            (detector.OnLeftSwipe, "left "),
            (detector.OnRightSwipe, "right "),
            (detector.OnUpSwipe, "up "),
            (detector.OnDownSwipe, "down "),
        })
            swipe.Add(() => swipes += name);
        Show(new Widget { Components = { detector } });
        // Of the five gestures three count. A way of 200 is too short while 220 is enough, equal
        // parts of 300 have no longer side, and 500 against 499 is decided. Up is negative y.
        foreach (var way in new Vector2[] { new(-220, 100), new(200, 0), new(300, -300), new(10, -600), new(500, 499) })
        {
            Touches.Report(0, new(600, 600));
            // Four steps with a frame between them: a gesture long enough before its end must
            // still be told only once.
            for (int i = 1; i <= 4; i++) { Frames(1); Touches.Report(0, new Vector2(600) + way * i / 4); }
            Frames(1);
            Touches.Report(0, new Vector2(600) + way, false);
            Frames(2);
        }
        Assert.Equal("left up right ", swipes);
    }

    [Fact]
    public void A_held_button_belongs_to_the_finger_that_pressed_it()
    {
        var told = "";
        var button = new HoldButton();
        button.OnPressed.Add(_ => told += "pressed ");
        button.OnReleased.Add(_ => told += "released ");
        var widget = Show(new Widget { Place = Anchor.Fill, CatchesPointer = true, Components = { button } });
        Pointer.Press(new(50)); // the mouse does not count
        // The second finger neither presses anew nor, when lifted, releases what the first one
        // holds.
        foreach (int finger in new[] { 1, 2 }) Pointer.Press(new(50), finger, PointerKind.Touch);
        Pointer.Release(2);
        Assert.True(button.IsPressed);
        Pointer.Release(1);
        Pointer.Press(new(50), 1, PointerKind.Touch);
        // Hiding the widget under the finger must release it too, or the holder would go on for
        // ever.
        widget.SetActive(false);
        Assert.Equal("pressed released pressed released ", told);
    }

    [Fact]
    public void A_preview_turns_its_thing_and_keeps_its_texture_while_its_size_stays()
    {
        var image = new Image { Width = 40, Height = 30, Place = Anchor.TopLeft, CatchesPointer = true };
        var camera = new Camera();
        var pivot = new SceneObject { Components = { camera } };
        image.Add(new CameraWorldPreview { _rawImage = image, _previewCamera = camera, _targetPivot = pivot });
        Scenes.Current.Add(pivot);
        Show(image);
        var texture = camera.Target!;
        // The image is 40 x 30, but the texture is never smaller than 64 each way here.
        Assert.Equal((64, 64), (texture.Width, texture.Height));
        // The drag ends far outside the image, which is only 40 wide, and still belongs to it.
        Drag(new(20), new(360, 0));
        Assert.True(Vector3.Distance(-Vector3.UnitX, pivot.Forward) < .001f);
        // Back over the image, since the scroll goes to what lies under the pointer. So large a
        // scroll ends at the limit of 15.
        Pointer.Move(new(20));
        Pointer.Scroll(new(0, 100));
        Assert.Equal(15, camera.FieldOfView);
        Frames(2);
        Assert.Same(texture, camera.Target);
        // At 200 the width is above the least size, so a new texture takes it as it is.
        image.Width = 200;
        Frames(2);
        Assert.Equal(200, image.Picture!.Width);
        image.SetActive(false);
        Assert.Null(camera.Target);
    }

    [Fact]
    public void Children_are_levelled_from_the_top_without_the_hidden_ones()
    {
        var leveler = new SimpleVerticalLayoutLeveler();
        Widget Box(float height, bool shown = true) => new() { Width = 10, Height = height, ActiveSelf = shown, Place = new(Anchor.TopLeft, 7) };
        var layer = Show(new Layer { Components = { leveler }, Children = { Box(99, false), Box(40), Box(20) } });
        leveler.Rebuild();
        Frames(1);
        // The second box begins at 55: the first one's 40 and a gap of 15. The hidden box of 99
        // takes no room, and the x of 7 is left alone.
        Assert.Equal([new(7, 0, 10, 40), new(7, 55, 10, 20)], layer.Children.Skip(1).Select(c => ((Widget)c).Box));
    }
}
