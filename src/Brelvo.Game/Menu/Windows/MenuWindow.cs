namespace Brelvo.Game.Menu.Windows;

/// <summary>What every window of the menu can do.</summary>
public interface IWindowView
{
    void Activate();
    void Disable();
}

/// <summary>Opens and closes the <see cref="Window"/> on which it sits; the back button closes it too.</summary>
public abstract class MenuWindow : Component, IWindowView
{
    public virtual void Activate()
    {
        if (!MenuUIControl._MenuWindows.Contains(this)) MenuUIControl._MenuWindows.Add(this);
        ((Window)Object).Open();
    }

    public virtual void Disable() => ((Window)Object).Close();

    /// <summary>One that is fading away is closed already.</summary>
    public bool IsActivated() => Object is Widget { IsActive: true, Fade.BlocksPointer: true };
}
