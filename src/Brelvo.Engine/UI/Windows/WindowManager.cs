using Brelvo.Engine.Objects;

namespace Brelvo.Engine.UI.Windows;

/// <summary>
/// Shows one of its children at a time, by name, and remembers the way back. The first is where everything begins.
/// Children that are added later are hidden until they are opened.
/// </summary>
public sealed class WindowManager : Layer
{
    /// <summary>A panel was opened, by its name.</summary>
    public static readonly GameEvent<string> OnOpenPanel = new();
    /// <summary>The way back led to this panel again.</summary>
    public static readonly GameEvent<string> OnOpenPreviousPanel = new();
    /// <summary>The player went somewhere; small pop-ups close by it.</summary>
    public static readonly GameEvent OnUIAction = new();

    readonly Stack<string> _history = new();

    public Widget? Current { get; private set; }
    public string CurrentName => Current?.Name ?? "";
    /// <summary>0 is the first, -1 none yet.</summary>
    public int CurrentIndex => Current?.SiblingIndex ?? -1;

    /// <summary>Opens a panel; unknown names are refused with an error.</summary>
    public void Open(string name)
    {
        string before = CurrentName;
        if (!Show(name) || before == name) return;
        if (before != "") _history.Push(before);
        OnOpenPanel.Raise(name);
    }

    /// <summary>Opens a panel in place of the one that is shown: the way back doesn't lead there.</summary>
    public void Replace(string name) { if (Show(name)) OnOpenPanel.Raise(name); }

    public void OpenFirst()
    {
        if (Children.Count > 0) Open(Children[0].Name);
        ForgetHistory();
    }

    /// <summary>To the panel that was shown before; from the first one there is no way back.</summary>
    public void Back()
    {
        if (!_history.TryPop(out var name)) { OpenFirst(); return; }
        if (Show(name)) OnOpenPreviousPanel.Raise(name);
    }

    public void ForgetHistory() => _history.Clear();

    protected override void OnChildrenChanged()
    {
        base.OnChildrenChanged();
        foreach (var child in Children) if (child != Current && child.ActiveSelf) child.SetActive(false);
    }

    bool Show(string name)
    {
        Widget? found = null;
        foreach (var child in Children) if (child is Widget widget && child.Name == name) found = widget;
        if (found == null) { Log.Error($"There is no panel \"{name}\"."); return false; }
        var before = Current;
        Current = found;
        if (before != found) before.OrNone()?.SetActive(false);
        found.SetActive(true);
        Focus.Enter(found);
        OnUIAction.Raise();
        return true;
    }
}
