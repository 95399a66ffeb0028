namespace Brelvo.Game.Level;

/// <summary>One built stage of a level.</summary>
public class Stage : Component;
