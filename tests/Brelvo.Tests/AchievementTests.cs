using Brelvo.Engine.UI.Windows;
using Brelvo.Game.Level;
using Brelvo.Game.Services;
using Brelvo.Game.Services.Achievements;

namespace Brelvo.Tests;

public class AchievementTests : PlayedLevel
{
    static List<string> Done => SaveManager.ACHIEVEMENTS_COMPLETED_ID_LIST;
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
        GameEventsManager.OnMoneyCaseCollectedOnLevel.Raise(34);
        Seconds(1);
        Assert.Equal(2, Done.Count);
    }

    [Theory]
    [InlineData(false, true), InlineData(true, false)]
    public void A_loss_counts_for_the_whole_run_also_after_it_was_left(bool loses, bool isPerfect)
    {
        var level = Level(3);
        Play(level);
        Begin();
        PassGate();
        Frames(2);
        if (loses) LoseAndTryAgain();
        GameEventsManager.OnBackMenu.Raise();
        Play(level, isContinue: true);
        PassGate();
        Frames(2);
        PassGate();
        Seconds(15);
        Assert.Equal(isPerfect, Done.Contains("perfect_surf"));
        Assert.Contains("true_technique", Done);
    }

    [Fact]
    public void An_old_save_gets_what_it_has_earned_in_one_go_and_nothing_that_there_is_none_of()
    {
        (SaveManager.STAGES_COMPLETED, SaveManager.DISTANCE_COVERED, SaveManager.AIR_TIME, SaveManager.CASES_OPENED) = (500, 1e6, 1e4, 999);
        Play(Level(1));
        Begin();
        SceneLoader.OnUILoadingSceneDisabled.Raise();
        Frames(2);
        Assert.Contains("achievements.many", Toasts);
        Assert.Contains("teleports", Done);
        Assert.Contains("cases_opened_250", Done);
        Assert.DoesNotContain("cases_opened_1000", Done);
        Assert.DoesNotContain("best_surfer_3", Done); // there are no hard levels here
    }

    [Fact]
    public void Words_and_exact_numbers_are_told_apart()
    {
        Play(Level(1));
        Begin();
        foreach (string upgrade in (string[])["surfers", "nobody"]) MenuEventsManager.UpgradeInClicker(upgrade, 3);
        GameEventsManager.OnStageEnd.Raise(LevelMode.Endless, "Test", 15, 1);
        GameEventsManager.OnStageEnd.Raise(LevelMode.Endless, "Test", 10, 1);
        Seconds(10);
        Assert.Equal(["endless_surf_1", "upgrade_surfers"], Done.Order());
    }
}
