/*
 * Shows a single gift in a cell and pays it on a click. A subclass builds the RewardValue of its
 * kind and hands it to the base Initialize, which draws it and sets the state. Initialize has to
 * come before UpdateState and TakeReward, as both rely on the reward being set.
 */
using Brelvo.Game.Cases;
using Brelvo.Game.Items.Widgets;
using Brelvo.Game.Level.Goals;
using static Brelvo.Game.Level.Goals.MenuLevelRewardInformation;

namespace Brelvo.Game.Rewards;

/// <summary>A cell with one gift that whoever shows it makes up himself. A click takes it, once.</summary>
public abstract class SingleRewardView : RewardCell
{
    /// <summary>The player has taken it.</summary>
    public readonly GameEvent OnTake = new();

    RewardValue? _rewardValue;

    protected SingleRewardView() => OnClick = TakeReward;

    protected void Initialize(bool canTake, RewardValue reward, RewardValue.RewardPlace place)
    {
        (_rewardValue = reward).RewardPlacement = place;
        this.ShowReward(reward);
        UpdateState(canTake);
    }

    /// <summary>
    /// Taken goes before canTake, so a completed reward shows as taken whatever the caller passes.
    /// </summary>
    public void UpdateState(bool canTake) =>
        State = _rewardValue!.IsRewardCompleted() ? RewardState.Taken : canTake ? RewardState.Ready : RewardState.OutOfReach;

    public void TakeReward()
    {
        if (_rewardValue!.IsRewardCompleted()) return;
        MenuRewardsController.TakeReward(_rewardValue, false);
        OnTake.Raise();
        SaveManager.SaveAllDatas();
        // False is enough here, because a reward that now counts as completed becomes Taken before
        // canTake is looked at.
        UpdateState(false);
    }
}

public sealed class LikeRewardView : SingleRewardView
{
    public void Initialize(bool canTake, int likes, string rewardId, RewardValue.RewardPlace place) =>
        Initialize(canTake, new(RewardType.Likes, rewardId, likes, true), place);
}

public sealed class CaseRewardView : SingleRewardView
{
    public void Initialize(bool canTake, CaseInfo caseInfo, int caseCount, string rewardId, RewardValue.RewardPlace place) =>
        Initialize(canTake, new(RewardType.Case, rewardId, caseInfo.ID, true) { CasesCount = caseCount }, place);
}
