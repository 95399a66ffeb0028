/*
 * Buys products in a test store and checks what the player then owns, how often it is given and
 * how windows, pages and the shop behave around it. Store allows purchases, adds a Purchaser and
 * opens the menu, so a market, a date or a user folder has to be set before it is called. A
 * purchase goes either through the question that the player confirms, as BuyInTestStore does, or
 * straight to Purchaser.ProcessPurchase. Owned then sums up coins, ascents, items and cases for
 * comparison.
 */
using Brelvo.Engine.Storage;
using Brelvo.Game.Cases;
using Brelvo.Game.Items;
using Brelvo.Game.Items.Windows;
using Brelvo.Game.MiniGames.Betting;
using Brelvo.Game.Rewards.Store;
using Brelvo.Game.Rewards.Windows;
using Brelvo.Game.Services;
using Brelvo.Game.Services.Store;
using static Brelvo.Game.Core.DebugParameters;

namespace Brelvo.Tests;

public class PurchaseTests : OpenMenu
{
    static void Store(Action? progress = null)
    {
        DebugParameters.Build = DebugParameters.Build with { Purchases = true };
        Scenes.Lasting.Add(new SceneObject { Components = { new Purchaser() } });
        // The progress is applied as part of opening the menu, so what the save calls for at a
        // start has already happened when Store returns.
        Open(3, progress);
    }

    /// <summary>
    /// The menu opens with 5000 coins, which are taken off here so that the figure is only what was
    /// gained.
    /// </summary>
    static (long Coins, long Ascents, int Items, int Cases) Owned =>
        (
            SaveManager.CURRENCY_LONG - 5000, SaveManager.ASCENT_CURRENT_LEVELS,
            InventoryKnives.Instance.SavedSkinsByIDInInventory.Values.Sum()
                + InventoryHands.Instance.SavedSkinsByIDInInventory.Values.Sum(),
            CaseInventory.CountAllCasesInInventory());

    [Fact]
    public void The_pass_is_given_after_a_plain_question_and_only_once()
    {
        // The pass pays 5,000,000 and empties a full piggy bank on top. The sum, 2,152,483,647, is
        // more than an int can hold, so the coins have to be added as longs.
        const long Coins = 5_000_000L + int.MaxValue;
        Store(() => SaveManager.PIGGY_BANK_VALUE = int.MaxValue);
        var before = Owned;
        MenuWindowsLoader.Open<PremiumPassWindowView>();
        ButtonOf("Buy (test)").Click();
        // Escape answers the question with no, and nothing may have changed hands.
        Press(Key.Escape);
        Seconds(1);
        Assert.Equal(before, Owned);
        ButtonOf("Buy (test)").Click();
        Frames(1);
        Assert.Contains(Seen().OfType<Label>(), l => l.Text.Contains("No money is taken"));
        ButtonOf("Get it").Click();
        Assert.Equal((Coins, 250, before.Items + 24, before.Cases + 2), Owned);
        // Three ways lead to a gift: buying, delivery by the store and the check of owned
        // purchases. None may give the pass a second time.
        Purchaser.Buy(Purchaser.PremiumPass);
        Purchaser.ProcessPurchase(Purchaser.PremiumPass);
        IAPRewardsController.CheckIAPs();
        Assert.Equal(Coins, Owned.Coins);
        Assert.Equal(before.Items + 24, Owned.Items);
    }

    [Fact]
    public void Who_buys_the_pass_for_a_higher_multiplier_sees_it_at_once()
    {
        Store();
        var game = MenuWindowsLoader.Open<StonksInitializer>().Object;
        Frames(2);
        Assert.Contains("With the pass X10", Texts((Widget)game));
        // The window stays open during the purchase, so its text has to change without being built
        // anew by the test.
        Purchaser.ProcessPurchase(Purchaser.PremiumPass);
        Assert.Contains("Highest X10", Texts((Widget)game));
        Assert.DoesNotContain("With the pass X10", Texts((Widget)game));
    }

    [Theory]
    [InlineData("currency_pack_2", 3_000_000, 0)]
    [InlineData("starter_kit_2", 5_000_000, 0)]
    [InlineData("no_donater_kit_lvl1", 10_000_000, 2)]
    [InlineData("diamond_research", 7_500_000, 0)]
    [InlineData("megapack", 10_000_000, 50)]
    [InlineData("no_ads", 0, 0)]
    [InlineData("free_money", 0, 0)]
    public void Bought_twice_only_packs_of_coins_come_twice(string product, long coins, int cases)
    {
        Store();
        int before = Owned.Cases;
        // A pack of coins pays each time, 2 * 1,500,000 = 3,000,000, while starter_kit_2 pays its
        // 5,000,000 only once. A product that does not exist gives nothing and does not throw.
        for (int i = 0; i < 2; i++) Purchaser.ProcessPurchase(product);
        Assert.Equal((coins, before + cases), (Owned.Coins, Owned.Cases));
    }

    [Fact]
    public void An_owner_gets_what_his_pass_lacked_when_he_bought_it()
    {
        int items = 0;
        Store(() =>
        {
            (SaveManager.IS_PREMIUM_BOUGHT, SaveManager.IS_LAVA_SET_COLLECTED, SaveManager.IS_ASCENTS_PREMIUM_COLLECTED) = (true, true, true);
            SaveManager.PREMIUM_IAP_COLLECTED.AddRange([4, 5, 6, 8, 9, 1000]);
            MenuEventsManager.OnDropItems.Add(dropped => items += dropped.Count);
        });
        // Nothing is called after Store: the missing items come while the menu opens. Coins and
        // ascents stay at zero because the save marks the pass as already paid out.
        Assert.Equal((9, 0L, 0L), (items, Owned.Coins, Owned.Ascents)); // gradient and space, and a thank-you
    }

    [Fact]
    public void What_was_bought_of_this_showcase_stays_bought_and_older_ones_are_forgotten()
    {
        Now(new(2026, 12, 23, 10, 0, 0));
        // Offers at 16:00 belong to the same showcase as those at 10:00, the time set above, and
        // those at 8:00 to the one before. Both keys are taken from the same place in the list, so
        // only the showcase tells them apart.
        var sold = KnifeOffers.Rotating(new(2026, 12, 23, 16, 0, 0))[2];
        Store(() => SaveManager.BOUGHT_KNIFE_OFFERS.AddRange([sold.Key, KnifeOffers.Rotating(new(2026, 12, 23, 8, 0, 0))[2].Key]));
        MenuWindowsLoader.Open<Shop>();
        Assert.Equal([sold.Key], SaveManager.BOUGHT_KNIFE_OFFERS);
    }

    [Fact]
    public void Back_from_an_item_of_the_pass_leads_to_the_pass_unless_the_player_goes_on_elsewhere()
    {
        Store();
        if (!Pages.Children.OfType<ViewerPage>().Any()) Pages.Add(new ViewerPage());
        var pass = MenuWindowsLoader.Open<PremiumPassWindowView>();
        MenuEventsManager.ViewItem(IAPRewardsController.GetPremiumSkinsReward()[0]);
        Frames(2);
        Assert.Equal((false, ViewerPage.Panel), (pass.IsActivated(), Pages.CurrentName));
        // The first Escape leaves the viewer and brings the pass back over the Play page; the
        // second closes the pass itself.
        Press(Key.Escape);
        Assert.Equal((true, "Play"), (pass.IsActivated(), Pages.CurrentName));
        Press(Key.Escape);
        Assert.False(pass.IsActivated());

        Seconds(1);
        pass.Activate();
        MenuEventsManager.ViewItem(IAPRewardsController.GetPremiumSkinsReward()[0]);
        Frames(2);
        // Going back and opening another page happen in the same frame. The pass may therefore
        // return only if the player is still where the viewer led him back to.
        Pages.Back();
        Pages.Open("Settings"); // as who sells what he looked at
        Frames(2);
        Assert.False(pass.IsActivated());
    }

    [Theory]
    [InlineData(true, 3, 50_000)]
    [InlineData(true, 1, 0)] // the window was closed again before the thanks
    [InlineData(false, 3, 0)] // no browser opened the page
    public void A_favour_is_paid_once_and_only_for_a_page_that_opened(bool opens, float seconds, long coins)
    {
        Links.Data = new(Video: "https://example.org/video");
        Link.Opener = _ => opens;
        Store();
        var offers = MenuWindowsLoader.Open<SpecialOffersWindowView>();
        var open = ButtonOf("Open"); // the only favour whose page there is
        // Two presses in a row may earn one payment at most.
        open.Click();
        open.Click();
        Seconds(seconds);
        offers.Disable();
        Seconds(3);
        Assert.Equal((coins, coins > 0), (Owned.Coins, SaveManager.IS_YOUTUBE_SUBSCRIBED));
        MenuWindowsLoader.Open<SpecialOffersWindowView>();
        // Who was paid before gets nothing more, and who closed the window too early can still
        // earn it now, so both end with 50,000. Where no page opens, it stays at zero.
        open.Click();
        Seconds(3);
        Assert.Equal(opens ? 50_000 : 0, Owned.Coins);
    }

    [Fact]
    public void Who_buys_what_leaves_its_shelf_goes_on_beside_it()
    {
        RemoteConfigController.AdsNetwork = true;
        Store(() =>
        {
            SaveManager.SHOP_TUTORIAL_IS_COMPLETED = true;
            SaveManager.COMPLETED_LEVELS.AddRange(Levels.AllLevelsInfo.Skip(3).Take(6).Select(l => l.LevelNumber));
        });
        Seconds(2);
        Press(Key.Escape); // the starter offer
        MenuWindowsLoader.Open<Shop>();
        Seconds(1);
        var shelf = Seen().OfType<ScrollView>().First();
        // The focus is put on the very button that will vanish with its card, so the purchase
        // takes away the control that holds it.
        Focus.Set(Seen().OfType<ProductInShop>().First(card => Texts(card).Contains("No adverts")).Button);
        shelf.ScrollTo(shelf.MostOffset);
        Seconds(1);
        // The place is read only after a second, when the scrolling has come to rest, as it is
        // compared exactly later.
        float offset = shelf.Offset;
        BuyInTestStore(Purchaser.NoAds);
        Assert.DoesNotContain(Seen().OfType<ProductInShop>(), card => Texts(card).Contains("No adverts"));
        Assert.Equal((offset, 0), (shelf.Offset, Errors.Count));
    }

    /// <summary>A press on a buy button, and the answer to the question after it.</summary>
    static void BuyInTestStore(string product)
    {
        Purchaser.Buy(product);
        // The question needs a frame to appear before its button can be found.
        Frames(1);
        ButtonOf("Get it").Click();
        Seconds(1);
    }

    [Theory]
    [
        InlineData(AppsMarket.GooglePlay, "starter_kit_2", 5_000_000),
        InlineData(AppsMarket.Rustore, "starter_kit_2", 5_000_000),
        InlineData(AppsMarket.Rustore, "mini_currency_pack", 750_000),
    ]
    public void Both_stores_deliver_by_their_own_names(AppsMarket market, string product, long coins)
    {
        // The market is chosen before the Purchaser is created. The product is asked for by the
        // game's own name in both stores.
        DebugParameters.SetCurrentAppMarket(market);
        Store();
        BuyInTestStore(product);
        Assert.Equal(coins, Owned.Coins);
    }

    [Fact]
    public void Where_there_is_no_store_nothing_happens()
    {
        DebugParameters.SetCurrentAppMarket(AppsMarket.CrazyGames);
        Store();
        // There is no question to answer here: the call has to end without a gift and without an
        // error.
        Purchaser.Buy("starter_kit_2");
        Assert.Equal((0L, 0), (Owned.Coins, Errors.Count));
    }

    /// <summary>The store knows of a payment that the game never confirmed; the save may have got it already.</summary>
    [Theory]
    [InlineData(false, 1_500_000), InlineData(true, 0)]
    public void What_was_paid_before_a_crash_comes_at_the_next_start_once(bool wasGiven, long coins)
    {
        string folder = Directory.CreateTempSubdirectory().FullName;
        UserFolder.Path = folder;
        const string Open = """[{ "Order": "a", "Product": "currency_pack_2" }]""";
        string store = Path.Combine(folder, "test-store.json");
        File.WriteAllText(store, Open);
        // An order listed in PAID_ORDERS was given before the crash, so it only needs to be
        // confirmed to the store and pays nothing.
        Store(() => { if (wasGiven) SaveManager.PAID_ORDERS.Add("a"); });
        Assert.Equal(coins, Owned.Coins);
        // The empty list shows that the order was confirmed in both cases, given now or earlier.
        Assert.Equal("[]", File.ReadAllText(store));
        File.WriteAllText(store, Open); // it tells of the same order again
        // The same order comes a second time, and its number, kept in the save, is what stops
        // another payment.
        Purchaser.Instance!.Initialize();
        Assert.Equal(coins, Owned.Coins);
        UserFolder.Path = null;
        Directory.Delete(folder, true);
    }

    [Fact]
    public void An_order_in_the_browser_keeps_its_number_until_it_is_paid()
    {
        List<string> pages = [];
        // The address is recorded even when the opener refuses, which it does from the fourth page
        // on.
        Link.Opener = page => { pages.Add(page); return pages.Count < 4; };
        YouKassaIAPsHandler.Settings = new("https://pay.example.org", "a&b", "brelvo", "RUB");
        (RemoteConfigController.YoukassaEnabled, Computer.Region) = (true, "RU");
        Store();
        Purchaser.isYouKassa = true;
        DebugParameters.Build = DebugParameters.Build with { Connection = true };
        for (int i = 0; i < 2; i++) Purchaser.Buy("currency_pack_2");
        YouKassaIAPsHandler.PurchaseValidation("currency_pack_2");
        // Two validations of one order pay once, 1,500,000. After that the next purchase needs a
        // new number.
        YouKassaIAPsHandler.PurchaseValidation("currency_pack_2");
        Assert.Equal(1_500_000, Owned.Coins);
        for (int i = 0; i < 2; i++) Purchaser.Buy("currency_pack_2");
        // Each address is turned into the place of its first appearance, counted from 1. The
        // result 1, 1, 2, 2 means that an unpaid order is opened again under its old number and a
        // paid one is not.
        Assert.Equal([1, 1, 2, 2], pages.Select(page => pages.Distinct().ToList().IndexOf(page) + 1));
        Assert.Contains("amount=69&currency=RUB&purchase_id=", pages[0]);
        // The & in the shop's name is escaped, as it would otherwise begin a new parameter.
        Assert.EndsWith("shop_id=a%26b", pages[0]);
        Assert.Contains(Seen().OfType<Label>(), l => l.Key == "shop.no_page"); // the fourth time no page opened
    }
}
