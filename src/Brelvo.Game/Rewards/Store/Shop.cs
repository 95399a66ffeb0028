using Brelvo.Game.Items;
using Brelvo.Game.Rewards.Daily;
using Brelvo.Game.Rewards.Windows;
using Brelvo.Game.Services;

namespace Brelvo.Game.Rewards.Store;

/// <summary>Fills the shop's shelves: the gift, offers, the showcase and what the store sells.</summary>
public sealed class Shop : MainWindowAddressable
{
    const string Megapack = "megapack", Primepack = "primepack";
    /// <summary>Marks in the save, beside the packs that were bought, that the player has seen them.</summary>
    const int PremiumPackLookedUp = 6001;
    /// <summary>The publisher lets them shine at each visit.</summary>
    const int AlwaysShining = 3;

    readonly UpdateNextDateTimer _showcaseTimer = KnifeOffers.Timer();
    double _lastLook;
    // What stands there is made anew only when it changes: whoever has just bought something goes on where he was.
    object? _products;
    (DateTime, int) _showcase;

    ShopSection View => (ShopSection)Section;

    public override void Initialize() => Object.Add(new SceneObject("Showcase") { Components = { _showcaseTimer } });

    protected override void OnEnable()
    {
        Listen([Purchaser.OnBoughtProduct, NoDonateOfferController.OnChanged], ShowProducts);
        Listen([_showcaseTimer.OnUpdateNextDateTimer, DayOfPlaying.OnNewDay], ShowShowcase);
        ShowProducts();
        ShowShowcase();
    }

    void ShowShowcase()
    {
        var now = (_showcaseTimer.GetNextDate(), Utilities.GetCurrentDayStartsFrom2000());
        if (now == _showcase) return;
        _showcase = now;
        var rotating = KnifeOffers.Rotating(now.Item1);
        SaveManager.BOUGHT_KNIFE_OFFERS.RemoveAll(key => !rotating.Exists(offer => offer.Key == key)); // what hung there before
        View.ShowShowcase(rotating, KnifeOffers.Specific());
        MenuEventsManager.UpdateShowcase();
    }

    protected override void OnDisable() => VisitIapSection();

    static void VisitIapSection()
    {
        if (ArePremiumPacksShown && !SaveManager.PREMIUM_IAP_COLLECTED.Contains(PremiumPackLookedUp))
            SaveManager.PREMIUM_IAP_COLLECTED.Add(PremiumPackLookedUp);
    }

    void ShowProducts()
    {
        bool sells = DebugParameters.PurchasesIsAvailable();
        var now = (
            LocalizationManager.CURRENT_LANGUAGE_ID, sells, ConditionPassLevels.IsOpen("offers"),
            NoDonateOfferController.InstanceOrNone?.IsOffered, SaveManager.IS_NO_ADS_BOUGHT,
            SaveManager.IS_PREMIUM_BOUGHT, ArePremiumPacksShown, ShiningPack);
        if (now.Equals(_products)) return;
        _products = now;
        View.ShowGifts([.. Gifts(sells)]);
        View.ShowPacks(sells ? [.. Packs()] : []);
    }

    static IEnumerable<Widget> Gifts(bool sells)
    {
        if (sells) yield return new PremiumBanner();
        yield return new GiftCard();
        if (!ConditionPassLevels.IsOpen("offers")) yield break;
        yield return new AdvertCard();
        if (NoDonateOfferController.InstanceOrNone?.IsOffered == true) yield return new NoDonateCard();
        else if (sells) yield return new ProductInShop(Purchaser.StarterKit, "bag", Theme.Text.Secondary);
    }

    static IEnumerable<Widget> Packs()
    {
        var coins = GameTheme.Of(CurrencyType.SurfCoin).Tone;
        foreach (string id in (string[])["mini_currency_pack", "currency_pack_2", "currency_pack_3", "currency_pack_4"])
            yield return new ProductInShop(id, "coin", coins);
        // Where none comes by itself there is nothing to buy off.
        if (RemoteConfigController.AdsNetwork && !SaveManager.IS_NO_ADS_BOUGHT) yield return new ProductInShop(Purchaser.NoAds, "advert", Theme.Text.Secondary);
        yield return new ProductInShop(Purchaser.DiamondResearch, "flask", GameTheme.Of(SkinItemRarity.Prime).Bright);
        if (!ArePremiumPacksShown) yield break;
        yield return new ProductInShop(Megapack, "crate", GameTheme.Of(SkinItemRarity.Ancient).Bright) { Shines = ShiningPack == Megapack };
        yield return new ProductInShop(Primepack, "crown", GameTheme.Of(SkinItemRarity.ExceedinglyRare).Bright) { Shines = ShiningPack == Primepack };
    }

    /// <summary>Until the player has seen them, the better one that he doesn't have.</summary>
    static string? ShiningPack =>
        SaveManager.PREMIUM_IAP_COLLECTED.Contains(PremiumPackLookedUp) && RemoteConfigController.PremiumPacksState != AlwaysShining ? null
        : Array.Find([Primepack, Megapack], id => !Purchaser.IsBought(id));

    /// <summary>The publisher says after how many opened cases.</summary>
    static bool ArePremiumPacksShown => SaveManager.CASES_OPENED >= RemoteConfigController.PremiumPacksState switch { 1 => 25, 2 => 50, _ => 0 };

    protected override void OnUpdate()
    {
        if (Clock.RealNow - _lastLook < 1) return;
        _lastLook = Clock.RealNow;
        View.ShowRenewal(
            AuthorizationCheck.isConnectedToInternet
                ? AbbrevationUtility.AbbreviateTimeHoursMinutesSeconds(_showcaseTimer.TimeLeft.TotalSeconds)
                : null);
    }
}
