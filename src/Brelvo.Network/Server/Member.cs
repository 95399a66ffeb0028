using System.Diagnostics;
using System.Security.Cryptography;
using Brelvo.Network.Wire;

namespace Brelvo.Network.Server;

/// <summary>One connection, and what waits to be sent to it.</summary>
sealed class Member(NetPeer peer, string version) : IDisposable
{
    // A message costs its bytes and a hundred more. A racer spends about a fifth of what he gets.
    const double Allowance = 60_000, Savings = 300_000;
    const int MessageCost = 100, Backlog = 2000;
    const double SecondsToJoin = 5;

    readonly byte[] _salt = RandomNumberGenerator.GetBytes(Seal.SaltSize);
    readonly long _arrival = Stopwatch.GetTimestamp();
    long _lastMessage = Stopwatch.GetTimestamp();
    double _budget = Savings;
    Seal? _seal;

    public readonly NetPeer Peer = peer;
    public readonly string Version = version;
    public readonly NetDataWriter Steady = new(), Fast = new();
    public Room? Room;
    public ushort Number, Person;
    /// <summary>What only he can say; 0 for who says nothing.</summary>
    public long Proof;
    public bool IsGone;
    /// <summary>Bytes that the room keeps of his objects.</summary>
    public int Kept;

    public void Greet(byte[] key) => Peer.Send([.. key, .. _salt], DeliveryMethod.ReliableOrdered);

    public bool Affords(int bytes)
    {
        _budget = Math.Min(Savings, _budget + Stopwatch.GetElapsedTime(_lastMessage).TotalSeconds * Allowance) - bytes - MessageCost;
        _lastMessage = Stopwatch.GetTimestamp();
        return _budget > 0;
    }

    /// <summary>Unseals a message; false for one that says nothing. The first one is the other's key.</summary>
    public bool Open(NetDataReader message, ECDiffieHellman key, DeliveryMethod way)
    {
        if (_seal == null)
        {
            _seal = new(key, message.GetBytesSegment(Seal.KeySize), _salt, true);
            return false;
        }
        return _seal.Open(message, way == DeliveryMethod.ReliableOrdered);
    }

    public void SendFast() => Send(Fast, DeliveryMethod.Unreliable);
    public void SendSteady() => Send(Steady, DeliveryMethod.ReliableOrdered);

    /// <summary>False for one who has to go: he never joined, or takes nothing in any more.</summary>
    public bool Flush()
    {
        SendFast();
        SendSteady();
        return Room == null ? Stopwatch.GetElapsedTime(_arrival).TotalSeconds < SecondsToJoin : Peer.GetPacketsCountInReliableQueue(0, true) < Backlog;
    }

    void Send(NetDataWriter message, DeliveryMethod way)
    {
        if (message.Length > 0) Peer.Send(_seal!.Close(message.AsReadOnlySpan(), way == DeliveryMethod.ReliableOrdered), way);
        message.Reset();
    }

    public void Dispose() => _seal?.Dispose();
}
