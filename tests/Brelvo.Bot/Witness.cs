using Brelvo.Engine.Physics;
using Brelvo.Game.Gameplay;
using Brelvo.Game.Gameplay.Curtains;
using Brelvo.Game.Gameplay.Ghosts;
using Brelvo.Game.Gameplay.HitBonuses;
using Brelvo.Game.Gameplay.MoneyCases;
using Brelvo.Game.Gameplay.Platforms;
using Brelvo.Game.Gameplay.Secrets;
using Brelvo.Game.Gameplay.Turrets;
using Brelvo.Game.Gameplay.Weapons;
using Brelvo.Game.Gameplay.Zones;
using Brelvo.Game.Level.Design;
using Brelvo.Game.Player;

namespace Brelvo.Bot;

/// <summary>Sees what the things of a stage do while somebody rides it: what he strikes and when, what opens, who shoots.</summary>
sealed class Witness
{
    const float KnifeFrom = -1.25f, KnifeTo = 4.75f, KnifeSide = .5f;

    readonly IReadOnlyList<Placed> _things;
    readonly PlayerController _player;
    readonly SceneObject?[] _objects;
    readonly GameObjectsSwitcher[] _rows;
    readonly Dictionary<int, float> _times = [], _opened = [], _passed = [];
    float _clock;
    int _bullets;

    /// <param name="stage">With the things as they were built from this list.</param>
    public Witness(IReadOnlyList<Placed> things, PlayerController player, SceneObject stage)
    {
        (_things, _player) = (things, player);
        _rows = [.. stage.All<GameObjectsSwitcher>().Where(s => s.Object.IsActive)];
        // What is away is of the other mode, or comes later.
        var parts = stage.All<Component>().Where(c => c is ICollectable or LightCurtain or TemporaryZone)
            .OrderByDescending(c => c.Object.IsActive).ToList();
        _objects =
        [
            .. things.Select(t => parts.Find(
                p => Vector3.DistanceSquared(p is GhostEnemy walker ? walker.Path[0] : p.Object.Position, t.Position) < .01f)?.Object),
        ];
        for (int i = 0; i < things.Count; i++)
            if (_objects[i]?.Get<TemporaryZone>() is { } zone) { int ring = i; zone.OnEnter.Add(() => Note(ring)); }
        GameEventsManager.OnRecoveryJump.Add(() => Refilled = true);
        GameEventsManager.OnLose.Add(() => IsShot = WasHit());
    }

    /// <summary>The jump is ready again.</summary>
    public bool Refilled { get; set; }
    /// <summary>Ran into a curtain that was still closed.</summary>
    public bool IsShut { get; private set; }
    public int Shots { get; private set; }
    /// <summary>A shot has just been fired that will come near.</summary>
    public bool Alarm { get; set; }
    public bool IsShot { get; private set; }
    /// <summary>Seconds into the attempt at which each thing was taken.</summary>
    public IReadOnlyDictionary<int, float> Times => _times;

    /// <summary>How long before the player each curtain opened; negative when it was still closed.</summary>
    public IEnumerable<(CurtainDesign Curtain, float Margin)> Curtains() =>
        from p in _passed select ((CurtainDesign)_things[p.Key].What, p.Value - _opened.GetValueOrDefault(p.Key, float.MaxValue));

    /// <summary>Half the breadth of a thing to strike.</summary>
    public static float Reach(Thing thing) => thing switch
    {
        ZoneDesign z => z.Size / 2,
        StrikeDesign s => s.Size / 2,
        KnifeDesign k => k.Size / 2,
        WalkerDesign => 3,
        _ => 1.5f,
    };

    /// <summary>Whether a pad will be there in so many seconds, if it stands in a row that takes turns.</summary>
    public bool IsThere(Surface pad, float inSeconds)
    {
        foreach (var turns in _rows)
            for (int row = 0; row < turns.SwitchObjects.Count; row++)
                if (turns.SwitchObjects[row][0].Name == pad.Row) return turns.IsThere(row, inSeconds);
        return true;
    }

    /// <summary>Another attempt begins.</summary>
    public void Begin()
    {
        foreach (var seen in (Dictionary<int, float>[])[_times, _opened, _passed]) seen.Clear();
        (_clock, _bullets, Shots) = (0, 0, 0);
        Refilled = IsShut = Alarm = IsShot = false;
    }

    void Note(int thing) => _times.TryAdd(thing, _clock);

    public void Step()
    {
        _clock += Clock.FixedStep;
        Watch(BulletPool.Instance!.Active);
        for (int i = 0; i < _things.Count; i++)
        {
            if (_things[i].What is CurtainDesign) Pass(i, _objects[i]?.Get<LightCurtain>());
            else if (_things[i].What
                is SecretDesign or BreakableDesign or CaseDesign or RobotDesign ? IsInReach(i) : _objects[i]?.Get<ICollectable>()
                is { IsCollected: true })
                Note(i);
        }
    }

    void Pass(int i, LightCurtain? curtain)
    {
        if (curtain is { IsOpen: true }) _opened.TryAdd(i, _clock);
        var away = _things[i].Position - _player.motor.Position;
        if (_passed.ContainsKey(i) || away.Length() > 30 || Vector3.Dot(away, Compass.Ahead(_things[i].Heading)) > 2) return;
        _passed[i] = _clock;
        IsShut |= curtain is { IsOpen: false };
    }

    void Watch(ReadOnlySpan<BulletPool.Bullet> bullets)
    {
        for (int i = _bullets; i < bullets.Length; i++)
        {
            Shots++;
            Alarm |= WillHit(bullets[i].Place, bullets[i].Dir * bullets[i].Speed);
        }
        _bullets = bullets.Length;
    }

    /// <summary>Whether it will come near the player if he just goes on.</summary>
    bool WillHit(Vector3 place, Vector3 speed)
    {
        Vector3 away = _player.motor.Position - place, closing = _player.motor.Velocity - speed;
        float when = Math.Clamp(-Vector3.Dot(away, closing) / closing.LengthSquared(), 0, 3);
        return (away + closing * when).Length() < BulletPool.PlayerRadius + 2;
    }

    bool WasHit()
    {
        foreach (ref readonly var bullet in BulletPool.Instance!.Active)
            if (Vector3.Distance(bullet.Place, _player.motor.Position) < BulletPool.PlayerRadius + 2) return true;
        return false;
    }

    /// <summary>Whether the knife could strike there now. What is found stays found, so that is not asked of the thing itself.</summary>
    bool IsInReach(int i)
    {
        var eyes = _player.camera.Object;
        var away = (_objects[i]?.Position ?? _things[i].Position) - _player.motor.Position;
        float
            reach = Reach(_things[i].What), ahead = Vector3.Dot(away, eyes.Forward),
            side = MathF.Abs(Vector3.Dot(away, eyes.Right)), up = MathF.Abs(Vector3.Dot(away, eyes.Up));
        return ahead > KnifeFrom - reach && ahead < KnifeTo + reach && side < KnifeSide + reach && up < KnifeSide + reach
            && (away.Length() < 1.5f || !Space.Ray(eyes.Position, away, away.Length() - 1.5f, LayerMask.Only(Layers.Default)));
    }
}
