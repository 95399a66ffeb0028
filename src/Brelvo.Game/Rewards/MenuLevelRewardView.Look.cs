/*
 * Lays out a reward cell and gives it the look of its state. Show keeps the state and sets the
 * tones of the parts, and Paint later reads that state to draw the background.
 */
namespace Brelvo.Game.Rewards;

public partial class MenuLevelRewardView
{
    const float CellHeight = 84, Dim = .6f;

    public MenuLevelRewardView()
    {
        (Height, Grow) = (CellHeight, 1);
        Add(new Column
        {
            Padding = Theme.Space.X2,
            Children =
            {
                new Row { Children = { _rewardIndicator, new Spacer(), _mark } },
                new Row { Gap = Theme.Space.X1, Pack = Align.Center, Grow = 1, Children = { _picture, _amount } },
                new Row { Pack = Align.Center, Children = { _textValueForOpenReward } },
            },
        });
    }

    /// <summary>
    /// Needs a reward to be set, as the indicator asks for its way. A ready cell hides the mark,
    /// though its icon and tone are still set.
    /// </summary>
    void Show(State state)
    {
        _state = state;
        _rewardIndicator.UpdateState(state != State.OutOfReach, _rewardValue!.RewardWay);
        _mark.SetActive(state != State.Ready);
        _mark.Show(state == State.Taken ? "check" : "lock");
        _mark.Tone = state == State.Taken ? Theme.Status.Success : Theme.Text.Disabled;
        _amount.Tone = state == State.Ready ? Theme.Text.Primary : Theme.Text.Secondary;
        _textValueForOpenReward.Tone = state switch { State.Taken => Theme.Status.Success, State.Ready => Theme.Accent.Bright, _ => Theme.Text.Secondary };
        // Fades the tone the picture has now, so one must be set before.
        if (state != State.Ready) _picture.Tone = _picture.Tone!.Fade(Dim);
    }

    protected override void Paint(Painter painter)
    {
        var box = new Rect(default, Size);
        bool isReady = _state == State.Ready;
        painter.Box(box, Theme.Surface.Card, Theme.Radius.Control);
        // With Light at 0 the tint has the strength of Selected, at 1 twice that. It lies over the
        // card, and the outline comes last to stay on top.
        if (isReady) painter.Box(box, Theme.Accent.Base.Fade(Theme.State.Selected * (1 + Light)), Theme.Radius.Control);
        if (isReady) painter.Outline(box, Theme.Accent.Base, Theme.Stroke.Normal, Theme.Radius.Control);
    }
}
