namespace Brelvo.Game.App.Widgets;

/// <summary>What waits for the player behind each panel of the menu. Who owns a panel says it here, and the tabs show it.</summary>
public static class MenuNews
{
    public static readonly GameEvent OnChanged = new();

    static Dictionary<string, int> _waiting = [];

    /// <summary>How many things are new there; 0 is only a dot, -1 nothing.</summary>
    public static int Of(string panel) => _waiting.GetValueOrDefault(panel, -1);

    public static void Set(string panel, int count)
    {
        if (Of(panel) == count) return;
        _waiting[panel] = count;
        OnChanged.Raise();
    }
}
