using Brelvo.Engine.Drawing;

namespace Brelvo.Engine.UI.Painting;

/// <summary>A mask's place in the atlas, in texels, and where it lies from the point that it is drawn at.</summary>
public readonly record struct Region(int X, int Y, int Width, int Height, int OffsetX = 0, int OffsetY = 0);

/// <summary>
/// The one texture of the interface: glyphs, icons, corners and shadows as white masks, each made at the size it is drawn.
/// One texture lets a whole canvas be drawn at once.
/// </summary>
public sealed class Atlas
{
    const int Width = 2048, FirstHeight = 512, MostHeight = 8192;

    static Atlas? _shared;
    public static Atlas Shared => _shared ??= new();

    int _x, _y, _lineHeight;

    /// <summary>Replaced by a higher one when it is full; what it held keeps its place.</summary>
    public Texture Texture { get; private set; } = Make(FirstHeight);
    /// <summary>The rows that changed since they were last sent to the GPU; whoever sends them sets nothing back.</summary>
    public (int From, int To) Changed { get; set; }
    /// <summary>Another object once everything was thrown out and has to be made again.</summary>
    public object Generation { get; private set; } = new();

    /// <summary>The middle of a white spot, for plain fills.</summary>
    public static Vector2 White => new(2);

    Atlas() => Begin();

    /// <summary>Finds room for a mask of coverage values, row by row.</summary>
    public Region Add(int width, int height, ReadOnlySpan<byte> mask, int offsetX = 0, int offsetY = 0)
    {
        if (width <= 0 || height <= 0) return default;
        if (_x + width + 1 > Width) { _x = 0; _y += _lineHeight + 1; _lineHeight = 0; }
        while (_y + height + 1 > Texture.Height) if (!Heighten()) return default;
        for (int row = 0; row < height; row++)
            for (int column = 0; column < width; column++)
                Texture.Pixels![((_y + row) * Width + _x + column) * 2 + 1] = mask[row * width + column];
        var region = new Region(_x, _y, width, height, offsetX, offsetY);
        Changed = Changed.To == 0 ? (_y, _y + height) : (Math.Min(Changed.From, _y), Math.Max(Changed.To, _y + height));
        _x += width + 1;
        _lineHeight = Math.Max(_lineHeight, height);
        return region;
    }

    /// <summary>Between two frames: an atlas that can soon grow no more begins anew.</summary>
    internal void MakeRoom()
    {
        if (_y < MostHeight * 3 / 4) return;
        Texture = Make(FirstHeight);
        Begin();
    }

    void Begin()
    {
        (_x, _y, _lineHeight) = (0, 0, 0);
        Generation = new();
        Span<byte> white = stackalloc byte[16];
        white.Fill(255);
        Add(4, 4, white);
    }

    bool Heighten()
    {
        if (Texture.Height >= MostHeight) return false;
        var higher = Make(Texture.Height * 2);
        Texture.Pixels!.CopyTo(higher.Pixels!, 0);
        Texture = higher;
        return true;
    }

    static Texture Make(int height)
    {
        var texture = new Texture(Width, height) { IsGrey = true };
        texture.Pixels = texture.NewPixels();
        for (int i = 0; i < texture.Pixels.Length; i += 2) texture.Pixels[i] = 255;
        return texture;
    }
}

/// <summary>Masks that are made when they are first needed, and found again by what they show.</summary>
public sealed class Masks<TKey>(Func<TKey, Region> make) where TKey : struct, IEquatable<TKey>
{
    readonly Dictionary<TKey, Region> _made = [];
    object? _generation;

    public Region this[TKey key]
    {
        get
        {
            if (_generation != Atlas.Shared.Generation) { _made.Clear(); _generation = Atlas.Shared.Generation; }
            if (!_made.TryGetValue(key, out var region)) _made[key] = region = make(key);
            return region;
        }
    }
}
