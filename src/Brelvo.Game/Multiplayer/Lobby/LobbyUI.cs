using Brelvo.Game.Level;
using Brelvo.Game.Multiplayer.Racers;
using Brelvo.Game.Multiplayer.Windows;
using Brelvo.Network.Server;

namespace Brelvo.Game.Multiplayer.Lobby;

/// <summary>Fills the lobby's page from the moment in which a room is asked for until its race begins or the player leaves.</summary>
public sealed class LobbyUI : Component
{
    static readonly int MostPlayers = new ServerSettings().PlayersPerSession;

    NetworkPlayer? _viewingPlayer;
    string _shown = "";

    static MultiplayerController Room => MultiplayerController.Instance!;
    static RoomRules Rules => RaceData.All.Room;
    LobbyPage Page => (LobbyPage)Object;

    protected override void OnAwake()
    {
        Page.Ready.OnClick = () => LobbyController.Instance!.Ready();
        Page.OnLeave = ExitLobby;
    }

    protected override void OnEnable()
    {
        Listen(LobbyController.OnNewLobby, NewLobby);
        Listen(MultiplayerEventsManager.OnNetworkPlayerDespawned, player => { if (player == _viewingPlayer) _viewingPlayer = null; });
    }

    void NewLobby(LevelInformation level, string code)
    {
        _viewingPlayer = null;
        Page.Open(level.TranslatedName, MultiplayerProperties.NameOf(code), level.MultiplayerReward?.Rewards.Select(r => r.Likes) ?? []);
    }

    void ExitLobby()
    {
        LobbyController.Instance!.ExitLobby();
        Page.Disable();
    }

    protected override void OnUpdate()
    {
        var players = Room.NetworkPlayersList.Where(p => p.State.IsInitialized).ToList();
        var me = Room.GetStateAuthorityPlayer();
        Page.Ready.Interactable = LobbyController.Instance!.CanGetReady;
        Page.Show(players.Count, Room.ReadyPlayersCount, Room.MinPlayersForStartGame, Room.EnoughPlayersToPlay ? Room.CurrentEnoughPlayersInLobbyTime : null, Rules.StartSeconds, me is { PlayerLobbyInformation.ReadyToPlay: true });
        string shown = string.Join(' ', players.Select(p => $"{p.NetworkId}{p.PlayerLobbyInformation.ReadyToPlay}"));
        if (shown == _shown || players.Count == 0) return;
        _shown = shown;
        Page.Show([.. players.Select(RacerView.Of)], MostPlayers, RacerView.Of(_viewingPlayer ?? me ?? players[0]));
    }
}
