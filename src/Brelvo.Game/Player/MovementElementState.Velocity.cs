/*
 * Works out what a live element adds to the player's velocity in one step.
 * GetVelocityAndSubractTime first checks whether the element must end, then takes the step off its
 * time, settles the direction, scales the force by ground speed and, if asked, spreads it along an
 * easing curve. What must last between steps lives in _run, so calls have to come in order, once
 * per step.
 */
namespace Brelvo.Game.Player;

/// <summary>What an element gives in one step.</summary>
public sealed partial record MovementElementState
{
    /// <summary>The velocity to add in this step, while the element's time goes on.</summary>
    public Vector3 GetVelocityAndSubractTime(float time)
    {
        var player = _playerController ?? throw new InvalidOperationException($"The movement element \"{id}\" belongs to no player.");
        // The upward-speed condition counts only until the element is marked as used; the platform
        // condition is checked at every step.
        if (!_run.wasUse && activateOnlyIfUpVelocityPositive && player.motor is { Velocity.Y: <= 0 } || stopIfOnPlatform && player.movementValues.isOnPlatform)
        {
            _run.wasUse = _run.fullComplete = true;
            _run.currentDuration -= duration;
            return default;
        }
        SubtractTime(time);
        if (!setDirectionOnlyWhenInitialize || _run.directionVector == null) InitializeDirection(player);
        var velocity = MultiplyVelocityDependsOnCurrentXZVelocity(force * _run.directionVector!.Value, player);
        // An element for single use ignores its easing, and one without duration has no curve to
        // follow.
        if (easeVelocity != Ease.None && !onlyOnceUse && duration > 0) return EaseVelocity(velocity);
        if (!_run.wasEarnedVelocity) _run.earnedVelocity += velocity;
        _run.wasEarnedVelocity = true;
        return velocity;
    }

    void InitializeDirection(PlayerController player)
    {
        var way = direction switch
        {
            MovementElementDirection.Forward => player.camera.Object.Forward,
            MovementElementDirection.Backward => -player.camera.Object.Forward,
            MovementElementDirection.Right => player.camera.Object.Right,
            MovementElementDirection.Left => -player.camera.Object.Right,
            MovementElementDirection.Up => Vector3.UnitY,
            MovementElementDirection.Down => -Vector3.UnitY,
            _ => throw new ArgumentOutOfRangeException(nameof(direction), direction, $"The movement element \"{id}\" has no such direction."),
        };
        _run.directionVector = moveOnlyXZ ? way.Flat() : way;
    }

    Vector3 MultiplyVelocityDependsOnCurrentXZVelocity(Vector3 velocity, PlayerController player)
    {
        if (currentXZVelocityMultiplier <= 0) return velocity;
        // Measured once and then kept, so later changes of speed do not alter the push. At 10
        // metres per second and a multiplier of 0.5 this is 10 * 0.5 / 25 = 0.2, which makes the
        // velocity 1.2 times as large.
        _run.velocityMultiplier ??= (player.motor.Velocity with { Y = 0 }).Length() * currentXZVelocityMultiplier / 25;
        return velocity + velocity * _run.velocityMultiplier.Value;
    }

    // The curve says how much of the velocity is given by now; each step gives what is new since the last.
    Vector3 EaseVelocity(Vector3 velocity)
    {
        var eased = velocity * easeVelocity.Evaluate(duration - _run.currentDuration, duration);
        // With a velocity of 10 and a curve going from 0.3 to 0.5, eased goes from 3 to 5 and this
        // step gives 2.
        var given = eased - _run.lastVelocity;
        _run.lastVelocity = eased;
        _run.earnedVelocity += given;
        return given;
    }
}
