namespace Brelvo.Game.Items;

/// <summary>The cell of a case, of which the item is one possible content.</summary>
public class ItemCase : Item;
