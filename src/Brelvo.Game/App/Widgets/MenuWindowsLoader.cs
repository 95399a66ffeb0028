namespace Brelvo.Game.App.Widgets;

/// <summary>
/// The one way to the menu's windows: by their type. A window over the pages is made when it is first asked for, and is the same one
/// from then on; a large one is found in its tab.
/// </summary>
public sealed class MenuWindowsLoader : MonoSingleton<MenuWindowsLoader>
{
    /// <summary>Where the windows hang.</summary>
    public required Canvas _menuCanvas;

    /// <summary>What lies below the windows.</summary>
    public WindowManager Pages => field ??= _menuCanvas.Children.OfType<WindowManager>().First();

    /// <summary>The player looks at the first page, and nothing lies over it.</summary>
    public bool IsAtHome => _menuCanvas.Fade.Interactable && Pages.CurrentIndex == 0 && !IsAnyOpen;

    readonly PriorityQueue<Action, (bool Asks, int Number)> _offers = new();
    bool _hasOffered;

    /// <summary>
    /// For what comes by itself. Each visit of the menu shows one such window at the most, over its first page: it never leads away from where
    /// the player has gone, like the lobby of his next race. Who has to wait asks again next time.
    /// So remember only inside <paramref name="open"/> that it was shown.
    /// </summary>
    /// <param name="asks">It wants something of the player: his money, his stars, his time. What gives or explains comes before it.</param>
    public static void Offer(Action open, bool asks = false) => InstanceOrNone?._offers.Enqueue(open, (asks, InstanceOrNone._offers.Count));

    protected override void OnUpdate()
    {
        if (_offers.Count == 0 || _hasOffered || !IsAtHome) return;
        _hasOffered = true;
        _offers.Dequeue()();
    }

    /// <summary>A window lies over the pages. It is asked at every frame, so it makes no garbage.</summary>
    public bool IsAnyOpen
    {
        get
        {
            foreach (var child in _menuCanvas.Children) if (child is MenuWindow window && window.IsActivated()) return true;
            return false;
        }
    }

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
