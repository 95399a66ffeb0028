using Brelvo.Game.Cases;
using Brelvo.Game.Rewards.Windows;
using Brelvo.Game.Services;
using Brelvo.Game.Services.Adverts;

namespace Brelvo.Game.Rewards.Store;

/// <summary>Opens the special offers when the player wants more coins, and pays for their adverts and for sharing.</summary>
public sealed class ShopOffersWindow : Component
{
    public const int currencyRewardAds = 50000, currencyRewardSharing = 50000;

    static readonly TimeSpan BetweenAdverts = TimeSpan.FromMinutes(3);

    public static readonly GameEvent OnGetRewardForAds = new();

    Toast? _playFirst;

    protected override void OnEnable()
    {
        Listen(MenuEventsManager.OnOpenOffersWindow, OpenOffersWindow);
        Listen(CaseStore.OnBuyCaseFailed, OpenOffersWindow);
        Listen(ShareController.OnShared, () => CurrencyWallet.EarnCurrency("social_share_reward", currencyRewardSharing, true));
    }

    /// <summary>Who begins shall play first, and is told so.</summary>
    void OpenOffersWindow()
    {
        if (ConditionPassLevels.IsOpen("offers")) { MenuWindowsLoader.Open<SpecialOffersWindowView>(); return; }
        _playFirst.OrNone()?.Destroy();
        MenuWindowsLoader.Instance!._menuCanvas.Add(_playFirst = new Toast("info", Theme.Status.Warning, new("shop.play_first")) { Place = Anchor.Center });
    }

    /// <summary>Until the next advert. A last one in the future comes from a clock that was ahead once.</summary>
    public static TimeSpan AdvertWait =>
        SaveManager.LAST_TIME_GOT_REWARD_ADS + BetweenAdverts - Clock.Utc is var wait && wait > TimeSpan.Zero && wait <= BetweenAdverts
            ? wait
            : TimeSpan.Zero;

    public static bool CanWatch => AdvertWait == TimeSpan.Zero && AuthorizationCheck.isConnectedToInternet || DebugParameters.GetAdsDebug();

    public static void StartWatchRewardAd()
    {
        RewardedAdsController.AddEarnRewardListener(EarnedRewardHandle);
        OnGetRewardForAds.Raise();
    }

    static void EarnedRewardHandle()
    {
        SaveManager.LAST_TIME_GOT_REWARD_ADS = Clock.Utc.AddSeconds(-1);
        CurrencyWallet.EarnCurrency("ads_reward", currencyRewardAds, false);
        SaveManager.SaveAllDatas();
    }
}
