using Brelvo.Game.Level;
using Brelvo.Game.Player;

namespace Brelvo.Game.Gameplay.Ragdolls;

/// <summary>Throws a limp body where the player lost. It lies there until he tries again.</summary>
public sealed class RagdollController : Component
{
    /// <summary>The body starts where the player was so many seconds ago, and not inside of what stopped him.</summary>
    const float Back = .05f;

    public required IPlayerController PlayerController { get; init; }
    public float ForceMultiplier { get; init; } = 1;

    RagdollCharacter? _activeRagdoll;

    protected override void OnEnable()
    {
        Listen(GameEventsManager.OnLose, CreateRagdoll, Turn.Witness);
        Listen(GameEventsManager.OnTryAgain, DeleteRagdoll);
        Listen(GameEventsManager.OnRestart, DeleteRagdoll);
    }

    void CreateRagdoll()
    {
        DeleteRagdoll();
        var velocity = PlayerController.GetPlayerMovementValues().lastActiveVelocity;
        var player = PlayerController.GetTransform();
        _activeRagdoll = RagdollCharacter.Create(player.Position - velocity * Back, player.Rotation);
        _activeRagdoll.Initialize(velocity * ForceMultiplier, activateLookAtCamera: true);
    }

    void DeleteRagdoll() => _activeRagdoll.OrNone()?.Object.Destroy();
}
