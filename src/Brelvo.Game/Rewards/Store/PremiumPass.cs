using Brelvo.Game.Rewards.Windows;
using Brelvo.Game.Services;

namespace Brelvo.Game.Rewards.Store;

/// <summary>Opens the window of the premium pass: when something asks for the pass, and by itself as often as the publisher says.</summary>
public sealed class PremiumPass : Component
{
    public static readonly GameEvent OnPremiumWindowActivate = new(), OnPremiumBuy = new();

    /// <summary>Whether windows speak of the pass: there is a store, and the player has none yet but has played enough to want one.</summary>
    public static bool IsOffered => !SaveManager.IS_PREMIUM_BOUGHT && DebugParameters.PurchasesIsAvailable() && MenuGrowth.IsThere("premium pass");

    static int _showWindowCount; // visits of the menu since it was open

    protected override void OnEnable()
    {
        Listen(Purchaser.OnBuyPremiumPass, OnPremiumBuy.Raise);
        Listen(MenuEventsManager.OnPremiumNeed, ActivateOfferWindow);
    }

    /// <summary>Once in each menu, as soon as the publisher's values are there.</summary>
    public void Initialize()
    {
        if (RemoteConfigController.IsFetched) CountVisit();
        else Listen(RemoteConfigController.OnFetched, CountVisit);
    }

    void CountVisit()
    {
        if (!DebugParameters.PurchasesIsAvailable() || SaveManager.IS_PREMIUM_BOUGHT
            || SaveManager.COMPLETED_LEVELS.Count < RemoteConfigController.VipCompletedLevelsCountForShow)
            return;
        if (_showWindowCount >= RemoteConfigController.VipReturnsInMenuForShowWindow)
            MenuWindowsLoader.Offer(() => { ActivateOfferWindow(); _showWindowCount++; }, asks: true); // this visit is the first of the next ones
        _showWindowCount++;
    }

    public void ActivateOfferWindow()
    {
        if (!DebugParameters.PurchasesIsAvailable()) return;
        _showWindowCount = 0;
        MenuWindowsLoader.Open<PremiumPassWindowView>();
        OnPremiumWindowActivate.Raise();
    }
}
