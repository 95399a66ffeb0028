namespace Brelvo.Game.App.Widgets;

/// <summary>What waits for the player behind each page and each section of the menu, by their names. Who owns one says it here, and the tabs show it.</summary>
public static class MenuNews
{
    public static readonly GameEvent OnChanged = new();

    static Dictionary<string, int> _waiting = [];
    static Dictionary<string, int> New => SaveManager.MENU_NEWS;

    /// <summary>How many things are new there; 0 is only a dot, -1 nothing.</summary>
    public static int Of(string name) => New.GetValueOrDefault(name) is > 0 and var count ? count : _waiting.GetValueOrDefault(name, -1);

    /// <summary>For what stays until the player has done something about it.</summary>
    public static void Set(string name, int count)
    {
        if (_waiting.GetValueOrDefault(name, -1) == count) return;
        _waiting[name] = count;
        OnChanged.Raise();
    }

    /// <summary>So many things more, which are new until the player looks there, also after a restart.</summary>
    public static void Add(string name, int count = 1)
    {
        New[name] = New.GetValueOrDefault(name) + count;
        OnChanged.Raise();
    }

    internal static void Look(string name) { if (New.Remove(name)) OnChanged.Raise(); }
}
