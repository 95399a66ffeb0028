using Brelvo.Engine.Storage;
using Brelvo.Game.Items;
using Brelvo.Game.Level.Goals;
using Brelvo.Game.Services.Store;
using static Brelvo.Game.Core.DebugParameters;

namespace Brelvo.Game.Services;

/// <summary>
/// Sells products, by one of three ways: the platform's store, a store with a bridge of its own, or a payment page in the browser. What a product
/// gives stands in data/shop/products.jsonc.
/// </summary>
public sealed class Purchaser : MonoSingleton<Purchaser>
{
    /// <param name="Cases">On top of what the product gives by itself.</param>
    public sealed record Product(string Id, int Coins = 0, int Likes = 0, Gift[]? Cases = null);

    public const string
        StarterKit = "starter_kit_2", NoAds = "no_ads", PremiumPass = "premium_pass", NoDonateKit = "no_donater_kit_lvl1",
        DiamondResearch = "diamond_research", CurrencyPack1 = "mini_currency_pack";
    const int Complete = 3;
    /// <summary>The last ones: a store may tell of an order once more although it was confirmed.</summary>
    const int OrdersKept = 50;

    /// <summary>Purchases go through the payment page. Once so, it stays so until the program ends.</summary>
    public static bool isYouKassa { get; set; }
    /// <summary>That was looked at while the stores were there.</summary>
    public static readonly GameEvent OnPurchaserAvailableInitialized = new();

    /// <summary>Anything was bought; and these in particular.</summary>
    public static readonly GameEvent OnBoughtProduct = new(), OnBuyPremiumPass = new(), OnBuyStarterKit = new(), OnNoAdsBought = new();

    static Product[]? _products;
    public static IReadOnlyList<Product> Products => _products ??= DataFile.Read<Product[]>("shop/products.jsonc");

    readonly TestStore _store = new() { Paid = HandOver };

    protected override void Init()
    {
        Object.KeepAcrossScenes();
        Object.Add(_store);
        IAPsHandler.Serve(this, _store.Initialize, _store.Buy);
    }

    /// <summary>Whenever the menu opens: what was paid for and never arrived comes now.</summary>
    public void Initialize()
    {
        if (!DebugParameters.PurchasesIsAvailable()) return;
        if (Market == AppsMarket.Rustore) IAPsHandler.Initialize();
        else if (Market == AppsMarket.GooglePlay) _store.Initialize();
        CheckYouKassaEnabled();
    }

    static AppsMarket Market => DebugParameters.GetCurrentAppMarket();

    /// <summary>Whether this player pays in the browser. Without the address of a page nobody does.</summary>
    public static bool CheckYouKassaEnabled()
    {
        if (!HasInstance || Market != AppsMarket.GooglePlay || !RemoteConfigController.IsFetched || !DebugParameters.PurchasesIsAvailable()) return false;
        if (isYouKassa) return true;
        isYouKassa = YouKassaIAPsHandler.Settings.Page != ""
            && (DebugParameters.GetYoukassaIsTestDebug()
                || RemoteConfigController.YoukassaEnabled && YouKassaIAPsHandler.Settings.TestCurrency == "RUB" && Computer.Region == "RU");
        OnPurchaserAvailableInitialized.Raise();
        return isYouKassa;
    }

    public static string GetPriceFromStore(string id)
    {
        if (CheckYouKassaEnabled() && YouKassaIAPsHandler.Sells(id))
            return DebugParameters.GetYoukassaIsTestDebug() ? "debug 1" : $"{YouKassaIAPsHandler.PriceOf(id)} Руб";
        if (Market == AppsMarket.Rustore && IAPsHandler._rustoreProductPrices.Count > 0) return IAPsHandler.GetRuStoreProductPrice(IAPsHandler.TheirNameOf(id));
        return Products.Any(p => p.Id == id) ? LocalizationManager.GetLocalization("shop.test_price") : "-";
    }

    /// <summary>What is bought for good can't be bought again.</summary>
    public static bool IsBought(string id) => id switch
    {
        StarterKit => SaveManager.IS_STARTER_KIT_BOUGHT,
        NoAds => SaveManager.IS_NO_ADS_BOUGHT,
        PremiumPass or NoDonateKit => SaveManager.IS_PREMIUM_BOUGHT,
        DiamondResearch => SaveLaboratoryValues.COLLECTIONS_LEVEL.GetValueOrDefault((int)ItemCollectionName.Diamond) == Complete,
        _ => IAPRewardsController.IsPackCollected(id),
    };

    public static void Buy(string id)
    {
        if (!DebugParameters.PurchasesIsAvailable() || IsBought(id) || InstanceOrNone is not { } purchaser) return;
        if (isYouKassa) { if (!YouKassaIAPsHandler.OpenPaymentPage(id)) SayClosed(); }
        else if (Market == AppsMarket.Rustore) IAPsHandler.Buy(id);
        else if (Market == AppsMarket.GooglePlay) purchaser._store.Buy(id);
        else Log.Warning($"{Market} has no way to buy {id}.");
    }

    static void SayClosed() =>
        MenuWindowsLoader.InstanceOrNone?._menuCanvas.Add(new Toast("warning", Theme.Status.Warning, new("shop.no_page")) { Place = Anchor.Center });

    /// <summary>The save holds it before the store forgets the payment, and knows the order: no crash takes it away or gives it twice.</summary>
    static void HandOver(TestStore.Payment payment)
    {
        if (!SaveManager.PAID_ORDERS.Contains(payment.Order))
        {
            SaveManager.PAID_ORDERS.Add(payment.Order);
            if (SaveManager.PAID_ORDERS.Count > OrdersKept) SaveManager.PAID_ORDERS.RemoveAt(0);
            ProcessPurchase(payment.Product);
        }
        SaveManager.SaveBeforeExit();
        if (SafeFile.HasFailed) return; // the next start tries again
        Instance!._store.Confirm(payment.Order);
    }

    /// <summary>Hands over what a paid product holds. What is bought for good comes once.</summary>
    /// <param name="id">Also one that another store reports, as it calls it.</param>
    public static void ProcessPurchase(string id)
    {
        id = IAPsHandler.NameOf(id.Replace("\"", ""));
        if (Products.FirstOrDefault(p => p.Id == id) is not { } product) { Log.Error($"ProcessPurchase: FAIL. Unrecognized product: '{id}'"); return; }
        if (IsBought(id) && (id != NoDonateKit || IsBought(StarterKit))) { Log.Warning($"{id} already bought!"); return; }
        switch (id)
        {
            case StarterKit: StarterKitBought(product); break;
            case NoAds: NoAdsBought(); break;
            case PremiumPass: PremiumPassBought(); break;
            case NoDonateKit:
                if (!IsBought(PremiumPass)) PremiumPassBought();
                StarterKitBought(product);
                break;
            case DiamondResearch:
                SaveLaboratoryValues.COLLECTIONS_LEVEL[(int)ItemCollectionName.Diamond] = Complete;
                CurrencyWallet.EarnCurrency("iap", product.Coins, true);
                break;
            default: IAPRewardsController.CollectPack(product); break;
        }
        SaveManager.IS_BOUGHT_ANY_PRODUCT = true;
        OnBoughtProduct.Raise();
    }

    static void StarterKitBought(Product product)
    {
        if (SaveManager.IS_STARTER_KIT_BOUGHT) return;
        SaveManager.IS_STARTER_KIT_BOUGHT = true;
        CurrencyWallet.EarnCurrency("iap", product.Coins, true);
        OnBuyStarterKit.Raise();
    }

    static void NoAdsBought()
    {
        (SaveManager.IS_NO_ADS_BOUGHT, SaveSettingsValues.ENABLE_ADS) = (true, false);
        OnNoAdsBought.Raise();
    }

    static void PremiumPassBought()
    {
        SaveManager.IS_PREMIUM_BOUGHT = true;
        IAPRewardsController.AccruePremiumReward();
        OnBuyPremiumPass.Raise();
    }
}
