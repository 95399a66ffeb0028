namespace Brelvo.Game.Rewards.Daily;

/// <summary>Brings the calendar before the player: when he asks for it, and by itself when a present waits.</summary>
public sealed class DailyRewardsController : Component
{
    static bool _menuLoadedAgain;
    static int _shownOn; // the day: who leaves it aside isn't asked again at each return to the menu

    /// <summary>Today's present hasn't been taken.</summary>
    public static bool IsPresentWaiting => !SaveRewardsValues.CLAIMED_DAILY_REWARDS.Contains(Utilities.GetCurrentDayStartsFrom2000() + 1);

    public void Initialize()
    {
        Listen(MenuEventsManager.OnOpenDailyRewards, OpenDailyRewardsWindow);
        Listen(MenuEventsManager.OnMenuLoaded, TryOpenWindow);
    }

    /// <summary>Never at the first menu after the program's start.</summary>
    public void TryOpenWindow()
    {
        if (CanShowRewardsWindow() && _menuLoadedAgain) MenuWindowsLoader.Offer(OpenDailyRewardsWindow);
        _menuLoadedAgain = true;
    }

    public bool CanShowRewardsWindow()
    {
        if (!SaveManager.ANY_GAMEPLAY_TUTORIAL_IS_COMPLETED || !MenuGrowth.IsThere("Rewards")
            || _shownOn == Utilities.GetCurrentDayStartsFrom2000())
            return false;
        int last = SaveRewardsValues.DAILY_REWARDS_LAST_CLAIMED_DAY;
        return last == 0
            || RemoteConfigController.AutoShowDailyRewards
                && Utilities.GetCurrentDayStartsFrom2000() - SaveRewardsValues.DAILY_REWARD_SEED_START_DATE_DAY > last;
    }

    public void OpenDailyRewardsWindow()
    {
        _shownOn = Utilities.GetCurrentDayStartsFrom2000();
        MenuWindowsLoader.Open<DailyRewardsView>();
    }
}
