namespace Brelvo.Game.App.Widgets;

/// <summary>
/// The one way to the menu's windows: by their type. A window over the pages is made when it is first asked for, and is the same one
/// from then on; a large one is found in its tab.
/// </summary>
public sealed class MenuWindowsLoader : MonoSingleton<MenuWindowsLoader>
{
    /// <summary>Where the windows hang.</summary>
    public required Canvas _menuCanvas;

    /// <summary>Brings it before the player.</summary>
    public static T Open<T>() where T : class, IWindowView
    {
        var window = Load<T>();
        (window as MenuWindow)?.SetLast();
        if ((window as MenuWindow)?.IsActivated() != true) window.Activate();
        return window;
    }

    /// <summary>Gives it without showing it. One that fails to be built can be asked for again.</summary>
    public static T Load<T>() where T : class, IWindowView
    {
        var canvas = Instance!._menuCanvas;
        var window = Find<T>(canvas) ?? Activator.CreateInstance<T>();
        if (window is MenuWindow { Parent: null } made) canvas.Add(made);
        (window as MainWindowAddressable)?.EnsureInitialized();
        return window;
    }

    static T? Find<T>(SceneObject from) where T : class
    {
        if ((from as T ?? from.Get<T>()) is { } found) return found;
        foreach (var child in from.Children) if (Find<T>(child) is { } below) return below;
        return null;
    }
}
