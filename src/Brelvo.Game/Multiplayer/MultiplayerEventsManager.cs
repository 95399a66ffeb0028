namespace Brelvo.Game.Multiplayer;

/// <summary>What happens between the players of a race.</summary>
public static class MultiplayerEventsManager
{
    /// <summary>A race won by enough players has been counted.</summary>
    public static readonly GameEvent OnLevelCompleteMultiplayerWrote = new();
    public static void LevelCompleteMultiplayerWrote() => OnLevelCompleteMultiplayerWrote.Raise();

    public static readonly GameEvent<NetworkPlayer> OnObserve = new();
    public static void Observe(NetworkPlayer player) => OnObserve.Raise(player);
    public static readonly GameEvent OnCancelObserve = new();
    public static void CancelObserve() => OnCancelObserve.Raise();
    public static readonly GameEvent<CachedPlayerData> OnWatchReplay = new();
    public static void WatchReplay(CachedPlayerData player) => OnWatchReplay.Raise(player);
}
