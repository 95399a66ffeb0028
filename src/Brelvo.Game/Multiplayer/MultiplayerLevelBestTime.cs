using Brelvo.Game.Level;
using Brelvo.Game.Multiplayer.Racers;

namespace Brelvo.Game.Multiplayer;

/// <summary>
/// The race's clock and the order of the racers. Each computer works both out from what the racers tell of themselves. Every game
/// scene holds one, alone too.
/// </summary>
public sealed partial class MultiplayerLevelBestTime : MonoSingleton<MultiplayerLevelBestTime>
{
    /// <summary>Seconds by which a racer's clock may differ from the longest when he comes.</summary>
    const float LeastGap = .5f;
    /// <summary>Until the first look at the clocks.</summary>
    const float Unknown = 100;

    readonly record struct Rank(NetworkPlayer Player, float BestTime, int Stage, float Since)
    {
        const int InLobby = -1;

        public Rank(NetworkPlayer player) : this(
            player, player.PlayerLevelInformation.BestTimeResult,
            player.PlayerPosition.IsKnown ? player.PlayerLevelInformation.NetworkStageNumber : InLobby, player.PlayerLevelInformation.InStageSince)
        { }
    }

    List<NetworkPlayer> _sortedByRankPlayers = [];
    readonly List<Rank> _oldRank = [];
    LevelInformation? _levelInformation;

    /// <summary>Seconds left in the race.</summary>
    public float RemainingTime { get; internal set; }

    /// <summary>The best first: who has finished by his time, then the others by their stage and when they came there.</summary>
    public IReadOnlyList<NetworkPlayer> PlayersRating => _sortedByRankPlayers;

    /// <summary>All who are or were in the race, in the order in which they came.</summary>
    public List<NetworkPlayer> Everybody { get; } = [];
    /// <summary>So many they are: who left and came back is one.</summary>
    public int RacersCount => Everybody.DistinctBy(p => p.Person).Count();
    /// <summary>Him each time that he came to the race.</summary>
    public IEnumerable<NetworkPlayer> TurnsOf(NetworkPlayer player) => Everybody.Where(p => p.Person == player.Person);

    protected override void OnEnable()
    {
        Listen(MultiplayerEventsManager.OnNetworkPlayerInitialized, AddNewPlayer);
        Listen(MultiplayerEventsManager.OnNetworkPlayerDespawned, player => _sortedByRankPlayers.Remove(player));
        Listen(GameEventsManager.OnLevelDataInitialized, SetLevelInformation);
    }

    void SetLevelInformation(LevelGameData run)
    {
        if (MultiplayerController.Race is not { } race) return;
        (_levelInformation, RemainingTime) = (run.GetLevelInformation(), Unknown);
        foreach (var player in race.GoneFinishers)
        {
            Everybody.Add(player);
            UpdateWinCachePlayer(player);
        }
        foreach (var player in race.NetworkPlayersList)
        {
            if (player.State.IsInitialized) AddNewPlayer(player);
            UpdateWinCachePlayer(player);
        }
    }

    void AddNewPlayer(NetworkPlayer player)
    {
        if (_sortedByRankPlayers.Contains(player)) return;
        _sortedByRankPlayers.Add(player);
        Everybody.Add(player);
        if (MultiplayerController.Race is not { } race || race.GetStateAuthorityPlayer()?.PlayerLevelInformation is not { } mine) return;
        if (race.MaxSessionTime - mine.SessionTime > LeastGap) mine.SetSessionTime(race.MaxSessionTime);
    }

    protected override void OnLateUpdate()
    {
        if (_levelInformation == null || MultiplayerController.Race is not { } race || race.GetStateAuthorityPlayer() is not { } me) return;
        PlayersRatingUpdate();
        UpdateLevelTimer(race, me, _levelInformation);
    }

    void PlayersRatingUpdate()
    {
        bool isSame = _oldRank.Count == _sortedByRankPlayers.Count;
        for (int i = 0; isSame && i < _oldRank.Count; i++) isSame = _oldRank[i] == new Rank(_sortedByRankPlayers[i]);
        if (isSame) return;
        _sortedByRankPlayers =
        [
            .. from player in _sortedByRankPlayers
               let rank = new Rank(player)
               let isDone = rank.BestTime > 0
               orderby isDone ? rank.BestTime : float.MaxValue, isDone ? 0 : -rank.Stage, isDone ? 0 : rank.Since, player.Network.Owner // the same everywhere
               select player,
        ];
        _oldRank.Clear();
        _oldRank.AddRange(_sortedByRankPlayers.Select(p => new Rank(p)));
        MultiplayerEventsManager.UpdatePlayersRating(_sortedByRankPlayers);
    }

    void UpdateLevelTimer(MultiplayerController race, NetworkPlayer me, LevelInformation level)
    {
        if (RemainingTime <= 0 && !race.RoomIsClosed) MultiplayerEventsManager.CloseRoom();
        if (RemainingTime <= 0 && me.State.LevelComplete) return; // it is over, and everybody knows
        RemainingTime = race is { RoomIsClosed: true, EnoughPlayersToPlay: false } ? 0 : MathF.Max(level.SessionDurationInSeconds - race.MaxSessionTime, 0);
        MultiplayerEventsManager.UpdateLevelTimer(RemainingTime);
    }
}
