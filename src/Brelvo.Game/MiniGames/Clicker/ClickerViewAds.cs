using Brelvo.Game.Services;
using Brelvo.Game.Services.Adverts;

namespace Brelvo.Game.MiniGames.Clicker;

/// <summary>An advert that pays coupons: more, the more the clicker earns. Then it rests.</summary>
public static class ClickerViewAds
{
    public static readonly GameEvent OnGetRewardForAds = new();

    public static double Reward =>
        ClickerData.All.Advert.Least + ClickerParameters.GetIncome(ClickerUpgradeType.IncomePerSecond) * ClickerData.All.Advert.IncomeSeconds;

    /// <summary>Seconds until the next one; not above 0 when it is ready.</summary>
    public static double Rest =>
        DebugParameters.GetAdsDebug()
            ? 0
            : ClickerData.All.Advert.Rest - Utilities.Since(ref SaveManager.LAST_TIME_GOT_CLICKER_ADS_REWARD).TotalSeconds;

    /// <summary>What the player reads while none can be watched: how long it rests, or that there is no network.</summary>
    public static string? Waiting =>
        Rest > 0 ? AbbrevationUtility.AbbreviateTimeHoursMinutesSeconds(Rest)
            : AuthorizationCheck.isConnectedToInternet || DebugParameters.GetAdsDebug() ? null
            : LocalizationManager.GetLocalization("shop.offline");

    /// <summary>It pays what it offers now: quick taps made that more, and nobody taps while he watches.</summary>
    public static void ShowRewardAds()
    {
        double offered = Reward;
        RewardedAdsController.AddEarnRewardListener(() => EarnReward(offered));
        OnGetRewardForAds.Raise();
    }

    static void EarnReward(double offered)
    {
        if (Rest > 0) return;
        SaveManager.LAST_TIME_GOT_CLICKER_ADS_REWARD = Clock.Utc;
        CouponsWallet.EarnCoupons("reward_ads", offered, true);
    }
}
