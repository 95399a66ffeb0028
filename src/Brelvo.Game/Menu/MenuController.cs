using Brelvo.Game.Menu.Loading;

namespace Brelvo.Game.Menu;

/// <summary>Starts the menu. Until the end the player can't use what is still being built; then he can, whatever went wrong.</summary>
public sealed class MenuController : MonoSingleton<MenuController>
{
    public required StartUp _start;
    /// <summary>All that the player can click in the menu.</summary>
    public required Canvas _eventSystem;

    /// <summary>Everything in the menu is there.</summary>
    public bool IsLoaded { get; private set; }

    protected override void Init() => _eventSystem.Fade.Interactable = false;

    protected override void OnEnable() => Listen(SaveManager.OnDatabaseLoaded, InitializeMenu);

    public void InitializeMenu()
    {
        DebugLog.Write("menu start loading...");
        FrameLoop.StepsPhysics = false;
        Run(async life =>
        {
            await _start.RunAll(life);
            _eventSystem.Fade.Interactable = true;
            Devices.PointerCaptured = false;
            LoadingScreenUI.InstanceOrNone?.DisableUI(); // it may have missed the end
            DebugLog.Write("menu loaded: ");
        });
    }

    /// <summary>A step of the start: from now on the menu counts as there.</summary>
    public void Load()
    {
        IsLoaded = true;
        MenuEventsManager.MenuLoad();
    }
}
