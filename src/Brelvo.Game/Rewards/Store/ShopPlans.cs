using Brelvo.Game.Items;
using Brelvo.Game.Level.Goals;

namespace Brelvo.Game.Rewards.Store;

public sealed record Period(int Days = 0, int Hours = 0, int Minutes = 0);

/// <summary>A place of the showcase: an item of a rarity, or always the same one.</summary>
/// <param name="Slot">Its number in the save.</param>
public sealed record ShowcaseSlot(int Slot, SkinItemRarity Rarity, string? Item, int Coins, int Likes)
{
    public Gift Gift => new(Item: Item);

    public KnifeOffer Offer(SkinInfo item, string key, bool isSpecific) =>
        Likes > 0 ? new(item, CurrencyType.Likes, Likes, key, isSpecific) : new(item, CurrencyType.SurfCoin, Coins, key, isSpecific);
}

/// <summary>The showcase, as designers wrote it in data/shop/showcase.jsonc.</summary>
public sealed record ShowcasePlan(Period Period, ShowcaseSlot[] Rotating, ShowcaseSlot[] Fixed)
{
    static ShowcasePlan? _all;
    public static ShowcasePlan All => _all ??= DataFile.Read<ShowcasePlan>("shop/showcase.jsonc");
}

/// <summary>What stands beside the shelves: data/shop/offers.jsonc.</summary>
/// <param name="Gift">Coins, once in 24 hours.</param>
/// <param name="OpensAfter">How many levels have to be passed before a section of the shop opens.</param>
public sealed record OffersPlan(int Gift, Dictionary<string, int> OpensAfter, OffersPlan.NoDonateOffer NoDonate)
{
    /// <param name="Levels">It comes after so many.</param>
    public sealed record NoDonateOffer(int Levels, Period Period);

    static OffersPlan? _all;
    public static OffersPlan All => _all ??= DataFile.Read<OffersPlan>("shop/offers.jsonc");
}
