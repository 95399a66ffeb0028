using System.Text.Json;
using System.Text.Json.Serialization;
using Brelvo.Engine.Drawing;

namespace Brelvo.Engine.UI;

/// <summary>
/// A colour by its role. Widgets keep the tone, not the colour, so a role that changes while the game runs (the accent)
/// changes everywhere at once.
/// </summary>
[JsonConverter(typeof(ToneText))]
public sealed class Tone(Color color)
{
    public Color Color { get; set; } = color;

    // Handy when building. While drawing write tone?.Color ?? other, or every frame makes a new tone.
    public static implicit operator Tone(Color color) => new(color);
    public static implicit operator Color(Tone tone) => tone.Color;

    public Color Fade(float alpha) => Color.Fade(alpha);

    sealed class ToneText : JsonConverter<Tone>
    {
        public override Tone Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
            new(JsonSerializer.Deserialize<Color>(ref reader, options));
        public override void Write(Utf8JsonWriter writer, Tone value, JsonSerializerOptions options) => JsonSerializer.Serialize(writer, value.Color, options);
    }
}
