using System.Diagnostics;
using Brelvo.Network.Wire;

namespace Brelvo.Network.Server;

/// <summary>One session: who is in it, and what newcomers have to know.</summary>
sealed class Room(string version, Dictionary<string, SessionValue> properties)
{
    const int ObjectsPerPlayer = 100;

    /// <summary>What was last told of an object: its template and place, and its values by slot.</summary>
    sealed class Thing
    {
        public byte[] Origin = [];
        public readonly SortedDictionary<byte, byte[]> Values = [], Fast = [];
        public ushort Sequence;
    }

    readonly SortedDictionary<uint, Thing> _things = [];
    bool _isVisible = true, _isOpen = true;
    ushort _lastNumber;
    readonly long _opened = Stopwatch.GetTimestamp();

    public readonly string Version = version;
    public readonly List<Member> Members = [];

    public bool Fits(Dictionary<string, SessionValue> wanted) =>
        _isVisible && _isOpen && _lastNumber < ushort.MaxValue && wanted.All(w => properties.TryGetValue(w.Key, out var value) && value == w.Value);

    public void Enter(Member member)
    {
        (member.Room, member.Number) = (this, ++_lastNumber);
        Members.Add(member);
        TellInfo();
        foreach (var (id, thing) in _things)
        {
            Begin(member.Steady, Order.Spawn, id);
            member.Steady.Put(thing.Origin);
            Put(member.Steady, thing.Values);
            if (thing.Fast.Count == 0) continue;
            Begin(member.Steady, Order.Fast, id);
            member.Steady.Put(thing.Sequence);
            Put(member.Steady, thing.Fast);
        }
    }

    public void Leave(Member member)
    {
        Members.Remove(member);
        foreach (uint id in _things.Keys.Where(id => Protocol.OwnerOf(id) == member.Number).ToList()) _things.Remove(id);
        TellInfo();
    }

    /// <summary>Does what one order says, if its sender may say it, and tells the others. The first of the members is the master.</summary>
    public void Obey(Member from, NetDataReader message, DeliveryMethod way)
    {
        int start = message.Position;
        var order = (Order)message.GetByte();
        if (order == Order.Info)
        {
            var (isVisible, isOpen, changed) = (message.GetBool(), message.GetBool(), message.GetProperties());
            if (from != Members[0]) return; // he may have been it until just now
            (_isVisible, _isOpen, properties) = (isVisible, isOpen, changed);
            TellInfo();
            return;
        }

        uint id = message.GetUInt();
        if (order == Order.Call)
        {
            message.GetUShort(); // which method
            int size = message.GetUShort();
            if (size + Protocol.CallHeader > Protocol.CallSize) throw new InvalidDataException("A call is too long.");
            message.GetBytesSegment(size); // skipping alone wouldn't notice the message's end
            if (_things.ContainsKey(id)) Pass(from, message, start, sender: true); // or it has just gone
            return;
        }

        if (Protocol.OwnerOf(id) != from.Number) throw new InvalidDataException("Not his.");
        switch (order)
        {
            case Order.Spawn:
                if (_things.Keys.Count(other => Protocol.OwnerOf(other) == from.Number) >= ObjectsPerPlayer)
                    throw new InvalidDataException("Too many objects.");
                int origin = message.Position;
                message.GetString(Protocol.NameSize);
                message.GetVector();
                message.GetQuaternion();
                var thing = new Thing { Origin = message.RawData[origin..message.Position] };
                _things.Add(id, thing);
                Read(message, thing.Values);
                Pass(from, message, start);
                break;
            case Order.Despawn:
                _things.Remove(id);
                Pass(from, message, start);
                break;
            case Order.Values:
                Read(message, _things[id].Values);
                Pass(from, message, start);
                break;
            case Order.Fast:
                ushort sequence = message.GetUShort();
                bool isKnown = _things.TryGetValue(id, out var moved), isNew = isKnown && (short)(sequence - moved!.Sequence) > 0;
                Read(message, isNew ? moved!.Fast : []);
                if (!isNew) break;
                if (message.Position - start > Protocol.FastSize) throw new InvalidDataException("Too long to be fast.");
                moved!.Sequence = sequence;
                if (way == DeliveryMethod.ReliableOrdered) Pass(from, message, start); else PassFast(from, message, start);
                break;
            default: throw new InvalidDataException($"Order {order}?");
        }
    }

    void Pass(Member from, NetDataReader message, int start, bool sender = false)
    {
        foreach (var member in Members)
        {
            if (member == from) continue;
            member.Steady.Put(message.RawData[start]);
            if (sender) member.Steady.Put(from.Number);
            member.Steady.Put(message.RawData, start + 1, message.Position - start - 1);
        }
    }

    void PassFast(Member from, NetDataReader message, int start)
    {
        foreach (var member in Members)
        {
            if (member == from) continue;
            if (member.Fast.Length > Protocol.FastSize) member.SendFast();
            member.Fast.Put(message.RawData, start, message.Position - start);
        }
    }

    void TellInfo() { foreach (var member in Members) Tell(member); }

    /// <summary>All about the session; also to one who only asks.</summary>
    public void Tell(Member member)
    {
        member.Steady.Put((byte)Order.Info);
        member.Steady.Put(member.Number);
        member.Steady.Put(_isVisible);
        member.Steady.Put(_isOpen);
        member.Steady.PutArray(Members.Select(m => m.Number).ToArray());
        member.Steady.Put(properties);
        member.Steady.Put((float)Stopwatch.GetElapsedTime(_opened).TotalSeconds);
    }

    static void Begin(NetDataWriter to, Order order, uint id)
    {
        to.Put((byte)order);
        to.Put(id);
    }

    static void Put(NetDataWriter to, SortedDictionary<byte, byte[]> values)
    {
        to.Put((byte)values.Count);
        foreach (var (slot, value) in values)
        {
            to.Put(slot);
            to.Put((byte)value.Length);
            to.Put(value);
        }
    }

    static void Read(NetDataReader from, SortedDictionary<byte, byte[]> values)
    {
        for (int count = from.GetByte(); count > 0; count--)
        {
            byte slot = from.GetByte(), size = from.GetByte();
            if (size > Protocol.ValueSize) throw new InvalidDataException("A value is too long.");
            var bytes = from.GetBytesSegment(size);
            if (values.TryGetValue(slot, out var old) && old.Length == size) bytes.AsSpan().CopyTo(old); else values[slot] = bytes.ToArray();
        }
    }
}
