namespace Brelvo.Game.Level;

/// <summary>The mode a level is played in.</summary>
public enum LevelMode { Simple, Hard, Endless }
