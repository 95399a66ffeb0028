using System.Globalization;
using System.Runtime.CompilerServices;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Brelvo.Engine.Sound.Signal;

/// <summary>
/// A value that moves, written as "880 220@0.08": begin at 880 and reach 220 at 0.08.
/// Notes may stand for frequencies: "A5 A4@0.08". Before the first and after the last point it stands still.
/// </summary>
[JsonConverter(typeof(Reader))]
sealed class Curve
{
    /// <summary>
    /// Never empty and strictly rising, with one entry in `_values` for each; `Find` and `End` rely
    /// on this.
    /// </summary>
    readonly float[] _at;
    readonly float[] _values;

    Curve(float[] at, float[] values) => (_at, _values) = (at, values);

    public static implicit operator Curve(float value) => new([0], [value]);

    /// <summary>
    /// Zero for a plain number, which `Strike.Play` uses to tell a fixed pan from a moving one.
    /// </summary>
    public float End => _at[^1];

    public static Curve Parse(string text)
    {
        string[] points = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        if (points.Length == 0) throw new FormatException("A curve needs at least one value");

        var at = new float[points.Length];
        var values = new float[points.Length];
        for (int i = 0; i < points.Length; i++)
        {
            string[] point = points[i].Split('@');
            values[i] = Tuning.TryNote(point[0], out int note) ? Tuning.Hertz(note) : Number(point[0]);
            // A point without '@' sits at 0, so "880 220" is refused: its second point does not
            // come later.
            at[i] = point.Length > 1 ? Number(point[1]) : 0;
            if (i > 0 && at[i] <= at[i - 1]) throw new FormatException($"'{points[i]}' must come after the point before it");
        }
        return new Curve(at, values);
    }

    /// <summary>The value at a place, moving in equal steps.</summary>
    public float At(float place) => Find(place, out int next, out float part)
        ? _values[next - 1] + (_values[next] - _values[next - 1]) * part
        : _values[next];

    /// <summary>The value at a place, moving in equal ratios, as the ear hears frequencies.</summary>
    public float GlideAt(float place) => Find(place, out int next, out float part)
        ? _values[next - 1] * MathF.Pow(_values[next] / _values[next - 1], part)
        : _values[next];

    /// <summary>
    /// True means the place lies between points `next - 1` and `next`, with `part` from 0 up to 1.
    /// False means it lies outside them, and `next` is the end point to hold.
    /// </summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    bool Find(float place, out int next, out float part)
    {
        next = 0;
        part = 0;
        while (next < _at.Length && _at[next] <= place) next++;
        if (next == 0) return false;
        if (next == _at.Length)
        {
            next--;
            return false;
        }
        // Strictly rising places keep this divisor above zero.
        part = (place - _at[next - 1]) / (_at[next] - _at[next - 1]);
        return true;
    }

    static float Number(string text) => float.Parse(text, NumberStyles.Float, CultureInfo.InvariantCulture);

    sealed class Reader : JsonConverter<Curve>
    {
        public override Curve Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
        {
            if (reader.TokenType == JsonTokenType.Number) return reader.GetSingle();
            try
            {
                return Parse(reader.GetString()!);
            }
            catch (FormatException error)
            {
                // Reports bad curve text as a JSON error, like other malformed input.
                throw new JsonException(error.Message);
            }
        }

        public override void Write(Utf8JsonWriter writer, Curve value, JsonSerializerOptions options) =>
            throw new NotSupportedException();
    }
}
