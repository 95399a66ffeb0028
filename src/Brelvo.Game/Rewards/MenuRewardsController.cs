using Brelvo.Game.Cases;
using Brelvo.Game.Items;
using Brelvo.Game.Level.Goals;
using static Brelvo.Game.Level.Goals.MenuLevelRewardInformation;

namespace Brelvo.Game.Rewards;

/// <summary>The one place where a reward becomes the player's own. The save controller hears its event and saves.</summary>
public static class MenuRewardsController
{
    const string EarnFrom = "menu_level_reward";

    /// <summary>Nothing happens for one that was taken before.</summary>
    /// <param name="viewItemWhenCollect">A new item is shown in 3D at once.</param>
    public static void TakeReward(RewardValue? rewardInfo, bool viewItemWhenCollect)
    {
        if (rewardInfo == null) throw new ArgumentException("Reward value is not defined!");
        if (rewardInfo.IsRewardCompleted()) return;
        TakenIn(rewardInfo.RewardPlacement).Add(rewardInfo.RewardId);
        Grant(rewardInfo, viewItemWhenCollect);
        MenuEventsManager.MenuLevelRewardComplete();
    }

    static List<string> TakenIn(RewardValue.RewardPlace place) => place switch
    {
        RewardValue.RewardPlace.Main => SaveManager.COMPLETED_REWARDS_MENU_LEVELS,
        RewardValue.RewardPlace.Ads => SaveManager.COMPLETED_REWARDS_ADS,
        RewardValue.RewardPlace.Repeated => SaveManager.COMPLETED_REWARDS_REPEATED,
        RewardValue.RewardPlace.MultiplayerDaily => SaveMultiplayerValues.COLLECTED_DAILY_REWARDS,
        _ => throw new ArgumentOutOfRangeException(nameof(RewardValue.RewardPlacement), place, null),
    };

    static void Grant(RewardValue reward, bool viewItem)
    {
        switch (reward.TypeReward)
        {
            case RewardType.Currency: if (reward.Currency > 0) CurrencyWallet.EarnCurrency(EarnFrom, reward.Currency, true); break;
            case RewardType.Likes: if (reward.Likes > 0) LikesWallet.Earn(EarnFrom, reward.Likes, true); break;
            case RewardType.Item:
                if (reward.Skin is not { } item) break;
                Inventory.Of(item.SkinItemType).AddNewSkin(item.ID, viewItem);
                SoundPlayer.Instance?.MetalJingle8();
                break;
            case RewardType.Case: CaseInventory.AddMultipleCasesToInventory(reward.CaseInfo, Math.Max(reward.CasesCount, 1)); break;
            case RewardType.Pattern: PlatformPatternsInventory.AddToInventory(reward.Pattern); break;
            default: Log.Error($"The reward {reward.RewardId} can't be granted: nothing keeps a {reward.TypeReward} yet."); break;
        }
    }
}
