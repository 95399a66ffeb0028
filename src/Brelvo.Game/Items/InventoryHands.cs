namespace Brelvo.Game.Items;

/// <summary>The player's hands and gloves.</summary>
public class InventoryHands
{
    /// <summary>One item came in; several at once are told by the menu's OnDropItems.</summary>
    public static readonly GameEvent<SkinInfo> OnDropItem = new();
    public static readonly GameEvent OnEquipChanged = new();
}
