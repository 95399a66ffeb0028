using Brelvo.Game.Level;

namespace Brelvo.Game.Services;

/// <summary>Asks for the first adverts, once the player has said what they may know about him. Until then there are none.</summary>
public sealed class AdsManager : MonoSingleton<AdsManager>
{
    /// <summary>An advert covers the whole screen.</summary>
    public static bool AdsOpened { get; set; }

    public required RewardedAdsController _rewardedAdsController;

    bool _isInitialized;

    protected override void Init() => Object.KeepAcrossScenes();

    protected override void OnEnable() => this.Overhear(MenuEventsManager.OnMenuLoaded, InitializeAds);

    void InitializeAds()
    {
        if (_isInitialized) return;
        _isInitialized = true;
        Run(InitializeWithDelay);
    }

    async Task InitializeWithDelay(CancellationToken life)
    {
        // Whoever pays through the web page has agreed there.
        if (Purchaser.isYouKassa) (SaveSettingsValues.NEW_NPA, SaveSettingsValues.IS_CONSENTED) = (GDPRConsentView.Accepted, true);
        if (SaveSettingsValues.NEW_NPA == GDPRConsentView.NotAsked)
        {
            await MainThread.Seconds(RemoteConfigController.SecondsBeforeConsent, life);
            await MainThread.Until(() => !IsBusy, life);
        }
        if (SaveSettingsValues.NEW_NPA != GDPRConsentView.NotAsked) { RequestAds(); return; }
        Listen(GDPRConsentView.OnConsentDialogClosed, RequestAds); // also whenever he changes his mind
        if (GDPRConsent.Instance is { } consent) await consent.ShowGDPRDialog(life);
    }

    // One question at a time, and none during a level.
    static bool IsBusy => SceneLoader.InstanceOrNone is { IsLoadingScene: true } || GameController.IsGameScene || Canvases.Front() is Window;

    public void RequestAds() => _rewardedAdsController.RequestRewardedAd();

    /// <summary>In the background the game is silent. During an advert the volume is the advert's matter.</summary>
    protected override void OnApplicationFocus(bool focused)
    {
        if (focused) Clock.Scale = 1;
        if (!AdsOpened) Speakers.Volume = focused ? 1 : 0;
    }
}
