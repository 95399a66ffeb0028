/*
 * Turns a JSON list of exactly three numbers into a Vector3 in the order x, y, z; any other count
 * throws a JsonException, which LevelFile reports with its line.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Brelvo.Game.Level.Design;

/// <summary>Breadth, height and length, as a list of three.</summary>
sealed class SizeConverter : JsonConverter<Vector3>
{
    public override Vector3 Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
        JsonSerializer.Deserialize<float[]>(ref reader, options) is [var x, var y, var z] ? new(x, y, z) : throw new JsonException("a size has three numbers");

    public override void Write(Utf8JsonWriter writer, Vector3 value, JsonSerializerOptions options) => throw new NotSupportedException();
}
