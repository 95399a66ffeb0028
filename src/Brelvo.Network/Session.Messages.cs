/*
 * Queues what this player's objects do and carries out what the server tells of the session and
 * the others' objects. Outgoing orders gather in two writers: Steady for what must arrive in
 * order, _fast for what may get lost. Flush seals and sends both, but only Collect writes spawns
 * and changed values, so it has to run first. Incoming messages enter at Receive: the first goes
 * to Answer, which sets up the seal and asks to join or look, and later ones are unsealed and read
 * by Obey. Orders carry no total length, so each reader must stop exactly where the next order
 * begins.
 */
using System.Security.Cryptography;
using System.Text;
using Brelvo.Network.Wire;

namespace Brelvo.Network;

/// <summary>What goes to the server, and what comes from it.</summary>
public sealed partial class Session
{
    readonly NetDataWriter _fast = new();

    /// <summary>What waits to be sent, in its order.</summary>
    internal NetDataWriter Steady { get; } = new();

    void SendInfo(bool isVisible, bool isOpen, IReadOnlyDictionary<string, SessionValue> properties)
    {
        // The server takes Info only from its first member. The fields change here at once; its
        // own Info then goes to everybody, this player included.
        if (!IsMaster) return;
        (_isVisible, _isOpen, _properties) = (isVisible, isOpen, new(properties));
        Steady.Put((byte)Order.Info);
        Steady.Put(isVisible);
        Steady.Put(isOpen);
        Steady.Put(_properties);
    }

    internal void SendCall(NetworkObject thing, byte part, byte method, NetDataWriter arguments)
    {
        Collect(); // what was written before the call arrives before it
        Steady.Put((byte)Order.Call);
        Steady.Put(thing.Id);
        // The server reads part and method together as one ushort, so they must stay two bytes.
        Steady.Put(part);
        Steady.Put(method);
        Steady.Put((ushort)arguments.Length);
        Steady.Put(arguments.AsReadOnlySpan());
    }

    /// <summary>
    /// The server looks the id up by indexer, so a Keep for an object it doesn't know would throw
    /// there and cost this player his connection.
    /// </summary>
    internal void SendKeep(NetworkObject thing)
    {
        Collect(); // the server must know it
        Steady.Put((byte)Order.Keep);
        Steady.Put(thing.Id);
    }

    void SendLeave()
    {
        // The server stops reading at Leave, so what is still to count has to stand before it.
        Collect();
        Steady.Put((byte)Order.Leave);
        Flush();
    }

    void Collect()
    {
        foreach (var thing in _objects)
        {
            if (!thing.IsMine) continue;
            int start = Steady.Length;
            Steady.Put((byte)(thing.IsAnnounced ? Order.Values : Order.Spawn));
            Steady.Put(thing.Id);
            // The header is already written when WriteValues finds nothing to tell, so it is taken
            // back: from 40, order and id lead to 45, and the position returns to 40.
            if (thing.IsAnnounced) { if (!thing.WriteValues(Steady, false)) Steady.SetPosition(start); continue; }
            Steady.Put(thing.Template);
            Steady.Put(thing.Position);
            Steady.Put(thing.Rotation);
            // A spawn goes out even without values; the reader then still expects their count.
            if (!thing.WriteValues(Steady, false)) Steady.Put((byte)0);
            // From now on only Values are sent: a second Spawn of the same id would make the
            // server throw.
            thing.IsAnnounced = true;
        }
    }

    void Flush()
    {
        foreach (var thing in _objects) if (thing.IsMine) WriteFast(thing);
        Send(_fast, DeliveryMethod.Unreliable);
        Send(Steady, DeliveryMethod.ReliableOrdered);
        Net.TriggerUpdate();
    }

    // While a fast value moves, each message may get lost, so each tells all of them. Where they come to rest is told for sure.
    void WriteFast(NetworkObject thing)
    {
        if (_fast.Length > Protocol.FastSize) Send(_fast, DeliveryMethod.Unreliable);
        bool moves = thing.Moves();
        // If Moves() gives true, true, false, false, the object is told fast, fast, steadily, and
        // then not at all. Both ways share one sequence, so a fast message that comes late can't
        // replace the resting place.
        if (moves || thing.IsMoving)
        {
            var to = moves ? _fast : Steady;
            to.Put((byte)Order.Fast);
            to.Put(thing.Id);
            to.Put(++thing.Sequence);
            thing.WriteValues(to, true);
        }
        thing.IsMoving = moves;
    }

    void Send(NetDataWriter message, DeliveryMethod way)
    {
        // Before the seal exists nothing is sent, yet the writer is emptied all the same.
        if (message.Length > 0 && _seal != null) _server?.Send(_seal.Close(message.AsReadOnlySpan(), way == DeliveryMethod.ReliableOrdered), way);
        message.Reset();
    }

    void Receive(NetPacketReader message, DeliveryMethod way)
    {
        if (State is not (SessionState.Starting or SessionState.Running)) return;
        try
        {
            if (_seal == null) { Answer(message); return; }
            if (!_seal.Open(message, way == DeliveryMethod.ReliableOrdered)) return;
            while (!message.EndOfData) Obey(message);
        }
        catch (Exception error)
        {
            // After an order that failed halfway nobody can tell where the next one starts, so the
            // session ends.
            Failed("a message of the server", error);
            End(EndReason.ServerLost);
            Net.DisconnectPeer(_server);
        }
    }

    /// <summary>The server's first message is its key. From ours on, everything is sealed.</summary>
    void Answer(NetDataReader message)
    {
        using var key = Seal.NewKey();
        var serverKey = message.GetBytesSegment(Seal.KeySize);
        var seal = new Seal(key, serverKey, message.GetBytesSegment(Seal.SaltSize), false);
        // This goes unsealed, because the server takes a member's first message as his key.
        // Reliable order brings it there before the sealed wish to join.
        _server!.Send(Seal.PublicPart(key), DeliveryMethod.ReliableOrdered);
        _seal = seal;
        Steady.Put((byte)(_start.OnlyLooks ? Order.Look : Order.Join));
        Steady.Put((byte)_start.Matchmaking);
        // 0 means no proof. Proof returns a long, so 0 is written as eight bytes too, as the
        // server expects.
        Steady.Put(_start.Secret == "" ? 0 : Proof(_start.Secret, serverKey));
        Steady.Put(_start.Properties);
        Send(Steady, DeliveryMethod.ReliableOrdered);
    }

    /// <summary>Another one for each server, so that none can use it elsewhere.</summary>
    static long Proof(string secret, ReadOnlySpan<byte> serverKey) =>
        BitConverter.ToInt64(HMACSHA256.HashData(Encoding.UTF8.GetBytes(secret), serverKey));

    void Obey(NetDataReader message)
    {
        switch ((Order)message.GetByte())
        {
            case Order.Info:
                LocalPlayer = message.GetUShort();
                (_isVisible, _isOpen) = (message.GetBool(), message.GetBool());
                int[] players = message.GetArray<ushort>(sizeof(ushort)).Select(p => (int)p).ToArray();
                var known = message.GetArray<ushort>(sizeof(ushort));
                // Maps numbers to persons, also for those who left kept objects behind: who first
                // came as 2 and is back as 5 gives 2→2 and 5→2.
                _people = known.Zip(message.GetArray<ushort>(sizeof(ushort))).ToDictionary(p => (int)p.First, p => (int)p.Second);
                _properties = message.GetProperties();
                float age = message.GetFloat();
                // Info comes again whenever somebody enters or leaves; only what arrives during
                // the start sets the age.
                if (State == SessionState.Starting) Age = age;
                SetPlayers(players);
                break;
            case Order.Spawn:
                uint id = message.GetUInt();
                var (template, position, rotation) = (message.GetString(), message.GetVector(), message.GetQuaternion());
                NetworkObject? thing = null;
                // An object that can't be built doesn't end the session. Its values are skipped,
                // and later orders for its id find nothing.
                try { thing = new(this, id, template, position, rotation) { IsAnnounced = true }; }
                catch (Exception error) { Failed($"building \"{template}\"", error); }
                if (thing == null) { SkipValues(message); break; }
                thing.ReadValues(message);
                Add(thing);
                break;
            case Order.Despawn:
                if (Find(message.GetUInt()) is { } gone) Remove(gone);
                break;
            case Order.Values:
                if (Find(message.GetUInt()) is { } changed) changed.ReadValues(message); else SkipValues(message);
                break;
            case Order.Fast:
                var moved = Find(message.GetUInt());
                ushort sequence = message.GetUShort();
                if (moved == null) { SkipValues(message); break; }
                // The cast keeps the order when the number wraps: 2 after 65535 gives 3 and is
                // new, 5 after 7 gives -2 and is old.
                bool isNew = moved.Sequence == 0 || (short)(sequence - moved.Sequence) > 0; // who comes late begins with any
                if (isNew) moved.Sequence = sequence;
                moved.ReadValues(message, isNew);
                break;
            case Order.Call:
                // The server puts this number in from the connection; the caller doesn't write it
                // himself.
                int caller = message.GetUShort();
                var called = Find(message.GetUInt());
                // The length is read before Position is taken, so end lies behind the arguments: a
                // length of 6 read up to 12 gives 18. Jumping there keeps the reader right,
                // however much the called object read, or if it is gone.
                int part = message.GetByte(), method = message.GetByte(), end = message.GetUShort() + message.Position;
                called?.Receive(caller, part, method, message);
                message.SetPosition(end);
                break;
            case var other: throw new InvalidDataException($"Order {other}?");
        }
    }

    static void SkipValues(NetDataReader from)
    {
        for (int count = from.GetByte(); count > 0; count--)
        {
            from.GetByte();
            from.SkipBytes(from.GetByte());
        }
    }
}
