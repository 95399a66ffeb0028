namespace Brelvo.Game.Core.Wallets;

/// <summary>The coins of the game.</summary>
public static class CurrencyWallet
{
    /// <summary>Where it came from or went, and how much.</summary>
    public static readonly GameEvent<string, long> OnEarnCurrency = new(), OnSpendCurrency = new();
    public static readonly GameEvent OnCurrencyValueChanged = new();

    public static long GetCurrency() => SaveManager.CURRENCY_LONG;
    public static bool IsEnoughMoney(long value) => SaveManager.CURRENCY_LONG >= value;

    public static void EarnCurrency(string earnFrom, long value, bool playSound)
    {
        Balance.Add(ref SaveManager.CURRENCY_LONG, value);
        // A stake that comes back was counted when it was first earned.
        if (earnFrom is not ("deposit" or "deposit_early")) SaveManager.RECEIVED_MONEY_FOR_ALL_TIME += value;
        // Saves from before the total was kept begin it with what they own.
        if (SaveManager.RECEIVED_MONEY_FOR_ALL_TIME < SaveManager.CURRENCY_LONG) SaveManager.RECEIVED_MONEY_FOR_ALL_TIME = SaveManager.CURRENCY_LONG;
        OnEarnCurrency.Raise(earnFrom, value);
        OnCurrencyValueChanged.Raise();
        if (playSound) SoundPlayer.Instance?.MetalJingle8();
    }

    public static void SpendCurrency(string itemName, long value)
    {
        if (value == 0) return;
        if (!Balance.Take(ref SaveManager.CURRENCY_LONG, value)) { Log.Error("Not enough Currency in Wallet!"); return; }
        OnSpendCurrency.Raise(itemName, value);
        OnCurrencyValueChanged.Raise();
    }
}
