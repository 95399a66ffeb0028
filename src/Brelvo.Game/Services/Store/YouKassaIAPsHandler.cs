using Brelvo.Game.Services.Analytics;

namespace Brelvo.Game.Services.Store;

/// <summary>Payments in the browser, for players whose store can't take their money. Each product has one open order at the most.</summary>
public static class YouKassaIAPsHandler
{
    internal sealed record Payments(string Page = "", string ShopId = "", string DeepLink = "", string TestCurrency = "USD");

    static Payments? _settings;
    internal static Payments Settings { get => _settings ??= DataFile.Read<Payments>("shop/payments.jsonc"); set => _settings = value; }

    static readonly Dictionary<string, Func<int>> Prices = new()
    {
        [Purchaser.CurrencyPack1] = () => RemoteConfigController.YoukassaCurPack1Cost, ["currency_pack_2"] = () => RemoteConfigController.YoukassaCurPack2Cost,
        ["currency_pack_3"] = () => RemoteConfigController.YoukassaCurPack3Cost, ["currency_pack_4"] = () => RemoteConfigController.YoukassaCurPack4Cost,
        [Purchaser.StarterKit] = () => RemoteConfigController.YoukassaStarterkitcost, [Purchaser.NoAds] = () => RemoteConfigController.YoukassaNoadscost,
        [Purchaser.PremiumPass] = () => RemoteConfigController.YoukassaPremiumCost, [Purchaser.NoDonateKit] = () => RemoteConfigController.YoukassaNodonatecost,
        [Purchaser.DiamondResearch] = () => RemoteConfigController.YoukassaDiamondResearchCost,
        ["megapack"] = () => RemoteConfigController.YoukassaMegapackCost,
        ["primepack"] = () => RemoteConfigController.YoukassaPrimepackCost,
    };

    /// <summary>In whole roubles; 1 while payments are tried out.</summary>
    public static int PriceOf(string product) => DebugParameters.GetYoukassaIsTestDebug() ? 1 : Prices[product]();
    public static bool Sells(string product) => Prices.ContainsKey(product);

    /// <summary>Opens the page of the product's order. A second press leads to the same one.</summary>
    /// <returns>False when there was nothing to open.</returns>
    public static bool OpenPaymentPage(string product)
    {
        if (!RemoteConfigController.YoukassaEnabled && !DebugParameters.GetYoukassaIsTestDebug())
        {
            Log.Info("Remote Config Youkassa DISABLED!");
            return false;
        }
        if (!AuthorizationCheck.isConnectedToInternet) { Log.Info("No Internet!"); return false; }
        if (!SaveManager.YOUKASSA_ORDERS.TryGetValue(product, out int order))
        {
            SaveManager.YOUKASSA_ORDERS[product] = order = Chance.Range(10_000_000, 99_999_999);
            SaveManager.SaveAllDatas();
        }
        return Link.Open(AddressOf(product, order));
    }

    static string AddressOf(string product, int order)
    {
        (string Key, string Value)[] told =
        [
            ("amount", FormattableString.Invariant($"{PriceOf(product)}")), ("currency", "RUB"), ("purchase_id", FormattableString.Invariant($"{order}")),
            ("deeplink_link", Settings.DeepLink), ("description", FormattableString.Invariant($"{order}_{product}")), ("shop_id", Settings.ShopId),
        ];
        return $"{Settings.Page}/v1/pay/?{string.Join('&', told.Select(t => $"{t.Key}={Uri.EscapeDataString(t.Value)}"))}";
    }

    /// <summary>The payment service says that the order is paid. The next purchase begins a new one.</summary>
    public static void PurchaseValidation(string product)
    {
        if (!SaveManager.YOUKASSA_ORDERS.Remove(product)) return;
        Log.Info($"Purchase Validation: {product}");
        if (AnalyticsManager.AnalyticsReady)
        {
            Diary.LogEvent($"purchase_youkassa_{AnalyticsManager.Normalize(product)}");
            Diary.LogEvent(
                "purchase", new("product_id", product), new("price", $"{PriceOf(product)},00 ₽"), new("value", PriceOf(product)),
                new("currency", "RUB"), new("quantity", 1));
        }
        Purchaser.ProcessPurchase(product);
        SaveManager.SaveBeforeExit();
        Log.Info("Purchase Validation Complete");
    }
}

/// <summary>
/// Remembers the address through which another program has led into the game. It proves nothing: only the payment service says what was
/// paid.
/// </summary>
public static class YouKassaDeepLink
{
    public static string DeeplinkURL { get; private set; } = "None";

    public static void OnDeepLinkActivated(string url)
    {
        DeeplinkURL = url;
        Log.Info("Deep Link Activated: " + url);
    }
}
