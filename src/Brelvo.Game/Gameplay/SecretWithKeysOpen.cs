namespace Brelvo.Game.Gameplay;

/// <summary>A secret that opens with keys.</summary>
public class SecretWithKeysOpen : Component;
