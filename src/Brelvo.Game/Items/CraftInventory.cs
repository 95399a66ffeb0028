namespace Brelvo.Game.Items;

/// <summary>Makes a new item out of others.</summary>
public class CraftInventory
{
    public static readonly GameEvent OnCrafted = new();
}
