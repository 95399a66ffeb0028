/*
 * Earns and spends two ascent balances whose numbers lie in SaveManager's static fields. Each
 * change alters the field first and raises the events after it, so a listener that asks for the
 * balance gets the new one.
 */
namespace Brelvo.Game.Core.Wallets;

/// <summary>
/// Levels of the clicker's ascent. Those gained are counted apart; the ascent itself makes them spendable.
/// </summary>
public static class AscentLevelsWallet
{
    /// <summary>Where it came from or went, and how much.</summary>
    public static readonly GameEvent<string, long> OnEarnAscentLevels = new(), OnSpendAscentLevels = new();
    public static readonly GameEvent OnAscentLevelsValueChanged = new();

    public static long GetAscentCurrentLevels() => SaveManager.ASCENT_CURRENT_LEVELS;
    public static long GetAscentStoreLevels() => SaveManager.ASCENT_STORE_LEVELS;
    public static long GetAscentLevelsForAllTime() => SaveManager.ASCENT_ALL_TIME_STORE_LEVELS;
    public static bool IsEnoughAscentLevels(long value) => SaveManager.ASCENT_STORE_LEVELS >= value;

    public static void EarnAscentLevels(string earnFrom, long value) => Earn(ref SaveManager.ASCENT_CURRENT_LEVELS, earnFrom, value);
    public static void EarnStoreAscentLevels(string earnFrom, long value) => Earn(ref SaveManager.ASCENT_STORE_LEVELS, earnFrom, value);

    /// <summary>
    /// Both kinds of level come through here and raise the same event, so a listener can tell them
    /// apart only by earnFrom. The sum stops at the largest long, but the event still carries the
    /// full value.
    /// </summary>
    static void Earn(ref long levels, string earnFrom, long value)
    {
        Balance.Add(ref levels, value);
        OnEarnAscentLevels.Raise(earnFrom, value);
        OnAscentLevelsValueChanged.Raise();
    }

    public static void SpendAscentLevels(string itemName, long value)
    {
        if (value == 0) return;
        // Take also refuses a negative value. With 5 store levels, spending 7 leaves 5 and raises
        // no event.
        if (!Balance.Take(ref SaveManager.ASCENT_STORE_LEVELS, value)) { Log.Info("Not enough Ascent levels in Wallet!"); return; }
        OnSpendAscentLevels.Raise(itemName, value);
        OnAscentLevelsValueChanged.Raise();
    }
}
