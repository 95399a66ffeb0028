/*
 * Remembers the level and number of a tile, works out the earned share of its rewards and passes
 * the result to Show for display. A click leads through SelectLevel to OnSelect, whose listeners
 * decide what follows; IsSelected is set from outside and read when the tile is painted.
 */
using Brelvo.Game.Level;
using static Brelvo.Game.Level.Goals.MenuLevelRewardInformation.RewardValue;

namespace Brelvo.Game.Menu.Selection;

/// <summary>One level in the selection: its number, its picture, and how much of its rewards are earned.</summary>
public sealed partial class LevelIndicatorView : Control, IPointerClick
{
    public readonly GameEvent<LevelInformation> OnSelect = new();

    LevelInformation? _levelInformation;
    int _number;

    public bool IsSelected { get; set; }
    public float Progress { get; private set; }

    public LevelInformation? GetLevelInformation()
    {
        if (_levelInformation == null) Log.Error("levelInformation is null");
        return _levelInformation;
    }

    public void UpdateIndicatorView() { if (_levelInformation != null) UpdateIndicatorView(_levelInformation, _number); }

    public void UpdateIndicatorView(LevelInformation? levelInformation, int number)
    {
        // Without a level the tile forgets the old one and can't be selected, but its look stays
        // as it was.
        if (levelInformation == null) Log.Error("levelInformation is null");
        (_levelInformation, _number) = (levelInformation, number);
        if (levelInformation == null) return;
        Progress = ProgressOf(levelInformation);
        Show(levelInformation, LevelsHandler.GetLevelState(levelInformation), levelInformation.MenuLevelReward?.IsAllSimpleRewardsCompleted() == true);
    }

    /// <summary>The share of the rewards that are earned. Those for the few count only for who has them.</summary>
    static float ProgressOf(LevelInformation level)
    {
        if (level.MenuLevelReward is not { } table) return 0;
        int all = table.GetDefaultRewardsCount(), earned = 0;
        foreach (var reward in table.Rewards)
        {
            // A reward that can be completed counts the same as one already completed.
            if (!reward.CanRewardCompleted(level) && !reward.IsRewardCompleted()) continue;
            earned++;
            // With 3 rewards by default, 2 of them earned and a secret one too, this makes 3 of 4,
            // or .75; an unearned secret one changes nothing.
            if (reward.SuperSecret || reward.RewardWay == RewardAchievementWay.DiamondTimeResult) all++;
        }
        return (float)earned / Math.Max(all, 1);
    }

    public void SelectLevel() { if (_levelInformation != null) OnSelect.Raise(_levelInformation); }

    public void OnPointerClick(PointerEvent pointer) { if (IsUse(pointer)) SelectLevel(); }
}
