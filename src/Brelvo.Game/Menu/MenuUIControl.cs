using Brelvo.Game.App.Widgets;

namespace Brelvo.Game.Menu;

/// <summary>Knows the menu's open windows, and which of them the back key closes.</summary>
public partial class MenuUIControl
{
    static List<SimpleWindowGameObject> _windowsList = [];

    public static void RegisterWindow(SimpleWindowGameObject window) { if (!_windowsList.Contains(window)) _windowsList.Add(window); }
    public static void UnregisterWindow(SimpleWindowGameObject window) => _windowsList.Remove(window);
}
