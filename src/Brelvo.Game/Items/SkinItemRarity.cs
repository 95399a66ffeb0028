namespace Brelvo.Game.Items;

/// <summary>How rare an item is.</summary>
public enum SkinItemRarity { Common, Uncommon, Rare, Mythical, Legendary, Ancient, ExceedinglyRare, Prime }

/// <summary>The kind decides in which inventory it lies.</summary>
public enum SkinItemType { Knife, Hands }
