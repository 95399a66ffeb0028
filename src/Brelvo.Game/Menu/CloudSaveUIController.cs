using Brelvo.Game.Menu.Windows;
using Brelvo.Game.Services;

namespace Brelvo.Game.Menu;

/// <summary>Offers a copy of the save with which the player has gone on elsewhere: by itself once in a run, and whenever he asks.</summary>
public sealed class CloudSaveUIController : Component
{
    static bool _wasLoaded;

    protected override void OnEnable()
    {
        Listen(GPSSaveManager.OnLoad, isRead => { if (isRead) OpenFoundCloudSaveWindow(); });
        Listen(MenuEventsManager.OnMenuLoaded, OpenFoundCloudSaveWindow);
    }

    void OpenFoundCloudSaveWindow()
    {
        if (_wasLoaded || !MenuController.Instance!.IsLoaded
            || GPSSaveManager.InstanceOrNone is not { CloudSaveData: not null } || !GPSSaveManager.IsAhead)
            return;
        _wasLoaded = true;
        MenuWindowsLoader.Open<FoundCloudSaveWindow>();
    }
}
