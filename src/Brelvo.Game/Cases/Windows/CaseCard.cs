using Brelvo.Game.Items;
using Brelvo.Game.Items.Widgets;

namespace Brelvo.Game.Cases.Windows;

/// <summary>What the windows show of a kind of case.</summary>
/// <param name="Picture">Taken from its model.</param>
/// <param name="Lock">What is still missing before it can be bought, as "7 / 10"; nothing when it is open.</param>
/// <param name="LockText">Key of the sentence around it.</param>
public sealed record CaseView(string Name, SkinItemRarity Rarity, Texture? Picture, CurrencyType Currency, double Price, int Owned = 0, string? Lock = null, string LockText = "", bool IsFree = false, string? FreeIn = null);

/// <summary>A case in the shop: its picture, and below it what it costs or what it waits for.</summary>
public sealed class CaseCard : Column
{
    const float PictureHeight = 168;

    public CaseCard(CaseView view, double balance, Action open)
    {
        Gap = Theme.Space.X2;
        Frame = new ItemFrame { Rarity = view.Rarity, ItemName = view.Name, Picture = view.Picture, Count = view.Owned, IsUnavailable = view.Lock != null, OnClick = open, Width = null, Height = PictureHeight };
        var below = new Row { Pack = Align.Center, Gap = Theme.Space.X1, MinHeight = Theme.Space.X6 };
        below.Children.Add(
            view.Lock != null ? [new Icon("lock") { IsSmall = true, Tone = Theme.Text.Disabled }, new Label(view.LockText, view.Lock) { Style = Theme.Type.Caption, Tone = Theme.Text.Secondary, MostLines = 1 }]
            : view.FreeIn != null ? [new Icon("clock") { IsSmall = true, Tone = Theme.Text.Secondary }, new Label { Text = view.FreeIn, Style = Theme.Type.Label, Tone = Theme.Text.Secondary }]
            : view.IsFree ? [new Icon("advert") { IsSmall = true, Tone = Theme.Accent.Bright }, new Label("cases.free") { Style = Theme.Type.Label, Tone = Theme.Accent.Bright }]
            : (Widget[])[new Amount(view.Currency, view.Price) { IsTooMuch = view.Price > balance }]);
        Children.Add([Frame, below]);
    }

    public ItemFrame Frame { get; }
}
