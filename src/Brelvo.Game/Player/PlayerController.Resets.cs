using Brelvo.Game.Level;

namespace Brelvo.Game.Player;

/// <summary>Fresh starts after a loss, a portal or a teleport, and the way back to a checkpoint.</summary>
public sealed partial class PlayerController
{
    const float FirstMaxSpeed = 60;

    readonly List<MovementElementState> _saveStateMovementElements = [];
    Vector3 _saveStatetargetMovementVelocity, _saveStatebaseVelocity;

    public void SetStartSpeed() => movementValues.currentSpeed = movementValues.startSpeed;
    public void ResetGravity() => motor.Velocity.Y = 0;

    /// <summary>The blunt front of a ramp carries nobody: whoever runs into it bounces off and falls, and whoever clips its edge isn't thrown up.</summary>
    public void RunInto(Collider front)
    {
        const float straightAhead = .9f, bounce = 12;
        var way = front.ClosestPoint(motor.Position) - motor.Position;
        float fall = MathF.Min(targetMovementVelocity.Y, 0);
        motor.Velocity.Y = MathF.Min(motor.Velocity.Y, 0);
        if (Vector3.Dot(way, front.Object.Forward) > straightAhead * way.Length())
        {
            (baseVelocity.X, baseVelocity.Z) = (0, 0);
            targetMovementVelocity = front.Object.Forward * -bounce;
        }
        targetMovementVelocity.Y = fall;
    }

    /// <summary>The next step's way is a jump in position and not measured.</summary>
    public void ResetLastPosition()
    {
        _lastPosition = motor.Position;
        _isTeleportedPosition = true;
    }

    public void ResetMovementElements()
    {
        _movementElements.Clear();
        movementValues.CurrentJumpState.SetFullComplete();
        motor.Velocity = targetMovementVelocity = default;
    }

    public void ResetMovement()
    {
        motor.Velocity = targetMovementVelocity = default;
        movementValues.currentMaxSpeed = FirstMaxSpeed;
        SetStartSpeed();
    }

    public void ResetAllMovement()
    {
        ResetGravity();
        ResetMovementElements();
        RecoveryJump();
        ResetLastPosition();
        ResetMovement();
        movementValues.metersPerSecond = movementValues.metersPerSecondXZ = 0;
    }

    public void CollectedTeleport()
    {
        RecoveryJump();
        ResetLastPosition();
        AddAfterTransitionMovementElement();
    }

    public void AddAfterTransitionMovementElement()
    {
        if (_isInitialized && Play.IsLevelReady && Play.IsOn) AddMovementElement(movementValues.afterTeleportMovementElement);
    }

    /// <summary>The player passes from one stage to the next.</summary>
    public void UpdateValuesAfterTransit() => SettingsController.InstanceOrNone?.PlayerTransitionVibration();

    /// <summary>The jump is ready at once, and everybody hears it.</summary>
    public void RecoveryJump()
    {
        movementValues.SetFullJumpProgress();
        movementValues.CanJump = true;
        GameEventsManager.JumpReady();
    }

    public void SetJumpProgress(float progress)
    {
        bool full = movementValues.SetJumpProgress(progress);
        movementValues.CanJump = full;
        if (full) GameEventsManager.JumpReady();
    }

    /// <summary>Takes the jump away as if it had just been used, and ends every push.</summary>
    public void ResetAllEnergy()
    {
        Drop(Any);
        movementValues.UseJump();
    }

    public void SaveStateCheckpoint()
    {
        _saveStateMovementElements.Clear();
        foreach (var element in _movementElements) _saveStateMovementElements.Add(Copy(element));
        (_saveStatetargetMovementVelocity, _saveStatebaseVelocity) = (targetMovementVelocity, baseVelocity);
        _player.SaveCheckpointState();
    }

    public void LoadStateCheckpoint()
    {
        _movementElements.Clear();
        foreach (var element in _saveStateMovementElements) _movementElements.Add(Copy(element));
        (targetMovementVelocity, baseVelocity) = (_saveStatetargetMovementVelocity, _saveStatebaseVelocity);
        _loadedCheckpoint = true;
        _player.LoadCheckpointState();
    }

    MovementElementState Copy(MovementElementState element) => MovementElementState.LoadState(element, this, element.nextMovementAfterComplete);
}
