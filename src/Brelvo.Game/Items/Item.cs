namespace Brelvo.Game.Items;

/// <summary>A cell that shows an item.</summary>
public class Item : Component;
