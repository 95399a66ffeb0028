namespace Brelvo.Game.App.Texts;

/// <summary>All texts of the game by key, one table a language. The files in a language's folder together are its table.</summary>
public sealed class LocalizationData
{
    static LocalizationData? _instance;
    public static LocalizationData Instance => _instance ??= new();

    public readonly Dictionary<string, string> EnLocalizedStrings = Read("en");
    public readonly Dictionary<string, string> RuLocalizedStrings = Read("ru");

    static Dictionary<string, string> Read(string language)
    {
        var table = new Dictionary<string, string>();
        foreach (var file in Directory.GetFiles(DataFile.PathOf($"texts/{language}"), "*.jsonc").Order())
            foreach (var (key, text) in DataFile.Read<Dictionary<string, string>>($"texts/{language}/{Path.GetFileName(file)}"))
                if (!table.TryAdd(key, text)) throw new InvalidDataException($"{file}: another file already has the text \"{key}\".");
        return table;
    }
}
