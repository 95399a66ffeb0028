/*
 * Freezes the player for a pause and keeps the speed, velocity and gravity it takes from him.
 * Enter stores them and Exit writes them back; Unpause returns to the machine's LastState, whose
 * own Enter then runs on the restored values. A loss meanwhile rewrites what is stored and leaves
 * him frozen.
 */
namespace Brelvo.Game.Player.States;

/// <summary>Stands still until the game goes on, then lets the state before it go on as it was.</summary>
public sealed class PlayerPauseState : PlayerState
{
    float _lastSpeed;
    Vector3 _lastVelocity;
    bool _useGravityCached;

    public override void Enter()
    {
        base.Enter();
        _player.stateID = PlayerStateID.PlayerPauseState;
        (_lastSpeed, _lastVelocity, _useGravityCached) = (Values.currentSpeed, _playerController.targetMovementVelocity, Values.useGravity);
        Stand(true);
    }

    public override void HandleInput() => Values.currentSpeed = 0;
    public override void Unpause() => _stateMachine.ChangeState(_stateMachine.LastState!);

    public override void Exit(PlayerState newState)
    {
        Stand(false);
        (Values.currentSpeed, _playerController.targetMovementVelocity, Values.useGravity) = (_lastSpeed, _lastVelocity, _useGravityCached);
    }

    /// <summary>Whoever loses during a pause goes on from rest, falling.</summary>
    public override void ResetState()
    {
        StopMoving();
        (_lastSpeed, _lastVelocity, _useGravityCached) = (Values.startSpeed, default, true);
        // StopMoving has just put start speed and gravity on the live values, so he must be
        // stilled again.
        Stand(true);
        // Unpause now leads to the air, not back to the surface he lost on.
        _stateMachine.LastState = States.airState;
        States.AntigravityState.ForgetTemporaryEffect();
    }

    void Stand(bool still)
    {
        _playerController.motor.Enabled = _playerController.motor.ReportsTouches = !still;
        if (!still) return;
        _playerController.targetMovementVelocity = default;
        Values.currentSpeed = 0;
        Values.useGravity = false;
    }
}
