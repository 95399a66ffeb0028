namespace Brelvo.Game.Player.States;

/// <summary>
/// What all pads share: the state throws the player and hands over to the air at once. While he still touches the pad it is
/// entered again at each step; the name under which the throw runs lets the next one wait for the end of the last.
/// </summary>
public abstract class PadState : PlayerState
{
    private protected abstract PlayerStateID Id { get; }
    private protected abstract string PadTag { get; }
    private protected abstract MovementElementState Throw { get; }

    public override void Enter()
    {
        base.Enter();
        _player.stateID = Id;
        Values.IsOnPlatform = true;
        Values.useGravity = Values.speedDownLimiter = true;
        Values.ResetAirTime();
        JumpBhop();
    }

    public virtual void JumpBhop()
    {
        string key = _player.playerTrigger.ContainsCollision(PadTag) ? PadTag : Throw.id;
        if (!_playerController.ContainsMovementElement(key)) Push(key);
        Air();
    }

    private protected abstract void Push(string key);

    public override void Exit(PlayerState newState) => Values.isOnPlatform = false;
}

/// <summary>A bounce.</summary>
public sealed class BhopState : PadState
{
    private protected override PlayerStateID Id => PlayerStateID.BhopState;
    private protected override string PadTag => PlayerTrigger.BhopPlatform;
    private protected override MovementElementState Throw => Values.bhopMovementElement;

    public override void Enter()
    {
        Values.speedUpLimiter = false;
        base.Enter();
    }

    private protected override void Push(string key)
    {
        _playerController.AddMovementElement(Throw, Values.nextMovementAfterBhop, key);
        _playerController.AddMovementElement(Values.bhopMovementForwardElement);
    }
}

/// <summary>A throw high up, as strong as the pad says.</summary>
public sealed class BhopMegaJumpState : PadState
{
    internal float JumpForce;

    private protected override PlayerStateID Id => PlayerStateID.BhopMegaJumpState;
    private protected override string PadTag => PlayerTrigger.BhopPlatformMegaJump;
    private protected override MovementElementState Throw => Values.bhopMegaJumpElement;

    private protected override void Push(string key) =>
        _playerController.AddMovementElement(Throw with { force = JumpForce, easeVelocity = Ease.OutQuint }, null, key);
}

/// <summary>A throw ahead at top speed.</summary>
public sealed class BhopAccelerationPlatformState : PadState
{
    /// <summary>Of the pad last touched; the throw keeps its own.</summary>
    internal float AccelerationForce;

    private protected override PlayerStateID Id => PlayerStateID.BhopAccelerationPlatformState;
    private protected override string PadTag => PlayerTrigger.BhopAccelerationJumpPlatform;
    private protected override MovementElementState Throw => Values.bhopAccelerationMovementElement;

    public override void Enter()
    {
        Values.speedUpLimiter = false;
        base.Enter();
    }

    public override void JumpBhop()
    {
        Values.currentSpeed = _playerController._currentFinalMaxSpeed;
        base.JumpBhop();
    }

    private protected override void Push(string key)
    {
        _playerController.AddMovementElement(Throw, null, key);
        _playerController.AddMovementElement(Values.bhopAccelerationUpMovementElement);
        Sounds.PlayAt("Laser explosion", _player.Object);
    }
}
