namespace Brelvo.Game.Menu.Windows;

/// <summary>What every window of the menu can do.</summary>
public interface IWindowView
{
    void Activate();
    void Disable();
}

/// <summary>A window that the back button closes. It says so at the start of its <see cref="Activate"/>.</summary>
public abstract class MenuWindow : Component, IWindowView
{
    public virtual void Activate() { }
    public virtual void Disable() { }

    public void InitializeWindow() { if (!MenuUIControl._MenuWindows.Contains(this)) MenuUIControl._MenuWindows.Add(this); }

    /// <summary>One that is fading away is closed already.</summary>
    public bool IsActivated() => Object is Widget { IsActive: true, Fade.BlocksPointer: true };
}
