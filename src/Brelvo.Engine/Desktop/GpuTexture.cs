using Brelvo.Engine.Drawing;
using Raylib_cs;

namespace Brelvo.Engine.Desktop;

/// <summary>A texture in the graphics card's memory, and what it takes to draw into it.</summary>
public sealed class GpuTexture : IDisposable
{
    const int MagFilter = 0x2800, MinFilter = 0x2801, WrapX = 0x2802, WrapY = 0x2803;
    const int Linear = 0x2601, NearestSmall = 0x2701, LinearSmall = 0x2703, Repeat = 0x2901, Clamp = 0x812F;
    const PixelFormat Format = PixelFormat.UncompressedR8G8B8A8;

    readonly Held _held;
    int _version;

    public uint Id => _held.Texture;
    internal uint Frame => _held.Frame;
    internal bool IsCube { get; }
    /// <summary>The last frame in which a material showed it.</summary>
    internal int LastUsed { get; set; }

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
        IsCube = texture is CubeTexture { IsFlat: false };
        var pixels = texture.Pixels;
        if (texture.Painter is { } painter)
        {
            pixels = new byte[texture.Width * texture.Height * 4];
            pixels.AsSpan().Fill(255);
            if (GameWindow.IsPatient) painter(pixels);
            else
            {
                texture.IsBeingPainted = true;
                Task.Run(() => { painter(pixels); texture.Pixels = pixels; texture.Version++; texture.IsBeingPainted = false; });
            }
        }
        uint id;
        if (IsCube) id = Rlgl.LoadTextureCubemap(null, texture.Width, Format, 1);
        else fixed (byte* data = pixels) id = Rlgl.LoadTexture(data, texture.Width, texture.Height, Format, 1);
        _held = new() { Texture = id, Frame = texture is RenderTexture or CubeTexture { IsFlat: true } ? FrameAround(id, texture) : IsCube ? Rlgl.LoadFramebuffer() : 0 };
        if (IsCube) return;
        Rlgl.TextureParameters(id, WrapX, texture.Repeats ? Repeat : Clamp);
        Rlgl.TextureParameters(id, WrapY, texture.Repeats ? Repeat : Clamp);
        Rlgl.TextureParameters(id, MagFilter, Linear);
        Rlgl.TextureParameters(id, MinFilter, Linear);
        if (texture.HasSmallSizes && !texture.IsBeingPainted) MakeSmallSizes(texture);
    }

    unsafe void Update(Texture texture)
    {
        _version = texture.Version;
        if (texture.Pixels is not { } pixels) return;
        fixed (byte* data = pixels) Rlgl.UpdateTexture(Id, 0, 0, texture.Width, texture.Height, Format, data);
        if (texture.Painter != null) texture.Pixels = null; // they can be painted again
        if (texture.HasSmallSizes) MakeSmallSizes(texture);
    }

    internal unsafe void MakeSmallSizes(Texture texture)
    {
        int sizes;
        Rlgl.GenTextureMipmaps(Id, texture.Width, texture.Height, Format, &sizes);
        Rlgl.TextureParameters(Id, MinFilter, GraphicsCard.Exists ? LinearSmall : NearestSmall);
    }

    uint FrameAround(uint texture, Texture size)
    {
        uint frame = Rlgl.LoadFramebuffer();
        Rlgl.FramebufferAttach(frame, texture, FramebufferAttachType.ColorChannel0, FramebufferAttachTextureType.Texture2D, 0);
        if (size is CubeTexture) return frame; // a card fills each piece: nothing lies behind anything
        uint depth = Rlgl.LoadTextureDepth(size.Width, size.Height, true);
        Rlgl.FramebufferAttach(frame, depth, FramebufferAttachType.Depth, FramebufferAttachTextureType.Renderbuffer, 0);
        return frame;
    }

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
