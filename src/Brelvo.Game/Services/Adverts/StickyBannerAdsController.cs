using System.Collections;
using Brelvo.Game.Rewards.Adverts;

namespace Brelvo.Game.Services.Adverts;

/// <summary>A banner at the bottom of the menu. It looks anew every few seconds whether there is a place for it.</summary>
public sealed class StickyBannerAdsController : Component
{
    const float SecondsBetweenLooks = 5, CallbackDelay = .5f;

    TestBanner? _currentBanner;
    bool _isLoaded, _isShow, _isPlaying;
    Routine? _loading, _refresh;

    protected override void OnEnable()
    {
        Listen(WindowManager.OnOpenPanel, _ => UpdateBanner());
        Listen(WindowManager.OnOpenPreviousPanel, _ => UpdateBanner());
        Listen(SceneLoader.OnLevelStart, _ => { _isPlaying = true; UpdateBanner(); });
        Listen(SceneLoader.OnLoadMenu, () => { _isPlaying = false; UpdateBanner(); });
        Listen(AdsReward.OnShowRewardedWindow, UpdateBanner);
    }

    /// <summary>Fetches another one, which takes the place of the last.</summary>
    public void Request()
    {
        if (!AdsManager.MayRequest) return;
        _currentBanner?.Destroy();
        Object.Add(_currentBanner = new TestBanner());
        _isLoaded = false;
        _loading?.Stop();
        _loading = Run(Load());
        _refresh ??= Run(Refresh());
    }

    IEnumerator Load()
    {
        yield return TestAd.Loading;
        if (TestAd.Fault is { } fault) { Log.Warning($"AdFailedToLoad event received with message: {fault}"); yield break; }
        DebugLog.Write("AdLoaded event received");
        _isLoaded = true;
        yield return Wait.RealSeconds(CallbackDelay);
        UpdateBanner();
    }

    // Only the time in which it is seen counts. One that never came is fetched again after the same time.
    IEnumerator Refresh()
    {
        for (float shown = 0; ;)
        {
            yield return Wait.RealSeconds(SecondsBetweenLooks);
            UpdateBanner();
            if (shown > AdvertData.All.BannerSeconds) { shown = 0; Request(); }
            if (_isShow || !_isLoaded) shown += SecondsBetweenLooks;
        }
    }

    static bool CheckShowPossibilityInCurrentWindow() =>
        MenuWindowsLoader.InstanceOrNone is not { } menu || !AdvertData.All.PagesWithoutBanner.Contains(menu.Pages.CurrentName);

    bool CanShow() =>
        _isLoaded && !_isPlaying && RemoteConfigController.ShowBottomBanner && !SaveManager.IS_NO_ADS_BOUGHT && !AdsRewardView.IsDisplayed
        && CheckShowPossibilityInCurrentWindow();

    static bool KnowsGame => SaveManager.ANY_GAMEPLAY_TUTORIAL_IS_COMPLETED || !RemoteConfigController.NeedPassTutorialForAds;

    void UpdateBanner()
    {
        if (_currentBanner == null) return;
        _isShow = CanShow() && (KnowsGame || DebugParameters.GetAdsDebug());
        _currentBanner.SetActive(_isShow);
    }
}
