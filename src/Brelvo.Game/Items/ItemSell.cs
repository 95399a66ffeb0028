namespace Brelvo.Game.Items;

/// <summary>The cell of the sale.</summary>
public class ItemSell : Item;
