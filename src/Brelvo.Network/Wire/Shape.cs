/*
 * Finds by reflection the [Networked] properties and [Remote] methods of a part's type and keeps
 * them as two tables. Session.ShapeOf makes one Shape for a type and reuses it. SharedProperty.Of
 * binds an entry to a single part; RemoteMethod writes a call's arguments and reads them in
 * parameter order. The message doesn't name their types, so both ends need equal signatures.
 */
using System.Reflection;

namespace Brelvo.Network.Wire;

/// <summary>What one type of parts shares, in the order in which it stands in the code.</summary>
sealed class Shape
{
    const BindingFlags Members = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    public readonly SharedProperty[] Values;
    public readonly RemoteMethod[] Methods;

    public Shape(Type type)
    {
        // Reflection promises no order. The metadata token gives one that is fixed within a build,
        // so an index means the same member wherever that build runs.
        Values = [.. from property in type.GetProperties(Members)
                     let mark = property.GetCustomAttribute<NetworkedAttribute>()
                     where mark != null
                     orderby property.MetadataToken
                     select new SharedProperty(property, mark)];
        Methods = [.. from method in type.GetMethods(Members)
                      let mark = method.GetCustomAttribute<RemoteAttribute>()
                      where mark != null
                      orderby method.MetadataToken
                      select new RemoteMethod(method, mark.OwnerOnly)];
    }
}

sealed class SharedProperty(PropertyInfo property, NetworkedAttribute mark)
{
    /// <summary>
    /// The type must match exactly. Otherwise it throws while the Shape is being made, before a
    /// part is bound.
    /// </summary>
    readonly Kind _kind = Array.Find(Kind.All, k => k.Type == property.PropertyType)
                          ?? throw new NotSupportedException(
                              $"{property.DeclaringType?.Name}.{property.Name}: a {property.PropertyType.Name} can't be [Networked].");

    public SharedValue Of(INetworked part)
    {
        var value = _kind.Bind(property, part, Math.Min(mark.Length, 32));
        value.IsFast = mark.Fast;
        // The name must be that of a method without parameters or result, or this throws.
        if (mark.OnChange != null) value.OnChange = (Action)Delegate.CreateDelegate(typeof(Action), part, mark.OnChange);
        return value;
    }
}

/// <summary>A [Remote] method. Every argument takes a whole number of words, so the longest message is the same for all.</summary>
sealed class RemoteMethod(MethodInfo method, bool ownerOnly)
{
    public readonly MethodInfo Method = method;
    public readonly bool OwnerOnly = ownerOnly;
    readonly Type[] _types = [.. method.GetParameters().Select(p => p.ParameterType)];

    public void Write(NetDataWriter to, object?[] arguments)
    {
        for (int i = 0; i < _types.Length; i++)
            switch (arguments[i])
            {
                // A null text goes out as length 0 and arrives as an empty one.
                case null when _types[i] == typeof(string): to.Put(0); break;
                case string text:
                    byte[] bytes = System.Text.Encoding.UTF8.GetBytes(text);
                    // The zeros below fill up to a multiple of 4 counted from the writer's start,
                    // but Read works them out from the size alone. They agree only if the
                    // arguments begin at a multiple of 4.
                    to.Put(bytes.Length);
                    to.Put(bytes);
                    while (to.Length % 4 != 0) to.Put((byte)0);
                    break;
                case float number: to.Put(Compressed.Encode(number)); break;
                case long number: to.Put(number); break;
                case bool flag: to.Put(flag ? 1 : 0); break;
                case int or ushort or Enum: to.Put(Convert.ToInt32(arguments[i])); break;
                // A null for anything but a string ends here too. Unsupported parameters show only
                // when a call is written.
                default: throw new NotSupportedException($"{Method.Name}: a {_types[i].Name} can't be sent.");
            }
    }

    public object?[] Read(NetDataReader from) => [.. _types.Select(type => Read(from, type))];

    static object Read(NetDataReader from, Type type)
    {
        if (type == typeof(string))
        {
            int size = from.GetInt();
            var bytes = from.GetBytesSegment(size);
            // Skips the zeros that Write added: 3 after 5 bytes, none after 8.
            from.SkipBytes(-size & 3);
            return System.Text.Encoding.UTF8.GetString(bytes).InLine();
        }
        if (type == typeof(long)) return from.GetLong();
        int number = from.GetInt();
        if (type.IsEnum) return Enum.ToObject(type, number);
        return type == typeof(float) ? Compressed.Decode(number) : type == typeof(bool) ? number != 0 : type == typeof(ushort) ? (ushort)number : number;
    }
}
