/*
 * Checks that a hint's window opens with the menu while its id is missing from
 * TUTORIALS_COMPLETED, and that its coins are paid once.
 */
using Brelvo.Engine.UI.Windows;
using Brelvo.Game.Hud.Tutorials;
using Brelvo.Game.Menu.Selection;
using Brelvo.Game.Rewards;

namespace Brelvo.Tests;

public class HintTests : OpenMenu
{
    static Window[] Windows => [.. Seen().OfType<Window>()];

    [Fact]
    public void Help_opens_by_itself_until_it_was_read_and_pays_once()
    {
        Open(progress: () => SaveManager.TUTORIALS_COMPLETED.Clear());
        Assert.Equal(["goals"], SaveManager.TUTORIALS_COMPLETED);
        long coins = SaveManager.CURRENCY_LONG;
        var reward = Seen(Windows.Single()).OfType<MenuLevelRewardView>().Single();
        ButtonOf("Got it").Click();
        // The button and the reward could both pay; the sum below allows one payment.
        reward.Submit(); // the window is still fading away
        Assert.Equal(coins + TutorialHint.All.Single(h => h.Id == "goals").Coins, SaveManager.CURRENCY_LONG);
        Seconds(1);
        Assert.Empty(Windows);

        // For a hint already read, the window must be gone after one frame and the id not entered
        // twice.
        Live(new TutorialHintWindow("goals"));
        Frames(1);
        Assert.Empty(Windows);
        Assert.Equal(["goals"], SaveManager.TUTORIALS_COMPLETED);
    }
}
