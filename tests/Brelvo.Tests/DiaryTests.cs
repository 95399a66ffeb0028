/*
 * Tests the diary from the queueing of an event to the line in the file. The constructor gives
 * every test its own folder and a running AnalyticsManager with the diary switched on; a test then
 * queues events, lets time pass and reads them back through Events. Writing goes on in the
 * background, so LineFile.Finish has to come before any reading or deleting.
 */
using System.Text.Json.Nodes;
using System.Text.RegularExpressions;
using Brelvo.Engine.Storage;
using Brelvo.Game.Rewards.Store;
using Brelvo.Game.Services.Adverts;
using Brelvo.Game.Services.Analytics;

namespace Brelvo.Tests;

public sealed class DiaryTests : Fresh, IDisposable
{
    readonly string _folder = Directory.CreateTempSubdirectory().FullName;

    public DiaryTests()
    {
        // Set before the AnalyticsManager lives, so that nothing is written outside the test's own
        // folder.
        UserFolder.Path = _folder;
        Live(new AnalyticsManager());
        SettingChanges.ChangeDiary(true);
        Seconds(.2f);
    }

    public void Dispose()
    {
        // Both writers must be done before the path is taken away and the folder deleted, or a
        // late write would meet a missing folder.
        LineFile.Finish();
        SafeFile.Finish();
        UserFolder.Path = null;
        Directory.Delete(_folder, true);
    }

    static AnalyticsManager Analytics => AnalyticsManager.Instance!;

    /// <summary>
    /// Gives the names in the order of the file. Lines without an "event" yield null and are
    /// dropped by OfType, so other entries do not disturb the comparison.
    /// </summary>
    string[] Events()
    {
        LineFile.Finish();
        return
        [
            .. File.ReadLines(Path.Combine(_folder, "diary.jsonl"))
                .Select(line => JsonNode.Parse(line)!["event"]).OfType<JsonNode>().Select(e => e.ToString()),
        ];
    }

    [Fact]
    public void The_first_512_of_many_events_are_written_in_order_three_at_a_time()
    {
        for (int i = 0; i < 600; i++) Analytics.QueueEvent($"{i}");
        Seconds(.1f);
        Assert.InRange(Events().Length, 1, 3);
        // 512 events at three a time need 171 rounds, which must fit into these 25 seconds. The
        // last 88 of the 600 are dropped, not the first.
        Seconds(25);
        Assert.Equal(Enumerable.Range(0, 512).Select(i => $"{i}"), Events());
    }

    [Fact]
    public void Nothing_is_written_during_an_advert_nor_shortly_after()
    {
        AdsManager.AdsOpened = true;
        Analytics.QueueEvent("later");
        Seconds(1);
        AdsManager.AdsOpened = false;
        // The silence after an advert lasts longer than .7 and at most 1 second.
        Seconds(.7f);
        Assert.Empty(Events());
        Seconds(.3f);
        Assert.Equal(["later"], Events());
    }

    [Fact]
    public void Who_ends_his_diary_is_no_longer_written_about()
    {
        Analytics.QueueEvent("a");
        Seconds(.2f);
        SettingChanges.ChangeDiary(false);
        Analytics.QueueEvent("b");
        Log.Error("c");
        Seconds(.2f);
        // Switching on again must not bring up "b" or "c", which came while the diary was off.
        SettingChanges.ChangeDiary(true);
        Seconds(.2f);
        SaveSettingsValues.DIARY = false; // as in the save of another computer, which he has taken over
        SettingsSetup.OnUpdatedSettings.Raise();
        Analytics.QueueEvent("d");
        Seconds(.2f);
        Assert.Equal(["a"], Events());
        // Searches the whole text, because Events would pass over an entry that has no event name.
        Assert.DoesNotContain("\"c\"", File.ReadAllText(Path.Combine(_folder, "diary.jsonl")));
    }

    [Fact]
    public void There_are_never_more_than_two_files_of_the_agreed_size()
    {
        var file = new LineFile("small.jsonl", 1000);
        // The lines hold 5,290 characters before their line ends, so the limit of 1000 is passed
        // several times; the newest lines stay in the file with the plain name.
        for (int i = 0; i < 100; i++) file.Add($"{i} {new string('.', 50)}");
        LineFile.Finish();
        var files = Directory.GetFiles(_folder, "small*");
        Assert.Equal(2, files.Length);
        Assert.All(files, f => Assert.InRange(new FileInfo(f).Length, 1, 1000));
        Assert.StartsWith("99", File.ReadLines(Path.Combine(_folder, "small.jsonl")).Last());
    }

    [Theory]
    [InlineData("Canvas Mini games", "canvas_mini_games"), InlineData("", "unknown"), InlineData(null, "unknown"), InlineData("Ж-1", "ж-1")]
    public void Names_are_written_alike(string? text, string name) => Assert.Equal(name, AnalyticsManager.Normalize(text));

    [Fact]
    public void What_was_bought_has_the_same_name_in_every_language()
    {
        LocalizationManager.SetLanguage(LocalizationManager.Russian);
        SaveManager.CURRENCY_LONG = long.MaxValue;
        KnifeOffers.Specific()[0].Buy();
        Seconds(1);
        // The pattern takes only Latin small letters, so a Russian name would not match and would
        // leave an empty group.
        Assert.Equal(["spend_currency", "got"], Events().Select(name => Regex.Match(name, "^(spend_currency|got)_[a-z_']+$").Groups[1].Value));
    }

    [Fact]
    public void Only_the_steps_that_count_are_told()
    {
        // Of these levels 9 and 260 are left out, as are the exchange of 2500 and the bet below.
        foreach (int level in (int[])[1, 9, 10, 250, 260]) MenuEventsManager.UpgradeInClicker("Sharp Edge", level);
        MenuEventsManager.Exchange(2500);
        MenuEventsManager.Exchange(3000);
        CurrencyWallet.OnSpendCurrency.Raise("stonks_bet", 5);
        CurrencyWallet.OnSpendCurrency.Raise("Season", 5);
        Seconds(1);
        Assert.Equal(
            [
                "clicker_sharp_edge_1",
                "clicker_sharp_edge_10",
                "clicker_sharp_edge_250",
                "exchange_coupons_to_currency_3000",
                "spend_currency_season",
            ],
            Events());
    }
}
