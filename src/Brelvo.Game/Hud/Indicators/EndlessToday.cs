/*
 * Hands the level and the number of completed stages to the reward list whenever
 * EndlessLevelController.Follow calls back.
 */
using Brelvo.Game.Level;
using Brelvo.Game.Rewards.Daily;

namespace Brelvo.Game.Hud.Indicators;

/// <summary>What the endless run can still reach today.</summary>
public sealed class EndlessToday : Layer
{
    readonly EndlessLevelDailyRewardView _rewards = new();

    public EndlessToday()
    {
        Add(_rewards);
        Add(new WhileActive(life => EndlessLevelController.Follow(life, Show)));
    }

    /// <summary>
    /// GameData has to be there by then, as the ! checks nothing.
    /// </summary>
    void Show(EndlessLevelController rules) => _rewards.UpdateView(rules.GameData!.GetLevelInformation(), rules.GameData.GetCompletedStages(), most: 3);
}
