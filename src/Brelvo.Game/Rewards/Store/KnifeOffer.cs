using Brelvo.Game.Items;
using Brelvo.Game.Services;

namespace Brelvo.Game.Rewards.Store;

/// <summary>One item that hangs in the showcase, with its price. It is sold once while it hangs there.</summary>
/// <param name="Key">Names this place and time in the save.</param>
/// <param name="IsSpecific">It always hangs there, and is sold once a day.</param>
public sealed record KnifeOffer(SkinInfo Item, CurrencyType Currency, int Price, string Key, bool IsSpecific)
{
    List<string> AllBought => IsSpecific ? SaveManager.BOUGHT_KNIFE_SPECIFIC_OFFERS : SaveManager.BOUGHT_KNIFE_OFFERS;

    public bool IsBought => AllBought.Contains(Key);
    public bool IsEnough => GameWallet.IsEnough(Currency, Price);
    /// <summary>What changes through the day comes over the network.</summary>
    public bool IsReachable => IsSpecific || AuthorizationCheck.isConnectedToInternet;

    public void Buy()
    {
        if (IsBought || !IsEnough || !IsReachable) return;
        string what = $"{Item.SkinItemRarity}_{Item.EnglishName}";
        if (Currency == CurrencyType.Likes) LikesWallet.Spend(what, Price);
        else CurrencyWallet.SpendCurrency(what, Price);
        AllBought.Add(Key);
        InventoryHelper.AddItemToInventory(Item.ID, view: true);
        SaveManager.SaveAllDatas();
    }
}
