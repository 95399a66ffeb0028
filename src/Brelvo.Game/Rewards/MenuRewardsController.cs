using Brelvo.Game.Cases;
using Brelvo.Game.Items;
using Brelvo.Game.Level.Goals;
using Brelvo.Game.MiniGames;
using Brelvo.Game.Rewards.Statistics;
using static Brelvo.Game.Level.Goals.MenuLevelRewardInformation;

namespace Brelvo.Game.Rewards;

/// <summary>The one place where a reward becomes the player's own. The save controller hears its events and saves.</summary>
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
        Grant(rewardInfo, EarnFrom, viewItemWhenCollect);
        MenuEventsManager.MenuLevelRewardComplete();
    }

    /// <summary>The same for what pays for having come far.</summary>
    public static void TakeReward(CompletionRewardValue? rewardInfo, bool viewItemWhenCollect)
    {
        if (rewardInfo == null) throw new ArgumentException("Reward value is not defined!");
        if (rewardInfo.IsRewardCompleted()) return;
        SaveManager.COMPLETED_REWARDS_MENU_LEVELS.Add(rewardInfo.RewardId);
        if (rewardInfo.TypeReward is RewardType.Pattern or RewardType.Recipe)
            Log.Error($"can't {rewardInfo.TypeReward.ToString().ToLowerInvariant()} in completion reward!");
        else Grant(rewardInfo, EarnFrom, viewItemWhenCollect);
        MenuEventsManager.CompletionRewardComplete();
    }

    static List<string> TakenIn(RewardValue.RewardPlace place) => place switch
    {
        RewardValue.RewardPlace.Main => SaveManager.COMPLETED_REWARDS_MENU_LEVELS,
        RewardValue.RewardPlace.Ads => SaveManager.COMPLETED_REWARDS_ADS,
        RewardValue.RewardPlace.Repeated => SaveManager.COMPLETED_REWARDS_REPEATED,
        RewardValue.RewardPlace.MultiplayerDaily => SaveMultiplayerValues.COLLECTED_DAILY_REWARDS,
        _ => throw new ArgumentOutOfRangeException(nameof(RewardValue.RewardPlacement), place, null),
    };

    /// <summary>Hands it over without asking whether it was taken. What is missing or worth nothing gives nothing.</summary>
    /// <param name="earnFrom">How reports call the source of coins and likes.</param>
    internal static void Grant(RewardValue reward, string earnFrom, bool viewItem)
    {
        switch (reward.TypeReward)
        {
            case RewardType.Currency:
                if (reward.Currency > 0) CurrencyWallet.EarnCurrency(earnFrom, reward.Currency, true);
                break;
            case RewardType.Likes:
                if (reward.Likes > 0) LikesWallet.Earn(earnFrom, reward.Likes, true);
                break;
            case RewardType.Item:
                if (reward.Skin == null || !InventoryHelper.SkinIdIsCorrect(reward.Skin.ID)) break;
                InventoryHelper.AddItemToInventory(reward.Skin.ID, viewItem);
                SoundPlayer.Instance?.MetalJingle8();
                break;
            case RewardType.Case:
                if (reward.CaseInfo == null || !CasesData.IsExistsCaseID(reward.CaseInfo.ID) || reward.CasesCount < 0) break;
                CaseInventory.AddMultipleCasesToInventory(reward.CaseInfo, Math.Max(reward.CasesCount, 1));
                break;
            case RewardType.Pattern:
                PlatformPatternsInventory.AddToInventory(reward.Pattern);
                break;
            case RewardType.Recipe:
                if (reward.RecipeArtifact == null) break;
                ArtifactsController.ReadRecipe(reward.RecipeArtifact);
                SoundPlayer.Instance?.MetalJingle8();
                break;
        }
    }
}
