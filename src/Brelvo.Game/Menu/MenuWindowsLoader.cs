using Brelvo.Game.Menu.Windows;

namespace Brelvo.Game.Menu;

/// <summary>Makes each of the menu's windows when it is first asked for, and hands out the same one from then on.</summary>
public sealed class MenuWindowsLoader : MonoSingleton<MenuWindowsLoader>
{
    /// <summary>Where windows hang that have no place of their own.</summary>
    public required SceneObject _menuCanvas;

    readonly LocalAssetLoader _localAssetLoader = new();
    ExitWindowView? _exitWindowView;

    public int LoadedWindowsCount() => _localAssetLoader.LoadedObjectsCount;

    public bool IsExitWindowLoaded() => _exitWindowView is { IsDestroyed: false };
    public bool IsExitWindowActive() => IsExitWindowLoaded() && _exitWindowView!.IsActivated();

    public async Task LoadExitWindowView() => (_exitWindowView = await Load<ExitWindowView>("Menu/Exit window")).Activate();

    /// <summary>It says itself, each time, that it opens.</summary>
    public Task<LeaderboardWindowView> LoadLeaderboardWindow() => Load<LeaderboardWindowView>("Menu/Leaderboard window", isSilent: true);

    Task<T> Load<T>(string address, bool isSilent = false) where T : Component =>
        _localAssetLoader.LoadOnce<T>(address, _menuCanvas, isSilent ? null : () => SoundPlayer.Instance?.PlayBtOpenWindow()).WaitAsync(Life.Token);
}
