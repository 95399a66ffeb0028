namespace Brelvo.Game.Rewards.Windows;

/// <summary>One row of the special offers: what is asked, what it pays, and the way there or the word that it is done.</summary>
sealed class Offer : Panel
{
    const float End = 140;

    readonly IconText _imgCompleted = new("check", "shop.done", Theme.Status.Success, isSmall: true) { Place = Anchor.Right };
    readonly Button _button;
    readonly string _action;

    public Offer(string icon, string text, CurrencyType currency, double reward, string action)
    {
        (_action, _button) = (action, new(action) { Place = Anchor.Right });
        (Surface, Border, Radius, Padding, MinHeight) = (Theme.Surface.Card, Color.Clear, Theme.Radius.Control, new(Theme.Space.X4, Theme.Space.X2), 56);
        Add(new Row
        {
            Gap = Theme.Space.X3,
            Children =
            {
                new Icon(icon) { Tone = Theme.Text.Secondary },
                new Label(text) { Grow = 1 },
                new Amount(currency, reward) { IsReward = true },
                new Layer { Width = End, Children = { _imgCompleted, _button } },
            },
        });
    }

    public Action? OnClick { set => _button.OnClick = value; }
    public bool IsCompleted { get; private set; }

    public void InitializeOffer(bool isCompleted)
    {
        IsCompleted = isCompleted;
        _imgCompleted.SetActive(isCompleted);
        _button.SetActive(!isCompleted);
        _button.Interactable = true;
        _button.Label!.Key = _action;
    }

    /// <summary>It can't be taken now: the button says until when, or why.</summary>
    public void Wait(string until)
    {
        InitializeOffer(false);
        _button.Interactable = false;
        _button.Label!.Text = until;
    }
}
