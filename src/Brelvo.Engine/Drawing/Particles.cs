/*
 * Simulates a swarm of short-lived lights and draws them as one batch of cards. OnUpdate ages and
 * moves the living, has Add bear those that are due, and stops once the time is up and none are
 * left. Show turns the living into matrices for the draw list. The living fill the first _count
 * places of _all, in no lasting order.
 */
using Brelvo.Engine.Time;

namespace Brelvo.Engine.Drawing;

/// <summary>Sparks, motes and splinters: small lights that fly on their own once they are born.</summary>
public sealed class Particles : Renderer
{
    struct Particle { public Vector3 Place, Speed; public float Age, Life; }

    static readonly Mesh Card = MeshBuilder.Card();

    static Dictionary<ParticleLook, Material> _materials = [];

    /// <summary>
    /// The fixed seed gives each instance the same sequence of random numbers.
    /// </summary>
    readonly Random _random = new(1);
    Particle[] _all = [];
    Matrix4x4[] _places = [];
    int _count;
    float _time, _owed;

    public required ParticleLook Look { get; init; }
    /// <summary>The object ends with the last particle.</summary>
    public bool DestroysItself { get; set; }
    public bool IsPlaying { get; private set; }
    public int Count => _count;

    /// <summary>
    /// Living particles stay when this is called again; the burst is only owed here and born in the
    /// next update.
    /// </summary>
    public void Play()
    {
        (IsPlaying, _time, _owed) = (true, 0, Look.Burst);
    }

    protected override void OnStart() { if (!IsPlaying) Play(); }

    protected override void OnUpdate()
    {
        float delta = Clock.Delta;
        // Runs backwards because a dead particle's place is filled with the last one, which has
        // then already been moved in this frame.
        for (int i = _count - 1; i >= 0; i--)
        {
            ref var p = ref _all[i];
            p.Age += delta;
            if (p.Age >= p.Life) { p = _all[--_count]; continue; }
            // The power makes drag independent of the frame rate: with 0.5, half the speed is left
            // after a second, however many steps it took.
            p.Speed *= MathF.Pow(1 - Look.Drag, delta);
            p.Speed.Y -= Look.Gravity * delta;
            p.Place += p.Speed * delta;
        }
        if (!IsPlaying) return;
        // Fractions carry over: 30 a second at a delta of 0.05 owes 1.5, so one is born and 0.5
        // waits.
        if (_time < Look.Seconds) _owed += Look.PerSecond * delta;
        _time += delta;
        for (; _owed >= 1; _owed--) Add();
        if (_count > 0 || _time < Look.Seconds) return;
        IsPlaying = false;
        if (DestroysItself) Object.Destroy();
    }

    void Add()
    {
        if (_count == _all.Length) Array.Resize(ref _all, Math.Max(16, _count * 2));
        var ahead = Vector3.Normalize(Vector3.TransformNormal(Look.Direction, Object.World));
        // Picking the cosine evenly, not the angle, spreads directions evenly over the cone's cap:
        // for a Spread of 90, a draw of 0.5 tilts by 60 degrees.
        float tilt = MathF.Acos(float.Lerp(1, MathF.Cos(Look.Spread * MathF.PI / 180), _random.NextSingle()));
        // Near the vertical the cross product with Y would shrink towards zero, so X takes over.
        var side = Vector3.Normalize(Vector3.Cross(ahead, MathF.Abs(ahead.Y) < 0.9f ? Vector3.UnitY : Vector3.UnitX));
        var way = Vector3.Transform(
            Vector3.Transform(ahead, Quaternion.CreateFromAxisAngle(side, tilt)),
            Quaternion.CreateFromAxisAngle(ahead, _random.NextSingle() * MathF.Tau));
        var off = new Vector3(_random.NextSingle(), _random.NextSingle(), _random.NextSingle()) * 2 - Vector3.One;
        _all[_count++] = new() { Place = Object.Position + off * Look.Around, Speed = way * Look.Speed.Pick(_random), Life = Look.Life.Pick(_random) };
    }

    protected internal override void Show(in View view, DrawList list)
    {
        if (_count == 0) return;
        if (_places.Length < _all.Length) _places = new Matrix4x4[_all.Length];
        float nearest = float.MaxValue;
        for (int i = 0; i < _count; i++)
        {
            ref readonly var p = ref _all[i];
            float age = p.Age / p.Life, size = float.Lerp(Look.Size.From, Look.Size.To, age);
            // A resting particle has no direction to normalize, so it stands upright in the view
            // like one without a trail.
            var along = Look.Trail > 0 && p.Speed != default ? p.Speed * (Look.Trail / 2) + Vector3.Normalize(p.Speed) * size : view.Up * size;
            var side = Vector3.Normalize(Vector3.Cross(along, view.Eye - p.Place)) * size;
            // The shader reads the age where a place has no use for a number.
            _places[i] = new(side.X, side.Y, side.Z, age, along.X, along.Y, along.Z, 0, 0, 0, 0, 0, p.Place.X, p.Place.Y, p.Place.Z, 1);
            nearest = MathF.Min(nearest, Vector3.Distance(p.Place, view.Eye));
        }
        list.Add(Card, MaterialOf(Look), _places, _count, nearest);
    }

    static Material MaterialOf(ParticleLook look)
    {
        if (_materials.TryGetValue(look, out var material)) return material;
        material = new(new("spark")) { Name = "Sparks", Blend = Blend.Add, TwoSided = true };
        if (!look.Glows) material.Set("_GlowColor", look.Color);
        return _materials[look] = material;
    }
}
