namespace Brelvo.Game.MiniGames.Clicker;

/// <summary>The coupons. Between two payments the number runs on to the balance.</summary>
public sealed class CouponsUI : CanvasGroupVisibilityChecker
{
    public required Label _textCurrencyCount;

    double _oldValue;

    protected override void OnEnable()
    {
        InitializeCanvasGroupVisibilityChecker(false);
        Listen(ClickerIdleIncomeBackground.OnIncomePerSecondProgress, CounterAnimationRoutine);
    }

    void CounterAnimationRoutine(float progress)
    {
        double balance = SaveManager.COUPONS;
        if (IsVisible()) _textCurrencyCount.Text = Write(double.Lerp(_oldValue, balance, progress));
        if (progress > .99f) _oldValue = balance;
    }

    /// <summary>The larger the number, the finer: it should be seen to grow.</summary>
    static string Write(double value) =>
        AbbrevationUtility.AbbreviateAccurateNumber(value, value switch { > 1e12 => "F5", > 1e9 => "F4", > 1e3 => "F2", _ => "F0" });
}
