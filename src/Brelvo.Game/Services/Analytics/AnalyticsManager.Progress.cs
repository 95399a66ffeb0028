/*
 * Subscribes to events of earning, spending, small games, adverts, consent and multiplayer, and
 * queues a named analytics event for them. ListenToGame calls ListenToProgress and
 * ListenToServices once its own subscriptions are made. Simple cases are written as lambdas in
 * these two; those that filter, are shared or update the properties have a method below. Frequent
 * events are thinned out before they are queued, so not each purchase or exchange is told.
 */
using Brelvo.Game.Cases;
using Brelvo.Game.Hub;
using Brelvo.Game.Hub.Quests;
using Brelvo.Game.Hud.Pause;
using Brelvo.Game.Items;
using Brelvo.Game.MiniGames.Clicker;
using Brelvo.Game.Multiplayer;
using Brelvo.Game.Multiplayer.Ways;
using Brelvo.Game.Rewards;
using Brelvo.Game.Rewards.Adverts;
using Brelvo.Game.Rewards.Codes;
using Brelvo.Game.Rewards.Store;
using Brelvo.Game.Services.Achievements;
using Brelvo.Game.Services.Adverts;

namespace Brelvo.Game.Services.Analytics;

/// <summary>What is told of earning, buying, small games, adverts, services and races.</summary>
public sealed partial class AnalyticsManager
{
    const int ClickerStep = 10, LastClickerStep = 250, ExchangeStep = 1000;

    void ListenToProgress()
    {
        this.Overhear(CurrencyWallet.OnSpendCurrency, LogSpendVirtualCurrency);
        // Only the reason makes the name; the second value is dropped, here and for spending.
        this.Overhear(LikesWallet.OnEarn, (reason, _) => QueueEvent($"likes_earn_{Normalize(reason)}"));
        this.Overhear(LikesWallet.OnSpend, (item, _) => QueueEvent($"likes_spend_{Normalize(item)}"));
        this.Overhear(InventoryKnives.OnDropItem, LogGetItem);
        this.Overhear(InventoryHands.OnDropItem, LogGetItem);
        // A drop of several items is told item by item, so three items give three "got_" events.
        this.Overhear(MenuEventsManager.OnDropItems, items => items.ForEach(LogGetItem));
        this.Overhear(MenuEventsManager.OnItemSold, () => QueueEvent("item_sold"));
        this.Overhear(MenuEventsManager.OnDailyRewardClaimed, day => Heavy(Number($"day_{day}_reward_claimed")));
        this.Overhear(PromotionalCodeWindow.OnCollectedPromoCode, () => LogPromoCode("collected"));
        this.Overhear(GiftPromotionalCodeCreatorWindow.OnCreatedGiftPromoCode, () => LogPromoCode("created"));
        this.Overhear(Polygon.OnBoughtUpgrade, _ => QueueEvent("buy_polygon_upgrade"));
        this.Overhear(QuestManager.OnCompleteAndWrote, quest => QueueEvent(Number($"completed_quest_{quest}")));
        this.Overhear(QuestManager.OnNextPersistentStepAndWrote, (quest, step) => QueueEvent(Number($"quest_{quest}_step_{step}")));

        this.Overhear(MenuEventsManager.OnUpgradeInClicker, LogBuyUpgradeInClicker);
        this.Overhear(MenuEventsManager.OnUpgradeInAscent, (upgrade, level) => QueueEvent(Number($"ascent_{Normalize(upgrade)}_{level}")));
        this.Overhear(MenuEventsManager.OnAscent, () => Heavy("ascent"));
        this.Overhear(MenuEventsManager.OnExchange, LogExchangeCouponsToCurrency);
        this.Overhear(MenuEventsManager.OnStartStonks, () => QueueEvent("stonks_start"));
        // A factor of exactly 1 counts as a win: 1 gives stonks_stop_win, .99 gives
        // stonks_stop_lose.
        this.Overhear(MenuEventsManager.OnStopStonks, factor => QueueEvent(factor >= 1 ? "stonks_stop_win" : "stonks_stop_lose"));
    }

    void ListenToServices()
    {
        // These are the same events that make RewardedAdsController show an advert, so what is
        // told is that the player asked for one, not that he watched it or was paid. Offers
        // missing here, such as the one for lives, get no ads_reward_ event from this loop.
        foreach (var (asked, reward) in ((GameEvent, string)[])
        [
            (CaseStore.OnBuyForAdsCase, "free_case"), (ShopOffersWindow.OnGetRewardForAds, "shop_reward"), (WinRewardsHandler.OnGetAdsReward, "level_complete"),
            (GamePause.OnSkipStageWithAds, "skip_stage"), (ClickerViewAds.OnGetRewardForAds, "clicker_reward"),
        ])
            this.Overhear(asked, () => QueueEvent($"ads_reward_{reward}"));
        this.Overhear(AdsReward.OnShowRewardedWindow, () => Heavy("open_reward_interstitial"));
        this.Overhear(AdsReward.OnRewarded, () => Heavy("rewarded_interstitial"));
        this.Overhear(PremiumPass.OnPremiumWindowActivate, () => Heavy("open_premium_window"));

        this.Overhear(GDPRConsentView.OnConsentDialogClosed, LogGDPRDialogConsented);
        // Raised right after OnConsentDialogClosed, with the answer already saved. A first yes
        // therefore gives "GDPR_consented" and then "first_GDPR_consented".
        this.Overhear(GDPRConsentView.OnConsentDialogFirstClosed, () => QueueEvent($"first_{Consent}"));
        this.Overhear(AchievementsController.OnUnlockAchievement, key => Heavy("unlock_achievement", new AnalyticsParameter("achievement_id", key)));
        this.Overhear(SocialButton.OnSocialButtonClick, name => Heavy($"social_button_click_{Normalize(name)}"));
        this.Overhear(
            ShareController.OnShared,
            () => Heavy("share", new AnalyticsParameter("content", "game"), new AnalyticsParameter("content_type", "keys_reward")));

        this.Overhear(MultiplayerController.OnStartedShared, () => QueueEvent("start_multiplayer"));
        this.Overhear(MultiplayerEventsManager.OnCompleteMultiplayerLevel, () => QueueEvent("complete_multiplayer"));
        this.Overhear(MultiplayerEventsManager.OnSubmitChatMessage, _ => QueueEvent("submit_chat_message")); // not what he wrote
        this.Overhear(MultiplayerFastGameSearch.OnStartQuickGameSearch, () => QueueEvent("start_quick_game_search"));
        this.Overhear(MultiplayerFastGameSearch.OnFoundQuickGame, () => QueueEvent("found_quick_game"));
        this.Overhear(MultiplayerFastGameSearch.OnFailedQuickGameSearch, () => QueueEvent("failed_quick_game_search"));
    }

    void LogSpendVirtualCurrency(string item, long amount)
    {
        // Bets are left out by their item name, wherever "stonks_bet" stands in it; the comparison
        // is ordinal, so case matters. Rounds are still told by stonks_start and the two
        // stonks_stop events.
        if (!item.Contains("stonks_bet", StringComparison.Ordinal)) QueueEvent($"spend_currency_{Normalize(item)}");
    }

    /// <summary>
    /// Serves single drops of knives and hands as well as the items of a list. It takes the English
    /// name, so the event doesn't depend on the language the player sees.
    /// </summary>
    void LogGetItem(SkinInfo item) => Heavy($"got_{Normalize(item.EnglishName)}");

    /// <summary>
    /// Called with "collected" or "created", which gives promocode_collected or promocode_created.
    /// The code itself is not sent.
    /// </summary>
    void LogPromoCode(string what)
    {
        Heavy($"promocode_{what}");
        UpdateProperties();
    }

    void LogBuyUpgradeInClicker(string upgrade, int level)
    {
        // The first level is told, then every tenth up to and including 250: 1, 10, 20 and 250
        // pass, while 15 and 260 don't. As && binds before ||, the upper limit belongs to the tens
        // alone.
        if (level == 1 || level % ClickerStep == 0 && level <= LastClickerStep) Heavy(Number($"clicker_{Normalize(upgrade)}_{level}"));
    }

    /// <summary>
    /// Told only for whole thousands: 3000 gives an event, 1500 none. The test looks at the amount
    /// of this one exchange and adds nothing up.
    /// </summary>
    void LogExchangeCouponsToCurrency(int amount) { if (amount % ExchangeStep == 0) QueueEvent(Number($"exchange_coupons_to_currency_{amount}")); }

    /// <summary>
    /// Read from the save at each use, so it has to be asked after the answer is stored, as
    /// GDPRConsentView.Answer does.
    /// </summary>
    static string Consent => SaveSettingsValues.IS_CONSENTED ? "GDPR_consented" : "GDPR_not_consented";

    /// <summary>
    /// Runs for every answer, also when the player changes it later; the event for the first one is
    /// queued apart.
    /// </summary>
    void LogGDPRDialogConsented()
    {
        QueueEvent(Consent);
        UpdateProperties();
    }
}
