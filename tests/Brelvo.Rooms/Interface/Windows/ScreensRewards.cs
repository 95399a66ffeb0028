using Brelvo.Game.Items;
using Brelvo.Game.Items.Widgets;
using Brelvo.Game.Items.Windows;
using Brelvo.Game.Menu.Pages;
using Brelvo.Game.Menu.Selection;
using Brelvo.Game.Rewards.Daily;
using Brelvo.Game.Rewards.Statistics;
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
        var shop = new ShopSection();
        var page = new SectionsPage("Sample shop", "rewards.shop", shop);
        pages.Children.Add(page);
        Slow.UnionWith(["days", "shop", "premium", "starter"]);
        All["days"] = () => MenuWindowsLoader.Open<DailyRewardsView>();
        All["progress"] = () => MenuWindowsLoader.Open<StatisticsController>();
        All["shop"] = () => { Turn(page, 0); shop.Show(Best(3, 2), Gift(), "06:17:32", Knives(), Packs(), Balance); };
        shop.OnPremium = () => All["premium"]();
        shop.OnProduct = _ => All["purchase"]();
        WhenOpened(page, All["shop"]);
        All["premium"] = () => MenuWindowsLoader.Open<PremiumPassWindowView>();
        All["starter"] = () => MenuWindowsLoader.Open<NoDonateMenuWindowView>();
        All["purchase"] = () => Purchaser.Buy("currency_pack_2");
        All["special"] = () => MenuWindowsLoader.Open<SpecialOffersWindowView>();
        All["patience"] = () =>
        {
            var (now, next) = (RewardCell.Of(CurrencyType.SurfCoin, 10000), RewardCell.Of("crate", GameTheme.Of(SkinItemRarity.Rare).Bright, "X1"));
            (now.State, next.Condition) = (RewardState.Ready, "");
            Show(OfferWindows.AfterAdvert(now, next, 1, 3, Nothing));
        };
    }

    static string Test => Ru ? "Тест" : "Test price";
    static double Balance(CurrencyType currency) => currency == CurrencyType.Likes ? 1284 : 128460;
    static List<SkinInfo> Best(int count, int from) => [.. Samples.Knives.Skip(from).Take(count).Select(k => k.Item)];

    static List<RewardCell> Way(float part, int taken = 2) => [.. new[] { 10, 25, 35, 50, 75, 100 }.Select((goal, i) =>
    {
        var cell = i % 3 == 1 ? RewardCell.Of("crate", GameTheme.Of(SkinItemRarity.Mythical).Bright, "X1") : i == 5 ? RewardCell.Of("crown", GameTheme.Of(SkinItemRarity.Prime).Bright, "X1") : RewardCell.Of(i == 2 ? CurrencyType.Likes : CurrencyType.SurfCoin, i == 2 ? 50 : 10000 * (i + 1));
        cell.Goal.Text = $"{goal} %";
        cell.State = goal > part * 100 ? RewardState.OutOfReach : i < taken ? RewardState.Taken : RewardState.Ready;
        return cell;
    })];

    static Label Say(string text) => new() { Text = text, Style = Theme.Type.Label };
    static Product[] Gift() =>
    [
        new("gift", Theme.Accent.Bright, Ru ? "Подарок дня" : "Gift of the day", Ru ? "5 000 монет" : "5,000 coins", new Label("rewards.take") { Style = Theme.Type.Label }, IsReady: true),
        new("advert", Theme.Text.Secondary, Ru ? "50 000 монет" : "50,000 coins", Ru ? "За рекламу" : "For an advert", new Label("shop.watch") { Style = Theme.Type.Label }, Wait: "02:14"),
        new("bag", Theme.Text.Secondary, Ru ? "Стартовый набор" : "Starter kit", Ru ? "Один раз" : "Once a player", Say(Test)),
    ];

    static ShowcaseItem[] Knives() =>
    [
        new(Samples.Knives[5].Item, CurrencyType.Likes, 420), new(Samples.Knives[3].Item, CurrencyType.SurfCoin, 2400000), new(Samples.Knives[12].Item, CurrencyType.SurfCoin, 96000),
        new(Samples.Knives[18].Item, CurrencyType.SurfCoin, 41000, true), new(Samples.Knives[30].Item, CurrencyType.SurfCoin, 12500), new(Samples.Knives[50].Item, CurrencyType.SurfCoin, 6400),
    ];

    static Product[] Packs()
    {
        Product Coins(string amount) => new("coin", GameTheme.Of(CurrencyType.SurfCoin).Tone, amount, Ru ? "монет" : "coins", Say(Test));
        return [Coins("750,000"), Coins("1,500,000"), Coins("4,500,000"), Coins("10,000,000"), new("advert", Theme.Text.Secondary, Ru ? "Без рекламы" : "No adverts", Ru ? "Навсегда" : "For good", Say(Test)),
            new("flask", GameTheme.Of(SkinItemRarity.Prime).Bright, Ru ? "Исследование «Алмаз»" : "Diamond research", Ru ? "Сразу уровень 3" : "Level 3 at once", Say(Test))];
    }
}
