/*
 * Ties the deposits' window to the saved deposits. What a press on a slot does hangs on the
 * deposit's state at that moment: it pays out, asks before an early end, or opens. Show redraws
 * the whole window from DepositsData, after each press and also once a second, as time moves on
 * without raising an event.
 */
using Brelvo.Game.MiniGames.Windows;
using Brelvo.Game.Services;

namespace Brelvo.Game.MiniGames.Deposits;

/// <summary>The deposits' window.</summary>
public sealed class DepositsController : MainWindowAddressable
{
    /// <summary>Seconds after a payment in which one press more puts nothing in again: it is the same button.</summary>
    const double Deaf = .7;

    /// <summary>
    /// Starts at the least double, so the first press on a closed deposit is not held back.
    /// </summary>
    double _lastPaid = double.MinValue;

    DepositsSection Window => (DepositsSection)Section;

    public override void Initialize()
    {
        // An open deposit ignores the choice, and the redraw then shows the rate it was opened
        // with.
        Window.OnRate = (deposit, choice) => { deposit.ChangeInterestRate(choice); Show(); };
        Window.OnUse = Use;
        Window.OnFaster = SpeedUpDepositsButton.ShowRewarded;
    }

    protected override void OnEnable()
    {
        Listen(CurrencyWallet.OnCurrencyValueChanged, Show);
        Listen(Purchaser.OnBuyPremiumPass, Show);
        Run(async life => { while (true) { Show(); await MainThread.RealSeconds(1, life); } });
    }

    void Use(DepositHandler deposit)
    {
        switch (deposit.State)
        {
            case DepositState.Completed:
                deposit.Claim();
                _lastPaid = Clock.RealNow;
                break;
            case DepositState.Active: MenuWindowsLoader.Open<TakeEarlyWindow>().Ask(deposit); break;
            // A claim makes the deposit Disabled at once: with a claim at 10.0, a press at 10.5 is
            // below 10.7 and is dropped.
            case DepositState.Disabled when Clock.RealNow < _lastPaid + Deaf: break;
            // OpenDeposit answers a missing pass with a bare false, so the pass is asked for first
            // and the player gets told.
            default: if (deposit.Rate.NeedsPass) MenuEventsManager.PremiumNeed(); else deposit.OpenDeposit(); break;
        }
        Show();
    }

    void Show()
    {
        double rest = SpeedUpDepositsButton.Rest;
        // Once the advert is ready, Rest is 0 or below; null then goes out in place of a negative
        // time.
        Window.Show(DepositsData.All.Slots, DepositsData.All.Advert.Percent, rest > 0 ? AbbrevationUtility.AbbreviateTimeHoursMinutesSeconds(rest) : null);
    }
}
