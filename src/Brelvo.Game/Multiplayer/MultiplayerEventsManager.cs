using Brelvo.Game.Gameplay;
using Brelvo.Game.Multiplayer;

namespace Brelvo.Game.Core;

/// <summary>What happens between the players of a race.</summary>
public static class MultiplayerEventsManager
{
    /// <summary>A race won by enough players has been counted.</summary>
    public static readonly GameEvent OnLevelCompleteMultiplayerWrote = new();
    public static void LevelCompleteMultiplayerWrote() => OnLevelCompleteMultiplayerWrote.Raise();

    /// <summary>The race is over for this player.</summary>
    public static readonly GameEvent OnCompleteMultiplayerLevel = new();
    public static void CompleteMultiplayer() => OnCompleteMultiplayerLevel.Raise();

    /// <summary>A case with likes was taken by another player.</summary>
    public static readonly GameEvent<ICollectable> OnLikeCaseDespawned = new();
    public static void LikeCaseDespawned(ICollectable likesCase) => OnLikeCaseDespawned.Raise(likesCase);

    /// <summary>The session was left or lost.</summary>
    public static readonly GameEvent OnDisconnected = new();
    public static void Disconnected() => OnDisconnected.Raise();

    /// <summary>Likes from a case that stands in for a secret.</summary>
    public static readonly GameEvent<int> OnEarnLikesFromCase = new();
    public static void EarnLikesFromCase(int likes) => OnEarnLikesFromCase.Raise(likes);

    public static readonly GameEvent<NetworkPlayer> OnObserve = new();
    public static void Observe(NetworkPlayer player) => OnObserve.Raise(player);
    public static readonly GameEvent OnCancelObserve = new();
    public static void CancelObserve() => OnCancelObserve.Raise();
    public static readonly GameEvent<CachedPlayerData> OnWatchReplay = new();
    public static void WatchReplay(CachedPlayerData player) => OnWatchReplay.Raise(player);
}
