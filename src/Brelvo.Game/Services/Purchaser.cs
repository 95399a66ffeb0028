using Brelvo.Game.Items;
using Brelvo.Game.Level.Goals;
using Brelvo.Game.Services.Adverts;

namespace Brelvo.Game.Services;

/// <summary>
/// The store. There is none on this computer: a window stands in for the payment and says that no money is taken. What is bought is
/// real. The products stand in data/shop/products.jsonc, their names are texts.
/// </summary>
public sealed class Purchaser : MonoSingleton<Purchaser>
{
    /// <param name="Cases">On top of what the product gives by itself.</param>
    public sealed record Product(string Id, int Coins = 0, int Likes = 0, Gift[]? Cases = null);

    public const string StarterKit = "starter_kit_2", NoAds = "no_ads", PremiumPass = "premium_pass", NoDonateKit = "no_donater_kit_lvl1", DiamondResearch = "diamond_research";
    const int Complete = 3;

    /// <summary>Purchases go through the web page of a payment service.</summary>
    public static bool isYouKassa { get; set; }

    /// <summary>Anything was bought; and these in particular.</summary>
    public static readonly GameEvent OnBoughtProduct = new(), OnBuyPremiumPass = new(), OnBuyStarterKit = new(), OnNoAdsBought = new();

    static Product[]? _products;
    public static IReadOnlyList<Product> Products => _products ??= DataFile.Read<Product[]>("shop/products.jsonc");

    readonly Canvas _canvas = new() { Order = TestAd.InFront, FollowsInterfaceSize = true };
    SimpleWindowGameObject? _question;

    protected override void Init()
    {
        Object.KeepAcrossScenes();
        Object.Add(_canvas);
    }

    public static string GetPriceFromStore(string id) => Products.Any(p => p.Id == id) ? LocalizationManager.GetLocalization("shop.test_price") : "-";

    /// <summary>What is bought for good can't be bought again.</summary>
    public static bool IsBought(string id) => id switch
    {
        StarterKit => SaveManager.IS_STARTER_KIT_BOUGHT,
        NoAds => SaveManager.IS_NO_ADS_BOUGHT,
        PremiumPass or NoDonateKit => SaveManager.IS_PREMIUM_BOUGHT,
        DiamondResearch => SaveLaboratoryValues.COLLECTIONS_LEVEL.GetValueOrDefault((int)ItemCollectionName.Diamond) == Complete,
        _ => IAPRewardsController.IsPackCollected(id),
    };

    /// <summary>Asks first, and gives it when the player agrees.</summary>
    public static void Buy(string id)
    {
        if (!DebugParameters.PurchasesIsAvailable() || IsBought(id)) return;
        Instance?.Ask(id);
    }

    void Ask(string id)
    {
        if (_question.OrNone() != null) return;
        _question = new("shop.confirm")
        {
            Button2 = "shop.not_now", Button1 = "shop.confirm_get",
            Content = { new Label("shop.confirm_text", LocalizationManager.GetLocalization($"shop.{id}")) { Style = Theme.Type.Lead, Tone = Theme.Text.Secondary } },
        };
        _question.OnClosed = _question.Destroy;
        _question.OnClickButton2.Add(_question.Disable);
        _question.OnClickButton1.Add(() => { _question.Disable(); ProcessPurchase(id); });
        _canvas.Add(_question);
        _question.Activate();
    }

    /// <summary>Hands over what a paid product holds. What is bought for good comes once.</summary>
    public static void ProcessPurchase(string id)
    {
        if (Products.FirstOrDefault(p => p.Id == id) is not { } product) { Log.Error($"ProcessPurchase: FAIL. Unrecognized product: '{id}'"); return; }
        if (IsBought(id)) { Log.Warning($"{id} already bought!"); return; }
        switch (id)
        {
            case StarterKit: StarterKitBought(product); break;
            case NoAds: NoAdsBought(); break;
            case PremiumPass: PremiumPassBought(); break;
            case NoDonateKit:
                PremiumPassBought();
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
