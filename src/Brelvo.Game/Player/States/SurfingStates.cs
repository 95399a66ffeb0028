using System.Globalization;

namespace Brelvo.Game.Player.States;

/// <summary>Riding along a slanted face.</summary>
public class SurfingState : PlayerState
{
    const float LongestWithoutSurface = .1f, LookDown = 15;

    float _timeWithoutSurface;

    private protected virtual PlayerStateID Id => PlayerStateID.SurfingState;

    public override void Enter()
    {
        base.Enter();
        _player.stateID = Id;
        _timeWithoutSurface = 0;
        Values.IsOnPlatform = true;
        Values.useGravity = Values.speedUpLimiter = Values.speedDownLimiter = true;
    }

    public override void PhysicsUpdate(float deltaTime)
    {
        base.PhysicsUpdate(deltaTime);
        UpdateSpeed(deltaTime);
        UpdateMovementDirection();
        Values.AddSurfTimer(deltaTime);
        // A player who begins in the air, or slid off a wall, is told of no surface that he leaves. He must fall all the same.
        _timeWithoutSurface = HasSurface ? 0 : _timeWithoutSurface + deltaTime;
        if (_timeWithoutSurface >= LongestWithoutSurface) Air();
    }

    private protected virtual bool HasSurface => TouchesPlatform;

    private protected bool TouchesPlatform =>
        _player.playerTrigger.ContainsCollision(PlayerTrigger.Platform)
            || _player.playerTrigger.ContainsCollision(PlayerTrigger.ExtraSpeedPlatform);

    /// <summary>Whoever leaves a ramp rising is lifted a little more, once for each ramp.</summary>
    public override void Exit(PlayerState newState)
    {
        Values.isOnPlatform = false;
        if (TouchesPlatform) return;
        var lift = Values.surfStateExitWithPositiveVelocityYElement;
        string key = Space.Ray(_playerController.Object.Position, -_playerController.motor.Up, LookDown, out var below, _playerController.InBoundsMask)
            ? below.Collider.Id.ToString(CultureInfo.InvariantCulture) : lift.id;
        _playerController.AddMovementElement(lift, Values.nextMovementAfterSurfPositiveVelocity, key);
    }
}

/// <summary>Riding along a speed lane.</summary>
public sealed class ExtraSurfing : SurfingState
{
    private protected override PlayerStateID Id => PlayerStateID.ExtraSurfingState;

    public override void Enter()
    {
        base.Enter();
        if (setCustomMaxSpeedWhenActivate) Values.currentMaxSpeed = maxSpeed + Values.extraMaxSpeedAcceleration;
    }

    public override void Acceleration(float deltaTime) => SpeedUp(Values.stepUpSpeedAccelerationPlatform * deltaTime);
}

/// <summary>Running along a wall that leans back a little.</summary>
public sealed class WallSurfingState : SurfingState
{
    const float SteepestWall = 89;

    public bool _canJump;
    float _slopeBefore;

    private protected override PlayerStateID Id => PlayerStateID.WallSurfing;
    private protected override bool HasSurface => TouchesPlatform || _player.playerTrigger.ContainsCollision(Player.Wall);

    public override void Enter()
    {
        base.Enter();
        _slopeBefore = _playerController.motor.MaxStableSlope;
        _playerController.motor.MaxStableSlope = SteepestWall;
    }

    public override void PhysicsUpdate(float deltaTime)
    {
        base.PhysicsUpdate(deltaTime);
        Values.AddOtherSurfaceTimer(deltaTime);
    }

    public override void Exit(PlayerState newState)
    {
        // Otherwise every ramp would be a floor from now on.
        _playerController.motor.MaxStableSlope = _slopeBefore;
        base.Exit(newState);
    }

    public override void Jump() { if (_canJump) base.Jump(); }
}
