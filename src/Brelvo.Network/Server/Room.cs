using System.Diagnostics;
using Brelvo.Network.Wire;

namespace Brelvo.Network.Server;

/// <summary>One session: who is in it, and what newcomers have to know.</summary>
sealed class Room(string version, Dictionary<string, SessionValue> properties)
{
    const int ObjectsPerPlayer = 100;
    /// <summary>Bytes of all that is kept of one player's objects, many times what a racer needs; each value costs some more.</summary>
    const int SizePerPlayer = 16_000, ValueCost = 8;
    /// <summary>A few bytes from the master make everybody hear all about the session.</summary>
    const int InfoCost = 1000;
    /// <summary>Things of those who have left. The oldest goes first.</summary>
    const int MostLeft = 20;

    /// <summary>What was last told of an object: its template and place, and its values by slot.</summary>
    sealed class Thing
    {
        public byte[] Origin = [];
        public readonly SortedDictionary<byte, byte[]> Values = [], Fast = [];
        public ushort Sequence;
        public int Size;
        public bool IsKept;
    }

    readonly SortedDictionary<uint, Thing> _things = [];
    readonly List<(uint Id, ushort Person, Thing Thing)> _left = [];
    readonly Dictionary<long, ushort> _people = []; // by their proofs, also who has left: the number under which each first came
    bool _isVisible = true, _isOpen = true;
    ushort _lastNumber;
    readonly long _opened = Stopwatch.GetTimestamp();

    public readonly string Version = version;
    public readonly List<Member> Members = [];

    public bool Fits(Dictionary<string, SessionValue> wanted) =>
        _isVisible && _isOpen && _lastNumber < ushort.MaxValue && wanted.All(w => properties.TryGetValue(w.Key, out var value) && value == w.Value);

    /// <param name="proof">Only he can give it; 0 for who has none.</param>
    public void Enter(Member member, long proof)
    {
        (member.Room, member.Number, member.Proof) = (this, ++_lastNumber, proof);
        if (proof == 0 || _people.TryAdd(proof, member.Number)) member.Person = member.Number; else member.Person = _people[proof];
        Members.Add(member);
        TellInfo();
        foreach (var (id, _, thing) in _left)
        {
            var to = Show(member, id, thing);
            to.Put((byte)Order.Despawn); // in the same message, so that nobody takes it for present
            to.Put(id);
        }
        foreach (var (id, thing) in _things)
        {
            Show(member, id, thing);
            if (thing.Fast.Count == 0) continue;
            var to = Begin(member, Order.Fast);
            to.Put(id);
            to.Put(thing.Sequence);
            Put(to, thing.Fast);
        }
    }

    static NetDataWriter Show(Member member, uint id, Thing thing)
    {
        var to = Begin(member, Order.Spawn);
        to.Put(id);
        to.Put(thing.Origin);
        Put(to, thing.Values);
        return to;
    }

    public void Leave(Member member)
    {
        Members.Remove(member);
        foreach (uint id in _things.Keys.Where(id => Protocol.OwnerOf(id) == member.Number).ToList())
            if (_things.Remove(id, out var thing) && thing.IsKept) _left.Add((id, member.Person, thing));
        if (_left.Count > MostLeft) _left.RemoveRange(0, _left.Count - MostLeft);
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
            if (!from.Affords(InfoCost)) throw new InvalidDataException("Too much.");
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
                Keep(from, thing, thing.Origin.Length + Read(message, thing.Values));
                Pass(from, message, start);
                break;
            case Order.Despawn:
                if (_things.Remove(id, out var gone)) from.Kept -= gone.Size;
                Pass(from, message, start);
                break;
            case Order.Keep: _things[id].IsKept = true; break;
            case Order.Values:
                var changed = _things[id];
                Keep(from, changed, Read(message, changed.Values));
                Pass(from, message, start);
                break;
            case Order.Fast:
                ushort sequence = message.GetUShort();
                bool isKnown = _things.TryGetValue(id, out var moved), isNew = isKnown && (short)(sequence - moved!.Sequence) > 0;
                int more = Read(message, isNew ? moved!.Fast : []);
                if (!isNew) break;
                Keep(from, moved!, more);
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
            var to = Begin(member, (Order)message.RawData[start]);
            if (sender) to.Put(from.Number);
            to.Put(message.RawData, start + 1, message.Position - start - 1);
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
        var to = Begin(member, Order.Info);
        to.Put(member.Number);
        to.Put(_isVisible);
        to.Put(_isOpen);
        to.PutArray(Members.Select(m => m.Number).ToArray());
        var people = Members.Select(m => (m.Number, m.Person)).Union(_left.Select(l => ((ushort)Protocol.OwnerOf(l.Id), l.Person))).ToList();
        to.PutArray(people.Select(p => p.Item1).ToArray());
        to.PutArray(people.Select(p => p.Item2).ToArray());
        to.Put(properties);
        to.Put((float)Stopwatch.GetElapsedTime(_opened).TotalSeconds);
    }

    // What waits goes out before it grows long: nobody takes in a message without end.
    static NetDataWriter Begin(Member member, Order order)
    {
        if (member.Steady.Length > Protocol.SteadySize) member.SendSteady();
        member.Steady.Put((byte)order);
        return member.Steady;
    }

    static void Keep(Member owner, Thing thing, int more)
    {
        thing.Size += more;
        owner.Kept += more;
        if (owner.Kept > SizePerPlayer) throw new InvalidDataException("Too much to keep.");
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

    /// <summary>By how much the values have grown.</summary>
    static int Read(NetDataReader from, SortedDictionary<byte, byte[]> values)
    {
        int more = 0;
        for (int count = from.GetByte(); count > 0; count--)
        {
            byte slot = from.GetByte(), size = from.GetByte();
            if (size > Protocol.ValueSize) throw new InvalidDataException("A value is too long.");
            var bytes = from.GetBytesSegment(size);
            bool isKnown = values.TryGetValue(slot, out var old);
            more += size - (isKnown ? old!.Length : -ValueCost);
            if (isKnown && old!.Length == size) bytes.AsSpan().CopyTo(old); else values[slot] = bytes.ToArray();
        }
        return more;
    }
}
