/*
 * Checks the knife offers and the timed rewards against a clock that the tests set with Now or
 * pass in as a date. Offers are worked out from the date, and Buy takes the price from
 * SaveManager.CURRENCY_LONG and marks the offer for its place and time. The last two tests put a
 * time from the future into the save and check that the waits are counted from the present clock
 * instead.
 */
using Brelvo.Game.Cases;
using Brelvo.Game.Items;
using Brelvo.Game.MiniGames.Clicker;
using Brelvo.Game.MiniGames.Deposits;
using Brelvo.Game.Rewards.Store;

namespace Brelvo.Tests;

public class ShowcaseTests : Fresh
{
    [Fact]
    public void The_same_items_hang_there_until_the_date_and_none_twice()
    {
        DateTime date = new(2026, 12, 23, 16, 0, 0), later = date.AddHours(8);
        var now = KnifeOffers.Rotating(date);
        BeginAnew();
        // The choice must follow from the date alone, as BeginAnew lies between the two calls.
        Assert.Equal(now.Select(o => o.Item.ID), KnifeOffers.Rotating(date).Select(o => o.Item.ID));
        Assert.NotEqual(now.Select(o => o.Item.ID), KnifeOffers.Rotating(later).Select(o => o.Item.ID));
        // A hundred showcases of eight hours each, which is a little over 33 days.
        foreach (var showcase in Enumerable.Range(0, 100).Select(i => KnifeOffers.Rotating(date.AddHours(8 * i))))
            Assert.Distinct(showcase.Select(o => o.Item.ID));
    }

    [Fact]
    public void An_exact_balance_buys_once_and_each_place_and_day_stands_alone()
    {
        DebugParameters.Build = new() { Connection = true };
        Now(new(2026, 1, 11));
        var (rotating, specific) = (KnifeOffers.Rotating(new(2026, 1, 11, 8, 0, 0))[0], KnifeOffers.Specific()[0]);
        // One coin short of both prices. The first purchase leaves specific.Price - 1, its
        // repetition takes nothing, and the second offer is refused until one coin is added, which
        // brings the balance to exactly 0.
        SaveManager.CURRENCY_LONG = rotating.Price + specific.Price - 1;
        rotating.Buy();
        rotating.Buy();
        Assert.Equal((specific.Price - 1, 1), (SaveManager.CURRENCY_LONG, InventoryHelper.GetNumberOfSkins(rotating.Item)));
        specific.Buy();
        Assert.False(specific.IsBought);
        SaveManager.CURRENCY_LONG++;
        specific.Buy();
        Assert.Equal((true, 0), (specific.IsBought, SaveManager.CURRENCY_LONG));
        // Neither the neighbouring place nor the same place eight hours later counts as bought.
        Assert.False(KnifeOffers.Specific()[1].IsBought || KnifeOffers.Rotating(new(2026, 1, 11, 16, 0, 0))[0].IsBought);
        Now(new(2026, 1, 12));
        Assert.False(KnifeOffers.Specific()[0].IsBought);
    }

    [Fact]
    public void Without_a_network_only_what_always_hangs_there_is_sold()
    {
        DebugParameters.Build = new() { Connection = false };
        // Rules out the price as the reason for a refusal.
        SaveManager.CURRENCY_LONG = long.MaxValue;
        var (rotating, specific) = (KnifeOffers.Rotating(new(2026, 1, 11))[0], KnifeOffers.Specific()[0]);
        rotating.Buy();
        specific.Buy();
        Assert.Equal((false, true), (rotating.IsBought, specific.IsBought));
    }

    [Fact]
    public void The_gift_comes_once_in_a_day_whatever_the_clock_said_before()
    {
        DebugParameters.Build = new() { Connection = true };
        Now(new(2030, 1, 1));
        PeriodicCurrencyReward.GetDailyCurrencyReward();
        Now(new(2026, 12, 23, 10, 0, 0));
        // The reward was taken in 2030, yet the wait is one day from now and not several years. It
        // ends at exactly 10:00 the next day, not a second earlier.
        Assert.Equal(24, PeriodicCurrencyReward.TimeLeft.TotalHours);
        Now(new(2026, 12, 24, 9, 59, 59));
        Assert.False(PeriodicCurrencyReward.IsAvailable);
        Now(new(2026, 12, 24, 10, 0, 0));
        Assert.True(PeriodicCurrencyReward.IsAvailable);
    }

    [Fact]
    public void Adverts_rest_no_longer_after_a_clock_that_was_ahead()
    {
        SaveManager.LAST_OPEN_FREE_CASE = SaveManager.LAST_TIME_GOT_CLICKER_ADS_REWARD = SaveDepositValues.LAST_TIME_SPEED_UP_DEPOSITS = new(2030, 1, 1);
        double[] Rests() => [CaseStore.FreeCaseIn(Clock.Utc), ClickerViewAds.Rest, SpeedUpDepositsButton.Rest];
        Now(new(2026, 12, 23, 10, 0, 0));
        // The waits are in seconds, each at its full length and no longer. An hour later all three
        // have run out.
        Assert.Equal([3600, ClickerData.All.Advert.Rest, DepositsData.All.Advert.Rest], Rests());
        Now(new(2026, 12, 23, 11, 0, 0));
        Assert.All(Rests(), rest => Assert.True(rest <= 0));
    }
}
