using Brelvo.Game.Cases.Windows;
using Brelvo.Game.Items.Windows;
using Brelvo.Game.Menu.Windows;
using Brelvo.Game.Rewards.Codes;
using Brelvo.Game.Rewards.Statistics;

namespace Brelvo.Game.Menu;

/// <summary>Decides what the back button leaves when no window is open: a page, or the game. It also brings up what is looked at from all sides.</summary>
public sealed class MenuUIControl : Component
{
    /// <summary>The player turned to another part of the menu; small pop-ups close by it.</summary>
    public static readonly GameEvent OnUIAction = new();

    public required WindowManager _mainWindowManager;

    readonly List<MenuWindow> _aside = [];

    protected override void OnEnable()
    {
        Listen(BackButtonInputHandler.OnBackButtonClick, BackButtonHandle);
        Listen(WindowManager.OnUIAction, OnUIAction.Raise);
        Listen(MenuEventsManager.OnOpenStatisticsWindow, () => MenuWindowsLoader.Open<StatisticsController>());
        Listen(MenuEventsManager.OnOpenPromotionalCodeWindow, () => MenuWindowsLoader.Open<PromotionalCodeWindow>());
        Listen(MenuEventsManager.OnOpenGiftPromotionalCodeCreatorWindow, () => MenuWindowsLoader.Open<GiftPromotionalCodeCreatorWindow>());
        Listen(MenuEventsManager.OnGive, gift => MenuWindowsLoader.Open<GiftPromotionalCodeCreatorWindow>().Choose(gift));
        Listen(MenuEventsManager.OnViewItem, _ => { SetWindowsAside(); _mainWindowManager.Open(ViewerPage.Panel); });
        Listen(MenuEventsManager.OnViewPatternItem, pattern => { SetWindowsAside(); MenuWindowsLoader.Load<ViewPattern3D>().ViewItem(pattern); });
        Listen(WindowManager.OnOpenPanel, PlayTurn);
        Listen(WindowManager.OnOpenPreviousPanel, panel => Run(life => BringWindowsBack(panel, life)));
        Listen(MenuEventsManager.OnClickOpenCaseWindow, _ => _mainWindowManager.Open(CaseUI.Panel));
    }

    public void Initialize() => _mainWindowManager.OpenFirst();

    /// <summary>
    /// From one main tab to the next it clicks, and what lies behind them opens like a window. Nothing is heard while the menu is being
    /// built.
    /// </summary>
    void PlayTurn(string panel)
    {
        if (!MenuWindowsLoader.Instance!._menuCanvas.Fade.Interactable) return;
        if (_mainWindowManager.Current is MenuPage { Tab: not null }) SoundPlayer.Instance?.PlayInterfaceClick1();
        else SoundPlayer.Instance?.PlayBtOpenWindow();
    }

    public void BackButtonHandle()
    {
        if (!MenuWindowsLoader.Instance!._menuCanvas.Fade.Interactable) return; // it is still being built, or out of sight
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

    // The windows in which the player saw the thing wait until he comes back from it.
    void SetWindowsAside()
    {
        var open = MenuWindowsLoader.Instance!._menuCanvas.Children.OfType<MenuWindow>().Where(w => w.IsActivated()).ToList();
        _aside.AddRange(open);
        foreach (var window in open) window.SetActive(false);
    }

    // Who went on to sell the thing doesn't want them before him.
    async Task BringWindowsBack(string panel, CancellationToken life)
    {
        await MainThread.NextFrame(life);
        if (_mainWindowManager.CurrentName == panel) foreach (var window in _aside) window.OrNone()?.Open();
        _aside.Clear();
    }
}
