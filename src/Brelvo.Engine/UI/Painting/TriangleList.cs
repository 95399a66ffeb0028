using System.Runtime.InteropServices;
using Brelvo.Engine.Drawing;

namespace Brelvo.Engine.UI.Painting;

/// <summary>A corner of a triangle: its place in pixels of the canvas, and in texels of its texture.</summary>
[StructLayout(LayoutKind.Sequential)]
public readonly record struct Corner(Vector2 Position, Vector2 Texel, Color Color);

/// <summary>
/// Triangles that share a texture; without one they use the interface's own <see cref="Atlas"/>. Indices count from the first corner.
/// </summary>
public readonly record struct Batch(Texture? Texture, int FirstCorner, int FirstIndex, int Count);

/// <summary>One frame of one canvas as plain triangles, in the order in which they are drawn.</summary>
public sealed class TriangleList
{
    Corner[] _corners = new Corner[1024];
    ushort[] _indices = new ushort[2048];
    readonly List<Batch> _batches = [];
    int _cornerCount, _indexCount, _page, _countBefore;
    bool _differs;

    public ReadOnlySpan<Corner> Corners => _corners.AsSpan(0, _cornerCount);
    public ReadOnlySpan<ushort> Indices => _indices.AsSpan(0, _indexCount);
    public ReadOnlySpan<Batch> Batches => CollectionsMarshal.AsSpan(_batches);

    /// <summary>False when the frame before looked the same.</summary>
    public bool IsNew => _differs || _cornerCount != _countBefore;

    public void Clear()
    {
        (_countBefore, _differs) = (_cornerCount, false);
        _cornerCount = _indexCount = _page = 0;
        _batches.Clear();
    }

    /// <summary>A convex shape, its corners in order around it.</summary>
    public void Add(ReadOnlySpan<Corner> shape, Texture? texture = null)
    {
        int first = Begin(shape, (shape.Length - 2) * 3, texture);
        for (int i = 2; i < shape.Length; i++) Triangle(first, first + i - 1, first + i);
    }

    /// <summary>Four rows of four corners, joined to nine pieces; the one in the middle may be left open.</summary>
    public void AddNet(ReadOnlySpan<Corner> net, bool filled)
    {
        int first = Begin(net, filled ? 54 : 48, null);
        for (int i = 0; i < 11; i++)
        {
            if (i % 4 == 3 || i == 5 && !filled) continue;
            Triangle(first + i, first + i + 1, first + i + 5);
            Triangle(first + i, first + i + 5, first + i + 4);
        }
    }

    void Triangle(int a, int b, int c)
    {
        _indices[_indexCount++] = (ushort)a;
        _indices[_indexCount++] = (ushort)b;
        _indices[_indexCount++] = (ushort)c;
    }

    /// <summary>Takes the corners and makes room for their indices; gives the number of the first corner.</summary>
    int Begin(ReadOnlySpan<Corner> corners, int indices, Texture? texture)
    {
        if (_cornerCount + corners.Length > _corners.Length) Array.Resize(ref _corners, _corners.Length * 2);
        if (_indexCount + indices > _indices.Length) Array.Resize(ref _indices, _indices.Length * 2);
        // The graphics card's indices reach only so far; from there on they count anew.
        if (_cornerCount + corners.Length - _page > ushort.MaxValue) _page = _cornerCount;
        var room = _corners.AsSpan(_cornerCount, corners.Length); // still holds the frame before
        _differs = _differs || !MemoryMarshal.AsBytes(room).SequenceEqual(MemoryMarshal.AsBytes(corners));
        corners.CopyTo(room);
        _cornerCount += corners.Length;
        if (_batches.Count > 0 && _batches[^1] is var last && last.Texture == texture && last.FirstCorner == _page)
            _batches[^1] = last with { Count = last.Count + indices };
        else _batches.Add(new(texture, _page, _indexCount, indices));
        return _cornerCount - corners.Length - _page;
    }
}
