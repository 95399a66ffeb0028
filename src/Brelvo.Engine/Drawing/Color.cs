/*
 * Packs a colour into four bytes and converts it to and from text, JSON and shader values. Parse
 * and the nested JSON converter both rely on TryParse, so code and data files accept the same
 * forms. ToString writes a form that TryParse reads back to the same colour.
 */
using System.Globalization;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Brelvo.Engine.Drawing;

/// <summary>An sRGB colour with straight alpha. Data files write it as "#RRGGBB" or "#RRGGBBAA".</summary>
[JsonConverter(typeof(ColorText))]
public readonly record struct Color(byte R, byte G, byte B, byte A = 255)
{
    public static readonly Color White = new(255, 255, 255), Black = new(0, 0, 0), Clear = new(255, 255, 255, 0);

    public static Color Parse(string text) =>
        TryParse(text, out var color) ? color : throw new FormatException($"\"{text}\" is no colour; write #RRGGBB or #RRGGBBAA.");

    public static bool TryParse(ReadOnlySpan<char> text, out Color color)
    {
        color = default;
        if (text.Length is not (7 or 9) || text[0] != '#' || !uint.TryParse(text[1..], NumberStyles.HexNumber, null, out uint value)) return false;
        // Six digits get an opaque alpha byte appended: "#FF8000" becomes 0xFF8000FF, the RRGGBBAA
        // order that Of unpacks.
        color = Of(text.Length == 9 ? value : value << 8 | 255);
        return true;
    }

    /// <summary>The same colour, <paramref name="alpha"/> (0 to 1) times as opaque.</summary>
    public Color Fade(float alpha) => this with { A = (byte)(A * Math.Clamp(alpha, 0, 1) + .5f) };

    public static Color Lerp(Color from, Color to, float part)
    {
        // The cast cuts off decimals, so adding .5 first rounds to nearest: from 255 to 0 at half
        // way gives 128.
        byte Mix(byte a, byte b) => (byte)(a + (b - a) * Math.Clamp(part, 0, 1) + .5f);
        return new(Mix(from.R, to.R), Mix(from.G, to.G), Mix(from.B, to.B), Mix(from.A, to.A));
    }

    /// <summary>Parts from 0 to 1, as shaders know them.</summary>
    public Vector4 ToVector() => new Vector4(R, G, B, A) / 255;

    /// <summary>The amount of light that shows as this colour. Light adds up, colours do not.</summary>
    public Vector3 ToLight()
    {
        var shown = new Vector3(R, G, B) / 255;
        // Squaring stands in for the sRGB curve: a byte of 128 is about 0.5 shown, but 0.25 as
        // light. Alpha is left out.
        return shown * shown;
    }

    public static Color operator *(Color a, Color b) => new(Times(a.R, b.R), Times(a.G, b.G), Times(a.B, b.B), Times(a.A, b.A));

    public override string ToString() => A == 255 ? $"#{R:X2}{G:X2}{B:X2}" : $"#{R:X2}{G:X2}{B:X2}{A:X2}";

    /// <summary>
    /// Adding 127 rounds to nearest in whole numbers, so multiplying by 255 leaves a byte unchanged
    /// and white changes nothing.
    /// </summary>
    static byte Times(byte a, byte b) => (byte)((a * b + 127) / 255);
    static Color Of(uint rgba) => new((byte)(rgba >> 24), (byte)(rgba >> 16), (byte)(rgba >> 8), (byte)rgba);

    sealed class ColorText : JsonConverter<Color>
    {
        public override Color Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
        {
            // Bad colour text surfaces as the serializer's own exception type, with Parse's
            // message kept.
            try { return Parse(reader.GetString() ?? ""); }
            catch (FormatException error) { throw new JsonException(error.Message, error); }
        }

        public override void Write(Utf8JsonWriter writer, Color value, JsonSerializerOptions options) => writer.WriteStringValue(value.ToString());
    }
}
