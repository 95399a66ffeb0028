namespace Brelvo.Game.Gameplay.Secrets;

/// <summary>A key of the level.</summary>
public class KeyBonus : Component;
