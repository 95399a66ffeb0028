using Brelvo.Game.Gameplay;
using Brelvo.Game.Level;
using Brelvo.Game.Player;

namespace Brelvo.Game.Multiplayer.Racers;

/// <summary>Another racer is struck like anything that can be collected, once as long as he is in the room.</summary>
public sealed class NetworkPlayerHitBox : Component, ICollectable
{
    NetworkPlayer? _networkPlayer;

    internal static SceneObject Build(NetworkPlayer player) => new("Hit box")
    {
        Tag = CollectTrigger.HitTriggerTag,
        Components = { new BoxCollider { Size = new(1.6f, 2.4f, 1.6f), IsTrigger = true }, new NetworkPlayerHitBox { _networkPlayer = player } },
    };

    public bool IsCollected { get; private set; }

    /// <summary>Where all begin, they stand in one another: nobody strikes there.</summary>
    public bool CanCollected => Play.Run?.GetLevelTimePassed() > RaceData.All.Room.HitSeconds;

    public bool Collect(SceneObject fromTransform)
    {
        IsCollected = true;
        if (_networkPlayer.OrNone() is not { } player) return false;
        SaveMultiplayerValues.ID_HITTED_PLAYERS_COLLECTED.Add(player.NetworkId);
        player.Strike();
        return true;
    }

    public void Disable() => IsCollected = true;
    void ICollectable.Destroy() => _networkPlayer = null;
    public float GetMaxCollectDistance() => ICollectable.FromAnywhere;
    public SceneObject? GetGameObject() => _networkPlayer == null ? null : Object.OrNone();
    public Collider? GetPhysicalBoundsCollider() => null;
}
