/*
 * Makes the menu's page objects, which MenuScene.Build puts into its window manager: those with
 * tabs come after the home page, the others at the very end, behind levels and settings. Build
 * lists the tabbed pages and leaves the making of each to Page, which answers null when there are
 * no sections. BuildOthers returns a plain list without that filter. Each call makes new pages,
 * sections and controllers, so a caller must keep the result rather than call again to find a
 * page.
 */
using Brelvo.Game.Cases.Windows;
using Brelvo.Game.Hub.Shop;
using Brelvo.Game.Items;
using Brelvo.Game.Items.Crafting;
using Brelvo.Game.Items.Windows;
using Brelvo.Game.Menu.Pages;
using Brelvo.Game.MiniGames.Album;
using Brelvo.Game.MiniGames.Betting;
using Brelvo.Game.MiniGames.Clicker;
using Brelvo.Game.MiniGames.Deposits;
using Brelvo.Game.MiniGames.Exchange;
using Brelvo.Game.MiniGames.Laboratory;
using Brelvo.Game.MiniGames.Selling;
using Brelvo.Game.MiniGames.Windows;
using Brelvo.Game.Multiplayer.Lobby;
using Brelvo.Game.Multiplayer.Ways;
using Brelvo.Game.Multiplayer.Windows;
using Brelvo.Game.Rewards.Daily;
using Brelvo.Game.Rewards.Statistics;
using Brelvo.Game.Rewards.Store;
using Brelvo.Game.Rewards.Windows;
using Brelvo.Game.Services.Achievements;

namespace Brelvo.Game.Setup;

/// <summary>
/// The pages of the menu in the order of their tabs, each with its sections. A feature adds its sections at their place:
/// <c>new ExchangeSection { Components = { new ExchangeController() } }</c>. A page without any has no tab yet.
/// </summary>
static class MenuPages
{
    /// <summary>
    /// The order of this array is the order of the pages. It is filled as soon as Build is called;
    /// only OfType runs later, while the result is walked, and it drops the nulls from Page. So
    /// walking one result twice gives the same page objects, and a page without sections leaves no
    /// gap between its neighbours.
    /// </summary>
    public static IEnumerable<MenuPage> Build() => new[]
    {
        Page("Equipment swipe menu", "menu.equipment",
        [
            new InventorySection("equipment.knives") { Components = { new InventoryUI(InventoryKnives.Instance) } },
            new InventorySection("equipment.hands") { Components = { new InventoryUI(InventoryHands.Instance) } },
            new PlatformPatternsInventoryView(),
            new CraftSection { Components = { new CraftInventory() } },
        ]),
        Page("Shop swipe menu", "menu.cases",
        [
            new CaseShopSection(), new CaseInventoryView(),
        ]),
        Page("Hub", "menu.hub",
        [
            new PolygonShopSkyboxes(), new PolygonShopMusic(), new PolygonShopColors(), new PolygonShopStashes(), new PolygonShopSeasons(),
        ]),
        Page("Canvas Mini games", "menu.games",
        [
            new ClickerSection { Components = { new MiniGameClickerController() } },
            new BettingSection { Components = { new StonksInitializer() } },
            new SellSection { Components = { new SellItemsController() } },
            new DepositsSection { Components = { new DepositsController() } },
            new ExchangeSection { Components = { new ExchangeController() } },
            new AlbumSection { Components = { new ItemCollectorController() } },
            new LaboratorySection { Components = { new LaboratoryController() } },
        ]),
        Page("Rewards", "menu.rewards",
        [
            new DaysSection { Components = { new DailyRewardsView(), new ActivityRewardsWindow() } },
            new ProgressSection { Components = { new StatisticsController() } },
            new ShopSection { Components = { new Shop() } },
        ]),
    }.OfType<MenuPage>();

    /// <summary>Pages without a tab, which others open.</summary>
    public static IEnumerable<Page> BuildOthers() =>
    [
        new ViewerPage(), new ViewPattern3D(), new CaseUI(), new BoardsPage(), new AchievementsPage(),
        new RacesPage { Components = { new MultiplayerStartScreen(), new MultiplayerFastGameSearch() } }, new LobbyPage { Components = { new LobbyUI() } },
    ];

    /// <summary>
    /// Null stands for "no tab" and relies on the filter at the end of Build. With sections, the
    /// first text goes in as the panel and the second as the tab, as in "Hub" and "menu.hub".
    /// </summary>
    static SectionsPage? Page(string panel, string tab, PageSection[] sections) => sections.Length > 0 ? new(panel, tab, sections) : null;
}
