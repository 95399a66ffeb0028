/*
 * Shows one showcase offer as a picture above either a price button or a bought mark. Refresh
 * copies the offer's state into these widgets and runs when the view becomes active, when a wallet
 * or the connection changes, and after a press.
 */
using Brelvo.Game.Items.Widgets;
using Brelvo.Game.Items.Windows;
using Brelvo.Game.Services;

namespace Brelvo.Game.Rewards.Store;

/// <summary>An item of the showcase. Its picture opens it from all sides, the button below it buys it.</summary>
public sealed class KnifeOfferView : Column
{
    const float PictureHeight = 168;

    readonly KnifeOffer _offer;
    readonly Button _btBuy;
    readonly Amount _textPrice;
    readonly IconText _boughtState = new("check", "shop.bought", Theme.Status.Success, isSmall: true)
    {
        Pack = Align.Center, Height = Theme.Size.Button,
    };

    public KnifeOfferView(KnifeOffer offer)
    {
        _offer = offer;
        Gap = Theme.Space.X2;
        _textPrice = new(offer.Currency, offer.Price);
        // Buy takes the price before it notes the key as bought, so a Refresh during the spending
        // would still find the offer unsold. The one after Buy shows the final state.
        _btBuy = new() { Content = { _textPrice }, OnClick = () => { offer.Buy(); Refresh(); } };
        var picture = new ItemFrame
        {
            Width = null, Height = PictureHeight,
            OnClick = () => MenuEventsManager.ViewItem(offer.Item),
        }.Show(new OwnedItem(offer.Item));
        picture.IsSecret = false; // nobody buys what he can't see
        Children.Add([picture, _btBuy, _boughtState]);
        Add(new WhileActive(life =>
        {
            life.Listen([CurrencyWallet.OnCurrencyValueChanged, LikesWallet.OnValueChanged], Refresh);
            life.Listen(AuthorizationCheck.OnUpdateInternetConnection, _ => Refresh());
            Refresh();
        }));
    }

    void Refresh()
    {
        _boughtState.SetActive(_offer.IsBought);
        _btBuy.SetActive(!_offer.IsBought);
        _btBuy.Interactable = _offer.IsReachable;
        // Too high a price only marks the amount; the button stays pressable and Buy itself
        // refuses.
        _textPrice.IsTooMuch = !_offer.IsEnough;
    }
}
