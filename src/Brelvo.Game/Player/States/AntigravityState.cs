/*
 * Flies the player along his view while gravity and both speed limiters are off; Exit turns all
 * three on again. A flight may be bound to a time: EnableTemporaryEffect sets the timer,
 * PhysicsUpdate runs it down and ends the flight through AntigravityDisable. Checkpoints save and
 * restore the effect together with the time that is left.
 */
namespace Brelvo.Game.Player.States;

/// <summary>Flies where the player looks: in a zone without gravity, or for some seconds by a bonus.</summary>
public sealed class AntigravityState : PlayerState
{
    const float LetGo = .1f, MaxSpeedAfterwards = 60;

    /// <summary>
    /// The flag outlives Exit, so that Enter can announce the effect again. It is cleared when the
    /// time runs out, by ForgetTemporaryEffect, or by loading a checkpoint saved without it.
    /// </summary>
    bool _temporaryEffect, _temporaryEffectSaved;
    float _currentTemporaryTimer, _currentTemporaryTimerSaved;

    public override void Enter()
    {
        base.Enter();
        Values.useGravity = Values.speedUpLimiter = Values.speedDownLimiter = false;
        // The flight begins at the top speed of the moment instead of working up to it.
        Values.currentSpeed = _playerController._currentFinalMaxSpeed;
        Values._currentFallTimeForDie = 0;
        _player.stateID = PlayerStateID.Antigravity;
        if (_temporaryEffect) GameEventsManager.StartTemporaryAntigravity(); // goes on after a pause
    }

    /// <summary>Starts the time anew.</summary>
    public void EnableTemporaryEffect()
    {
        // A second bonus sets the timer back to its full length, without adding to the rest and
        // without a second start event.
        _currentTemporaryTimer = Values.temporaryAntigravityTimer;
        _playerController.AddMovementElement(Values.temporaryAntigravityStartMovementElement);
        if (!_temporaryEffect) GameEventsManager.StartTemporaryAntigravity();
        _temporaryEffect = true;
    }

    /// <summary>The rest of its time isn't taken into another attempt.</summary>
    internal void ForgetTemporaryEffect() => _temporaryEffect = false;

    // Far below the stage a flight is lost like a fall.
    public override void LogicUpdate() => Values._currentFallTimeForDie += Clock.Delta;

    public override void PhysicsUpdate(float deltaTime)
    {
        base.PhysicsUpdate(deltaTime);
        UpdateMovementDirection();
        UpdateSpeed(deltaTime);
        Acceleration(deltaTime); // twice as eager as on the ground
        // Without the temporary effect this returns before the timer is touched, so a zone's
        // flight has no time limit. With .01 left and a step of .02 the rest is -.01 and the
        // flight ends in this step; a rest of exactly 0 ends it too.
        if (!_temporaryEffect || (_currentTemporaryTimer -= deltaTime) > 0) return;
        // Cleared before AntigravityDisable, so that an Exit which follows from it doesn't raise
        // the completion a second time.
        _temporaryEffect = false;
        GameEventsManager.CompleteTemporaryAntigravity();
        AntigravityDisable();
        Sounds.PlayAt("Laser explosion 3", _playerController.Object);
    }

    public override void DownSpeed(float deltaTime) { }

    public override void UpdateSpeed(float deltaTime)
    {
        // Ground that is touched in flight is let go before the speed is worked out.
        if (_playerController.motor.OnAnyGround) _playerController.motor.ForceUnground(LetGo);
        base.UpdateSpeed(deltaTime);
    }

    public override void UpdateMovementDirection()
    {
        // Repeated in each step, so that gravity switched on since Enter doesn't last.
        Values.useGravity = false;
        var look = _playerController.camera.Object.Forward;
        // Without input he flies straight on along the view, so letting go of the keys doesn't
        // stop him.
        _playerController.baseVelocity = (ReadMove() is { } move ? Along(move, look) : look) * _playerController._currentFinalSpeed;
    }

    public override void Exit(PlayerState newState)
    {
        Values.useGravity = Values.speedUpLimiter = Values.speedDownLimiter = true;
        _playerController.baseVelocity = default;
        Values.currentMaxSpeed = MaxSpeedAfterwards;
        if (_temporaryEffect) GameEventsManager.CompleteTemporaryAntigravity();
    }

    public override void SaveStateCheckpoint() => (_temporaryEffectSaved, _currentTemporaryTimerSaved) = (_temporaryEffect, _currentTemporaryTimer);

    public override void LoadStateCheckpoint()
    {
        // The start is announced only when loading switches the effect on; if it was running
        // already, just the timer changes.
        bool before = _temporaryEffect;
        (_temporaryEffect, _currentTemporaryTimer) = (_temporaryEffectSaved, _currentTemporaryTimerSaved);
        if (_temporaryEffect && !before) GameEventsManager.StartTemporaryAntigravity();
    }
}
