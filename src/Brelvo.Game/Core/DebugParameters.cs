/*
 * Holds the build's settings, read from the data file at first use and kept for the rest of the
 * run. The setters swap in a changed copy of the record in memory and write nothing back to the
 * file. Debug flags are read through OnDevice, which answers with a set of flags that are all off
 * unless DebugFunctions is on. NeedsPass joins the build's setting with the player's save.
 */
namespace Brelvo.Game.Core;

/// <summary>The store that this build is for, and what it switches on for developers: data/build.jsonc.</summary>
public static class DebugParameters
{
    public enum AppsMarket { GooglePlay, Rustore, AppStore, AppGallery, Yandex, CrazyGames }

    /// <summary>
    /// The first has no time of day, so it means midnight as that day begins; the second is at
    /// noon. Neither names a time zone, so comparing them with a clock converts nothing.
    /// </summary>
    public static readonly DateTime PromoDateEnd = new(2025, 6, 15), FixModerationDateEnd = new(2025, 5, 6, 12, 0, 0);

    /// <summary>
    /// Properties can be set only at creation, so a change needs a copy made by "with".
    /// </summary>
    internal sealed record Settings
    {
        public AppsMarket Market { get; init; }
        public bool Purchases { get; init; }
        public bool? Connection { get; init; }
        public string NewerVersion { get; init; } = "";
        public string CodeKey { get; init; } = "";
        public bool DebugLog { get; init; }
        public bool DebugFunctions { get; init; }
        public Flags Debug { get; init; } = new();
    }

    /// <summary>
    /// Each flag is false by default, so new() gives a set with all of them off.
    /// </summary>
    internal sealed record Flags(
        bool AdsDebug = false, bool AllLevelsOpenedInMenu = false, bool DeveloperBuild = false, bool ExperimentalBuild = false,
        bool InterstitialAdsDisabled = false, bool ItemsHaveGetItemButton = false, bool LevelControllerStartsSerializedLevel = false,
        bool PolygonAllUpgradesOpened = false, bool PromoCodesDebug = false, bool RecordDeveloperResult = false,
        bool SecretsAlwaysEnabled = false, bool YoukassaIsTest = false);

    static Settings? _build;
    /// <summary>
    /// The getter reads the file only while _build is null. A value set before the first read
    /// stays, and the file is then not read at all.
    /// </summary>
    internal static Settings Build { get => _build ??= DataFile.Read<Settings>("build.jsonc"); set => _build = value; }

    // Without the master switch no flag counts.
    static Flags OnDevice => Build.DebugFunctions ? Build.Debug : Off;
    /// <summary>
    /// One shared set is enough, as its properties can't be changed after creation.
    /// </summary>
    static readonly Flags Off = new();

    public static AppsMarket GetCurrentAppMarket() => Build.Market;
    /// <summary>
    /// Reads Build first, so the other settings from the file are carried into the copy.
    /// </summary>
    public static void SetCurrentAppMarket(AppsMarket market) => Build = Build with { Market = market };
    public static bool PurchasesIsAvailable() => Build.Purchases;
    /// <summary>What is kept for owners of the pass is shut for this player. Where nobody sells it, it is open to all.</summary>
    public static bool NeedsPass => PurchasesIsAvailable() && !SaveManager.IS_PREMIUM_BOUGHT;
    /// <summary>
    /// This also turns NeedsPass false for everyone, so what is kept for owners of the pass opens
    /// up.
    /// </summary>
    public static void DeactivatePurchases() => Build = Build with { Purchases = false };
    /// <summary>Nothing when the computer's own state counts.</summary>
    public static bool? Connection() => Build.Connection;
    /// <summary>That a store would offer; empty for none.</summary>
    public static string NewerVersion => Build.NewerVersion;
    /// <summary>Seals gift codes.</summary>
    public static string CodeKey => Build.CodeKey;
    public static bool EnabledDebugLog() => Build.DebugLog;
    /// <summary>
    /// The master switch itself, read directly and not through OnDevice.
    /// </summary>
    public static bool GetEnableDebugFunctionsOnDevice() => Build.DebugFunctions;

    /// <summary>
    /// With AdsDebug true in the file but DebugFunctions false, this is still false. The getters
    /// below follow the same rule.
    /// </summary>
    public static bool GetAdsDebug() => OnDevice.AdsDebug;
    public static bool GetAllLevelsOpenedInMenu() => OnDevice.AllLevelsOpenedInMenu;
    public static bool GetDeveloperBuild() => OnDevice.DeveloperBuild;
    public static bool GetExperimentalBuild() => OnDevice.ExperimentalBuild;
    public static bool GetInterstitialAdsDisabledDebug() => OnDevice.InterstitialAdsDisabled;
    public static bool GetItemsHaveGetItemButton() => OnDevice.ItemsHaveGetItemButton;
    public static bool GetLevelControllerStartsSerializedLevelDebug() => OnDevice.LevelControllerStartsSerializedLevel;
    public static bool GetPolygonAllUpgradesOpened() => OnDevice.PolygonAllUpgradesOpened;
    public static bool GetPromoCodesDebug() => OnDevice.PromoCodesDebug;
    public static bool GetIsRecordAndSendToDataAssetDeveloperResult() => OnDevice.RecordDeveloperResult;
    public static bool GetSecretsAlwaysEnabledDebug() => OnDevice.SecretsAlwaysEnabled;
    public static bool GetYoukassaIsTestDebug() => OnDevice.YoukassaIsTest;
}
