/*
 * Turns the visible canvases into triangles and draws them with one shared vertex array and one
 * "ui" material. Renew has the canvases build their triangles and tells whether the picture would
 * differ; Paint draws whatever lists then stand, so Renew comes first. Each list overwrites the
 * same buffers, which only grow, and is drawn batch by batch before the next one is sent.
 */
using Brelvo.Engine.Drawing;
using Brelvo.Engine.UI;
using Brelvo.Engine.UI.Painting;
using Raylib_cs;
using Material = Brelvo.Engine.Drawing.Material;

namespace Brelvo.Engine.Desktop;

/// <summary>Draws the triangles of all canvases over the finished picture.</summary>
sealed class UiPainter
{
    const int Float = 0x1406, UnsignedByte = 0x1401;
    const uint PositionPlace = 0, TexelPlace = 1, ColorPlace = 3;

    readonly Material _material = new(new("ui"));
    uint _array, _corners, _indices;
    int _cornerRoom, _indexRoom, _cornersBefore;

    /// <summary>Makes the triangles. False when the interface looks as it did the last time.</summary>
    public bool Renew()
    {
        Canvases.Draw();
        var canvases = Canvases.All;
        int corners = 0;
        bool isNew = false;
        for (int i = 0; i < canvases.Count; i++)
        {
            if (!canvases[i].IsOnScreen) continue;
            isNew |= canvases[i].Triangles.IsNew;
            corners += canvases[i].Triangles.Corners.Length;
        }
        // With 400 and 200 corners before and only the 400 left now, no remaining list needs to be
        // new, yet the sum tells.
        isNew |= corners != _cornersBefore; // a canvas came or went
        _cornersBefore = corners;
        return isNew;
    }

    public void Paint()
    {
        // Goes before the drawing, because the batches look up their texels in the atlas.
        SendAtlas();
        Rlgl.DisableBackfaceCulling();
        var canvases = Canvases.All;
        for (int i = 0; i < canvases.Count; i++) if (canvases[i].IsOnScreen) Paint(canvases[i].Triangles); // a foreach would make garbage
        GpuProgram.Forget();
        Rlgl.DisableShader();
        Rlgl.DisableVertexArray();
        Rlgl.EnableBackfaceCulling();
    }

    unsafe void Paint(TriangleList list)
    {
        if (list.Batches.Length == 0) return;
        MakeRoom(list.Corners.Length, list.Indices.Length);
        Rlgl.EnableVertexArray(_array);
        fixed (Corner* corners = list.Corners) Rlgl.UpdateVertexBuffer(_corners, corners, list.Corners.Length * sizeof(Corner), 0);
        fixed (ushort* indices = list.Indices) Rlgl.UpdateVertexBufferElements(_indices, indices, list.Indices.Length * sizeof(ushort), 0);
        // No corner has this number, so the first batch of each list aims anew, also after
        // MakeRoom has replaced the buffers.
        int page = -1;
        foreach (ref readonly var batch in list.Batches)
        {
            if (page != batch.FirstCorner) Aim(page = batch.FirstCorner);
            _material.Set("picture", batch.Texture ?? Atlas.Shared.Texture);
            _material.Set("screenSize", new Vector2(Screen.Width, Screen.Height));
            var program = GpuProgram.Of(_material.Shader);
            program.Use();
            program.Send(_material);
            Rlgl.DrawVertexArrayElements(batch.FirstIndex, batch.Count, null);
        }
    }

    // Only the rows that changed: one new letter must not send megabytes.
    static void SendAtlas()
    {
        var atlas = Atlas.Shared;
        var (from, to) = atlas.Changed;
        // An end of 0 means that no row changed; the reset below brings this state back once the
        // rows are sent.
        if (to == 0) return;
        var texture = atlas.Texture;
        GpuTexture.Of(texture).Send(texture, texture.Pixels!, from, to);
        atlas.Changed = default;
    }

    unsafe void MakeRoom(int corners, int indices)
    {
        // When either buffer is too small both are replaced, since the vertex array is tied to
        // them. Their content is lost, so the caller sends the list afterwards. 3000 corners make
        // room for 6000, 1000 for 4096.
        if (corners <= _cornerRoom && indices <= _indexRoom) return;
        if (_array != 0)
        {
            Rlgl.UnloadVertexArray(_array);
            Rlgl.UnloadVertexBuffer(_corners);
            Rlgl.UnloadVertexBuffer(_indices);
        }
        (_cornerRoom, _indexRoom) = (Math.Max(corners * 2, 4096), Math.Max(indices * 2, 8192));
        _array = Rlgl.LoadVertexArray();
        // The index buffer is remembered by the array bound while it is made.
        Rlgl.EnableVertexArray(_array);
        _corners = Rlgl.LoadVertexBuffer(null, _cornerRoom * sizeof(Corner), true);
        _indices = Rlgl.LoadVertexBufferElement(null, _indexRoom * sizeof(ushort), true);
    }

    /// <summary>Lets the indices count from this corner on.</summary>
    unsafe void Aim(int first)
    {
        // Indices are ushort and reach 65535 at most; with first at 60000, index 10 reads corner
        // 60010.
        int start = first * sizeof(Corner);
        Rlgl.EnableVertexBuffer(_corners);
        Use(PositionPlace, 2, Float, 0);
        Use(TexelPlace, 2, Float, sizeof(Vector2));
        Use(ColorPlace, 4, UnsignedByte, 2 * sizeof(Vector2));

        void Use(uint place, int size, int type, int offset)
        {
            // Color bytes arrive in the shader as 0 to 1, floats as they are.
            Rlgl.SetVertexAttribute(place, size, type, type == UnsignedByte, sizeof(Corner), start + offset);
            Rlgl.EnableVertexAttribute(place);
        }
    }
}
