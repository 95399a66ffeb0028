/*
 * Turns events of the lobby and the network into calls on the LobbyPage that carries this
 * component. NewLobby resets the state and opens the page, after which joins and departures keep
 * _playersList up to date. The order of that list gives the page its place numbers, so clicks on a
 * place, turning to a neighbour and the states sent by OnUpdate all rely on it. OnAwake builds the
 * three windows that ExitLobby and LostConnection need.
 */
using Brelvo.Game.Level;
using Brelvo.Game.Multiplayer.Racers;
using Brelvo.Game.Multiplayer.Windows;
using Brelvo.Network.Server;

namespace Brelvo.Game.Multiplayer.Lobby;

/// <summary>Fills the lobby's page from the moment in which a room is asked for until its race begins or the player leaves.</summary>
public sealed class LobbyUI : Component
{
    const int ShownPlaces = 4;
    static readonly int MostPlayers = new ServerSettings().PlayersPerSession;

    readonly List<NetworkPlayer> _playersList = [];
    SimpleWindowGameObject? _questionExitLobbyWindow, _lostConnectionWindow, _failedWindow;
    NetworkPlayer? _viewingPlayer;
    /// <summary>
    /// _activeLobby holds from NewLobby until the race starts, the player leaves or the connection
    /// ends; outside that time joins and disconnects are ignored. _isInRoom turns true once the
    /// player's own racer has arrived.
    /// </summary>
    bool _activeLobby, _isInRoom;

    static MultiplayerController Room => MultiplayerController.Instance!;
    static LobbyController Controller => LobbyController.Instance!;
    LobbyPage Page => (LobbyPage)Object;

    protected override void OnAwake()
    {
        (Page.Ready.OnClick, Page.Meanwhile.OnClick, Page.OnLeave) = (Ready, () => Controller.RunMeanwhile(), ClickBackButton);
        (Page.Previous.OnClick, Page.Next.OnClick, Page.OnLook) = (() => Turn(-1), () => Turn(1), number => View(_playersList[number]));
        _questionExitLobbyWindow = Ask("lobby.leave", "lobby.leave_text", "lobby.leave_now", "lobby.stay", () => { });
        _lostConnectionWindow = Ask("lobby.lost", "lobby.lost_text", "lobby.back", "lobby.again", () => Controller.EnterAgain());
        _failedWindow = Ask("lobby.failed", "lobby.failed_text", "lobby.back", "lobby.again", () => Controller.EnterAgain());
        _lostConnectionWindow.OnBack = _failedWindow.OnBack = ExitLobby; // there is nothing to stay for
    }

    protected override void OnEnable()
    {
        Listen(LobbyController.OnNewLobby, NewLobby);
        Listen(MultiplayerEventsManager.OnNetworkPlayerInitialized, AddNewPlayer);
        Listen(MultiplayerEventsManager.OnNetworkPlayerDespawned, RemovePlayer);
        Listen(MultiplayerEventsManager.OnDisconnected, LostConnection);
        Listen(MultiplayerEventsManager.OnStartGame, () => _activeLobby = false); // from now on the race says it
        Run(async life =>
        {
            // Repeats each real second until the component's life is cancelled. 0 is kept for
            // having no connection, so a measured ping of 0 is shown as 1.
            for (; !life.IsCancellationRequested; await MainThread.RealSeconds(1, life))
                Page.ShowPing(Room.SessionHandle?.Session is { IsConnected: true } room ? Math.Max(room.Ping, 1) : 0); // in one network it is less than that
        });
    }

    SimpleWindowGameObject Ask(string title, string text, string leave, string stay, Action onStay)
    {
        var window = new SimpleWindowGameObject(title)
        {
            Button2 = leave, Button1 = stay, Content = { new Label(text) { Style = Theme.Type.Lead, Tone = Theme.Text.Secondary } },
        };
        window.OnClickButton2.Add(ExitLobby);
        // The window goes before onStay runs, because onStay may enter a room again and open the
        // lobby anew.
        window.OnClickButton1.Add(() => { window.Disable(); onStay(); });
        Page.Canvas!.Add(window);
        return window;
    }

    void NewLobby(LevelInformation level, string code)
    {
        (_activeLobby, _isInRoom, _viewingPlayer) = (true, false, null);
        // Racers of the former room who despawn after this are no longer found by RemovePlayer, so
        // they change nothing on the new page.
        _playersList.Clear();
        string name = level.TranslatedName;
        if (level.Mode == LevelMode.Hard) name = string.Format(LocalizationManager.GetLocalization("lobby.harder"), name);
        // At most ShownPlaces rewards are passed on, and an empty list if the level has no
        // multiplayer reward.
        var places = level.MultiplayerReward?.Rewards.Take(ShownPlaces).Select(r => r.Likes) ?? [];
        Page.Open(name, MultiplayerProperties.NameOf(code), [.. places]);
    }

    void Ready()
    {
        SoundPlayer.InstanceOrNone?.PlayInterfaceClick4();
        Controller.Ready();
    }

    void AddNewPlayer(NetworkPlayer player)
    {
        // A racer counts only if his session is the one the room holds now; without a session
        // handle nobody is added.
        if (!_activeLobby || player.Network.Session != Room.SessionHandle?.Session) return;
        _playersList.Add(player);
        _playersList.Sort((a, b) => a.Network.Owner.CompareTo(b.Network.Owner)); // the same everywhere
        ShowPlayers();
        if (player.IsMine)
        {
            _isInRoom = true;
            View(player);
        }
        Sounds.Play("message 1");
    }

    void RemovePlayer(NetworkPlayer player)
    {
        // He is taken out before another racer is chosen for viewing, so the search can't return
        // the one who has just left. If he was the player himself, nobody is viewed afterwards.
        if (!_playersList.Remove(player)) return;
        if (player == _viewingPlayer) ReturnToMainRoomViewing();
        ShowPlayers();
        if (_activeLobby) Sounds.Play("message 2");
    }

    void ShowPlayers() => Page.Show([.. _playersList.Select(ViewOf)], MostPlayers);

    static RacerView ViewOf(NetworkPlayer player)
    {
        var view = RacerView.Of(player);
        return player.IsMine ? view with { Roles = [Role.You, .. view.Roles] } : view;
    }

    void View(NetworkPlayer player)
    {
        // Looking again at the same racer neither refills the page nor raises the view event a
        // second time.
        if (player == _viewingPlayer) return;
        _viewingPlayer = player;
        var (items, record) = (player.PlayerInventory, player.PlayerLevelInformation.BestAllTimeSavedResult);
        Page.Look(RacerView.Of(player), record, (items.BuffWeapon, items.WeaponBuffLvl), (items.BuffHands, items.HandsBuffLvl));
        MultiplayerEventsManager.ClickViewRoom(player);
    }

    void Turn(int by)
    {
        if (_playersList.Count < 2 || _viewingPlayer == null) return;
        SoundPlayer.InstanceOrNone?.PlayInterfaceClick3();
        // Adding the count keeps the index from going negative. With three racers, one step back
        // from 0 gives (0 - 1 + 3) % 3 = 2, and one step on from 2 gives (2 + 1 + 3) % 3 = 0.
        View(_playersList[(_playersList.IndexOf(_viewingPlayer) + by + _playersList.Count) % _playersList.Count]);
    }

    void ReturnToMainRoomViewing()
    {
        if (_playersList.Find(p => p.IsMine) is { } me) View(me); else _viewingPlayer = null;
    }

    /// <summary>Who keeps nobody waiting just goes.</summary>
    void ClickBackButton()
    {
        // The list includes the player himself, so more than one means that somebody else is
        // there.
        if (_playersList.Count > 1) _questionExitLobbyWindow!.Activate(); else ExitLobby();
    }

    void ExitLobby()
    {
        // Cleared before the controller leaves the room, so that a disconnect raised by leaving
        // finds no active lobby and opens no window.
        _activeLobby = false;
        ReturnToMainRoomViewing();
        Controller.ExitLobby();
        SoundPlayer.InstanceOrNone?.PlayBtExitWindow();
        foreach (var window in (SimpleWindowGameObject[])[_questionExitLobbyWindow!, _lostConnectionWindow!, _failedWindow!]) window.Close();
        Page.Disable();
    }

    void LostConnection()
    {
        if (!_activeLobby) return;
        _activeLobby = false;
        // The question whether to leave has lost its point. The window that follows depends on how
        // far the player came: lost if his racer had arrived, failed if he never got in.
        _questionExitLobbyWindow!.Close();
        (_isInRoom ? _lostConnectionWindow : _failedWindow)!.Activate();
    }

    protected override void OnUpdate()
    {
        int ready = 0;
        bool isReady = false, isRunning = false;
        for (int i = 0; i < _playersList.Count; i++)
        {
            var (player, lobby) = (_playersList[i], _playersList[i].PlayerLobbyInformation);
            // The index must match the order last given to the page by ShowPlayers, which is why
            // each change of the list is followed by that call.
            Page.Show(i, lobby.ReadyToPlay, lobby.IsInGame);
            if (lobby.ReadyToPlay) ready++;
            if (player.IsMine) isReady = lobby.ReadyToPlay;
            isRunning |= lobby.IsInGame;
        }
        float wait = RaceData.All.Room.StartSeconds;
        // Until the player's own racer has arrived the count is sent as 0. The countdown is null
        // while too few are there and stops at 0: with a wait of 10 seconds and 3.26 passed it
        // shows 6.7. The race's remaining time is sent only if a listed racer is in the game and
        // the race runs, cut to whole seconds: 300 less 120.5 gives 179.
        Page.Show(new LobbyMoment(_isInRoom ? _playersList.Count : 0, ready, Room.MinPlayersForStartGame, isReady,
            Room.EnoughPlayersToPlay ? MathF.Round(MathF.Max(wait - Room.CurrentEnoughPlayersInLobbyTime, 0), 1) : null, Room.HasRaceBegun,
            isRunning && Room.IsRaceRunning ? (int)(Room.SelectedLevelInformation!.SessionDurationInSeconds - Room.MaxSessionTime) : null));
    }
}
