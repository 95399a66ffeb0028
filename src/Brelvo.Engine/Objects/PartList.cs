/*
 * Reads come straight from the owner's live list, while additions go through the owner's delegate,
 * so that SceneObject.Add can set the parent or object and wake the part.
 */
using System.Collections;

namespace Brelvo.Engine.Objects;

/// <summary>An object's children or components: to read, and to fill while building.</summary>
public sealed class PartList<T> : IEnumerable<T>
{
    readonly List<T> _parts;
    readonly Action<T> _add;

    internal PartList(List<T> parts, Action<T> add) => (_parts, _add) = (parts, add);

    public int Count => _parts.Count;
    public T this[int index] => _parts[index];

    public void Add(T part) => _add(part);
    public void Add(IEnumerable<T> parts) { foreach (var part in parts) _add(part); }

    /// <summary>
    /// Adding or removing parts inside a foreach makes the list's enumerator throw.
    /// </summary>
    public List<T>.Enumerator GetEnumerator() => _parts.GetEnumerator();
    IEnumerator<T> IEnumerable<T>.GetEnumerator() => _parts.GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => _parts.GetEnumerator();
}
