using Brelvo.Engine.Sessions;
using Brelvo.Game.Gameplay.Ghosts;
using Brelvo.Game.Level;
using Brelvo.Game.Services;
using Brelvo.Network;

namespace Brelvo.Game.Multiplayer.Racers;

/// <summary>
/// A racer, as everybody in the room has him. His own computer writes what all read. What he tells the others stands in
/// <c>NetworkPlayer.Calls.cs</c>; his parts know his place, his run and his lobby.
/// </summary>
public sealed partial class NetworkPlayer : NetworkComponent
{
    [Networked(nameof(ChangedProperties))] public string PlayerName { get; private set; } = "";
    /// <summary>See <see cref="NetworkPlayerPropertyNames"/>.</summary>
    [Networked(nameof(ChangedProperties), Length = NetworkPlayerPropertyNames.Longest)] public string PlayerProperties { get; private set; } = "";
    [Networked] public int ColorID { get; private set; }
    /// <summary>The same when he leaves and comes back. Nobody can say it of himself.</summary>
    public int Person { get; private set; }
    /// <summary>Likes that he has collected in this room.</summary>
    [Networked(nameof(ChangedLikesCollectedValue))] public int LikesCollected { get; private set; }

    bool _isInitialized;

    public NetworkPlayer() => State = new(this);

    // Each is a component of the same object.
    public NetworkPlayerPosition PlayerPosition { get; } = new();
    public NetworkPlayerLevelInformation PlayerLevelInformation { get; } = new();
    public NetworkPlayerLobbyInformation PlayerLobbyInformation { get; } = new();
    public NetworkPlayerInventory PlayerInventory { get; } = new();
    public NetworkCharacterVisual CharacterVisual { get; } = new();

    /// <summary>What this computer makes of him.</summary>
    public NetworkPlayerState State { get; }
    public Color GetPlayerColor() => RaceData.Of(State.CurrentColor);

    /// <summary>His best run, or the one that he is in, to be watched again also when he has left.</summary>
    public CachedPlayerData CachedPlayerData => new(
        RecordedRun.LastOf(PlayerPosition.BestRun is { Count: > 0 } best ? best : PlayerPosition.TimeStateRecording), NetworkId, PlayerName,
        PlayerInventory.GetEquipedWeaponSkinInfo().ID, PlayerInventory.GetEquipedHandsSkinInfo().ID);

    /// <summary>The player himself comes last: he is announced when his parts know all they need.</summary>
    internal static SceneObject Build()
    {
        var player = new NetworkPlayer();
        return new("Network Player")
        {
            Components =
            {
                player.PlayerLevelInformation, player.PlayerLobbyInformation, player.PlayerInventory, player.PlayerPosition, player, player.CharacterVisual,
            },
        };
    }

    protected override void OnSpawned()
    {
        Person = Network.Session.PersonOf(Network.Owner);
        Listen(MultiplayerEventsManager.OnNetworkPlayerDespawned, State.RemoveObserver);
        if (IsMine) BeginMine();
        MultiplayerEventsManager.NetworkPlayerSpawned(this);
    }

    protected override void OnDespawned() => MultiplayerEventsManager.NetworkPlayerDespawned(this);

    void BeginMine()
    {
        PlayerName = AuthorizationCheck.Username;
        PlayerProperties = NetworkPlayerPropertyNames.OfMine();
        ListenToRun();
        Listen(MultiplayerEventsManager.OnEarnLikesFromCase, EarnLikes);
        Listen(MultiplayerEventsManager.OnHitPlayer, _ => EarnHitPlayerReward());
        Run(AnnounceInRace());
    }

    /// <summary>From now on he can be shown to everybody.</summary>
    internal void Initialize(NetworkPlayerColor color) => (ColorID, PlayerProperties) = ((int)color, NetworkPlayerPropertyNames.initialized + PlayerProperties);

    void ChangedProperties()
    {
        Object.Name = $"Network Player {PlayerName}";
        if (_isInitialized || !State.IsInitialized) return;
        _isInitialized = true;
        MultiplayerEventsManager.NetworkPlayerInitialized(this);
    }

    System.Collections.IEnumerator AnnounceInRace()
    {
        while (!Play.IsLevelReady || MultiplayerController.Instance is not { IsRoomComplete: true }) yield return null;
        MultiplayerEventsManager.MainNetworkPlayerSpawned(this);
    }

    protected override void OnUpdate() { if (Play.IsLevelReady) State.LifeTimeWithoutLose += Clock.Delta; }

    protected override void OnNetworkTick(float seconds) { if (!GameController.IsGameScene) MultiplayerEventsManager.FixedLobbyNetworkUpdate(seconds); }
}
