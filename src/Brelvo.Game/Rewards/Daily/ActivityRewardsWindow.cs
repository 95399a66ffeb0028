/*
 * Shows two tracks of gifts for today, one opened by the seconds played and one by the adverts
 * watched. Initialize builds a cell for each step of the plan and has to run before the window is
 * enabled, since UpdateState fills what it built. An advert watched to its reward ends in
 * Rewarded, which raises the count, and that in turn opens the cells reached. OnUpdate keeps the
 * countdown and the button current.
 */
using Brelvo.Game.Rewards.Adverts;
using Brelvo.Game.Rewards.Windows;
using Brelvo.Game.Services.Adverts;
using static Brelvo.Game.Level.Goals.MenuLevelRewardInformation;

namespace Brelvo.Game.Rewards.Daily;

/// <summary>What playing and watching adverts bring today, on two tracks.</summary>
public sealed class ActivityRewardsWindow : MainWindowAddressable
{
    public static readonly GameEvent OnDailyActivityRewardAds = new();

    /// <summary>
    /// Static, so a new window keeps the wait; it isn't saved, so a restart of the program ends it.
    /// </summary>
    static double _nextAdvert; // in the program's time

    readonly Button _rewardedButton = new("shop.watch") { Icon = "advert", Format = ButtonFormat.Small, Components = { new RewardAdButton() } };
    List<MenuLevelRewardView> _timeRewards = [], _rewardedRewards = [];
    ActivityTrack? _time, _adverts;

    static DayOfPlaying Day => DayOfPlaying.Instance!;
    static DayOfPlaying.Plan Plan => DayOfPlaying.Data;
    DaysSection Days => (DaysSection)Section;

    public override void Initialize()
    {
        (_timeRewards, _rewardedRewards) = (Cells(Plan.Time, Minutes), Cells(Plan.Adverts, at => $"{at:0}"));
        _rewardedButton.OnClick = PlayRewardedAds;
        Days.Tracks.Add([_time = new("rewards.time", _timeRewards), _adverts = new("rewards.adverts", _rewardedRewards) { Action = _rewardedButton }]);
    }

    static List<MenuLevelRewardView> Cells(GiftStep[] steps, Func<double, string> describe) =>
        [.. steps.Select(s => new MenuLevelRewardView(isGoal: false) { Threshold = describe(s.At), IsNarrow = true })];

    // Nobody needs more digits than there are.
    static string Minutes(double seconds)
    {
        // Fractions are cut off and negative values become 0. 90 gives 1:30, exactly 3600 still
        // gives 60:00, and 3661 gives 1:01:01.
        var time = TimeSpan.FromSeconds((long)Math.Max(seconds, 0));
        return time.TotalHours <= 1 ? $"{(int)time.TotalMinutes}:{time.Seconds:00}" : $"{(int)time.TotalHours}:{time.Minutes:00}:{time.Seconds:00}";
    }

    protected override void OnEnable()
    {
        Listen(MenuEventsManager.OnMenuLevelRewardComplete, UpdateState);
        Listen(DayOfPlaying.OnNewDay, UpdateState);
        UpdateState();
    }

    public void UpdateState()
    {
        // Used here as the seconds played today, not as time that remains, whatever its name says.
        double played = SaveManager.DAILY_TIME_LEFT;
        int watched = SaveRewardsValues.DAILY_ACTIVITY_REWARDED_COUNT;
        Show(_time!, _timeRewards, Day.TimeRewards, Plan.Time, played, Minutes);
        Show(_adverts!, _rewardedRewards, Day.AdvertRewards, Plan.Adverts, watched, at => $"{at:0}");
    }

    static void Show(
        ActivityTrack track, List<MenuLevelRewardView> cells, List<RewardValue> rewards,
        GiftStep[] steps, double reached, Func<double, string> describe)
    {
        // Steps must not be empty and must rise, as the last one is the whole track. With steps at
        // 600, 1800 and 3600, 2000 seconds show 33:20 / 60:00, fill 0.56 of the bar and open the
        // first two cells.
        double all = steps[^1].At, done = Math.Min(reached, all);
        track.Show($"{describe(done)} / {describe(all)}", (float)(done / all));
        for (int i = 0; i < cells.Count; i++)
        {
            cells[i].UpdateRewardViewForFree(rewards[i]);
            cells[i].SetInteractive(reached >= steps[i].At);
        }
    }

    void PlayRewardedAds()
    {
        // Added before the event is raised, so that it is in place for whatever the event starts.
        RewardedAdsController.AddEarnRewardListener(Rewarded);
        OnDailyActivityRewardAds.Raise();
    }

    public void Rewarded()
    {
        SaveRewardsValues.DAILY_ACTIVITY_REWARDED_COUNT++;
        _nextAdvert = Clock.RealNow + Plan.SecondsBetweenAdverts;
        UpdateState();
        SaveManager.SaveAllDatas();
    }

    protected override void OnUpdate()
    {
        Days.ShowReset(AbbrevationUtility.AbbreviateTimeHoursMinutesSeconds(Day._updateLeftTime.TimeLeft.TotalSeconds));
        double wait = _nextAdvert - Clock.RealNow;
        // The button opens when the wait is over and the last step isn't reached yet. As Minutes
        // cuts off fractions, it can read 0:00 for the last moment while still locked.
        _rewardedButton.Interactable = wait <= 0 && SaveRewardsValues.DAILY_ACTIVITY_REWARDED_COUNT < Plan.Adverts[^1].At;
        if (wait > 0) _rewardedButton.Label!.Text = Minutes(wait); else _rewardedButton.Label!.Key = "shop.watch";
    }
}
