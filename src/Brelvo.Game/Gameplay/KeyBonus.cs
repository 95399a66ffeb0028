namespace Brelvo.Game.Gameplay;

/// <summary>A key of the level.</summary>
public class KeyBonus : Component;
