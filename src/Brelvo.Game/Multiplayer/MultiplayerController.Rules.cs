using Brelvo.Game.Level;
using Brelvo.Game.Multiplayer.Racers;
using Brelvo.Network;

namespace Brelvo.Game.Multiplayer;

/// <summary>When a race begins, counts and ends, and what leaving it costs. The numbers stand in data/multiplayer/races.jsonc.</summary>
public partial class MultiplayerController
{
    /// <summary>Seconds by which clocks may differ, as some computers load the level quicker.</summary>
    const float ClocksApart = 1;

    float _currentRemainingTimerCompleteTime;
    double? _began; // by the session's age
    double _notBegun;

    /// <summary>The room is a private one.</summary>
    public bool PlayWithFriends { get; private set; }

    /// <summary>In a room of friends two are enough, in public ones it takes more.</summary>
    public int MinPlayersForStartGame => PlayWithFriends ? 2 : Rules.Players;
    /// <summary>So many must finish before places pay, among friends too.</summary>
    public static int GetPlayersCountForReward => Rules.Players;
    public int ReadyPlayersCount => _networkPlayersList.Count(p => p.PlayerLobbyInformation.ReadyToPlay);

    /// <summary>Seconds for which there have been enough players in the race.</summary>
    public float CurrentEnoughPlayersTime { get; private set; }
    /// <summary>The same before it, as who has waited longest tells it: who comes later reads what the others read.</summary>
    public float CurrentEnoughPlayersInLobbyTime => EnoughPlayersToPlay ? _networkPlayersList.Max(p => p.PlayerLobbyInformation.Waited) : 0;

    /// <summary>Whether the race counts: enough are in it, or were until they had finished. Friends needn't say that they are ready.</summary>
    public virtual bool EnoughPlayersToPlay =>
        EnabledMultiplayer && (PlayWithFriends ? _networkPlayersList.Count : ReadyPlayersCount) + FinishedAndLeft >= MinPlayersForStartGame;
    public bool EnoughPlayersToComplete => EnabledMultiplayer && (EnoughPlayersToPlay || FinishedPlayers >= MinPlayersForStartGame);

    /// <summary>This computer's player has been through at least once: leaving costs him nothing any more, also while he tries to be quicker.</summary>
    public bool HasFinished => _stateAuthorityPlayer is { State.LevelComplete: true };

    /// <summary>Somebody has begun the race, or enough have been ready for long enough.</summary>
    public bool HasRaceBegun => CurrentEnoughPlayersInLobbyTime > Rules.StartSeconds || _networkPlayersList.Exists(p => p.PlayerLobbyInformation.IsInGame);

    /// <summary>The race's clock goes on. Once enough have raced, it runs to its end, whoever leaves or comes.</summary>
    public bool IsRaceRunning =>
        EnoughPlayersToPlay || RoomIsClosed || FinishedPlayers > 1 || CurrentEnoughPlayersTime > 0 || MaxSessionTime > 0;

    public float? RemainingTime => MultiplayerLevelBestTime.InstanceOrNone?.RemainingTime;
    public float LikesMultiplier => GetLikesWinRewardMultiplier(_networkPlayersList.Count);

    int FinishedAndLeft => MultiplayerLevelBestTime.InstanceOrNone?.GetWinPlayersCache().Count(p => !IsHere(p.Person)) ?? 0;
    bool IsHere(int person) => _networkPlayersList.Exists(p => p.Person == person);
    static int FinishedPlayers => MultiplayerLevelBestTime.InstanceOrNone?.GetWinPlayersCache().Count ?? 0;

    /// <summary>What likes are worth among so many players.</summary>
    public static float GetLikesWinRewardMultiplier(int players) => players switch { < 2 => 0, 2 => .5f, < 5 => 1, < 7 => 1.25f, _ => 1.5f };

    /// <summary>Likes that this computer's player may still give.</summary>
    public int LikesCount => _stateAuthorityPlayer is { } me ? Math.Max(Rules.LikesToGive - me.Liked.Count, 0) : 0;

    /// <summary>How long the race lasts by the clock that ran longest. None counts for more than has passed since the race began.</summary>
    public float MaxSessionTime
    {
        get
        {
            float longest = 0;
            foreach (var player in _networkPlayersList) longest = MathF.Max(longest, player.PlayerLevelInformation.SessionTime);
            if (SessionHandle is not { } room) return longest;
            double passed = _began is { } began ? room.Session.Age - began : 0;
            return MathF.Min(longest, (float)passed + ClocksApart);
        }
    }

    // Who was there when it began knows it himself. Who comes later is told by the room, and it can't have begun while he saw everybody wait.
    void RememberBeginning()
    {
        if (_began != null || SessionHandle?.Session is not { State: SessionState.Running } room) return;
        if (!HasRaceBegun) { _notBegun = room.Age; return; }
        _began = room.Properties.TryGetValue(MultiplayerProperties.BeganName, out var told) ? Math.Clamp(told.Number / 1000d, _notBegun, room.Age) : room.Age;
        if (room.IsMaster) room.Properties = new Dictionary<string, SessionValue>(room.Properties) { [MultiplayerProperties.BeganName] = (int)(_began * 1000) };
    }

    void FixedLobbyNetworkUpdate(float seconds)
    {
        if (_stateAuthorityPlayer is { PlayerLobbyInformation: var mine }) mine.Waited = EnoughPlayersToPlay ? mine.Waited + seconds : 0;
    }

    void FixedNetworkUpdate(float seconds)
    {
        if (EnoughPlayersToPlay) CurrentEnoughPlayersTime += seconds;
        if (RemainingTime > 0 || _stateAuthorityPlayer is not { State.LevelComplete: true }) return;
        _currentRemainingTimerCompleteTime += seconds;
        if (_currentRemainingTimerCompleteTime > Rules.CloseSeconds) Disconnect(); // the results have been seen
    }

    // The mark stands in the save while leaving costs something, so that it also costs who ends the program.
    void UpdateDisconnectLoseLikesState() => MarkLeaving(
        RemainingTime > 0 && GameProcess.InstanceOrNone is { IsWin: false } && !HasFinished
            && EnoughPlayersToPlay && _networkPlayersList.Count > 1 && CurrentEnoughPlayersTime > Rules.LeaveSeconds);

    static void MarkLeaving(bool costs)
    {
        if (costs == SaveMultiplayerValues.LEAVE_ROOM_LOOSE_LIKES) return;
        SaveMultiplayerValues.LEAVE_ROOM_LOOSE_LIKES = costs;
        SaveManager.SaveAllDatas();
    }

    /// <summary>Whoever leaves now pays for it in the menu.</summary>
    public static bool LeavingCosts => SaveMultiplayerValues.LEAVE_ROOM_LOOSE_LIKES && LikesWallet.IsEnough(Rules.LeaveLikes);

    void DisconnectLikesCheck()
    {
        if (LeavingCosts) LikesWallet.Spend("leave_room", Rules.LeaveLikes);
        MarkLeaving(false);
    }

    // Told on each computer, but only the liked player's own counts.
    void GetLike(NetworkPlayer sender, NetworkPlayer liked)
    {
        if (liked != _stateAuthorityPlayer) return;
        LikesWallet.Earn("from_player", 1, playSound: true);
        SaveManager.SaveAllDatas();
    }
}
