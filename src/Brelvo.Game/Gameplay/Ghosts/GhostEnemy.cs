namespace Brelvo.Game.Gameplay.Ghosts;

/// <summary>An enemy that runs along a recorded path.</summary>
public class GhostEnemy : Component
{
    /// <summary>Killed in this attempt.</summary>
    public bool IsCollected { get; protected set; }
}
