/*
 * Lets a property whose type is known only at run time be watched, sent and received. A kind's
 * Bind turns the getter and setter of one object's property into typed delegates, so the later
 * calls need no reflection. Take cleans and remembers the property's value, Write sends what was
 * last remembered, and TryRead sets the property from what arrives. Both ways go through the
 * kind's Clean, so sender and receiver hold values of the same form.
 */
using System.Reflection;

namespace Brelvo.Network.Wire;

/// <summary>A [Networked] property of one part.</summary>
abstract class SharedValue
{
    public bool IsFast;
    public Action? OnChange;

    /// <summary>Whether the owner has changed it since the last look. He then reads what the others will read.</summary>
    public abstract bool Take();
    public abstract void Write(NetDataWriter to);

    /// <summary>False when another player sent nonsense. The value then stays.</summary>
    public abstract bool TryRead(NetDataReader from);
}

sealed class SharedValue<T>(Func<T> get, Action<T> set, Kind<T> kind, int length) : SharedValue
{
    /// <summary>
    /// Taken as it is, without Clean: the first Take reports a change if cleaning alters the
    /// starting value.
    /// </summary>
    T _last = get();

    public override bool Take()
    {
        // Cleaned before it is compared, so a change that rounding or cutting swallows isn't
        // reported.
        var now = kind.Clean(get(), length);
        if (EqualityComparer<T>.Default.Equals(now, _last)) return false;
        set(_last = now);
        return true;
    }

    /// <summary>
    /// Sends the remembered value: what was assigned since the last Take isn't in it yet.
    /// </summary>
    public override void Write(NetDataWriter to) => kind.Write(to, _last);

    public override bool TryRead(NetDataReader from)
    {
        // Reading and cleaning come before the assignment, so a throw in either leaves both _last
        // and the property as they were.
        try { set(_last = kind.Clean(kind.Read(from), length)); return true; }
        catch (Exception error) when (error is InvalidOperationException or InvalidDataException) { return false; }
    }
}

/// <summary>How values of one type travel.</summary>
abstract class Kind
{
    public static readonly Kind[] All =
    [
        new Kind<int>((to, value) => to.PutPacked(value), from => from.GetPackedInt()),
        new Kind<ushort>((to, value) => to.PutPacked(value), from => (ushort)from.GetPacked()),
        new Kind<long>((to, value) => to.PutPacked(value), from => from.GetPacked()),
        new Kind<bool>((to, value) => to.Put(value), from => from.GetBool()),
        new Kind<string>((to, value) => to.Put(value), from => from.GetString().InLine()) { Clean = Cut },
        new Kind<float>((to, value) => to.PutPacked(Compressed.Encode(value)), from => from.GetCompressed()) { Clean = (value, _) => Compressed.Round(value) },
        new Kind<Vector3>((to, value) => to.Put(value), from => from.GetVector())
        {
            Clean = (value, _) => new(Compressed.Round(value.X), Compressed.Round(value.Y), Compressed.Round(value.Z)),
        },
        new Kind<Quaternion>((to, value) => to.Put(value), from => from.GetQuaternion())
        {
            Clean = (value, _) => new(Compressed.Round(value.X), Compressed.Round(value.Y), Compressed.Round(value.Z), Compressed.Round(value.W)),
        },
    ];

    public abstract Type Type { get; }
    public abstract SharedValue Bind(PropertyInfo property, INetworked part, int length);

    // A character of two halves is never cut in the middle.
    static string Cut(string? text, int length) =>
        text == null ? "" : text.Length <= length ? text : text[..(char.IsHighSurrogate(text[length - 1]) ? length - 1 : length)];
}

sealed class Kind<T>(Action<NetDataWriter, T> write, Func<NetDataReader, T> read) : Kind
{
    public readonly Action<NetDataWriter, T> Write = write;
    public readonly Func<NetDataReader, T> Read = read;
    public Func<T, int, T> Clean = (value, _) => value;

    public override Type Type => typeof(T);
    /// <summary>
    /// The property needs a getter and a setter, and both delegates are tied to this one part.
    /// </summary>
    public override SharedValue Bind(PropertyInfo property, INetworked part, int length) => new SharedValue<T>(
        property.GetMethod!.CreateDelegate<Func<T>>(part), property.SetMethod!.CreateDelegate<Action<T>>(part), this, length);
}
