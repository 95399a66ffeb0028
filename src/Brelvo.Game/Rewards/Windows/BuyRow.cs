using Brelvo.Game.Services;

namespace Brelvo.Game.Rewards.Windows;

/// <summary>The foot of a window that sells something: what kind of store this is, the way out, and the price. What is bought already says so.</summary>
sealed class BuyRow : Row
{
    readonly IconText _bought = new("check", "shop.bought", Theme.Status.Success);
    readonly string _product;

    public BuyRow(string product)
    {
        (_product, Grow, Gap) = (product, 1, Theme.Space.X3);
        Button = new("shop.buy_for", "") { Kind = ButtonKind.Primary, OnClick = () => Purchaser.Buy(product) };
        Children.Add(
        [
            new IconText("info", "shop.test", Theme.Status.Warning, isSmall: true) { Gap = Theme.Space.X2, Style = Theme.Type.Caption },
            new Spacer(), Leave, _bought, Button,
        ]);
        Add(new WhileActive(life =>
        {
            life.Listen(Purchaser.OnBoughtProduct, Refresh);
            Refresh();
        }));
    }

    public Button Button { get; }
    /// <summary>Where the focus begins: these windows open by themselves too, and nobody should buy by a key that he pressed for something else.</summary>
    public Button Leave { get; } = new("shop.not_now");

    void Refresh()
    {
        bool isBought = Purchaser.IsBought(_product);
        _bought.SetActive(isBought);
        Button.SetActive(!isBought);
        Leave.Label!.Key = isBought ? "shop.close" : "shop.not_now";
        Button.Label!.Values = [Purchaser.GetPriceFromStore(_product)];
    }
}
