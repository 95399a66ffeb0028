using Brelvo.Game.MiniGames.Clicker;

namespace Brelvo.Game.MiniGames.Betting;

/// <summary>The stake in one currency. It keeps its value from game to game, as far as the player still has so much.</summary>
public sealed class StonksBetCalculator(CurrencyType currency, StakeData data)
{
    const string Reason = "stonks_bet";

    /// <summary>At the last press of plus or minus. A stake doesn't vanish because the income, and the step with it, has grown since.</summary>
    double _chosenStep;

    public double Bet { get; private set; }
    public double LastPaid { get; private set; }

    /// <summary>The player had some once. Nobody is asked for what he doesn't know.</summary>
    public bool IsKnown => currency switch
    {
        CurrencyType.SurfCoin => true,
        CurrencyType.Coupon => CouponsWallet.GetCouponsForAllTime() > 0,
        _ => AscentLevelsWallet.GetAscentLevelsForAllTime() > 0 || Balance > 0,
    };

    public double Step => Grown(data.Step, data.StepIncome, data.StepShare);
    public double MaxBet =>
        SaveManager.IS_PREMIUM_BOUGHT
            ? Grown(data.MostWithPass, data.MostIncomeWithPass, data.MostShareWithPass)
            : Grown(data.Most, data.MostIncome, data.MostShare);
    public bool IsEnoughForStep => GameWallet.IsEnough(currency, Step);

    static double Grown(double plain, double seconds, double share) => Math.Floor(
        plain + (seconds > 0 ? seconds * ClickerParameters.GetIncome(ClickerUpgradeType.IncomePerSecond) : 0)
            + share * AscentLevelsWallet.GetAscentLevelsForAllTime());

    double Balance => currency switch
    {
        CurrencyType.SurfCoin => CurrencyWallet.GetCurrency(),
        CurrencyType.Coupon => CouponsWallet.GetCoupons(),
        _ => AscentLevelsWallet.GetAscentStoreLevels(),
    };

    public void PlusOneStepBet() => Change(1);
    public void MinusOneStepBet() => Change(-1);
    /// <summary>The balance or the limit may have changed.</summary>
    public void UpdateBet() => UpdateBet(Bet);

    void Change(int steps)
    {
        _chosenStep = Step;
        UpdateBet(Bet + steps * _chosenStep);
    }

    void UpdateBet(double wanted)
    {
        double bet = Math.Min(wanted, Math.Floor(Balance));
        Bet = bet < _chosenStep ? 0 : Math.Min(bet, MaxBet);
    }

    /// <summary>Of a stake so high, with a hair more, as 0.96 is none of a computer's numbers.</summary>
    public static double Pays(double bet, double multiplier) => Math.Floor(bet * multiplier + 1e-6);

    public bool CanSpend => GameWallet.IsEnough(currency, Bet);

    public void Spend()
    {
        SaveManager.OPEN_STAKES[(int)currency] = Bet;
        switch (currency)
        {
            case CurrencyType.SurfCoin: CurrencyWallet.SpendCurrency(Reason, (long)Bet); break;
            case CurrencyType.Coupon: CouponsWallet.SpendCoupons(Reason, Bet); break;
            default: AscentLevelsWallet.SpendAscentLevels(Reason, (long)Bet); break;
        }
    }

    /// <summary>What comes back of the stake was earned long ago: only what exceeds it counts into the totals, and so into the ascent.</summary>
    public void Earn(double multiplier)
    {
        SaveManager.OPEN_STAKES.Remove((int)currency);
        double pays = Pays(Bet, multiplier), back = Math.Min(pays, Bet);
        LastPaid = pays;
        switch (currency)
        {
            case CurrencyType.SurfCoin:
                SaveManager.RECEIVED_MONEY_FOR_ALL_TIME -= back;
                CurrencyWallet.EarnCurrency(Reason, (long)pays, pays > 0);
                break;
            case CurrencyType.Coupon:
                SaveManager.COUPONS_ALL_TIME -= back;
                CouponsWallet.EarnCoupons(Reason, pays, pays > 0);
                break;
            default: AscentLevelsWallet.EarnStoreAscentLevels(Reason, (long)pays); break;
        }
    }

    /// <summary>The program ended while the line ran: nobody won or lost.</summary>
    public static void ReturnOpenStakes()
    {
        foreach (var (currency, stake) in SaveManager.OPEN_STAKES)
            switch ((CurrencyType)currency)
            {
                case CurrencyType.SurfCoin: Core.Wallets.Balance.Add(ref SaveManager.CURRENCY_LONG, (long)stake); break;
                case CurrencyType.Coupon: SaveManager.COUPONS += stake; break;
                case CurrencyType.Ascent: Core.Wallets.Balance.Add(ref SaveManager.ASCENT_STORE_LEVELS, (long)stake); break;
            }
        SaveManager.OPEN_STAKES.Clear();
    }
}
