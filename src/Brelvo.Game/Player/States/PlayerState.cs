using Brelvo.Game.Gameplay;
using Brelvo.Game.Gameplay.Buffs;
using Brelvo.Game.Level;

namespace Brelvo.Game.Player.States;

/// <summary>
/// One way of moving: how the speed grows, how the run follows the look, and where it leads. The public fields are written
/// by designers in data/player/states.jsonc. Only the current state hears what happens, see <see cref="StateEvents"/>.
/// </summary>
public abstract partial class PlayerState : ISavedState
{
    /// <summary>What this state reacts to: landing on a platform kind, jumping, losing the ground and so on.</summary>
    public PlayerStateID[] _stateTransitions = [];
    /// <summary>How much of a turn the run takes over in one step, 0 to 1.</summary>
    public float _rotationLerpSpeed = 1;
    public bool _canTransitSameStage;
    /// <summary>Whether entering it brings <see cref="maxSpeed"/> along.</summary>
    public bool setCustomMaxSpeedWhenActivate;
    public float maxSpeed;

    private protected Player _player = null!;
    private protected PlayerController _playerController = null!;
    private protected MovementStateMachine _stateMachine = null!;

    private protected ref PlayerMovementValues Values => ref _playerController.movementValues;
    private protected PlayerStates States => _player.States;

    public bool CanTransitSameStage => _canTransitSameStage;

    internal void Initialize(Player player, PlayerController playerController, MovementStateMachine stateMachine) =>
        (_player, _playerController, _stateMachine) = (player, playerController, stateMachine);

    internal bool Hears(PlayerStateID about) => Array.IndexOf(_stateTransitions, about) >= 0;

    public virtual void Enter()
    {
        if (setCustomMaxSpeedWhenActivate) Values.currentMaxSpeed = maxSpeed + Values.extraMaxSpeed;
        _playerController.UpdateFinalMaxSpeed();
    }

    public virtual void HandleInput() { }
    public virtual void LogicUpdate() { }

    public virtual void PhysicsUpdate(float deltaTime)
    {
        if (IsAccelerationMove()) Acceleration(deltaTime); else DownSpeed(deltaTime);
    }

    public virtual void Exit(PlayerState newState) { }

    /// <summary>Whoever really moves gains speed; whoever is held up by a wall or looks down loses it.</summary>
    public bool IsAccelerationMove()
    {
        if (Values.MPSForSlowDown <= Values.startSpeed) return Values.MPSForSlowDown < Values.metersPerSecond;
        Log.Error("Start speed can't less than mpsForSlowDown! in playerMovementValues!");
        return true;
    }

    public virtual void Acceleration(float deltaTime) => SpeedUp(Values.stepUpSpeed * deltaTime);

    private protected void SpeedUp(float by)
    {
        if (Play.IsOn && Values.currentSpeed <= _playerController._currentFinalMaxSpeed)
            Values.currentSpeed += by * (1 + GameplayBuffsController.Buffs.accelerationBuff);
    }

    public virtual void DownSpeed(float deltaTime)
    {
        if (Play.IsOn && Values.currentSpeed >= Values.startSpeed) Values.currentSpeed -= Values.slowDownSpeed * deltaTime;
    }

    /// <summary>Loses speed above the maximum little by little.</summary>
    public virtual void UpdateSpeed(float deltaTime)
    {
        if (Values.currentSpeed > _playerController._currentFinalMaxSpeed + Values.downSpeed * deltaTime) Values.currentSpeed -= Values.downSpeed * deltaTime;
    }

    /// <summary>Turns the run toward where the player looks, or where his keys point from there.</summary>
    public virtual void UpdateMovementDirection()
    {
        var look = _playerController.camera.Object.Forward;
        var goal = ReadMove() is { } move ? Along(move, look.Flat()) : look; // who looks down without keys runs slower
        ref var velocity = ref _playerController.baseVelocity;
        float share = Math.Clamp(_rotationLerpSpeed, 0, 1);
        velocity.X += (goal.X * _playerController._currentFinalSpeed - velocity.X) * share;
        velocity.Z += (goal.Z * _playerController._currentFinalSpeed - velocity.Z) * share;
    }

    /// <summary>Where keys or stick point, one long; nothing at all when the player runs by himself.</summary>
    private protected Vector2? ReadMove()
    {
        var type = PlayerControlSettingsManager.GetCurrentControlType();
        if (type == ControlType.Default) return null;
        var move = _player.input.Move;
        if (type == ControlType.Joystick) move += PlayerInput.Joystick?.Invoke() ?? default;
        return move.Length() is var length && length > .00001f ? move / length : default(Vector2);
    }

    private protected static Vector3 Along(Vector2 move, Vector3 ahead) =>
        new(move.Y * ahead.X + move.X * ahead.Z, move.Y * ahead.Y, move.Y * ahead.Z - move.X * ahead.X);

    public bool CanJump() => Values.canJump;

    public virtual void SaveStateCheckpoint() { }
    public virtual void LoadStateCheckpoint() { }
}
