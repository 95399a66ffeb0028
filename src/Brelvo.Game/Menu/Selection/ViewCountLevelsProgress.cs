/*
 * Counts completed levels and earned rewards for one group of levels and shows them as a
 * percentage and a fraction, each with a check mark when complete. The public fields choose the
 * group and the parts to show, and have to be set before InitializeView runs. That happens while
 * the row is active and once the save is loaded, because the counts are taken from it.
 */
using Brelvo.Game.Level;

namespace Brelvo.Game.Menu.Selection;

/// <summary>How much of a tab's levels and rewards the player has.</summary>
public sealed class ViewCountLevelsProgress : Row
{
    public bool _sortByLevelMode = true, _includeAchievementsCount = true, _includeCompletedLevelsCount = true, _includeFullCompletedState = true;
    public LevelInformation.LevelGameplay _levelGameplay;
    /// <summary>Nothing for levels of every kind.</summary>
    public LevelInformation.LevelBaseType? _levelBaseType;
    public LevelMode _levelMode;

    readonly Label _textLevelsCompletedCount = new("selection.levels") { Style = Theme.Type.Caption };
    readonly Label _textAchievementsCompletedCount = new("selection.goals") { Style = Theme.Type.Caption };
    readonly Icon _levelsFullCompletedStateObjects = Done(), _achievementsFullCompletedStateObjects = Done();
    bool _isInitialized;

    public ViewCountLevelsProgress()
    {
        Gap = Theme.Space.X1;
        Children.Add(
        [
            _levelsFullCompletedStateObjects,
            _textLevelsCompletedCount,
            new Widget { Width = Theme.Space.X2 },
            _achievementsFullCompletedStateObjects, _textAchievementsCompletedCount,
        ]);
        Add(new WhileActive(life => SaveManager.WhenLoaded(life, InitializeView)));
    }

    static Icon Done() => new("check") { Tone = Theme.Status.Success, IsSmall = true, ActiveSelf = false };

    public void InitializeView()
    {
        // The flag is set only at the very end, so a call without a catalogue or without levels
        // leaves the way open for a later one. After a successful count further calls change
        // nothing.
        if (_isInitialized || LevelsHandler.Instance is not { } catalogue) return;
        var levels = catalogue.GetLevelInformations(_levelGameplay, _levelBaseType, _sortByLevelMode ? _levelMode : null);
        // The percentage below divides by this count.
        if (levels.Count == 0) return;
        int completed = levels.Count(LevelsHandler.IsCompletedLevel);

        // A reward for the few counts only for who has earned it.
        int all = levels.Sum(l => l.MenuLevelReward?.GetDefaultRewardsCount() ?? 0), earned = 0;
        // Ten default rewards, four of them earned, and one earned super secret reward give 5/11.
        // While the secret one isn't earned it shows 4/10, so the total doesn't betray it.
        foreach (var level in levels)
            foreach (var reward in level.MenuLevelReward?.Rewards ?? [])
            {
                if (!reward.CanRewardCompleted(level)) continue;
                earned++;
                if (reward.SuperSecret) all++;
            }
        // An earned reward may be neither in the default count nor super secret. The total is then
        // raised so that the fraction can't pass one.
        all = Math.Max(all, earned);

        _levelsFullCompletedStateObjects.SetActive(_includeFullCompletedState && _includeCompletedLevelsCount && completed == levels.Count);
        _achievementsFullCompletedStateObjects.SetActive(_includeFullCompletedState && _includeAchievementsCount && earned == all);
        _textAchievementsCompletedCount.SetActive(_includeAchievementsCount);
        _textAchievementsCompletedCount.Values = [$"{earned}/{all}"];
        _textLevelsCompletedCount.SetActive(_includeCompletedLevelsCount);
        _textLevelsCompletedCount.Values = [$"{100f * completed / levels.Count:0}%"];
        _isInitialized = true;
    }
}
