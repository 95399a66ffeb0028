/*
 * Follows the second copy of the save, kept in a folder the player chooses: writing it, offering
 * it when it is ahead, and coping with a broken file or a missing folder. Start puts the
 * GPSSaveManager among the lasting objects and then opens the menu with a prepared save. The tests
 * wait with Until for files, events and windows. Each test has a temporary folder of its own,
 * which Dispose deletes.
 */
using Brelvo.Game.Menu.Windows;
using Brelvo.Game.Services;

namespace Brelvo.Tests;

public sealed class SecondCopyTests : OpenMenu, IDisposable
{
    readonly string _folder = Directory.CreateTempSubdirectory().FullName;

    public void Dispose() => Directory.Delete(_folder, true);

    string Copy => Path.Combine(_folder, "Brelvo save copy.json");

    /// <summary>
    /// With a copy given, the file and CLOUD_FOLDER are both in place when the menu opens, so the
    /// copy is found by itself. Without one the folder setting stays empty and the test has to call
    /// Choose. The 5 coupons mark this computer's save in all the checks.
    /// </summary>
    GPSSaveManager Start(double played, string copy = "", int completed = 6)
    {
        if (copy != "") File.WriteAllText(Copy, copy);
        var cloud = new GPSSaveManager();
        Scenes.Lasting.Add(new SceneObject { Components = { cloud } });
        Open(completed, () => (SaveManager.TIME_LEFT, SaveManager.COUPONS, SaveSettingsValues.CLOUD_FOLDER) = (played, 5, copy == "" ? "" : _folder));
        return cloud;
    }

    /// <summary>
    /// Ahead in both time and levels. The 70 coupons show which save won, and the strange folder
    /// must not be taken over with the rest.
    /// </summary>
    const string Ahead = """{ "IS_SAVED": true, "COUPONS": 70, "TIME_LEFT": 9000, "COMPLETED_LEVELS": [1, 2], "CLOUD_FOLDER": "/elsewhere" }""";

    [Fact]
    public void A_chosen_folder_gets_the_whole_save_and_keeps_the_copy_before_it()
    {
        var cloud = Start(played: 10, completed: 1);
        Assert.False(cloud.Choose("not a whole path"));
        Assert.True(cloud.Choose(_folder));
        Until(() => File.Exists(Copy));
        Assert.Contains("\"COUPONS\": 5", File.ReadAllText(Copy));
        SaveManager.COUPONS = 6;
        // Quitting has to finish the write before it returns, as the file is read right after it.
        // The copy with 5 coupons moves to ".previous" and isn't lost.
        Application.Quit();
        Assert.Contains("\"COUPONS\": 6", File.ReadAllText(Copy));
        Assert.Contains("\"COUPONS\": 5", File.ReadAllText(Copy + ".previous"));
    }

    [Theory]
    [InlineData("Take the copy", 70, "70")]
    [InlineData("Keep this one", 5, "5")]
    [InlineData("", 5, "70")] // he only closed the window
    public void A_copy_that_was_played_further_is_offered_and_nothing_is_lost_without_an_answer(string answer, double coupons, string inCopy)
    {
        Start(played: 100, Ahead);
        Until(() => MenuWindowsLoader.Load<FoundCloudSaveWindow>().IsActivated());
        if (answer == "") Press(Key.Escape); else ButtonOf(answer).Click();
        // Both this and Quit would write the copy. After a window closed without an answer neither
        // may, so the file keeps its 70 coupons while the game goes on with 5.
        SaveDataController.ForceCloud();
        Seconds(1);
        Application.Quit();
        Assert.Equal((coupons, _folder), (SaveManager.COUPONS, SaveSettingsValues.CLOUD_FOLDER));
        Assert.Contains($"\"COUPONS\": {inCopy}", File.ReadAllText(Copy));
    }

    /// <summary>He has played on another computer while this game stood open.</summary>
    [Fact]
    public void A_copy_that_somebody_else_has_written_since_is_read_before_it_is_written_over()
    {
        var cloud = Start(played: 100);
        int written = 0;
        GPSSaveManager.OnSave.Add(_ => written++);
        cloud.Choose(_folder);
        Until(() => written == 1);
        File.WriteAllText(Copy, Ahead);
        // A time a minute ahead surely differs from that of the game's own write, however close
        // together the two writes were.
        File.SetLastWriteTimeUtc(Copy, DateTime.UtcNow.AddMinutes(1));
        SaveDataController.ForceCloud();
        Until(() => MenuWindowsLoader.Load<FoundCloudSaveWindow>().IsActivated());
        Application.Quit();
        Assert.Contains("\"COUPONS\": 70", File.ReadAllText(Copy));
    }

    /// <summary>
    /// Ahead is offered for 9000 seconds and levels 1 and 2 together. Here one half is missing: the
    /// time is 50 against 100, or level 2 isn't there. The third has the same figures as the first,
    /// and only its other DEFAULT_PROMO_ID makes it ask.
    /// </summary>
    [Theory]
    [InlineData("""{ "IS_SAVED": true, "TIME_LEFT": 50, "COMPLETED_LEVELS": [1, 2] }""", false)] // this save has gone on from it
    [InlineData("""{ "IS_SAVED": true, "TIME_LEFT": 9000, "COMPLETED_LEVELS": [1] }""", false)]
    [InlineData("""{ "IS_SAVED": true, "TIME_LEFT": 50, "COMPLETED_LEVELS": [1, 2], "DEFAULT_PROMO_ID": "7654321" }""", true)] // a brother's
    public void An_older_copy_asks_nothing_unless_it_is_somebody_elses(string copy, bool asks)
    {
        var cloud = Start(played: 100, copy);
        Until(() => cloud.CloudSaveData != null);
        // A few frames more, so that a window that shouldn't open would have had its chance.
        Frames(3);
        Assert.Equal(asks, MenuWindowsLoader.Load<FoundCloudSaveWindow>().IsActivated());
        Assert.Equal(5, SaveManager.COUPONS);
    }

    /// <summary>
    /// Only 6 with 9000 leads to a copy; either value alone is too little.
    /// </summary>
    [Theory]
    [InlineData(5, 9000, false), InlineData(6, 9000, true), InlineData(6, 60, false)]
    public void A_copy_that_nobody_asked_for_waits_until_there_is_something_to_keep(int completed, double played, bool isWritten)
    {
        Scenes.Lasting.Add(new SceneObject { Components = { new GPSSaveManager() } });
        bool hasLooked = false;
        GPSSaveManager.OnLoad.Add(_ => hasLooked = true);
        Open(completed, () => (SaveManager.TIME_LEFT, SaveSettingsValues.CLOUD_FOLDER) = (played, _folder));
        Until(() => hasLooked);
        // Raised only after OnLoad has told that the folder was looked into, so a missing file is
        // due to the rule and not to an early request.
        SaveDataController.OnSaveToCloud.Raise();
        if (isWritten) Until(() => File.Exists(Copy));
        else for (int i = 0; i < 100; i++) { Thread.Sleep(1); Frames(1); }
        Assert.Equal(isWritten, File.Exists(Copy));
    }

    [Fact]
    public void Half_a_file_is_waited_for_then_set_aside_and_the_copy_before_it_counts()
    {
        File.WriteAllText(Copy + ".previous", Ahead);
        var cloud = Start(played: 100, "half a fi");
        Until(() => MenuWindowsLoader.Load<FoundCloudSaveWindow>().IsActivated());
        ButtonOf("Keep this one").Click();
        Until(() => File.Exists(Copy) && File.ReadAllText(Copy).Contains("\"COUPONS\": 5"));
        // The broken file is kept under another name. Were it moved to ".previous" like an
        // ordinary copy, it would destroy the only readable one.
        Assert.Equal("half a fi", File.ReadAllText(Directory.GetFiles(_folder, "*unreadable*").Single()));
        Assert.Equal(Ahead, File.ReadAllText(Copy + ".previous"));
    }

    [Fact]
    public void A_folder_that_is_gone_is_told_and_used_again_when_it_is_back()
    {
        var cloud = Start(played: 100);
        string stick = Path.Combine(_folder, "stick");
        List<bool> written = [];
        GPSSaveManager.OnSave.Add(written.Add);
        // The folder doesn't exist yet, and choosing it creates it. A later write must not do so:
        // once it has gone, the write fails and leaves it missing until somebody brings it back.
        cloud.Choose(stick);
        Until(() => written.Count == 1);
        Directory.Delete(stick, true);
        cloud.WriteNow();
        Until(() => written.Count == 2);
        Assert.Equal("cloud.gone", GPSSaveManager.Trouble);
        Assert.False(Directory.Exists(stick));
        Directory.CreateDirectory(stick);
        cloud.WriteNow();
        Until(() => written.Count == 3);
        Assert.Equal([true, false, true], written);
        Assert.Null(GPSSaveManager.Trouble);
    }
}
