namespace Brelvo.Game.Cases;

/// <summary>A cell that shows an owned platform pattern.</summary>
public class PlatformPatternInventoryItem : Component;
