using Brelvo.Game.Level;

namespace Brelvo.Game.Services.Adverts;

/// <summary>
/// Starts the adverts of a network: asks the player once, in a quiet moment, what they may know about him, and has them fetched as soon as he
/// has answered. While data/remote-config.jsonc names no network, none comes by itself and nobody is asked.
/// </summary>
public sealed class AdsManager : MonoSingleton<AdsManager>
{
    /// <summary>An advert covers the whole screen. It brings its own sound.</summary>
    public static bool AdsOpened { get; set { field = value; UpdateVolume(); } }

    /// <summary>Nothing is fetched before the player has answered.</summary>
    public static bool MayRequest => RemoteConfigController.AdsNetwork && HasAnswered;
    static bool HasAnswered => SaveSettingsValues.NEW_NPA != GDPRConsentView.NotAsked;

    public required RewardedAdsController _rewardedAdsController;
    public required InterstitialAdsController _interstitialAdsController;
    public required StickyBannerAdsController _stickyBannerAdsController;

    bool _isInitialized;

    protected override void Init() => Object.KeepAcrossScenes();

    protected override void OnEnable()
    {
        this.Overhear(MenuEventsManager.OnMenuLoaded, InitializeAds);
        Listen(GDPRConsentView.OnConsentDialogClosed, RequestAds); // also whenever he changes his mind
    }

    void InitializeAds()
    {
        if (_isInitialized || !RemoteConfigController.AdsNetwork) return;
        _isInitialized = true;
        DebugLog.Write($"is consent: {SaveSettingsValues.IS_CONSENTED}, npa: {SaveSettingsValues.NEW_NPA}");
        if (HasAnswered) RequestAds(); else Run(AskForConsent);
    }

    // He may answer in the settings before he is asked.
    static async Task AskForConsent(CancellationToken life)
    {
        double earliest = Clock.RealNow + RemoteConfigController.SecondsBeforeConsent;
        while (!HasAnswered)
        {
            await MainThread.Until(() => HasAnswered || Clock.RealNow >= earliest && IsCalm, life);
            if (!HasAnswered) await GDPRConsent.Instance!.ShowGDPRDialog(life);
        }
    }

    /// <summary>He looks at the menu's first page, and at nothing else.</summary>
    static bool IsCalm => !Play.IsLoading && !SceneLoader.IsCovered && !AdsOpened && MenuWindowsLoader.InstanceOrNone is { IsAtHome: true };

    public void RequestAds()
    {
        TestAd.IsPersonal = SaveSettingsValues.IS_CONSENTED;
        _rewardedAdsController.RequestYandexRewardedAd();
        _interstitialAdsController.RequestYandex();
        _stickyBannerAdsController.Request();
    }

    protected override void OnApplicationFocus(bool focused)
    {
        DebugLog.Write($"Focus: {focused}");
        UpdateVolume();
    }

    // In the background the game is silent too.
    static void UpdateVolume() => Speakers.Volume = Application.HasFocus && !AdsOpened ? 1 : 0;
}
