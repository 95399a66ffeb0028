namespace Brelvo.Game.Items;

/// <summary>The cell of the owned items, from where one is equipped.</summary>
public class ItemEquipment : Item;
