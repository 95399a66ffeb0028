using Brelvo.Game.Items;
using Brelvo.Game.Items.Widgets;
using Brelvo.Game.Level;
using Brelvo.Game.Level.Goals;
using Brelvo.Game.Menu.Pages;
using Brelvo.Game.Menu.Selection;
using Brelvo.Game.Rewards.Adverts;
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
        // It takes the place of the ordinary card.
        var levels = pages.Children.OfType<LevelsPage>().First();
        Slow.Add("endless");
        All["endless"] = () =>
        {
            pages.Open(levels.Name);
            var card = new EndlessCard(null, [1, 11, 21, 31], _ => { }, Nothing) { Width = Theme.Page.Columns(5), Place = Anchor.TopRight, AlignY = Align.Stretch };
            var today = new[] { 10, 20, 30, 40 }.Select((stage, i) =>
            {
                var cell = i == 2 ? RewardCell.Of("crate", GameTheme.Of(SkinItemRarity.Rare).Bright, "X1") : RewardCell.Of(CurrencyType.SurfCoin, 1500 * (i + 1));
                (cell.Condition, cell.State, cell.IsSmall, cell.MinHeight) = ($"{stage}", i == 0 ? RewardState.Taken : RewardState.OutOfReach, true, 56);
                return cell;
            });
            card.Show(Ru ? "Дальний берег" : "The Far Shore", 19, 12360, 3, 150, Ru ? "Старт 22 м/с, до 64" : "From 22 m/s, up to 64", today);
            Show(new Layer { Place = Anchor.Fill, Children = { new Layer { Place = Anchor.Fill, AlignX = Align.Center, Width = Theme.Page.Columns(12), Margin = new(0, SectionsPage.Top, 0, Theme.Page.Bottom), Children = { card } } } });
            Pages(card, levels);
        };
    }

    static async void Pages(EndlessCard card, LevelsPage levels)
    {
        LevelInformationView? seen = null;
        await MainThread.Until(() => (seen = Below(levels).OfType<LevelInformationView>().FirstOrDefault(v => v.Picture != null)) != null);
        foreach (var view in Below(levels).OfType<LevelInformationView>()) view.Fade.Alpha = 0;
        card.Picture = seen!.Picture;
    }

    static IEnumerable<SceneObject> Below(SceneObject from) => from.Children.SelectMany(c => Below(c).Prepend(c));

    static void Nothing() { }
    static bool Ru => LocalizationManager.CURRENT_LANGUAGE_ID == LocalizationManager.Russian;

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
        All["patience"] = () =>
        {
            var window = MenuWindowsLoader.Open<AdsRewardView>();
            window.CreateNewReward(new Gift(Coins: 3000).Reward("now"), new Gift(Case: "drifter").Reward("next"), true);
            window.UpdateRewardsCount(1, 5);
        };
    }

    static List<RewardCell> Way(float part, int taken = 2) => [.. new[] { 10, 25, 35, 50, 75, 100 }.Select((goal, i) =>
    {
        var cell = i % 3 == 1 ? RewardCell.Of("crate", GameTheme.Of(SkinItemRarity.Mythical).Bright, "X1") : i == 5 ? RewardCell.Of("crown", GameTheme.Of(SkinItemRarity.Prime).Bright, "X1") : RewardCell.Of(i == 2 ? CurrencyType.Likes : CurrencyType.SurfCoin, i == 2 ? 50 : 10000 * (i + 1));
        cell.Goal.Text = $"{goal} %";
        cell.State = goal > part * 100 ? RewardState.OutOfReach : i < taken ? RewardState.Taken : RewardState.Ready;
        return cell;
    })];
}
