using Brelvo.Game.Cases;
using Brelvo.Game.Items;
using Brelvo.Game.Level.Goals;

namespace Brelvo.Game.Services;

/// <summary>What the premium pass and the large packs hold, and which parts the player has got: data/shop/premium.jsonc.</summary>
public static class IAPRewardsController
{
    const int Cases = 1000, GivenAway = 2226;
    /// <summary>For those who had the pass before this set was made. The pass itself doesn't hold it.</summary>
    const string Thanks = "community";

    /// <summary>The numbers under which the save remembers what was given.</summary>
    static readonly Dictionary<string, int> Sets = new()
    {
        ["lava"] = 1, ["gradient"] = 2, ["space"] = 3, ["hologram"] = 4, ["blizzard"] = 5, ["xRay"] = 6, ["plasma"] = 8, ["antigravity"] = 9,
        [Thanks] = 10,
    };
    static readonly Dictionary<string, int> Packs = new() { ["megapack"] = 5000, ["primepack"] = 6000 };

    static PremiumPlan Data => PremiumPlan.All;

    public static int premiumCurrencyReward => Purchaser.Products.First(p => p.Id == Purchaser.PremiumPass).Coins;
    public static int premiumLikesMultiplier => Data.Likes;
    public static int premiumAscentsReward => Data.Ascents;
    public static float laboratoryUpgradePriceMultiplier => Data.Upgrades;
    public static float polygonUpgradesPriceMultiplier => Data.Upgrades;

    public static bool CanPremiumAccess() => SaveManager.IS_PREMIUM_BOUGHT;

    public static List<SkinInfo> GetPremiumSkinsReward() => [.. Sets.Keys.Where(set => set != Thanks).SelectMany(ItemsOf)];
    public static List<CaseInfo> GetPremiumCasesListReward() => [.. Data.Cases.Select(key => new Gift(Case: key).Reward("").CaseInfo!)];

    internal static void AccruePremiumReward()
    {
        Note(Sets[Thanks]);
        CheckIAPs();
        CurrencyWallet.EarnCurrency("iap", (long)premiumCurrencyReward + SaveManager.PIGGY_BANK_VALUE, true);
        HandleCloudSaveLoadedState();
    }

    /// <summary>Owners of the pass get what was added to it since, each part once.</summary>
    public static void CheckIAPs()
    {
        CheckGiftPromocodeState();
        if (!SaveManager.IS_PREMIUM_BOUGHT) return;
        // Older saves remember the first three sets apart.
        Remember(SaveManager.IS_LAVA_SET_COLLECTED, "lava");
        Remember(SaveManager.IS_GRADIENT_SET_COLLECTED, "gradient");
        Remember(SaveManager.IS_SPACE_SET_COLLECTED, "space");
        var missing = Sets.Where(set => Note(set.Value)).SelectMany(set => ItemsOf(set.Key)).ToLookup(i => i.SkinItemType);
        foreach (var items in missing) Inventory.Of(items.Key).AddMultipleSkins([.. items]);
        if (Note(Cases)) foreach (var one in GetPremiumCasesListReward()) CaseInventory.AddCaseToInventory(one);
        if (!SaveManager.IS_ASCENTS_PREMIUM_COLLECTED)
        {
            SaveManager.IS_ASCENTS_PREMIUM_COLLECTED = true;
            AscentLevelsWallet.EarnAscentLevels("premium", premiumAscentsReward);
        }
        SaveManager.IS_LAVA_SET_COLLECTED = SaveManager.IS_GRADIENT_SET_COLLECTED = SaveManager.IS_SPACE_SET_COLLECTED = true;
    }

    internal static bool IsPackCollected(string id) => Packs.TryGetValue(id, out int pack) && SaveManager.PREMIUM_IAP_COLLECTED.Contains(pack);

    /// <summary>Coins, likes and cases; packs of cases come once.</summary>
    internal static void CollectPack(Purchaser.Product product)
    {
        if (Packs.TryGetValue(product.Id, out int pack) && !Note(pack)) return;
        CurrencyWallet.EarnCurrency("iap", product.Coins, true);
        if (product.Likes > 0) LikesWallet.Earn("iap", product.Likes, true);
        foreach (var gift in product.Cases ?? []) CaseInventory.AddMultipleCasesToInventory(gift.Reward("").CaseInfo, gift.Count);
        if (Packs.ContainsKey(product.Id)) HandleCloudSaveLoadedState();
    }

    /// <summary>The player may send somebody a pass by a code, once.</summary>
    public static bool CanGiveVip => RemoteConfigController.VipGiftsEnabled && SaveManager.PROMOTIONAL_CODES_VIP_GIFT_COUNT > 0;

    public static void GiveVip()
    {
        Note(GivenAway);
        CheckGiftPromocodeState();
    }

    /// <summary>Every owner has a pass to give away, unless his own came that way, or he has only just begun to play.</summary>
    public static void CheckGiftPromocodeState()
    {
        if (SaveManager.IS_PREMIUM_BOUGHT && VipGotWithPromocodes()) Note(GivenAway);
        bool mayGive = SaveManager.IS_PREMIUM_BOUGHT && SaveManager.COMPLETED_LEVELS.Count > 1 && !SaveManager.PREMIUM_IAP_COLLECTED.Contains(GivenAway);
        SaveManager.PROMOTIONAL_CODES_VIP_GIFT_COUNT = mayGive ? 1 : -1;
    }

    public static bool VipGotWithPromocodes() =>
        SaveManager.COLLECTED_PROMOTIONAL_CODES.Exists(code => PromotionalCodeGenerator.Check(code) == PromotionalCodeRewardType.Vip);

    /// <summary>Who buys before he has played is like somebody who has just taken over a save: his gifts have to wait.</summary>
    static void HandleCloudSaveLoadedState() { if (SaveManager.COMPLETED_LEVELS.Count <= 1) SaveManager.LAST_CLOUD_SAVE_TIME = Clock.Utc; }

    static IEnumerable<SkinInfo> ItemsOf(string set) => Data.Sets[set].Select(key => new Gift(Item: key).Reward("").Skin!);

    static void Remember(bool wasGiven, string set) { if (wasGiven) Note(Sets[set]); }

    /// <summary>Remembers that it was given. True the first time.</summary>
    static bool Note(int number)
    {
        if (SaveManager.PREMIUM_IAP_COLLECTED.Contains(number)) return false;
        SaveManager.PREMIUM_IAP_COLLECTED.Add(number);
        return true;
    }
}
