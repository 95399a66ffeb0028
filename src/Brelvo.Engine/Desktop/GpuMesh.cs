/*
 * Copies a mesh's vertices and indices into buffers on the card and draws parts of them. Of hangs
 * the copy on the mesh's OnCard and sends the vertices again once the mesh's Version differs. A
 * vertex array remembers which buffer feeds which attribute, so both ways of drawing begin by
 * switching it on. The buffer for the places of many equal meshes is made when they are first
 * drawn.
 */
using System.Runtime.InteropServices;
using Brelvo.Engine.Drawing;
using Raylib_cs;
using Mesh = Brelvo.Engine.Drawing.Mesh;

namespace Brelvo.Engine.Desktop;

/// <summary>A mesh in the graphics card's memory.</summary>
sealed class GpuMesh : GpuThing
{
    const int Float = 0x1406, UnsignedByte = 0x1401;

    // Where raylib binds the names vertexPosition, vertexTexCoord, vertexNormal, vertexColor, vertexTangent and vertexTexCoord2.
    const uint PositionPlace = 0, UvPlace = 1, NormalPlace = 2, ColorPlace = 3, EdgesPlace = 4, GripPlace = 5;

    readonly uint _array, _vertices, _indices;
    uint _places;
    int _room, _version;

    public static GpuMesh Of(Mesh mesh)
    {
        if (mesh.OnCard is not GpuMesh card) mesh.OnCard = card = new(mesh);
        else if (card._version != mesh.Version) card.Update(mesh);
        return card;
    }

    unsafe GpuMesh(Mesh mesh)
    {
        _version = mesh.Version;
        _array = Rlgl.LoadVertexArray();
        Rlgl.EnableVertexArray(_array);
        fixed (Vertex* vertices = mesh.Vertices) _vertices = Rlgl.LoadVertexBuffer(vertices, mesh.Vertices.Length * sizeof(Vertex), false);
        Use(PositionPlace, 3, Float, nameof(Vertex.Position));
        Use(NormalPlace, 3, Float, nameof(Vertex.Normal));
        Use(UvPlace, 2, Float, nameof(Vertex.Uv));
        Use(EdgesPlace, 4, Float, nameof(Vertex.Edges));
        Use(ColorPlace, 4, UnsignedByte, nameof(Vertex.Color));
        Use(GripPlace, 4, UnsignedByte, nameof(Vertex.Grip));
        // Loaded while the array is still on, which thereby remembers it as its index buffer. Draw
        // can then pass null and count from FirstIndex.
        fixed (ushort* indices = mesh.Indices) _indices = Rlgl.LoadVertexBufferElement(indices, mesh.Indices.Length * sizeof(ushort), false);
        Rlgl.DisableVertexArray();
    }

    unsafe void Update(Mesh mesh)
    {
        _version = mesh.Version;
        // Overwrites the buffer in place: it keeps the size it was made with, and the indices stay
        // as first loaded.
        fixed (Vertex* vertices = mesh.Vertices) Rlgl.UpdateVertexBuffer(_vertices, vertices, mesh.Vertices.Length * sizeof(Vertex), 0);
    }

    static unsafe void Use(uint place, int size, int type, string field)
    {
        // Colours alone are scaled: a byte of 255 reaches the shader as 1.0, while a Grip byte of
        // 3 arrives as 3.0.
        Rlgl.SetVertexAttribute(place, size, type, place == ColorPlace, sizeof(Vertex), (int)Marshal.OffsetOf<Vertex>(field));
        Rlgl.EnableVertexAttribute(place);
    }

    public unsafe void Draw(MeshPart part)
    {
        Rlgl.EnableVertexArray(_array);
        Rlgl.DrawVertexArrayElements(part.FirstIndex, part.IndexCount, null);
    }

    /// <summary>
    /// Draws the whole mesh once for each place. The shader reads the place from the four attributes that begin at <paramref name="attribute"/>.
    /// </summary>
    public unsafe void Draw(MeshPart part, ReadOnlySpan<Matrix4x4> places, int attribute)
    {
        Rlgl.EnableVertexArray(_array);
        if (_room < places.Length) MakeRoom(places.Length, (uint)attribute);
        Rlgl.EnableVertexBuffer(_places);
        fixed (Matrix4x4* data = places) Rlgl.UpdateVertexBuffer(_places, data, places.Length * sizeof(Matrix4x4), 0);
        Rlgl.DrawVertexArrayElementsInstanced(part.FirstIndex, part.IndexCount, null, places.Length);
    }

    /// <summary>
    /// At least doubles the room, so slowly rising counts don't cost a new buffer each time: 10
    /// places, then 12, give room for 20. The old content may go, since Draw writes the places
    /// right after. The vertex array must be on, for it records these attributes.
    /// </summary>
    unsafe void MakeRoom(int count, uint attribute)
    {
        if (_places != 0) Rlgl.UnloadVertexBuffer(_places);
        _room = Math.Max(count, _room * 2);
        _places = Rlgl.LoadVertexBuffer(null, _room * sizeof(Matrix4x4), true);
        // A matrix fills four attributes, its rows beginning at bytes 0, 16, 32 and 48. The
        // divisor of 1 moves them on once per mesh instead of once per vertex.
        for (uint row = 0; row < 4; row++)
        {
            Rlgl.SetVertexAttribute(attribute + row, 4, Float, false, sizeof(Matrix4x4), (int)row * sizeof(Vector4));
            Rlgl.EnableVertexAttribute(attribute + row);
            Rlgl.SetVertexAttributeDivisor(attribute + row, 1);
        }
    }

    protected override void Free()
    {
        Rlgl.UnloadVertexArray(_array);
        Rlgl.UnloadVertexBuffer(_vertices);
        Rlgl.UnloadVertexBuffer(_indices);
        if (_places != 0) Rlgl.UnloadVertexBuffer(_places);
    }
}
