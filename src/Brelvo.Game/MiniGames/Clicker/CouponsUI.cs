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

    /// <summary>The larger the number, the finer: it should be seen to grow. A small one isn't rounded up: what reads as enough is enough.</summary>
    static string Write(double value) => value < 1e3
        ? AbbrevationUtility.AbbreviateAccurateNumber(Math.Floor(value), "F0")
        : AbbrevationUtility.AbbreviateAccurateNumber(value, value switch { > 1e12 => "F5", > 1e9 => "F4", _ => "F2" });
}
