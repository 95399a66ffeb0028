using Brelvo.Game.Services;

namespace Brelvo.Game.Rewards.Store;

/// <summary>A product of the store. One that is bought for good says so.</summary>
public sealed class ProductInShop : ShopCard
{
    readonly string _id;

    public ProductInShop(string id, string icon, Tone tone) : base(icon, tone, $"shop.{id}.name", $"shop.{id}.text")
    {
        _id = id;
        Button.OnClick = () => Purchaser.Buy(id);
        Add(new WhileActive(life =>
        {
            life.Listen(Purchaser.OnBoughtProduct, UpdateInfo);
            UpdateInfo();
        }));
    }

    /// <summary>Something that the player hasn't seen yet.</summary>
    public bool Shines { init { if (value) Border = Theme.Accent.Base; } }

    public void UpdateInfo()
    {
        bool isBought = Purchaser.IsBought(_id);
        Button.Interactable = !isBought;
        Button.Label!.Key = isBought ? "shop.bought" : "shop.buy_for";
        Button.Label.Values = isBought ? [] : [Purchaser.GetPriceFromStore(_id)];
    }
}
