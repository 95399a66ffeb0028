using Brelvo.Game.Gameplay;
using Brelvo.Game.Gameplay.Buffs;
using Brelvo.Game.Level;
using Brelvo.Game.Player.Look;

namespace Brelvo.Game.Player;

/// <summary>
/// Turns what the current movement state wants into the velocity of the character's motor, and keeps the measured speeds,
/// the time in the air and the speed limit. See the parts: the velocity step, the movement elements, the resets.
/// </summary>
public sealed partial class PlayerController : Component, IPlayerController, ICharacterController, ISavedState
{
    const float ProbeShare = .97f, StillHeight = .005f, TimeToBeStanding = .1f;

    /// <summary>The movement record, held by value.</summary>
    public PlayerMovementValues movementValues;
    public required CharacterMotor motor { get; init; }
    public required RotateCamera camera { get; init; }

    /// <summary>Up, down and everything that pushes.</summary>
    public Vector3 targetMovementVelocity;
    /// <summary>The run along the ground, from the current state.</summary>
    public Vector3 baseVelocity;

    /// <summary>The speed limit in force, with tricks and buffs.</summary>
    public float _currentFinalMaxSpeed;
    public float _currentFinalSpeed;

    IPlayer _player = null!;
    bool _isInitialized, _movementValuesInitialized, _isJumping, _onGround, _stopUpdatePlayer = true;
    float _currentTimeLowYDifference, _stopHandleRadius;
    Vector3 _currentGravitation;

    /// <summary>What bounds the play space.</summary>
    public LayerMask InBoundsMask { get; } = LayerMask.Only(Layers.Default);

    public void Initialize(IPlayer player)
    {
        motor.Controller = this;
        _stopUpdatePlayer = true;
        _player = player;
        _stopHandleRadius = ProbeShare * motor.Radius;

        Listen(GameEventsManager.OnBeforeNextStageInitialized, () =>
        {
            ResetGravity();
            ResetLastPosition();
            RecoveryJump();
            AddAfterTransitionMovementElement();
        });
        Listen(GameEventsManager.OnCollectTeleportToSpawn, CollectedTeleport);
        Listen(GameEventsManager.OnCollectTeleportToCustomPoint, _ => CollectedTeleport());
        Listen(GameEventsManager.OnTryAgain, ResetAllMovement);
        Listen(GameEventsManager.OnRestart, ResetAllMovement);
        Listen(GameEventsManager.OnSkippedStage, ResetAllMovement);
        Listen(GameEventsManager.OnTeleportToSpawn, () => { ResetLastPosition(); AddAfterTransitionMovementElement(); });
        Listen(GameEventsManager.OnRecoveryJump, RecoveryJump);
        Listen(GameEventsManager.OnHitImpulse, HitImpulse);
        Listen(GameEventsManager.OnEnergyBarrier, ResetAllEnergy);
        Listen(GameEventsManager.OnStartPolygonRunChallenge, () => { ResetMovementElements(); ResetLastPosition(); ResetGravity(); ResetMovement(); });
        Listen(GameEventsManager.OnCreatedCheckpoint, SaveStateCheckpoint);
        Listen(GameEventsManager.OnLoadSavedStateFromCheckpoint, LoadStateCheckpoint);
        Listen(PlayerInput.OnJumpStarted, JumpStarted);
        Listen(PlayerInput.OnJumpCanceled, CancelJump);

        ResetLastPosition();
        _isInitialized = true;
    }

    public PlayerMovementValues GetPlayerMovementValues() => movementValues;

    public void SetPlayerMovementValues(PlayerMovementValues values, bool recoveryJump)
    {
        movementValues = values;
        if (recoveryJump) RecoveryJump();
        _movementValuesInitialized = true;
    }

    public void TeleportToPoint(Vector3 point, Quaternion rotation)
    {
        motor.SetPosition(point);
        ResetLastPosition();
        camera.SetSpawnPointRotation(rotation);
    }

    public float GetFinalCurrentSpeed() => _currentFinalSpeed;
    public float GetFinalCurrentMaxSpeed() => _currentFinalMaxSpeed;
    public SceneObject GetTransform() => Object;
    public bool IsJumping() => _isJumping;
    public void SetCurrentSpeed(int speed) => movementValues.currentSpeed = _currentFinalSpeed = speed;
    public PlayerStateID GetPlayerStateID() => _player.GetPlayerStateID();

    /// <summary>He has fallen too deep, or past everything that could still catch him.</summary>
    bool IsUnderMap => movementValues._currentFallTimeForDie >= movementValues._maxFallTimeForDie
        && (Object.Position.Y < movementValues._maxFallUnderMapDistanceForDie
            || movementValues.useGravity && Play.Run?.GetCurrentStage() is { } stage
                && !stage.CanCatch(Object.Position, _metersPerSecondXZ, -_currentGravitation.Y));

    protected override void OnFixedStep()
    {
        // Also between two frames, or the run would be another one where frames take longer than steps.
        if (!_stopUpdatePlayer) _currentFinalSpeed = movementValues.currentSpeed;
        _stopUpdatePlayer = !(Play.IsGameScene && Play.IsOn && !Play.IsLoading && _isInitialized && _movementValuesInitialized);
    }

    protected override void OnUpdate()
    {
        if (_stopUpdatePlayer || !Play.IsOn) return;
        if (!motor.Enabled && !IsUnderMap) motor.Enabled = true;
        movementValues.UpdateJumpDelay(Clock.Delta);
        UpdateAirTime();
        _currentFinalSpeed = movementValues.currentSpeed;
        UpdateFinalMaxSpeed();
        _currentGravitation = movementValues.gravity * (1 - GameplayBuffsController.Buffs.gravitationBuff);
        movementValues.UpdateJumpProgress(false);
        UpdateTricksMultiplier();
    }

    /// <summary>States that bring a maximum speed of their own call it when they are entered.</summary>
    public void UpdateFinalMaxSpeed() => _currentFinalMaxSpeed =
        movementValues.currentMaxSpeed * movementValues.tricksCurrentSpeedMultiplier * (GameplayBuffsController.Buffs.speedBuff + 1);

    // Whoever keeps his height for a moment stands on something. The drawn height is compared with the last step's.
    void UpdateAirTime()
    {
        bool still = MathF.Abs(Object.Position.Y - _lastPosition.Y) < StillHeight;
        _currentTimeLowYDifference = still ? _currentTimeLowYDifference + Clock.Delta : 0;
        _onGround = _currentTimeLowYDifference >= TimeToBeStanding;
        if (_onGround || GetPlayerStateID() != PlayerStateID.AirState) movementValues.ResetAirTime();
        else movementValues.AddAirTime(Clock.Delta);
    }

    // Without a combo the limit is what designers set.
    void UpdateTricksMultiplier()
    {
        if (Play.Run is not { MaxComboMultiplier: > 1 and var most } run) return;
        movementValues.tricksCurrentSpeedMultiplier = 1
            + Math.Clamp((run.CurrentComboMultiplier - 1) / (most - 1), 0, 1) * movementValues.tricksCurrentSpeedMaxMultiplier;
    }
}
