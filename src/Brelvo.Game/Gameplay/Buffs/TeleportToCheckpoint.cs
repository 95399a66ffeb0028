namespace Brelvo.Game.Gameplay.Buffs;

/// <summary>The laboratory's buff that lets the player set a checkpoint. No research gives it yet.</summary>
public class TeleportToCheckpoint : Component
{
    public bool IsActiveCheckpoint => false;
    public bool CanCreateCheckpoint => false;

    public void Initialize() { }
}
