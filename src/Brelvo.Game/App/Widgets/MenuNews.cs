namespace Brelvo.Game.App.Widgets;

/// <summary>What waits for the player behind each page and each section of the menu, by their names. Who owns one says it here, and the tabs show it.</summary>
public static class MenuNews
{
    public static readonly GameEvent OnChanged = new();

    static Dictionary<string, int> _waiting = [];

    /// <summary>How many things are new there; 0 is only a dot, -1 nothing.</summary>
    public static int Of(string name) => _waiting.GetValueOrDefault(name, -1);

    public static void Set(string name, int count)
    {
        if (Of(name) == count) return;
        _waiting[name] = count;
        OnChanged.Raise();
    }
}
