using System.Reflection.Metadata;
using System.Reflection.PortableExecutable;
using Brelvo.Engine.UI.Painting;
using static StbTrueTypeSharp.StbTrueType;

namespace Brelvo.Engine.UI.Fonts;

/// <summary>One letter of a face: its number there, and how far it moves the pen, in parts of the font size.</summary>
public readonly record struct Letter(int Glyph, float Advance);

/// <summary>The Inter typeface in one weight.</summary>
public sealed unsafe class Face
{
    /// <summary>The places between two pixels at which a letter may begin.</summary>
    public const int Steps = 4;

    static readonly Dictionary<int, Lazy<Face>> ByWeight = new()
    {
        [400] = new(() => new("Regular")), [500] = new(() => new("Medium")), [600] = new(() => new("SemiBold")), [700] = new(() => new("Bold")),
    };

    // Light letters on dark plates look thinner than they are, so what a letter covers in part counts a little more.
    static readonly byte[] Strengthened = [.. Enumerable.Range(0, 256).Select(part => (byte)(MathF.Pow(part / 255f, .8f) * 255 + .5f))];

    readonly stbtt_fontinfo _font;
    readonly float _unit;
    readonly Dictionary<int, Letter> _letters = [];
    readonly Dictionary<(int, int), float> _kerns = [];
    readonly Masks<(int Glyph, float Size, int Step)> _masks;

    Face(string name)
    {
        _font = CreateFont(FontPackage.Read(name), 0);
        _unit = stbtt_ScaleForMappingEmToPixels(_font, 1);
        _masks = new(Draw);
    }

    public static Face Of(int weight) => ByWeight[weight].Value;

    public Letter this[int character]
    {
        get
        {
            if (_letters.TryGetValue(character, out var letter)) return letter;
            int glyph = stbtt_FindGlyphIndex(_font, character), advance, bearing;
            stbtt_GetGlyphHMetrics(_font, glyph, &advance, &bearing);
            return _letters[character] = new(glyph, advance * _unit);
        }
    }

    /// <summary>How much nearer two neighbours stand, in parts of the font size.</summary>
    public float Kern(Letter left, Letter right)
    {
        if (!_kerns.TryGetValue((left.Glyph, right.Glyph), out float kern))
            _kerns[(left.Glyph, right.Glyph)] = kern = stbtt_GetGlyphKernAdvance(_font, left.Glyph, right.Glyph) * _unit;
        return kern;
    }

    /// <summary>The letter's mask for a font size in pixels; its offsets count from the pen on the baseline.</summary>
    public Region Mask(int glyph, float size, int step) => _masks[(glyph, size, step)];

    Region Draw((int Glyph, float Size, int Step) key)
    {
        float scale = _unit * key.Size, shift = key.Step / (float)Steps;
        int x, y, right, bottom;
        stbtt_GetGlyphBitmapBoxSubpixel(_font, key.Glyph, scale, scale, shift, 0, &x, &y, &right, &bottom);
        int width = right - x, height = bottom - y;
        if (width <= 0 || height <= 0) return default;
        var mask = new byte[width * height];
        fixed (byte* to = mask) stbtt_MakeGlyphBitmapSubpixel(_font, to, width, height, width, scale, scale, shift, 0, key.Glyph);
        foreach (ref byte part in mask.AsSpan()) part = Strengthened[part];
        return Atlas.Shared.Add(width, height, mask, x, y);
    }
}

/// <summary>The typeface's files, as the package that brings them packs them: a resource with an index before the data.</summary>
static class FontPackage
{
    static readonly Lazy<byte[]> Resource = new(Load);

    public static byte[] Read(string name)
    {
        var reader = new BinaryReader(new MemoryStream(Resource.Value));
        int start = 4 + reader.ReadInt32();
        reader.ReadInt32(); // the index's version
        for (int count = reader.ReadInt32(); count > 0; count--)
        {
            var (path, offset, size) = (reader.ReadString(), reader.ReadInt32(), reader.ReadInt32());
            if (path.EndsWith($"-{name}.ttf")) return Resource.Value.AsSpan(start + offset, size).ToArray();
        }
        throw new FileNotFoundException($"The font package has no {name}.");
    }

    static byte[] Load()
    {
        using var assembly = new PEReader(typeof(FontPackage).Assembly.GetManifestResourceStream("Inter")!);
        var names = assembly.GetMetadataReader();
        var resource = names.ManifestResources.Select(names.GetManifestResource).First(r => names.GetString(r.Name) == "!AvaloniaResources");
        var data = assembly.GetSectionData(assembly.PEHeaders.CorHeader!.ResourcesDirectory.RelativeVirtualAddress).GetReader();
        data.Offset = (int)resource.Offset;
        return data.ReadBytes(data.ReadInt32());
    }
}
