/*
 * Sells coins for ascent levels at a price that follows from the saved number of exchanges.
 * Exchange reads price and pay, checks the wallet and only then changes anything; the window
 * redraws after a success and whenever the ascent levels change.
 */
using Brelvo.Game.MiniGames.Windows;

namespace Brelvo.Game.MiniGames.Exchange;

/// <summary>Ascent levels for coins.</summary>
public sealed class ExchangeController : MainWindowAddressable
{
    const int ShownPrices = 9;

    ExchangeSection Window => (ExchangeSection)Section;

    public override void Initialize() => Window.OnExchange = () => { if (Exchange()) UpdateParameters(); };

    protected override void OnEnable()
    {
        Listen(AscentLevelsWallet.OnAscentLevelsValueChanged, UpdateParameters);
        UpdateParameters();
    }

    void UpdateParameters()
    {
        var (now, made) = (ExchangeParameters.All, SaveManager.EXCHANGES_COUNT);
        // With 4 exchanges made, these are the prices after 4 to 12; the first is what Exchange
        // will take next.
        Window.Show(
            [.. Enumerable.Range(made, ShownPrices).Select(now.PriceAfter)], now.CurrentCurrencyLimit,
            SaveManager.ASCENT_STORE_LEVELS, made, ExchangeParameters.IncreaseExchangeLimit);
    }

    public static bool Exchange()
    {
        // Both are read before the count goes up. With Price 10 and Growth 0.5, the third exchange
        // costs 10 * 1.5 * 1.5 = 22.5, cut to 22.
        var (price, pays) = (ExchangeParameters.All.PriceAfter(SaveManager.EXCHANGES_COUNT), ExchangeParameters.All.CurrentCurrencyLimit);
        if (!AscentLevelsWallet.IsEnoughAscentLevels(price)) return false;
        // Raised before the wallets change, so a redraw in between already shows the next price.
        SaveManager.EXCHANGES_COUNT++;
        AscentLevelsWallet.SpendAscentLevels("exchange", price);
        CurrencyWallet.EarnCurrency("coupons_exchange", pays, true);
        // MiniGameSaves saves on this event, so count and both wallets must be done by now.
        MenuEventsManager.Exchange(pays);
        return true;
    }
}
