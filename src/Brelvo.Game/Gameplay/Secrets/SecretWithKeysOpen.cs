namespace Brelvo.Game.Gameplay.Secrets;

/// <summary>A secret that opens with keys.</summary>
public class SecretWithKeysOpen : Component;
