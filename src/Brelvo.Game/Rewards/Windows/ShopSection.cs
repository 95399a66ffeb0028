using Brelvo.Game.Items;
using Brelvo.Game.Items.Widgets;
using Brelvo.Game.Items.Windows;

namespace Brelvo.Game.Rewards.Windows;

/// <summary>Something on a shelf: a picture, what it is, and one button with its price.</summary>
public sealed record Product(string Icon, Tone Tone, string Name, string Text, Widget Price, bool IsBought = false, bool IsReady = false, string? Wait = null);

/// <summary>An item that is sold today.</summary>
public sealed record ShowcaseItem(SkinInfo Item, CurrencyType Currency, double Price, bool IsBought = false);

/// <summary>
/// The premium pass, gifts, the knives of the day and the packs. It says at the top that this store takes no money, and
/// presses nobody: no countdown but the real ones, nothing that blinks.
/// </summary>
public sealed class ShopSection : PageSection
{
    readonly Column _shelves = new() { Gap = Theme.Space.X4 };

    public ShopSection() : base("rewards.shop")
    {
        Corner = new Chip("shop.test") { Tone = Theme.Status.Warning };
        Content.Add(new ScrollView { Margin = new(-6, 0), Padding = new(6, 6), Children = { _shelves } });
        Hints.Add([new KeyHint("shop.buy", Key.Enter, Key.PadSouth), new KeyHint("menu.hint_section", Key.Z, Key.C, Key.PadLeftTrigger, Key.PadRightTrigger), new KeyHint("menu.hint_back", Key.Escape, Key.PadEast)]);
    }

    public Action? OnPremium { get; set; }
    public Action<ShowcaseItem>? OnItem { get; set; }
    /// <summary>An item is to be seen from all sides.</summary>
    public Action<SkinInfo>? OnLook { get; set; }
    public Action<Product>? OnProduct { get; set; }

    public void Show(IReadOnlyList<SkinInfo> premium, IReadOnlyList<Product> gifts, string renewed, IReadOnlyList<ShowcaseItem> showcase, IReadOnlyList<Product> packs, Func<CurrencyType, double> balance)
    {
        var top = new Row { Gap = Theme.Page.Gutter, Across = Align.Stretch, Height = 172, Children = { new PremiumBanner(premium, () => OnPremium?.Invoke()) } };
        top.Children.Add(gifts.Select(Card));
        var items = new Grid { Columns = 6, Gap = Theme.Page.Gutter };
        items.Children.Add(showcase.Select(s => new Column
        {
            Gap = Theme.Space.X2,
            Children =
            {
                new ItemFrame { Width = null, Height = 168, OnClick = () => OnLook?.Invoke(s.Item) }.Show(new OwnedItem(s.Item)),
                s.IsBought ? new Row { Pack = Align.Center, Gap = Theme.Space.X1, Height = Theme.Size.Button, Children = { new Icon("check") { IsSmall = true, Tone = Theme.Status.Success }, new Label("shop.bought") { Style = Theme.Type.Label, Tone = Theme.Status.Success } } }
                    : new Button { OnClick = () => OnItem?.Invoke(s), Content = { new Amount(s.Currency, s.Price) { IsTooMuch = s.Price > balance(s.Currency) } } },
            },
        }));
        var below = new Grid { Columns = 4, Gap = Theme.Page.Gutter };
        below.Children.Add(packs.Select(Card));
        _shelves.Refill(
        [
            top,
            new Column { Gap = Theme.Space.X3, Children = { new Row { Gap = Theme.Space.X2, Children = { new Label("shop.knives") { Style = Theme.Type.LeadStrong, Grow = 1 }, new Icon("clock") { IsSmall = true, Tone = Theme.Text.Secondary }, new Label("shop.renewed", renewed) { Style = Theme.Type.Caption, Tone = Theme.Text.Secondary } } }, items } },
            new Column { Gap = Theme.Space.X3, Children = { new Label("shop.packs") { Style = Theme.Type.LeadStrong }, below } },
        ]);
        FirstFocus = Canvases.Controls(top).FirstOrDefault();
    }

    Panel Card(Product p) => new()
    {
        Grow = 1, Padding = Theme.Space.X4, Border = p.IsReady ? Theme.Accent.Base : Theme.Line.Soft,
        Children =
        {
            new Column
            {
                Gap = 2,
                Children =
                {
                    new Icon(p.Icon) { Width = Theme.Size.IconLarge, Height = Theme.Size.IconLarge, Tone = p.Tone, AlignX = Align.Start, Margin = new(0, 0, 0, Theme.Space.X2) },
                    new Label { Text = p.Name, Style = Theme.Type.Label, MostLines = 1 }, new Label { Text = p.Text, Style = Theme.Type.Caption, Tone = Theme.Text.Secondary, MostLines = 1 }, new Spacer(),
                    new Button { Kind = p.IsReady ? ButtonKind.Primary : ButtonKind.Secondary, Interactable = !p.IsBought && p.Wait == null, OnClick = () => OnProduct?.Invoke(p), Margin = new(0, Theme.Space.X3, 0, 0), Content = { p.Wait == null ? p.Price : new Label { Text = p.Wait, Style = Theme.Type.Label } } },
                },
            },
        },
    };
}

/// <summary>What the pass holds, told in one sentence and shown by three of its items.</summary>
sealed class PremiumBanner : Panel
{
    public PremiumBanner(IReadOnlyList<SkinInfo> items, Action open)
    {
        (Width, Padding) = (Theme.Page.Columns(6), Theme.Space.X4 + Theme.Space.X1);
        var shown = new Row { Gap = Theme.Space.X2 };
        shown.Children.Add(items.Take(3).Select(i => { var cell = i.Cell(ItemFormat.Medium); cell.TakesFocus = false; return cell; }));
        Add(new Row
        {
            Gap = Theme.Space.X4,
            Children =
            {
                new Column
                {
                    Grow = 1, Gap = Theme.Space.X1,
                    Children =
                    {
                        new Row { Gap = Theme.Space.X2, Children = { new Icon("crown") { IsSmall = true, Tone = Theme.Status.Warning }, new Label("shop.premium") { Style = Theme.Type.Label, Tone = Theme.Status.Warning } } },
                        new Label("shop.premium_title") { Style = Theme.Type.Title, MostLines = 2 }, new Spacer(),
                        new Button("shop.premium_look") { AlignX = Align.Start, OnClick = open },
                    },
                },
                shown,
            },
        });
    }
}
