namespace Brelvo.Game.Services.Store;

/// <summary>
/// The bridge to a store that brings its own program: the game asks by events, and reads prices that the other side has written here. What was
/// bought comes back through <see cref="Purchaser.ProcessPurchase"/>.
/// </summary>
public static class IAPsHandler
{
    public static readonly GameEvent OnInitialize = new();
    public static readonly GameEvent OnBuyProcessVIP = new(), OnBuyProcessStarterKit = new(), OnBuyProcessNoAds = new(), OnBuyProcessNoDonaterKitLvl1 = new(),
        OnBuyProcessCurrencyPack1 = new(), OnBuyProcessCurrencyPack2 = new(), OnBuyProcessCurrencyPack3 = new(), OnBuyProcessCurrencyPack4 = new(),
        OnBuyDiamondResearch = new(), OnBuyMegapack = new(), OnBuyPrimepack = new();

    /// <summary>By the other store's ids, like its requests.</summary>
    public static readonly Dictionary<string, string> _rustoreProductPrices = [];
    public static readonly Dictionary<string, int> _rustoreProductPricesInt = [];

    /// <summary>Two products are called otherwise there.</summary>
    static readonly (string Ours, string Theirs, GameEvent Buy)[] Products =
    [
        (Purchaser.PremiumPass, "premium_pass", OnBuyProcessVIP), (Purchaser.StarterKit, "starter_kit", OnBuyProcessStarterKit),
        (Purchaser.NoAds, "no_ads", OnBuyProcessNoAds),
        (Purchaser.NoDonateKit, "no_donater_kit_lvl1", OnBuyProcessNoDonaterKitLvl1), (Purchaser.CurrencyPack1, "currency_pack_1", OnBuyProcessCurrencyPack1),
        ("currency_pack_2", "currency_pack_2", OnBuyProcessCurrencyPack2), ("currency_pack_3", "currency_pack_3", OnBuyProcessCurrencyPack3),
        ("currency_pack_4", "currency_pack_4", OnBuyProcessCurrencyPack4),
        (Purchaser.DiamondResearch, "diamond_research", OnBuyDiamondResearch), ("megapack", "megapack", OnBuyMegapack),
        ("primepack", "primepack", OnBuyPrimepack),
    ];

    public static void Initialize()
    {
        Log.Info("IAP Handler start initialize");
        OnInitialize.Raise();
    }

    public static void Buy(string product) => Array.Find(Products, p => p.Ours == product).Buy?.Raise();

    /// <summary>Our name of a product; both stores may report one.</summary>
    public static string NameOf(string theirs) => Array.Find(Products, p => p.Theirs == theirs).Ours ?? theirs;
    public static string TheirNameOf(string product) => Array.Find(Products, p => p.Ours == product).Theirs ?? product;

    public static string GetRuStoreProductPrice(string productID) => _rustoreProductPrices.GetValueOrDefault(productID, "-");
    public static int GetRuStoreProductPriceInt(string productID) => _rustoreProductPricesInt.GetValueOrDefault(productID);

    /// <summary>Whoever stands in for that store hears what the game asks for, by our names.</summary>
    internal static void Serve(Component store, Action initialize, Action<string> buy)
    {
        store.Listen(OnInitialize, initialize);
        foreach (var (ours, _, asked) in Products) store.Listen(asked, () => buy(ours));
    }
}
