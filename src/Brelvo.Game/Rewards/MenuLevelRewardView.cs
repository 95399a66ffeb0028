using Brelvo.Game.Items.Widgets;
using Brelvo.Game.Level;
using static Brelvo.Game.Level.Goals.MenuLevelRewardInformation;
using static Brelvo.Game.Level.Goals.MenuLevelRewardInformation.RewardValue;

namespace Brelvo.Game.Rewards;

/// <summary>
/// One reward of the designers' lists: what it is, what earns it, and whether it is taken, ready or still out of reach. A click takes one
/// that is ready.
/// </summary>
public class MenuLevelRewardView : RewardCell
{
    /// <summary>This cell's reward was taken.</summary>
    public readonly GameEvent OnTake = new();

    readonly RewardIndicator _rewardIndicator = new() { IsSmall = true };

    LevelInformation? _levelInformation;
    RewardValue? _rewardValue;

    /// <summary>For a reward that is earned outside the levels: what it takes.</summary>
    public string? Threshold { get; init; }
    /// <summary>Its numbers are told short.</summary>
    public bool IsNarrow { get; init; }
    /// <summary>How large an item or a case is shown.</summary>
    public float Picture { get; init; } = RewardContent.SmallPicture;

    /// <param name="isGoal">It is earned in a level, and a sign says in which way.</param>
    public MenuLevelRewardView(bool isGoal = true)
    {
        if (isGoal) Sign = _rewardIndicator;
        OnClick = TakeReward;
    }

    /// <summary>For a reward that is earned in this level.</summary>
    public bool UpdateRewardView(RewardValue? rewardValue, LevelInformation levelInformation)
    {
        _levelInformation = levelInformation;
        return Initialize(rewardValue);
    }

    public bool UpdateRewardViewForFree(RewardValue? rewardValue) => Initialize(rewardValue);

    /// <summary>False and hidden without a reward. One that is a surprise hides until it can be taken.</summary>
    bool Initialize(RewardValue? reward)
    {
        bool isOther = _rewardValue != reward;
        _rewardValue = reward;
        SetActive(reward != null);
        if (reward == null) return false;
        bool isCompleted = reward.IsRewardCompleted(), isReady = reward.CanRewardCompleted(_levelInformation);
        if (isOther) this.ShowReward(reward, Picture, IsNarrow);
        ShowCondition(reward);
        _rewardIndicator.UpdateState(isCompleted || isReady, reward.RewardWay);
        State = isCompleted ? RewardState.Taken : isReady ? RewardState.Ready : RewardState.OutOfReach;
        if ((reward.SuperSecret || reward.HideReward) && !isCompleted && !isReady) SetActive(false);
        return true;
    }

    void ShowCondition(RewardValue reward)
    {
        if (Threshold != null) { Condition = Threshold; return; }
        Condition = reward.RewardWay switch
        {
            RewardAchievementWay.TimePass or RewardAchievementWay.DiamondTimeResult => AbbrevationUtility.Time(reward.TimePassLevelForOpen),
            RewardAchievementWay.BestDeveloperResult => _levelInformation == null ? "" : AbbrevationUtility.Time(_levelInformation.BestDeveloperTimeResult),
            RewardAchievementWay.StagesComplete => reward.StagesCompleteForOpen.ToString(),
            RewardAchievementWay.MaxScore => reward.MaxScoreForOpen.ToString(),
            RewardAchievementWay.Secret => "",
            _ => throw new ArgumentOutOfRangeException(nameof(reward), reward.RewardWay, null),
        };
        string kind = Kind(reward, _levelInformation);
        Goal.Key = $"rewards.goal.{kind}";
        Hint = $"rewards.way.{(reward.RewardWay == RewardAchievementWay.Secret ? kind : reward.RewardWay)}";
    }

    // Bronze and silver are times of the level's own; gold and diamond have ways of their own.
    public static string Kind(RewardValue reward, LevelInformation? level) => reward.RewardWay switch
    {
        RewardAchievementWay.Secret => reward.KeysReward ? "Keys" : reward.HiddenBreakablesReward ? "Breakables" : "Secret",
        RewardAchievementWay.TimePass => level?.MenuLevelReward?.Rewards.Any(
            r => r.RewardWay == reward.RewardWay && r.TimePassLevelForOpen > reward.TimePassLevelForOpen) == true
            ? "Silver"
            : "Bronze",
        _ => $"{reward.RewardWay}",
    };

    /// <summary>For who decides by his own rule whether the reward can be taken.</summary>
    public void SetInteractive(bool interactive) =>
        State = !interactive ? RewardState.OutOfReach : _rewardValue?.IsRewardCompleted() == true ? RewardState.Taken : RewardState.Ready;

    public bool CanCollect() =>
        _rewardValue != null && _levelInformation != null
            && _rewardValue.CanRewardCompleted(_levelInformation) && !_rewardValue.IsRewardCompleted();

    public void TakeReward()
    {
        MenuRewardsController.TakeReward(_rewardValue, false);
        if (_levelInformation?.MenuLevelReward is { } rewards) MenuEventsManager.MenuLevelRewardCompleteWithInfo(rewards);
        OnTake.Raise();
        SaveManager.SaveAllDatas();
    }
}
