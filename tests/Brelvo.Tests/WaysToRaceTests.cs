/*
 * Follows the player from the menu into a race room: daily gifts, the ways to enter, the search
 * over several servers, closed gates and invitations. The constructor fixes the clock, empties the
 * server list and waits for the remote configuration; a test then sets its own servers or values
 * and opens the menu, often through OpenRaces. Servers are real ones on this computer, reached
 * over a delayed line, and other players are sessions that the test itself must keep updating.
 * Both are kept in _world and closed by Dispose.
 */
using Brelvo.Crowd;
using Brelvo.Game.Items.Widgets;
using Brelvo.Game.Multiplayer;
using Brelvo.Game.Multiplayer.Ways;
using Brelvo.Game.Multiplayer.Windows;
using Brelvo.Game.Rewards;
using Brelvo.Game.Services;
using Brelvo.Game.Services.Portals;
using Brelvo.Network;
using Brelvo.Network.Server;

namespace Brelvo.Tests;

/// <summary>From the menu to a room, with what the day brings.</summary>
public sealed class WaysToRaceTests : OpenMenu, IDisposable
{
    /// <summary>
    /// Disposed from front to back: sessions are put in at the front, and a line comes before its
    /// server, so players leave before what they are connected to goes away.
    /// </summary>
    readonly List<IDisposable> _world = [];
    /// <summary>
    /// A fixed day gives every run the same daily levels, and thirteen hours on it is one o'clock
    /// of the next day.
    /// </summary>
    static readonly DateTime Noon = new(2026, 3, 14, 12, 0, 0);

    static RacesPage Page => (RacesPage)Pages.Current!;
    /// <summary>
    /// Gathered anew at each reading, so a gift's state is that of the page as it stands now.
    /// </summary>
    static SingleRewardView[] Gifts => [.. Seen(Page).OfType<SingleRewardView>()];

    public WaysToRaceTests()
    {
        // Clock, servers and build are set before the controllers exist, so that these start with
        // the test's values.
        Now(Noon);
        NetworkSession.Servers = [];
        DebugParameters.Build = DebugParameters.Build with { Connection = true };
        Scenes.Lasting.Add(new SceneObject { Components = { new MultiplayerController() } });
        Scenes.Lasting.Add(new SceneObject { Components = { new RemoteConfigController() } });
        // Tests overwrite values of the configuration afterwards; a fetch still under way could
        // replace them again.
        Until(() => RemoteConfigController.IsFetched);
    }

    public void Dispose()
    {
        NetworkSession.EndHost();
        foreach (var thing in _world) thing.Dispose();
    }

    static void OpenRaces(Action? progress = null)
    {
        // Tests use progress to set what the player has saved. It is handed to Open, so that it
        // does not have to be timed here.
        Open(5, progress);
        ButtonOrRow("races.title").Submit();
        Frames(2);
    }

    /// <summary>
    /// Finds the control by the translated text of a key, so it does not depend on the wording.
    /// When one control lies within another, both hold the text, and the first one seen is taken.
    /// </summary>
    static Control ButtonOrRow(string key) =>
        Seen().OfType<Control>().First(c => c is not IFocusHolder && Texts(c).Contains(LocalizationManager.GetLocalization(key)));

    /// <summary>Raced to the finish, earlier that day.</summary>
    static void Raced(int count)
    {
        // Levels are taken from the front of today's list, so Raced(3) includes the ones of
        // Raced(2).
        SaveMultiplayerValues.BeginDay();
        SaveMultiplayerValues.COMPLETED_DAILY_LEVELS.AddRange(DailyRaces.Today.Take(count).Select(l => l.LevelName));
    }

    /// <summary>
    /// Four sets change by whole days counted from 2024-01-01. The fifth of January is day 4 and
    /// begins again at 0 even a second before midnight; the day before the first is -1 and must
    /// give 3, not a negative index.
    /// </summary>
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
        // Three gifts belong to the single races, the last to all of them together, so that one
        // stays out of reach until the third race.
        Assert.Equal([RewardState.Ready, RewardState.Ready, RewardState.OutOfReach, RewardState.OutOfReach], Gifts.Select(g => g.State));

        Raced(3);
        // The page is closed and opened twice more, which would multiply the pay if an earlier
        // opening still took part.
        for (int i = 0; i < 2; i++) { Press(Key.Escape); MenuWindowsLoader.Open<MultiplayerStartScreen>(); Frames(2); }
        // The player may own cases already, so only the growth is compared.
        int cases = SaveManager.SAVED_CASES_DICTIONARY.Values.Sum();
        for (int i = 0; i < 2; i++) foreach (var gift in Gifts) gift.Submit();
        // Eight submits on four gifts pay four times: three daily bonuses and one main one, 74
        // likes and 4 cases. The second round over the gifts adds nothing.
        Assert.Equal((3, 1, 15 + 22 + 37, 4), (told, toldMain, SaveMultiplayerValues.LIKES, SaveManager.SAVED_CASES_DICTIONARY.Values.Sum() - cases));

        Now(Noon.AddHours(13)); // the page stays open past midnight
        // Gives the open page time to notice the new day by itself; nothing is reopened here.
        Seconds(2);
        Assert.All(Gifts, g => Assert.Equal(RewardState.OutOfReach, g.State));
        Assert.Equal([], Errors);
    }

    /// <summary>
    /// A room is written as the place of its level in today's list and its code. "df" is the room
    /// without a name, "fr" comes before a typed name or the player's own id. Sixteen letters still
    /// pass, seventeen enter nothing, which is what null stands for.
    /// </summary>
    [Theory]
    [InlineData("Race", "", "0 df"), InlineData("My room", "", "0 fr1234567"), InlineData("", "", "0 df")]
    [InlineData("", "sixteen letters!", "0 frsixteen letters!"), InlineData("", "seventeen letters", null)]
    [InlineData("", "Ann", "2 frAnn", 2), InlineData("My room", "", "1 fr1234567", 1)]
    public void Each_way_leads_into_its_room(string press, string name, string? room, int level = 0)
    {
        var entered = new List<string>();
        LobbyController.OnNewLobby.Add((level, code) => entered.Add($"{DailyRaces.Today.IndexOf(level)} {code}"));
        OpenRaces(() => SaveManager.USER_PROMO_ID2 = "1234567");
        foreach (char letter in name) Page.Room.Type(letter);
        // Each step to the right chooses the next level of the day, so two steps give the 2 in "2
        // frAnn".
        for (int i = 0; i < level; i++) Seen(Page).OfType<Selector>().Single().Step(Vector2.UnitX);
        var button = press == "" ? Page.Enter : ButtonOf(press);
        for (int i = 0; i < 2; i++) button.Click(); // a double click enters once
        if (room == null)
        {
            Seconds(1);
            Assert.Contains("At most 16 letters", Texts(Page));
        }
        else Until(() => entered.Count > 0);
        Assert.Equal(room == null ? [] : [room], entered.Distinct());
    }

    /// <summary>A server so many milliseconds away.</summary>
    ServerAddress Server(string code, int ping)
    {
        Frames(1); // what waits from here on comes back to the frames, and not to the test's runner
        // Port 0 lets the system choose a free port, so several servers can run side by side.
        var server = new SessionServer(new() { Port = 0 });
        server.Start();
        var line = Task.Run(() => new BadLine(server.Port, 0, ping / 2, 0)).Result; // it carries packets also while no frame runs
        _world.AddRange([line, server]);
        // The address names the line's port and not the server's. Going there directly would skip
        // the delay, half of the ping in each direction.
        return new(code, "127.0.0.1", line.Port);
    }

    /// <summary>Somebody on a server.</summary>
    Session Somebody(ServerAddress server, Dictionary<string, SessionValue> room)
    {
        var session = new Session(new EmptyWorld(), new([server]), Application.Version);
        _world.Insert(0, session);
        session.Start(new() { Properties = room });
        // No frame updates this session, so the test does it until the connection stands.
        Until(() => { session.Update(1 / 60f); return session.IsConnected; });
        return session;
    }

    [Theory]
    [InlineData("df", "Search"), InlineData("frAnn", "Race with friends"), InlineData("frAnn", "Own room"), InlineData("frAnn", "My room")]
    public void The_search_asks_the_nearest_server_first_and_enters_the_room_that_it_found(string code, string way)
    {
        ServerAddress far = Server("far", 80), near = Server("near", 20), middle = Server("middle", 45);
        // Listed neither by distance nor backwards, so a search that merely kept the order of the
        // list would be found out.
        NetworkSession.Servers = [far, near, middle];
        OpenRaces(() => SaveManager.USER_PROMO_ID2 = "Ann");
        // The third level of the day, so the check at the end tells the level of the found room
        // from the first one, with which a search begins.
        var level = Levels.AllLevelsInfo.First(l => l.LevelName == DailyRaces.Today[2].LevelName);
        var other = Somebody(far, MultiplayerProperties.Of(level, code));
        if (way == "Race with friends")
        {
            foreach (char letter in code[2..]) Page.Room.Type(letter);
            Page.Enter.Click();
        }
        else ButtonOf(way).Click();
        // This way asks for a name first; its field is submitted as it stands.
        if (way == "Own room") Below(MenuWindowsLoader.Load<MenuSelectRoomUI>()).OfType<TextField>().Single().Submit();
        var window = MenuWindowsLoader.Load<FindingGameWindow>();
        // The farthest server answers last, so once it is listed the others should be too.
        Until(() => Texts(window).Contains("FAR"));
        Assert.Equal(["FAR", "MIDDLE", "NEAR"], Texts(window).Intersect(["FAR", "MIDDLE", "NEAR"]).Order());
        // As they answered just now: a busy computer may make the way to any of them long.
        var pings = Texts(window).Where(t => t.EndsWith(" ms")).Select(t => int.Parse(t[..^3])).ToList();
        // Sorted by the measured times, whatever they are, instead of by the 20, 45 and 80 the
        // servers were given.
        Assert.Equal(pings.Order(), pings);
        // Two players as the other one counts them prove that the room was really entered. His
        // session has to be updated here to learn of it.
        Until(() => { other.Update(1 / 60f); return other.Players.Count == 2; });
        Assert.Equal(level, MultiplayerController.Instance!.SelectedLevelInformation);
        Until(() => !window.IsActivated());
    }

    [Fact]
    public void Friends_who_open_a_room_of_the_same_name_at_the_same_moment_meet_in_the_fullest()
    {
        var server = Server("home", 10);
        NetworkSession.Servers = [server];
        OpenRaces();
        Session[] others = [.. Enumerable.Range(0, 2).Select(_ => Somebody(server, MultiplayerProperties.Of(DailyRaces.Today[1], "frAnn")))];
        LobbyController.Instance!.FindOrCreateLobby(DailyRaces.Today[0], "frAnn"); // as if he hadn't found them yet
        // Three players seen by the first friend are both friends and this game. The level then
        // changes from the first of the day, which was asked for, to the second, which the
        // friends' room has.
        Until(() =>
        {
            foreach (var other in others) other.Update(1 / 60f);
            return others[0].Players.Count == 3;
        });
        Assert.Equal(DailyRaces.Today[1], MultiplayerController.Instance!.SelectedLevelInformation);
    }

    [Fact]
    public void A_search_can_be_stopped_at_once_and_one_in_vain_offers_a_room()
    {
        // So slow that the search is still asking when Escape is pressed.
        NetworkSession.Servers = [Server("slow", 300)];
        OpenRaces();
        Page.Search.Click();
        var window = MenuWindowsLoader.Load<FindingGameWindow>();
        Until(() => Texts(window).Contains("Asking…"));
        Press(Key.Escape);
        Assert.False(window.IsActivated());

        NetworkSession.Servers = [Server("empty", 10)];
        // The second click of a double click must not start another search beside the first.
        for (int i = 0; i < 2; i++) Page.Search.Click();
        Until(() => MenuWindowsLoader.Load<GameNotFoundWindow>().IsActivated());
        ButtonOf("Open a room").Click();
        Assert.Equal(DailyRaces.Today[0], MultiplayerController.Instance!.SelectedLevelInformation);
        Assert.Equal([], Errors);
    }

    /// <summary>
    /// The reasons are checked in the order network, profile, version. In the first row all three
    /// would apply. The list of versions is split at "_", and an entry must match whole: "1.0" does
    /// not let the game in, "1.0.0" does.
    /// </summary>
    [Theory]
    [InlineData(false, false, "2.0", "No network")] // only the first reason is told
    [InlineData(true, false, "2.0", "Races need a profile")]
    [InlineData(true, true, "2.0_1.0", "The others play a newer version")]
    [InlineData(true, true, "2.0_1.0.0", null)]
    public void A_closed_gate_says_why(bool isOnline, bool isSignedIn, string versions, string? reason)
    {
        DebugParameters.Build = DebugParameters.Build with { Connection = isOnline };
        (RemoteConfigController.MultiplayerNeedAuthorization, RemoteConfigController.MultiplayerNeedUpdateApp) = (true, versions);
        OpenRaces();
        // Signed out only once the page is open, so the gate has to look at the moment of the
        // click.
        if (!isSignedIn) GPGManager.SignOut();
        ButtonOf("Race").Click();
        Assert.Equal(reason == null, MultiplayerController.Instance!.SelectedLevelInformation != null);
        // Compares every open window's first text, so a second reason would fail the test as well.
        Assert.Equal(
            reason == null ? [] : [reason],
            Canvases.All.SelectMany(c => c.Children).OfType<MenuWindow>().Where(w => w.IsActivated()).Select(w => Texts(w)[0]));
    }

    [Theory]
    [InlineData(false, "Canvas Levels select type"), InlineData(true, "Multiplayer")]
    public void The_level_selection_begins_with_the_races_when_somebody_waits(bool hasMetOthers, string page)
    {
        var server = Server("home", 10);
        NetworkSession.Servers = [server];
        var other = Somebody(server, MultiplayerProperties.Of(Levels.AllLevelsInfo[1], "df"));
        Open(5, () => SaveMultiplayerValues.HAS_MET_OTHERS = hasMetOthers);
        // The other player is updated meanwhile so that he stays in his room to be noticed.
        if (hasMetOthers) Until(() => { other.Update(.01f); return Lookout.SomebodyWaits; });
        else for (int i = 0; i < 60; i++) { Thread.Sleep(10); Frames(1); }
        Pages.Open("Canvas Levels select type");
        Assert.Equal(page, Pages.CurrentName);
        Press(Key.Escape);
        // Going back leads straight to "Play", also when the races were opened in place of the
        // level selection.
        Assert.Equal("Play", Pages.CurrentName);
        Pages.Open("Canvas Levels select type"); // it chooses for him only once
        Assert.Equal("Canvas Levels select type", Pages.CurrentName);
    }

    [Fact]
    public void The_search_begins_with_what_is_next_for_the_player_unless_he_says_what_he_likes()
    {
        Open(4);
        var wishes = MenuWindowsLoader.Open<FastGameSearchSettings>();
        // Two wishes: first a room that fits the next step of the player, then, with nothing
        // asked, any room at all. After his own choice only one wish is left, so a room that does
        // not fit is not taken instead.
        Assert.Equal(["lb 1, dif 0, lm 0", ""], Asked());
        // Setting the index to 0 first makes Choose(2) a real change, whatever was chosen before.
        foreach (var choice in Below(wishes).OfType<Segments>()) { choice.Index = 0; choice.Choose(2); }
        Below(wishes).OfType<Switch>().Single().Flip();
        ButtonOf("Save").Click();
        Assert.Equal(["lb 1, dif 1, lm 1"], Asked());
        Seconds(1);
        MenuWindowsLoader.Open<FastGameSearchSettings>();
        ButtonOf("What is next for me").Click();
        Assert.Equal(["lb 1, dif 0, lm 0", ""], Asked());

        // Leaves out the keys "c" and "o", so only what concerns the level is compared.
        IEnumerable<string> Asked() =>
            wishes.Wishes().Select(w => string.Join(", ", w.Where(p => p.Key is not ("c" or "o")).Select(p => $"{p.Key} {p.Value}")));
    }

    /// <summary>
    /// An invitation needs a level number that exists and a room code. An unknown number, a word in
    /// its place or a missing code lead nowhere.
    /// </summary>
    [Theory]
    [InlineData("12", "fr1234567", true)]
    [InlineData("987654", "fr1234567", false)]
    [InlineData("twelve", "fr1234567", false)]
    [InlineData("12", null, false)]
    public void An_invitation_leads_into_its_room_from_the_menu_and_before_it(string level, string? code, bool leads)
    {
        Dictionary<string, string> invitation = new() { ["lId"] = level, ["lm"] = "1" };
        if (code != null) invitation["c"] = code;
        List<(int, string)> rooms = [];
        LobbyController.OnNewLobby.Add((entered, name) => rooms.Add((entered.LevelNumber, name)));
        (CrazyGamesWebGL.ContinueMultiplayerLobby, CrazyGamesWebGL.InviteRoomParameters) = (true, invitation);
        Open(5);
        Assert.Equal(leads ? [(12, code!)] : [], rooms);
        // The same invitation, now with the menu open. One room came from the opening itself, so a
        // good invitation makes two.
        CrazyGamesWebGL.OnJoinRoom.Raise(invitation);
        Assert.Equal(leads ? 2 : 0, rooms.Count);
    }
}
