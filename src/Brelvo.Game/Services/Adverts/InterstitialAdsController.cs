using System.Collections;
using System.Globalization;
using Brelvo.Game.Level;
using Brelvo.Game.Rewards.Store;

namespace Brelvo.Game.Services.Adverts;

/// <summary>
/// Adverts that come by themselves: at the end of a level, on the way into one and back, at a new try. Each such moment asks here, and few get
/// one: the player has played long enough, the last one is long ago, and he didn't buy them off.
/// </summary>
public sealed class InterstitialAdsController : MonoSingleton<InterstitialAdsController>
{
    const int MostRetries = 4;
    /// <summary>Seconds: until the game hears that one was closed, and how much longer a failed one waits than the next would.</summary>
    const float ClosedDelay = .5f, RetryDelay = 30;

    public static readonly GameEvent OnInterstitialAdClosed = new();
    /// <summary>Names the last one.</summary>
    public static string timeOpenId { get; private set; } = "";

    readonly InterstitialTimerCanvasUI _interstitialTimer = new();
    float _interstitialShowingDelay = 90, _startPlayWithoutAdsDelay = 300, _currentTimeInterstitialShowing;
    bool _needToPassTutorialForShowInterstitials = true, _isLoaded, _isDisplayingInterstitial;
    int maxLoadFailedCount = MostRetries;
    Routine? _loading, _countdown;

    protected override void Init() => Object.Add(_interstitialTimer);

    protected override void OnEnable()
    {
        Listen(PremiumPass.OnPremiumBuy, ResetInterstitialTimer);
        this.Overhear(WindowManager.OnOpenPreviousPanel, CheckShowInterstitialWhenMenuPanelOpen);
        this.Overhear(SceneLoader.OnLoadMenu, Show);
        this.Overhear(MenuEventsManager.OnStartLevel, ShowInterstitial);
        this.Overhear(GameEventsManager.OnTryAgain, () => { if (RemoteConfigController.AdsAfterTryAgain) Show(); });
        this.Overhear(GameEventsManager.OnFirstSecretCollected, _ => { if (RemoteConfigController.AdsAfterCollectSecret) Show(); });
    }

    protected override void OnUpdate() => _currentTimeInterstitialShowing += Clock.Delta;

    /// <summary>The next one waits its full time again.</summary>
    public void ResetInterstitialTimer() => _currentTimeInterstitialShowing = 0;

    /// <summary>Who is through with a race still waits for the others.</summary>
    void CompleteLevelShow() { if (Play.Race is not { RemainingTime: > .5f }) ShowInterstitial(); }

    void CheckShowInterstitialWhenMenuPanelOpen(string panel)
    {
        if (RemoteConfigController.AdsAfterBackButtonInMenu && MenuWindowsLoader.InstanceOrNone is { } menu && panel != menu.Pages.Children[0].Name)
            ShowInterstitial();
    }

    /// <summary>Shows one after a warning, if it is time.</summary>
    public void ShowInterstitial()
    {
        if (RemoteConfigController.IsFetched)
        {
            _interstitialShowingDelay = RemoteConfigController.SecondsBetweenAds;
            _startPlayWithoutAdsDelay = RemoteConfigController.SecondsBeforeFirstAds;
            _needToPassTutorialForShowInterstitials = RemoteConfigController.NeedPassTutorialForAds;
        }
        if (AdvertData.All.Warning <= 0) Show();
        else if (_countdown is not { IsOver: false }) _countdown = Run(CountDown());
    }

    IEnumerator CountDown()
    {
        bool can = CanShowYandexInterstitial();
        DebugLog.Write($"CanShowYandexInterstitial(): {can}");
        if (!can) yield break;
        yield return _interstitialTimer.CountDown(AdvertData.All.Warning);
        Show();
        yield return Wait.EndOfFrame;
        _interstitialTimer.Hide();
    }

    /// <summary>Whether it is time for one. When none was to be had, this also tries again.</summary>
    public bool CanShowYandexInterstitial()
    {
        DebugLog.Write($"yandex interstitial isLoaded: {_isLoaded}");
        if (!_isLoaded)
        {
            if (_currentTimeInterstitialShowing > _interstitialShowingDelay) RequestYandex();
            return false;
        }
        if (DebugParameters.GetInterstitialAdsDisabledDebug()) return false;
        bool isBoughtOff = SaveManager.IS_NO_ADS_BOUGHT && !SaveSettingsValues.ENABLE_ADS;
        if (!DebugParameters.GetAdsDebug() && (isBoughtOff || SaveManager.CURRENT_SESSION_TIME_LEFT < _startPlayWithoutAdsDelay)) return false;
        return (!_needToPassTutorialForShowInterstitials || SaveManager.ANY_GAMEPLAY_TUTORIAL_IS_COMPLETED)
            && _currentTimeInterstitialShowing >= _interstitialShowingDelay && !AdsManager.AdsOpened
            && (RemoteConfigController.MultiplayerAdsEnabled || Play.Race == null);
    }

    void Show()
    {
        if (!CanShowYandexInterstitial()) return;
        timeOpenId = Clock.Local.Ticks.ToString(CultureInfo.InvariantCulture);
        ResetInterstitialTimer();
        DebugLog.Write("Show Interstitial");
        var ad = new TestAd("ads.between", "ads.skip") { OnDismissed = Closed };
        if (!ad.Show()) Closed();
        else AdsManager.AdsOpened = _isDisplayingInterstitial = true;
    }

    void Closed()
    {
        AdsManager.AdsOpened = _isDisplayingInterstitial = false;
        Run(async life =>
        {
            await MainThread.RealSeconds(ClosedDelay, life);
            RequestYandex();
            OnInterstitialAdClosed.Raise();
        });
    }

    public void RequestYandex()
    {
        if (_isDisplayingInterstitial || !AdsManager.MayRequest) return;
        _isLoaded = false;
        _loading?.Stop(); // it may still wait after a failure
        _loading = Run(Load());
    }

    IEnumerator Load()
    {
        yield return TestAd.Loading;
        while (TestAd.Fault is { } fault)
        {
            Log.Warning($"HandleFailedToReceiveAd event received with message: {fault}");
            yield return Wait.RealSeconds(_interstitialShowingDelay + RetryDelay);
            if (maxLoadFailedCount <= 0) yield break;
            maxLoadFailedCount--;
            yield return TestAd.Loading;
        }
        DebugLog.Write("interstitial loaded");
        (_isLoaded, maxLoadFailedCount) = (true, MostRetries);
    }

    /// <summary>Sits in the level: its end is told to nobody beyond it.</summary>
    public sealed class AtLevelEnd : Component
    {
        protected override void OnEnable() => this.Overhear(GameEventsManager.OnLevelComplete, () => InstanceOrNone?.CompleteLevelShow());
    }
}
