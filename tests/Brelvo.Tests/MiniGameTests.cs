/*
 * Tests the rules of the small games without their windows: exchange, betting, deposits, selling
 * and the album. Each test puts balances or owned items into the static fields of SaveManager,
 * drives a game object or handler directly, and compares the return values and the balances
 * afterwards. Many tests repeat a call on purpose, to hold the rule that a thing is paid, opened
 * or collected only once. Random games are either seeded or played many times.
 */
using Brelvo.Game.Items;
using Brelvo.Game.MiniGames.Album;
using Brelvo.Game.MiniGames.Betting;
using Brelvo.Game.MiniGames.Deposits;
using Brelvo.Game.MiniGames.Exchange;
using Brelvo.Game.MiniGames.Selling;
using Brelvo.Game.MiniGames.Windows;

namespace Brelvo.Tests;

public class MiniGameTests : Fresh
{
    /// <summary>
    /// xUnit makes a new instance for each test, so both managers are live and two frames have run
    /// before a test touches the saved values.
    /// </summary>
    public MiniGameTests()
    {
        Live(new LocalizationManager());
        Live(new SaveManager());
        Frames(2);
    }

    [Fact]
    public void Exchanges_grow_dearer_and_are_never_free()
    {
        Assert.Equal([10, 11, 12, 13], Enumerable.Range(0, 4).Select(new ExchangeParameters(1, 10, .1f).PriceAfter));
        // Half a level would be rounded or cut to little or nothing; the price has to come out as
        // at least 1.
        Assert.Equal(1, new ExchangeParameters(1, .5, 0).PriceAfter(0));

        long price = ExchangeParameters.All.PriceAfter(0), coins = SaveManager.CURRENCY_LONG;
        // Exactly one price is in store: the first exchange leaves 0 and the second must be
        // refused. The upgrade set below adds 7500 coins to the usual amount.
        SaveManager.ASCENT_STORE_LEVELS = price;
        SaveManager.ASCENT_UPGRADES_BOUGHT["good_rate"] = 3;
        Assert.True(ExchangeController.Exchange());
        Assert.False(ExchangeController.Exchange());
        Assert.Equal(
            (0, 1, coins + ExchangeParameters.All.Coins + 7500),
            (SaveManager.ASCENT_STORE_LEVELS, SaveManager.EXCHANGES_COUNT, SaveManager.CURRENCY_LONG));
    }

    /// <summary>
    /// Gives a game whose bet is exactly the stake: the first three values are all the stake, and a
    /// single step up is made from the empty bet. The stake is taken from the balance only by
    /// StartStonks.
    /// </summary>
    static StonksHandler Bet(double stake, CurrencyType currency = CurrencyType.SurfCoin)
    {
        var calculator = new StonksBetCalculator(currency, new(stake, stake, stake, 0, 0, 0, 0, 0, 0));
        calculator.PlusOneStepBet();
        return new(calculator);
    }

    [Fact]
    public void Stakes_come_back_once_at_the_multiplier_of_the_moment()
    {
        SaveManager.CURRENCY_LONG = 50000;
        double total = SaveManager.RECEIVED_MONEY_FOR_ALL_TIME = 70000;
        var game = Bet(50000);
        game.StartStonks();
        // The tuple is evaluated from left to right, so the balance is read before the second
        // start, which must return false.
        Assert.Equal((0, false), (SaveManager.CURRENCY_LONG, game.StartStonks()));
        // The second stop must pay nothing, or the balance below would be too high.
        for (int i = 0; i < 2; i++) game.StopStonks();
        Assert.Equal(50000 * BettingData.All.Start, SaveManager.CURRENCY_LONG);
        Assert.Equal(total, SaveManager.RECEIVED_MONEY_FOR_ALL_TIME); // nothing was won
    }

    [Fact]
    public void Coupons_count_into_the_ascent_only_as_far_as_they_were_won()
    {
        (SaveManager.COUPONS, SaveManager.COUPONS_ALL_TIME) = (1000, 1000);
        // The course of a bet is random, so forty rounds are played to meet both wins and losses.
        for (int i = 0; i < 40; i++)
        {
            var game = Bet(100, CurrencyType.Coupon);
            game.StartStonks();
            // Ends at a multiplier of 1.2, when the game is over by itself, or after 400 steps,
            // which are under 7 seconds of play.
            for (int step = 0; step < 400 && game.Multiplier < 1.2 && game.IsRunning; step++) game.Pass(1 / 60.0);
            double before = SaveManager.COUPONS_ALL_TIME, multiplier = game.Multiplier;
            game.StopStonks();
            // Only the gain counts: a stake of 100 stopped at 1.2 adds about 20, while one stopped
            // at .8 adds 0 and not -20.
            Assert.Equal(Math.Max(StonksBetCalculator.Pays(100, multiplier) - 100, 0), SaveManager.COUPONS_ALL_TIME - before, 3);
            // Fills the purse again, so that a row of losses can't leave a later round without its
            // stake.
            SaveManager.COUPONS = 1000;
        }
    }

    [Fact]
    public void The_line_is_as_fast_on_every_computer()
    {
        // Plays one bet to its own end and returns how many seconds it ran. The seed is set anew
        // on each call, so both frame lengths meet the same random numbers.
        float Length(double frame)
        {
            Chance.Seed(5);
            var game = Bet(1);
            game.StartStonks();
            int frames = 0;
            for (; game.IsRunning; frames++) game.Pass(frame);
            return (float)(frames * frame);
        }
        SaveManager.CURRENCY_LONG = 1000;
        // A frame of 1/30 s can notice the end up to .033 s late, which the tolerance of .05
        // covers.
        Assert.Equal(Length(1 / 30.0), Length(1 / 240.0), .05f);
    }

    [Fact]
    public void Nobody_wins_by_quick_fingers()
    {
        const double Reaction = .15;
        // A bet stopped at once loses, and the pieces of the line taken together lead down, so
        // neither haste nor patience wins by itself.
        Assert.True(BettingData.All.Start < 1 && BettingData.All.Pieces.Sum(p => p.Steps * p.Add) < 0);
        // A falling piece is over in less than .15 s, so whoever sees the line turn down is too
        // late to escape the rest of that piece.
        Assert.All(BettingData.All.Pieces.Where(p => p.Add < 0), p => Assert.True((double)p.Steps / BettingData.All.StepsPerSecond < Reaction));
    }

    /// <summary>
    /// The second case is 333 * 1.075 = 357.975, which must be rounded and not cut. The third is
    /// above the largest int, so the result has to be a long.
    /// </summary>
    [Theory]
    [InlineData(5, 1000, 1050)]
    [InlineData(7.5f, 333, 358)]
    [InlineData(22, 2000000000, 2440000000)]
    public void Deposits_give_back_stake_and_interest(float percent, int stake, long back) =>
        Assert.Equal(back, DepositHandler.CalculateIncome(new(percent, stake, false)));

    [Fact]
    public void A_deposit_ripens_while_the_game_runs_and_pays_once()
    {
        SaveManager.CURRENCY_LONG = 1000;
        // The deposit measures its age by the growth of this value, so it starts at something
        // other than 0 to show that only the difference counts.
        SaveManager.TIME_LEFT = 500;
        var deposit = new DepositHandler("test", 100, [new(5, 1000, false), new(10, 500, false)]);
        Assert.Equal((true, false), (deposit.OpenDeposit(), deposit.OpenDeposit()));
        SaveManager.TIME_LEFT += 40;
        // 40 seconds played and 59 skipped make 99 of 100. The interest so far is 49.5 of 50 and
        // is cut to 49; a claim is still refused.
        deposit.SpeedUp(59);
        Assert.Equal((DepositState.Active, .99f, 49L, false), (deposit.State, deposit.Progress, deposit.CurrentInterest, deposit.Claim()));
        SaveManager.TIME_LEFT += 1;
        SaveDepositValues.DEPOSIT_CHOOSED_INTEREST_RATE["test"] = "9"; // no such rate: the first one
        Assert.Equal((true, false, 1050L), (deposit.Claim(), deposit.Claim(), SaveManager.CURRENCY_LONG));
        deposit.OpenDeposit();
        // Opening again took 1000 of the 1050. Taking it out early returns just the stake, without
        // interest.
        Assert.True(deposit.PickUpEarly());
        Assert.Equal((1050, DepositState.Disabled), (SaveManager.CURRENCY_LONG, deposit.State));
    }

    /// <summary>Saves hold the number of the rate: what was opened once must find its stake again. Add new ones at the end, here too.</summary>
    [Fact]
    public void Rates_of_deposits_never_change()
    {
        var known = new Dictionary<string, (float, int)[]>
        {
            ["short"] = [(3, 10000), (4, 50000), (5, 100000)], ["medium"] = [(6, 50000), (8, 200000), (10, 400000)],
            ["long"] = [(14, 250000), (18, 1000000), (22, 2000000)],
        };
        // Slots are found by their id and only the known number of rates is compared, so further
        // rates at the end pass, while a changed, moved or removed one fails.
        foreach (var (id, rates) in known)
            Assert.Equal(rates, DepositsData.All.Slots.First(s => s.Id == id).Rates.Take(rates.Length).Select(r => (r.Percent, r.Stake)));
    }

    /// <summary>
    /// The first number of a cell is its multiplier. The last cell has 0 as its fourth number: a
    /// stop there ends the game and its 9 is not counted.
    /// </summary>
    static readonly SellingData Bar = SellingData.All with { Cells = [new(1.5, 1, 1, 3), new(2, 1, 1, 3), new(2, 1, 1, 3), new(9, 1, 1, 0)] };

    /// <summary>
    /// The stops 0, 1, 2 give 1.5 * 2 * 2 = 6. In the second case the first stop on cell 1 counts
    /// 2, and the repeated one adds nothing.
    /// </summary>
    [Theory]
    [InlineData(new[] { 0, 1, 2 }, 6)]
    [InlineData(new[] { 1, 1 }, 2)] // a used cell ends the game
    [InlineData(new[] { 3 }, 1)]
    public void Stops_raise_the_price(int[] stops, double times)
    {
        var game = new SellCoefficientGame(Bar);
        game.UpdateNewItemState(new() { SkinItemRarity = SkinItemRarity.Rare }, 2);
        game.StartSelling();
        // CommitCoefficient returns true when the stop has ended the game. Select is lazy, so the
        // stops are made during this comparison and the price can only be read after it.
        Assert.Equal([.. Enumerable.Repeat(false, stops.Length - 1), true], stops.Select(game.CommitCoefficient));
        Assert.Equal((2 * Bar.Prices[SkinItemRarity.Rare] * times, false), (game.FinalPrice, game.IsPlaying));
    }

    [Fact]
    public void A_stop_makes_the_whole_price_that_was_shown_before()
    {
        var game = new SellCoefficientGame(Bar with { Prices = new() { [SkinItemRarity.Rare] = 180 }, Cells = [new(1.15, 1, 1, 3), new(1.35, 1, 1, 3)] });
        game.UpdateNewItemState(new() { SkinItemRarity = SkinItemRarity.Rare }, 1);
        game.StartSelling();
        // 180 * 1.15 is 207, but 1.15 has no exact binary form, so simply cutting the product
        // could show 206. The next step starts from the whole price: 207 * 1.35 = 279.45, shown
        // and paid as 279.
        foreach (var (cell, price) in ((int, double)[])[(0, 207), (1, 279)])
        {
            double shown = game.PriceAfter(cell);
            game.CommitCoefficient(cell);
            Assert.Equal((price, price), (shown, game.FinalPrice));
        }
    }

    [Theory]
    [InlineData(new[] { 1, 1 }, "")]
    [InlineData(new[] { 2, 1 }, "1")]
    [InlineData(new[] { 1, 2, 1 }, "2 1")] // only the plainest one stays
    public void The_last_of_everything_is_not_for_sale(int[] owned, string forSale)
    {
        SaveManager.SAVED_HANDS_SKINS_ID_DICTIONARY.Clear();
        SaveManager.SAVED_SKINS_ID_DICTIONARY.Clear();
        // Sorted from plain to rare, so that owned[i] belongs to the i-th plainest knife. Unique
        // ones are left out.
        var knives = ItemsInformationController.Asset.AllKnivesInGame.Where(k => !k.Unique).OrderBy(k => k.SkinItemRarity).ToList();
        for (int i = 0; i < owned.Length; i++) SaveManager.SAVED_SKINS_ID_DICTIONARY[knives[i].ID] = owned[i];
        // Puts the offers in the same order as the knives, whatever order All returns. An item of
        // which nothing may be sold is missing from the list rather than counted as 0.
        Assert.Equal(forSale, string.Join(" ", ItemsForSale.All().OrderBy(i => knives.IndexOf(i.Item)).Select(i => i.Count)));
    }

    [Fact]
    public void What_was_owned_once_can_be_put_into_the_album_for_good()
    {
        // Takes the last item as the owned one, since a waiting item must move to the front of the
        // collection; had it been first already, the test would prove nothing.
        var items = new ItemCollection(ItemCollectionName.Lava).Items;
        var (had, never) = (items[^1], items[0]);
        SaveManager.ALL_ITEMS_GOT_DICTIONARY[had.ID] = 1;
        Assert.Equal(
            (had, AlbumState.Waiting, 1),
            (
                new ItemCollection(ItemCollectionName.Lava).Items[0], ItemCollection.StateOf(had),
                new ItemCollection(ItemCollectionName.Lava).Waiting));
        // The second time for the same item and the item that was never owned must both change
        // nothing, which leaves 1 collected.
        foreach (var item in (SkinInfo[])[had, had, never]) ItemCollection.PutIn(item);
        Assert.Equal((1, 0), (new ItemCollection(ItemCollectionName.Lava).Collected, new ItemCollection(ItemCollectionName.Lava).Waiting));
    }
}
