namespace Brelvo.Game.Cases;

/// <summary>A cell that shows an owned case.</summary>
public class CaseInventoryItem : Component;
