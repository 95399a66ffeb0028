namespace Brelvo.Game.Rewards;

/// <summary>An endless run that was cut off is paid at the next start.</summary>
sealed class EndlessRunSaves : ISaveReader
{
    public void Read() => Pay();

    /// <summary>What the save knows of a run that never came to its end.</summary>
    public static void Pay()
    {
        int pay = SaveManager.ENDLESS_RUN_PAY;
        Balance.Add(ref SaveManager.PIGGY_BANK_VALUE, SaveManager.ENDLESS_RUN_SAVINGS);
        SaveManager.ENDLESS_RUN_PAY = SaveManager.ENDLESS_RUN_SAVINGS = 0;
        if (pay > 0) CurrencyWallet.EarnCurrency(WinRewards.EarnFrom, pay, playSound: false);
    }
}
