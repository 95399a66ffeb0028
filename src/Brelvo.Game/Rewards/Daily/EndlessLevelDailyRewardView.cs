using Brelvo.Game.Items.Widgets;
using Brelvo.Game.Level;
using static Brelvo.Game.Level.Goals.EndlessLevelDailyRewardData;

namespace Brelvo.Game.Rewards.Daily;

/// <summary>What an endless level gives today, side by side, and how far the run is from it.</summary>
public sealed class EndlessLevelDailyRewardView : Row
{
    const float CellHeight = 52;

    public EndlessLevelDailyRewardView() => Gap = Theme.Space.X1;

    /// <param name="stages">So many are passed, or count as passed.</param>
    /// <param name="most">No more cells than this: the last one reached, and those that come next.</param>
    public void UpdateView(LevelInformation level, int stages, int most = int.MaxValue)
    {
        var all = (level as EndlessLevelInformation)?.LevelDailyRewardData?.EndlessDailyRewardValues ?? [];
        int reached = all.Index().LastOrDefault(r => r.Item.IsRewardCompleted() || stages >= r.Item.StagesCompleteForOpen).Index;
        this.Refill(all.Skip(Math.Min(reached, Math.Max(all.Count - most, 0))).Take(most).Select(reward => Cell(reward, stages, EndlessStart.Of(level))));
    }

    static RewardCell Cell(EndlessDailyRewardValue reward, int stages, int start)
    {
        bool isTaken = reward.IsRewardCompleted(), isBlocked = !isTaken && start >= reward.StagesCompleteForOpen;
        var cell = reward.RewardType == EndlessDailyRewardType.Life
            ? RewardCell.Of("life", Theme.Status.Danger, $"+{reward.LivesCount}")
            : new() { What = { new Amount(CurrencyType.SurfCoin, reward.Currency) { IsShort = true } } };
        (cell.IsSmall, cell.MinHeight, cell.TakesFocus) = (true, CellHeight, false);
        (cell.State, cell.ComesByItself) = (isTaken ? RewardState.Taken : RewardState.OutOfReach, !isBlocked);
        cell.Condition = isBlocked
            ? "-"
            : $"{(isTaken ? reward.StagesCompleteForOpen : Math.Min(stages, reward.StagesCompleteForOpen))}/{reward.StagesCompleteForOpen}";
        return cell;
    }
}
