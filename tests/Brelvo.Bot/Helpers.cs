/*
 * Stands in for the things of a stage during a simulated ride: it takes what the knife touches,
 * fires and flies bullets, times the curtains and applies pushes to the player. Step must run once
 * per fixed step, as it alone moves the clock by which everything else is timed. Things are known
 * throughout by their index in the list, so its order must not change during a ride. Outcomes
 * gather in IsLost, IsShut, IsShot and Shots, while Refilled and Alarm stay set until the caller
 * clears them.
 */
using Brelvo.Engine.Physics;
using Brelvo.Game.Level.Design;
using Brelvo.Game.Player;

namespace Brelvo.Bot;

/// <summary>Does to the player what bonuses and borrowed knives will do, before they have code of their own.</summary>
sealed class Helpers(IReadOnlyList<Placed> things, PlayerController player)
{
    const float BulletSpeed = 50, BulletLife = 10, BulletReach = 5, Spark = .5f;

    /// <summary>Half the breadth of a thing to strike.</summary>
    public static float Reach(Thing thing) => thing switch { Zone z => z.Size / 2, Strike s => s.Size / 2, Knife k => k.Size / 2, Walker => 3, _ => 1.5f };

    /// <summary>
    /// The box that the blade sweeps, measured from the camera along its own axes. The thing's
    /// reach is added on each side: a walker with 3 is struck from 4.25 behind to 7.75 ahead.
    /// </summary>
    const float KnifeFrom = -1.25f, KnifeTo = 4.75f, KnifeSide = .5f;

    /// <summary>
    /// Looked up by "kick" and by the names of the knife kinds in small letters, so the file needs
    /// an entry for each of them.
    /// </summary>
    public static readonly Dictionary<string, MovementElementState> Pushes = DataFile.Read<Dictionary<string, MovementElementState>>("player/boosts.jsonc");

    readonly HashSet<int> _taken = [];
    readonly List<KnifeKind> _knives = [];
    /// <summary>
    /// By index: when a taken thing may be taken again, when it was last taken, and how long a
    /// turret has had the player in sight.
    /// </summary>
    readonly Dictionary<int, float> _back = [], _times = [], _loaded = [];
    readonly List<(Vector3 Place, Vector3 Way, float Life, int Turret)> _bullets = [];
    readonly Dictionary<int, float> _passed = [];
    /// <summary>
    /// The largest float means "not yet", here and in the opening times below.
    /// </summary>
    float _delivered = float.MaxValue;
    float _clock;

    public bool IsLost { get; private set; }
    public bool Refilled { get; set; }
    /// <summary>Ran into a curtain that was still closed.</summary>
    public bool IsShut { get; private set; }
    public int Shots { get; private set; }
    /// <summary>A shot has just been fired.</summary>
    public bool Alarm { get; set; }
    public bool IsShot { get; private set; }
    /// <summary>Seconds into the attempt at which each thing was taken.</summary>
    public IReadOnlyDictionary<int, float> Times => _times;

    /// <summary>How long before the player each curtain opened; negative when it was still closed.</summary>
    public IEnumerable<(Curtain Curtain, float Margin)> Curtains() =>
        from p in _passed select ((Curtain)things[p.Key].What, p.Value - OpensAt((Curtain)things[p.Key].What));

    /// <summary>
    /// A door waits for the slowest of its lines: burnt at 4 s and 7 s, it opens at 7. Other
    /// curtains give NaN, with which every &gt; is false, so they never count as closed.
    /// </summary>
    float OpensAt(Curtain curtain) => curtain switch
    {
        KeyLock { Keys: > 0 } l => Nth(StrikeKind.Key, l.Keys),
        EnergyBarrier => _delivered,
        Door d => Enumerable.Range(1, d.Lines).Max(LineBurnt),
        _ => float.NaN,
    };

    /// <summary>
    /// With too few taken, ElementAtOrDefault gives 0, which fails the test and becomes "not yet".
    /// Times of 3, 5 and 9 s with n = 2 give 5.
    /// </summary>
    float Nth(StrikeKind kind, int n) => Taken.Where(i => things[i].What is Strike s && s.Kind == kind).Select(i => _times[i]).Order().ElementAtOrDefault(n - 1) is > 0 and var time ? time : float.MaxValue;

    /// <summary>The first generator of a line drops the shields; any later one sends a spark along the rest of the wire.</summary>
    float LineBurnt(int line)
    {
        int[] drums = [.. Enumerable.Range(0, things.Count).Where(i => things[i].What is Strike { Kind: StrikeKind.Generator } s && s.Line == line)];
        // A line needs two generators or more, and its first one must be struck before any other
        // counts.
        if (drums.Length < 2 || !_times.TryGetValue(drums[0], out float open)) return float.MaxValue;
        float best = float.MaxValue;
        // The spark needs half a second for each generator from the struck one to the end of the
        // wire: index 2 of four, hit at 6 s, burns the line at 7 s.
        for (int i = 1; i < drums.Length; i++) if (_times.TryGetValue(drums[i], out float hit) && hit > open) best = MathF.Min(best, hit + Spark * (drums.Length - i));
        return best;
    }

    void Shoot(int i, Turret turret)
    {
        var place = things[i].Position;
        var aim = player.motor.Position - place;
        float away = aim.Length();
        // The ray starts 2 from the turret and ends 1 short of the player, so that neither end
        // blocks the view. While he is hidden or too far, the loading rests but isn't lost.
        if (away > turret.Range || Space.Ray(place + aim / away * 2, aim, away - 3, LayerMask.Only(Layers.Default))) return;
        float loaded = _loaded[i] = _loaded.GetValueOrDefault(i) + Clock.FixedStep;
        if (loaded <= turret.Every) return;
        _loaded[i] = 0;
        Shots++;
        // Aims where he will be when the bullet arrives: from 100 away it flies 2 s, so with a
        // Lead of 1 the aim moves on by two seconds of his speed.
        var way = Vector3.Normalize(aim + player.motor.Velocity * (away / BulletSpeed * turret.Lead));
        _bullets.Add((place, way, BulletLife, i));
        Alarm |= Hits(place, way * BulletSpeed);
    }

    /// <summary>Whether it will come near the player if he just goes on.</summary>
    bool Hits(Vector3 place, Vector3 speed)
    {
        Vector3 away = player.motor.Position - place, closing = player.motor.Velocity - speed;
        // The moment when both are nearest, within the next 3 seconds: 100 apart and closing at 50
        // gives 2 s.
        float when = Math.Clamp(-Vector3.Dot(away, closing) / closing.LengthSquared(), 0, 3);
        return (away + closing * when).Length() < BulletReach + 2;
    }

    void FlyBullets()
    {
        const float step = BulletSpeed * Clock.FixedStep;
        // Backwards, because RemoveAt moves the later bullets down.
        for (int i = _bullets.Count - 1; i >= 0; i--)
        {
            var (place, way, life, turret) = _bullets[i];
            // The nearest point on this step's whole stretch, so that a bullet can't jump past the
            // player between two steps.
            var near = place + way * Math.Clamp(Vector3.Dot(player.motor.Position - place, way), 0, step);
            if (Vector3.Distance(near, player.motor.Position) < BulletReach + .5f) IsLost = IsShot = true;
            // Walls stop a bullet only after its first tenth of a second, that is after 5 of
            // flight.
            if (life < 0 || life < BulletLife - .1f && Space.Ray(place, way, step, LayerMask.Only(Layers.Default))) _bullets.RemoveAt(i);
            else _bullets[i] = (place + way * step, way, life - Clock.FixedStep, turret);
        }
    }

    Vector3 Place(int i)
    {
        if (things[i].What is not Walker w) return things[i].Position;
        // Runs from 0 to 2 in each round, out and back: with 8 seconds per round, second 6 gives
        // 1.5, and Lerp gets 0.5, halfway home.
        float share = _clock / w.Seconds % 1 * 2;
        return Vector3.Lerp(things[i].Position, things[i].Other, share < 1 ? share : 2 - share);
    }
    public IReadOnlySet<int> Taken => _taken;

    public void Step()
    {
        _clock += Clock.FixedStep;
        FlyBullets();
        var eyes = player.camera.Object;
        for (int i = 0; i < things.Count; i++)
        {
            // A curtain is passed once it lies behind him as seen along its own heading; the limit
            // of 30 keeps out curtains on other parts of the course.
            if (things[i].What is Curtain && !_passed.ContainsKey(i) && Vector3.Dot(things[i].Position - player.motor.Position, Compass.Ahead(things[i].Heading)) < 0
                && Vector3.Distance(things[i].Position, player.motor.Position) < 30)
            {
                _passed[i] = _clock;
                // A key lock is judged apart: it stops him only if the stage holds enough keys to
                // open it.
                if (OpensAt((Curtain)things[i].What) > _clock && things[i].What is not KeyLock) IsLost = IsShut = true;
                else if (things[i].What is KeyLock { Keys: > 0 } key && things.Count(t => t.What is Strike { Kind: StrikeKind.Key }) >= key.Keys && OpensAt(key) > _clock) IsLost = IsShut = true;
            }
            if (things[i].What is Turret turret && !_taken.Contains(i)) Shoot(i, turret);
            if (things[i].What is not (Strike or Knife or Secret or Breakable or Case or Robot or Turret or Walker or Zone)) continue;
            // Without an entry in _back the time is the largest float, so the thing is taken only
            // once.
            if (_taken.Contains(i) && _clock < _back.GetValueOrDefault(i, float.MaxValue)) continue;
            var away = Place(i) - player.motor.Position;
            float reach = Reach(things[i].What);
            float ahead = Vector3.Dot(away, eyes.Forward), side = MathF.Abs(Vector3.Dot(away, eyes.Right)), up = MathF.Abs(Vector3.Dot(away, eyes.Up));
            // A zone is a ball around its middle, everything else must touch the blade's box.
            if (things[i].What is Zone ? away.Length() > reach : ahead < KnifeFrom - reach || ahead > KnifeTo + reach || side > KnifeSide + reach || up > KnifeSide + reach) continue;
            if (away.Length() > 1.5f && things[i].What is not Zone && Space.Ray(eyes.Position, away, away.Length() - 1.5f, LayerMask.Only(Layers.Default))) continue; // something stands in between
            _taken.Add(i);
            _times[i] = _clock;
            if (things[i].What is Knife knife) _knives.Add(knife.Kind);
            if (things[i].What is not Strike strike) continue;
            if (strike.Every > 0) _back[i] = _clock + strike.Every;
            switch (strike.Kind)
            {
                case StrikeKind.Bomb: IsLost = true; break;
                case StrikeKind.Drain: _knives.Clear(); break;
                // The guard itself takes away all energy knives, even when they are fewer than
                // three and nothing is delivered.
                case StrikeKind.Socket when _knives.RemoveAll(k => k == KnifeKind.Energy) >= 3: _delivered = _clock; break;
                case StrikeKind.Refill: GameEventsManager.RecoveryJump(); Refilled = true; break;
                case StrikeKind.Kick: GameEventsManager.HitImpulseBonus(Pushes["kick"]); GameEventsManager.RecoveryJump(); break;
                case StrikeKind.Float: GameEventsManager.TemporaryAntigravity(); GameEventsManager.RecoveryJump(); break;
            }
        }
    }

    /// <summary>One to three sparks weigh too much to use anything.</summary>
    public void UseKnife()
    {
        int sparks = _knives.Count(k => k == KnifeKind.Energy);
        if (_knives.Count == 0 || sparks is > 0 and < 4) return;
        // The knife taken last is used first.
        player.AddMovementElement(Pushes[_knives[^1].ToString().ToLowerInvariant()]);
        _knives.RemoveAt(_knives.Count - 1);
    }
}
