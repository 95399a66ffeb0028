namespace Brelvo.Game.World;

/// <summary>How much a money case holds, and so what it looks like.</summary>
public enum MoneyCaseType { Common, Rare, Legendary }
