using Brelvo.Game.Level;

namespace Brelvo.Game.Gameplay.Turrets;

/// <summary>
/// A gun that wakes when the player comes near. It turns toward him or ahead of him, shoots when it has him before the barrel
/// and nothing stands in between, and breaks by a strike of the knife.
/// </summary>
public sealed class Turret : StageThing<Turret.Aim>, ICollectable, ICause, IEffect
{
    /// <param name="Told">Whether a sentence woke it or sent it to sleep.</param>
    /// <param name="Timer">Seconds since the last shot.</param>
    /// <param name="LastTarget">Where the player was a moment ago, if it saw him.</param>
    public record struct Aim(bool IsActive, bool IsDestroyed, bool? Told, float Timer, Vector3? LastTarget, float Yaw, float Pitch);

    // What a designer sets
    public required float Range { get; init; }
    /// <summary>Seconds between two shots.</summary>
    public required float AttackSpeed { get; init; }
    /// <summary>0 aims where the player is, 1 where he will be when the bullet comes.</summary>
    public float Preemption { get; init; }
    public required float BulletSpeed { get; init; }
    public required float BulletLife { get; init; }
    public TurretRotation Rotation { get; init; } = new();
    /// <summary>Full opening of the cone over which its shots scatter, in degrees.</summary>
    public float SpreadAngle { get; init; }
    /// <summary>Where it shoots in place of the player, steadily, as long as he is in range.</summary>
    public SceneObject? CustomTarget { get; set; }
    /// <summary>It sleeps until a sentence wakes it, whoever comes near.</summary>
    public bool WaitsForCall { get; set; }

    public required SceneObject Head { get; init; }
    /// <summary>Where bullets leave, ahead of the head's middle.</summary>
    public required float Muzzle { get; init; }
    /// <summary>Shown while it has the player before its barrel.</summary>
    public required SceneObject Sight { get; init; }

    static readonly LayerMask World = LayerMask.Only(Layers.Default);

    readonly GameEvent _onStruck = new();
    public GameEvent Happened => _onStruck;
    public bool IsActive => State.IsActive;

    bool IsAwake => State.Told ?? !WaitsForCall;

    public void Do(Deed deed)
    {
        if (deed == Deed.Breaks) DestroyTurret(destroyByPlayer: false);
        else State.Told = deed == Deed.Wakes;
    }

    public void DestroyTurret(bool destroyByPlayer)
    {
        if (State.IsDestroyed) return;
        State.IsDestroyed = true;
        Show();
        Burst.At(Head.Position, "Turret");
        Sounds.PlayAt("Crash 1", Object.Position);
        if (!destroyByPlayer) return;
        SaveManager.DESTROYED_TURRETS++;
        GameEventsManager.DestroyTurret();
        _onStruck.Raise();
    }

    protected override void Show()
    {
        Head.SetActive(!State.IsDestroyed);
        Head.LocalRotation = TurretRotation.Pose(State.Yaw, State.Pitch);
        Sight.SetActive(false);
    }

    // In steps, so that it turns and shoots the same at any frame rate.
    protected override void OnFixedStep()
    {
        if (!Play.IsOn || Play.IsStopped || Play.IsFrozen || State.IsDestroyed) return;
        bool covers = Play.Player is { } player && HandleActive(player.Position);
        if (Sight.ActiveSelf != covers) Sight.SetActive(covers);
    }

    /// <summary>Whether it has the player before its barrel.</summary>
    bool HandleActive(Vector3 player)
    {
        Vector3 from = Head.Position, target = CustomTarget?.Position ?? player, way = target - from;
        float distance = way.Length();
        State.IsActive = IsAwake && Vector3.Distance(from, player) < Range;
        if (!State.IsActive || distance <= Muzzle || Space.Ray(from + way / distance * Muzzle, way, distance - Muzzle, World))
        {
            State.LastTarget = null;
            return false;
        }
        var velocity = (target - (State.LastTarget ?? target)) / Clock.FixedStep;
        State.LastTarget = target;
        State.Timer += Clock.FixedStep;

        var aim = Vector3.Transform(way + velocity * (Flight(way, velocity) * Preemption), Quaternion.Inverse(Object.Rotation));
        (State.Yaw, State.Pitch) = Rotation.LookAt(aim, State.Yaw, State.Pitch, Clock.FixedStep);
        Head.LocalRotation = TurretRotation.Pose(State.Yaw, State.Pitch);
        bool covers = Rotation.IsCoverForFire(aim, State.Yaw, State.Pitch);
        if ((covers || CustomTarget != null) && State.Timer > AttackSpeed) Fire();
        return covers;
    }

    /// <summary>Seconds until a bullet meets who runs on like this; to where he is now, if he outruns it.</summary>
    float Flight(Vector3 way, Vector3 velocity)
    {
        float a = BulletSpeed * BulletSpeed - velocity.LengthSquared(), b = Vector3.Dot(way, velocity), c = way.LengthSquared(), root = b * b + a * c;
        float time = root < 0 || a == 0 ? -1 : (b + MathF.Sqrt(root)) / a;
        return time > 0 ? time : MathF.Sqrt(c) / BulletSpeed;
    }

    void Fire()
    {
        State.Timer = 0;
        var ahead = Head.Forward;
        BulletPool.InstanceOrNone?.Spawn(Head.Position + ahead * Muzzle, ApplySpread(ahead), BulletSpeed, BulletLife);
        Sounds.PlayAt("Laser explosion", Object);
    }

    /// <summary>Any direction within the cone, as often at its rim as in its middle.</summary>
    Vector3 ApplySpread(Vector3 ahead)
    {
        float off = MathF.Tan(SpreadAngle / 2 * MathF.PI / 180) * MathF.Sqrt(Chance.Range(0, 1f));
        var (sin, cos) = MathF.SinCos(Chance.Range(0, MathF.Tau));
        return ahead + (Head.Right * cos + Head.Up * sin) * off;
    }

    // The knife's side
    public bool Collect(SceneObject fromTransform)
    {
        DestroyTurret(destroyByPlayer: true);
        return true;
    }

    public void Disable() => Object.SetActive(false);
    void ICollectable.Destroy() => Disable();
    public bool IsCollected => State.IsDestroyed;
    public bool CanCollected => true;
    public float GetMaxCollectDistance() => ICollectable.FromAnywhere;
    public SceneObject? GetGameObject() => Object.OrNone();
    public Collider? GetPhysicalBoundsCollider() => null;
}
