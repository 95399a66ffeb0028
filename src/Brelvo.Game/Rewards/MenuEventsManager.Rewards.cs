/*
 * Passes news of rewards and bonuses between parts of the menu that need not know each other. Each
 * event has a method that raises it and does nothing else, so a caller must change the data first
 * and announce it afterwards.
 */
using Brelvo.Game.Level.Goals;

namespace Brelvo.Game.Core;

/// <summary>Rewards and bonuses.</summary>
public static partial class MenuEventsManager
{
    /// <summary>
    /// Raised once the reward is recorded and granted, so cells that refresh on it already read it
    /// as taken.
    /// </summary>
    public static readonly GameEvent OnMenuLevelRewardComplete = new();
    public static void MenuLevelRewardComplete() => OnMenuLevelRewardComplete.Raise();
    /// <summary>
    /// Carries the level's whole list, not the reward taken; a clicked cell raises it after the
    /// take.
    /// </summary>
    public static readonly GameEvent<MenuLevelRewardInformation> OnMenuLevelRewardCompleteWithInfo = new();
    public static void MenuLevelRewardCompleteWithInfo(MenuLevelRewardInformation rewardInformation) =>
        OnMenuLevelRewardCompleteWithInfo.Raise(rewardInformation);
    public static readonly GameEvent OnCompletionRewardComplete = new();
    public static void CompletionRewardComplete() => OnCompletionRewardComplete.Raise();
    public static readonly GameEvent<int> OnDailyRewardClaimed = new();
    public static void DailyRewardClaimed(int day) => OnDailyRewardClaimed.Raise(day);
    public static readonly GameEvent OnTakeDailyBonus = new();
    public static void TakeDailyBonus() => OnTakeDailyBonus.Raise();
    public static readonly GameEvent OnTakeMainDailyBonus = new();
    public static void TakeMainDailyBonus() => OnTakeMainDailyBonus.Raise();
    public static readonly GameEvent OnPremiumNeed = new();
    public static void PremiumNeed() => OnPremiumNeed.Raise();
    public static readonly GameEvent OnUpdateShowcase = new();
    public static void UpdateShowcase() => OnUpdateShowcase.Raise();
}
