/*
 * Checks on each return to the menu whether an advert may come, and if so offers Show to the
 * menu's windows. Show marks adverts as open and mutes the speakers; closing the advert undoes
 * both, and OnInterstitialAdClosed follows after a short delay. The spacing between adverts is
 * counted from _lastShown, which a premium purchase also moves to now.
 */
using Brelvo.Game.Rewards.Store;

namespace Brelvo.Game.Services;

/// <summary>Adverts that come by themselves: seldom, never in a run, and only when the player comes back to the menu. <see cref="TestAd"/> stands in for them.</summary>
public sealed class InterstitialAdsController : MonoSingleton<InterstitialAdsController>
{
    const float ClosedDelay = .5f;

    public static readonly GameEvent OnInterstitialAdClosed = new();
    /// <summary>Names the last one.</summary>
    public static string timeOpenId { get; private set; } = "";

    readonly Canvas _canvas = new() { Order = TestAd.InFront, FollowsInterfaceSize = true };
    double _lastShown;

    protected override void Init()
    {
        Object.Add(_canvas);
        Listen(PremiumPass.OnPremiumBuy, () => _lastShown = Clock.RealNow);
        this.Overhear(MenuEventsManager.OnMenuLoaded, () => { if (CanShow()) MenuWindowsLoader.Offer(Show, asks: true); });
    }

    bool CanShow()
    {
        if (AdsManager.AdsOpened || SaveSettingsValues.NEW_NPA == GDPRConsentView.NotAsked || DebugParameters.GetInterstitialAdsDisabledDebug()) return false;
        if (RemoteConfigController.NeedPassTutorialForAds && !SaveManager.ANY_GAMEPLAY_TUTORIAL_IS_COMPLETED) return false;
        // Debug adverts skip the purchase, connection and time conditions below, but not the
        // refusals above.
        if (DebugParameters.GetAdsDebug()) return true;
        // A no-ads purchase blocks adverts only while ENABLE_ADS is off. Both times are minimums:
        // with 180 seconds between adverts, one shown at 1000 lets the next come from 1180.
        return (!SaveManager.IS_NO_ADS_BOUGHT || SaveSettingsValues.ENABLE_ADS) && AuthorizationCheck.isConnectedToInternet
            && SaveManager.CURRENT_SESSION_TIME_LEFT >= RemoteConfigController.SecondsBeforeFirstAds && Clock.RealNow - _lastShown >= RemoteConfigController.SecondsBetweenAds;
    }

    public void Show()
    {
        (timeOpenId, _lastShown) = (Clock.Local.Ticks.ToString(), Clock.RealNow);
        (AdsManager.AdsOpened, Speakers.Volume) = (true, 0);
        var ad = new TestAd("ads.between", "ads.skip");
        ad.OnClosed = () =>
        {
            ad.Destroy();
            (AdsManager.AdsOpened, Speakers.Volume) = (false, 1);
            Run(async life =>
            {
                await MainThread.RealSeconds(ClosedDelay, life);
                OnInterstitialAdClosed.Raise();
            });
        };
        _canvas.Add(ad);
        ad.Open();
    }
}
