/*
 * Checks when achievements are earned, told and saved, by raising the game's own events on a
 * played level and then letting frames or seconds pass. Begin adds the controller under test, Done
 * reads the completed keys from the save, and Toasts reads what is on the screen. Time matters
 * throughout, because an achievement is entered in Done some frames after its event and several
 * may follow one another over seconds.
 */
using Brelvo.Engine.Storage;
using Brelvo.Engine.UI.Windows;
using Brelvo.Game.Cases;
using Brelvo.Game.Hub;
using Brelvo.Game.Items;
using Brelvo.Game.Level;
using Brelvo.Game.MiniGames.Selling;
using Brelvo.Game.Services.Achievements;

namespace Brelvo.Tests;

public class AchievementTests : PlayedLevel
{
    static List<string> Done => SaveManager.ACHIEVEMENTS_COMPLETED_ID_LIST;
    /// <summary>
    /// A label's key is preferred to its text, so that the tests don't depend on a language.
    /// </summary>
    static string[] Toasts =>
        [.. Canvases.All.SelectMany(c => c.Children).OfType<Toast>().SelectMany(t => Below(t).OfType<Label>()).Select(l => l.Key ?? l.Text)];

    static void Begin() => Scenes.Lasting.Add(new SceneObject { Components = { new AchievementsController() } });

    [Fact]
    public void Of_34_money_cases_on_a_level_two_of_three_achievements_come_one_after_the_other()
    {
        Play(Level(1));
        Begin();
        for (int i = 1; i <= 34; i++) GameEventsManager.OnMoneyCaseCollectedOnLevel.Raise(i);
        Assert.Empty(Done); // nobody has seen them yet
        Frames(2);
        Assert.Equal(["more_money_1"], Done);
        Seconds(10);
        Assert.Equal(["more_money_1", "more_money_2"], Done);
        // The same count once more must add nothing to the two that are done.
        GameEventsManager.OnMoneyCaseCollectedOnLevel.Raise(34);
        Seconds(1);
        Assert.Equal(2, Done.Count);
    }

    [Fact]
    public void What_was_reached_right_before_the_end_is_told_at_the_next_start()
    {
        string folder = Directory.CreateTempSubdirectory().FullName;
        BeginAnew();
        UserFolder.Path = folder;
        Start();
        // Both upgrades are reached at once, but after two frames only the first is in the list.
        // The second must come through the restart.
        for (int i = 0; i < 2; i++) MenuEventsManager.UpgradeInClicker(i == 0 ? "surfers" : "bhopers", 1);
        Frames(2);
        Assert.Equal(["upgrade_surfers"], Done);
        SafeFile.Finish(); // and the program is gone

        BeginAnew();
        // The same folder as before, set ahead of Start, is how the second start can know of the
        // first.
        UserFolder.Path = folder;
        Start();
        Assert.Equal(["upgrade_surfers", "upgrade_bhopers"], Done);
        Assert.Contains("achievements.upgrade_bhopers", Toasts);
        SafeFile.Finish();
        // The path is static and would otherwise go on pointing at the folder deleted next.
        UserFolder.Path = null;
        Directory.Delete(folder, true);

        static void Start()
        {
            Live(new LocalizationManager());
            Live(new SaveManager());
            Begin();
            Frames(3);
        }
    }

    [Theory]
    [InlineData(false, true), InlineData(true, false)]
    public void A_loss_counts_for_the_whole_run_also_after_it_was_left(bool loses, bool isPerfect)
    {
        // One gate is passed before leaving and two after coming back. The loss happens before
        // leaving, so the second part alone would look perfect; the other two achievements are due
        // either way.
        var level = Level(3);
        Play(level);
        Begin();
        PassGate();
        Frames(2);
        if (loses) GameEventsManager.Lose(); // and leaves instead of trying again
        GameEventsManager.OnBackMenu.Raise();
        Play(level, isContinue: true);
        PassGate();
        Frames(2);
        PassGate();
        Seconds(15);
        Assert.Equal(isPerfect, Done.Contains("perfect_surf"));
        Assert.Contains("true_technique", Done);
        Assert.Contains("racer", Done);
    }

    [Fact]
    public void An_endless_run_counts_its_stages_as_soon_as_they_are_passed_and_is_never_a_finished_level()
    {
        Play(Level(12, LevelMode.Endless));
        Begin();
        // Nine stages are one short of the goal, and the tenth earns it while the run is still
        // going on.
        for (int i = 0; i < 9; i++) PassGate();
        Seconds(10);
        Assert.DoesNotContain("endless_surf_1", Done);
        PassGate();
        Seconds(10);
        Assert.Contains("endless_surf_1", Done);
        var before = Done.ToList();
        GameEventsManager.LevelComplete(); // he leaves
        Seconds(10);
        Assert.Equal(before, Done);
    }

    [Fact]
    public void An_old_save_gets_what_it_has_earned_in_one_go_and_nothing_that_there_is_none_of()
    {
        PlatformPatterns.Initialize();
        (SaveManager.STAGES_COMPLETED, SaveManager.DISTANCE_COVERED, SaveManager.AIR_TIME, SaveManager.CASES_OPENED) = (500, 1e6, 1e4, 999);
        SaveManager.RECORD_STAGES_COMPLETED_ENDLESS_LEVELS["Surf"] = 25;
        SaveManager.ALL_ITEMS_GOT_DICTIONARY[10613] = 1; // legendary
        Polygon.AddStartUpgrades();
        Play(Level(1));
        Begin();
        // Raised after the controller is there, since it is the end of the loading screen that
        // lets the backlog be told, in one common toast.
        SceneLoader.OnUILoadingSceneDisabled.Raise();
        Frames(2);
        Assert.Contains("achievements.many", Toasts);
        Assert.Contains("teleports", Done);
        Assert.Contains("cases_opened_250", Done);
        Assert.DoesNotContain("cases_opened_1000", Done);
        // Intersect keeps the order of Done, so this checks the order of the three as well as the
        // absence of the others.
        Assert.Equal(["endless_surf_1", "endless_surf_2", "legendary"], Done.Intersect(["endless_surf_1", "endless_surf_2", "endless_surf_3", "rare", "legendary"]));
        Assert.DoesNotContain("best_surfer_3", Done); // there are no hard levels here
        Assert.DoesNotContain("hub_upgrade_first", Done); // everybody has some of these from the start
        Assert.DoesNotContain("patterns_2", Done);
    }

    [Fact]
    public void Words_and_exact_numbers_are_told_apart()
    {
        Play(Level(1));
        Begin();
        // The unknown name and the sale of two copies must bring nothing of their own; the final
        // list would show it.
        foreach (string upgrade in (string[])["surfers", "nobody"]) MenuEventsManager.UpgradeInClicker(upgrade, 3);
        foreach (int copies in (int[])[2, 1]) SellItemsController.OnSell.Raise(InventoryKnives.Instance.GetAllSavedSkins().First(), copies);
        Seconds(10);
        Assert.Equal(["sell_single", "upgrade_surfers"], Done.Order());
    }

    [Fact]
    public void A_row_says_how_much_is_left_however_much_that_is()
    {
        var row = new AchievementRow();
        // This loop has no assertion and passes if no achievement's row throws. The exact wording
        // is checked on one row below, where 2.5e6 of 1e9 is shortened to millions and billions.
        foreach (var achievement in Achievement.Hundred) row.Show(new(achievement, false, All: achievement.Goal));
        row.Show(new(Achievement.Hundred.Single(a => a.Key == "coupons_1b"), false, 2.5e6, 1e9));
        Assert.Contains("2.50 M / 1.00 B", Below(row).OfType<Label>().Select(l => l.Text));
    }
}
