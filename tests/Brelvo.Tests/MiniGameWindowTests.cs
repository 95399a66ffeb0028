/*
 * Plays the small games through the running menu: windows are opened with MenuWindowsLoader, and
 * buttons are used by key press or by calling their OnClick. What counts is mostly the saved
 * balance after presses that come too early, too late or twice, or when the player leaves in the
 * middle of a game. Open has to come first in each test, and frames must pass after a window opens
 * before the keyboard is used, so that the focus has found its place.
 */
using Brelvo.Game.Items;
using Brelvo.Game.MiniGames.Album;
using Brelvo.Game.MiniGames.Betting;
using Brelvo.Game.MiniGames.Clicker;
using Brelvo.Game.MiniGames.Deposits;
using Brelvo.Game.MiniGames.Selling;
using Brelvo.Game.MiniGames.Windows;
using Brelvo.Game.Rewards.Statistics;

namespace Brelvo.Tests;

/// <summary>The small games as the player has them in the menu.</summary>
public class MiniGameWindowTests : OpenMenu
{
    [Fact]
    public void The_player_taps_buys_and_ascends()
    {
        Open(1);
        Live(new ClickerIdleIncomeBackground()).Initialize();
        var eye = Camera.Main;
        MenuWindowsLoader.Open<MiniGameClickerController>();
        Seen().OfType<Gem>().Single().Submit(); // sooner than it has a size
        Frames(2);
        Assert.Same(eye, Camera.Main); // the gem has a camera too
        // These 39 and the early Submit above make the 40 coupons, so the tap before the first
        // layout must count too.
        for (int i = 0; i < 39; i++) Press(Key.Enter); // the focus lies on the gem
        Assert.Equal(40, SaveManager.COUPONS);
        Assert.Equal([], Errors);
        ButtonOf("Surfers").OnClick!();
        // The first surfers cost 25 of the 40 coupons.
        Assert.Equal((15, 1), (SaveManager.COUPONS, SaveManager.CLICKER_UPGRADES_BOUGHT["surfers"]));
        CouponsWallet.EarnCoupons("test", 5000, false);
        Assert.Contains("Levels ready: 1", Texts(Pages));
        ButtonOf("Ascend").OnClick!();
        Frames(10);
        // Comes only ten frames after the question was opened, so it must not be taken for an
        // answer; the ascent has not begun.
        Press(Key.Enter); // once more than meant
        Assert.False(SaveManager.IS_ASCENT_PROCESS);
        Frames(30);
        ButtonOf("Ascend").OnClick!();
        Frames(30);
        // The last button of the question is the one that agrees. It is looked for inside that
        // window, as the menu behind has buttons of its own.
        Seen(Seen().OfType<AscentSureUI>().Single()).OfType<Button>().Last().OnClick!();
        Frames(30);
        Assert.Contains("Ascent levels to spend", Texts(Seen().OfType<AscentUI>().Single()));
        Press(Key.Enter); // begins the next run
        Assert.False(SaveManager.IS_ASCENT_PROCESS);
    }

    [Fact]
    public void Who_has_no_mouse_sees_the_dearest_upgrade_before_he_can_pay_it()
    {
        Open(1);
        MenuWindowsLoader.Open<MiniGameClickerController>();
        Frames(2);
        SaveManager.COUPONS = 20; // for the first one
        var rows = Seen().OfType<UpgradeRow>().ToList();
        for (int i = 0; i < 2; i++) Press(Key.Right); // the first one only brings the ring back
        // One press per row is enough to reach the end, where the ring has to stay on the last row
        // although it can't be paid.
        for (int i = 0; i < rows.Count; i++) Press(Key.Down);
        Assert.Same(rows[^1], Focus.Current);
        Press(Key.Enter);
        Assert.Equal(20, SaveManager.COUPONS);
    }

    [Fact]
    public void Who_does_nothing_but_tap_loses_no_more_than_a_minute_to_a_power_cut()
    {
        Open(1);
        CouponsWallet.EarnCoupons("test", 7, false);
        Seconds(61);
        // Reads the stored value and not the field in memory. The default is 0, so 7 can only come
        // from a save made within the 61 seconds.
        Assert.Equal(7, SaveManager.LoadFromCache(nameof(SaveManager.COUPONS), 0d));
    }

    [Fact]
    public void Whoever_leaves_a_bet_or_a_sale_gets_what_it_is_worth()
    {
        Open(6, () => SaveManager.SAVED_SKINS_ID_DICTIONARY = new() { [10501] = 3, [10502] = 1 });
        SaveManager.CURRENCY_LONG = 10000;
        var (bet, sale) = (MenuWindowsLoader.Open<StonksInitializer>(), MenuWindowsLoader.Load<SellItemsController>());
        Frames(2);
        ((BettingSection)bet.Object).Stakes[0].More.Click();
        Press(Key.Enter);
        // The raised stake of 2500 has left the balance.
        Assert.Equal((true, 7500), (bet.Game.IsRunning, SaveManager.CURRENCY_LONG));
        MenuEventsManager.OpenSellWindowWithItem(ItemsInformationController.Asset.Find(10501)!);
        Assert.False(bet.Game.IsRunning);
        long left = SaveManager.CURRENCY_LONG;
        // Something of the stake must come back, but at most 2600, as the bet was interrupted
        // almost at once.
        Assert.InRange(left, 7501, 10100);

        Frames(2);
        Press(Key.Enter);
        Assert.True(sale.Game.IsPlaying);
        Pages.Open("Settings");
        // A sale left before its first stop is called off: no coins are paid and all three items
        // stay.
        Assert.Equal((false, left, 3), (sale.Game.IsPlaying, SaveManager.CURRENCY_LONG, SaveManager.SAVED_SKINS_ID_DICTIONARY[10501]));

        MenuEventsManager.OpenSellWindowWithItem(ItemsInformationController.Asset.Find(10501)!);
        Frames(2);
        for (int i = 0; i < 2; i++) Press(Key.Enter); // starts, and stops once
        double price = sale.Game.FinalPrice;
        Pages.Open("Settings");
        // After one stop the sale is worth its price, so leaving pays that, cut to whole coins,
        // and takes one item.
        Assert.Equal((left + (long)price, 2), (SaveManager.CURRENCY_LONG, SaveManager.SAVED_SKINS_ID_DICTIONARY[10501]));
    }

    /// <summary>The same button pays a ripe deposit.</summary>
    [Fact]
    public void A_late_press_takes_no_deposit_out_early_and_puts_nothing_in_again()
    {
        Open(10, () => SaveManager.CURRENCY_LONG = 12000);
        MenuWindowsLoader.Open<DepositsController>();
        Frames(2);
        // The second press only opens the question, so the 10000 of the first rate are still away
        // and 2000 remain.
        foreach (string press in (string[])["Open", "Take out early"]) { ButtonOf(press).OnClick!(); Frames(30); }
        Assert.Equal(2000, SaveManager.CURRENCY_LONG);
        // The button behind the question has the same label, so the search is limited to the
        // window.
        Seen(Seen().OfType<TakeEarlyWindow>().Single()).OfType<Button>().First(b => b.Label?.Text == "Take out early").OnClick!();
        Assert.Equal(12000, SaveManager.CURRENCY_LONG);

        ButtonOf("Open").OnClick!();
        DepositsData.Pass(DepositsData.All.Slots[0].Seconds);
        Seconds(2);
        // The button is kept, because after the first press it may no longer be found as "Take".
        // The second press must not open a new deposit: the balance has to be 12000 + 300
        // interest, and not 2300.
        var take = ButtonOf("Take");
        for (int i = 0; i < 2; i++) take.OnClick!();
        Assert.Equal(12300, SaveManager.CURRENCY_LONG);
    }

    [Fact]
    public void The_album_takes_items_and_pays_for_its_progress()
    {
        var items = ItemCollectionsData.GetItemsInCollection(ItemCollectionName.Simple);
        Open(6, () => { foreach (var item in items.Take(6)) SaveManager.ALL_ITEMS_GOT_DICTIONARY[item.ID] = 1; });
        MenuWindowsLoader.Open<ItemCollectorController>();
        Frames(3);
        long coins = SaveManager.CURRENCY_LONG;
        for (int i = 0; i < 6; i++) { ButtonOf("Put in").OnClick!(); Frames(2); }
        Assert.Equal(6, SaveManager.COLLECTED_IN_COLLECTION_ITEMS_ID.Count);
        int waiting = MenuNews.Of("games.album");
        // The second press on the same reward must pay nothing: 3000 coins come once, and the news
        // count falls by one.
        for (int i = 0; i < 2; i++) { Seen().OfType<CompletionRewardView>().First().OnClick!(); Frames(3); }
        Assert.Equal((coins + 3000, waiting - 1), (SaveManager.CURRENCY_LONG, MenuNews.Of("games.album")));
        Assert.Empty(Errors);
    }
}
