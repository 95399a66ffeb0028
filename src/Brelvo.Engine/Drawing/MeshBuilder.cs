using Brelvo.Engine.Objects;

namespace Brelvo.Engine.Drawing;

/// <summary>
/// Collects faces and turns them into one mesh. Every vertex knows its distance to the edges of its face, so shaders draw
/// sharp outlines without textures. A face is listed so that the cross product of its first two sides points outwards.
/// </summary>
public sealed class MeshBuilder
{
    const float NoEdge = 1000;

    readonly List<Vertex> _vertices = [];
    readonly List<ushort> _indices = [];
    readonly List<MeshPart> _parts = [];
    Matrix4x4 _transform = Matrix4x4.Identity, _turn = Matrix4x4.Identity;
    bool _isMirror;

    public int VertexCount => _vertices.Count;

    /// <summary>Faces below so many square metres are left out, for what is only seen from afar. Lights may be half as large.</summary>
    public float SmallestFace { get; set; }

    /// <summary>The bone that the next vertices follow.</summary>
    public Grip Grip { get; set; }

    /// <summary>Where the next faces are put. Mirrors and uneven scales are allowed.</summary>
    public Matrix4x4 Transform
    {
        get => _transform;
        set
        {
            _transform = value;
            _isMirror = value.GetDeterminant() < 0;
            _turn = Matrix4x4.Invert(value, out var inverse) ? Matrix4x4.Transpose(inverse) : value;
        }
    }

    /// <summary>Adds what <paramref name="add"/> adds, moved by <paramref name="transform"/>.</summary>
    public void Within(in Matrix4x4 transform, Action<MeshBuilder> add)
    {
        var outside = Transform;
        Transform = transform * outside;
        add(this);
        Transform = outside;
    }

    /// <summary>Adds a finished mesh as it is, without its parts.</summary>
    public void Add(Mesh mesh)
    {
        int first = VertexCount;
        if (first + mesh.Vertices.Length > Mesh.MostVertices) throw new InvalidOperationException($"A mesh holds at most {Mesh.MostVertices} vertices.");
        _vertices.AddRange(mesh.Vertices);
        foreach (ushort index in mesh.Indices) _indices.Add((ushort)(first + index));
    }

    public int Vertex(Vector3 position, Vector3 normal, Vector2 uv, Vector4 edges, Color color)
    {
        if (_vertices.Count == Mesh.MostVertices) throw new InvalidOperationException($"A mesh holds at most {Mesh.MostVertices} vertices.");
        _vertices.Add(new()
        {
            Position = Vector3.Transform(position, _transform), Normal = Vector3.Normalize(Vector3.TransformNormal(normal, _turn)),
            Uv = uv, Edges = edges, Color = color, Grip = Grip,
        });
        return _vertices.Count - 1;
    }

    public void Triangle(int a, int b, int c)
    {
        if (_isMirror) (b, c) = (c, b);
        _indices.Add((ushort)a);
        _indices.Add((ushort)b);
        _indices.Add((ushort)c);
    }

    /// <summary>A flat convex face. Surfaces get a texture in metres.</summary>
    public void Face(Paint paint, bool surface, params ReadOnlySpan<Vector3> corners)
    {
        var normal = Vector3.Zero; // the sum over all corners is also right for thin faces
        for (int i = 0; i < corners.Length; i++) normal += Vector3.Cross(corners[i], corners[(i + 1) % corners.Length]);
        if (normal.LengthSquared() < 1e-12f) return;
        if (SmallestFace > 0 && normal.Length() / 2 * MathF.Pow(_transform.GreatestScale(), 2) * (paint.Light > .3f ? 2 : 1) < SmallestFace) return;
        normal = Vector3.Normalize(normal);
        var across = Vector3.Normalize(MathF.Abs(normal.Y) > 0.9f ? Vector3.UnitX : Vector3.Cross(Vector3.UnitY, normal));
        var along = Vector3.Cross(normal, across);
        Vector2 Uv(Vector3 p) => surface ? new(Vector3.Dot(p, along), Vector3.Dot(p, across)) : new(paint.Light, paint.Metal);

        if (corners.Length <= 4)
        {
            int first = VertexCount;
            foreach (var p in corners) Vertex(p, normal, Uv(p), Distances(p, corners, 0, corners.Length), paint.Color);
            for (int i = 2; i < corners.Length; i++) Triangle(first, first + i - 1, first + i);
            return;
        }
        var middle = Vector3.Zero;
        foreach (var p in corners) middle += p / corners.Length;
        for (int i = 0; i < corners.Length; i++) // a fan: each slice knows its own edge and both neighbours
        {
            int first = VertexCount, before = (i + corners.Length - 1) % corners.Length;
            foreach (var p in (ReadOnlySpan<Vector3>)[middle, corners[i], corners[(i + 1) % corners.Length]])
                Vertex(p, normal, Uv(p), Distances(p, corners, before, 3), paint.Color);
            Triangle(first, first + 1, first + 2);
        }
    }

    /// <summary>
    /// A band between two lines of points. Shading is smooth along the band, and only its outer borders count as edges,
    /// not the joints between its pieces.
    /// </summary>
    public void Strip(Paint paint, bool surface, ReadOnlySpan<Vector3> left, ReadOnlySpan<Vector3> right)
    {
        int first = VertexCount, last = left.Length - 1;
        float length = 0, at = 0;
        var normal = Vector3.UnitY;
        for (int i = 1; i <= last; i++) length += Vector3.Distance(left[i], left[i - 1]);
        for (int i = 0; i <= last; i++)
        {
            var across = right[i] - left[i];
            float width = across.Length();
            var turn = Vector3.Cross(across, left[Math.Min(i + 1, last)] - left[Math.Max(i - 1, 0)]);
            if (turn.LengthSquared() > 1e-14f) normal = Vector3.Normalize(turn);
            if (i > 0) at += Vector3.Distance(left[i], left[i - 1]);
            Vertex(left[i], normal, surface ? new(at, 0) : new(paint.Light, paint.Metal), new(0, width, at, length - at), paint.Color);
            Vertex(right[i], normal, surface ? new(at, width) : new(paint.Light, paint.Metal), new(width, 0, at, length - at), paint.Color);
            if (i == 0) continue;
            int v = first + i * 2;
            Triangle(v - 2, v - 1, v + 1);
            Triangle(v - 2, v + 1, v);
        }
    }

    static Vector4 Distances(Vector3 p, ReadOnlySpan<Vector3> corners, int firstEdge, int count)
    {
        var distances = new Vector4(NoEdge);
        for (int k = 0; k < count; k++)
        {
            Vector3 a = corners[(firstEdge + k) % corners.Length], side = corners[(firstEdge + k + 1) % corners.Length] - a;
            distances[k] = side.LengthSquared() < 1e-10f ? NoEdge : Vector3.Cross(p - a, side).Length() / side.Length();
        }
        return distances;
    }

    /// <summary>A box whose edges and corners are cut off: it catches light where a plain box looks like cardboard.</summary>
    public void Box(Vector3 center, Vector3 size, float bevel, Paint paint, Paint? bevelPaint = null)
    {
        Vector3 o = size / 2, i = o - new Vector3(bevel); // outer and inner half sizes
        var cut = bevelPaint ?? paint;
        foreach (int x in Signs)
        {
            Side(x, paint, new(x * o.X, -i.Y, i.Z), new(x * o.X, -i.Y, -i.Z), new(x * o.X, i.Y, -i.Z), new(x * o.X, i.Y, i.Z));
            Side(x, paint, new(-i.X, x * o.Y, i.Z), new(i.X, x * o.Y, i.Z), new(i.X, x * o.Y, -i.Z), new(-i.X, x * o.Y, -i.Z));
            Side(x, paint, new(-i.X, -i.Y, x * o.Z), new(i.X, -i.Y, x * o.Z), new(i.X, i.Y, x * o.Z), new(-i.X, i.Y, x * o.Z));
            foreach (int y in Signs)
            {
                Side(x * y, cut, new(x * o.X, y * i.Y, i.Z), new(x * o.X, y * i.Y, -i.Z), new(x * i.X, y * o.Y, -i.Z), new(x * i.X, y * o.Y, i.Z));
                Side(x * y, cut, new(-i.X, x * o.Y, y * i.Z), new(-i.X, x * i.Y, y * o.Z), new(i.X, x * i.Y, y * o.Z), new(i.X, x * o.Y, y * i.Z));
                Side(x * y, cut, new(x * i.X, i.Y, y * o.Z), new(x * i.X, -i.Y, y * o.Z), new(x * o.X, -i.Y, y * i.Z), new(x * o.X, i.Y, y * i.Z));
                foreach (int z in Signs)
                    Side(x * y * z, cut, new(x * o.X, y * i.Y, z * i.Z), new(x * i.X, y * o.Y, z * i.Z), new(x * i.X, y * i.Y, z * o.Z));
            }
        }
        void Side(int sign, Paint p, params Span<Vector3> corners) // a mirrored face must be walked the other way round
        {
            foreach (ref var corner in corners) corner += center;
            if (sign < 0) corners.Reverse();
            Face(p, false, corners);
        }
    }
    static readonly int[] Signs = [1, -1];

    /// <summary>Joins rings of equal length, first ring lowest, each so that its own cross products point up.</summary>
    public void Loft(ReadOnlySpan<Vector3[]> rings, ReadOnlySpan<Paint> paints, bool surface)
    {
        for (int r = 0; r + 1 < rings.Length; r++)
            for (int i = 0; i < rings[r].Length; i++)
            {
                int j = (i + 1) % rings[r].Length;
                Face(paints[r], surface, rings[r][i], rings[r][j], rings[r + 1][j], rings[r + 1][i]);
            }
    }

    /// <summary>What was added since the last part becomes a part of its own, drawn with the renderer's next material.</summary>
    public void EndPart()
    {
        int first = _parts.Count == 0 ? 0 : _parts[^1].FirstIndex + _parts[^1].IndexCount;
        if (_indices.Count > first) _parts.Add(new(first, _indices.Count - first));
    }

    public Mesh Build()
    {
        if (_parts.Count > 0) EndPart();
        return new([.. _vertices], [.. _indices], [.. _parts]);
    }

    /// <summary>A card for shaders that place its corners themselves: x from -1 to 1, y from <paramref name="bottom"/> to 1.</summary>
    public static Mesh Card(float bottom = -1) => Build(m =>
    {
        foreach (var corner in (Vector2[])[new(-1, bottom), new(1, bottom), new(1, 1), new(-1, 1)])
            m.Vertex(new(corner, 0), Vector3.UnitZ, corner, default, Color.White);
        m.Triangle(0, 1, 2);
        m.Triangle(0, 2, 3);
    });

    public static Mesh Build(Action<MeshBuilder> add)
    {
        var builder = new MeshBuilder();
        add(builder);
        return builder.Build();
    }
}
