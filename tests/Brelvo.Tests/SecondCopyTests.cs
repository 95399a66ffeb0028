using Brelvo.Game.Menu.Windows;
using Brelvo.Game.Services;

namespace Brelvo.Tests;

public sealed class SecondCopyTests : OpenMenu, IDisposable
{
    readonly string _folder = Directory.CreateTempSubdirectory().FullName;

    public void Dispose() => Directory.Delete(_folder, true);

    string Copy => Path.Combine(_folder, "Brelvo save copy.json");

    GPSSaveManager Start(double played, string copy = "")
    {
        if (copy != "") File.WriteAllText(Copy, copy);
        var cloud = new GPSSaveManager();
        Scenes.Lasting.Add(new SceneObject { Components = { cloud } });
        Open(3, () => (SaveManager.TIME_LEFT, SaveManager.COUPONS, SaveSettingsValues.CLOUD_FOLDER) = (played, 5, copy == "" ? "" : _folder));
        return cloud;
    }

    const string Ahead = """{ "IS_SAVED": true, "COUPONS": 70, "TIME_LEFT": 9000, "COMPLETED_LEVELS": [1, 2], "CLOUD_FOLDER": "/elsewhere" }""";

    [Fact]
    public void A_chosen_folder_gets_the_whole_save_and_keeps_the_copy_before_it()
    {
        var cloud = Start(played: 100);
        Assert.False(cloud.Choose("not a whole path"));
        Assert.True(cloud.Choose(_folder));
        Until(() => File.Exists(Copy));
        Assert.Contains("\"COUPONS\": 5", File.ReadAllText(Copy));
        SaveManager.COUPONS = 6;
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
        Until(() => written == 2); // first without what belongs to this device
        File.WriteAllText(Copy, Ahead);
        File.SetLastWriteTimeUtc(Copy, DateTime.UtcNow.AddMinutes(1));
        SaveDataController.ForceCloud();
        Until(() => MenuWindowsLoader.Load<FoundCloudSaveWindow>().IsActivated());
        Application.Quit();
        Assert.Contains("\"COUPONS\": 70", File.ReadAllText(Copy));
    }

    [Theory]
    [InlineData("""{ "IS_SAVED": true, "TIME_LEFT": 50, "COMPLETED_LEVELS": [1, 2] }""")] // this save has gone on from it
    [InlineData("""{ "IS_SAVED": true, "TIME_LEFT": 9000, "COMPLETED_LEVELS": [1] }""")]
    [InlineData("half a fi")]
    public void Any_other_copy_asks_nothing(string copy)
    {
        var cloud = Start(played: 100, copy);
        Until(() => cloud.CloudSaveData != null);
        Frames(3);
        Assert.False(MenuWindowsLoader.Load<FoundCloudSaveWindow>().IsActivated());
        Assert.Equal(5, SaveManager.COUPONS);
    }
}
