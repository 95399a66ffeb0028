using Brelvo.Game.Level;
using Brelvo.Game.Level.Goals;
using Brelvo.Game.Menu.Pages;
using Brelvo.Game.Rewards.Adverts;
using Brelvo.Game.Rewards.Codes;
using Brelvo.Game.Rewards.Daily;
using Brelvo.Game.Rewards.Statistics;
using Brelvo.Game.Rewards.Store;
using Brelvo.Game.Rewards.Windows;
using Brelvo.Game.Services;

namespace Brelvo.Rooms.Interface.Windows;

sealed partial class Screens
{
    void BuildHome()
    {
        All["home"] = () =>
        {
            pages.Open("Settings"); // it was open before the other panels came
            pages.Open(HomePage.Panel);
        };
    }

    void BuildEndless()
    {
        var levels = pages.Children.OfType<LevelsPage>().First();
        Slow.Add("endless");
        All["endless"] = () =>
        {
            SaveManager.RECORD_STAGES_COMPLETED_ENDLESS_LEVELS["Surf Endless Easy"] = 19;
            pages.Open(levels.Name);
            levels.Strip.SwipeSection("endless");
        };
    }

    static IEnumerable<SceneObject> Below(SceneObject from) => from.Children.SelectMany(c => Below(c).Prepend(c));

    void BuildRewards()
    {
        BuildEndless();
        Slow.UnionWith(["days", "shop", "premium", "starter"]);
        All["days"] = () => MenuWindowsLoader.Open<DailyRewardsView>();
        All["progress"] = () => MenuWindowsLoader.Open<StatisticsController>();
        All["shop"] = () =>
        {
            SaveManager.COMPLETED_LEVELS.AddRange([14, 5, 15, 6]);
            LevelsHandler.Instance!.MarkDataDirty();
            MenuWindowsLoader.Open<Shop>();
        };
        All["premium"] = () => MenuWindowsLoader.Open<PremiumPassWindowView>();
        All["starter"] = () => MenuWindowsLoader.Open<NoDonateMenuWindowView>();
        All["purchase"] = () => Purchaser.Buy("currency_pack_2");
        All["special"] = () => MenuWindowsLoader.Open<SpecialOffersWindowView>();
        All["codes"] = () => MenuWindowsLoader.Open<PromotionalCodeWindow>();
        All["send"] = () => MenuEventsManager.Give(PromotionalCodeRewardType.Item, CodeGifts.Items()[0].Item.ID);
        All["send-case"] = () => MenuEventsManager.Give(PromotionalCodeRewardType.Case, 5);
        All["send-likes"] = () => MenuEventsManager.Give(PromotionalCodeRewardType.Likes, 25);
        All["sent"] = () =>
        {
            foreach (var item in CodeGifts.Items().Take(4))
                SaveManager.CREATED_PROMO_CODES[PromotionalCodeGenerator.Write(new(PromotionalCodeRewardType.Item, item.Item.ID), "4711234")] = "4711234";
            MenuWindowsLoader.Open<SentCodesWindow>();
        };
        All["patience"] = () =>
        {
            var window = MenuWindowsLoader.Open<AdsRewardView>();
            window.CreateNewReward(new Gift(Coins: 3000).Reward("now"), new Gift(Case: "drifter").Reward("next"), true);
            window.UpdateRewardsCount(1, 5);
        };
    }
}
