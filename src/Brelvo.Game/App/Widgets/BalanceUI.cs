namespace Brelvo.Game.App.Widgets;

/// <summary>A balance that counts to its new value whenever the player can see it.</summary>
public abstract class BalanceUI : CanvasGroupVisibilityChecker
{
    /// <summary>Beyond it a balance is written at once: it would count for ever.</summary>
    const long MostCounted = int.MaxValue - 1;

    public required Label _textCurrencyCount;
    public float _counterDuration = Theme.Motion.Count;

    long _lastCurrencyValue;
    Tween? _counting;

    protected abstract long Balance { get; }
    protected abstract GameEvent OnChanged { get; }

    protected override void OnEnable()
    {
        InitializeCanvasGroupVisibilityChecker(false);
        CacheVisible(VisibleUpdateUI, true);
        Listen(SaveManager.OnDatabaseLoaded, VisibleUpdateUI);
        Listen(OnChanged, VisibleUpdateUI);
        VisibleUpdateUI();
    }

    protected override void OnDisable() => _counting?.Stop();

    public void VisibleUpdateUI()
    {
        if (!IsVisible()) return;
        _counting?.Stop();
        var (from, to) = (_lastCurrencyValue, _lastCurrencyValue = Balance);
        if (from > MostCounted || to > MostCounted) _textCurrencyCount.Write($"{to:N0}");
        else _counting = Tweens.Count(from, to, _counterDuration, value => _textCurrencyCount.Write($"{value:N0}")).InRealTime().Play(this);
    }

    /// <summary>The currency's icon and the balance beside it.</summary>
    internal static Row Show(CurrencyType currency, Func<Label, BalanceUI> balance)
    {
        var (look, label) = (GameTheme.Of(currency), new Label { Style = Theme.Type.Label, Tone = Theme.Text.Primary });
        return new Row { Gap = Theme.Space.X2, Children = { new Icon(look.Icon) { Tone = look.Tone }, label }, Components = { balance(label) } };
    }
}

/// <summary>The player's coins.</summary>
public sealed class CurrencyUI : BalanceUI
{
    protected override long Balance => SaveManager.CURRENCY_LONG;
    protected override GameEvent OnChanged => CurrencyWallet.OnCurrencyValueChanged;
}

/// <summary>The likes that other players gave.</summary>
public sealed class LikesWalletUI : BalanceUI
{
    protected override long Balance => SaveMultiplayerValues.LIKES;
    protected override GameEvent OnChanged => LikesWallet.OnValueChanged;
}
