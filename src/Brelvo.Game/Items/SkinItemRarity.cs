namespace Brelvo.Game.Items;

/// <summary>How rare an item is.</summary>
public enum SkinItemRarity { Common, Uncommon, Rare, Mythical, Legendary, Ancient, ExceedinglyRare, Prime }
