using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Brelvo.Engine.Storage;

/// <summary>
/// Typed values by name, in memory, and as a text that a person can read. What is put in is copied: a list may go on
/// changing without changing the store.
/// </summary>
public sealed class KeyValueStore
{
    static readonly JsonSerializerOptions Options = new()
    {
        IncludeFields = true,
        // A value that went astray must not keep all others from being saved.
        NumberHandling = JsonNumberHandling.AllowNamedFloatingPointLiterals,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
    };

    readonly Dictionary<string, byte[]> _values = [];

    /// <summary>An older state, asked for a value that can't be read here.</summary>
    public Func<KeyValueStore?>? Earlier { get; set; }

    /// <summary>Reads what <see cref="ToBytes"/> wrote; anything else throws.</summary>
    public static KeyValueStore From(byte[] text)
    {
        var store = new KeyValueStore();
        foreach (var (name, value) in JsonSerializer.Deserialize<Dictionary<string, JsonElement>>(text)!)
            store._values[name] = JsonSerializer.SerializeToUtf8Bytes(value, Options);
        return store;
    }

    /// <summary>One line for each value.</summary>
    public byte[] ToBytes()
    {
        using var stream = new MemoryStream();
        using (var writer = new Utf8JsonWriter(stream, new() { Indented = true, Encoder = Options.Encoder }))
        {
            writer.WriteStartObject();
            foreach (var (name, value) in _values)
            {
                writer.WritePropertyName(name);
                writer.WriteRawValue(value, skipInputValidation: true);
            }
            writer.WriteEndObject();
        }
        return stream.ToArray();
    }

    public bool Has(string name) => _values.ContainsKey(name);
    public void Remove(string name) => _values.Remove(name);

    public void Set<T>(string name, T value) => _values[name] = JsonSerializer.SerializeToUtf8Bytes(value, value?.GetType() ?? typeof(T), Options);

    public T Get<T>(string name, T fallback) => (T)Get(name, typeof(T), fallback)!;

    /// <summary>For a value that can't be read as this type, the earlier one stands in, or the fallback; that is an error in the log.</summary>
    public object? Get(string name, Type type, object? fallback)
    {
        if (!_values.TryGetValue(name, out var value)) return fallback;
        try { return JsonSerializer.Deserialize(value, type, Options) ?? fallback; }
        catch (Exception error) when (error is JsonException or NotSupportedException)
        {
            Log.Error($"The stored value {name} can't be read, and what was there before takes its place: {error.Message}");
            return Earlier?.Invoke() is { } earlier ? earlier.Get(name, type, fallback) : fallback;
        }
    }
}
