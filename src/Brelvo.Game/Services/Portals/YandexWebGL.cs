namespace Brelvo.Game.Services.Portals;

/// <summary>What a web portal around the game tells it. Its bridge fills this in; on a desktop nobody does.</summary>
public static class YandexWebGL
{
    public static readonly GameEvent
        OnSave = new(), OnLoad = new(), OnAuthenticated = new(), OnReviewSent = new(), OnShortcutAdded = new(), OnInitializedSDK = new(),
        OnInterstitialFailedToLoad = new(), OnAdsShown = new(), OnAdsDismissed = new(), OnRewardedAdsDismissed = new(),
        OnInterstitialAdsDismissed = new(), OnRewarded = new(), OnPlayerNameInitialized = new();
    public static readonly GameEvent<string> OnLanguageInitialized = new();
    /// <summary>Whether it can offer a shortcut on the home screen.</summary>
    public static readonly GameEvent<bool> OnCanShowShortcutDialog = new();
    public static readonly GameEvent<List<PortalLists.Entry>> OnLeaderboardDataLoaded = new();
    public static readonly GameEvent<List<PortalLists.Product>> OnProductsListLoaded = new();
    public static readonly GameEvent<List<PortalLists.PurchaseData>> OnPurchasesListLoaded = new();

    public static bool IsInitializedSDK { get; set; }
    public static bool IsFailedCloudSaveLoad { get; set; }
    public static bool CanShowShortcutDialog { get; set; }
    public static bool ProducsIsLoaded { get; set; }
    public static bool PurchasesInitialized { get; set; }
    public static bool IsAuthenticated { get; set; }

    /// <summary>Empty until the portal has told it, like the language.</summary>
    public static string PlayerName { get; set; } = "";
    public static string LanguageID { get; set; } = "";

    public static List<PortalLists.Product> myProductsList { get; set; } = [];
    public static List<PortalLists.PurchaseData> myPurchasesList { get; set; } = [];
}
