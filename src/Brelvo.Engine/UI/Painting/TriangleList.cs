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
    int _cornerCount, _indexCount, _page;

    public ReadOnlySpan<Corner> Corners => _corners.AsSpan(0, _cornerCount);
    public ReadOnlySpan<ushort> Indices => _indices.AsSpan(0, _indexCount);
    public ReadOnlySpan<Batch> Batches => CollectionsMarshal.AsSpan(_batches);

    public void Clear()
    {
        _cornerCount = _indexCount = _page = 0;
        _batches.Clear();
    }

    /// <summary>A convex shape, its corners in order around it.</summary>
    public void Add(ReadOnlySpan<Corner> shape, Texture? texture = null)
    {
        if (_cornerCount + shape.Length > _corners.Length) Array.Resize(ref _corners, _corners.Length * 2);
        int count = (shape.Length - 2) * 3;
        if (_indexCount + count > _indices.Length) Array.Resize(ref _indices, _indices.Length * 2);
        // The graphics card's indices reach only so far; from there on they count anew.
        if (_cornerCount + shape.Length - _page > ushort.MaxValue) _page = _cornerCount;

        shape.CopyTo(_corners.AsSpan(_cornerCount));
        int first = _cornerCount - _page;
        for (int i = 2; i < shape.Length; i++)
        {
            _indices[_indexCount++] = (ushort)first;
            _indices[_indexCount++] = (ushort)(first + i - 1);
            _indices[_indexCount++] = (ushort)(first + i);
        }
        _cornerCount += shape.Length;
        if (_batches.Count > 0 && _batches[^1] is var last && last.Texture == texture && last.FirstCorner == _page) _batches[^1] = last with { Count = last.Count + count };
        else _batches.Add(new(texture, _page, _indexCount - count, count));
    }
}
