/*
 * Checks the arithmetic of the four wallets: coins, coupons, ascent levels and likes. The tests
 * write balances straight into the static save fields, call a wallet and read the fields back,
 * while handlers collect in _told what the wallets announce. Most rows sit at an edge, such as a
 * balance spent to nothing, a full long or a price beyond an int.
 */
using Brelvo.Game.Menu.Selection;

namespace Brelvo.Tests;

public class WalletTests : Fresh
{
    readonly List<string> _told = [];

    /// <summary>
    /// A total below the balance is brought up to it: 0 becomes 5010 beside 5000 + 10. A "deposit"
    /// raises only the balance, while "deposit_income" counts in both, so the name must match
    /// whole. Near its end the balance stops at long.MaxValue instead of wrapping round.
    /// </summary>
    [Theory]
    [InlineData(5000, 0, "win_reward", 10, 5010, 5010)]
    [InlineData(900, 1000, "win_reward", 200, 1100, 1200)]
    [InlineData(900, 2000, "deposit", 500, 1400, 2000)]
    [InlineData(900, 2000, "deposit_income", 50, 950, 2050)]
    [InlineData(long.MaxValue - 1, 1e30, "win_reward", 500, long.MaxValue, 1e30)]
    public void Coins_earned_count_in_the_balance_and_mostly_in_the_total(long balance, double total, string from, long value, long newBalance, double newTotal)
    {
        (SaveManager.CURRENCY_LONG, SaveManager.RECEIVED_MONEY_FOR_ALL_TIME) = (balance, total);
        CurrencyWallet.OnCurrencyValueChanged.Add(() => _told.Add($"{CurrencyWallet.GetCurrency()}"));
        CurrencyWallet.EarnCurrency(from, value, false);
        Assert.Equal((newBalance, newTotal), (CurrencyWallet.GetCurrency(), SaveManager.RECEIVED_MONEY_FOR_ALL_TIME));
        // Told once, and only after the new balance can be read.
        Assert.Equal([$"{newBalance}"], _told);
    }

    [Theory]
    [InlineData(100, true)]
    [InlineData(101, false)]
    [InlineData(0, false)]
    [InlineData(-5, false)]
    public void Only_what_is_there_can_be_spent(int value, bool goes)
    {
        (SaveManager.CURRENCY_LONG, SaveManager.COUPONS, SaveManager.ASCENT_STORE_LEVELS, SaveMultiplayerValues.LIKES) = (100, 100, 100, 100);
        // Far above the store's 100, so that a wallet which looked here would wrongly let 101 go.
        SaveManager.ASCENT_CURRENT_LEVELS = 1000;
        CurrencyWallet.OnSpendCurrency.Add((item, amount) => _told.Add($"{item} {amount}"));
        CouponsWallet.OnSpendCoupons.Add((item, amount) => _told.Add($"{item} {amount}"));
        AscentLevelsWallet.OnSpendAscentLevels.Add((item, amount) => _told.Add($"{item} {amount}"));
        LikesWallet.OnSpend.Add((item, amount) => _told.Add($"{item} {amount}"));
        CurrencyWallet.SpendCurrency("Stash", value);
        CouponsWallet.SpendCoupons("Stash", value);
        AscentLevelsWallet.SpendAscentLevels("Stash", value);
        LikesWallet.Spend("Stash", value);
        long left = goes ? 100 - value : 100;
        Assert.Equal(
            (left, left, left, left),
            (SaveManager.CURRENCY_LONG, (long)SaveManager.COUPONS, SaveManager.ASCENT_STORE_LEVELS, SaveMultiplayerValues.LIKES));
        Assert.Equal(goes ? 4 : 0, _told.Count(t => t == $"Stash {value}"));
        // Two of the four wallets report this message, for 101 and for -5. A value of 0 is refused
        // without a word.
        Assert.Equal(goes || value == 0 ? 0 : 2, Errors.Count(e => e == "Not enough Currency in Wallet!"));
    }

    [Fact]
    public void Coupons_stop_at_their_limit_but_the_total_goes_on()
    {
        SaveManager.COUPONS = SaveManager.COUPONS_ALL_TIME = 1e39;
        CouponsWallet.EarnCoupons("lucky_click", 5e38, false);
        // 1e39 + 5e38 would be 1.5e39: the balance is held at 1.1e39, the total takes the full
        // sum.
        Assert.Equal((1.1e39, 1.5e39), (CouponsWallet.GetCoupons(), CouponsWallet.GetCouponsForAllTime()));
    }

    /// <summary>
    /// Coins ignore the fraction of a price, so 99 pays 99.9, but 15 coupons do not pay 15.5. The
    /// rows with 3,000,000,000 would pass wrongly if the price were squeezed into an int.
    /// </summary>
    [Theory]
    [InlineData(CurrencyType.SurfCoin, 2_200_000_000, 3_000_000_000, false)]
    [InlineData(CurrencyType.SurfCoin, 99, 99.9, true)]
    [InlineData(CurrencyType.Coupon, 15, 15.5, false)]
    [InlineData(CurrencyType.Ascent, 15, 15, true)]
    [InlineData(CurrencyType.Likes, int.MaxValue, 3_000_000_000, false)]
    public void Prices_are_compared_in_full(CurrencyType type, long balance, double price, bool enough)
    {
        (SaveManager.CURRENCY_LONG, SaveManager.COUPONS, SaveManager.ASCENT_STORE_LEVELS, SaveMultiplayerValues.LIKES) =
            (balance, balance, balance, int.CreateSaturating(balance));
        Assert.Equal(enough, GameWallet.IsEnough(type, price));
    }
}
