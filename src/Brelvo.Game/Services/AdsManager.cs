namespace Brelvo.Game.Services;

/// <summary>Asks for adverts, once the player has said what they may know about him. Until then there are none.</summary>
public sealed class AdsManager : MonoSingleton<AdsManager>
{
    /// <summary>An advert covers the whole screen.</summary>
    public static bool AdsOpened { get; set; }

    public required RewardedAdsController _rewardedAdsController;

    bool _isInitialized;

    protected override void Init() => Object.KeepAcrossScenes();

    protected override void OnEnable()
    {
        this.Overhear(MenuEventsManager.OnMenuLoaded, InitializeAds);
        Listen(GDPRConsentView.OnConsentDialogClosed, RequestAds); // also whenever he changes his mind
    }

    void InitializeAds()
    {
        if (_isInitialized) return;
        _isInitialized = true;
        // Whoever pays through the web page has agreed there.
        if (Purchaser.isYouKassa) (SaveSettingsValues.NEW_NPA, SaveSettingsValues.IS_CONSENTED) = (GDPRConsentView.Accepted, true);
        if (SaveSettingsValues.NEW_NPA != GDPRConsentView.NotAsked) RequestAds();
    }

    public void RequestAds() => _rewardedAdsController.RequestRewardedAd();

    /// <summary>In the background the game is silent. During an advert the volume is the advert's matter.</summary>
    protected override void OnApplicationFocus(bool focused)
    {
        if (focused) Clock.Scale = 1;
        if (!AdsOpened) Speakers.Volume = focused ? 1 : 0;
    }
}
