/*
 * Checks when a press of the back key reaches its subscribers, and what pausing the application
 * does to the input devices. The first test keeps one running count while it builds up its
 * conditions, so its steps depend on their order. The second pauses and resumes twice, the second
 * time behind an open advert.
 */
using Brelvo.Game.Cases;
using Brelvo.Game.Menu.Selection;
using Brelvo.Game.Services;
using Brelvo.Game.Services.Adverts;

namespace Brelvo.Tests;

public class BackButtonTests : Fresh
{
    [Fact]
    public void The_back_key_is_heard_unless_something_must_not_be_left()
    {
        int heard = 0;
        Live(new BackButtonInputHandler());
        BackButtonInputHandler.OnBackButtonClick.Add(() => heard++);
        Press(Key.Escape); // the save isn't loaded
        Live(new SaveManager());
        Frames(1);
        CaseStore.IsScrollingCase = true;
        Press(Key.Escape);
        CaseStore.IsScrollingCase = false;
        // Ten idle frames would let a press that was merely held back during scrolling arrive
        // late; the count must still be 0.
        Frames(10);
        Assert.Equal(0, heard);
        Press(Key.Escape);
        Press(Key.PadEast);
        Assert.Equal(2, heard);

        BackButtonInputHandler.OnBackButtonClick.Add(() => throw new InvalidOperationException("stuck"));
        Press(Key.Escape);
        Press(Key.Escape);
        Assert.Equal((4, 2), (heard, Errors.Count(e => e == "stuck")));
    }

    [Fact]
    public void In_the_background_the_devices_rest_but_not_behind_an_advert()
    {
        Live(new ApplicationFPS());
        Touches.IsTracked = true;
        Application.SetPaused(true);
        Assert.Equal((1, false), (Devices.MostEvents, Touches.IsTracked));
        Application.SetPaused(false);
        Assert.Equal((250, true), (Devices.MostEvents, Touches.IsTracked));

        AdsManager.AdsOpened = true;
        Application.SetPaused(true);
        Assert.Equal((250, true), (Devices.MostEvents, Touches.IsTracked));
        // Switched off by hand, so that the resume below proves it restores nothing when the pause
        // took nothing away.
        Touches.IsTracked = false;
        Application.SetPaused(false);
        Assert.False(Touches.IsTracked);
    }
}
