namespace Brelvo.Game.App.Widgets;

/// <summary>
/// A window of the menu. Derive from it, fill it in the constructor, and open it by its type:
/// <c>MenuWindowsLoader.Open&lt;ExitWindowView>()</c>. The back button closes the topmost one.
/// </summary>
public class MenuWindow : Window, IWindowView
{
    public MenuWindow(string title, params object[] values) : base(title, values) => (ActiveSelf, HearsEscape, OnBack) = (false, true, Disable);

    /// <summary>One that is fading away is closed already.</summary>
    public bool IsActivated() => this is { IsActive: true, Fade.BlocksPointer: true };

    public virtual void Activate()
    {
        SoundPlayer.InstanceOrNone?.PlayBtOpenWindow();
        Open();
    }

    public virtual void Disable()
    {
        SoundPlayer.InstanceOrNone?.PlayBtExitWindow();
        Close();
    }
}
