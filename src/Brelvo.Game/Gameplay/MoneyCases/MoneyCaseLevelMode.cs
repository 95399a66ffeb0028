using Brelvo.Game.Level;

namespace Brelvo.Game.Gameplay.MoneyCases;

/// <summary>The mode in which a money case stands; Normal is <see cref="LevelMode.Simple"/>.</summary>
public enum MoneyCaseLevelMode { Normal, Hard, Endless }
