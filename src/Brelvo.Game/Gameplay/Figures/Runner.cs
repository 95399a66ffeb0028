namespace Brelvo.Game.Gameplay.Figures;

/// <summary>
/// Somebody else who runs, seen from outside. Whoever owns him only moves his object and says where he looks: whether he runs, leaps,
/// falls or rides a ramp he sees himself.
/// </summary>
public sealed class Runner : Component
{
    static readonly LayerMask Ground = LayerMask.Only(Layers.Default);
    /// <summary>How the player's body stands on something: a ball at its lower end, and how far off that still counts.</summary>
    const float BallBelow = .5f, BallRadius = .5f, Near = .3f;
    /// <summary>Faces steeper than this are ridden.</summary>
    const float Steep = .77f;
    const float MostJump = 12;
    /// <summary>Metres from which on he has one, full at twice as many.</summary>
    const float HaloFrom = 25, HaloLight = .9f;
    const float StrikeSeconds = .42f, ShowSeconds = 1.6f;

    static readonly Lazy<Task<Mesh>> NearMesh = new(() => Task.Run(() => RunnerMesh.Build(.026f, .016f))), FarMesh = new(() => Task.Run(() => RunnerMesh.Build(.055f, .048f))),
        GloveMesh = new(() => Task.Run(RunnerMesh.BuildGloves));
    /// <summary>Metres up to which one sees what he wears.</summary>
    const float ItemReach = 45;
    /// <summary>His knife is drawn larger than it is, to be seen at all.</summary>
    const float Stout = 1.5f;

    readonly SceneObject[] _bones = [.. Enum.GetNames<Bone>().Select(n => new SceneObject(n))];
    readonly SceneObject _knife = new("Knife") { LocalPosition = new(0, -.07f, .01f), LocalRotation = Compass.Turn(0, 90), LocalScale = new(Stout) };
    readonly SkinnedRenderer _gloves;
    readonly Trail _trail = new() { Material = Shine(new("flat", "beam"), 0), Seconds = .45f, HalfWidth = .09f };
    readonly Beam _halo = new() { From = new(0, -1.8f, 0), To = new(0, 1.8f, 0), HalfWidth = 1.5f, Material = Shine(new("flat", "halo"), 0) };
    readonly Material _suit = new(new("object", "runner")) { Name = "Runner" };

    Vector3 _last, _speed, _ground, _normal = Vector3.UnitY;
    float _heading, _stride, _run, _surf, _air, _squat, _squatSpeed, _bank, _strike = 1, _show = 1;
    bool _knows, _leapsLeft;

    /// <summary>Where he looks, in the world.</summary>
    public Quaternion Look { get; set; } = Quaternion.Identity;

    /// <summary>Of the lines in his suit.</summary>
    public Color Light
    {
        set
        {
            _suit.Set("_GlowColor", value);
            _trail.Material.Set("lightColor", value);
            _halo.Material.Set("lightColor", value);
        }
    }

    public Vector3 Speed => _speed;

    Runner()
    {
        _gloves = Skin(GloveMesh, null, ItemReach);
        _bones[(int)Bone.RightHand].Add(_knife);
        _bones[(int)Bone.Chest].Add(_trail);
    }

    static Material Shine(Shader shader, float core)
    {
        var light = new Material(shader) { TwoSided = true, Blend = Blend.Add };
        light.Set("core", core);
        light.Set("fade", 1f);
        return light;
    }

    SkinnedRenderer Skin(Lazy<Task<Mesh>> near, Lazy<Task<Mesh>>? far, float reach) =>
        new() { MeshSource = () => Ready(near), FarMesh = far == null ? null : () => Ready(far), Radius = 1.4f, Reach = reach, Bones = _bones, ToBone = Bones.ToBone };

    public static SceneObject Build(Color suit, out Runner runner)
    {
        runner = new();
        runner._suit.Set("suitColor", suit);
        var skin = runner.Skin(NearMesh, FarMesh, float.PositiveInfinity);
        skin.Material = runner._suit;
        var body = new SceneObject("Runner")
        {
            Components = { skin, runner._gloves, runner._halo, runner },
        };
        foreach (var bone in runner._bones) body.Add(bone);
        return body;
    }

    static Mesh? Ready(Lazy<Task<Mesh>> mesh) => mesh.Value.IsCompletedSuccessfully ? mesh.Value.Result : null;

    public void Wear(Material? gloves) => _gloves.Material = gloves;

    /// <param name="blade">Its form, one of data/items/blades.jsonc.</param>
    public void Hold(string blade, Material? material)
    {
        foreach (var part in _knife.Children.ToArray()) part.Destroy();
        foreach (string part in (string[])["Blade", "Handle"])
        {
            var piece = AssetCatalogue.All.Find<SceneObject>($"Knives/{blade}/{part}")!();
            (piece.Get<MeshRenderer>()!.Material, piece.Get<MeshRenderer>()!.Reach) = (material, ItemReach);
            _knife.Add(piece);
        }
    }

    public void Strike() => _strike = 0;
    public void ShowKnife() => _show = 0;

    protected override void OnEnable() => _knows = false;

    protected override void OnLateUpdate()
    {
        float delta = MathF.Min(Clock.Delta, .1f);
        if (delta <= 0) return;
        Follow(delta);
        Object.LocalRotation = Compass.Turn(_heading, 0);
        Pose().Apply(_bones, HeadTurn());
        Shine();
    }

    // The faster, the brighter his trail. Far away the body is only a few dots: a halo tells where he is.
    void Shine()
    {
        _trail.Material.Set("halo", .8f * Math.Clamp((_speed.Length() - 8) / 25, 0, 1));
        float away = Camera.Main is { } eyes ? Vector3.Distance(eyes.Object.Position, Object.Position) : 0;
        _halo.Enabled = away > HaloFrom;
        _halo.Material.Set("halo", HaloLight * Math.Clamp((away - HaloFrom) / HaloFrom, 0, 1));
    }

    void Follow(float delta)
    {
        var (place, ahead) = (Object.Position, Vector3.Transform(Vector3.UnitZ, Look));
        float heading = Compass.Of(ahead);
        if (!_knows || Vector3.Distance(place, _last) > MostJump) (_speed, _heading, _knows) = (default, heading, true); // he was put there
        else _speed = Vector3.Lerp(_speed, (place - _last) / delta, Ease(18, delta));
        _last = place;
        float turn = Compass.Wrap(heading - _heading) * Ease(9, delta);
        _heading += turn;
        _bank += (Math.Clamp(turn / delta * .12f, -24, 24) - _bank) * Ease(6, delta);

        bool stands = Space.Ray(place, -Vector3.UnitY, 3, out var hit, Ground) && Vector3.Dot(place - Vector3.UnitY * BallBelow - hit.Point, hit.Normal) is var off && off < BallRadius + Near;
        if (stands)
        {
            if (_air > .6f) _squatSpeed = MathF.Min(_squatSpeed, Math.Clamp(_speed.Y * .16f, -3.2f, -.6f)); // he lands
            _normal = Vector3.Normalize(Vector3.Lerp(_normal, hit.Normal, Ease(14, delta)));
            _ground = hit.Point + hit.Normal * 0;
        }
        else if (_air < .1f) _leapsLeft = !_leapsLeft;
        bool rides = stands && hit.Normal.Y < Steep;
        float pace = _speed.Flat() == default ? 0 : (_speed with { Y = 0 }).Length();
        _air += ((stands ? 0 : 1) - _air) * Ease(stands ? 16 : 9, delta);
        _surf += ((rides ? 1 : 0) - _surf) * Ease(12, delta);
        _run += (Math.Clamp(pace / 4, 0, 1) - _run) * Ease(8, delta);
        _stride += delta * (1.3f + MathF.Min(pace, 40) * .035f) * (_run > .05f ? 1 : 0);
        _squatSpeed += (-_squat * 160 - _squatSpeed * 17) * delta;
        _squat = Math.Clamp(_squat + _squatSpeed * delta, -.34f, .08f);
        (_strike, _show) = (MathF.Min(_strike + delta / StrikeSeconds, 1), MathF.Min(_show + delta / ShowSeconds, 1));
    }

    RunnerPose Pose()
    {
        float time = (float)Clock.Now + Object.Id, sway = MathF.Sin(time * 2.7f), pace = Math.Clamp(((_speed with { Y = 0 }).Length() - 4) / 30, 0, 1);
        var pose = RunnerPose.Mix(RunnerMoves.Stand(time), RunnerMoves.Run(_stride, pace), _run);
        if (_surf > .01f) pose = RunnerPose.Mix(pose, RunnerMoves.Surf(ToBody(_ground - Object.Position), ToBody(_normal), sway), _surf);
        if (_air > .01f)
        {
            var air = RunnerPose.Mix(RunnerMoves.Fall(sway), RunnerMoves.Leap(sway), Math.Clamp((_speed.Y + 7) / 11, 0, 1));
            pose = RunnerPose.Mix(pose, _leapsLeft ? air.Mirrored : air, _air);
        }
        pose = pose with { Hips = pose.Hips + Vector3.UnitY * _squat, HipsTurn = RunnerPose.Lean(0, -_bank) * pose.HipsTurn, ChestTurn = RunnerPose.Lean(-_squat * 60, -_bank) * pose.ChestTurn };
        if (_strike < 1) pose = Strike(pose, _strike);
        else if (_show < 1) pose = pose with { RightHand = Vector3.Lerp(pose.RightHand, new(.1f, .2f, .36f), MathF.Min(1, 5 * MathF.Min(_show, 1 - _show))) };
        return pose;
    }

    /// <summary>From behind the shoulder down across the body, with the whole trunk in it.</summary>
    static RunnerPose Strike(in RunnerPose pose, float at)
    {
        float weight = MathF.Min(1, 6 * MathF.Min(at, 1 - at)), cut = Smooth((at - .2f) / .4f);
        var hand = Vector3.Lerp(new(.42f, .5f, -.12f), new(-.3f, .02f, .42f), cut) + new Vector3(.1f, .1f, .34f) * MathF.Sin(cut * MathF.PI);
        return pose with { RightHand = Vector3.Lerp(pose.RightHand, hand, weight), ChestTurn = pose.ChestTurn * RunnerPose.Lean(8 * cut * weight, 0, (34 - 74 * cut) * weight) };
    }

    // As far as a neck goes.
    Quaternion HeadTurn()
    {
        var ahead = Vector3.Transform(Vector3.UnitZ, Look);
        return Compass.Turn(Math.Clamp(Compass.Wrap(Compass.Of(ahead) - _heading), -70, 70), Math.Clamp(Compass.Pitch(ahead), -60, 25) + 6);
    }

    Vector3 ToBody(Vector3 inWorld) => Vector3.Transform(inWorld, Quaternion.Inverse(Object.LocalRotation));

    static float Ease(float speed, float delta) => 1 - MathF.Exp(-speed * delta);
    static float Smooth(float x) { x = Math.Clamp(x, 0, 1); return x * x * (3 - 2 * x); }
}
