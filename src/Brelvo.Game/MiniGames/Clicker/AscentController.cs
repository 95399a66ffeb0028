namespace Brelvo.Game.MiniGames.Clicker;

/// <summary>
/// An ascent banks the run's levels and ends the run. Until the next one begins the player is between two runs, also after a new start of
/// the program.
/// </summary>
public static class AscentController
{
    /// <summary>Without a level gained there is nothing to ascend with.</summary>
    public static void Ascent()
    {
        long levels = SaveManager.ASCENT_CURRENT_LEVELS;
        if (levels <= 0) return;
        SaveManager.IS_ASCENT_PROCESS = true;
        Balance.Add(ref SaveManager.ASCENT_STORE_LEVELS, levels);
        Balance.Add(ref SaveManager.ASCENT_ALL_TIME_STORE_LEVELS, levels);
        SaveManager.ASCENT_CURRENT_LEVELS = 0;
        SaveManager.CLICKER_UPGRADES_BOUGHT.Clear();
        CouponsWallet.SpendCoupons("ascent", SaveManager.COUPONS);
        MenuEventsManager.Ascent();
        TellUpgrades();
    }

    public static void StartNewGame()
    {
        if (!SaveManager.IS_ASCENT_PROCESS) return;
        SaveManager.IS_ASCENT_PROCESS = false;
        MenuEventsManager.NewAscent();
        if (StartCapital > 0) CouponsWallet.EarnCoupons("start_capital", StartCapital, true);
        TellUpgrades();
    }

    /// <summary>Coupons that the next run begins with.</summary>
    public static float StartCapital
    {
        get { var upgrade = AscentUpgrade.Of(AscentEffect.StartCapital); return upgrade.Value(upgrade.GetLevel()); }
    }

    static void TellUpgrades()
    {
        MenuEventsManager.UpdateClickerUpgrades(ClickerData.All.Upgrades);
        MenuEventsManager.UpdateAscentUpgrades(ClickerData.All.AscentUpgrades);
    }
}
