/*
 * Pays the daily coins and works out the wait for the next ones, both from the time of the last
 * gift in the save.
 */
using Brelvo.Game.Services;

namespace Brelvo.Game.Rewards.Store;

/// <summary>A gift of coins, once in 24 hours.</summary>
public static class PeriodicCurrencyReward
{
    public static readonly GameEvent OnTakeDailyReward = new();

    /// <summary>
    /// A gift taken 20 hours ago leaves 4 hours; from 24 hours on the wait is zero.
    /// </summary>
    static readonly TimeSpan Period = TimeSpan.FromDays(1);

    public static int Value => OffersPlan.All.Gift;

    /// <summary>Until the next one.</summary>
    public static TimeSpan TimeLeft =>
        Utilities.Since(ref SaveManager.LAST_TIME_GOT_DAILY_REWARD) is var since && since < Period ? Period - since : TimeSpan.Zero;

    /// <summary>
    /// The debug switch alone is enough, even offline or during the wait.
    /// </summary>
    public static bool IsAvailable => TimeLeft == TimeSpan.Zero && AuthorizationCheck.isConnectedToInternet || DebugParameters.GetAdsDebug();

    public static void GetDailyCurrencyReward()
    {
        if (!IsAvailable) return;
        CurrencyWallet.EarnCurrency("daily_reward", Value, true);
        SaveManager.LAST_TIME_GOT_DAILY_REWARD = Clock.Utc;
        OnTakeDailyReward.Raise();
    }
}
