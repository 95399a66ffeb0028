/*
 * Lays out item cells and currency amounts on one page for comparison. The first row has a cell
 * per rarity, the second sets one state after another and the smaller formats, and the third holds
 * amounts, alone and inside buy buttons. The widgets are made once in Content with fixed values,
 * and no save or inventory is read.
 */
using Brelvo.Game.Items;
using Brelvo.Game.Items.Widgets;

namespace Brelvo.Rooms.Interface;

public sealed class ItemsRoom : UiRoom
{
    public override string About => "item cells in every rarity and state";

    /// <summary>
    /// The rarity row is made from the enum, so a new rarity turns up by itself. The states are
    /// written out by hand, and a new one needs its own cell. The cell with nothing set shows what
    /// ItemFrame looks like by default.
    /// </summary>
    protected override Widget Content() => new Column
    {
        Place = new(Anchor.TopLeft, 48, 32), Gap = 16, Across = Align.Start,
        Children =
        {
            new Label { Text = "Items", Style = Theme.Type.Heading },
            Line([.. Enum.GetValues<SkinItemRarity>().Select(rarity => new ItemFrame { Rarity = rarity, ItemName = rarity.ToString() })]),
            Line(
                new ItemFrame { Rarity = SkinItemRarity.Mythical, ItemName = "Glass Fang" },
                new ItemFrame { Rarity = SkinItemRarity.Mythical, ItemName = "Glass Fang", Count = 3, IsFavourite = true, IsEquipped = true },
                new ItemFrame { Rarity = SkinItemRarity.Mythical, ItemName = "Glass Fang", IsUnavailable = true },
                new ItemFrame { Rarity = SkinItemRarity.Legendary, ItemName = "Not found yet", IsSecret = true },
                new ItemFrame(),
                new ItemFrame { Rarity = SkinItemRarity.Ancient, Format = ItemFormat.Medium, Count = 2 },
                new ItemFrame { Rarity = SkinItemRarity.ExceedinglyRare, Format = ItemFormat.Small },
                new ItemFrame { Rarity = SkinItemRarity.Uncommon, Format = ItemFormat.Small }),
            new Row
            {
                Gap = 32,
                Children =
                {
                    new Amount(CurrencyType.SurfCoin, 128460),
                    new Amount(CurrencyType.Likes, 1284),
                    new Amount(CurrencyType.Coupon, 4820000),
                    new Amount(CurrencyType.Ascent, 64),
                    new Button("Buy") { Content = { new Amount(CurrencyType.SurfCoin, 2500) } },
                    new Button("Buy") { Content = { new Amount(CurrencyType.SurfCoin, 48000) { IsTooMuch = true } } },
                },
            },
        },
    };

    /// <summary>
    /// Aligned to the end across the row, so cells of different formats stand on one lower edge.
    /// </summary>
    static Row Line(params ItemFrame[] cells) { var row = new Row { Gap = 24, Across = Align.End }; row.Children.Add(cells); return row; }
}
