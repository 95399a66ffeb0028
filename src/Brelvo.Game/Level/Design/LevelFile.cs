using System.Reflection;
using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;
using System.Text.RegularExpressions;

namespace Brelvo.Game.Level.Design;

/// <summary>
/// Reads a level for one of its versions. In a list, the first word of a piece says what it is; <c>"only": "hard"</c> or
/// <c>"normal"</c> keeps a piece out of the other versions, and the numbers under <c>"hard"</c> replace the normal ones there.
/// Endless levels have <c>"middle"</c> and <c>"end"</c> instead: what changes in the middle of a run stays so until its end.
/// </summary>
public sealed partial class LevelFile
{
    /// <summary>The property under which the first word is handed on.</summary>
    internal const string Kind = "is";

    public const string Normal = "normal", Hard = "hard", Middle = "middle", End = "end";

    static readonly JsonSerializerOptions Options = new(DataFile.Options) { TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { NameThings } } };

    readonly string _name, _version;
    readonly bool _headOnly;
    readonly byte[] _text;
    readonly Dictionary<JsonNode, int> _lines = new(ReferenceEqualityComparer.Instance);

    LevelFile(string name, string version, bool headOnly = false) =>
        (_name, _version, _headOnly, _text) = (name, version, headOnly, File.ReadAllBytes(DataFile.PathOf(name)));

    /// <summary>For example <c>LevelFile.Read("levels/0002-surf-easy-1.jsonc", hard: false)</c>.</summary>
    public static LevelDesign Read(string name, bool hard) => Read(name, hard ? Hard : Normal);
    public static LevelDesign Read(string name, string version) => new LevelFile(name, version).Read();

    /// <summary>All but the courses of its stages: enough to offer the level, and much faster.</summary>
    public static LevelDesign ReadHead(string name) => new LevelFile(name, Normal, headOnly: true).Read();

    /// <summary>The file of the level with this number, whether the catalogue lists it or not.</summary>
    public static string Find(string number) =>
        int.TryParse(number, out int id) && Directory.GetFiles(DataFile.PathOf("levels"), $"{id:0000}-*") is [var file]
            ? $"levels/{Path.GetFileName(file)}"
            : throw new ArgumentException($"There is no level {number}.");

    LevelDesign Read()
    {
        JsonNode? level = null;
        try
        {
            var reader = new Utf8JsonReader(_text, new() { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true });
            reader.Read();
            level = Node(ref reader);
            var design = level.Deserialize<LevelDesign>(Options)!;
            if (!_headOnly) CheckNames(design, level!);
            if (_version == Hard) NameHardSecrets(design);
            return design;
        }
        catch (JsonException error)
        {
            int line = level == null ? (int)(error.LineNumber ?? 0) + 1 : LineOf(level, error.Path ?? "");
            throw new InvalidDataException($"{_name}({line}): {DataFile.Explain(error).Split(" Path: ")[0]}", error);
        }
    }

    /// <summary>The word of a thing in the file is that of its own property that has a name for files.</summary>
    static void NameThings(JsonTypeInfo type)
    {
        if (!type.Type.IsAssignableTo(typeof(Written))) return;
        foreach (var told in type.Properties.Where(p => p.Set == null).ToArray()) type.Properties.Remove(told); // no file says what it works out itself
        if (type.Type != typeof(Thing)) return;
        type.PolymorphismOptions = new() { TypeDiscriminatorPropertyName = Kind };
        foreach (var thing in Roles.Of<Thing>())
            type.PolymorphismOptions.DerivedTypes.Add(new(
                thing,
                thing.GetProperties().Select(p => p.GetCustomAttribute<JsonPropertyNameAttribute>())
                    .OfType<JsonPropertyNameAttribute>().Single().Name));
    }

    /// <summary>Both modes have their own rewards, so a secret has another id in hard mode.</summary>
    static void NameHardSecrets(LevelDesign level)
    {
        foreach (var things in from stage in level.Stages from piece in stage.Course select piece.On)
            for (int i = 0; i < things.Length; i++)
                things[i] = things[i].InHardMode(HardId);

        string HardId(string id) => $"{level.Key}_hard_{id.AsSpan(level.Key.Length + 1)}";
    }

    void CheckNames(LevelDesign design, JsonNode level)
    {
        foreach (var stage in design.Stages)
            foreach (var thing in stage.Things)
                if (thing.NeedsSpot != "" && !stage.Things.OfType<Spot>().Any(spot => spot.Id == thing.NeedsSpot))
                    throw thing.Fault($"there is no spot \"{thing.NeedsSpot}\"");
        for (int i = 0; i < design.Stages.Length; i++)
            for (int k = 0; k < design.Stages[i].When.Length; k++)
                try { WhenSentence.Read(design.Stages[i].When[k], design.Stages[i].Things); }
                catch (FormatException fault) { throw new InvalidDataException($"{_name}({LineOf(level, $"$.stages[{i}].when[{k}]")}): {fault.Message}"); }
    }

    JsonNode? Node(ref Utf8JsonReader reader, bool ofPieces = false)
    {
        int line = _text.AsSpan(0, (int)reader.TokenStartIndex).Count((byte)'\n') + 1;
        var node = reader.TokenType switch
        {
            JsonTokenType.StartObject => Part(ref reader, line),
            JsonTokenType.StartArray => List(ref reader, ofPieces),
            _ => JsonNode.Parse(ref reader),
        };
        if (node != null) _lines[node] = line;
        return node;
    }

    JsonObject Part(ref Utf8JsonReader reader, int line)
    {
        var part = new JsonObject { ["place"] = $"{_name}({line})" };
        var changes = new List<JsonObject>();
        while (reader.Read() && reader.TokenType != JsonTokenType.EndObject)
        {
            string name = reader.GetString()!;
            reader.Read();
            if (_headOnly && name == "course") { reader.Skip(); part[name] = new JsonArray(); continue; }
            var value = Node(ref reader, ofPieces: name is "course" or "on");
            if (name is not (Hard or Middle or End)) part[name] = value;
            else if (value is JsonObject change && (name == _version || name == Middle && _version == End)) changes.Add(change);
        }
        foreach (var change in changes)
        {
            change.Remove("place");
            foreach (var (name, value) in change.ToArray()) { change.Remove(name); part[name] = value; }
        }
        return part;
    }

    JsonArray List(ref Utf8JsonReader reader, bool ofPieces)
    {
        var list = new JsonArray();
        while (reader.Read() && reader.TokenType != JsonTokenType.EndArray)
        {
            var node = Node(ref reader);
            if (node is JsonObject part)
            {
                if (!IsHere(part)) continue;
                if (ofPieces && part.Count > 1) part.Insert(0, Kind, part.GetAt(1).Key);
            }
            list.Add(node);
        }
        return list;
    }

    bool IsHere(JsonObject part)
    {
        if (part["only"] is not { } only) return true;
        part.Remove("only");
        return only.ToString() switch
        {
            Hard or Normal or End => only.ToString() == _version,
            Middle => _version is Middle or End,
            var other => throw new InvalidDataException($"{part["place"]}: \"only\" is \"hard\", \"normal\", \"middle\" or \"end\", not \"{other}\""),
        };
    }

    /// <summary>Follows a path like <c>$.stages[2].course[3].width</c> as far as it leads.</summary>
    int LineOf(JsonNode? node, string path)
    {
        int line = 1;
        foreach (Match step in Step().Matches(path))
        {
            node = step.Groups[1].Success ? (node as JsonObject)?[step.Groups[1].Value] : (node as JsonArray)?[int.Parse(step.Groups[2].ValueSpan)];
            if (node == null) break;
            line = _lines.GetValueOrDefault(node, line);
        }
        return line;
    }

    [GeneratedRegex(@"\.([^.\[]+)|\[(\d+)\]")]
    private static partial Regex Step();
}
