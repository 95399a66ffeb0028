namespace Brelvo.Game.Items;

/// <summary>The cell of the crafting window.</summary>
public class ItemCraft : Item;
