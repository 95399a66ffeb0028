using Brelvo.Game.World;

namespace Brelvo.Game.MiniGames.Windows;

/// <summary>
/// How the gem moves: it floats and turns, a press drives its plates apart and lets them spring back, and many quick ones open it more
/// and more, until its light stands free.
/// </summary>
sealed class GemStone : Component
{
    /// <summary>From the camera to the gem, and how high a piece of the world the camera sees there.</summary>
    const float Distance = 9, Seen = 3.3f;
    /// <summary>The horizon follows every camera that sees it. This one sees only its own layer.</summary>
    const int Layer = 26;
    const float Stiff = 190, Damping = 11, Push = 2.6f, Calm = .3f, Squash = .12f, Tip = 4.5f, Flattest = .13f, Widest = .24f;
    static readonly Vector3 Stage = new(500, 4000, 0);

    sealed class Plate { public required SceneObject Object; public Vector3 Way; public float Off, Speed, Ease; }

    const int Splinters = 11;

    readonly Plate[] _plates, _splinters;
    readonly SceneObject _circling = new("Splinters")
    {
        LocalPosition = new(0, .22f, Distance), LocalRotation = Quaternion.CreateFromYawPitchRoll(0, -.32f, .16f),
    };
    readonly SceneObject _turning = new("Gem") { LocalPosition = new(0, .22f, Distance), LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitX, -.2f) };
    readonly ShaderValues _light = StageSky.Of(SkyLook.All[0], StagePalette.Of(LevelColors.White), 0);
    readonly Color _tone;
    float _turn = .2f, _spin = Calm, _size, _sizeSpeed;
    Vector2 _tilt, _tiltSpeed;

    GemStone(Color tone)
    {
        _tone = tone;
        var material = new Material(new("object"));
        _turning.Add(new SceneObject("Core") { Components = { new MeshRenderer { Mesh = GemMesh.Core(tone), Material = material } } });
        var chance = new Random(3);
        _plates =
        [
            .. GemMesh.Plates(tone).Select(p => new Plate
            {
                Object = new SceneObject("Plate") { Components = { new MeshRenderer { Mesh = p.Mesh, Material = material } } },
                Way = p.Way, Ease = .7f + .6f * chance.NextSingle(),
            }),
        ];
        foreach (var plate in _plates) _turning.Add(plate.Object);
        _splinters =
        [
            .. Enumerable.Range(0, Splinters).Select(i => new Plate
            {
                Object = new SceneObject("Splinter")
                {
                    Components = { new MeshRenderer { Mesh = GemMesh.Splinter(i), Material = material } },
                },
                Ease = .6f + .8f * chance.NextSingle(),
                Way = new(i * MathF.Tau / Splinters + chance.NextSingle() * .4f, chance.NextSingle() * .3f - .15f, 0),
            }),
        ];
        foreach (var splinter in _splinters) _circling.Add(splinter.Object);
    }

    /// <summary>0 to 1: how bright it flares after a press.</summary>
    public float Flash { get; private set; }
    /// <summary>0 to 1: how far quick presses have opened it.</summary>
    public float Heat { get; private set; }

    /// <summary>The gem with a camera of its own, far away from everything.</summary>
    public static (SceneObject Stand, GemStone Stone, Camera Camera) Build(Color tone)
    {
        var stone = new GemStone(tone);
        var camera = new Camera
        {
            FieldOfView = 2 * MathF.Atan(Seen / 2 / Distance * 4 / 3) * 180 / MathF.PI, Near = 4, Far = 16,
            ShowsSky = false, Background = Color.Clear, Values = stone._light, Order = -20, Layers = LayerMask.Only(Layer),
        };
        var stand = new SceneObject("Gem stand")
        {
            LocalPosition = Stage, LocalRotation = Quaternion.CreateFromYawPitchRoll(2.6f, .1f, 0),
            Children = { stone._turning, stone._circling },
            Components = { stone, camera },
        };
        stand.SetLayer(Layer);
        return (stand, stone, camera);
    }

    /// <param name="at">Where it was hit, from the middle: 1 is the edge, y up.</param>
    public void Hit(Vector2 at)
    {
        (Flash, Heat) = (1, MathF.Min(Heat + .07f, 1));
        _spin += (at.X >= 0 ? 1 : -1) * (.5f + MathF.Abs(at.X));
        _sizeSpeed -= Squash * 24;
        _tiltSpeed += at * Tip;
        foreach (var splinter in _splinters) splinter.Speed += 1.3f * splinter.Ease;
        foreach (var plate in _plates)
        {
            // What lies under the finger gives way inwards, the rest jumps off.
            var way = Vector3.TransformNormal(plate.Way, _turning.World);
            var seen = Vector3.Transform(way, Quaternion.Inverse(Object.Rotation));
            float near = Vector2.Dot(new(seen.X, seen.Y), at);
            plate.Speed += Push * plate.Ease * (near > .35f && seen.Z < 0 ? -.6f : 1);
        }
    }

    protected override void OnUpdate()
    {
        float delta = MathF.Min(Clock.RealDelta, 1 / 30f);
        Flash *= MathF.Exp(-5 * delta);
        Heat = MathF.Max(Heat - .22f * delta, 0);
        _spin = float.Lerp(_spin, MathF.Sign(_spin) * (Calm + Heat), 1 - MathF.Exp(-2.2f * delta));
        _turn += _spin * delta;
        Spring(ref _size, ref _sizeSpeed, 0, delta);
        _size = Math.Clamp(_size, -Flattest, Flattest); // however quickly it is hit, it stays a gem
        Spring(ref _tilt.X, ref _tiltSpeed.X, 0, delta, .6f);
        Spring(ref _tilt.Y, ref _tiltSpeed.Y, 0, delta, .6f);
        float breath = MathF.Sin((float)Clock.RealNow * 1.3f);
        // The side that was hit gives way, and the whole is flat for a moment.
        _turning.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitX, -.2f + _tilt.Y)
            * Quaternion.CreateFromAxisAngle(Vector3.UnitZ, -_tilt.X * .6f)
            * Quaternion.CreateFromAxisAngle(Vector3.UnitY, _turn + _tilt.X * .5f);
        _turning.LocalScale = new(1 - _size * .35f, 1 + _size, 1 - _size * .35f);
        _turning.LocalPosition = new(0, .22f + .025f * breath, Distance);
        foreach (var plate in _plates)
        {
            Spring(ref plate.Off, ref plate.Speed, .012f * (1 + breath) + .13f * Heat * plate.Ease, delta);
            plate.Object.LocalPosition = plate.Way * Math.Clamp(plate.Off, -.06f, Widest);
        }
        foreach (var stone in _splinters)
        {
            Spring(ref stone.Off, ref stone.Speed, .1f * Heat, delta, .25f);
            var (sin, cos) = MathF.SinCos(stone.Way.X + _turn * .45f * stone.Ease);
            stone.Object.LocalPosition = new Vector3(cos, 0, sin) * (1.32f + .16f * stone.Ease + stone.Off)
                + new Vector3(0, stone.Way.Y + .04f * MathF.Sin((float)Clock.RealNow + stone.Way.X * 5), 0);
            stone.Object.LocalRotation = Quaternion.CreateFromYawPitchRoll(stone.Way.X + _turn * 1.7f * stone.Ease, stone.Ease + _turn, 0);
        }
        _light.Set("_GlowColor", Color.Lerp(Color.Lerp(new(0, 0, 0), _tone, .78f + .1f * breath), Color.White, .65f * Flash + .12f * Heat));
    }

    static void Spring(ref float off, ref float speed, float rest, float delta, float soft = 1)
    {
        speed += ((rest - off) * Stiff * soft - speed * Damping * soft) * delta;
        off += speed * delta;
    }
}
