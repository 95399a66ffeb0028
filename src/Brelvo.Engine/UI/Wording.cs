namespace Brelvo.Engine.UI;

/// <summary>Where widgets get the text for a key. The game's localization fills it; without one a key stands for itself.</summary>
public static class Wording
{
    static Func<string, string>? _find;

    /// <summary>Another number after every change, so that each text knows whether it still holds.</summary>
    internal static int Version { get; private set; } = 1;

    /// <summary>From now on texts come from here. Call it again when the language changes.</summary>
    public static void Use(Func<string, string> find)
    {
        _find = find;
        Version++;
        foreach (var canvas in Canvases.All) canvas.Renew();
    }

    public static string Of(string key) => _find?.Invoke(key) ?? key;
}

/// <summary>A text by its key as a value in another text, so that both follow the language.</summary>
public sealed record Worded(string Key)
{
    public override string ToString() => Wording.Of(Key);
}
