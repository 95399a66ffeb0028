/*
 * Keeps a balance of doubles in SaveManager and tells listeners once it has changed. Spending goes
 * through the shared Balance, while earning does its own sum because of the limit.
 */
namespace Brelvo.Game.Core.Wallets;

/// <summary>What the clicker earns. Its numbers grow beyond all whole ones.</summary>
public static class CouponsWallet
{
    public const double Limit = 1.1e39;

    /// <summary>Where it came from or went, and how much.</summary>
    public static readonly GameEvent<string, double> OnEarnCoupons = new(), OnSpendCoupons = new();
    public static readonly GameEvent OnCouponsValueChanged = new();

    public static double GetCoupons() => SaveManager.COUPONS;
    public static double GetCouponsForAllTime() => SaveManager.COUPONS_ALL_TIME;
    public static bool IsEnoughCoupons(double value) => SaveManager.COUPONS >= value;

    public static void EarnCoupons(string earnFrom, double value, bool playSound)
    {
        // Only the balance is capped: 1e39 plus 2e38 ends at 1.1e39, while the all-time sum and
        // the event get the full 2e38.
        SaveManager.COUPONS = Math.Min(SaveManager.COUPONS + value, Limit);
        SaveManager.COUPONS_ALL_TIME += value;
        OnEarnCoupons.Raise(earnFrom, value);
        OnCouponsValueChanged.Raise();
        if (playSound) Sounds.Play("Add currency");
    }

    public static void SpendCoupons(string itemName, double value)
    {
        if (value == 0) return;
        // Negative values and NaN are refused as well, and then no event is raised.
        if (!Balance.Take(ref SaveManager.COUPONS, value)) { Log.Info("Not enough Coupons in Wallet!"); return; }
        OnSpendCoupons.Raise(itemName, value);
        OnCouponsValueChanged.Raise();
    }
}
