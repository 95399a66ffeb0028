/*
 * Runs the betting game's window: it moves the game on by the frame's time and carries its state
 * to the window. Initialize ties the two together, so that the window's buttons reach Start and
 * the game, and the game's steps and end come back to Draw and End. Currencies, Game.Stakes,
 * Window.Stakes and _paid share one index. Leaving or quitting stops a running game first and
 * saves after.
 */
using Brelvo.Game.MiniGames.Windows;
using Brelvo.Game.Services;

namespace Brelvo.Game.MiniGames.Betting;

/// <summary>The betting game's window. Whoever leaves it while the line runs takes his stakes out.</summary>
public sealed class StonksInitializer : MainWindowAddressable
{
    const int ShownGames = 5;

    /// <summary>
    /// The order counts: an index into this array also picks the calculator, the row in the window
    /// and the entry in _paid.
    /// </summary>
    static readonly CurrencyType[] Currencies = [CurrencyType.SurfCoin, CurrencyType.Coupon, CurrencyType.Ascent];

    /// <summary>
    /// Final multipliers, oldest first, at most ShownGames of them.
    /// </summary>
    readonly List<float> _last = [];
    /// <summary>What the last game has paid, until a stake changes.</summary>
    readonly double[] _paid = new double[Currencies.Length];

    public StonksHandler Game { get; } = new([.. Currencies.Select(c => new StonksBetCalculator(c, BettingData.All.Stakes[c]))]);

    /// <summary>
    /// Game steps from one drawn point to the next: a Point of 0.1 seconds at 50 steps per second
    /// gives 5. It has to round to at least 1, as Draw divides by it.
    /// </summary>
    static int StepsPerPoint => (int)Math.Round(BettingData.All.Point * BettingData.All.StepsPerSecond);
    BettingSection Window => (BettingSection)Section;

    public override void Initialize()
    {
        (Game.OnStep, Game.OnEnd, Window.OnStart, Window.OnStop) = (Draw, End, Start, Game.StopStonks);
        for (int i = 0; i < Currencies.Length; i++)
        {
            // Declared inside the loop, so that each pair of buttons keeps its own stake.
            var stake = Game.Stakes[i];
            (Window.Stakes[i].OnMore, Window.Stakes[i].OnLess) = (() => Change(stake.PlusOneStepBet), () => Change(stake.MinusOneStepBet));
        }
    }

    protected override void OnEnable()
    {
        Listen(
            [
                CurrencyWallet.OnCurrencyValueChanged,
                CouponsWallet.OnCouponsValueChanged,
                AscentLevelsWallet.OnAscentLevelsValueChanged,
            ],
            ShowStakes);
        Listen(Purchaser.OnBuyPremiumPass, ShowLimits);
        foreach (var stake in Game.Stakes) stake.UpdateBet();
        Window.CanStart = true; // who comes back has no late press to fear, and Enter should find the start
        ShowLimits();
    }

    /// <summary>The pass raises them, also for who buys it here.</summary>
    void ShowLimits()
    {
        bool hasPass = SaveManager.IS_PREMIUM_BOUGHT;
        Window.Limit(
            hasPass ? BettingData.All.MostWithPass : BettingData.All.Most,
            hasPass || !DebugParameters.PurchasesIsAvailable() ? null : BettingData.All.MostWithPass);
        ShowStakes();
    }

    protected override void OnDisable()
    {
        if (!Game.IsRunning) return;
        Game.StopStonks();
        SaveManager.SaveAllDatas();
    }

    protected override void OnApplicationQuit()
    {
        if (!Game.IsRunning) return;
        Game.StopStonks();
        SaveManager.SaveBeforeExit();
    }

    protected override void OnUpdate()
    {
        if (!Game.IsRunning) return;
        Game.Pass(Clock.Delta);
        // Pass can end the game, so it is asked again before running payouts are shown.
        if (Game.IsRunning) ShowMultiplier();
    }

    void Start()
    {
        if (!Game.StartStonks()) return;
        Window.Begin((float)Game.TimeLeft);
        Draw();
        ShowMultiplier();
        ShowStakes();
    }

    void Change(Action change)
    {
        // Cleared before ShowStakes, which would otherwise show the old payout beside the new
        // stake.
        Array.Clear(_paid);
        change();
        Sounds.Play("Add currency");
        ShowStakes();
    }

    void Draw()
    {
        // With 5 steps per point, steps 5, 10 and 15 are drawn. A multiplier down at 0 is drawn at
        // whatever step it comes.
        if (Game.StepsDone % StepsPerPoint == 0 || Game.Multiplier <= 0)
            Window.Draw((float)Game.StepsDone / BettingData.All.StepsPerSecond, (float)Game.Multiplier);
    }

    void ShowMultiplier()
    {
        Window.Show((float)Game.Multiplier, (float)Game.TimeLeft);
        for (int i = 0; i < Currencies.Length; i++) Window.Stakes[i].Pay(StonksBetCalculator.Pays(Game.Stakes[i].Bet, Game.Multiplier), true);
    }

    void End()
    {
        // Copied, because Change clears these while LastPaid stays with the calculator. It must
        // come before ShowStakes, which reads them.
        for (int i = 0; i < _paid.Length; i++) _paid[i] = Game.Stakes[i].LastPaid;
        _last.Add((float)Game.Multiplier);
        if (_last.Count > ShownGames) _last.RemoveAt(0);
        Window.End((float)Game.Multiplier, _last);
        ShowStakes();
        Window.CanStart = false;
        Run(async life =>
        {
            await MainThread.RealSeconds(BettingData.All.Rest, life);
            Window.CanStart = true;
        });
    }

    void ShowStakes()
    {
        if (!Section.IsActive) return;
        for (int i = 0; i < Currencies.Length; i++)
        {
            var stake = Game.Stakes[i];
            Window.Stakes[i].SetActive(stake.IsKnown);
            Window.Stakes[i].Show(stake.Bet, stake.MaxBet, stake.IsEnoughForStep || Game.IsRunning, Game.IsRunning);
            // During a game ShowMultiplier writes this field, so the settled payout waits until
            // nothing runs.
            if (!Game.IsRunning) Window.Stakes[i].Pay(_paid[i], false);
        }
    }
}
