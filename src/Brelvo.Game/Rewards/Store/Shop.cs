using Brelvo.Game.Items;
using Brelvo.Game.Rewards.Daily;
using Brelvo.Game.Rewards.Windows;
using Brelvo.Game.Services;

namespace Brelvo.Game.Rewards.Store;

/// <summary>Fills the shop's shelves: the gift, offers, the showcase and what the store sells.</summary>
public sealed class Shop : MainWindowAddressable
{
    /// <summary>Marks in the save that the player has seen the store's packs.</summary>
    const int PremiumPackLookedUp = 6001;

    readonly UpdateNextDateTimer _showcaseTimer = KnifeOffers.Timer();

    ShopSection View => (ShopSection)Section;

    public override void Initialize() => Object.Add(new SceneObject("Showcase") { Components = { _showcaseTimer } });

    protected override void OnEnable()
    {
        foreach (var change in (GameEvent[])[Purchaser.OnBoughtProduct, NoDonateOfferController.OnChanged]) Listen(change, ShowProducts);
        foreach (var turn in (GameEvent[])[_showcaseTimer.OnUpdateNextDateTimer, DayOfPlaying.OnNewDay]) Listen(turn, ShowShowcase);
        ShowProducts();
        ShowShowcase();
    }

    void ShowShowcase()
    {
        View.ShowShowcase(KnifeOffers.Rotating(_showcaseTimer.GetNextDate()), KnifeOffers.Specific());
        MenuEventsManager.UpdateShowcase();
    }

    void ShowProducts()
    {
        bool sells = DebugParameters.PurchasesIsAvailable();
        View.ShowGifts([.. Gifts(sells)]);
        View.ShowPacks(sells ? Packs() : []);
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
        foreach (string id in (string[])["mini_currency_pack", "currency_pack_2", "currency_pack_3", "currency_pack_4"]) yield return new ProductInShop(id, "coin", coins);
        if (!SaveManager.IS_NO_ADS_BOUGHT) yield return new ProductInShop(Purchaser.NoAds, "advert", Theme.Text.Secondary);
        yield return new ProductInShop(Purchaser.DiamondResearch, "flask", GameTheme.Of(SkinItemRarity.Prime).Bright);
        if (!ArePremiumPacksShown) yield break;
        yield return new ProductInShop("megapack", "crate", GameTheme.Of(SkinItemRarity.Ancient).Bright);
        yield return new ProductInShop("primepack", "crown", GameTheme.Of(SkinItemRarity.ExceedinglyRare).Bright);
    }

    /// <summary>The publisher says after how many opened cases.</summary>
    static bool ArePremiumPacksShown => SaveManager.CASES_OPENED >= RemoteConfigController.PremiumPacksState switch { 1 => 25, 2 => 50, _ => 0 };

    double _shown;

    protected override void OnUpdate()
    {
        if (Clock.RealNow - _shown < 1) return;
        _shown = Clock.RealNow;
        View.ShowRenewal(AuthorizationCheck.isConnectedToInternet ? AbbrevationUtility.AbbreviateTimeHoursMinutesSeconds(_showcaseTimer.TimeLeft.TotalSeconds) : null);
    }
}
