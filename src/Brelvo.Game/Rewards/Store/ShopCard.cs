/*
 * Builds the shop's cards on one base, which lays out picture, name, note and button and offers
 * helpers for a highlighted state and a countdown. The gift and advert cards hand EachSecond a
 * refresh that reads the wait and availability anew, so they keep no state of their own.
 */
namespace Brelvo.Game.Rewards.Store;

/// <summary>Something on a shelf: a picture, what it is, and one button.</summary>
public class ShopCard : Panel
{
    /// <summary>
    /// Name and text are localization keys, and both get the same values.
    /// </summary>
    public ShopCard(string icon, Tone tone, string name, string text, params object[] values)
    {
        (Grow, Padding) = (1, Theme.Space.X4);
        (About.Key, About.Values) = (text, values);
        Add(new Column
        {
            Gap = 2,
            Children =
            {
                new Icon(icon)
                {
                    Width = Theme.Size.IconLarge, Height = Theme.Size.IconLarge, Tone = tone,
                    AlignX = Align.Start, Margin = new(0, 0, 0, Theme.Space.X2),
                },
                new Label(name, values) { Style = Theme.Type.Label, MostLines = 1 },
                About,
                new Spacer(),
                Button,
            },
        });
    }

    protected Label About { get; } = new() { IsNote = true, MostLines = 2 };
    public Button Button { get; } = new("shop.buy") { Margin = new(0, Theme.Space.X3, 0, 0) };

    /// <summary>It can be taken for nothing.</summary>
    protected bool IsReady
    {
        // Border and button kind change together, so a card that is no longer ready loses both
        // marks.
        set => (Border, Button.Kind) = value ? (Theme.Accent.Base, ButtonKind.Primary) : (Theme.Line.Soft, ButtonKind.Secondary);
    }

    /// <summary>Does it now and each second while the card is there.</summary>
    protected void EachSecond(Action refresh) => Add(new WhileActive(life => life.Run(async end =>
    {
        while (true)
        {
            // Runs before the first wait, so a card that appears is up to date at once.
            refresh();
            await MainThread.RealSeconds(1, end);
        }
    })));

    /// <summary>The button says how long it still waits, or what it does.</summary>
    protected void ShowWait(TimeSpan wait, string action)
    {
        // A running wait is written as plain text; the action is a key to be translated.
        if (wait > TimeSpan.Zero) Button.Label!.Text = AbbrevationUtility.AbbreviateTimeHoursMinutesSeconds(wait.TotalSeconds); else Button.Label!.Key = action;
    }
}

/// <summary>The gift of the day.</summary>
public sealed class GiftCard : ShopCard
{
    public GiftCard() : base("gift", Theme.Accent.Bright, "shop.gift", "shop.coins", PeriodicCurrencyReward.Value.ToString("N0"))
    {
        // Refresh follows at once, or the button would look ready for up to a second after the
        // payment.
        Button.OnClick = () => { PeriodicCurrencyReward.GetDailyCurrencyReward(); FlyingCoins.Show(Button, CurrencyType.SurfCoin); Refresh(); };
        EachSecond(Refresh);
    }

    void Refresh()
    {
        bool isAvailable = PeriodicCurrencyReward.IsAvailable;
        (IsReady, Button.Interactable) = (isAvailable, isAvailable);
        // The wait goes first: "shop.offline" appears only when no time is left and the gift still
        // can't be had.
        ShowWait(PeriodicCurrencyReward.TimeLeft, isAvailable ? "rewards.take" : "shop.offline");
    }
}

/// <summary>Coins for an advert, every few minutes.</summary>
public sealed class AdvertCard : ShopCard
{
    public AdvertCard() : base("advert", Theme.Text.Secondary, "shop.coins", "shop.for_advert", ShopOffersWindow.currencyRewardAds.ToString("N0"))
    {
        // The press only starts the advert. The wait begins when its reward is earned, so the card
        // learns of it from a later look.
        Button.OnClick = ShopOffersWindow.StartWatchRewardAd;
        EachSecond(() =>
        {
            Button.Interactable = ShopOffersWindow.CanWatch;
            ShowWait(ShopOffersWindow.AdvertWait, ShopOffersWindow.CanWatch ? "shop.watch" : "shop.offline");
        });
    }
}
