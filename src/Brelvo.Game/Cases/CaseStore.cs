using Brelvo.Game.Services.Adverts;

namespace Brelvo.Game.Cases;

/// <summary>Sells cases: for coins, for likes, and once an hour one for an advert.</summary>
public static class CaseStore
{
    public static readonly GameEvent OnBuyCase = new();
    /// <summary>An advert is wanted for the free case.</summary>
    public static readonly GameEvent OnBuyForAdsCase = new();
    /// <summary>The player has too little of its currency.</summary>
    public static readonly GameEvent OnBuyCaseFailed = new();

    /// <summary>A reel rolls; nobody leaves before it stands still.</summary>
    public static bool IsScrollingCase { get; set; }

    /// <summary>The one in the case window.</summary>
    public static CaseInfo? CurrentCaseInfo { get; private set; }

    /// <summary>Brings it before the player. While a reel rolls, that case stays.</summary>
    public static void OpenCaseWindow(CaseInfo caseInfo)
    {
        if (!IsScrollingCase) CurrentCaseInfo = caseInfo;
        SoundPlayer.InstanceOrNone?.PlayBtOpenWindow();
        MenuEventsManager.OpenCaseWindow(CurrentCaseInfo!);
        // Whoever has one may open it.
        if (NeedsPass(CurrentCaseInfo!) && !CaseInventory.ContainsInInventory(CurrentCaseInfo!.ID)) MenuEventsManager.PremiumNeed();
    }

    public static bool NeedsPass(CaseInfo caseInfo) => caseInfo.CaseTypeValue == CaseInfo.CaseType.Premium && DebugParameters.NeedsPass;

    /// <summary>Seconds until the next free case.</summary>
    public static double FreeCaseIn(DateTime now)
    {
        if (DebugParameters.GetAdsDebug()) return 0;
        // A last one in the future comes from a clock that was ahead once: nobody waits until then.
        if (SaveManager.LAST_OPEN_FREE_CASE > now) SaveManager.LAST_OPEN_FREE_CASE = now;
        return Math.Max(CaseTuning.All.FreeCaseHours * 3600 - (now - SaveManager.LAST_OPEN_FREE_CASE).TotalSeconds, 0);
    }

    /// <summary>Whether the player may have it now, if he can pay.</summary>
    public static bool IsOffered(CaseInfo caseInfo, DateTime now) =>
        caseInfo.CanBuy() && !NeedsPass(caseInfo) && (caseInfo.CaseTypeValue != CaseInfo.CaseType.RewardedAds || FreeCaseIn(now) <= 0);

    public static void BuyCase(CaseInfo caseInfo)
    {
        if (!IsOffered(caseInfo, Clock.Utc)) return;
        if (caseInfo.CaseTypeValue == CaseInfo.CaseType.RewardedAds) BuyForRewardedAds(caseInfo);
        else if (Pay(caseInfo)) Hand(caseInfo);
        else OnBuyCaseFailed.Raise();
    }

    static bool Pay(CaseInfo caseInfo)
    {
        if (!caseInfo.IsEnoughCurrencyToBuy()) return false;
        switch (caseInfo.PriceCurrency)
        {
            case CurrencyType.SurfCoin: CurrencyWallet.SpendCurrency(caseInfo.TechName, caseInfo.Cost); return true;
            case CurrencyType.Likes: LikesWallet.Spend(caseInfo.TechName, caseInfo.Cost); return true;
            default: return false;
        }
    }

    static void Hand(CaseInfo caseInfo)
    {
        CaseInventory.AddCaseToInventory(caseInfo.ID, 1);
        OnBuyCase.Raise();
    }

    // The advert pays with the case that was asked for, whatever the player looks at meanwhile.
    static void BuyForRewardedAds(CaseInfo caseInfo)
    {
        RewardedAdsController.AddEarnRewardListener(() =>
        {
            SaveManager.LAST_OPEN_FREE_CASE = Clock.Utc;
            Hand(caseInfo);
        });
        OnBuyForAdsCase.Raise();
    }
}
