/*
 * Supplies the home page with two lists: the rows of the account panel and the cards about the
 * current day. SidePanelMenu builds its rows from the first list once, then asks the entries'
 * delegates again at every refresh. HomePage calls the card functions about once a second and
 * drops the nulls, so a card appears, counts down and goes away without any event. The functions
 * keep no state here; they read the save, the clock and the managers anew, and act only when a
 * card is pressed.
 */
using Brelvo.Game.Cases;
using Brelvo.Game.Cases.Windows;
using Brelvo.Game.Hub.Quests;
using Brelvo.Game.Hub.Shop;
using Brelvo.Game.Level;
using Brelvo.Game.Menu.Windows;
using Brelvo.Game.Rewards;
using Brelvo.Game.Rewards.Daily;
using Brelvo.Game.Rewards.Statistics;
using Brelvo.Game.Rewards.Store;
using Brelvo.Game.Services;
using Brelvo.Game.Services.Achievements;

namespace Brelvo.Game.Menu.Pages;

/// <summary>What the features show on the first page of the menu, in this order. It says true things only.</summary>
static class HomeEntries
{
    /// <summary>
    /// End is asked only after IsThere has said yes, so an End may rely on what its IsThere checks.
    /// Both are delegates because sign-in, purchases and progress change while the panel exists.
    /// The progress is a fraction: 0.256 is written as 25.6 %.
    /// </summary>
    public static readonly SideEntry[] Account =
    [
        new("user", "menu.sign_in", GPGManager.SignIn) { IsThere = () => !AuthorizationCheck.IsAuthorized },
        new("trophy", "menu.best_runs", OpenBestRuns) { IsThere = () => SaveManager.LEVEL_RUNS.Count > 0 },
        new("medal", "achievements.title", AchievementsController.ShowAchievments)
        {
            IsThere = () => MenuGrowth.IsThere("Rewards"), End = () => $"{AchievementsController.CountDone} / {Achievement.Open.Count}",
        },
        new("chart", "rewards.progress", () => MenuWindowsLoader.Open<StatisticsController>())
        {
            IsThere = () => MenuGrowth.IsThere("Rewards"),
            End = () => $"{GameProgressStats.GetAllGameProgress() * 100:0.0} %",
        },
        new("cloud", "menu.cloud", () => MenuWindowsLoader.Open<CloudSaveWindow>())
        {
            IsThere = () => GPSSaveManager.IsEnabled || MenuGrowth.IsThere("second copy"),
        },
        new("gift", "codes.title", MenuEventsManager.OpenPromotionalCodeWindow)
        {
            IsThere = () => MenuGrowth.HasCodes,
        },
        new("crown", "menu.premium", MenuEventsManager.PremiumNeed) { IsThere = () => PremiumPass.IsOffered },
        new("advert", "shop.no_ads", () => Purchaser.Buy(Purchaser.NoAds))
        {
            IsThere = () => PremiumPass.IsOffered && RemoteConfigController.AdsNetwork && !SaveManager.IS_NO_ADS_BOUGHT,
        },
        new("star", "menu.rate", ReviewController.Open) { IsThere = () => !SaveManager.IS_REVIEWED && ReviewController.CanRate },
    ];

    /// <summary>What today brings. Whoever has nothing to say gives nothing.</summary>
    public static readonly Func<Today?>[] Today = [Present, FreeCase, Quest, Playing];

    /// <summary>
    /// Relies on the condition of its row, that at least one run is recorded, because First throws
    /// when no level matches.
    /// </summary>
    static void OpenBestRuns()
    {
        var levels = LevelsHandler.Instance!;
        var last = levels.LastPlayed;
        // The level played last may have no recorded run, so the first level in the list that has
        // one takes its place.
        if (last == null || !SaveManager.LEVEL_RUNS.ContainsKey(last.LevelNumber))
            last = levels.AllLevelsInfo.First(l => SaveManager.LEVEL_RUNS.ContainsKey(l.LevelNumber));
        MenuWindowsLoader.Open<BoardsPage>().Show(last);
    }

    /// <summary>
    /// Counts down to the next midnight in UTC, not in the player's local time: at 21:30 UTC the
    /// wait is 9000 seconds. Once a present is waiting the countdown gives way to the ready text.
    /// </summary>
    static Today? Present()
    {
        if (!MenuGrowth.IsThere("Rewards")) return null;
        double wait = (Clock.Utc.Date.AddDays(1) - Clock.Utc).TotalSeconds;
        bool isReady = DailyRewardsController.IsPresentWaiting;
        return new("calendar", "home.present", isReady ? Say("home.ready") : In(wait), null, isReady, () => MenuWindowsLoader.Open<DailyRewardsView>());
    }

    static Today? FreeCase()
    {
        if (!MenuGrowth.IsThere("Shop swipe menu")) return null;
        // Owned cases come before the free one, but only until the player has opened his first
        // case.
        if (SaveManager.CASES_OPENED == 0 && CaseInventory.CountAllCasesInInventory() > 0)
            return new("crate", "home.first_case", Say("home.to_open"), null, true, () => MenuWindowsLoader.Open<CaseInventoryView>());
        // The wait is in seconds, so the hours of the tuning are converted before the two are
        // compared.
        double wait = CaseStore.FreeCaseIn(Clock.Utc), all = CaseTuning.All.FreeCaseHours * 3600;
        string text = wait > 0 ? In(wait) : Say("home.for_advert");
        // The bar fills as the wait runs out: with 4 hours in all and 1 left it stands at 1 - 3600
        // / 14400 = 0.75. At a wait of zero or less there is no bar, and nothing is divided.
        return new("crate", "home.free_case", text, wait > 0 ? (float)(1 - wait / all) : null, false, // it asks for an advert
            () => CaseStore.OpenCaseWindow(CasesData.AllCases.First(c => c.CaseTypeValue == CaseInfo.CaseType.RewardedAds)));
    }

    static Today? Quest()
    {
        // The manager may not exist yet, which counts as having no quest to show.
        if (!MenuGrowth.IsThere("Hub") || QuestManager.InstanceOrNone is not { } quests) return null;
        var state = quests.GetRuntimeQuests().FirstOrDefault(q => q.Status == QuestStatus.Active);
        if (quests.GetCurrentStep(state.QuestId) is not { } step) return null;
        var quest = quests.GetQuestDefinitionById(state.QuestId);
        // A message outranks a count, and a count outranks the plain text. The count is put behind
        // the step's text, such as 3/12.
        string text = step.IsMessage ? Say("home.message")
            : step.Collect > 0 ? $"{quest.TextOf(state.CurrentStepIndex)} {state.Collected}/{step.Collect}"
            : quest.TextOf(state.CurrentStepIndex);
        // Steps without anything to collect have no bar, which also keeps zero out of the
        // division. The cast comes first so that 3 of 12 gives 0.25 and not a whole number.
        float? part = step.Collect > 0 ? (float)state.Collected / step.Collect : null;
        return new("quest", $"quests.{quest.Key}", text, part, false, () => MenuWindowsLoader.Open<PolygonShopSkyboxes>());
    }

    /// <summary>
    /// Shows either a reward that is ready or the way to the next one, and nothing when all steps
    /// are passed and none is ready.
    /// </summary>
    static Today? Playing()
    {
        if (!MenuGrowth.IsThere("Rewards") || DayOfPlaying.InstanceOrNone is not { } day) return null;
        // Read here as the seconds played so far, as it is measured against the At of each step.
        double played = SaveManager.DAILY_TIME_LEFT;
        // Takes the first match in array order, which is the nearest step only while Time is
        // sorted by At.
        int next = Array.FindIndex(DayOfPlaying.Data.Time, step => step.At > played);
        if (next < 0 && !day.HasReady) return null;
        // The index may be -1 here, but only when HasReady is true, so both choices must test
        // HasReady before they touch Time[next]. With 400 seconds played and a step at 600, the
        // text says 4 minutes, rounded up from 3.3, and the bar stands at 0.67.
        string text = day.HasReady ? Say("home.ready") : Say("home.play_until", Math.Ceiling((DayOfPlaying.Data.Time[next].At - played) / 60));
        float? part = day.HasReady ? null : (float)(played / DayOfPlaying.Data.Time[next].At);
        return new("gift", "home.playing", text, part, day.HasReady, () => MenuWindowsLoader.Open<ActivityRewardsWindow>());
    }

    static string In(double seconds) => Say("home.in", AbbrevationUtility.AbbreviateTimeHoursMinutesSeconds(seconds));
    /// <summary>
    /// The translation is run through string.Format even without values, so a literal brace in it
    /// has to be doubled.
    /// </summary>
    static string Say(string key, params object[] values) => string.Format(LocalizationManager.GetLocalization(key), values);
}
