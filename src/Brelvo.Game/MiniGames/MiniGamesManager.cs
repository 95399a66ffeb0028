using Brelvo.Game.Items;
using Brelvo.Game.MiniGames.Album;
using Brelvo.Game.MiniGames.Clicker;
using Brelvo.Game.MiniGames.Deposits;
using Brelvo.Game.MiniGames.Selling;
using Brelvo.Game.MiniGames.Windows;

namespace Brelvo.Game.MiniGames;

/// <summary>Starts the small games with the menu, and brings others to them.</summary>
public sealed class MiniGamesManager : Component
{
    public void Initialize()
    {
        // Whoever has coupons may gain levels on any page, and the album tells at once what waits for it.
        if (SaveManager.COUPONS_ALL_TIME > 0) MenuWindowsLoader.Load<MiniGameClickerController>();
        MenuWindowsLoader.Load<ItemCollectorController>();
        ClickerIdleIncomeBackground.InstanceOrNone?.Initialize();
    }

    protected override void OnEnable()
    {
        Listen(MenuEventsManager.OnOpenSellWindowWithItem, OpenSellMiniGameWithItem);
        Listen(MenuEventsManager.OnOpenItemCollectorGame, collection =>
        {
            var album = MenuWindowsLoader.Open<ItemCollectorController>();
            if (collection is { } page) album.Turn(page);
        });
        Listen(MenuEventsManager.OnOpenPlayerBuffsWindow, () => MenuWindowsLoader.Open<PlayerBuffsWindow>());
    }

    static void OpenSellMiniGameWithItem(SkinInfo item) => MenuWindowsLoader.Open<SellItemsController>().ForcePutItem(item);

    // In a level the time of play is counted already.
    protected override void OnUpdate()
    {
        DepositsData.Pass(Clock.Delta);
        int ready = DepositsData.All.Slots.Count(d => d.State == DepositState.Completed);
        MenuNews.Set("games.deposits", ready > 0 ? ready : -1);
    }
}
