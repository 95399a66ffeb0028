namespace Brelvo.Game.Gameplay.MoneyCases;

public enum MoneyCaseType { Common, Rare, Legendary }

/// <summary>The mode in which a money case stands; Normal is <see cref="Level.LevelMode.Simple"/>.</summary>
public enum MoneyCaseLevelMode { Normal, Hard, Endless }
