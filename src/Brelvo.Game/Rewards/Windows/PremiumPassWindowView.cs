/*
 * Shows what the premium pass contains and sells it through BuyRow. Skins, cases and the fixed
 * sums are laid out once in the constructor, while the piggy bank is read from the save at each
 * Activate, since its value can change between openings. Disable closes the window and then tells
 * OnClose, whose listeners hold for one closing only.
 */
using Brelvo.Game.Cases;
using Brelvo.Game.Items.Widgets;
using Brelvo.Game.Items.Windows;
using Brelvo.Game.Services;

namespace Brelvo.Game.Rewards.Windows;

/// <summary>What the premium pass holds. Each item in it can be looked at from all sides.</summary>
public sealed class PremiumPassWindowView : MenuWindow
{
    /// <summary>Told once, to whoever opened it.</summary>
    public readonly GameEvent OnClose = new();

    readonly Amount _piggyBank = new(CurrencyType.SurfCoin) { IsReward = true };
    /// <summary>
    /// Kept as a field, unlike the other plates, because Activate hides it when the piggy bank is
    /// empty.
    /// </summary>
    readonly Panel _saved;
    readonly BuyRow _buy = new(Purchaser.PremiumPass);

    public PremiumPassWindowView() : base("shop.premium")
    {
        Extent = Theme.Size.WindowLarge;
        var shown = new Grid { CellWidth = 88, Gap = Theme.Space.X1 };
        // Skins come first and cases after them, each group rarest first, because the grid keeps
        // the order in which cells are added.
        foreach (var item in IAPRewardsController.GetPremiumSkinsReward().OrderByDescending(i => i.SkinItemRarity))
        {
            var cell = item.Cell(ItemFormat.Medium);
            cell.OnClick = () => MenuEventsManager.ViewItem(item);
            shown.Add(cell);
        }
        // Cases have no click handler, so they are taken out of the focus order and explain
        // themselves by a hint instead.
        foreach (var one in IAPRewardsController.GetPremiumCasesListReward().OrderByDescending(c => c.CaseRarity))
            shown.Add(new ItemFrame
            {
                Format = ItemFormat.Medium, Rarity = one.CaseRarity, ItemName = one.Name, Picture = CasePicture.Of(one),
                Hint = $"case.{one.Key}",
                TakesFocus = false,
            });
        _saved = Plate("shop.piggy_bank", _piggyBank);
        Content.Add(
        [
            new Label("shop.premium_text") { Style = Theme.Type.Lead, Tone = Theme.Text.Secondary },
            new Row
            {
                Gap = Theme.Space.X3, Across = Align.Stretch,
                Children =
                {
                    Plate("shop.once", new Amount(CurrencyType.SurfCoin, IAPRewardsController.premiumCurrencyReward) { IsReward = true }),
                    Plate("shop.ascents", new Amount(CurrencyType.Ascent, IAPRewardsController.premiumAscentsReward) { IsReward = true }),
                    _saved, Plate("shop.each_win", new Label { Text = "X2", Style = Theme.Type.Label }),
                },
            },
            new Label("shop.items_in") { Style = Theme.Type.Label },
            shown,
        ]);
        Footer.Add(_buy);
        // The handler is set here because a field initializer, where _buy is made, can't refer to
        // the instance method Disable.
        _buy.Leave.OnClick = Disable;
        FirstFocus = _buy.Leave;
    }

    /// <summary>
    /// Amount and visibility are set before the base call, so the window never opens with the
    /// figures of last time. At 0 the plate is hidden, at 1 or more it is shown.
    /// </summary>
    public override void Activate()
    {
        _piggyBank.Value = SaveManager.PIGGY_BANK_VALUE;
        _saved.SetActive(SaveManager.PIGGY_BANK_VALUE > 0);
        base.Activate();
    }

    /// <summary>
    /// The window is closed before the listeners run, so whatever they open comes after it.
    /// Clearing last keeps them from hearing a later closing.
    /// </summary>
    public override void Disable()
    {
        base.Disable();
        OnClose.Raise();
        OnClose.Clear();
    }

    static Panel Plate(string name, Widget what) => new()
    {
        Grow = 1, Surface = Theme.Surface.Card, Border = Color.Clear, Radius = Theme.Radius.Control, Padding = Theme.Space.X3,
        Children = { new Column { Gap = Theme.Space.X1, Children = { what, new Label(name) { IsNote = true } } } },
    };
}
