/*
 * Offers one kit, coins together with the premium pass, until a timer runs out. The constructor
 * builds the content once; Activate(nextDateTimer) hands the countdown text to the timer and
 * settles the coin row before it shows the window. Price, purchase and the bought state belong to
 * BuyRow, whose leave button calls Disable, and that tells OnClose.
 */
using Brelvo.Game.Items.Windows;
using Brelvo.Game.Services;

namespace Brelvo.Game.Rewards.Windows;

/// <summary>The pass and the starter kit in one, for a while.</summary>
public sealed class NoDonateMenuWindowView : MenuWindow
{
    const int ItemsShown = 4;

    /// <summary>Told once, to whoever opened it.</summary>
    public readonly GameEvent OnClose = new();

    readonly FactLine _left = new("shop.ends") { Icon = "clock" };
    readonly TextUpdater _textOfferTimerCounter = new();
    readonly Row _starterKit = new() { Pack = Align.Center, Gap = Theme.Space.X2 };

    public NoDonateMenuWindowView() : base("shop.starter")
    {
        Extent = Theme.Size.WindowMedium;
        var items = new Row { Gap = Theme.Space.X3, Pack = Align.Center };
        // The four with the highest rarity, rarest first; Take gives fewer when there are fewer.
        // Each cell captures its own item, so a click opens the one it shows.
        items.Children.Add(IAPRewardsController.GetPremiumSkinsReward().OrderByDescending(i => i.SkinItemRarity).Take(ItemsShown).Select(item =>
        {
            var cell = item.Cell();
            cell.OnClick = () => MenuEventsManager.ViewItem(item);
            return cell;
        }));
        _left.Value.Add(_textOfferTimerCounter);
        // First throws when no product has this id, so the kit must be among Purchaser.Products
        // before the window is built.
        _starterKit.Children.Add(
        [
            new Amount(CurrencyType.SurfCoin, Purchaser.Products.First(p => p.Id == Purchaser.NoDonateKit).Coins) { IsReward = true },
            new Label("shop.and_pass") { Tone = Theme.Text.Secondary },
        ]);
        Content.Add(
        [
            new Label("shop.starter_text") { Style = Theme.Type.Lead, Tone = Theme.Text.Secondary },
            items,
            _starterKit,
            _left,
        ]);
        var buy = new BuyRow(Purchaser.NoDonateKit) { Leave = { OnClick = Disable } };
        Footer.Add(buy);
        FirstFocus = buy.Leave;
    }

    /// <param name="nextDateTimer">When the offer ends.</param>
    public void Activate(UpdateNextDateTimer nextDateTimer)
    {
        nextDateTimer.AddText(_textOfferTimerCounter);
        _starterKit.SetActive(!SaveManager.IS_STARTER_KIT_BOUGHT); // it is given once
        Activate();
    }

    /// <summary>
    /// Raise comes before Clear: listeners hear this closing and are then dropped, so they must
    /// subscribe again for the next one.
    /// </summary>
    public override void Disable()
    {
        base.Disable();
        OnClose.Raise();
        OnClose.Clear();
    }
}
