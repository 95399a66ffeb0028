/*
 * Settles store and purchase rules once at start, then looks at premium ownership when the save is
 * loaded and again when the pass is bought.
 */
namespace Brelvo.Game.Services;

/// <summary>Hides what has no place in this store, or nothing left to offer.</summary>
public sealed class DisableObjectDependsOfAppMarket : Component
{
    public List<DebugParameters.AppsMarket> _appsMarkets = [];
    public bool _disableIfPurchasesNotAvailable, _disableIfYouKassaEnabled, _disableIfBoughtPremium;

    protected override void OnStart()
    {
        Object.SetActive(!_appsMarkets.Contains(DebugParameters.GetCurrentAppMarket()));
        // Without the ActiveSelf test, available purchases would show again what the store list
        // has just hidden.
        if (Object.ActiveSelf && _disableIfPurchasesNotAvailable) Object.SetActive(DebugParameters.PurchasesIsAvailable() || SaveManager.IS_PREMIUM_BOUGHT);
        if (Object.ActiveSelf && _disableIfYouKassaEnabled && Purchaser.isYouKassa) Object.SetActive(false);
        SaveManager.WhenLoaded(this, UpdateView);
        Listen(Purchaser.OnBuyPremiumPass, UpdateView);
    }

    /// <summary>
    /// It only ever hides, so a repeated call changes nothing.
    /// </summary>
    void UpdateView()
    {
        if (Object.ActiveSelf && _disableIfBoughtPremium && SaveManager.IS_PREMIUM_BOUGHT) Object.SetActive(false);
    }
}
