using Brelvo.Game.Cases.Windows;
using Brelvo.Game.Items.Windows;
using Brelvo.Game.Menu.Windows;

namespace Brelvo.Game.Menu;

/// <summary>Decides what the back button leaves when no window is open: a page, or the game.</summary>
public sealed class MenuUIControl : Component
{
    /// <summary>The player turned to another part of the menu; small pop-ups close by it.</summary>
    public static readonly GameEvent OnUIAction = new();

    public required WindowManager _mainWindowManager;

    protected override void OnEnable()
    {
        Listen(BackButtonInputHandler.OnBackButtonClick, BackButtonHandle);
        Listen(WindowManager.OnUIAction, OnUIAction.Raise);
        Listen(MenuEventsManager.OnViewItem, _ => _mainWindowManager.Open(ViewerPage.Panel));
        Listen(MenuEventsManager.OnViewPatternItem, pattern => MenuWindowsLoader.Load<ViewPattern3D>().ViewItem(pattern));
        Listen(MenuEventsManager.OnClickOpenCaseWindow, _ => _mainWindowManager.Open(CaseUI.Panel));
    }

    public void Initialize() => _mainWindowManager.OpenFirst();

    public void BackButtonHandle()
    {
        if (_mainWindowManager.CurrentIndex == 0)
        {
            MenuWindowsLoader.Open<ExitWindowView>();
            return;
        }
        SoundPlayer.Instance?.PlayBtExitWindow();
        try { _mainWindowManager.Back(); }
        catch (Exception error)
        {
            Log.Error(error.Message);
            _mainWindowManager.OpenFirst();
        }
    }
}
