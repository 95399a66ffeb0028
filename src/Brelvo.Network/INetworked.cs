namespace Brelvo.Network;

/// <summary>
/// A part of an object that everybody in the session has. Its [Networked] properties are written by the owner and read by all;
/// its [Remote] methods run on every computer.
/// </summary>
public interface INetworked
{
    /// <summary>Set before OnSpawned.</summary>
    NetworkObject Network { get; set; }

    /// <summary>The object is there, with the values that it has by now.</summary>
    void OnSpawned() { }

    /// <summary>A network tick; only the owner has them.</summary>
    void OnTick(float seconds) { }

    /// <summary>The object has left the session. The values stay readable.</summary>
    void OnDespawned() { }
}

/// <summary>
/// The owner's value of this property is everybody's. It may be a whole number, a bool, a text, or made of fractions, which
/// travel in steps of 1/1024. The named method runs everywhere, the owner's computer too, in the frame after a change.
/// </summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class NetworkedAttribute(string? onChange = null) : Attribute
{
    public string? OnChange { get; } = onChange;

    /// <summary>Longer texts are cut. At most 32.</summary>
    public int Length { get; init; } = 16;

    /// <summary>For what changes all the time, like a position: a lost message is not sent again, the next one counts.</summary>
    public bool Fast { get; init; }
}

/// <summary>A method that <see cref="NetworkObject.Call(Action)"/> runs on every computer.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class RemoteAttribute : Attribute
{
    /// <summary>Calls of anybody else do nothing.</summary>
    public bool OwnerOnly { get; init; }
}
