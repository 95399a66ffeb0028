using Brelvo.Game.Cases;
using Brelvo.Game.Items;
using Brelvo.Game.Level.Goals;
using Brelvo.Game.Services;

namespace Brelvo.Game.Hub;

/// <summary>What an upgrade costs: coins, likes, items, cases or nothing. Holders of the pass pay less of the first two.</summary>
public sealed record HubPrice(int Coins = 0, int Likes = 0, string[]? Items = null, string[]? Cases = null)
{
    const string SpentOn = "polygon_upgrade";

    public PriceType Type =>
        Coins > 0 ? PriceType.SurfCoin
            : Likes > 0 ? PriceType.Like
            : Items != null ? PriceType.Items
            : Cases != null ? PriceType.Cases
            : PriceType.Free;

    /// <summary>One copy of each is given up, so what is named twice is needed twice.</summary>
    public IReadOnlyList<int> ItemIds => field ??= [.. (Items ?? []).Select(key => Gift.FindItem(key)!.ID)];
    public IReadOnlyList<int> CaseIds => field ??= [.. (Cases ?? []).Select(key => CasesData.AllCases.First(c => c.Key == key).ID)];

    /// <summary>In coins or likes, as this player pays it.</summary>
    public int Value => SaveManager.IS_PREMIUM_BOUGHT ? (int)(IAPRewardsController.polygonUpgradesPriceMultiplier * (Coins + Likes)) : Coins + Likes;

    public bool CanPay() => Type switch
    {
        PriceType.SurfCoin => CurrencyWallet.IsEnoughMoney(Value),
        PriceType.Like => LikesWallet.IsEnough(Value),
        PriceType.Items => Missing(ItemIds, Owned).Count == 0,
        PriceType.Cases => Missing(CaseIds, CaseInventory.CountCasesInInventoryByID).Count == 0,
        _ => true,
    };

    /// <summary>The places in the list that the player can't serve: of two equal ones the second, when he owns one.</summary>
    public static HashSet<int> Missing(IReadOnlyList<int> asked, Func<int, int> owned) =>
        [.. Enumerable.Range(0, asked.Count).Where(i => asked.Take(i + 1).Count(id => id == asked[i]) > owned(asked[i]))];

    public static int Owned(int item) => InventoryHelper.GetSkinInfoByID(item) is { } skin ? InventoryHelper.GetNumberOfSkins(skin) : 0;

    /// <summary>Changes only what the player has; who asked for it saves when all is done.</summary>
    public void Pay()
    {
        if (Type == PriceType.SurfCoin) CurrencyWallet.SpendCurrency(SpentOn, Value);
        if (Type == PriceType.Like) LikesWallet.Spend(SpentOn, Value);
        foreach (int item in ItemIds) InventoryHelper.RemoveItemFromInventory(item);
        foreach (int found in CaseIds) CaseInventory.RemoveCase(found);
    }
}

public enum PriceType { SurfCoin, Like, Items, Cases, Free }
