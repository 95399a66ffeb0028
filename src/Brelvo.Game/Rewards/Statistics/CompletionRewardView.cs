/*
 * Shows one completion reward as a cell and takes it on a click. Initialize may be called again
 * with new progress to bring the state up to date, and TakeReward itself does so with the stored
 * values after paying.
 */
using Brelvo.Game.Items.Widgets;
using Brelvo.Game.Services;

namespace Brelvo.Game.Rewards.Statistics;

/// <summary>A reward for having done so much of something. A click takes one that is reached.</summary>
public sealed class CompletionRewardView : RewardCell
{
    CompletionRewardValue? _rewardValue;
    float _progress;

    bool NeedsPass => IsForPass && !IAPRewardsController.CanPremiumAccess();

    /// <param name="progress">Percent.</param>
    public CompletionRewardView(CompletionRewardValue rewardValue, float progress)
    {
        OnClick = TakeReward;
        Initialize(rewardValue, progress);
    }

    public void Initialize(CompletionRewardValue rewardValue, float progress)
    {
        if (_rewardValue != rewardValue) this.ShowReward(rewardValue);
        (_rewardValue, _progress) = (rewardValue, progress);
        Goal.Write($"{rewardValue.CompletionProgressForOpen:0} %");
        // Has to be set before the next line, since NeedsPass reads IsForPass to choose the call.
        IsForPass = rewardValue.IsPremium;
        if (IsForPass) (Hint, Rarity, Call) = ("rewards.premium", Items.SkinItemRarity.ExceedinglyRare, NeedsPass ? "rewards.with_pass" : "rewards.take");
        // With 50 percent needed, 49.9 is out of reach and 50 is ready, unless the reward is
        // already taken.
        State = rewardValue.IsRewardCompleted() ? RewardState.Taken : rewardValue.CanRewardComplete(progress) ? RewardState.Ready : RewardState.OutOfReach;
    }

    public void TakeReward()
    {
        if (_rewardValue == null) return;
        if (NeedsPass) { MenuEventsManager.PremiumNeed(); return; }
        MenuRewardsController.TakeReward(_rewardValue, false);
        Initialize(_rewardValue, _progress);
        SaveManager.SaveAllDatas();
    }
}
