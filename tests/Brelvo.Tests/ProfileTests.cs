/*
 * Checks which name a player goes by when he signs out and in again, and which finished runs enter
 * a level's table. The menu is opened with prepared save values, then the sign-in controls or
 * GPGManager are called, and the result is read from the visible labels, from Leaderboard or from
 * the posted level numbers. The save and the events are static, so their values are set and
 * handlers added before the call under test.
 */
using Brelvo.Game.Level;
using Brelvo.Game.Services;

namespace Brelvo.Tests;

/// <summary>The profile on this computer, and the tables that its runs enter.</summary>
public class ProfileTests : OpenMenu
{
    [Fact]
    public void Who_signs_out_is_a_number_until_he_signs_in_also_after_the_next_start()
    {
        Scenes.Lasting.Add(new SceneObject { Components = { new AuthorizationCheck() } });
        Open(3, () => (SaveSettingsValues.USERNAME, SaveManager.USER_PROMO_ID2) = ("Mara", "1234567"));
        Assert.Contains(Seen().OfType<Label>(), l => l.Text == "Mara");
        SettingsSetup.OnSign.Raise(false);
        Assert.Equal("Player 1234567", AuthorizationCheck.Username);
        // Loading the values again stands for the next start: being signed out has to come back
        // from the save, while "Mara" stays stored for the later sign-in.
        SaveManager.LoadValues(isCloudSaveLoading: false);
        Assert.Contains(Seen().OfType<Label>(), l => l.Text == "Player 1234567");
        ButtonOf("Sign in").Click();
        Assert.Contains(Seen().OfType<Label>(), l => l.Text == "Mara");
        Assert.DoesNotContain(Seen().OfType<Label>(), l => l.Text == "Sign in");
    }

    [Theory]
    [InlineData(2, LevelMode.Simple, false, true, 61234L)] // cut, not rounded
    [InlineData(102, LevelMode.Hard, false, true, 61234L)]
    [InlineData(1000, LevelMode.Endless, false, true, 7L)]
    [InlineData(1000, LevelMode.Endless, false, true, null, 7)] // he began there and left
    [InlineData(2, LevelMode.Simple, true, true, null)]
    [InlineData(2, LevelMode.Simple, false, false, null)]
    [InlineData(3008, LevelMode.Simple, false, true, null)] // has no table
    public void A_run_enters_its_level_s_table_when_it_was_played_whole_by_somebody(
        int level, LevelMode mode, bool isSkipped, bool isSignedIn, long? score, int start = 0)
    {
        Open();
        if (!isSignedIn) GPGManager.SignOut();
        // The table already holds a 5 with a last place. PlayerScore has to speak of the run just
        // reported, so a run that may not enter must give null and not that older result.
        SaveManager.LEVEL_RUNS[level] = new() { Best = [new(5, default)], LastPlace = 1 };
        List<int> posted = [];
        GPGManager.OnPostScore.Add((number, _) => posted.Add(number));
        var run = new LevelGameData();
        run.SetLevelInformation(new() { LevelName = "A", LevelNumber = level, Mode = mode });
        SaveManager.ENDLESS_LEVELS_START_STAGE["A"] = start;
        run.SetCompletedStagesCount(7);
        if (isSkipped) run.IncreaseSkippedWithAds();
        GPGManager.ReportLevelScore(run, 61.2345f);
        Assert.Equal(score, Leaderboard.Read(level, 5).PlayerScore?.Value);
        Assert.Equal(score == null ? [] : [level], posted);
    }

    [Fact]
    public void A_finished_run_counts_whole_thousandths_that_stay_what_they_are()
    {
        // A float often lies just below the thousandth it stands for, and a bare cut would then
        // lose one. Times up to an hour are tried in steps of 7.
        for (int time = 0; time < 3_600_000; time += 7) Assert.Equal(time, LevelGameData.Thousandths(time / 1000f));
    }
}
