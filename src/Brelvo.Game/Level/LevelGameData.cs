namespace Brelvo.Game.Level;

/// <summary>The state of the running level.</summary>
public class LevelGameData : Component;
