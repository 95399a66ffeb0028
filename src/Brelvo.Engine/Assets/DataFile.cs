using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.Json.Serialization;

namespace Brelvo.Engine.Assets;

/// <summary>
/// Reads what designers write, from the folder "data" beside the program. A word that is misspelt, given twice or left empty is an error
/// with its file and line.
/// </summary>
public static class DataFile
{
    public static readonly JsonSerializerOptions Options = new()
    {
        PropertyNamingPolicy = JsonNamingPolicy.CamelCase,
        PropertyNameCaseInsensitive = true,
        ReadCommentHandling = JsonCommentHandling.Skip,
        AllowTrailingCommas = true,
        IncludeFields = true,
        UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
        AllowDuplicateProperties = false,
        RespectNullableAnnotations = true,
        Converters = { new JsonStringEnumConverter(JsonNamingPolicy.CamelCase) },
    };

    /// <summary>The folder itself: beside the program, or above it when it is run from the sources.</summary>
    public static string Folder { get; set; } = Find();

    public static string PathOf(string name) => Path.Combine(Folder, name);

    /// <summary>How data files write this word: "xRay".</summary>
    public static string NameOf<T>(T word) where T : struct, Enum => JsonNamingPolicy.CamelCase.ConvertName($"{word}");

    /// <summary>For example <c>DataFile.Read&lt;Item[]&gt;("items/knives.jsonc")</c>.</summary>
    public static T Read<T>(string name)
    {
        try { return JsonSerializer.Deserialize<T>(File.ReadAllBytes(PathOf(name)), Options)!; }
        catch (JsonException error) { throw new InvalidDataException($"{name}({error.LineNumber + 1}): {Explain(error)}", error); }
    }

    /// <summary>What is wrong, for who wrote the file and needn't know the code that reads it.</summary>
    public static string Explain(JsonException error)
    {
        string said = error.Message, word = said.Split('\'').ElementAtOrDefault(1) ?? "";
        return said.Contains("could not be mapped") ? $"\"{word}\" means nothing here."
            : said.Contains("type discriminator") ? $"There is nothing called \"{word}\". The first word says what a thing is."
            : said;
    }

    /// <summary>For a file that only says what differs from another one.</summary>
    public static T Read<T>(string name, string basedOn)
    {
        _ = (Read<T>(name), Read<T>(basedOn)); // what is wrong is named with its own line
        var whole = Parse(basedOn);
        Lay(Parse(name), whole);
        return whole.Deserialize<T>(Options)!;
    }

    static JsonObject Parse(string name) =>
        JsonNode.Parse(File.ReadAllBytes(PathOf(name)), null, new() { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true })!.AsObject();

    static void Lay(JsonObject changes, JsonObject over)
    {
        foreach (var (key, value) in changes)
            if (value is JsonObject inner && over[key] is JsonObject below) Lay(inner, below);
            else over[key] = value?.DeepClone();
    }

    static string Find()
    {
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder != null; folder = folder.Parent)
            if (Directory.Exists(Path.Combine(folder.FullName, "data"))) return Path.Combine(folder.FullName, "data");
        return Path.Combine(AppContext.BaseDirectory, "data");
    }
}
