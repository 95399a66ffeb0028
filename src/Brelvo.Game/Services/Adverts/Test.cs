using System.Collections;
using System.Globalization;

namespace Brelvo.Game.Services.Adverts;

/// <summary>
/// A simpler way to adverts that come by themselves: one after every second lost attempt. No scene holds it. A build that wants it puts it into
/// the level in place of <see cref="InterstitialAdsController"/>, has the first one fetched, and calls <see cref="TryAgainHandle"/> at each new try.
/// </summary>
public sealed class Test : Component
{
    const int _losesForShow = 2;
    const float _impressionDelay = 2.5f;

    public static readonly GameEvent OnInterstitialAdClosed = new();

    readonly InterstitialTimerCanvasUI _interstitialTimer = new();
    float _interstitialShowingDelay = 90, _firstPlayWithoutAdsDelay = 300, _currentTimeInterstitialShowing;
    bool _needToPassTutorialForShowInterstitials = true, _isLoaded;
    int _loseCount;
    string _timeOpenId = "";
    Routine? _loading, _countdown;

    protected override void OnAwake() => Object.Add(_interstitialTimer);
    protected override void OnUpdate() => _currentTimeInterstitialShowing += Clock.Delta;

    public void ResetInterstitialTimer() => _currentTimeInterstitialShowing = 0;
    /// <summary>Names the last one.</summary>
    public string GetTimeOpenID() => _timeOpenId;

    public void TryAgainHandle()
    {
        if (++_loseCount < _losesForShow) return;
        ShowInterstitial();
        _loseCount = 0;
    }

    /// <summary>The way back led to this page of the menu: the first one brings an advert.</summary>
    public void CheckShowInterstitialWhenMenuPanelOpen(string panel)
    {
        if (panel == MenuWindowsLoader.InstanceOrNone?.Pages.Children[0].Name) ShowInterstitial();
    }

    public void ShowInterstitial()
    {
        if (RemoteConfigController.IsFetched)
        {
            _interstitialShowingDelay = RemoteConfigController.SecondsBetweenAds;
            _firstPlayWithoutAdsDelay = RemoteConfigController.SecondsBeforeFirstAds;
            _needToPassTutorialForShowInterstitials = RemoteConfigController.NeedPassTutorialForAds;
        }
        if (_countdown is not { IsOver: false }) _countdown = Run(CountDown());
    }

    IEnumerator CountDown()
    {
        if (!CanShowYandexInterstitial()) yield break;
        _timeOpenId = Clock.Local.ToString(CultureInfo.InvariantCulture);
        yield return _interstitialTimer.CountDown(_impressionDelay);
        ResetInterstitialTimer();
        new TestAd("ads.between", "ads.skip") { OnDismissed = () => Run(Close()) }.Show();
        yield return Wait.EndOfFrame;
        _interstitialTimer.Hide();
    }

    public bool CanShowYandexInterstitial() =>
        (DebugParameters.GetAdsDebug() || SaveManager.TIME_LEFT >= _firstPlayWithoutAdsDelay && !SaveManager.IS_NO_ADS_BOUGHT)
        && (!_needToPassTutorialForShowInterstitials || SaveManager.ANY_GAMEPLAY_TUTORIAL_IS_COMPLETED)
        && _isLoaded && _currentTimeInterstitialShowing >= _interstitialShowingDelay;

    IEnumerator Close()
    {
        yield return Wait.EndOfFrame;
        RequestYandex();
        OnInterstitialAdClosed.Raise();
        OnInterstitialAdClosed.Clear(); // told once
    }

    public void RequestYandex()
    {
        if (!AdsManager.MayRequest) return;
        _isLoaded = false;
        _loading?.Stop();
        _loading = Run(Load());
    }

    IEnumerator Load()
    {
        yield return TestAd.Loading;
        if (TestAd.Fault is { } fault) Log.Warning($"HandleFailedToReceiveAd event received with message: {fault}");
        else _isLoaded = true;
    }
}
