/*
 * Makes the motor's velocity out of targetMovementVelocity and baseVelocity, and measures how far
 * the body really came. UpdateVelocity runs the movement state first, then the pushes, the
 * vertical limits and gravity, and hands on the sum; HandleStop has the last word on it. AfterMove
 * compares positions to get the speeds that the rest of the game is told. While _stopUpdatePlayer
 * is set, none of these steps does its work.
 */
using Brelvo.Game.Level;

namespace Brelvo.Game.Player;

/// <summary>The velocity step: what the motor calls in each physics step.</summary>
public sealed partial class PlayerController
{
    const float FastRise = 70, FastMotorRise = 50, CeilingReaches = 4;

    Vector3 _lastPosition, _lastInBoundsPosition;
    float _metersPerSecond, _metersPerSecondXZ;
    bool _isTeleportedPosition = true, _isDisabledGravityInMovementElements, _loadedCheckpoint;

    public void BeforeMove(float seconds)
    {
        if (_stopUpdatePlayer) return;
        if (!_isTeleportedPosition) Measure(seconds);
        GameEventsManager.BeforePlayerMove(_metersPerSecond);
    }

    /// <param name="main">What the motor's last velocity became by sliding. Surfing lives on it: the fall turns into a ride along the face.</param>
    public void UpdateVelocity(ref Vector3 main, float seconds)
    {
        // OnUpdate switches the motor on again when the game is on and the player isn't under the
        // map.
        if (!Play.IsOn || !_player.IsInitialized()) motor.Enabled = false;
        if (_stopUpdatePlayer) return;
        _player.UpdateStateMachine(seconds);

        ref var target = ref targetMovementVelocity;
        ref readonly var values = ref movementValues;
        // The motor's velocity still dates from before the load and would spoil the averaging
        // below.
        if (_loadedCheckpoint) main = target + baseVelocity;
        _loadedCheckpoint = false;
        // Goes half the way to what sliding left: a target of -20 and a motor at -10 give -15.
        if (values.useGravity) target.Y += (main.Y - target.Y) * .5f;

        _isDisabledGravityInMovementElements = false;
        UseMovementElements(ref target, seconds);

        // The limits come before gravity, so a step can end slightly past the lower one: -50 with
        // a gravity of -30 over .02 seconds gives -50.6.
        if (values.canJump && values.speedUpLimiter && target.Y > values.maxUpSpeed) target.Y = values.maxUpSpeed;
        else if (values.speedDownLimiter && target.Y < values.maxDownSpeed) target.Y = values.maxDownSpeed;
        if (values.useGravity && !_isDisabledGravityInMovementElements && !motor.OnStableGround) target += _currentGravitation * seconds;

        if (IsUnderMap) GameEventsManager.Lose();
        if (GetPlayerStateID() != PlayerStateID.AirState) movementValues.lastPlatformPosition = Object.Position;
        // Eases down instead of cutting off: 30 over a limit of 20, with a multiplier of 5 and .02
        // seconds, loses a tenth of the excess and becomes 29.
        if (values.useGravity && _movementElements.Count == 0 && target.Y > values.maxYImpulseWithoutBoosts)
            target.Y += (values.maxYImpulseWithoutBoosts - target.Y) * Math.Clamp(values.slowDownLerpDeltaTimeMultiplierAfterMaxYImpulse * seconds, 0, 1);

        main = target + baseVelocity;
        if (Play.IsOn) movementValues.lastActiveVelocity = main;
        // Comes after the sum, so it tells from the next step on. A step of .02 seconds takes 2
        // percent; under gravity the height is left out.
        if (_movementElements.Count == 0) target -= (values.useGravity ? target with { Y = 0 } : target) * Math.Clamp(seconds, 0, 1);
        HandleStop(ref main);
    }

    public void AfterMove(float seconds)
    {
        if (_stopUpdatePlayer) return;
        // After a teleport one measurement is left out, as the last position doesn't belong to
        // this way.
        if (!_isTeleportedPosition)
        {
            Measure(seconds);
            GameEventsManager.PlayerMoved(_metersPerSecond);
            (movementValues.metersPerSecond, movementValues.metersPerSecondXZ) = (_metersPerSecond, _metersPerSecondXZ);
            GameEventsManager.PlayerMovementValuesChanged(movementValues);
        }
        _isTeleportedPosition = false;
        _lastPosition = motor.Position;
    }

    public void Touched(Collider collider) => _player.HandleCollision(collider);

    void Measure(float seconds)
    {
        var way = motor.Position - _lastPosition;
        _metersPerSecond = way.Length() / seconds;
        _metersPerSecondXZ = (way with { Y = 0 }).Length() / seconds;
    }

    /// <summary>Keeps the player inside the level's bounds, and a very fast one from being pressed through a ceiling.</summary>
    void HandleStop(ref Vector3 main)
    {
        ref var target = ref targetMovementVelocity;
        var (from, way) = (Object.Position, target.Flat());
        bool stopped = way != default && Space.Ray(from, way, _stopHandleRadius, InBoundsMask);
        if (stopped)
        {
            motor.MoveTo(_lastInBoundsPosition);
            (target.X, target.Z) = (0, 0);
            ClearMovementElementsAfterResetXZVelocity();
        }
        // The ray follows the sign of the target's height speed, so zero has to be ruled out. It
        // reaches 4 times .97, or 3.88, motor radii.
        if ((target.Y > FastRise || main.Y > FastMotorRise) && target.Y != 0
            && Space.Ray(from, Vector3.UnitY * MathF.Sign(target.Y), CeilingReaches * _stopHandleRadius, InBoundsMask))
        {
            target.Y = main.Y = 0;
            ClearMovementElementsAfterResetYVelocity();
            return;
        }
        // Kept only when neither ray stopped him, since this is where the next stop puts him back.
        if (!stopped) _lastInBoundsPosition = from;
    }
}
