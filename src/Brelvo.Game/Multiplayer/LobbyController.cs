using Brelvo.Game.Level;
using Brelvo.Game.Multiplayer.Ways;
using Brelvo.Game.Multiplayer.Windows;
using Brelvo.Game.Services.Portals;
using Brelvo.Network;

namespace Brelvo.Game.Multiplayer;

/// <summary>From the menu into a room, and from there into its race. Each computer begins by itself. The lobby's screen shows it.</summary>
public sealed class LobbyController : MonoSingleton<LobbyController>
{
    /// <summary>Seconds after which whoever began at the same moment has entered a room too.</summary>
    const float OthersAreIn = 3;

    /// <summary>A room of this level and code is being entered. How that ends is told by the events of the connection.</summary>
    public static readonly GameEvent<LevelInformation, string> OnNewLobby = new();

    LevelInformation? _levelInformation;

    // They outlive the menu, so that a race can lead to the next one.
    static string _code = "", _serverToken = "";
    static bool _again;

    /// <summary>What friends call the room in which the player was last; empty for a public one.</summary>
    public static string RoomName => MultiplayerProperties.NameOf(_code);

    static MultiplayerController Room => MultiplayerController.Instance!;

    /// <summary>Alone nobody gets ready. Who comes while the others race may still join them.</summary>
    public bool CanGetReady => Room is { NetworkPlayersList.Count: > 1 } && Room.GetStateAuthorityPlayer() is { PlayerLobbyInformation.ReadyToPlay: false };

    /// <param name="code">See <see cref="MultiplayerProperties"/>.</param>
    /// <param name="serverToken">The code of a region, if it is known where the others are.</param>
    public void FindOrCreateLobby(LevelInformation level, string code, string serverToken = "")
    {
        (_levelInformation, _code, _serverToken) = (level, code, serverToken);
        MenuWindowsLoader.Open<LobbyPage>();
        Room.StartShared(level, code, serverToken);
        OnNewLobby.Raise(level, code);
    }

    /// <summary>Into the room of an invitation, which names it as the session does.</summary>
    public void FindOrCreateLobby(Dictionary<string, string> parameters)
    {
        var level = int.TryParse(parameters.GetValueOrDefault(MultiplayerProperties.LevelIdName), out int number)
            ? LevelsHandler.Instance!.AllLevelsInfo.FirstOrDefault(l => l.LevelNumber == number) : null;
        if (level == null || !parameters.TryGetValue(MultiplayerProperties.CodeName, out string? code))
            Log.Error("Level information is null! Can't create lobby!");
        else if (MultiplayerStartScreen.CanPlayMultiplayer(true)) FindOrCreateLobby(level, code);
    }

    /// <summary>The same room once more, or a new one of its name; where it was, if that server still answers.</summary>
    public void EnterAgain() => FindOrCreateLobby(Room.SelectedLevelInformation!, _code, _serverToken);

    /// <summary>From the end of a race through the menu to a new one, where whoever wants the same is met.</summary>
    public static void RaceAgain()
    {
        _again = true;
        GameEventsManager.BackToMenu();
    }

    void Return()
    {
        if (CrazyGamesWebGL.ContinueMultiplayerLobby) FindOrCreateLobby(CrazyGamesWebGL.InviteRoomParameters);
        else if (_again && RoomName != "") // his friends may have chosen another level
            MenuWindowsLoader.Open<MultiplayerStartScreen>().CreateRoom(RoomName, Room.SelectedLevelInformation!);
        else if (_again) EnterAgain();
        (CrazyGamesWebGL.ContinueMultiplayerLobby, _again) = (false, false);
    }

    public void Ready() { if (CanGetReady) MultiplayerEventsManager.Ready(true); }

    /// <summary>While too few are there nobody needs to wait: he runs, and the others join his race.</summary>
    public void RunMeanwhile()
    {
        if (_levelInformation is not { } level || Room.GetStateAuthorityPlayer() == null) return;
        MultiplayerEventsManager.Ready(true);
        Play(level);
    }

    public void ExitLobby()
    {
        _levelInformation = null;
        Room.EnabledMultiplayer = false;
    }

    protected override void OnEnable()
    {
        Listen(MultiplayerEventsManager.OnDisconnected, () => _levelInformation = null);
        Listen(MenuEventsManager.OnMenuLoaded, Return);
        Listen(MultiplayerController.OnStartedShared, () =>
        {
            _serverToken = Room.SessionHandle!.Session.Region; // who was here will look for the others here
            Run(MeetOthers);
        });
        Listen(CrazyGamesWebGL.OnJoinRoom, FindOrCreateLobby);
    }

    // Who begins at the same moment as others may have found nobody yet, and has opened a room of his own: on another level under the same name,
    // or on another server of the local network. All then go where most are.
    async Task MeetOthers(CancellationToken life)
    {
        var room = Room.SessionHandle;
        await MainThread.RealSeconds(OthersAreIn, life);
        if (_levelInformation is not { } level) return;
        var wanted = RoomName == "" ? MultiplayerProperties.Of(level, _code) : WaitingRoom.Of(_code);
        var servers = await new Regions(NetworkSession.Servers).Find(life);
        if (servers.FirstOrDefault(server => server.Code == _serverToken) is not { } here) return;
        var found = new List<WaitingRoom>();
        foreach (var server in servers.Where(server => server == here || here.IsLocal && server.IsLocal).OrderBy(server => server.Number))
            try { if (await WaitingRoom.Find(server, wanted, life) is { } others) found.Add(others); }
            catch (IOException) { } // it has gone meanwhile
        if (Room.SessionHandle != room || _levelInformation != level || Room.HasRaceBegun || found.MaxBy(others => others.Players) is not { } most) return;
        bool isHere = (most.Server, most.Level.LevelNumber, most.Level.Mode) == (here.Code, level.LevelNumber, level.Mode);
        if (!isHere && most.Players >= Room.NetworkPlayersList.Count) FindOrCreateLobby(most.Level, _code, most.Server);
    }

    protected override void OnUpdate()
    {
        if (_levelInformation is not { } level || Room.GetStateAuthorityPlayer() is not { } me) return;
        if (Room.RoomIsClosed) EnterAgain(); // their race is over: nobody waits where none begins any more
        else if (me.PlayerLobbyInformation.ReadyToPlay && Room.HasRaceBegun) Play(level);
    }

    void Play(LevelInformation level)
    {
        _levelInformation = null;
        SceneLoader.Instance!.LoadSceneMultiplayerWithoutShutdown(Room.SessionHandle!, level);
        MultiplayerEventsManager.StartedGame();
        MenuEventsManager.StartLevel();
    }
}
