namespace Brelvo.Game.Hud;

/// <summary>A zone that a tutorial waits for.</summary>
public class SpecialTrigger : Component;
