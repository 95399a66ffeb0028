using Brelvo.Engine.UI.Windows;
using Brelvo.Game.Items.Widgets;
using Brelvo.Game.Multiplayer;
using Brelvo.Game.Multiplayer.Ways;
using Brelvo.Game.Multiplayer.Windows;
using Brelvo.Game.Rewards;

namespace Brelvo.Tests;

/// <summary>From the menu to a room, with what the day brings.</summary>
public sealed class WaysToRaceTests : OpenMenu
{
    static readonly DateTime Noon = new(2026, 3, 14, 12, 0, 0);

    static RacesPage Page => (RacesPage)Pages.Current!;
    static SingleRewardView[] Gifts => [.. Seen(Page).OfType<SingleRewardView>()];

    public WaysToRaceTests()
    {
        Now(Noon);
        RemoteConfigController.MultiplayerEnabled = true;
        Scenes.Lasting.Add(new SceneObject { Components = { new MultiplayerController() } });
    }

    static void OpenRaces(Action? progress = null)
    {
        Open(5, progress);
        ButtonOrRow("races.title").Submit();
        Frames(2);
    }

    static Control ButtonOrRow(string key) => Seen().OfType<Control>().First(c => c is not IFocusHolder && Texts(c).Contains(LocalizationManager.GetLocalization(key)));

    /// <summary>Raced to the finish, earlier that day.</summary>
    static void Raced(int count)
    {
        SaveMultiplayerValues.BeginDay();
        SaveMultiplayerValues.COMPLETED_DAILY_LEVELS.AddRange(DailyRaces.Today.Take(count).Select(l => l.LevelName));
    }

    [Theory]
    [InlineData("2024-01-01", 0), InlineData("2024-01-05 23:59:59", 0), InlineData("2023-12-31", 3), InlineData("2024-01-03 00:00:01", 2)]
    public void The_sets_of_levels_follow_each_other_day_by_day(string utc, int index) =>
        Assert.Equal(index, DailyRaces.GetIndex(4, DateTime.Parse(utc, System.Globalization.CultureInfo.InvariantCulture)));

    [Fact]
    public void What_was_raced_today_pays_once_however_often_the_page_was_opened()
    {
        int told = 0, toldMain = 0;
        MenuEventsManager.OnTakeDailyBonus.Add(() => told++);
        MenuEventsManager.OnTakeMainDailyBonus.Add(() => toldMain++);
        RemoteConfigController.MultiplayerDailyRewardsMultiplier = 1.5f;
        OpenRaces(() => Raced(2));
        Assert.Contains("2 / 3", Texts(Page));
        Assert.Equal([RewardState.Ready, RewardState.Ready, RewardState.OutOfReach, RewardState.OutOfReach], Gifts.Select(g => g.State));

        Raced(3);
        for (int i = 0; i < 2; i++) { Press(Key.Escape); MenuWindowsLoader.Open<MultiplayerStartScreen>(); Frames(2); }
        int cases = SaveManager.SAVED_CASES_DICTIONARY.Values.Sum();
        for (int i = 0; i < 2; i++) foreach (var gift in Gifts) gift.Submit();
        Assert.Equal((3, 1, 15 + 22 + 37, 4), (told, toldMain, SaveMultiplayerValues.LIKES, SaveManager.SAVED_CASES_DICTIONARY.Values.Sum() - cases));

        Now(Noon.AddHours(13)); // the page stays open past midnight
        Seconds(2);
        Assert.All(Gifts, g => Assert.Equal(RewardState.OutOfReach, g.State));
        Assert.Equal([], Errors);
    }

    [Fact]
    public void Each_way_leads_into_its_room()
    {
        var entered = new List<string>();
        LobbyController.OnNewLobby.Add((level, code) => entered.Add($"{DailyRaces.Today.IndexOf(level)} {code}"));
        OpenRaces(() => SaveManager.USER_PROMO_ID2 = "1234567");
        Seen(Page).OfType<Button>().Where(b => Texts(b).Contains("Race")).ElementAt(1).Click();
        Assert.Equal(["1 df"], entered);
    }
}
