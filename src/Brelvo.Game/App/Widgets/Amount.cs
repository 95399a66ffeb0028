namespace Brelvo.Game.App.Widgets;

/// <summary>So much of a currency, with its icon: a balance, a price, a reward.</summary>
public sealed class Amount : Row
{
    readonly Label _label = new() { Style = Theme.Type.Label };

    public Amount(CurrencyType currency, double value = 0)
    {
        (Gap, Currency) = (Theme.Space.X1, currency);
        var look = GameTheme.Of(currency);
        Children.Add([new Icon(look.Icon) { Tone = look.Tone, IsSmall = true }, _label]);
        Add(new WhileActive(_ => Value = Value)); // the language may have changed meanwhile
        Value = value;
    }

    public CurrencyType Currency { get; }

    /// <summary>Below a million every digit counts.</summary>
    public double Value
    {
        get;
        set
        {
            field = value;
            _label.Text = (IsReward ? "+" : "")
                + (IsShort && value is >= 1e3 and < 1e6 ? $"{value / 1e3:0.#} K"
                    : value < 1e6 ? value.ToString("N0")
                    : AbbrevationUtility.AbbreviateAccurateNumber(value, "F2"));
        }
    }

    /// <summary>For narrow places: thousands are told as such.</summary>
    public bool IsShort { get; set { field = value; Value = Value; } }

    /// <summary>Something to be won: it has a plus before it.</summary>
    public bool IsReward { get; set { field = value; Value = Value; } }

    /// <summary>More than the player has: it stays readable, and red says why nothing happens.</summary>
    public bool IsTooMuch { set => _label.Tone = value ? Theme.Status.Danger : null; }
}
