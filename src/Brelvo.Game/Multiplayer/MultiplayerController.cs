using Brelvo.Game.Level;
using Brelvo.Game.Multiplayer.Racers;
using Brelvo.Network;

namespace Brelvo.Game.Multiplayer;

/// <summary>
/// The connection to other players: it enters rooms, knows who is there, and ends with the race. By which rules they race stands in
/// <c>MultiplayerController.Rules.cs</c>.
/// </summary>
public partial class MultiplayerController : MonoSingleton<MultiplayerController>, IRace
{
    /// <summary>Seconds. Whoever is in the room and never shows up keeps nobody waiting for longer.</summary>
    const float LongestWait = 3;

    /// <summary>A room was entered.</summary>
    public static readonly GameEvent OnStartedShared = new();
    public static readonly GameEvent<IReadOnlyDictionary<string, SessionValue>> OnStartedSharedWithProps = new();

    static RoomRules Rules => RaceData.All.Room;

    readonly List<NetworkPlayer> _networkPlayersList = [], _goneFinishers = [];
    NetworkPlayer? _stateAuthorityPlayer;
    float _waited;

    /// <summary>The current or coming run is a race against others. Who goes on alone leaves the room.</summary>
    public bool EnabledMultiplayer
    {
        get;
        set
        {
            field = value;
            Play.Race = value ? this : null;
            if (!value) Disconnect();
        }
    }

    /// <summary>While the player races against others; nothing when he runs alone.</summary>
    public static MultiplayerController? Race => Play.Race as MultiplayerController;

    public bool IsConnected { get; private set; } = true;
    public NetworkSession? SessionHandle { get; private set; }
    public LevelInformation? SelectedLevelInformation { get; private set; }

    /// <summary>Everybody in the room, in the order in which they came.</summary>
    public IReadOnlyList<NetworkPlayer> NetworkPlayersList => _networkPlayersList;
    /// <summary>Who has finished and left, also before this computer's player came.</summary>
    internal IReadOnlyList<NetworkPlayer> GoneFinishers => _goneFinishers;
    /// <summary>This computer's player.</summary>
    public NetworkPlayer? GetStateAuthorityPlayer() => _stateAuthorityPlayer;
    public NetworkPlayer? GetNetworkPlayerByID(string id) => _networkPlayersList.Find(p => p.NetworkId == id);
    /// <param name="connection">The session's number for a computer.</param>
    internal NetworkPlayer? PlayerOf(int connection) => _networkPlayersList.Find(p => p.Network.Owner == connection);

    /// <summary>Nobody can come any more.</summary>
    public bool RoomIsClosed => SessionHandle is { Session: { State: SessionState.Running, IsOpen: false } };
    internal bool IsRoomComplete => SessionHandle is { } room && _networkPlayersList.Count >= room.Session.Players.Count;

    protected override void Init()
    {
        Object.KeepAcrossScenes();
        Listen(SceneLoader.OnSessionLeft, () => EnabledMultiplayer = false);
        Listen(MenuEventsManager.OnMenuLoaded, DisconnectLikesCheck);
        Listen(MultiplayerEventsManager.OnNetworkPlayerSpawned, AddNewPlayer);
        Listen(MultiplayerEventsManager.OnNetworkPlayerDespawned, RemovePlayer);
        Listen(MultiplayerEventsManager.OnClosedRoom, CloseRoom);
        Listen(MultiplayerEventsManager.OnGetLike, GetLike);
        Listen(MultiplayerEventsManager.OnDisconnected, HandleDisconnected);
        Listen(MultiplayerEventsManager.OnFixedNetworkUpdate, FixedNetworkUpdate);
        Listen(MultiplayerEventsManager.OnFixedLobbyNetworkUpdate, FixedLobbyNetworkUpdate);
    }

    protected override void OnApplicationQuit() => NetworkSession.EndHost();

    /// <summary>Enters the room of this level and code, or opens it. A room that the player is in is left first.</summary>
    /// <param name="serverToken">The code of a region; empty for the usual one.</param>
    public void StartShared(LevelInformation level, string code, string serverToken = "")
    {
        SelectedLevelInformation = level;
        PlayWithFriends = code.StartsWith(MultiplayerProperties.FriendsCodeState, StringComparison.Ordinal);
        (EnabledMultiplayer, IsConnected) = (true, true);
        (CurrentEnoughPlayersTime, _currentRemainingTimerCompleteTime, _waited) = (0, 0, 0);
        (_began, _notBegun) = (null, 0);
        _goneFinishers.Clear();
        Run(_ => StartGame(MultiplayerProperties.Of(level, code), serverToken));
    }

    async Task StartGame(Dictionary<string, SessionValue> properties, string serverToken)
    {
        var (old, room) = (SessionHandle, new NetworkSession());
        SessionHandle = room; // from now on nobody hears how the old one ends
        Scenes.Lasting.Add(new SceneObject("Session") { Components = { room } });
        if (old != null) await old.Shutdown();
        if (SessionHandle != room || !await room.Start(properties, serverToken)) return; // he has changed his mind, or the session has told why it ended
        OnStartedShared.Raise();
        OnStartedSharedWithProps.Raise(properties);
    }

    /// <summary>Leaves the room. <see cref="MultiplayerEventsManager.OnDisconnected"/> tells when it is left.</summary>
    public void Disconnect()
    {
        if (SessionHandle is not { } room) return;
        if (room.Session.State == SessionState.New) MultiplayerEventsManager.Disconnected(); // nobody has entered it yet
        else Run(_ => room.Shutdown());
    }

    // In a race whose connection was lost the run waits until the player goes on alone, also when its level was only being loaded.
    void HandleDisconnected()
    {
        if (SessionHandle is not { } room) return;
        SessionHandle = null;
        Run(_ => room.Shutdown());
        if (room.Session.EndReason != EndReason.Left) MarkLeaving(false); // a line that broke was not his doing
        bool isRacing = GameController.IsGameScene || Play.IsLoading, isOver = Play.IsOver && RemainingTime <= 0;
        if (room.Session.EndReason == EndReason.Left || !isRacing || isOver) { EnabledMultiplayer = false; return; }
        IsConnected = false;
        MultiplayerEventsManager.ConnectionLost();
    }

    /// <summary>The race is lost, the run isn't.</summary>
    public void DisconnectAndContinue()
    {
        (EnabledMultiplayer, IsConnected) = (false, true);
        MultiplayerEventsManager.ContinueOffline();
    }

    void CloseRoom()
    {
        if (RoomIsClosed || SessionHandle?.Session is not { IsMaster: true } room) return;
        (room.IsVisible, room.IsOpen) = (false, false);
        room.Properties = new Dictionary<string, SessionValue>(room.Properties) { [MultiplayerProperties.OpenName] = MultiplayerProperties.ClosedState };
    }

    void AddNewPlayer(NetworkPlayer player)
    {
        _networkPlayersList.Add(player);
        _networkPlayersList.Sort((a, b) => a.Network.Owner.CompareTo(b.Network.Owner));
        if (!player.IsMine) return;
        _stateAuthorityPlayer = player;
        MultiplayerEventsManager.Connected();
    }

    void RemovePlayer(NetworkPlayer player)
    {
        _networkPlayersList.Remove(player);
        if (player.State.LevelComplete && player.Network.Session == SessionHandle?.Session) _goneFinishers.Add(player);
        if (player == _stateAuthorityPlayer) _stateAuthorityPlayer = null;
    }

    protected override void OnUpdate()
    {
        if (_stateAuthorityPlayer is not { } me) return;
        HandlePlayersInitialization(me);
        RememberBeginning();
        if (GameController.IsGameScene) UpdateDisconnectLoseLikesState();
        // The others are through, and their master still stands in the lobby.
        else if (MaxSessionTime >= SelectedLevelInformation?.SessionDurationInSeconds) CloseRoom();
    }

    // One after the other, in the order in which they came: so each finds a colour that nobody wears.
    void HandlePlayersInitialization(NetworkPlayer me)
    {
        if (me.State.IsInitialized) return;
        _waited += Clock.RealDelta;
        var before = SessionHandle?.Session.Players.TakeWhile(player => player != me.Network.Owner) ?? [];
        if (_waited > LongestWait || before.All(player => PlayerOf(player) is { State.IsInitialized: true })) me.Initialize(GetRandomPlayerColor());
    }

    NetworkPlayerColor GetRandomPlayerColor()
    {
        var worn = _networkPlayersList.Where(p => p.State.IsInitialized).Select(p => p.State.CurrentColor);
        return Chance.Pick(Enum.GetValues<NetworkPlayerColor>().Except(worn).DefaultIfEmpty().ToList());
    }
}
