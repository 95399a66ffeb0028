namespace Brelvo.Game.Core;

/// <summary>What a build switches on for developers, and the store that it is for.</summary>
public class DebugParameters : MonoSingleton<DebugParameters>
{
    public enum AppsMarket { GooglePlay, Rustore, AppStore, AppGallery, Yandex, CrazyGames }

    static bool _enabledDebugLog = false;
    static AppsMarket _currentAppMarket = AppsMarket.GooglePlay;
    static bool _purchasesIsAvailable = false;

    /// <summary>Until then the stores looked at the game, and it showed them less.</summary>
    public static readonly DateTime FixModerationDateEnd = new(2025, 5, 6, 12, 0, 0);

    public static bool EnabledDebugLog() => _enabledDebugLog;
    public static AppsMarket GetCurrentAppMarket() => _currentAppMarket;
    public static bool PurchasesIsAvailable() => _purchasesIsAvailable;

    protected override void Init() => Object.KeepAcrossScenes();
}
