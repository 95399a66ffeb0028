/*
 * Turns the type and value of a promotional code into a picture, a fee, a check and a change of
 * owner. Reward and Honours split the types between them: Reward covers items, cases and likes,
 * and Honours covers what a player holds once, as a flag or a purchase. Making a code goes through
 * IsSendable and Fee and then Send; redeeming one goes through Problem and then Take. Send and
 * Take check nothing themselves, so a caller has to ask first.
 */
using Brelvo.Game.Cases;
using Brelvo.Game.Items;
using Brelvo.Game.Items.Windows;
using Brelvo.Game.Level.Goals;
using Brelvo.Game.MiniGames.Selling;
using Brelvo.Game.Multiplayer.Windows;
using Brelvo.Game.Services;
using static Brelvo.Game.Core.Saves.PromotionalCodeRewardType;
using static Brelvo.Game.Level.Goals.MenuLevelRewardInformation;

namespace Brelvo.Game.Rewards.Codes;

/// <summary>What codes carry: how it looks, what sending it costs, and how it changes hands.</summary>
static class CodeGifts
{
    /// <summary>
    /// Names the reason under which likes are spent and rewards are granted; the fee is booked
    /// under a name of its own in Send.
    /// </summary>
    const string ByCode = "promo_code";

    /// <summary>What a player is or has for good.</summary>
    /// <param name="Name">By its key.</param>
    public sealed record Honour(string Icon, string Name, Func<bool> IsHeld, Action Give);

    /// <summary>
    /// IsHeld and Give are delegates, so the save is read and changed when they are called, not
    /// when this table is built. A type missing here that Reward doesn't resolve either counts as
    /// unknown: Look returns nothing to draw and Problem answers codes.newer.
    /// </summary>
    public static readonly IReadOnlyDictionary<PromotionalCodeRewardType, Honour> Honours = new Dictionary<PromotionalCodeRewardType, Honour>
    {
        [Tester] = new(Role.Tester.Icon!, "rewards.status.tester", () => SaveMultiplayerValues.IS_TESTER, () => SaveMultiplayerValues.IS_TESTER = true),
        [ActiveCommunity] = new(
            Role.Community.Icon!, "rewards.status.community", () => SaveMultiplayerValues.IS_ACTIVE_COMMUNITY, () => SaveMultiplayerValues.IS_ACTIVE_COMMUNITY = true),
        [YouTuber] = new(Role.YouTuber.Icon!, "rewards.status.youtuber", () => SaveMultiplayerValues.IS_YOUTUBER, () => SaveMultiplayerValues.IS_YOUTUBER = true),
        [Vip] = new(Role.Premium.Icon!, "rewards.status.vip", () => SaveManager.IS_PREMIUM_BOUGHT, () => Purchaser.ProcessPurchase(Purchaser.PremiumPass)),
        [Patron] = new(Role.Patron.Icon!, "rewards.status.patron", () => SaveMultiplayerValues.IS_PATRON, () => SaveMultiplayerValues.IS_PATRON = true),
        [StarterKit] = new("bag", "shop.starter_kit_2", () => SaveManager.IS_STARTER_KIT_BOUGHT, () => Purchaser.ProcessPurchase(Purchaser.StarterKit)),
        [NoAds] = new("advert", "shop.no_ads", () => SaveManager.IS_NO_ADS_BOUGHT, () => Purchaser.ProcessPurchase(Purchaser.NoAds)),
    };

    /// <summary>Nothing for an honour, and for what this version of the game doesn't know.</summary>
    public static RewardValue? Reward(this PromotionalCode gift) => gift.Type switch
    {
        Item when ItemsInformationController.Asset.Find(gift.Value) is { } item => new() { TypeReward = RewardType.Item, Skin = item },
        Case when CasesData.GetCaseInfoByID(gift.Value) is { } found => new() { TypeReward = RewardType.Case, CaseInfo = found },
        Likes => new() { TypeReward = RewardType.Likes, Likes = gift.Value },
        _ => null,
    };

    /// <summary>In a line: a picture, and what it is called.</summary>
    public static Widget[] Look(this PromotionalCode gift, float picture = RewardContent.Picture)
    {
        if (gift.Reward() is { } reward) return RewardContent.Large(reward, picture);
        if (!Honours.TryGetValue(gift.Type, out var honour)) return [];
        return [new Icon(honour.Icon) { Tone = Theme.Status.Warning }, new Label(honour.Name) { Style = Theme.Type.LeadStrong, Grow = 1 }];
    }

    // Sending

    /// <summary>What the player may send of his own.</summary>
    public static List<OwnedItem> Items() => [.. ItemsForSale.All().Where(owned => ItemsInformationController.Asset.ItemsToGift.Contains(owned.Item))];

    /// <summary>The pass may be given away once by its owner; all honours only by the publisher.</summary>
    public static IEnumerable<PromotionalCode> SendableHonours =>
        DebugParameters.GetPromoCodesDebug() ? Honours.Keys.Select(type => new PromotionalCode(type)) : IAPRewardsController.CanGiveVip ? [new(Vip)] : [];

    /// <summary>
    /// Debug mode comes first and makes everything free. Likes are charged by the piece: 50 of them
    /// at a FeeOfLike of 3 cost 150. Items and cases cost what Fees holds for their rarity, so a
    /// rarity without an entry there throws. What has no reward or no rarity costs 0, the honours
    /// among them.
    /// </summary>
    public static long Fee(this PromotionalCode gift) => DebugParameters.GetPromoCodesDebug() ? 0
        : gift.Type == Likes ? gift.Value * CodesPlan.All.FeeOfLike
        : gift.Reward() is { } reward && RewardContent.Rarity(reward) is { } rarity ? CodesPlan.All.Fees[rarity]
        : 0;

    /// <summary>
    /// Looks at what the player holds at this moment, so the answer can change while a window is
    /// open. A gift of the type None ends in the last case and is refused, as it is not among the
    /// honours.
    /// </summary>
    public static bool IsSendable(this PromotionalCode gift) => gift.Type switch
    {
        Item => Items().Exists(owned => owned.Item.ID == gift.Value),
        Case => CaseInventory.CountCasesInInventoryByID(gift.Value) > 0,
        Likes => gift.Value > 0 && LikesWallet.IsEnough(gift.Value),
        _ => SendableHonours.Contains(gift),
    };

    /// <summary>It leaves the giver.</summary>
    public static void Send(this PromotionalCode gift)
    {
        CurrencyWallet.SpendCurrency("promo_code_gift_fee", gift.Fee());
        // The other honours have no case: only debug mode lets them be sent, and there the fee is
        // 0, so the giver loses nothing.
        switch (gift.Type)
        {
            case Item: InventoryHelper.RemoveItemFromInventory(gift.Value); break;
            case Case: CaseInventory.RemoveCase(gift.Value); break;
            case Likes: LikesWallet.Spend(ByCode, gift.Value); break;
            case Vip: IAPRewardsController.GiveVip(); break;
        }
    }

    // Taking

    /// <summary>Why it can't arrive, by the text's key.</summary>
    public static string? Problem(this PromotionalCode gift) =>
        gift.Reward() != null ? null : !Honours.TryGetValue(gift.Type, out var honour) ? "codes.newer" : honour.IsHeld() ? "codes.have" : null;

    /// <summary>It arrives.</summary>
    public static void Take(this PromotionalCode gift)
    {
        // Problem must have returned null before: with an unknown type the lookup in Honours
        // throws, and an honour already held would be given again.
        if (gift.Reward() is { } reward) MenuRewardsController.Grant(reward, ByCode, false);
        else Honours[gift.Type].Give();
    }
}
