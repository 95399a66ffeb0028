using System.Text.Json.Serialization;

namespace Brelvo.Game.Player;

/// <summary>
/// How the player moves: what a designer set, and where the movement stands now. Copied whole wherever it travels.
/// Speeds are metres per second, rates metres per second per second, times seconds.
/// </summary>
public partial struct PlayerMovementValues
{
    // Running speed. The player always runs; the states turn this into a velocity.
    /// <summary>Given at the start and after a loss; braking never takes the speed below it.</summary>
    public float startSpeed;
    public float currentSpeed;
    public float currentMaxSpeed;
    /// <summary>Added to the maximum speed that a state brings; endless runs raise it.</summary>
    public float extraMaxSpeed;
    public float extraMaxSpeedAcceleration;
    public float slowDownSpeed;
    /// <summary>Who really moves slower than this, against a wall or looking down, loses speed. Never above <see cref="startSpeed"/>.</summary>
    public float MPSForSlowDown;
    /// <summary>How fast a speed above the maximum is lost.</summary>
    public float downSpeed;
    public float stepUpSpeed;
    public float stepUpSpeedAccelerationPlatform;

    // Up and down.
    public float maxUpSpeed;
    public float maxDownSpeed;
    /// <summary>A rise faster than this is pulled back when no element drives it.</summary>
    public float maxYImpulseWithoutBoosts;
    public float slowDownLerpDeltaTimeMultiplierAfterMaxYImpulse;
    public bool speedUpLimiter;
    public bool speedDownLimiter;
    public Vector3 gravity;
    public bool useGravity;
    public float temporaryAntigravityTimer;

    // What was measured in the last step.
    public float metersPerSecond;
    public float metersPerSecondXZ;
    public bool isOnPlatform;
    public Vector3 lastActiveVelocity;
    public Vector3 lastPlatformPosition;
    /// <summary>Since the player left the ground. 0 while standing.</summary>
    public float _currentTimeInAir;

    // The jump, see PlayerMovementValues.Jump.cs.
    public bool canJump;
    /// <summary>So many bounces reload the jump; 0: it needs no reload.</summary>
    public int reloadJumpBhopCount;
    public int reloadJumpBhopCountCurrent;
    public float reloadJumpSurfDelay;
    public float reloadJumpSurfCurrentTimer;
    public float reloadJumpOtherSurfaceDelay;
    public float reloadJumpOtherSurfaceTimer;
    public float jumpDelay;
    /// <summary>Who jumps this soon after leaving a surface jumps flatter and much faster.</summary>
    public float maxDelayForFastJump;
    public float currentJumpDelayTimer;
    public float timeAfterJump;
    public bool jumpDelayCompleted;
    public float reloadJumpProgress;

    /// <summary>The live jump element that was added last.</summary>
    MovementElementState? _currentJumpState;
    float _lastJumpProgress, _lastCurrentJumpStateProgress, _maxHoldJumpBtProgress;
    bool _lastFastJumpState, _jumpChargePlaying;

    // Tricks.
    public float tricksCurrentSpeedMaxMultiplier;
    public float tricksCurrentSpeedMultiplier;
    public bool disableTricks;

    // Templates. Nobody changes them in place: who needs a stronger one makes a copy.
    public MovementElementState jumpMovementElement;
    public MovementElementState jumpMovementForwardElement;
    public MovementElementState fastJumpMovementElement;
    public MovementElementState fastJumpMovementForwardElement;
    public MovementElementState nextMovementAfterJump;
    public MovementElementState bhopMegaJumpElement;
    public MovementElementState bhopMovementElement;
    public MovementElementState bhopMovementForwardElement;
    public MovementElementState bhopAccelerationUpMovementElement;
    public MovementElementState bhopAccelerationMovementElement;
    public MovementElementState nextMovementAfterBhop;
    public MovementElementState surfStateExitWithPositiveVelocityYElement;
    public MovementElementState nextMovementAfterSurfPositiveVelocity;
    public MovementElementState afterTeleportMovementElement;
    public MovementElementState temporaryAntigravityStartMovementElement;

    // Falling out of the level.
    public float _currentFallTimeForDie;
    public float _maxFallTimeForDie;
    public float _maxFallUnderMapDistanceForDie;

    public void AddAirTime(float time) => _currentTimeInAir += time;
    public void ResetAirTime() => _currentTimeInAir = 0;

    [JsonIgnore]
    public bool IsOnPlatform
    {
        readonly get => isOnPlatform;
        set
        {
            bool landed = value && !isOnPlatform;
            isOnPlatform = value;
            if (landed) JumpReady();
        }
    }
}
