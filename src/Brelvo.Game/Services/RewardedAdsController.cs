using Brelvo.Game.Cases;
using Brelvo.Game.Hud.Pause;
using Brelvo.Game.Hud.Results;
using Brelvo.Game.MiniGames.Clicker;
using Brelvo.Game.MiniGames.Deposits;
using Brelvo.Game.Rewards;
using Brelvo.Game.Rewards.Adverts;
using Brelvo.Game.Rewards.Daily;
using Brelvo.Game.Rewards.Store;

namespace Brelvo.Game.Services;

/// <summary>
/// Adverts that pay for being watched. Whoever offers one says what it pays with <see cref="AddEarnRewardListener"/>, then
/// raises its own event, which stands among <see cref="Offers"/>.
/// </summary>
public sealed class RewardedAdsController : Component
{
    const float CallbackDelay = .5f, RewardedFailedTimer = 1.25f;

    static readonly GameEvent[] Offers =
    [
        GamePause.OnSkipStageWithAds,
        WinRewardsHandler.OnGetAdsReward,
        LivesForAdsController.OnLivesAddStartRewardAd,
        CaseStore.OnBuyForAdsCase,
        ClickerViewAds.OnGetRewardForAds,
        SpeedUpDepositsButton.OnSpeedUpDeposits,
        DailyRewardsView.OnRewardForAds,
        ActivityRewardsWindow.OnDailyActivityRewardAds,
        ShopOffersWindow.OnGetRewardForAds,
        AdsReward.OnOpenRewarded,
    ];

    /// <summary>An advert is being fetched; one is ready.</summary>
    public static readonly GameEvent OnRequest = new(), OnLoadedAd = new();
    /// <summary>What the next advert pays.</summary>
    public static Action? OnEarnedReward { get; private set; }

    public static bool IsLoaded { get; private set; }
    /// <summary>Whether one can be offered. The first is only fetched when the player wants it.</summary>
    public static bool CanOffer => IsLoaded || SaveSettingsValues.NEW_NPA == GDPRConsentView.NotAsked;

    readonly Canvas _canvas = new() { Order = TestAd.InFront, FollowsInterfaceSize = true };
    Toast? _rewardedAdsFailedWindow;

    /// <summary>The last one to ask is paid, once.</summary>
    public static void AddEarnRewardListener(Action reward)
    {
        if (!AdsManager.AdsOpened) OnEarnedReward = reward;
    }

    protected override void OnAwake() => Object.Add(_canvas);

    protected override void OnEnable()
    {
        foreach (var offer in Offers) Listen(offer, ShowReward);
        Listen(AdsEvents.OnRewardedAdsFailed, RewardedAdsFailed);
    }

    protected override void OnDisable() => OnEarnedReward = null;

    public void RequestRewardedAd()
    {
        if (AdsManager.AdsOpened) return;
        IsLoaded = false;
        OnRequest.Raise();
        Run(async life =>
        {
            await MainThread.RealSeconds(CallbackDelay, life);
            IsLoaded = true;
            OnLoadedAd.Raise();
        });
    }

    void ShowReward()
    {
        if (SaveSettingsValues.NEW_NPA == GDPRConsentView.NotAsked && (RemoteConfigController.AdsNetwork || !IsLoaded) && GDPRConsent.InstanceOrNone is { } consent) { Run(life => FetchFirst(consent, life)); return; }
        if (!IsLoaded || AdsManager.AdsOpened) { AdsEvents.OnRewardedAdsFailed.Raise(); return; }
        Run(async life =>
        {
            await MainThread.NextFrame(life);
            await MainThread.NextFrame(life);
            if (!IsLoaded || AdsManager.AdsOpened) return;
            (AdsManager.AdsOpened, Speakers.Volume) = (true, 0);
            var ad = new TestAd { OnRewarded = HandleRewarded };
            ad.OnClosed = () => { ad.Destroy(); HandleAdDismissed(); };
            _canvas.Add(ad);
            ad.Open();
        });
    }

    /// <summary>Before his very first advert the player says what adverts may know about him, if they know anything at all.</summary>
    async Task FetchFirst(GDPRConsent consent, CancellationToken life)
    {
        if (!RemoteConfigController.AdsNetwork) RequestRewardedAd();
        else
        {
            await consent.ShowGDPRDialog(life);
            if (SaveSettingsValues.NEW_NPA == GDPRConsentView.NotAsked) return;
        }
        await MainThread.Until(() => IsLoaded, life);
        ShowReward();
    }

    // Never within the advert's own call: whoever is paid may go on to another scene. What is offered meanwhile has its own advert.
    void HandleRewarded()
    {
        var reward = OnEarnedReward;
        OnEarnedReward = null;
        Run(async life =>
        {
            await MainThread.RealSeconds(CallbackDelay, life);
            reward?.Invoke();
        });
    }

    void HandleAdDismissed()
    {
        (AdsManager.AdsOpened, Speakers.Volume) = (false, 1);
        RequestRewardedAd();
    }

    void RewardedAdsFailed()
    {
        OnEarnedReward = null; // the next advert pays for something else
        if (_rewardedAdsFailedWindow.OrNone() != null) return;
        _rewardedAdsFailedWindow = new Toast("advert", Theme.Status.Warning, new("ads.none")) { Place = Anchor.Center };
        _rewardedAdsFailedWindow.Get<Appearing>()!.Stays = RewardedFailedTimer;
        _canvas.Add(_rewardedAdsFailedWindow);
        SoundPlayer.InstanceOrNone?.PlayBtOpenWindow();
        Run(async life =>
        {
            await MainThread.RealSeconds(RewardedFailedTimer, life);
            SoundPlayer.InstanceOrNone?.PlayBtExitWindow();
        });
    }
}
