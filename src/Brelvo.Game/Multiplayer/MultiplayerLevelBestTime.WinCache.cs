using Brelvo.Game.Multiplayer.Racers;

namespace Brelvo.Game.Multiplayer;

/// <summary>Who has finished the race. His result stays when he leaves.</summary>
public sealed partial class MultiplayerLevelBestTime
{
    /// <summary>A racer as he was when he finished.</summary>
    /// <param name="PersonalBestTime">Today's best on this level; 0 for none.</param>
    public readonly record struct PlayerInformationCache(string Id, int Person, string Name, float BestTime, float PersonalBestTime, Color Color, bool Vip)
    {
        internal PlayerInformationCache(NetworkPlayer player) : this(
            player.NetworkId, player.Person, player.PlayerName,
            player.PlayerLevelInformation.BestTimeResult, player.PlayerLevelInformation.BestTodayTimeSavedResult,
            player.GetPlayerColor(), player.State.Vip)
        { }
    }

    readonly List<PlayerInformationCache> _playersWinCache = [];

    /// <summary>The best first.</summary>
    public IReadOnlyList<PlayerInformationCache> GetWinPlayersCache() => _playersWinCache;

    /// <summary>What counts for who has finished: who came back and was slower keeps his time.</summary>
    public float TimeOf(NetworkPlayer player) =>
        _playersWinCache.Find(p => p.Id == player.NetworkId) is { BestTime: > 0 and var best } ? best : player.PlayerLevelInformation.BestTimeResult;

    /// <summary>The run to watch again with that time, unless it was over before this computer's player came.</summary>
    public CachedPlayerData BestRunOf(NetworkPlayer player) =>
        (TurnsOf(player).Where(turn => turn.State.LevelComplete && turn.CachedPlayerData.Record.Count > 1)
            .MinBy(turn => turn.PlayerLevelInformation.BestTimeResult) ?? player).CachedPlayerData;

    /// <summary>The time to beat: the best of today of all who are or were here. Its time is 0 when nobody has one.</summary>
    public PlayerInformationCache GetBestPersonalRecordPlayer() =>
        _sortedByRankPlayers.Select(p => new PlayerInformationCache(p)).Concat(_playersWinCache)
            .Where(p => p.PersonalBestTime > 0).OrderBy(p => p.PersonalBestTime).FirstOrDefault();

    static bool HasLeft(PlayerInformationCache finisher) => MultiplayerController.Instance?.GetNetworkPlayerByID(finisher.Id) == null;

    /// <summary>Notes the time of who has finished, if it is his best. Who has left and come back is still one finisher.</summary>
    internal void UpdateWinCachePlayer(NetworkPlayer player)
    {
        var result = new PlayerInformationCache(player);
        if (result.BestTime <= 0) return;
        int before = _playersWinCache.FindIndex(p => p.Id == result.Id || p.Person == result.Person && HasLeft(p));
        if (before >= 0)
        {
            if (_playersWinCache[before] is var old && old.BestTime <= result.BestTime)
            {
                if (old.Id == result.Id) return;
                result = result with { BestTime = old.BestTime };
            }
            _playersWinCache.RemoveAt(before);
        }
        int place = _playersWinCache.FindIndex(p => (p.BestTime, p.Person).CompareTo((result.BestTime, result.Person)) > 0); // the same everywhere
        _playersWinCache.Insert(place < 0 ? _playersWinCache.Count : place, result);
        MultiplayerEventsManager.UpdateWinCache();
    }
}
