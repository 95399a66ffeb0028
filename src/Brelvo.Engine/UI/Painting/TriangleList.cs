using System.Runtime.InteropServices;
using Brelvo.Engine.Drawing;

namespace Brelvo.Engine.UI.Painting;

/// <summary>A corner of a triangle: its place in pixels of the canvas, and in texels of its texture.</summary>
[StructLayout(LayoutKind.Sequential)]
public readonly record struct Corner(Vector2 Position, Vector2 Texel, Color Color);

/// <summary>Triangles that share a texture; without one they use the interface's own <see cref="Atlas"/>.</summary>
public readonly record struct Batch(Texture? Texture, int FirstIndex, int Count);

/// <summary>One frame of one canvas as plain triangles, in the order in which they are drawn.</summary>
public sealed class TriangleList
{
    Corner[] _corners = new Corner[4096];
    int[] _indices = new int[8192];
    readonly List<Batch> _batches = [];
    int _cornerCount, _indexCount;

    public ReadOnlySpan<Corner> Corners => _corners.AsSpan(0, _cornerCount);
    public ReadOnlySpan<int> Indices => _indices.AsSpan(0, _indexCount);
    public IReadOnlyList<Batch> Batches => _batches;

    public void Clear()
    {
        _cornerCount = _indexCount = 0;
        _batches.Clear();
    }

    /// <summary>A convex shape, its corners in order around it.</summary>
    public void Add(ReadOnlySpan<Corner> shape, Texture? texture = null)
    {
        if (_cornerCount + shape.Length > _corners.Length) Array.Resize(ref _corners, _corners.Length * 2);
        int count = (shape.Length - 2) * 3;
        if (_indexCount + count > _indices.Length) Array.Resize(ref _indices, _indices.Length * 2);
        shape.CopyTo(_corners.AsSpan(_cornerCount));
        for (int i = 2; i < shape.Length; i++)
        {
            _indices[_indexCount++] = _cornerCount;
            _indices[_indexCount++] = _cornerCount + i - 1;
            _indices[_indexCount++] = _cornerCount + i;
        }
        _cornerCount += shape.Length;
        if (_batches.Count > 0 && _batches[^1] is var last && last.Texture == texture) _batches[^1] = last with { Count = last.Count + count };
        else _batches.Add(new(texture, _indexCount - count, count));
    }
}
