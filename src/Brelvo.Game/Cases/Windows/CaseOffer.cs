/*
 * Shows one of two things for a case: its price, or an icon with a line saying what is missing,
 * that it is free, or how long until it is. Show picks the state; after that the Countdown
 * component calls Count on each update, which rewrites the text when the whole second changes. At
 * zero, Count goes back through Show and then tells OnReady.
 */
namespace Brelvo.Game.Cases.Windows;

/// <summary>What a case costs now, or what it still waits for. A countdown runs by itself.</summary>
public sealed class CaseOffer : Row
{
    readonly Icon _icon = new("lock") { IsSmall = true };
    readonly Label _text = new() { Style = Theme.Type.Label, MostLines = 1 };
    Amount? _price;
    CaseInfo? _case;
    /// <summary>
    /// The second last written; 0 stands for no countdown on display.
    /// </summary>
    int _seconds;

    public CaseOffer()
    {
        (Pack, Gap, MinHeight) = (Align.Center, Theme.Space.X1, Theme.Space.X6);
        Children.Add([_icon, _text]);
        Add(new Countdown { Of = this });
    }

    /// <summary>On a button it has the button's colour.</summary>
    public bool IsOnButton { get; init; }

    /// <summary>The wait is over.</summary>
    public Action? OnReady { get; set; }

    /// <summary>It has a price, which may be too high.</summary>
    public bool IsPrice { get; private set; }

    public void Show(CaseInfo caseInfo)
    {
        // Currency and cost are given to the Amount when it is made, so another case needs a new
        // one. From the first Show on, _price is set.
        if (_case != caseInfo)
        {
            _price?.Destroy();
            Add(_price = new(caseInfo.PriceCurrency, caseInfo.Cost));
        }
        _case = caseInfo;
        // Reset so that Count compares with 0: with 42 seconds left it replaces the "free" text,
        // with 0 left it lets that text stand.
        _seconds = 0;
        IsPrice = caseInfo.CaseTypeValue != CaseInfo.CaseType.RewardedAds && caseInfo.CanBuy() && !CaseStore.NeedsPass(caseInfo);
        _price!.SetActive(IsPrice);
        _icon.SetActive(!IsPrice);
        _text.SetActive(!IsPrice);
        _price.IsTooMuch = !caseInfo.IsEnoughCurrencyToBuy();
        if (!caseInfo.CanBuy()) Say("lock", Theme.Text.Secondary, $"cases.needs_{caseInfo.Condition}", caseInfo.GetAccessToCaseProgress());
        else if (CaseStore.NeedsPass(caseInfo)) Say("crown", Theme.Status.Warning, "cases.needs_pass");
        else if (!IsPrice) Say("advert", Theme.Accent.Bright, "cases.free");
        Count();
    }

    void Say(string icon, Tone tone, string key, params object[] values)
    {
        _icon.Show(icon);
        (_text.Key, _text.Values) = (key, values);
        Tint(tone);
    }

    void Count()
    {
        // Before the first Show, _case is null; null differs from RewardedAds, so this returns
        // early.
        if (_case?.CaseTypeValue != CaseInfo.CaseType.RewardedAds || !_case.CanBuy()) return;
        // Rounded up, so .3 seconds still read as 1 and 0 means the wait has ended.
        int left = (int)Math.Ceiling(CaseStore.FreeCaseIn(Clock.Utc)), before = _seconds;
        if (left == before) return;
        _seconds = left;
        if (left == 0) { Show(_case); OnReady?.Invoke(); return; }
        _icon.Show("clock");
        _text.Text = AbbrevationUtility.AbbreviateTimeHoursMinutesSeconds(left);
        Tint(Theme.Text.Secondary);
    }

    void Tint(Tone tone) => _icon.Tone = _text.Tone = IsOnButton ? null : tone;

    sealed class Countdown : Component
    {
        public required CaseOffer Of { get; init; }
        protected override void OnUpdate() => Of.Count();
    }
}
