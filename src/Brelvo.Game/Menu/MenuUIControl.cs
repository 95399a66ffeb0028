using Brelvo.Game.Level;
using Brelvo.Game.Menu.Windows;

namespace Brelvo.Game.Menu;

/// <summary>Keeps the list of the menu's windows and decides what the back button leaves: a window, a page, or the game.</summary>
public sealed class MenuUIControl : Component
{
    /// <summary>Where an item is looked at: there the back button belongs to the viewer.</summary>
    public const string KnifeView = "Knife view UI", PatternView = "Pattern view 3D";

    /// <summary>Every window that was open once, in the order of their first time.</summary>
    public static List<MenuWindow> _MenuWindows { get; private set; } = [];
    static List<SimpleWindowGameObject> _windowsList = [];

    /// <summary>The player turned to another part of the menu; small pop-ups close by it.</summary>
    public static readonly GameEvent OnUIAction = new();

    public required WindowManager _mainWindowManager;
    public required MenuWindowsLoader _menuWindowsLoader;

    public static void RegisterWindow(SimpleWindowGameObject window) { if (!_windowsList.Contains(window)) _windowsList.Add(window); }
    public static void UnregisterWindow(SimpleWindowGameObject window) => _windowsList.Remove(window);

    protected override void OnEnable()
    {
        Listen(BackButtonInputHandler.OnBackButtonClick, BackButtonHandle);
        Listen(WindowManager.OnUIAction, OnUIAction.Raise);
        Listen(MenuEventsManager.OnViewItem, _ => _mainWindowManager.Open(KnifeView));
        Listen(MenuEventsManager.OnViewPatternItem, _ => _mainWindowManager.Open(PatternView));
    }

    protected override void OnDisable() => _MenuWindows.Clear();

    public void Initialize() => _mainWindowManager.OpenFirst();

    public bool IsExitWindowDisabled() => !_menuWindowsLoader.IsExitWindowActive();

    public void BackButtonHandle()
    {
        try { Leave(); }
        catch (Exception error)
        {
            Log.Error(error.Message);
            _mainWindowManager.OpenFirst();
        }
    }

    void Leave()
    {
        if (_MenuWindows.Find(w => !w.IsDestroyed && w.IsActivated()) is { } window)
        {
            SoundPlayer.Instance?.PlayBtExitWindow();
            window.Disable();
        }
        else if (_mainWindowManager.CurrentName != KnifeView && _windowsList.Find(w => !w.IsDestroyed && w.Object.IsActive) is { } simple)
        {
            SoundPlayer.Instance?.PlayBtExitWindow();
            simple.InvokeButtonBack();
            UnregisterWindow(simple);
        }
        else if (_mainWindowManager.CurrentIndex != 0)
        {
            SoundPlayer.Instance?.PlayBtExitWindow();
            _mainWindowManager.Back();
        }
        else if (IsExitWindowDisabled()) OpenExitWindow();
    }

    /// <summary>Asks whether to leave the game.</summary>
    public void OpenExitWindow() => Run(_ => _menuWindowsLoader.LoadExitWindowView());

    /// <summary>Shows the best runs of a level.</summary>
    public void OpenLeaderboard(LevelInformation level) => Run(async _ => (await _menuWindowsLoader.LoadLeaderboardWindow()).Initialize(level));
}
