using Brelvo.Game.Level;
using Brelvo.Game.Multiplayer.Racers;

namespace Brelvo.Game.Multiplayer;

/// <summary>When a race begins, counts and ends, and what leaving it costs. The numbers stand in data/multiplayer/races.jsonc.</summary>
public partial class MultiplayerController
{
    float _currentRemainingTimerCompleteTime;

    /// <summary>The room is a private one.</summary>
    public bool PlayWithFriends { get; private set; }

    /// <summary>In a room of friends two are enough, in public ones it takes more.</summary>
    public int MinPlayersForStartGame => PlayWithFriends ? 2 : Rules.Players;
    public int ReadyPlayersCount => _networkPlayersList.Count(p => p.PlayerLobbyInformation.ReadyToPlay);

    /// <summary>Seconds for which there have been enough players: in the race, and waiting for it.</summary>
    public float CurrentEnoughPlayersTime { get; private set; }
    public float CurrentEnoughPlayersInLobbyTime { get; private set; }

    /// <summary>Whether the race counts: enough others are in it. Friends needn't say that they are ready.</summary>
    public virtual bool EnoughPlayersToPlay => EnabledMultiplayer && (PlayWithFriends ? _networkPlayersList.Count : ReadyPlayersCount) >= MinPlayersForStartGame;
    public bool EnoughPlayersToComplete => EnabledMultiplayer && (EnoughPlayersToPlay || FinishedPlayers >= MinPlayersForStartGame);

    /// <summary>This computer's player has been through at least once: leaving costs him nothing any more, also while he tries to be quicker.</summary>
    public bool HasFinished => _stateAuthorityPlayer is { State.LevelComplete: true };

    /// <summary>Somebody has begun the race, or enough have been ready for long enough.</summary>
    public bool HasRaceBegun => CurrentEnoughPlayersInLobbyTime > Rules.StartSeconds || _networkPlayersList.Exists(p => p.PlayerLobbyInformation.IsInGame);

    /// <summary>The race's clock goes on.</summary>
    public bool IsRaceRunning => EnoughPlayersToPlay || RoomIsClosed || FinishedPlayers > 1;

    public float? RemainingTime => MultiplayerLevelBestTime.InstanceOrNone?.RemainingTime;
    public float LikesMultiplier => GetLikesWinRewardMultiplier(_networkPlayersList.Count);

    static int FinishedPlayers => MultiplayerLevelBestTime.InstanceOrNone?.GetWinPlayersCache().Count ?? 0;

    /// <summary>What likes are worth among so many players.</summary>
    public static float GetLikesWinRewardMultiplier(int players) => players switch { < 2 => 0, 2 => .5f, < 5 => 1, < 7 => 1.25f, _ => 1.5f };

    /// <summary>Likes that this computer's player may still give.</summary>
    public int LikesCount => _stateAuthorityPlayer is { } me ? Math.Max(Rules.LikesToGive - me.LikesGiven, 0) : 0;

    void FixedLobbyNetworkUpdate(float seconds) => CurrentEnoughPlayersInLobbyTime = EnoughPlayersToPlay ? CurrentEnoughPlayersInLobbyTime + seconds : 0;

    void FixedNetworkUpdate(float seconds)
    {
        if (EnoughPlayersToPlay) CurrentEnoughPlayersTime += seconds;
        if (RemainingTime > 0 || _stateAuthorityPlayer is not { State.LevelComplete: true }) return;
        _currentRemainingTimerCompleteTime += seconds;
        if (_currentRemainingTimerCompleteTime > Rules.CloseSeconds) Disconnect(); // the results have been seen
    }

    // The mark stands in the save while leaving costs something, so that it also costs who ends the program.
    void UpdateDisconnectLoseLikesState()
    {
        bool counts = RemainingTime > 0 && GameProcess.InstanceOrNone is { IsWin: false } && !HasFinished && EnoughPlayersToPlay && CurrentEnoughPlayersTime > Rules.LeaveSeconds;
        if (counts == SaveMultiplayerValues.LEAVE_ROOM_LOOSE_LIKES) return;
        SaveMultiplayerValues.LEAVE_ROOM_LOOSE_LIKES = counts;
        SaveManager.SaveAllDatas();
    }

    void DisconnectLikesCheck()
    {
        if (!SaveMultiplayerValues.LEAVE_ROOM_LOOSE_LIKES) return;
        SaveMultiplayerValues.LEAVE_ROOM_LOOSE_LIKES = false;
        if (LikesWallet.IsEnough(Rules.LeaveLikes)) LikesWallet.Spend("leave_room", Rules.LeaveLikes);
        SaveManager.SaveAllDatas();
    }
}
