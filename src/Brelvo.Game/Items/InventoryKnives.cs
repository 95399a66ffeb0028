namespace Brelvo.Game.Items;

/// <summary>The player's knives.</summary>
public class InventoryKnives
{
    /// <summary>One knife came in; several at once are told by the menu's OnDropItems.</summary>
    public static readonly GameEvent<SkinInfo> OnDropItem = new();
    public static readonly GameEvent OnEquip = new();
}
