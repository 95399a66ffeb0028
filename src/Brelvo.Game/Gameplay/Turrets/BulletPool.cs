using Brelvo.Game.Level;

namespace Brelvo.Game.Gameplay.Turrets;

/// <summary>
/// All bullets in the air. Each flies straight on until it meets something solid, and hits a player who comes near, unless
/// something stands in between.
/// </summary>
public sealed class BulletPool : MonoSingleton<BulletPool>, ISavedState
{
    /// <summary>A shot more than that is not fired.</summary>
    public const int MaxPoolSize = 512;
    /// <summary>So near a bullet has to come to the player.</summary>
    public const float PlayerRadius = 5;
    /// <summary>Seconds for which the light of a spent bullet goes on.</summary>
    public const float Glow = .25f;

    /// <param name="Life">Seconds that are left; below 0 nothing but its light does.</param>
    public record struct Bullet(Vector3 Place, Vector3 Dir, float Speed, float Life);

    static readonly LayerMask World = LayerMask.Only(Layers.Default);

    readonly Bullet[] _bullets = new Bullet[MaxPoolSize], _saved = new Bullet[MaxPoolSize];
    int _count, _savedCount;

    public static SceneObject Build()
    {
        var pool = new BulletPool();
        return new("Bullets") { Components = { pool, new BulletLights { Bullets = pool } } };
    }

    public ReadOnlySpan<Bullet> Active => _bullets.AsSpan(0, _count);

    protected override void OnEnable()
    {
        Listen(GameEventsManager.OnRestart, ResetAll);
        Listen(GameEventsManager.OnTryAgain, ResetAll);
        Listen(GameEventsManager.OnNextStageInitialized, ResetAll);
        Listen(GameEventsManager.OnCreatedCheckpoint, SaveStateCheckpoint);
        Listen(GameEventsManager.OnLoadSavedStateFromCheckpoint, LoadStateCheckpoint);
    }

    /// <param name="speed">Metres in a second.</param>
    /// <param name="lifeTime">Seconds.</param>
    public void Spawn(Vector3 position, Vector3 direction, float speed, float lifeTime)
    {
        if (_count < MaxPoolSize && direction != default) _bullets[_count++] = new(position, Vector3.Normalize(direction), speed, lifeTime);
    }

    public void ResetAll() => _count = 0;

    public void SaveStateCheckpoint()
    {
        Active.CopyTo(_saved);
        _savedCount = _count;
    }

    public void LoadStateCheckpoint()
    {
        _saved.AsSpan(0, _savedCount).CopyTo(_bullets);
        _count = _savedCount;
    }

    protected override void OnUpdate()
    {
        bool isLost = GameProcess.InstanceOrNone is { IsLoseWindowShow: true };
        if (!isLost && !Play.IsOn || Clock.Delta <= 0) return;
        for (int i = _count - 1; i >= 0; i--)
        {
            // After a loss they go out, or one would hang before the eyes of who looks back.
            if (isLost) _bullets[i].Life = MathF.Min(_bullets[i].Life, 0) - Clock.Delta;
            else Tick(ref _bullets[i], Clock.Delta);
            if (_bullets[i].Life <= -Glow) _bullets[i] = _bullets[--_count];
        }
    }

    static void Tick(ref Bullet bullet, float time)
    {
        bool isHeld = Play.IsStopped;
        if (!isHeld) bullet.Life -= time;
        if (bullet.Life <= 0) return;
        float way = bullet.Speed * time;
        if (!Play.IsFrozen)
        {
            bool hitsWorld = Space.Ray(bullet.Place, bullet.Dir, way, out var wall, World);
            if (hitsWorld) way = wall.Distance;
            if (HitsPlayer(bullet, way))
            {
                bullet.Life = 0;
                GameEventsManager.Lose();
                return;
            }
            if (hitsWorld) bullet.Life = 0;
        }
        if (!isHeld) bullet.Place += bullet.Dir * way;
    }

    static bool HitsPlayer(in Bullet bullet, float way)
    {
        if (Play.Player is not { } player) return false;
        var body = player.Position;
        var nearest = bullet.Place + bullet.Dir * Math.Clamp(Vector3.Dot(body - bullet.Place, bullet.Dir), 0, way);
        float distance = Vector3.Distance(nearest, body);
        return distance < PlayerRadius && !Space.Ray(nearest, body - nearest, distance, World);
    }
}
