using Brelvo.Game.Cases.Windows;
using Brelvo.Game.MiniGames.Clicker;
using Brelvo.Game.MiniGames.Windows;
using Brelvo.Game.Rewards.Daily;
using Brelvo.Game.Rewards.Statistics;
using Brelvo.Game.Rewards.Windows;

namespace Brelvo.Game.Setup;

/// <summary>
/// The pages of the menu in the order of their tabs, each with its sections. A feature adds its sections at their place:
/// <c>new ExchangeSection { Components = { new ExchangeController() } }</c>. A page without any has no tab yet.
/// </summary>
static class MenuPages
{
    public static IEnumerable<MenuPage> Build() => new[]
    {
        Page("Equipment swipe menu", "menu.equipment",
        [
            // knives, hands
            new PlatformPatternsInventoryView(),
            // crafting
        ]),
        Page("Shop swipe menu", "menu.cases",
        [
            new CaseShopSection(), new CaseInventoryView(),
        ]),
        Page("Hub", "menu.hub",
        [
            // skies, music, colours, stashes, seasons
        ]),
        Page("Canvas Mini games", "menu.games",
        [
            // betting, selling, deposits, exchange, album, laboratory
            new ClickerSection { Components = { new MiniGameClickerController() } },
        ]),
        Page("Rewards", "menu.rewards",
        [
            new DaysSection { Components = { new DailyRewardsView(), new ActivityRewardsWindow() } },
            new ProgressSection { Components = { new StatisticsController() } },
        ]),
    }.OfType<MenuPage>();

    /// <summary>Pages without a tab, which others open.</summary>
    public static IEnumerable<Page> BuildOthers() =>
    [
        // an item
        new ViewPattern3D(), new CaseUI(),
    ];

    static SectionsPage? Page(string panel, string tab, PageSection[] sections) => sections.Length > 0 ? new(panel, tab, sections) : null;
}
