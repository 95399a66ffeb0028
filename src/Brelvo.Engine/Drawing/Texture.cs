using Brelvo.Engine.Assets;
using Brelvo.Engine.Objects;
using Brelvo.Engine.Time;
using StbImageSharp;

namespace Brelvo.Engine.Drawing;

/// <summary>A picture for the GPU. Whoever changes its pixels raises <see cref="Version"/>, and it is sent again.</summary>
public class Texture(int width, int height)
{
    public int Width { get; } = width;
    public int Height { get; } = height;

    /// <summary>A picture from the folder "data": <c>Texture.Read("ui/share.jpg")</c>.</summary>
    public static Texture Read(string name) => Read(File.ReadAllBytes(DataFile.PathOf(name)));

    /// <param name="file">As PNG, JPEG and the like.</param>
    public static Texture Read(byte[] file)
    {
        var picture = ImageResult.FromMemory(file, ColorComponents.RedGreenBlueAlpha);
        return new(picture.Width, picture.Height) { Pixels = picture.Data };
    }

    /// <summary>Row by row from the top: red, green, blue, alpha. Nothing when the GPU itself draws the picture.</summary>
    public byte[]? Pixels { get; set; }

    /// <summary>A pixel is two bytes then, grey and alpha.</summary>
    public bool IsGrey { get; init; }
    internal int BytesPerPixel => IsGrey ? 2 : 4;
    internal byte[] NewPixels() => new byte[Width * Height * BytesPerPixel];

    /// <summary>Fills the pixels in the background once somebody sees the texture. Until then it is white.</summary>
    public Action<byte[]>? Painter { get; init; }
    /// <summary>Somebody sees it, but it is still white.</summary>
    internal bool IsBeingPainted { get; private set; }

    private protected static int _white, _painted;

    /// <summary>Something is seen that is still white.</summary>
    public static bool AreBeingPainted => Volatile.Read(ref _white) > 0;

    internal void PaintBehind(Action<byte[]> painter, byte[] pixels)
    {
        IsBeingPainted = true;
        Interlocked.Increment(ref _white);
        Task.Run(() =>
        {
            painter(pixels);
            Pixels = pixels;
            Version++;
            IsBeingPainted = false;
            Interlocked.Increment(ref _painted);
            Interlocked.Decrement(ref _white);
        });
    }

    public int Version { get; set; }

    /// <summary>Goes on beyond its edges instead of ending there.</summary>
    public bool Repeats { get; init; }
    /// <summary>Also kept in smaller sizes, for things far away.</summary>
    public bool HasSmallSizes { get; init; }

    internal IDisposable? OnCard;
    /// <summary>The last frame in which a material showed it.</summary>
    internal int LastSeen;

    /// <summary>Gives the card's memory back at once: for large ones that are replaced or hidden.</summary>
    public void Free()
    {
        OnCard?.Dispose();
        OnCard = null;
    }

    /// <summary>The same, unless somebody has seen it since that frame. What has a <see cref="Painter"/> is painted anew for who sees it next.</summary>
    public void FreeUnlessSeenSince(int frame)
    {
        if (LastSeen < frame) Free();
    }
}

/// <summary>A texture that a camera draws.</summary>
public sealed class RenderTexture(int width, int height) : Texture(width, height)
{
    /// <summary>Lets the cameras of this branch take their pictures once. What was still white in the first one is seen in a second.</summary>
    public static async Task Take(SceneObject branch)
    {
        int painted = Volatile.Read(ref _painted);
        Scenes.Lasting.Add(branch);
        await MainThread.NextPicture();
        if (!AreBeingPainted && Volatile.Read(ref _painted) == painted) return;
        branch.SetActive(false);
        await MainThread.Until(() => !AreBeingPainted);
        branch.SetActive(true);
        await MainThread.NextPicture();
    }
}

/// <summary>
/// Six pictures around a point, painted by a material whenever <see cref="Texture.Version"/> grows. The shader gets the direction it
/// paints as "dir".
/// </summary>
/// <param name="isFlat">The sides lie beside each other in one flat texture, for the <see cref="Sky"/>. Shaders that look in any
/// direction need a real cube.</param>
public sealed class CubeTexture(int size, Material paint, bool isFlat = false) : Texture(isFlat ? size * Across : size, isFlat ? size * Down : size)
{
    /// <summary>How the sides lie in a flat texture.</summary>
    internal const int Across = 3, Down = 2;

    public Material Paint { get; } = paint;
    /// <summary>The side of one picture in pixels.</summary>
    internal int Side { get; } = size;
    internal bool IsFlat { get; } = isFlat;
    /// <summary>Seen until this one is complete: a large cube is painted piece by piece, one in a frame.</summary>
    public CubeTexture? Meanwhile { get; init; }

    internal int PaintedVersion = -1, PaintedPieces;
    internal bool IsComplete => PaintedVersion == Version;
    internal bool IsUrgent { get; set; }

    /// <summary>Paints another picture, all of it in the next frame. Without a graphics card that frame is a long one: do it behind a cover.</summary>
    public void PaintAnew()
    {
        Version++;
        (PaintedPieces, IsUrgent) = (0, true);
    }
}
