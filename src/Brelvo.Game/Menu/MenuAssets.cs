/*
 * Registers the builders of the exit and leaderboard windows under the very addresses that
 * MenuWindowsLoader loads them by.
 */
using Brelvo.Game.Menu.Windows;

namespace Brelvo.Game.Menu;

sealed class MenuAssets : IAssetSource
{
    public void AddTo(AssetCatalogue catalogue)
    {
        catalogue.AddTemplate("Menu/Exit window", ExitWindowView.Build);
        catalogue.AddTemplate("Menu/Leaderboard window", LeaderboardWindowView.Build);
    }
}
