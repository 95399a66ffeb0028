using Brelvo.Game.Menu.Windows;

namespace Brelvo.Game.Menu;

/// <summary>Makes each of the menu's windows when it is first asked for, and hands out the same one from then on.</summary>
public sealed class MenuWindowsLoader : MonoSingleton<MenuWindowsLoader>
{
    /// <summary>Where windows hang that have no place of their own.</summary>
    public required SceneObject _menuCanvas;

    readonly LocalAssetLoader _localAssetLoader = new();
    readonly List<string> _taskIDs = [];
    ExitWindowView? _exitWindowView;
    LeaderboardWindowView? _leaderboardWindowView;

    /// <summary>Whether this load was asked for before; it may still run, or have failed.</summary>
    public bool TaskIsInstantiated(string taskId) => _taskIDs.Contains(taskId);
    public int LoadedWindowsCount() => _localAssetLoader.LoadedObjectsCount;

    public bool IsExitWindowLoaded() => _exitWindowView is { IsDestroyed: false };
    public bool IsExitWindowActive() => IsExitWindowLoaded() && _exitWindowView!.IsActivated();

    public async Task LoadExitWindowView()
    {
        if (IsFirst(nameof(LoadExitWindowView))) _exitWindowView = await Make<ExitWindowView>("Menu/Exit window");
        if (IsExitWindowLoaded()) _exitWindowView!.Activate();
    }

    public async Task<LeaderboardWindowView> LoadLeaderboardWindow() =>
        _leaderboardWindowView is { IsDestroyed: false } there ? there : _leaderboardWindowView = await Make<LeaderboardWindowView>("Menu/Leaderboard window");

    bool IsFirst(string taskId)
    {
        if (TaskIsInstantiated(taskId)) return false;
        _taskIDs.Add(taskId);
        SoundPlayer.Instance?.PlayBtOpenWindow();
        return true;
    }

    Task<T> Make<T>(string address) where T : Component =>
        _localAssetLoader.LoadAssetAndInstantiate<T>(address, _menuCanvas, isStartScene: false).WaitAsync(Life.Token);
}
