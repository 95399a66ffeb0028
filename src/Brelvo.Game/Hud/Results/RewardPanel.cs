/*
 * Lays out the pay of a won run: a column of named amounts, the total beside its coin, a note on
 * the piggy bank, and the offer to double. Show rebuilds the rows from a WinPay, stores the total
 * and then sets Doubling, whose setter reads that total to decide whether the offer has a place.
 * Count rewrites nothing but the total, so a tween can drive it from 0 to 1 once Show has run. The
 * panel pays nothing itself; a press on the button goes out through OnDouble.
 */
using Brelvo.Game.Rewards;
using Brelvo.Game.Rewards.Store;

namespace Brelvo.Game.Hud.Results;

/// <summary>What a won run pays, line by line, and the offer to get it twice.</summary>
sealed class RewardPanel : Panel
{
    const float LineHeight = 32;

    readonly Label _title = new("win.reward") { Style = Theme.Type.Label };
    readonly Column _lines = new();
    readonly Label _saved = new("win.piggy_bank", 0, 0) { IsNote = true };
    readonly Label _total = new() { Style = Theme.Type.NumeralLarge }, _offer = new("win.double_offer") { IsNote = true, Grow = 1 };
    readonly Amount _more = new(CurrencyType.SurfCoin);
    readonly Button _double;
    readonly Row _twice = new() { Gap = Theme.Space.X4 };
    int _whole;

    public RewardPanel()
    {
        Width = Theme.Page.Columns(5);
        Padding = Theme.Space.X6;
        var coin = GameTheme.Of(CurrencyType.SurfCoin);
        // OnDouble is read at the press, so a handler set after construction is still heard;
        // without one the press does nothing.
        _double = new Button("win.double") { Icon = "advert", OnClick = () => OnDouble?.Invoke() };
        _double.Content.Add(_more);
        _twice.Children.Add([_offer, _double]);
        Add(new Column
        {
            Gap = Theme.Space.X3,
            Children =
            {
                _title, _lines, new Divider(),
                new Row
                {
                    Gap = Theme.Space.X3,
                    Children =
                    {
                        new Label("win.total") { Style = Theme.Type.Title, Grow = 1 },
                        new Icon(coin.Icon) { Tone = coin.Tone, Width = Theme.Size.IconLarge, Height = Theme.Size.IconLarge },
                        _total,
                    },
                },
                _saved, new Spacer(),
                _twice,
            },
        });
    }

    /// <summary>For a place that says already what it is.</summary>
    public bool HasTitle { set => _title.SetActive(value); }

    public Action? OnDouble { get; set; }

    /// <summary>Beside the button stands what it offers, or why it doesn't.</summary>
    public Doubling Doubling
    {
        set
        {
            // A total of 0 hides the offer too, as there is nothing to double. A later change of
            // the total is not noticed here until Doubling is set again.
            _twice.SetActive(value != Doubling.NotOffered && _whole > 0);
            _double.Interactable = value == Doubling.Open;
            _double.Icon = value == Doubling.Done ? "check" : "advert";
            // NotOffered also falls to the last case, which does no harm because its row is
            // hidden.
            _offer.Key = value switch { Doubling.Open => "win.double_offer", Doubling.NoAdvert => "win.no_advert", _ => "win.doubled" };
        }
    }

    /// <summary>Shows this share of the total, while it counts up.</summary>
    public void Count(float share) => _total.Write($"{(long)MathF.Round(_whole * share):N0}");

    public void Show(WinPay pay, Doubling doubling)
    {
        // Going from the end keeps the indices still to come valid when a destroyed row leaves the
        // list.
        for (int i = _lines.Children.Count - 1; i >= 0; i--) _lines.Children[i].DestroyNow();
        foreach (var (key, value, tone) in Lines(pay))
            _lines.Add(new Row
            {
                Height = LineHeight,
                Children =
                {
                    new Label(key) { Tone = Theme.Text.Secondary, Grow = 1 },
                    new Label { Text = value, Style = Theme.Type.Label, Tone = tone },
                },
            });
        // The total must be stored before Doubling is set and Count is called, since both read
        // _whole.
        _more.Value = _whole = pay.Total;
        Doubling = doubling;
        _saved.SetActive(PremiumPass.IsOffered && pay.Premium > 0);
        _saved.Values = [$"{pay.Premium:N0}", $"{SaveManager.PIGGY_BANK_VALUE:N0}"];
        // The full total stands there at once, so the panel is right even if nobody counts it up.
        Count(1);
    }

    /// <summary>Why it is so much.</summary>
    static IEnumerable<(string Key, string Value, Tone? Tone)> Lines(WinPay pay)
    {
        // The factor becomes its distance from 1: 1.25 gives "+25 %" and 0.8 gives "−20 %".
        static string Percent(float share) => $"{(share < 1 ? "−" : "+")}{MathF.Abs(share - 1) * 100:0} %";

        if (pay.Stages is { } stages) yield return ("win.stages", $"{stages:N0}", null);
        else
        {
            // Without a first pass reward the row stays, with another text and no number.
            yield return pay.FirstPass is { } first ? ("win.first_pass", $"{first:N0}", null) : ("win.first_pass_earned", "", null);
            yield return ("win.pass", $"{pay.Pass:N0}", null);
        }
        if (pay.Cases > 0) yield return ("win.cases", $"{pay.Cases:N0}", null);
        // A factor of exactly 1 changes nothing and gets no row; the same holds for the two below.
        if (pay.Items != 1) yield return ("win.items", Percent(pay.Items), Theme.Status.Success);
        if (pay.IsPremium) yield return ("win.premium", $"+{pay.Premium:N0}", Theme.Status.Success);
        if (pay.Teleported != 1) yield return ("win.teleported", Percent(pay.Teleported), Theme.Status.Danger);
        if (pay.Skipped != 1) yield return ("win.skipped", Percent(pay.Skipped), Theme.Status.Danger);
        if (pay.Likes > 0) yield return ("win.likes", $"+{pay.Likes:N0}", null);
    }
}
