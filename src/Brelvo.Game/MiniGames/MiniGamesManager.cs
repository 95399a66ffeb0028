using Brelvo.Game.MiniGames.Clicker;

namespace Brelvo.Game.MiniGames;

/// <summary>Starts the small games with the menu, and brings others to them.</summary>
public sealed class MiniGamesManager : Component
{
    public void Initialize()
    {
        // Whoever has coupons may gain levels on any page.
        if (SaveManager.COUPONS_ALL_TIME > 0) MenuWindowsLoader.Load<MiniGameClickerController>();
        ClickerIdleIncomeBackground.InstanceOrNone?.Initialize();
    }
}
