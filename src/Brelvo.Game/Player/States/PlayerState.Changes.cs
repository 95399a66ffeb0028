/*
 * Turns each happening into a change of state, by defaults that a state may override where they
 * are virtual. The handlers go through the shared machine, which refuses a change to the running
 * state unless that state allows it. For pads with a force, that force is written into the target
 * state first, and a landing ends with AddBhop. ResetState brings the player to rest before he
 * falls.
 */
namespace Brelvo.Game.Player.States;

/// <summary>Where things that happen lead to, unless a state says otherwise.</summary>
public abstract partial class PlayerState
{
    public virtual void OnTransitionCollision() => _playerController.UpdateValuesAfterTransit();

    public virtual void PlatformCollision() => _stateMachine.ChangeState(States.surfingState);
    public virtual void AccelerationPlatform() => _stateMachine.ChangeState(States.extraSurfingState);
    public virtual void WallCollision() => _stateMachine.ChangeState(States.wallSurfingState);

    // Landing on a pad counts toward the next jump; staying on it only bounces again.
    public virtual void BhopPlatformCollision() { BhopPlatformCollisionStay(); Values.AddBhop(); }
    public virtual void BhopPlatformCollisionStay() => _stateMachine.ChangeState(States.BhopState);

    /// <summary>
    /// Stay runs the whole change, throw and hand-over to the air included, before AddBhop counts
    /// the landing. It counts even if the machine refused the change.
    /// </summary>
    public virtual void BhopMegaJumpPlatformCollision(float jumpForce) { BhopMegaJumpPlatformCollisionStay(jumpForce); Values.AddBhop(); }
    public virtual void BhopMegaJumpPlatformCollisionStay(float jumpForce)
    {
        // Must come before the change, since the pad state's Enter reads JumpForce for its throw
        // while ChangeState is still running.
        States.BhopMegaJumpState.JumpForce = jumpForce;
        _stateMachine.ChangeState(States.BhopMegaJumpState);
    }

    public virtual void BhopAccelerationPlatformCollision(float force) { BhopAccelerationPlatformCollisionStay(force); Values.AddBhop(); }
    public virtual void BhopAccelerationPlatformCollisionStay(float force)
    {
        States.BhopAccelerationState.AccelerationForce = force;
        _stateMachine.ChangeState(States.BhopAccelerationState);
    }

    public void Air() => _stateMachine.ChangeState(States.airState);
    public virtual void Jump() { if (CanJump()) _stateMachine.ChangeState(States.jumpingState); }

    public virtual void Antigravity() => _stateMachine.ChangeState(States.AntigravityState);
    public virtual void AntigravityDisable() => Air();
    public void TemporaryAntigravity()
    {
        Antigravity();
        States.AntigravityState.EnableTemporaryEffect();
    }

    /// <summary>
    /// A second pause during the first is refused as the same state. Were the pause state allowed
    /// to follow itself, LastState would become the pause, and Unpause would lead back into it.
    /// </summary>
    public virtual void Pause() => _stateMachine.ChangeState(States.pauseState);
    public virtual void Unpause() { }

    /// <summary>After a loss, a restart or a skipped stage: from rest, falling.</summary>
    public virtual void ResetState()
    {
        StopMoving();
        // Refused when he already falls and airState may not follow itself; StopMoving has done
        // its part by then.
        Air();
        States.AntigravityState.ForgetTemporaryEffect();
    }

    private protected void StopMoving()
    {
        Values.currentSpeed = Values.startSpeed;
        Values.useGravity = true;
        _playerController.baseVelocity = default;
        _playerController.ResetGravity();
        SettingsController.InstanceOrNone?.PlayerLoseVibration();
    }
}
