namespace Brelvo.Game.Player;

/// <summary>Where a movement element pushes: by the look camera's axes, or up and down.</summary>
public enum MovementElementDirection { Forward, Backward, Right, Left, Up, Down }

/// <summary>
/// A timed push: half of a jump, a bounce, a boost. Designers write templates; each use makes a live copy, which gives its
/// velocity to the player step by step.
/// </summary>
public sealed partial record MovementElementState
{
    /// <summary>Two live elements never bear the same id. Empty: as many as you like.</summary>
    public string id = "";
    /// <summary>Seconds.</summary>
    public float duration;
    /// <summary>Metres per second along the direction.</summary>
    public float force;
    public MovementElementDirection direction;
    /// <summary>Keeps the first direction instead of following the look.</summary>
    public bool setDirectionOnlyWhenInitialize;
    /// <summary>Gives all its velocity in one step. Without this and without easing it gives it again at every step, like a rocket.</summary>
    public bool onlyOnceUse;
    /// <summary>Upward elements need it, or firm ground swallows them.</summary>
    public bool forceUnground;
    public bool disableSpeedUpLimiterWhileActive;
    public bool disableSpeedDownLimiterWhileActive;
    public bool disableGravityWhileActive;
    /// <summary>Counts for tricks.</summary>
    public bool dynamicTrick;
    public bool activateOnlyIfUpVelocityPositive;
    /// <summary>Letting go of the jump button cuts it short.</summary>
    public bool isJumpElement;
    public bool jumpCanceled;
    /// <summary>So much of a jump happens however short the tap.</summary>
    public float minJumpProgressInPercentage;
    public Ease easeVelocity;
    /// <summary>Above 0, a fast player is pushed harder: by this share for every 25 metres per second.</summary>
    public float currentXZVelocityMultiplier;
    public bool moveOnlyXZ;
    public bool removeEarnedVelocityAfterComplete;
    public bool removeVelocityOnlyIfUpVelocityNonNegative;
    public bool removeVelocityAfterDurationExpire;
    public float removeEarnedVelocityMultiplier = 1;
    /// <summary>A wall ends it.</summary>
    public bool clearMovementElementIfResetXZVelocity;
    /// <summary>A ceiling or floor ends it.</summary>
    public bool clearMovementElementIfResetYVelocity;
    /// <summary>Stops a fall before it pushes.</summary>
    public bool removeNegativeUpVelocity;
    public bool stopIfOnPlatform;
    public Vector3 slowdownVelocityAfterDurationExpire;
    /// <summary>While it pushes, the running speed is set to <see cref="forceToSpeedValue"/>.</summary>
    public bool addForceToSpeed;
    public float forceToSpeedValue;
    public bool removeSpeedAfterDurationExpire;
    /// <summary>Follows when its time has run out.</summary>
    public MovementElementState? nextMovementAfterComplete;

    Progress _run;
    PlayerController? _playerController;

    struct Progress
    {
        public float currentDuration;
        public bool wasUse, wasEarnedVelocity, fullComplete;
        public Vector3 earnedVelocity, lastVelocity;
        public Vector3? directionVector;
        public float? velocityMultiplier;
    }

    /// <summary>A blank element.</summary>
    public MovementElementState() { }

    /// <summary>A fresh live copy of a template.</summary>
    public MovementElementState(
        MovementElementState template, PlayerController? playerController, MovementElementState? next = null, string customId = "")
        : this(template)
    {
        Adopt(playerController, next, customId);
        _run = new() { currentDuration = duration };
    }

    /// <summary>A copy that goes on where the other stands.</summary>
    public static MovementElementState LoadState(
        MovementElementState source, PlayerController? playerController, MovementElementState? next, string customId = "")
    {
        var copy = source with { };
        copy.Adopt(playerController, next, customId);
        return copy;
    }

    void Adopt(PlayerController? playerController, MovementElementState? next, string customId)
    {
        (_playerController, nextMovementAfterComplete) = (playerController, next);
        if (customId != "") id = customId;
    }

    public bool WasUse { get => _run.wasUse; internal set => _run.wasUse = value; }
    public Vector3 EarnedVelocity { get => _run.earnedVelocity; internal set => _run.earnedVelocity = value; }
    public bool FullComplete => _run.fullComplete;
    public void SetFullComplete() => _run.fullComplete = true;
    public bool DurationIsExpired => _run.currentDuration == 0;
    public float GetProgressInPercent() => duration < .0001f ? 0 : (1 - _run.currentDuration / duration) * 100;
    public void SubtractTime(float time) => _run.currentDuration = MathF.Max(_run.currentDuration - time, 0);
}
