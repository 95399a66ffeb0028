namespace Brelvo.Game.Services;

/// <summary>What a web portal around the game tells it.</summary>
public class YandexWebGL : MonoSingleton<YandexWebGL>
{
    public static readonly GameEvent<string> OnLanguageInitialized = new();

    /// <summary>Empty until the portal has told it.</summary>
    public static string LanguageID { get; set; } = "";
}
