using Brelvo.Engine.Objects;
using Brelvo.Network;

namespace Brelvo.Engine.Sessions;

/// <summary>
/// A component that everybody in a session has. Its owner writes the [Networked] properties, <c>Network.Call(Method, …)</c> runs a
/// [Remote] method on every computer. When it wakes, it knows its values already.
/// </summary>
public abstract class NetworkComponent : Component, INetworked
{
    public NetworkObject Network { get; set; } = null!;
    public bool IsMine => Network.IsMine;

    /// <summary>The same text on every computer.</summary>
    public string NetworkId => Network.IdOf(this);

    /// <summary>In the session now. What the owner writes here, everybody knows from the beginning.</summary>
    protected virtual void OnSpawned() { }

    /// <summary>Sixty times a second, on the owner's computer only.</summary>
    protected virtual void OnNetworkTick(float seconds) { }

    /// <summary>Out of the session. The object is destroyed at the end of the frame.</summary>
    protected virtual void OnDespawned() { }

    void INetworked.OnSpawned() => OnSpawned();
    void INetworked.OnTick(float seconds) => OnNetworkTick(seconds);
    void INetworked.OnDespawned() => OnDespawned();
}
