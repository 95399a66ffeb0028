namespace Brelvo.Game.App.Widgets;

/// <summary>Whatever the player can open and leave: a window over a page, or a large one that fills a page's tab.</summary>
public interface IWindowView
{
    void Activate();
    void Disable();
}
