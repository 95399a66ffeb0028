/*
 * Gives tries a networked object without a game around it. EmptyWorld answers the template name
 * "Racer" with a new Racer. Its networked members cover several types, some marked Fast, and Name
 * and Likes name Changed as their callback. What arrives can be read afterwards: callbacks in
 * Changes, remote calls in Heard, failures in Errors.
 */
using Brelvo.Network;

namespace Brelvo.Crowd;

/// <summary>What a racer shares, for tries without a game.</summary>
public sealed class Racer : INetworked
{
    public NetworkObject Network { get; set; } = null!;
    public List<string> Heard { get; } = [];
    public int Changes { get; private set; }

    [Networked(nameof(Changed))] public string Name { get; set; } = "";
    [Networked(nameof(Changed))] public int Likes { get; set; }
    [Networked] public float Time { get; set; }
    [Networked] public long Big { get; set; }
    [Networked] public ushort Small { get; set; }
    [Networked] public bool IsReady { get; set; }
    [Networked(Fast = true)] public float Clock { get; set; }
    [Networked(Fast = true)] public Vector3 Place { get; set; }
    [Networked(Fast = true)] public Quaternion Look { get; set; }

    public Action<Racer>? Ticked { get; set; }

    void Changed() => Changes++;
    void INetworked.OnTick(float seconds) => Ticked?.Invoke(this);

    [Remote] public void Say(string text, int number) => Heard.Add($"{Network.Session.Caller}: {text} {number}");
    /// <summary>
    /// Writes the argument and the Time held at this moment side by side, so the line shows which
    /// value was there when the call ran.
    /// </summary>
    [Remote(OwnerOnly = true)] public void Win(float time, Matchmaking any) => Heard.Add(FormattableString.Invariant($"won {time} {any}, time {Time}"));
}

/// <summary>Objects without bodies.</summary>
public sealed class EmptyWorld : IWorld
{
    public List<string> Errors { get; } = [];

    /// <summary>
    /// Owner and place are ignored; another template name throws.
    /// </summary>
    public IReadOnlyList<INetworked> Build(string template, int owner, Vector3 position, Quaternion rotation) =>
        template == "Racer" ? [new Racer()] : throw new ArgumentException("There is no such template.");

    public void Add(NetworkObject thing) { }
    public void Remove(NetworkObject thing) { }
    public void Failed(string where, Exception error) => Errors.Add($"{where}: {error.Message}");
}
