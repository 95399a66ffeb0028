using Brelvo.Network.Wire;

namespace Brelvo.Network;

/// <summary>An object that everybody in the session has. Who spawned it owns it.</summary>
public sealed class NetworkObject
{
    internal readonly SharedValue[] Values;
    readonly RemoteMethod[][] _methods;
    readonly List<Action> _changes = [];
    internal bool IsAnnounced, IsMoving;
    internal ushort Sequence;

    internal NetworkObject(Session session, uint id, string template, Vector3 position, Quaternion rotation)
    {
        (Session, Id, Template, Position, Rotation) = (session, id, template, position, rotation);
        Parts = session.World.Build(template, Owner, position, rotation);
        var shapes = Parts.Select(part => session.ShapeOf(part.GetType())).ToArray();
        _methods = [.. shapes.Select(shape => shape.Methods)];
        Values = [.. shapes.SelectMany((shape, i) => shape.Values.Select(value => value.Of(Parts[i])))];
        foreach (var part in Parts) part.Network = this;
    }

    public Session Session { get; }
    public string Template { get; }
    public IReadOnlyList<INetworked> Parts { get; }

    /// <summary>The same on every computer, and never given twice in a session.</summary>
    public uint Id { get; }
    public int Owner => Protocol.OwnerOf(Id);
    public bool IsMine => Owner == Session.LocalPlayer;
    public bool IsSpawned { get; internal set; }

    /// <summary>Where it was spawned.</summary>
    public Vector3 Position { get; }
    public Quaternion Rotation { get; }

    /// <summary>Names one part of one object, on every computer alike.</summary>
    public string IdOf(INetworked part) => $"{Id}:{IndexOf(part)}";

    /// <summary>
    /// Runs a [Remote] method here at once and everywhere else in the same order as everything that was written before.
    /// False when it is refused: it is longer than 512 bytes, or only the owner may call it. Then it runs nowhere.
    /// </summary>
    public bool Call(Action method) => Send(method);
    public bool Call<T>(Action<T> method, T a) => Send(method, a);
    public bool Call<T1, T2>(Action<T1, T2> method, T1 a, T2 b) => Send(method, a, b);
    public bool Call<T1, T2, T3>(Action<T1, T2, T3> method, T1 a, T2 b, T3 c) => Send(method, a, b, c);
    public bool Call<T1, T2, T3, T4>(Action<T1, T2, T3, T4> method, T1 a, T2 b, T3 c, T4 d) => Send(method, a, b, c, d);
    public bool Call<T1, T2, T3, T4, T5>(Action<T1, T2, T3, T4, T5> method, T1 a, T2 b, T3 c, T4 d, T5 e) => Send(method, a, b, c, d, e);
    public bool Call<T1, T2, T3, T4, T5, T6>(Action<T1, T2, T3, T4, T5, T6> method, T1 a, T2 b, T3 c, T4 d, T5 e, T6 f) => Send(method, a, b, c, d, e, f);

    bool Send(Delegate body, params object?[] arguments)
    {
        int part = IndexOf(body.Target as INetworked);
        int index = part < 0 ? -1 : Array.FindIndex(_methods[part], m => m.Method == body.Method);
        if (index < 0) throw new ArgumentException($"{body.Method.Name} is no [Remote] method of this object.");
        var method = _methods[part][index];
        if (!IsSpawned || method.OwnerOnly && !IsMine) return false;

        var message = new NetDataWriter();
        method.Write(message, arguments);
        if (message.Length + Protocol.CallHeader > Protocol.CallSize) return false;
        Session.SendCall(this, (byte)part, (byte)index, message);
        Run(method, part, Session.LocalPlayer, arguments);
        return true;
    }

    /// <summary>
    /// Who comes when its owner has left hears of it all the same: for him it comes with its last values, and goes at once.
    /// </summary>
    public void Keep() { if (IsSpawned && IsMine) Session.SendKeep(this); }

    internal void Receive(int caller, int part, int index, NetDataReader arguments)
    {
        if (part >= _methods.Length || index >= _methods[part].Length) return;
        var method = _methods[part][index];
        if (method.OwnerOnly && caller != Owner) return;
        object?[] read;
        try { read = method.Read(arguments); }
        catch (InvalidOperationException) { return; } // another player's nonsense
        Run(method, part, caller, read);
    }

    void Run(RemoteMethod method, int part, int caller, object?[] arguments)
    {
        int before = Session.Caller;
        Session.Caller = caller;
        try { method.Method.Invoke(Parts[part], System.Reflection.BindingFlags.DoNotWrapExceptions, null, arguments, null); }
        catch (Exception error) { Session.Failed(method.Method.Name, error); }
        Session.Caller = before;
    }

    /// <summary>A fast value has changed since the last look.</summary>
    internal bool Moves()
    {
        bool moves = false;
        foreach (var value in Values)
        {
            if (!value.IsFast || !value.Take()) continue;
            Changed(value);
            moves = true;
        }
        return moves;
    }

    /// <summary>Writes all fast values, or of the others those that have changed, and how many there are; nothing when there are none.</summary>
    internal bool WriteValues(NetDataWriter to, bool fast)
    {
        int start = to.Length, count = 0;
        to.Put((byte)0);
        for (int slot = 0; slot < Values.Length; slot++)
        {
            var value = Values[slot];
            if (value.IsFast != fast) continue;
            if (value.Take()) Changed(value); else if (!fast) continue;
            count++;
            to.Put(checked((byte)slot));
            int size = to.Length;
            to.Put((byte)0);
            value.Write(to);
            to.Data[size] = (byte)(to.Length - size - 1);
        }
        if (count == 0) { to.SetPosition(start); return false; }
        to.Data[start] = (byte)count;
        return true;
    }

    internal void ReadValues(NetDataReader from, bool apply = true)
    {
        for (int count = from.GetByte(); count > 0; count--)
        {
            int slot = from.GetByte(), size = from.GetByte(), end = from.Position + size;
            if (apply && slot < Values.Length && Values[slot].TryRead(from)) Changed(Values[slot]);
            from.SetPosition(end);
        }
    }

    void Changed(SharedValue value)
    {
        if (value.OnChange != null && !_changes.Contains(value.OnChange)) _changes.Add(value.OnChange);
    }

    internal void TellChanges()
    {
        for (int count = _changes.Count; count > 0; count--)
        {
            var change = _changes[0];
            _changes.RemoveAt(0);
            try { change(); }
            catch (Exception error) { Session.Failed(change.Method.Name, error); }
        }
    }

    int IndexOf(INetworked? part)
    {
        for (int i = 0; i < Parts.Count; i++) if (ReferenceEquals(Parts[i], part)) return i;
        return -1;
    }
}
