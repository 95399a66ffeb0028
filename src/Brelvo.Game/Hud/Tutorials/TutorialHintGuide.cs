/*
 * Lays out one page of help, its lines above the reward for reading them. The page counts as read
 * through BeRead, which WhileActive is given to call; from then on each completed menu reward
 * refreshes the reward view and tells the owner through OnReward.
 */
using Brelvo.Game.Rewards;

namespace Brelvo.Game.Hud.Tutorials;

/// <summary>Shows a page of help. Who has it before his eyes may take its reward.</summary>
public sealed class TutorialHintGuide : Column
{
    const float RewardWidth = 132;

    readonly TutorialHint _hint;
    readonly MenuLevelRewardView _rewardForRead = new() { Grow = 0, Width = RewardWidth, IsSmall = true };

    /// <summary>Called when any reward was taken.</summary>
    public Action? OnReward { get; set; }

    public TutorialHintGuide(TutorialHint hint)
    {
        (_hint, Gap) = (hint, Theme.Space.X4);
        // The text keys count from 1: a hint "x" with 2 lines shows hints.x_1 and hints.x_2.
        for (int i = 1; i <= hint.Lines; i++)
            Add(new Row
            {
                Gap = Theme.Space.X4, Across = Align.Start,
                Children = { new Icon("info") { Tone = Theme.Accent.Base }, new Label($"hints.{hint.Id}_{i}") { Style = Theme.Type.Lead, Grow = 1 } },
            });
        Add(new Row
        {
            Gap = Theme.Space.X4,
            Children = { new Label("hints.reward") { Tone = Theme.Text.Secondary, Grow = 1, TextAlign = Align.End }, _rewardForRead },
        });
        Add(new WhileActive(BeRead));
    }

    public void UpdateRewardInfo()
    {
        _rewardForRead.UpdateRewardViewForFree(_hint.Reward);
        _rewardForRead.Hint = null; // it is earned in no level
        // BeRead comes through here too, so the owner is also called when nothing has been taken
        // yet.
        OnReward?.Invoke();
    }

    void BeRead(Component life)
    {
        // The page may be opened many times, but its Id goes into the save once.
        if (!_hint.IsRead) SaveManager.TUTORIALS_COMPLETED.Add(_hint.Id);
        life.Listen(MenuEventsManager.OnMenuLevelRewardComplete, UpdateRewardInfo);
        UpdateRewardInfo();
    }
}
