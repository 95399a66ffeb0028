/*
 * Ties each reward event to the save that follows it: a full save for level and daily rewards,
 * only the main gameplay for completion and endless level rewards, and a forced cloud save once a
 * gift code is created.
 */
using Brelvo.Game.Rewards.Codes;
using Brelvo.Game.Rewards.Daily;
using Brelvo.Game.Rewards.Store;

namespace Brelvo.Game.Rewards;

sealed class RewardSaves : ISaveTriggers
{
    public void AddTo(SaveDataController saves)
    {
        saves.Listen(MenuEventsManager.OnMenuLevelRewardComplete, SaveManager.SaveAllDatas);
        saves.Listen(MenuEventsManager.OnCompletionRewardComplete, SaveDataController.SaveMainGameplay);
        saves.Listen(MenuEventsManager.OnDailyRewardClaimed, _ => saves.SaveAll());
        saves.Listen(EndlessLevelDailyRewardsController.OnReward, _ => SaveDataController.SaveMainGameplay());
        saves.Listen(PeriodicCurrencyReward.OnTakeDailyReward, SaveManager.SaveAllDatas);
        saves.Listen(GiftPromotionalCodeCreatorWindow.OnCreatedGiftPromoCode, saves.ForceSaveInCloud);
    }
}
