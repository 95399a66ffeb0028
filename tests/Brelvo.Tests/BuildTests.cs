/*
 * Checks the settings that come from data files: remote values, the builds they unlock and the
 * developer flags. Tests that need their own values copy build.jsonc to a temporary folder, point
 * DataFile.Folder at it, publish a remote-config.jsonc there and wait for RemoteConfigController
 * to fetch it. The folder must be set before the controller goes live, as that starts the
 * fetching.
 */
using Brelvo.Game.Menu.Selection;

namespace Brelvo.Tests;

public sealed class BuildTests : Fresh, IDisposable
{
    /// <summary>
    /// xUnit makes a new instance for each test case, so each has a folder of its own, which
    /// Dispose deletes.
    /// </summary>
    readonly string _folder = Directory.CreateTempSubdirectory("data").FullName;
    public void Dispose() => Directory.Delete(_folder, true);

    void Publish(string values) => File.WriteAllText(Path.Combine(_folder, "remote-config.jsonc"), values);

    [Fact]
    public void Remote_values_come_as_soon_as_the_server_answers()
    {
        File.Copy(DataFile.PathOf("build.jsonc"), Path.Combine(_folder, "build.jsonc"));
        DataFile.Folder = _folder;
        int told = 0;
        RemoteConfigController.OnFetched.Add(() => told++);
        Live(new RemoteConfigController());
        // Nothing is published yet, so the first fetch fails with one error and the value from
        // before any fetch, 120, stays in force.
        Until(() => Errors.Count == 1, .001f);
        Assert.Equal((false, 120), (RemoteConfigController.IsFetched, RemoteConfigController.SecondsBetweenAds));

        // One value is a word where a number is expected: it becomes 0 and the others still
        // arrive. The seconds between adverts are left out and so take their fetched default, 180.
        Publish("""{ "premiumPacksState": 7, "matchmaking_mode": "often", "multiplayerDailyRewardsMultiplier": 2 }""");
        // The next attempt comes about ten seconds after the failure: not yet at 9.5, but by 10.5.
        Seconds(9.5f);
        Assert.Equal(0, told);
        Seconds(1);
        Until(() => RemoteConfigController.IsFetched, .001f);
        Assert.Equal((1, 180, 7, 0, 2f), (told, RemoteConfigController.SecondsBetweenAds, RemoteConfigController.PremiumPacksState,
            RemoteConfigController.MatchmakingMode, RemoteConfigController.MultiplayerDailyRewardsMultiplier));
    }

    /// <summary>
    /// The copied build file stands for build 18. Numbers between underscores are compared whole,
    /// so "181" doesn't open it although it contains 18.
    /// </summary>
    [Theory]
    [InlineData("16_17_18", true)]
    [InlineData("16_17", false)]
    [InlineData("181", false)]
    public void Promo_codes_open_for_the_builds_named(string builds, bool open)
    {
        File.Copy(DataFile.PathOf("build.jsonc"), Path.Combine(_folder, "build.jsonc"));
        DataFile.Folder = _folder;
        Publish($$"""{ "promocodes_enabled_builds": "{{builds}}" }""");
        Live(new RemoteConfigController());
        Until(() => RemoteConfigController.IsFetched, .001f);
        Assert.Equal(open, RemoteConfigController.PromoCodesEnabled);
    }

    [Fact]
    public void The_shipped_values_let_this_version_play_with_others()
    {
        Live(new RemoteConfigController());
        Until(() => RemoteConfigController.IsFetched, .001f);
        Assert.True(RemoteConfigController.MultiplayerEnabled);
        // Despite its name, the value has to list this version for it to play with others, so a
        // new version number must be added there too.
        Assert.Contains(typeof(RemoteConfigController).Assembly.GetName().Version!.ToString(3), RemoteConfigController.MultiplayerNeedUpdateApp.Split('_'));
    }

    [Fact]
    public void Developer_flags_need_the_master_switch()
    {
        DebugParameters.Build = new() { Debug = new(AdsDebug: true, ItemsHaveGetItemButton: true) };
        var button = Live(new ButtonDebugAddItems()).Object;
        Assert.Equal((false, false), (DebugParameters.GetAdsDebug(), button.ActiveSelf));
        // The master switch reveals just the flags that are set: promo codes stay off because
        // theirs isn't.
        DebugParameters.Build = DebugParameters.Build with { DebugFunctions = true };
        button.SetActive(true);
        Assert.Equal((true, false, true), (DebugParameters.GetAdsDebug(), DebugParameters.GetPromoCodesDebug(), button.ActiveSelf));
    }
}
