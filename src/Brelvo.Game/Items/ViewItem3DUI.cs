namespace Brelvo.Game.Items;

/// <summary>The window that shows an item from all sides.</summary>
public class ViewItem3DUI : Component
{
    public static readonly GameEvent OnShow = new();
}
