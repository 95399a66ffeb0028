/*
 * Fetches and shows the adverts that pay a reward, and pays it. An offer first stores its reward
 * with AddEarnRewardListener and then raises its event, which leads to ShowReward. The advert
 * calls HandleRewarded if it was watched to the end, then HandleAdDismissed, which fetches the
 * next one. AdsManager.AdsOpened is shared with InterstitialAdsController, so neither opens an
 * advert over the other's.
 */
using System.Collections;
using Brelvo.Game.Cases;
using Brelvo.Game.Hud.Pause;
using Brelvo.Game.Hud.Results;
using Brelvo.Game.MiniGames.Clicker;
using Brelvo.Game.MiniGames.Deposits;
using Brelvo.Game.Rewards;
using Brelvo.Game.Rewards.Adverts;
using Brelvo.Game.Rewards.Daily;
using Brelvo.Game.Rewards.Store;

namespace Brelvo.Game.Services.Adverts;

/// <summary>
/// Adverts that pay for being watched. Whoever offers one says what it pays with <see cref="AddEarnRewardListener"/>, then
/// raises its own event, which stands among <see cref="Offers"/>.
/// </summary>
public sealed class RewardedAdsController : Component
{
    const float CallbackDelay = .5f, RewardedFailedTimer = 1.25f;

    /// <summary>
    /// OnEnable ties each of these to ShowReward. A new offer has to be added here, or raising its
    /// event brings no advert from this class.
    /// </summary>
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

    /// <summary>One can be shown. Without a network nothing has to be fetched.</summary>
    public static bool IsLoaded { get => field || !RemoteConfigController.AdsNetwork; private set; }

    readonly Canvas _canvas = new() { Order = TestAd.InFront, FollowsInterfaceSize = true };
    int _maxAmountFailedRequests = 3; // while the program runs
    bool _isDisplayed;
    Routine? _loading;
    Toast? _rewardedAdsFailedWindow;

    /// <summary>The last one to ask is paid, once.</summary>
    public static void AddEarnRewardListener(Action reward)
    {
        // While an advert is open the stored reward stays as it is, so a late offer can't change
        // what the running one pays.
        if (!AdsManager.AdsOpened) OnEarnedReward = reward;
    }

    protected override void OnAwake() => Object.Add(_canvas);

    protected override void OnEnable()
    {
        foreach (var offer in Offers) Listen(offer, ShowReward);
        Listen(AdsEvents.OnRewardedAdsFailed, RewardedAdsFailed);
    }

    /// <summary>
    /// The reward is static and would outlive this component, together with whatever its action
    /// holds on to.
    /// </summary>
    protected override void OnDisable() => OnEarnedReward = null;

    public void RequestYandexRewardedAd()
    {
        if (_isDisplayed || !AdsManager.MayRequest) return;
        IsLoaded = false;
        // An earlier fetch may still be waiting between retries; left running, it could set
        // IsLoaded and raise OnLoadedAd beside the new one.
        _loading?.Stop();
        _loading = Run(Load());
        OnRequest.Raise();
    }

    IEnumerator Load()
    {
        yield return TestAd.Loading;
        while (TestAd.Fault is { } fault)
        {
            Log.Warning($"HandleRewardedAdFailedToLoad event received with message: {fault}");
            // Counts down over all requests and is not refilled on success. From 3, three failures
            // are each followed by another try and the fourth ends the routine; after that a
            // request gets a single attempt.
            if (_maxAmountFailedRequests-- <= 0) yield break;
            yield return Wait.RealSeconds(CallbackDelay);
            yield return TestAd.Loading;
        }
        DebugLog.Write("HandleRewardedAdLoaded event received");
        IsLoaded = true;
        // IsLoaded is already true during this wait, so an offer raised in it can be shown before
        // OnLoadedAd is heard.
        yield return Wait.RealSeconds(CallbackDelay);
        OnLoadedAd.Raise();
    }

    void ShowReward()
    {
        if (!IsLoaded || AdsManager.AdsOpened) { AdsEvents.OnRewardedAdsFailed.Raise(); return; }
        Run(async life =>
        {
            await MainThread.NextFrame(life);
            await MainThread.NextFrame(life);
            DebugLog.Write($"yandex reward isLoaded: {IsLoaded}");
            // Asked again because two frames have passed since the first check, in which another
            // advert may have opened or a new fetch begun.
            if (!IsLoaded || AdsManager.AdsOpened) return;
            var ad = new TestAd { OnRewarded = HandleRewarded, OnDismissed = HandleAdDismissed };
            // Show returns false when TestAd.Fault is set. The flags are set only on success, so a
            // failed try doesn't block later adverts.
            if (ad.Show()) AdsManager.AdsOpened = _isDisplayed = true;
            else AdsEvents.OnRewardedAdsFailed.Raise();
        });
    }

    // Never within the advert's own call: whoever is paid may go on to another scene. What is offered meanwhile has its own advert.
    void HandleRewarded()
    {
        // Taken out and cleared before the wait: the reward can't be paid twice, and one stored by
        // a new offer during the half second is left alone.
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
        // Cleared before the request below, which returns at once while _isDisplayed is true.
        AdsManager.AdsOpened = _isDisplayed = false;
        Run(async life =>
        {
            await MainThread.RealSeconds(CallbackDelay, life);
            RequestYandexRewardedAd();
        });
    }

    void RewardedAdsFailed()
    {
        // One toast at a time: a failure raised while it still stands adds neither a second one
        // nor another sound.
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
