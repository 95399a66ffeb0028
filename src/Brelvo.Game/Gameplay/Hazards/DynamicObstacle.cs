namespace Brelvo.Game.Gameplay.Hazards;

/// <summary>
/// An obstacle that swings or turns. It begins anew whenever the player does, so that he meets it the same way each time,
/// and goes on while the game is paused.
/// </summary>
public sealed class DynamicObstacle : MovingHazard
{
    protected override void OnAwake()
    {
        base.OnAwake();
        Listen(GameEventsManager.OnTeleportToSpawn, Reset);
    }
}
