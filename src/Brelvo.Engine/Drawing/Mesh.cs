using System.Runtime.InteropServices;
using Brelvo.Engine.Objects;

namespace Brelvo.Engine.Drawing;

/// <summary>One corner of a face. What Edges, Uv and Color mean is up to the shader; see <see cref="MeshBuilder"/>.</summary>
[StructLayout(LayoutKind.Sequential)]
public struct Vertex
{
    public Vector3 Position, Normal;
    public Vector2 Uv;
    public Vector4 Edges;
    public Color Color;
    public Grip Grip;
}

/// <summary>The two bones that a corner follows, by their places in the renderer's list, and the second one's share (255 is all).</summary>
public readonly record struct Grip(byte Bone, byte Other = 0, byte Share = 0, byte Unused = 0);

/// <summary>A run of triangles that is drawn with one material.</summary>
public readonly record struct MeshPart(int FirstIndex, int IndexCount);

/// <summary>A ball around something, to skip it when nobody sees it.</summary>
public readonly record struct Sphere(Vector3 Center, float Radius)
{
    public static readonly Sphere Endless = new(default, float.PositiveInfinity);

    public Sphere Transform(in Matrix4x4 world) => new(Vector3.Transform(Center, world), Radius * world.GreatestScale());
}

/// <summary>Triangles to draw. The graphics card gets its copy when the mesh is first seen, and gives it back when nobody holds the mesh any more.</summary>
public sealed class Mesh
{
    public const int MostVertices = ushort.MaxValue;

    public Vertex[] Vertices { get; }
    public ushort[] Indices { get; }
    /// <summary>A renderer's first material draws the first part, and so on.</summary>
    public MeshPart[] Parts { get; }
    public Sphere Bounds { get; init; }

    internal object? OnCard;

    /// <summary>Who changes vertices in place counts this up. Their number and the triangles stay.</summary>
    public int Version { get; internal set; }

    public Mesh(Vertex[] vertices, ushort[] indices, params MeshPart[] parts)
    {
        if (vertices.Length > MostVertices) throw new ArgumentException($"A mesh holds at most {MostVertices} vertices, not {vertices.Length}.");
        Vertices = vertices;
        Indices = indices;
        Parts = parts.Length > 0 ? parts : [new(0, indices.Length)];
        Bounds = BallAround(vertices);
    }

    static Sphere BallAround(Vertex[] vertices)
    {
        if (vertices.Length == 0) return default;
        Vector3 low = new(float.MaxValue), high = new(float.MinValue);
        foreach (ref readonly var v in vertices.AsSpan()) (low, high) = (Vector3.Min(low, v.Position), Vector3.Max(high, v.Position));
        var center = (low + high) / 2;
        float radius = 0;
        foreach (ref readonly var v in vertices.AsSpan()) radius = MathF.Max(radius, Vector3.DistanceSquared(v.Position, center));
        return new(center, MathF.Sqrt(radius));
    }
}
