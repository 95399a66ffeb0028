using Brelvo.Game.Services.Adverts;

namespace Brelvo.Game.MiniGames.Deposits;

/// <summary>An advert brings every open deposit nearer. Then it rests.</summary>
public static class SpeedUpDepositsButton
{
    public static readonly GameEvent OnSpeedUpDeposits = new();

    static DepositsData.SpeedUp Advert => DepositsData.All.Advert;

    /// <summary>Seconds until the next one; not above 0 when it is ready.</summary>
    public static double Rest => Advert.Rest - Utilities.Since(ref SaveDepositValues.LAST_TIME_SPEED_UP_DEPOSITS).TotalSeconds;

    public static void ShowRewarded()
    {
        RewardedAdsController.AddEarnRewardListener(SpeedUp);
        OnSpeedUpDeposits.Raise();
    }

    public static void SpeedUp()
    {
        if (Rest > 0) return;
        SaveDepositValues.LAST_TIME_SPEED_UP_DEPOSITS = Clock.Utc;
        foreach (var deposit in DepositsData.All.Slots) deposit.SpeedUp(Advert.Percent / 100 * deposit.Seconds);
        SaveManager.SaveAllDatas();
    }
}
