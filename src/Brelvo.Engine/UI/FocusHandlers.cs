using Brelvo.Engine.UI.Controls;

namespace Brelvo.Engine.UI;

// What a widget implements to take part in the keyboard's and the gamepad's way through the interface.

/// <summary>A window or page: the focus stays in the frontmost one, and comes back to where it was.</summary>
public interface IFocusHolder
{
    Control? FirstFocus { get; }
    Control? LastFocus { get; set; }
}

/// <summary>Something small in front of a page: Escape closes it, and the page hears nothing of that press.</summary>
public interface IClosesFirst
{
    /// <summary>False when there was nothing to close.</summary>
    bool TryClose();
}

/// <summary>Keys that work wherever the focus is on a page.</summary>
public enum Shortcut { PreviousTab, NextTab, PreviousSubTab, NextSubTab, Second, View, Reset }

public interface IShortcuts
{
    /// <summary>True when it was for this widget.</summary>
    bool Hear(Shortcut shortcut);
}
