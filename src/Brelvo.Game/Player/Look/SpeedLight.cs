namespace Brelvo.Game.Player.Look;

/// <summary>Speed to see: the dust in the air is drawn out to threads, and light reaches farther.</summary>
public sealed class SpeedLight : Component
{
    /// <summary>The threads are as long as the way of this many seconds.</summary>
    const float Exposure = 0.035f, LongestThread = 2.4f;
    const float RestingLight = 0.35f, LightPerSpeed = 0.009f, MostLight = 1.1f;
    const int Motes = 480;

    static Mesh? _dust;

    readonly Material _material = new(new("dust")) { Blend = Blend.Add, TwoSided = true };
    readonly MeshRenderer _renderer;
    Vector3 _last, _speed;

    public required Camera Camera { get; init; }

    public SpeedLight() => _renderer = new() { Mesh = _dust ??= MeshBuilder.Build(AddMotes), Material = _material, AlwaysSeen = true };

    /// <summary>Cards whose four corners all lie at the mote's own place in a unit cube; the shader spreads them.</summary>
    static void AddMotes(MeshBuilder mesh)
    {
        var random = new Random(2);
        for (int i = 0; i < Motes; i++)
        {
            var place = new Vector3(random.NextSingle(), random.NextSingle(), random.NextSingle());
            int first = mesh.VertexCount;
            foreach (var corner in (Vector2[])[new(-1, -1), new(1, -1), new(1, 1), new(-1, 1)]) mesh.Vertex(place, Vector3.UnitZ, corner, default, Color.White);
            mesh.Triangle(first, first + 1, first + 2);
            mesh.Triangle(first, first + 2, first + 3);
        }
    }

    protected override void OnAwake() => Object.Add(_renderer);

    protected override void OnLateUpdate()
    {
        var at = Object.Position;
        if (Clock.Delta > 0)
        {
            var speed = (at - _last) / Clock.Delta;
            if (speed.Length() < 250) _speed = Vector3.Lerp(_speed, speed, 1 - MathF.Exp(-10 * Clock.Delta)); // a teleport is no speed
        }
        _last = at;
        _material.Set("travel", _speed * MathF.Min(Exposure, LongestThread / MathF.Max(_speed.Length(), 1)));
        _renderer.Enabled = Camera.Effects != null;
        Camera.ShaftLength = MathF.Min(RestingLight + _speed.Length() * LightPerSpeed, MostLight);
    }
}
