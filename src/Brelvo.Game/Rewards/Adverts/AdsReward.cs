/*
 * Hands out presents from a list in turn, one after an advert that came by itself and one for each
 * further advert the player asks for. Once the first kind is closed, it waits out loading, a
 * covered screen and a race; then CreateReward checks the limits and fills the window.
 * OpenRewardedAd leads through EarnReward to CreateReward again, without that check. The place in
 * the list lives only as long as this object, while times and counts go into SaveRewardsValues.
 */
using Brelvo.Game.Level;
using Brelvo.Game.Level.Goals;
using Brelvo.Game.Services.Adverts;
using static Brelvo.Game.Level.Goals.MenuLevelRewardInformation;

namespace Brelvo.Game.Rewards.Adverts;

/// <summary>A present after each advert that came by itself, one after the other from a list. For one more advert the next present comes at once.</summary>
public sealed class AdsReward : MonoSingleton<AdsReward>
{
    public const int currencyRewardForRewardedAds = 10000, maxRewardedAdsPerOneView = 3;
    const int LimitRewards = 50, HoursToUpdateLimits = 6;
    const float RewardsMinDelay = 25; // seconds of play

    public static readonly GameEvent OnRewarded = new(), OnOpenRewarded = new(), OnShowRewardedWindow = new();

    /// <summary>The last one is only ever shown as the next.</summary>
    readonly Gift[] _rewardCounters = DataFile.Read<Gift[]>("rewards/advert-cycle.jsonc");

    /// <summary>Where there is no menu, the window lies over the run, which stands still.</summary>
    readonly Canvas _overRun = new() { Order = TestAd.InFront - 1, FollowsInterfaceSize = true };
    AdsRewardView? _adsRewardView;
    int _currentNumber, _rewardedAdsCounter, _rewardedAdsLeft;

    protected override void Init()
    {
        Object.KeepAcrossScenes();
        Object.Add(_overRun);
        Listen(InterstitialAdsController.OnInterstitialAdClosed, () => Run(async life =>
        {
            // It came on the way into the menu or a level; and a race waits for nobody who takes presents.
            while (Play.IsLoading || SceneLoader.IsCovered || Play.Race != null) await MainThread.NextFrame(life);
            // Allows three further adverts: EarnReward counts down to 2, 1 and 0, and at 0 the
            // window no longer offers one.
            _rewardedAdsLeft = maxRewardedAdsPerOneView;
            CreateReward(forAnotherAdvert: false);
        }));
    }

    /// <summary>The player wants to watch one more.</summary>
    public void OpenRewardedAd()
    {
        RewardedAdsController.AddEarnRewardListener(EarnReward);
        OnOpenRewarded.Raise();
    }

    public void EarnReward()
    {
        // Both counts must change before CreateReward reads them, one for the present's id and one
        // for the button.
        _rewardedAdsCounter++;
        _rewardedAdsLeft--;
        CurrencyWallet.EarnCurrency("ads_reward_window", currencyRewardForRewardedAds, true);
        OnRewarded.Raise();
        CreateReward(forAnotherAdvert: true);
    }

    static bool CanReward()
    {
        if (SaveManager.TIME_LEFT - SaveRewardsValues.ADS_REWARD_FIRST_REWARD_LAST_TIME < RewardsMinDelay) return false;
        // The count runs until more than six hours after the last present, not by the calendar
        // day. That time is stored cut to the hour: a present at 10:40 is kept as 10:00, so the
        // count can be cleared after 16:00.
        if (Utilities.Since(ref SaveRewardsValues.ADS_REWARD_COMPLETED_LAST_DATE) > TimeSpan.FromHours(HoursToUpdateLimits))
            SaveRewardsValues.ADS_REWARD_COUNT_TODAY = 0;
        return SaveRewardsValues.ADS_REWARD_COUNT_TODAY <= LimitRewards;
    }

    void CreateReward(bool forAnotherAdvert)
    {
        int offered = _rewardCounters.Length - 1;
        // With six entries offered is 5: presents 0 to 4 are given, and beside 4 the next one
        // shown is 0. The wrap waits for the following call, so that the rail can first show 5 of
        // 5.
        if (_currentNumber >= offered) _currentNumber = 0;
        if (_currentNumber == 0) SaveManager.COMPLETED_REWARDS_ADS.Clear();
        if (!forAnotherAdvert && !CanReward()) return;

        string id = InterstitialAdsController.timeOpenId;
        int next = _currentNumber + 1 < offered ? _currentNumber + 1 : 0;
        // Further presents may share one timeOpenId, so the growing counter tells their ids apart:
        // x, then xrw1 and xrw2. The preview below has an id of its own, xnext.
        var now = Reward(_currentNumber, forAnotherAdvert ? $"{id}rw{_rewardedAdsCounter}" : id);
        var view = Open();
        view.CreateNewReward(now, Reward(next, $"{id}next"), _rewardedAdsLeft > 0);
        if (!forAnotherAdvert) OnShowRewardedWindow.Raise();
        // Runs for further presents too, so they add to the limit and start the delay anew, though
        // CanReward was not asked for them.
        UpdateSaveValues();
        _currentNumber++;
        view.UpdateRewardsCount(_currentNumber, offered);
    }

    AdsRewardView Open()
    {
        if (MenuWindowsLoader.HasInstance) return MenuWindowsLoader.Open<AdsRewardView>();
        if (_adsRewardView == null) _overRun.Add(_adsRewardView = new());
        if (!_adsRewardView.IsActivated()) _adsRewardView.Activate();
        return _adsRewardView;
    }

    RewardValue Reward(int number, string id)
    {
        var reward = _rewardCounters[number].Reward(id);
        reward.RewardPlacement = RewardValue.RewardPlace.Ads;
        return reward;
    }

    static void UpdateSaveValues()
    {
        SaveRewardsValues.ADS_REWARD_COUNT++;
        SaveRewardsValues.ADS_REWARD_COUNT_TODAY++;
        SaveRewardsValues.ADS_REWARD_FIRST_REWARD_LAST_TIME = SaveManager.TIME_LEFT;
        SaveRewardsValues.ADS_REWARD_COMPLETED_LAST_DATE = Clock.Utc.Date.AddHours(Clock.Utc.Hour);
        DebugLog.Write(
            $"Ads reward update!\nrewards count: {SaveRewardsValues.ADS_REWARD_COUNT}\n"
            + $"today count: {SaveRewardsValues.ADS_REWARD_COUNT_TODAY}\n"
            + $"last time: {SaveRewardsValues.ADS_REWARD_FIRST_REWARD_LAST_TIME}\n"
            + $"last date: {SaveRewardsValues.ADS_REWARD_COMPLETED_LAST_DATE}");
    }
}
