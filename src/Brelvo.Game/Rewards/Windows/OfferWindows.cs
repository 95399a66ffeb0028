using Brelvo.Game.Items;
using Brelvo.Game.Items.Widgets;
using Brelvo.Game.Items.Windows;

namespace Brelvo.Game.Rewards.Windows;

/// <summary>The windows that offer something. All say plainly what is in it and what it costs, and leave by Escape.</summary>
public static class OfferWindows
{
    public static Window Premium(IReadOnlyList<SkinInfo> items, double coins, double ascents, double piggyBank, string price, Action buy)
    {
        var shown = new Grid { CellWidth = 88, Gap = Theme.Space.X2 };
        shown.Children.Add(items.Select(i => i.Cell(ItemFormat.Medium)));
        var window = new Window("shop.premium") { Extent = Theme.Size.WindowMedium };
        window.Content.Add(
        [
            new Label("shop.premium_text") { Style = Theme.Type.Lead, Tone = Theme.Text.Secondary },
            new Row
            {
                Gap = Theme.Space.X3, Across = Align.Stretch,
                Children =
                {
                    Plate("shop.once", new Amount(CurrencyType.SurfCoin, coins) { IsReward = true }), Plate("shop.ascents", new Amount(CurrencyType.Ascent, ascents) { IsReward = true }),
                    Plate("shop.piggy_bank", new Amount(CurrencyType.SurfCoin, piggyBank) { IsReward = true }), Plate("shop.each_win", new Label { Text = "X2", Style = Theme.Type.Label }),
                },
            },
            new Label("shop.items_in") { Style = Theme.Type.Label }, shown,
        ]);
        window.Footer.Add([TestMark(), new Spacer(), new Button("shop.not_now") { OnClick = window.Close }, new Button("shop.buy_for", price) { Kind = ButtonKind.Primary, OnClick = buy }]);
        return window;
    }

    /// <param name="left">Until the offer really ends.</param>
    public static Window Starter(IReadOnlyList<SkinInfo> items, double coins, string left, string price, Action buy)
    {
        var shown = new Row { Gap = Theme.Space.X3, Pack = Align.Center };
        shown.Children.Add(items.Select(i => i.Cell()));
        var window = new Window("shop.starter") { Extent = Theme.Size.WindowMedium };
        window.Content.Add(
        [
            new Label("shop.starter_text") { Style = Theme.Type.Lead, Tone = Theme.Text.Secondary }, shown,
            new Row { Pack = Align.Center, Gap = Theme.Space.X2, Children = { new Amount(CurrencyType.SurfCoin, coins) { IsReward = true }, new Label("shop.and_pass") { Tone = Theme.Text.Secondary } } },
            new FactLine("shop.ends", left) { Icon = "clock" },
        ]);
        window.Footer.Add([TestMark(), new Spacer(), new Button("shop.not_now") { OnClick = window.Close }, new Button("shop.buy_for", price) { Kind = ButtonKind.Primary, OnClick = buy }]);
        return window;
    }

    /// <summary>The last step before something is bought. It says once more that this is no real purchase.</summary>
    public static Window Confirm(string what, Action get)
    {
        var window = new Window("shop.confirm");
        window.Content.Add(new Label("shop.confirm_text", what) { Style = Theme.Type.Lead, Tone = Theme.Text.Secondary });
        window.Footer.Add([new Spacer(), new Button("shop.not_now") { OnClick = window.Close }, new Button("shop.confirm_get") { Kind = ButtonKind.Primary, OnClick = get }]);
        return window;
    }

    public sealed record Offer(string Icon, string Text, CurrencyType Currency, double Amount, string Action, bool IsDone = false, string? Wait = null);

    /// <summary>Small gifts for small favours. Each is paid once, and a done one says so.</summary>
    public static Window Special(IEnumerable<Offer> offers, Action<Offer> choose)
    {
        var rows = new Column { Gap = Theme.Space.X1 };
        rows.Children.Add(offers.Select(o => new Panel
        {
            Surface = Theme.Surface.Card, Border = Color.Clear, Radius = Theme.Radius.Control, Padding = new(Theme.Space.X4, Theme.Space.X2), MinHeight = 56,
            Children =
            {
                new Row
                {
                    Gap = Theme.Space.X3,
                    Children =
                    {
                        new Icon(o.Icon) { Tone = Theme.Text.Secondary }, new Label(o.Text) { Grow = 1 }, new Amount(o.Currency, o.Amount) { IsReward = true },
                        new Row
                        {
                            Width = 132, Pack = Align.End, Gap = Theme.Space.X1,
                            Children =
                            {
                                o.IsDone ? new Row { Gap = Theme.Space.X1, Children = { new Icon("check") { IsSmall = true, Tone = Theme.Status.Success }, new Label("shop.done") { Style = Theme.Type.Label, Tone = Theme.Status.Success } } }
                                    : new Button(o.Wait == null ? o.Action : "shop.in_time", o.Wait ?? "") { Interactable = o.Wait == null, OnClick = () => choose(o) },
                            },
                        },
                    },
                },
            },
        }));
        var window = new Window("shop.special") { Extent = Theme.Size.WindowMedium };
        window.Content.Add(rows);
        return window;
    }

    /// <summary>After an advert that came by itself: something small for the patience, and what the next one brings.</summary>
    public static Window AfterAdvert(RewardCell now, RewardCell next, int number, int all, Action go)
    {
        now.Width = next.Width = 132;
        now.Grow = next.Grow = 0;
        var window = new Window("rewards.patience");
        window.Content.Add(
        [
            new Label("rewards.patience_text") { Style = Theme.Type.Lead, Tone = Theme.Text.Secondary },
            new Row { Gap = Theme.Space.X3, Pack = Align.Center, Children = { now, new Icon("arrow-right") { Tone = Theme.Text.Disabled }, next } },
            new Rail(all) { Lit = number },
        ]);
        window.Footer.Add([new Spacer(), new Button("rewards.go_on") { Interactable = now.State == RewardState.Taken, OnClick = go }]);
        window.FirstFocus = now;
        return window;
    }

    /// <summary>Every place where something is sold carries it.</summary>
    static Row TestMark() => new() { Gap = Theme.Space.X2, Children = { new Icon("info") { IsSmall = true, Tone = Theme.Status.Warning }, new Label("shop.test") { Style = Theme.Type.Caption, Tone = Theme.Status.Warning } } };

    static Panel Plate(string name, Widget what) => new()
    {
        Grow = 1, Surface = Theme.Surface.Card, Border = Color.Clear, Radius = Theme.Radius.Control, Padding = Theme.Space.X3,
        Children = { new Column { Gap = Theme.Space.X1, Children = { what, new Label(name) { Style = Theme.Type.Caption, Tone = Theme.Text.Secondary } } } },
    };
}
