using System.Globalization;

namespace Brelvo.Game.App.Texts;

/// <summary>Gives every text that a player reads, in the player's language. It lives from the start scene to the end.</summary>
public sealed class LocalizationManager : MonoSingleton<LocalizationManager>
{
    public const int English = 0, Russian = 1;
    const string Missing = "-";

    public static int CURRENT_LANGUAGE_ID { get; private set; }
    /// <summary>The one that a new player begins with.</summary>
    public static int OfComputer => Computer.Language == "ru" ? Russian : English;
    public static readonly GameEvent OnLanguageChanged = new();

    static bool _initialized;

    /// <summary>The text, or "-" when this language lacks it: a gap is to be seen, not to be filled from the other language.</summary>
    public static string GetLocalization(string key)
    {
        if (!_initialized) { Log.Error("localization manager not initialized"); return Missing; }
        if (Table?.GetValueOrDefault(key) is { } text) return text;
        DebugLog.Write("key doesn't exist: " + key);
        return Missing;
    }

    /// <summary>For what must be named alike in every language.</summary>
    public static string GetEnglish(string key) => LocalizationData.Instance.EnLocalizedStrings.GetValueOrDefault(key, Missing);

    public static bool Exists(string key) => LocalizationData.Instance.EnLocalizedStrings.ContainsKey(key);

    public static void SetLanguage(int languageId)
    {
        CURRENT_LANGUAGE_ID = languageId;
        if (_initialized) Speak();
        OnLanguageChanged.Raise();
    }

    protected override void Init()
    {
        _initialized = true;
        Speak(); // labels that were there before are filled now
        Object.KeepAcrossScenes();
    }

    /// <summary>From now on texts and numbers are written as in the player's language. What isn't for his eyes names the invariant culture.</summary>
    static void Speak()
    {
        var culture = (CultureInfo)CultureInfo.InvariantCulture.Clone();
        (culture.NumberFormat.NumberGroupSeparator, culture.NumberFormat.NumberDecimalSeparator) =
            (GetLocalization("number.thousands"), GetLocalization("number.decimal"));
        CultureInfo.DefaultThreadCurrentCulture = culture;
        Wording.Use(OnScreen);
    }

    static string OnScreen(string key)
    {
        if (Table?.GetValueOrDefault(key) is { } text) return text;
        Log.Error("key doesn't exist: " + key);
        return Missing;
    }

    static Dictionary<string, string>? Table => CURRENT_LANGUAGE_ID switch
    {
        English => LocalizationData.Instance.EnLocalizedStrings,
        Russian => LocalizationData.Instance.RuLocalizedStrings,
        _ => null,
    };
}
