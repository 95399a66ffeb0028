/*
 * Moves the player between surfaces and starts his jumps. AirState steers and sets the speed in
 * each physics step and counts the time of the fall from 0. JumpingState builds on its Enter, adds
 * the jump's movement elements, uses the jump up and then calls Air to move on.
 */
using Brelvo.Game.Gameplay.Buffs;

namespace Brelvo.Game.Player.States;

/// <summary>Flying or falling between two surfaces.</summary>
public class AirState : PlayerState
{
    const float LetGo = .1f;

    public override void Enter()
    {
        base.Enter();
        _player.stateID = PlayerStateID.AirState;
        Values._currentFallTimeForDie = 0;
        Values.useGravity = true;
    }

    public override void LogicUpdate() => Values._currentFallTimeForDie += Clock.Delta;

    public override void PhysicsUpdate(float deltaTime)
    {
        base.PhysicsUpdate(deltaTime);
        UpdateMovementDirection();
        UpdateSpeed(deltaTime);
        if (Values._currentTimeInAir == 0) Values.AddOtherSurfaceTimer(deltaTime); // stands on something that is no platform
    }

    public override void Exit(PlayerState newState)
    {
        // A pause keeps the contact with the ground as it is; any other state begins with the
        // motor let go.
        if (newState is not PlayerPauseState) _playerController.motor.ForceUnground(LetGo);
    }
}

/// <summary>The moment of the jump. It hands over to the air at once.</summary>
public sealed class JumpingState : AirState
{
    float _lastBaseVelocity, _lastTargetVelocity;

    public override void Enter()
    {
        base.Enter();
        // Remembered before the jump adds its elements. Exit writes both vertical speeds back and
        // leaves the horizontal ones as they are by then.
        _lastBaseVelocity = _playerController.motor.Velocity.Y;
        _lastTargetVelocity = _playerController.targetMovementVelocity.Y;
        Values.speedUpLimiter = false;
        // Has to follow base.Enter, which sets AirState.
        _player.stateID = PlayerStateID.JumpingState;
        Jump();
    }

    public override void Jump()
    {
        // Asked before UseJump, which empties the reload that a fast jump depends on.
        bool fast = Values.CanFastJump();
        var buffs = GameplayBuffsController.Buffs;
        var up = Stronger(fast ? Values.fastJumpMovementElement : Values.jumpMovementElement, buffs.jumpHeightBuff);
        var ahead = Stronger(fast ? Values.fastJumpMovementForwardElement : Values.jumpMovementForwardElement, buffs.speedBuff);
        _playerController.AddMovementElement(up, Stronger(Values.nextMovementAfterJump, buffs.speedBuff));
        _playerController.AddMovementElement(ahead);
        _player.OnJumped.Raise(fast);
        Values.UseJump();
        Air();
        Sounds.PlayAt("Jump energy", _player.Object);
    }

    /// <summary>
    /// A buff is a share on top: .2 gives 1.2 times the force. The copy made by "with" keeps the
    /// template unchanged for the next jump; with a buff of 0 the template itself is handed on.
    /// </summary>
    static MovementElementState Stronger(MovementElementState template, float buff) =>
        buff == 0 ? template : template with { force = template.force * (1 + buff) };

    public override void Exit(PlayerState newState)
    {
        _playerController.motor.Velocity.Y = _lastBaseVelocity;
        _playerController.targetMovementVelocity.Y = _lastTargetVelocity;
        base.Exit(newState);
    }
}
