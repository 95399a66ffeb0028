using Brelvo.Game.Items.Widgets;

namespace Brelvo.Game.Rewards.Windows;

/// <summary>Windows that come with adverts.</summary>
public static class OfferWindows
{
    /// <summary>After an advert that came by itself: something small for the patience, and what the next one brings.</summary>
    public static Window AfterAdvert(RewardCell now, RewardCell next, int number, int all, Action go)
    {
        now.Width = next.Width = 132;
        now.Grow = next.Grow = 0;
        var window = new Window("rewards.patience");
        window.Content.Add(
        [
            new Label("rewards.patience_text") { Style = Theme.Type.Lead, Tone = Theme.Text.Secondary },
            new Row { Gap = Theme.Space.X3, Pack = Align.Center, Children = { now, new Icon("arrow-right") { Tone = Theme.Text.Disabled }, next } },
            new Rail(all) { Lit = number },
        ]);
        window.Footer.Add([new Spacer(), new Button("rewards.go_on") { Interactable = now.State == RewardState.Taken, OnClick = go }]);
        window.FirstFocus = now;
        return window;
    }
}
