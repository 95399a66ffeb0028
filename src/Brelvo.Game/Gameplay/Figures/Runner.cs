/*
 * Turns the motion of an object that others place into a pose on a RunnerBody. In each
 * OnLateUpdate, Follow measures speed, heading and footing from the change of place and eases them
 * into weights. Pose then mixes the moves of RunnerMoves by those weights, the result goes to the
 * bones, and the speed sets the light of the trail. Strike, ShowKnife and Flinch only reset a
 * timer, which the following frames run out.
 */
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
    /// <summary>
    /// Metres in one frame beyond which he was put elsewhere and didn't run; at 60 frames a second,
    /// 12 would mean 720 metres a second.
    /// </summary>
    const float MostJump = 12;
    const float StrikeSeconds = .42f, ShowSeconds = 1.6f, FlinchSeconds = .55f;

    Vector3 _last, _speed, _ground, _normal = Vector3.UnitY;
    /// <summary>
    /// The last three are timers from 0 to 1; they start at 1, where the gesture is over.
    /// </summary>
    float _heading, _stride, _run, _surf, _air, _squat, _squatSpeed, _bank, _strike = 1, _show = 1, _flinch = 1;
    bool _knows, _leapsLeft;

    public required RunnerBody Body { get; init; }

    /// <summary>Where he looks, in the world. Who doesn't say it looks where he goes.</summary>
    public Quaternion? Look { get; set; }

    /// <summary>Metres a second.</summary>
    public Vector3 Speed => _speed;

    public void Strike() => _strike = 0;
    public void ShowKnife() => _show = 0;
    /// <summary>Something has struck him.</summary>
    public void Flinch() => _flinch = 0;

    /// <summary>
    /// While he was disabled _last grew stale, so the next Follow starts with no speed and takes
    /// the heading at once.
    /// </summary>
    protected override void OnEnable() => _knows = false;

    protected override void OnLateUpdate()
    {
        float delta = MathF.Min(Clock.Delta, .1f);
        if (delta <= 0) return;
        Follow(delta);
        // Must come before Pose, as ToBody reads this rotation to bring ground and normal into the
        // body's space.
        Object.Rotation = Compass.Turn(_heading, 0);
        Pose().Apply(Body.Bones, HeadTurn());
        Body.Shine(_speed.Length());
    }

    void Follow(float delta)
    {
        var place = Object.Position;
        float heading = Look is { } look ? Compass.Of(Vector3.Transform(Vector3.UnitZ, look))
            : _speed.Flat() is var way && way != default && _speed.Length() > 2 ? Compass.Of(way)
            : _heading;
        if (!_knows || Vector3.Distance(place, _last) > MostJump) (_speed, _heading, _knows) = (default, heading, true); // he was put there
        else _speed = Vector3.Lerp(_speed, (place - _last) / delta, Ease(18, delta));
        _last = place;
        float turn = Compass.Wrap(heading - _heading) * Ease(9, delta);
        _heading += turn;
        // He leans by .12 of his turning rate, so 200 degrees a second already give the full 24.
        _bank += (Math.Clamp(turn / delta * .12f, -24, 24) - _bank) * Ease(6, delta);

        // Measured along the face's normal, so that a steep ramp counts like level ground. On the
        // level the ball's middle may be up to .8 above it, which is 1.3 below his own middle.
        bool stands = Space.Ray(place, -Vector3.UnitY, 3, out var hit, Ground)
            && Vector3.Dot(place - Vector3.UnitY * BallBelow - hit.Point, hit.Normal) is var off && off < BallRadius + Near;
        if (stands)
        {
            // _air is still high from the flight here, as it is eased only further down. Falling
            // at 10 metres a second pushes the squat down at 1.6.
            if (_air > .6f) _squatSpeed = MathF.Min(_squatSpeed, Math.Clamp(_speed.Y * .16f, -3.2f, -.6f)); // he lands
            _normal = Vector3.Normalize(Vector3.Lerp(_normal, hit.Normal, Ease(14, delta)));
            _ground = hit.Point;
        }
        else if (_air < .1f) _leapsLeft = !_leapsLeft;
        bool rides = stands && hit.Normal.Y < Steep;
        float pace = _speed.Flat() == default ? 0 : (_speed with { Y = 0 }).Length();
        _air += ((stands ? 0 : 1) - _air) * Ease(stands ? 16 : 9, delta);
        _surf += ((rides ? 1 : 0) - _surf) * Ease(12, delta);
        _run += (Math.Clamp(pace / 4, 0, 1) - _run) * Ease(8, delta);
        _stride += delta * (1.3f + MathF.Min(pace, 40) * .035f) * (_run > .05f ? 1 : 0);
        // A damped spring that draws the squat back to 0; the new speed is used at once in the
        // next line.
        _squatSpeed += (-_squat * 160 - _squatSpeed * 17) * delta;
        _squat = Math.Clamp(_squat + _squatSpeed * delta, -.34f, .08f);
        (_strike, _show) = (MathF.Min(_strike + delta / StrikeSeconds, 1), MathF.Min(_show + delta / ShowSeconds, 1));
        _flinch = MathF.Min(_flinch + delta / FlinchSeconds, 1);
    }

    RunnerPose Pose()
    {
        float time = (float)Clock.Now + Object.Id, sway = MathF.Sin(time * 2.7f), pace = Math.Clamp(((_speed with { Y = 0 }).Length() - 4) / 30, 0, 1);
        var pose = RunnerPose.Mix(RunnerMoves.Stand(time), RunnerMoves.Run(_stride, pace), _run);
        if (_surf > .01f) pose = RunnerPose.Mix(pose, RunnerMoves.Surf(ToBody(_ground - Object.Position), ToBody(_normal), sway), _surf);
        if (_air > .01f)
        {
            // All fall at 7 metres a second downwards, all leap at 4 upwards, and about .64 leap
            // at the top between them.
            var air = RunnerPose.Mix(RunnerMoves.Fall(sway), RunnerMoves.Leap(sway), Math.Clamp((_speed.Y + 7) / 11, 0, 1));
            pose = RunnerPose.Mix(pose, _leapsLeft ? air.Mirrored : air, _air);
        }
        pose = pose with
        {
            Hips = pose.Hips + Vector3.UnitY * _squat,
            HipsTurn = RunnerPose.Lean(0, -_bank) * pose.HipsTurn,
            ChestTurn = RunnerPose.Lean(-_squat * 60, -_bank) * pose.ChestTurn,
        };
        // A strike hides the showing of the knife, whose timer runs on meanwhile. Showing blends
        // in over its first fifth and out over its last.
        if (_strike < 1) pose = Strike(pose, _strike);
        else if (_show < 1) pose = pose with { RightHand = Vector3.Lerp(pose.RightHand, new(.1f, .2f, .36f), MathF.Min(1, 5 * MathF.Min(_show, 1 - _show))) };
        return _flinch < 1 ? Flinch(pose, _flinch) : pose;
    }

    /// <summary>The trunk jerks back and aside, the free hand goes up, and he catches himself.</summary>
    static RunnerPose Flinch(in RunnerPose pose, float at)
    {
        // Full after a ninth of the time, about .06 seconds, then it fades smoothly to nothing.
        float jerk = MathF.Min(1, 9 * at) * (1 - Smooth(at));
        return pose with
        {
            Hips = pose.Hips - Vector3.UnitY * (.12f * jerk),
            ChestTurn = pose.ChestTurn * RunnerPose.Lean(-34 * jerk, 16 * jerk, 26 * jerk),
            LeftHand = Vector3.Lerp(pose.LeftHand, new(-.38f, .42f, .2f), jerk),
        };
    }

    /// <summary>From behind the shoulder down across the body, with the whole trunk in it.</summary>
    static RunnerPose Strike(in RunnerPose pose, float at)
    {
        // The pose gives way within the first sixth and returns in the last; the cut itself runs
        // from .2 to .6 of the time.
        float weight = MathF.Min(1, 6 * MathF.Min(at, 1 - at)), cut = Smooth((at - .2f) / .4f);
        var hand = Vector3.Lerp(new(.42f, .5f, -.12f), new(-.3f, .02f, .42f), cut) + new Vector3(.1f, .1f, .34f) * MathF.Sin(cut * MathF.PI);
        return pose with
        {
            RightHand = Vector3.Lerp(pose.RightHand, hand, weight),
            ChestTurn = pose.ChestTurn * RunnerPose.Lean(8 * cut * weight, 0, (34 - 74 * cut) * weight),
        };
    }

    // As far as a neck goes.
    Quaternion HeadTurn()
    {
        if (Look is not { } look) return RunnerPose.Lean(6);
        var ahead = Vector3.Transform(Vector3.UnitZ, look);
        return Compass.Turn(Math.Clamp(Compass.Wrap(Compass.Of(ahead) - _heading), -70, 70), Math.Clamp(Compass.Pitch(ahead), -60, 25) + 6);
    }

    Vector3 ToBody(Vector3 inWorld) => Vector3.Transform(inWorld, Quaternion.Inverse(Object.Rotation));

    /// <summary>
    /// The share of a gap to close in this frame, the same over time at any frame rate: speed 9
    /// closes about 14% in a sixtieth of a second.
    /// </summary>
    static float Ease(float speed, float delta) => 1 - MathF.Exp(-speed * delta);
    static float Smooth(float x) { x = Math.Clamp(x, 0, 1); return x * x * (3 - 2 * x); }
}
