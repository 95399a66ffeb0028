using Brelvo.Game.Items;
using Brelvo.Game.Items.Widgets;
using Brelvo.Game.Items.Windows;
using Brelvo.Game.Menu.Pages;
using Brelvo.Game.Menu.Selection;
using Brelvo.Game.Rewards.Windows;

namespace Brelvo.Rooms.Interface.Windows;

sealed partial class Screens
{
    static readonly (CurrencyType, double)[] Gifts =
    [
        (CurrencyType.SurfCoin, 2000), (CurrencyType.SurfCoin, 4000), (CurrencyType.Likes, 13), (CurrencyType.SurfCoin, 8000), (CurrencyType.SurfCoin, 10000), (CurrencyType.Likes, 16),
    ];

    void BuildHome()
    {
        var home = pages.Children.OfType<HomePage>().First();
        All["home"] = () =>
        {
            pages.Open("Settings"); // it was open before the other panels came
            pages.Open(HomePage.Panel);
            home.Account.SetActive(true);
            home.Today.SetActive(true);
            home.Account.Show("Mara", "menu.kept_here",
            [
                ("trophy", "menu.best_runs", "", Nothing), ("medal", "menu.achievements", "23 / 100", Nothing), ("chart", "rewards.progress", "38 %", Nothing),
                ("cloud", "menu.cloud", "", Nothing), ("crown", "menu.premium", "", Nothing), ("advert", "menu.no_adverts", "", Nothing), ("star", "menu.rate", "", Nothing),
            ]);
            home.Today.Show(
            [
                new("calendar", Text("home.sample_day"), Text("home.sample_ready"), null, true, Nothing), new("crate", Text("home.sample_case"), Text("home.sample_in"), .6f, false, Nothing),
                new("quest", Text("home.sample_quest"), Text("home.sample_step"), .4f, false, Nothing), new("gift", Text("home.sample_play"), Text("home.sample_played"), .75f, false, Nothing),
            ]);
            MenuNews.Set("Equipment swipe menu", 2);
            MenuNews.Set("Rewards", 0);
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
    static string Text(string key) => Ru ? SampleTexts[key].Ru : SampleTexts[key].En;
    static bool Ru => LocalizationManager.CURRENT_LANGUAGE_ID == LocalizationManager.Russian;

    // What the game will put together itself.
    static readonly Dictionary<string, (string En, string Ru)> SampleTexts = new()
    {
        ["home.sample_day"] = ("Day 12", "День 12"), ["home.sample_ready"] = ("Your gift is ready", "Подарок готов"), ["home.sample_case"] = ("Free case", "Бесплатный кейс"), ["home.sample_in"] = ("In 00:24:10", "Через 00:24:10"),
        ["home.sample_quest"] = ("Light the tower", "Зажечь башню"), ["home.sample_step"] = ("Lenses 2 of 5", "Линзы: 2 из 5"), ["home.sample_play"] = ("Play 15 minutes", "Играть 15 минут"), ["home.sample_played"] = ("11:20 played today", "Сегодня сыграно 11:20"),
    };

    void BuildRewards()
    {
        BuildEndless();
        var (days, progress, shop) = (new DaysSection(), new ProgressSection(), new ShopSection());
        var page = new SectionsPage("Rewards", "menu.rewards", days, progress, shop);
        pages.Children.Add(page);
        Slow.UnionWith(["days", "shop", "premium", "starter"]);
        All["days"] = () => { Turn(page, 0); days.Show(Days(12), 12, Big("coin", $"+{Gifts[0].Item2 * 3:N0}"), "05:12:40", [Track("rewards.time", "11:20", .52f, ["5:00", "15:00", "30:00"], 1), Track("rewards.adverts", "1 / 5", .2f, ["1", "3", "5"], 0, 0)]); };
        All["progress"] = () => { Turn(page, 1); progress.Show(Parts(), .384f, Figures); };
        All["shop"] = () => { Turn(page, 2); shop.Show(Best(3, 2), Gift(), "06:17:32", Knives(), Packs(), Balance); };
        shop.OnPremium = () => All["premium"]();
        shop.OnProduct = p => Show(OfferWindows.Confirm(p.Name, Close));
        WhenOpened(page, () => { All["shop"](); All["progress"](); All["days"](); });
        All["premium"] = () => Show(OfferWindows.Premium(Best(12, 2), 5e6, 250, 18600, Test, Nothing));
        All["starter"] = () => Show(OfferWindows.Starter(Best(4, 30), 5e6, "23:10:45", Test, Nothing));
        All["purchase"] = () => Show(OfferWindows.Confirm(Ru ? "1 500 000 монет" : "1,500,000 coins", Nothing));
        All["special"] = () => Show(OfferWindows.Special(
        [
            new("advert", "shop.advert", CurrencyType.SurfCoin, 50000, "shop.watch", false, "02:14"), new("share", "shop.share", CurrencyType.SurfCoin, 50000, "shop.do_share"),
            new("play", "shop.video", CurrencyType.SurfCoin, 50000, "shop.open"), new("globe", "shop.news", CurrencyType.SurfCoin, 50000, "shop.open", true), new("chat", "shop.chat", CurrencyType.Likes, 250, "shop.open"),
        ], _ => { }));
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

    static Row Big(string icon, string amount) => new() { Gap = Theme.Space.X3, Children = { new Icon(icon) { Width = 40, Height = 40, Tone = GameTheme.Of(CurrencyType.SurfCoin).Tone }, new Label { Text = amount, Style = Theme.Type.NumeralLarge } } };

    static List<RewardCell> Days(int today) => [.. Enumerable.Range(1, 30).Select(day =>
    {
        var cell = day % 7 == 0 ? RewardCell.Of(SampleCase.All.First(c => c.Info.CaseRarity == (SkinItemRarity)(2 + day / 7)).View().Picture!, "X1")
            : day == 30 ? new RewardCell { What = { Samples.Knives[3].Item.Cell(ItemFormat.Small), new Column { Margin = new(Theme.Space.X3, 0), Children = { new Label { Text = Samples.Knives[3].Item.ItemName, Style = Theme.Type.LeadStrong }, Samples.Knives[3].Item.RarityName() } } } }
            : RewardCell.Of(Gifts[day % Gifts.Length].Item1, Gifts[day % Gifts.Length].Item2 * (1 + day / 6));
        cell.Rarity = day == 30 ? SkinItemRarity.ExceedinglyRare : day % 7 == 0 ? (SkinItemRarity)(2 + day / 7) : null;
        cell.Goal.Text = $"{day}";
        (cell.ComesByItself, cell.Call) = (true, "rewards.today");
        cell.State = day < today ? RewardState.Taken : day == today ? RewardState.Ready : RewardState.OutOfReach;
        return cell;
    })];

    static ActivityTrack Track(string name, string value, float part, string[] goals, int taken, int ready = -1) => new(name, value, part, goals.Select((goal, i) =>
    {
        var cell = i == 1 ? RewardCell.Of("crate", GameTheme.Of(SkinItemRarity.Uncommon).Bright, "X1") : RewardCell.Of(CurrencyType.SurfCoin, 5000 * (i + 1));
        (cell.Condition, cell.State) = (goal, i < taken ? RewardState.Taken : i == ready ? RewardState.Ready : RewardState.OutOfReach);
        return cell;
    }));

    static List<Completion> Parts() =>
    [
        new("flag", "progress.levels", 12, 31, Way(12 / 31f)), new("medal", "progress.goals", 74, 262, Way(74 / 262f)), new("knife", "progress.items", 127, 335, Way(127 / 335f, 1)), new("album", "progress.collections", 3, 18, Way(3 / 18f)),
        new("flask", "progress.research", 9, 54, Way(9 / 54f)), new("hub", "progress.hub", 14, 38, Way(14 / 38f)), new("quest", "progress.quests", 5, 5, Way(1, 6)), new("trophy", "progress.challenges", 2, 9, Way(2 / 9f)),
    ];

    static List<RewardCell> Way(float part, int taken = 2) => [.. new[] { 10, 25, 35, 50, 75, 100 }.Select((goal, i) =>
    {
        var cell = i % 3 == 1 ? RewardCell.Of("crate", GameTheme.Of(SkinItemRarity.Mythical).Bright, "X1") : i == 5 ? RewardCell.Of("crown", GameTheme.Of(SkinItemRarity.Prime).Bright, "X1") : RewardCell.Of(i == 2 ? CurrencyType.Likes : CurrencyType.SurfCoin, i == 2 ? 50 : 10000 * (i + 1));
        cell.Goal.Text = $"{goal} %";
        cell.State = goal > part * 100 ? RewardState.OutOfReach : i < taken ? RewardState.Taken : RewardState.Ready;
        return cell;
    })];

    static readonly (string, string, string)[] Figures =
    [
        ("clock", "figures.time", "14:32:08"), ("jump", "figures.air", "06:11:52"), ("speed", "figures.distance", "1,284,310"), ("return", "figures.losses", "962"),
        ("flag", "figures.stages", "1,284"), ("medal", "figures.level", "00:58.412"), ("portal", "figures.stage", "00:07.930"), ("crate", "figures.cases", "137"),
        ("bag", "figures.owned", "304"), ("album", "figures.unlocked", "127 / 335"), ("knife", "figures.got", "611"), ("craft", "figures.crafted", "22"),
        ("coin", "figures.coins", "4.82 M"), ("like", "figures.likes", "1,902"), ("trophy", "figures.races", "17"), ("hub", "figures.hub", "14"),
    ];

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
