/*
 * Keeps a texture's pixels on the card in step with the Texture object, and gives those that are
 * drawn into a framebuffer. Of makes the copy on first use and afterwards sends the pixels again
 * when Version has changed. A texture with a Painter starts white, unless GameWindow is patient,
 * and gets its pixels later. The card's numbers lie in Held, whose finalizer queues them for the
 * thread that may speak to the card.
 */
using Brelvo.Engine.Drawing;
using Raylib_cs;

namespace Brelvo.Engine.Desktop;

/// <summary>A texture in the graphics card's memory, and what it takes to draw into it.</summary>
public sealed class GpuTexture : IDisposable
{
    const int MagFilter = 0x2800, MinFilter = 0x2801, WrapX = 0x2802, WrapY = 0x2803;
    const int Linear = 0x2601, NearestSmall = 0x2701, LinearSmall = 0x2703, Repeat = 0x2901, Clamp = 0x812F;

    readonly Held _held;
    readonly PixelFormat _format;
    int _version;
    bool _hasDepth;

    public uint Id => _held.Texture;
    internal uint Frame => _held.Frame;
    internal bool IsCube { get; }

    /// <summary>The card's copy, as new as the texture.</summary>
    public static GpuTexture Of(Texture texture)
    {
        if (texture.OnCard is not GpuTexture card) texture.OnCard = card = new(texture);
        else if (card._version != texture.Version) card.Update(texture);
        return card;
    }

    unsafe GpuTexture(Texture texture)
    {
        _version = texture.Version;
        _format = texture.IsGrey ? PixelFormat.UncompressedGrayAlpha : PixelFormat.UncompressedR8G8B8A8;
        // A flat CubeTexture counts as an ordinary texture from here on and gets its frame at
        // once.
        IsCube = texture is CubeTexture { IsFlat: false };
        var pixels = texture.Pixels;
        if (texture.Painter is { } painter)
        {
            pixels = texture.NewPixels();
            pixels.AsSpan().Fill(255);
            // A patient game waits for the painter, so that no picture depends on how quickly it
            // finishes. Otherwise the white pixels are uploaded below.
            if (GameWindow.IsPatient) painter(pixels); else texture.PaintBehind(painter, pixels);
        }
        uint id;
        if (IsCube) id = Rlgl.LoadTextureCubemap(null, texture.Width, _format, 1);
        else fixed (byte* data = pixels) id = Rlgl.LoadTexture(data, texture.Width, texture.Height, _format, 1);
        _held = new()
        {
            Texture = id,
            Frame = texture is RenderTexture or CubeTexture { IsFlat: true } ? FrameAround(id) : IsCube ? Rlgl.LoadFramebuffer() : 0,
        };
        // The calls below work on flat textures and would not reach a cube.
        if (IsCube) return;
        Rlgl.TextureParameters(id, WrapX, texture.Repeats ? Repeat : Clamp);
        Rlgl.TextureParameters(id, WrapY, texture.Repeats ? Repeat : Clamp);
        Rlgl.TextureParameters(id, MagFilter, Linear);
        // Uses no smaller sizes, as none exist yet. MakeSmallSizes changes the filter once they
        // do.
        Rlgl.TextureParameters(id, MinFilter, Linear);
        if (texture.HasSmallSizes && !texture.IsBeingPainted) MakeSmallSizes(texture);
    }

    void Update(Texture texture)
    {
        _version = texture.Version;
        if (texture.Pixels is not { } pixels) return;
        Send(texture, pixels, 0, texture.Height);
        if (texture.Painter != null) texture.Pixels = null; // they can be painted again
        // The small sizes are computed from the full one, so new pixels leave them outdated.
        if (texture.HasSmallSizes) MakeSmallSizes(texture);
    }

    /// <summary>Only these rows are new.</summary>
    internal unsafe void Send(Texture texture, byte[] pixels, int from, int to)
    {
        // The array holds the whole picture, and the row at to is not sent. With a width of 4 and
        // 4 bytes a pixel, rows 2 to 5 begin at byte 32 and are 3 rows.
        fixed (byte* data = pixels) Rlgl.UpdateTexture(Id, 0, from, texture.Width, to - from, _format, data + from * texture.Width * texture.BytesPerPixel);
    }

    internal unsafe void MakeSmallSizes(Texture texture)
    {
        int sizes;
        Rlgl.GenTextureMipmaps(Id, texture.Width, texture.Height, _format, &sizes);
        Rlgl.TextureParameters(Id, MinFilter, GraphicsCard.Exists ? LinearSmall : NearestSmall);
    }

    static uint FrameAround(uint texture)
    {
        uint frame = Rlgl.LoadFramebuffer();
        Rlgl.FramebufferAttach(frame, texture, FramebufferAttachType.ColorChannel0, FramebufferAttachTextureType.Texture2D, 0);
        return frame;
    }

    /// <summary>Before a world is drawn into it. What one pass fills has nothing behind anything and does without.</summary>
    internal void NeedDepth(Texture texture)
    {
        // May be called before each drawing: the depth is made once and keeps the texture's size.
        if (_hasDepth) return;
        _hasDepth = true;
        // A renderbuffer, which shaders can't read. Its number needs no field, because unloading
        // the frame deletes it too.
        uint depth = Rlgl.LoadTextureDepth(texture.Width, texture.Height, true);
        Rlgl.FramebufferAttach(Frame, depth, FramebufferAttachType.Depth, FramebufferAttachTextureType.Renderbuffer, 0);
    }

    /// <summary>
    /// Frees at once and calls off the finalizer, so the same numbers aren't freed a second time
    /// from the queue. Call it on the thread that speaks to the card.
    /// </summary>
    public void Dispose() => _held.FreeNow();

    sealed class Held : GpuThing
    {
        public uint Texture, Frame;

        protected override void Free()
        {
            if (Frame != 0) Rlgl.UnloadFramebuffer(Frame); // with its depth
            Rlgl.UnloadTexture(Texture);
        }
    }
}
