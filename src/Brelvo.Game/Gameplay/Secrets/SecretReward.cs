namespace Brelvo.Game.Gameplay.Secrets;

/// <summary>A hidden reward of the level.</summary>
public class SecretReward : Component
{
    /// <summary>Found in this attempt.</summary>
    public bool IsCollected { get; protected set; }
}
