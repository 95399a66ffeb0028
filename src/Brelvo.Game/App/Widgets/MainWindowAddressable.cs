namespace Brelvo.Game.App.Widgets;

/// <summary>
/// Fills a large window of the menu, which lies in a tab: put it on the <see cref="PageSection"/>. It begins when the player first
/// turns there, or when another feature opens it by its type: <c>MenuWindowsLoader.Open&lt;ExchangeController>()</c>.
/// </summary>
public abstract class MainWindowAddressable : Component, IWindowView
{
    bool _isInitialized;

    /// <summary>The tab in which it shows.</summary>
    public SwipeMenuSection GetWindowInfo() => new(Section.Name, Section);
    protected PageSection Section => (PageSection)Object;

    /// <summary>Called once, before it is first seen.</summary>
    public abstract void Initialize();

    /// <summary>For who needs it before it is seen. One that failed is tried again the next time.</summary>
    public void EnsureInitialized()
    {
        if (_isInitialized) return;
        _isInitialized = true;
        try { Initialize(); }
        catch { _isInitialized = false; throw; }
    }

    protected override void OnAwake() => EnsureInitialized();

    public virtual void Activate() => Section.Activate();
    public virtual void Disable() => Section.Disable();
}
