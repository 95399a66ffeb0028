/*
 * Runs two complete games side by side against a real session server on this machine and checks
 * how players meet, race, leave and come back. The constructor starts the server, prepares both
 * games through Begin, starts them and waits for their menus; after that a test acts in one game
 * with Do and waits with Until. The static helpers read whichever game they are run in, so the
 * same condition can be asked of both. Nothing moves between the waits, since it is Until that
 * advances the frames. A second class checks how the name of a room is entered.
 */
using Brelvo.Game.Level;
using Brelvo.Game.Level.Design;
using Brelvo.Game.Menu;
using Brelvo.Game.Multiplayer;
using Brelvo.Game.Multiplayer.Windows;
using Brelvo.Game.Setup;
using Brelvo.Game.World;
using Brelvo.Network.Server;

namespace Brelvo.Tests;

/// <summary>Two players in the lobby, each with a whole game: what the one sees of the other, and where every way out leads.</summary>
public sealed class LobbyTests : PlayedLevel, IDisposable
{
    /// <summary>
    /// Names the entry in AppContext, which belongs to the whole process, through which the static
    /// Begin learns the port inside either game.
    /// </summary>
    const string Port = "the lobby's port";

    readonly SeparateGame _me = new(), _friend = new();
    SessionServer _server = new(new() { Port = 0 });

    public LobbyTests()
    {
        // Port 0 lets the system choose a free port, so the number can be read only after the
        // start, and must be stored before Begin asks for it.
        Assert.True(_server.Start());
        AppContext.SetData(Port, _server.Port);
        foreach (var game in Both) game.Do(Begin);
        // Gives the friend an orange harbour and 4242 defeats, by which the first test recognises
        // it. The handler has to be added before the game starts, since it runs ahead of the
        // loading of the save.
        _friend.Do(() => SaveManager.OnBeforeDatabaseLoaded.Add(() =>
        {
            SavePolygonValues.BOUGHT_UPGRADES_ID.AddRange(["color_orange", "banner_losescount1"]);
            (SavePolygonValues.SHOP_UPGRADES_EQUIPPED["color"], SaveManager.DEFEATS) = ("color_orange", 4242);
        }));
        foreach (var game in Both) game.Do(() => GameProgram.Start(null));
        Until(() => MenuController.InstanceOrNone is { IsLoaded: true }, Both);
    }

    public void Dispose() => _server.Dispose();

    static void Begin()
    {
        SaveManager.OnBeforeDatabaseLoaded.Add(() => { SaveManager.COMPLETED_LEVELS.Add(1); SaveManager.TUTORIALS_COMPLETED.Add("goals"); });
        AddStages();
        var level = Level(2);
        // Adds the test level behind the catalogue's own levels, in a lasting object, so that
        // Enter can find it by its name once the menu is open.
        Scenes.Lasting.Add(new SceneObject
        {
            Components =
            {
                new LevelsHandler { AllLevelsInfo = [.. LevelCatalogue.All.Levels, level], WinRewards = new([new(level, 100, 50, 10)]) },
            },
        });
        NetworkSession.Servers = [new("test", "127.0.0.1", (int)AppContext.GetData(Port)!)];
        LobbyController.OnNewLobby.Add((_, _) => _rooms++);
    }

    SeparateGame[] Both => [_me, _friend];
    static int _rooms;
    static MultiplayerController Room => MultiplayerController.Instance!;
    /// <summary>
    /// Counts the players this game knows to be initialized, itself included, so 2 means that the
    /// two have really met.
    /// </summary>
    static int Here => Room.NetworkPlayersList.Count(p => p.State.IsInitialized);
    /// <summary>
    /// A code with "fr" is a room among friends, named X here; "df" is what an empty name gives,
    /// the public room.
    /// </summary>
    static void Enter() => Enter("frX");
    static void Enter(string code) => LobbyController.Instance!.FindOrCreateLobby(LevelsHandler.Instance!.GetLevelInformationByName("Test")!, code);

    /// <summary>
    /// Goes down through active widgets only, so whatever lies in a hidden one is left out, and a
    /// parent comes before its children. The starting widget itself isn't returned.
    /// </summary>
    static IEnumerable<Widget> Seen(Widget from) => from.Children.OfType<Widget>().Where(w => w.ActiveSelf).SelectMany(w => Seen(w).Prepend(w));
    /// <summary>All texts of the page or window in front.</summary>
    static string Front => Canvases.Front() is { } front ? string.Join("|", Seen(front).OfType<Label>().Select(l => l.Text)) : "";
    static bool Says(string key) => Front.Contains(LocalizationManager.GetLocalization(key));
    static void Click(string key) => Seen(Canvases.Front()!).OfType<Button>().First(b => b.Label?.Key == key).Click();

    /// <summary>
    /// Runs a frame in both games per round, even when just one is waited for, because the other
    /// has to keep answering. The intro is skipped so that runs begin, and the short sleep gives
    /// the network real time. The condition must hold in the given games at once; after 3000 rounds
    /// the test fails with the scene, the pause state and the texts in front.
    /// </summary>
    void Until(Func<bool> isSo, params SeparateGame[] games)
    {
        for (int i = 0; i < 3000 && !games.All(g => g.Ask(isSo)); i++)
        {
            foreach (var game in Both) game.Do(() => { Frames(1); if (GameProcess.InstanceOrNone is { IsIntro: true }) GameEventsManager.SkipIntro(); });
            Thread.Sleep(2);
        }
        Assert.All(games, g => Assert.True(g.Ask(isSo), g.Ask(() => $"{Scenes.Current.Name} {GameProcess.InstanceOrNone?.IsPaused} {Front}")));
    }

    [Fact]
    public void Behind_the_lobby_lies_the_harbour_of_whom_one_looks_at_until_he_goes()
    {
        _me.Do(Enter);
        Until(() => Says("lobby.invite"), _me);
        _friend.Do(Enter);
        Until(() => Here == 2, Both);
        Until(() => !Says("lobby.invite"), _me);
        _me.Do(() => Press(Key.E));
        Until(() => GlobalShaderValues.Instance!.GlowColor == LevelColors.Orange && Says("lobby.room_of"), _me);
        Assert.True(_me.Ask(() => Below(Scenes.Current).OfType<Label>().Any(l => l.Text == "4242")));

        // With someone else in the room, Escape asks first, so leaving takes a second step; a
        // player who is alone is out after one press.
        _friend.Do(() => { Press(Key.Escape); Click("lobby.leave_now"); });
        Until(() => GlobalShaderValues.Instance!.GlowColor != LevelColors.Orange && Says("lobby.own_room") && Says("lobby.invite"), _me);
        Assert.False(_me.Ask(() => Below(Scenes.Current).OfType<Label>().Any(l => l.Text == "4242")));
        Assert.True(_friend.Ask(() => Canvases.Front() is not LobbyPage && !Room.EnabledMultiplayer));
    }

    [Fact]
    public void Who_is_alone_runs_meanwhile_and_who_comes_later_is_in_the_race_at_once()
    {
        _me.Do(Enter);
        Until(() => Says("lobby.meanwhile"), _me);
        _me.Do(() => Click("lobby.meanwhile"));
        Until(() => GameProcess.InstanceOrNone is { IsGameProcessPlaying: true }, _me);
        _friend.Do(Enter);
        // The friend comes while the race is running and must be offered to join it, not be left
        // waiting for the next.
        Until(() => Here == 2 && Says("lobby.race_on"), _friend);
        _friend.Do(() => Click("lobby.get_ready"));
        Until(() => GameProcess.InstanceOrNone is { IsGameProcessPlaying: true } && Here == 2, Both);
    }

    [Fact]
    public void Two_who_met_in_a_public_room_run_without_a_third()
    {
        foreach (var game in Both) game.Do(() => Enter("df"));
        Until(() => Here == 2 && Says("lobby.meanwhile"), Both);
        _me.Do(() => Click("lobby.meanwhile"));
        Until(() => Says("lobby.running"), _friend);
        _friend.Do(() => Click("lobby.get_ready"));
        Until(() => GameProcess.InstanceOrNone is { IsGameProcessPlaying: true } && Here == 2, Both);
    }

    [Fact]
    public void Who_races_again_finds_his_friends_also_when_they_have_chosen_another_level()
    {
        _friend.Do(Enter);
        Until(() => Says("lobby.meanwhile"), _friend);
        _friend.Do(() => Click("lobby.meanwhile"));
        Until(() => GameProcess.InstanceOrNone is { IsGameProcessPlaying: true }, _friend);
        // The same code with another level: the friend is still in his run, so this player is
        // alone at first. Racing again must then bring the friend here.
        _me.Do(() => LobbyController.Instance!.FindOrCreateLobby(LevelsHandler.Instance!.AllLevelsInfo[1], "frX"));
        Until(() => Here == 1, _me);
        _friend.Do(() => LobbyController.RaceAgain());
        Until(() => Here == 2, Both);
    }

    [Fact]
    public void A_room_that_is_gone_or_never_opens_says_so_and_can_be_entered_again()
    {
        _me.Do(Enter);
        Until(() => Here == 1, _me);
        _me.Do(() => MultiplayerEventsManager.CloseRoom()); // as when a race is over there: nobody waits in a room that can't begin
        // The second room opens by itself after the first is closed, without another Enter.
        Until(() => _rooms == 2 && Here == 1 && !Room.RoomIsClosed, _me);
        int port = _server.Port;
        _server.Dispose();
        Until(() => Says("lobby.lost"), _me);
        // The new server must take the old port, as the games were given their server list once,
        // in Begin.
        _server = new(new() { Port = port });
        Assert.True(_server.Start());
        _me.Do(() => Click("lobby.again"));
        Until(() => Here == 1 && Says("lobby.invite"), _me);
        _me.Do(() => Press(Key.Escape)); // nobody waits: one press is enough
        Assert.True(_me.Ask(() => Canvases.Front() is not LobbyPage));

        _server.Dispose();
        _server = new(new() { Port = port, Connections = 0 }); // it is full
        Assert.True(_server.Start());
        // The first round leaves the failed page and enters anew; the second stays on it, so that
        // its own button can be tried when the server has room again.
        for (int i = 0; i < 2; i++)
        {
            _me.Do(() => Enter("df"));
            Until(() => Says("lobby.failed"), _me);
            if (i == 1) break;
            _me.Do(() => Press(Key.Escape));
            Until(() => Canvases.Front() is not (LobbyPage or SimpleWindowGameObject), _me);
        }
        _server.Dispose();
        _server = new(new() { Port = port });
        Assert.True(_server.Start());
        _me.Do(() => Click("lobby.again"));
        Until(() => Here == 1 && Says("lobby.invite"), _me);
        Assert.Equal(0, _me.Ask(() => Log.Errors));
    }
}

public sealed class RoomNameTests : Fresh
{
    [Fact]
    public void A_name_is_typed_or_pasted_as_far_as_it_fits()
    {
        var window = new MenuSelectRoomUI();
        Scenes.Current.Add(new Canvas { Children = { window } });
        var name = Below(window).OfType<TextField>().Single();
        foreach (char key in "123456789012345") window.InputMessage($"{key}");
        // Fifteen characters are in, so the first x fits as the sixteenth and the second is
        // refused.
        for (int i = 0; i < 2; i++) window.InputMessage("x");
        Assert.Equal("123456789012345x", name.Text);
        // A pasted text replaces the name as a whole or not at all: 17 characters leave the old
        // name standing, 16 are taken, and a line break at the end is dropped.
        foreach (var (copied, then) in new[] { ("seventeen letters", "123456789012345x"), ("sixteen letters!", "sixteen letters!"), ("Mara\n", "Mara") })
        {
            Clipboard.Text = copied;
            window.PasteMessage();
            Assert.Equal(then, name.Text);
        }
        Assert.Equal(["df", "frMara"], [MultiplayerProperties.CodeOf(""), MultiplayerProperties.CodeOf(name.Text)]);
    }
}
