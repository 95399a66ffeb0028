using Brelvo.Game.Gameplay;
using Brelvo.Game.Multiplayer;
using Brelvo.Game.Multiplayer.Racers;

namespace Brelvo.Game.Core;

/// <summary>What happens between the players of a race.</summary>
public static class MultiplayerEventsManager
{
    // The connection
    public static readonly GameEvent OnConnected = new();
    public static void Connected() => OnConnected.Raise();
    /// <summary>The session is over: left, lost, or it never came about.</summary>
    public static readonly GameEvent OnDisconnected = new();
    public static void Disconnected() => OnDisconnected.Raise();
    /// <summary>It was lost in the middle of a race. The run stands still until the player goes on alone or leaves.</summary>
    public static readonly GameEvent OnConnectionLost = new();
    public static void ConnectionLost() => OnConnectionLost.Raise();
    public static readonly GameEvent OnContinueOffline = new();
    public static void ContinueOffline() => OnContinueOffline.Raise();
    public static readonly GameEvent OnNeedAuthorization = new(), OnNeedUpdateGame = new();
    public static void NeedAuthorization() => OnNeedAuthorization.Raise();
    public static void NeedUpdate() => OnNeedUpdateGame.Raise();

    // Who is there
    /// <summary>On every computer for everybody, this one's player too.</summary>
    public static readonly GameEvent<NetworkPlayer> OnNetworkPlayerSpawned = new(), OnNetworkPlayerDespawned = new();
    public static void NetworkPlayerSpawned(NetworkPlayer player) => OnNetworkPlayerSpawned.Raise(player);
    public static void NetworkPlayerDespawned(NetworkPlayer player) => OnNetworkPlayerDespawned.Raise(player);
    /// <summary>Now he can be shown: name, roles and colour are settled.</summary>
    public static readonly GameEvent<NetworkPlayer> OnNetworkPlayerInitialized = new();
    public static void NetworkPlayerInitialized(NetworkPlayer player) => OnNetworkPlayerInitialized.Raise(player);
    /// <summary>This computer's player is in the race, and all others of the room are known.</summary>
    public static readonly GameEvent<NetworkPlayer> OnMainNetworkPlayerSpawned = new();
    public static void MainNetworkPlayerSpawned(NetworkPlayer player) => OnMainNetworkPlayerSpawned.Raise(player);

    // The lobby
    public static readonly GameEvent<NetworkPlayer> OnClickViewRoom = new();
    public static void ClickViewRoom(NetworkPlayer? player) { if (player.OrNone() is { } there) OnClickViewRoom.Raise(there); }
    public static readonly GameEvent<bool> OnReadyToPlay = new();
    public static void Ready(bool ready) => OnReadyToPlay.Raise(ready);
    public static readonly GameEvent OnStartGame = new();
    public static void StartedGame() => OnStartGame.Raise();

    /// <summary>A network tick of this computer, in seconds: while the race runs, and while it is waited for.</summary>
    public static readonly GameEvent<float> OnFixedNetworkUpdate = new(), OnFixedLobbyNetworkUpdate = new();
    public static void FixedNetworkUpdate(float seconds) => OnFixedNetworkUpdate.Raise(seconds);
    public static void FixedLobbyNetworkUpdate(float seconds) => OnFixedLobbyNetworkUpdate.Raise(seconds);

    // The race
    /// <summary>Seconds left, in every frame until it is over for this player.</summary>
    public static readonly GameEvent<float> OnUpdateLevelTimer = new();
    public static void UpdateLevelTimer(float seconds) => OnUpdateLevelTimer.Raise(seconds);
    /// <summary>The best first.</summary>
    public static readonly GameEvent<List<NetworkPlayer>> OnUpdatePlayersRating = new();
    public static void UpdatePlayersRating(List<NetworkPlayer> players) => OnUpdatePlayersRating.Raise(players);
    public static readonly GameEvent OnUpdateWinCache = new();
    public static void UpdateWinCache() => OnUpdateWinCache.Raise();
    /// <summary>Time is up: nobody shall come any more.</summary>
    public static readonly GameEvent OnClosedRoom = new();
    public static void CloseRoom() => OnClosedRoom.Raise();
    public static readonly GameEvent<NetworkPlayer> OnPlayerWon = new();
    public static void PlayerWon(NetworkPlayer player) => OnPlayerWon.Raise(player);
    /// <summary>Only this computer's own player.</summary>
    public static readonly GameEvent<NetworkPlayer> OnLosePlayer = new();
    public static void LosePlayer(NetworkPlayer player) => OnLosePlayer.Raise(player);
    /// <summary>This computer's player has come through the level of a race.</summary>
    public static readonly GameEvent OnLevelCompleteMultiplayerWrote = new();
    public static void LevelCompleteMultiplayerWrote() => OnLevelCompleteMultiplayerWrote.Raise();
    /// <summary>The race is over for this player.</summary>
    public static readonly GameEvent OnCompleteMultiplayerLevel = new();
    public static void CompleteMultiplayer() => OnCompleteMultiplayerLevel.Raise();

    // Watching others
    public static readonly GameEvent<NetworkPlayer> OnObserve = new();
    public static void Observe(NetworkPlayer player) => OnObserve.Raise(player);
    public static readonly GameEvent OnCancelObserve = new();
    public static void CancelObserve() => OnCancelObserve.Raise();
    public static readonly GameEvent<CachedPlayerData> OnWatchReplay = new();
    public static void WatchReplay(CachedPlayerData player) => OnWatchReplay.Raise(player);

    // Words and likes
    /// <summary>This computer's player has written something, and it is on its way.</summary>
    public static readonly GameEvent<string> OnSubmitChatMessage = new();
    public static void SubmitChatMessage(string message) => OnSubmitChatMessage.Raise(message);
    /// <summary>What somebody else wrote, and who.</summary>
    public static readonly GameEvent<string, NetworkPlayer> OnGetChatMessage = new();
    public static void GetChatMessage(string message, NetworkPlayer sender) => OnGetChatMessage.Raise(message, sender);
    /// <summary>Who gave it, and who got it. Not told where it was given.</summary>
    public static readonly GameEvent<NetworkPlayer, NetworkPlayer> OnGetLike = new();
    public static void GetLike(NetworkPlayer sender, NetworkPlayer liked) => OnGetLike.Raise(sender, liked);
    /// <summary>How many this computer's player may still give has changed.</summary>
    public static readonly GameEvent OnUpdateSendLikesCount = new();
    public static void UpdateSendLikesCount() => OnUpdateSendLikesCount.Raise();
    /// <summary>This computer's player has struck another one.</summary>
    public static readonly GameEvent<NetworkPlayer> OnHitPlayer = new();
    public static void HitPlayer(NetworkPlayer hit) => OnHitPlayer.Raise(hit);
    /// <summary>On every computer: who has struck somebody, and whom.</summary>
    public static readonly GameEvent<NetworkPlayer, NetworkPlayer> OnPlayerStruck = new();
    public static void PlayerStruck(NetworkPlayer striker, NetworkPlayer struck) => OnPlayerStruck.Raise(striker, struck);
    /// <summary>Likes from a case, in the level or in place of a secret.</summary>
    public static readonly GameEvent<int> OnEarnLikesFromCase = new();
    public static void EarnLikesFromCase(int likes) => OnEarnLikesFromCase.Raise(likes);
    /// <summary>So many has this computer's player collected.</summary>
    public static readonly GameEvent<int> OnBonusLikesCountUpdate = new();
    public static void BonusLikesCountUpdate(int likes) => OnBonusLikesCountUpdate.Raise(likes);
    public static readonly GameEvent<LikesCase> OnLikeCaseSpawned = new();
    public static void LikesCaseSpawned(LikesCase likesCase) => OnLikeCaseSpawned.Raise(likesCase);
    /// <summary>A case with likes was taken by another player.</summary>
    public static readonly GameEvent<ICollectable> OnLikeCaseDespawned = new();
    public static void LikesCaseDespawned(ICollectable likesCase) => OnLikeCaseDespawned.Raise(likesCase);
    public static readonly GameEvent<LikesCase, NetworkPlayer> OnLikesCaseCollected = new();
    public static void LikesCaseCollected(LikesCase likesCase, NetworkPlayer by) => OnLikesCaseCollected.Raise(likesCase, by);
}
