namespace Brelvo.Game.App.Widgets;

/// <summary>Makes each of the menu's windows when it is first asked for, and hands out the same one from then on.</summary>
public sealed class MenuWindowsLoader : MonoSingleton<MenuWindowsLoader>
{
    /// <summary>Where the windows hang.</summary>
    public required Canvas _menuCanvas;

    /// <summary>Opens the window of this type over all others.</summary>
    public static T Open<T>() where T : MenuWindow, new()
    {
        var canvas = Instance!._menuCanvas;
        var window = canvas.Children.OfType<T>().FirstOrDefault() ?? (T)canvas.Add(new T());
        window.SetLast();
        if (!window.IsActivated()) window.Activate();
        return window;
    }
}
