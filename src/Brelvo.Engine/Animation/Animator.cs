using Brelvo.Engine.Objects;
using Brelvo.Engine.Time;

namespace Brelvo.Engine.Animation;

/// <summary>The movements of one kind of figure, and which of them it falls into by itself.</summary>
public sealed class AnimationSet
{
    public Dictionary<string, AnimationClip> States { get; init; } = [];
    /// <summary>What plays when nothing else does.</summary>
    public string Rest { get; init; } = "";
    /// <summary>Where objects are while nothing moves them: metres right, up and ahead, then a turn.</summary>
    public Dictionary<string, float[]> Places { get; init; } = [];
    /// <summary>The state that a trigger starts.</summary>
    public Dictionary<string, string> Triggers { get; init; } = [];
}

/// <summary>
/// Plays movements on the objects below its own, found by name. A movement that ends melts into the one at rest.
/// Which one that is may depend on whole numbers that others set.
/// </summary>
public sealed class Animator : Component
{
    const int MoveValues = 6;

    sealed class Track
    {
        public required string Name;
        public bool IsMove;
        public SceneObject? Target;
        public Vector3 Place;
        public Quaternion Turn;
        public readonly float[] Now = new float[MoveValues], From = new float[MoveValues];
    }

    readonly List<Track> _tracks = [];
    readonly Dictionary<string, int> _numbers = [];
    AnimationClip? _clip;
    float _time;

    public required AnimationSet Set { get; init; }
    /// <summary>Movements at rest for single values of a number, before the set's own.</summary>
    public Dictionary<(string Number, int Value), string> RestFor { get; } = [];

    /// <summary>Told what a movement calls, when it calls it.</summary>
    public readonly GameEvent<string> Called = new();

    public string State { get; private set; } = "";
    /// <summary>Nothing plays but what plays for ever.</summary>
    public bool IsAtRest => _clip is null or { Loops: true };

    public void SetInteger(string name, int value) => _numbers[name] = value;
    public int GetInteger(string name) => _numbers.GetValueOrDefault(name);
    public void SetTrigger(string name) => Play(Set.Triggers[name]);

    public void Play(string state)
    {
        if (!Set.States.TryGetValue(state, out var clip)) { Log.Error($"There is no movement {state} ({this})."); return; }
        (State, _clip, _time) = (state, clip, 0);
        foreach (var track in _tracks)
        {
            track.Now.CopyTo(track.From, 0);
            if (track.IsMove) Unwind(track.From.AsSpan(3));
        }
    }

    /// <summary>Drops every movement and stands at rest at once.</summary>
    public void Rebind()
    {
        foreach (var track in _tracks) Array.Clear(track.Now);
        Rest();
    }

    void Rest()
    {
        foreach (var ((number, value), state) in RestFor)
            if (GetInteger(number) == value && _numbers.ContainsKey(number)) { Play(state); return; }
        if (Set.Rest != "") Play(Set.Rest);
    }

    /// <summary>What the movement adds to a value now.</summary>
    public float Number(string name)
    {
        foreach (var track in _tracks) if (!track.IsMove && track.Name == name) return track.Now[0];
        return 0;
    }

    protected override void OnAwake()
    {
        foreach (var (name, place) in Set.Places)
        {
            var target = Below(Object, name) ?? throw new InvalidDataException($"{name} is not there ({this}).");
            (target.LocalPosition, target.LocalRotation) = (new(place), Turn(new(place.AsSpan(3))));
        }
    }

    protected override void OnStart() { if (_clip == null) Rest(); }

    protected override void OnUpdate()
    {
        if (_clip == null) return;
        float before = _time;
        _time += Clock.Delta;
        Call(before, _time);
        if (_time >= _clip.Seconds)
        {
            if (_clip.Loops) { _time %= _clip.Seconds; Call(0, _time); }
            else { Rest(); if (_clip == null) return; }
        }
        Move();
    }

    void Call(float from, float to)
    {
        foreach (var (name, moments) in _clip!.Calls)
            foreach (float moment in moments)
                if (moment >= from && moment < to) Called.Raise(name);
    }

    void Move()
    {
        foreach (var (name, _) in _clip!.Moves) TrackOf(name, true);
        foreach (var (name, _) in _clip.Numbers) TrackOf(name, false);
        float fresh = _clip.Blend <= 0 ? 1 : Ease.InOutSine.Evaluate(_time, _clip.Blend);
        Span<float> values = stackalloc float[MoveValues];
        foreach (var track in _tracks)
        {
            values.Clear();
            bool isMove = track.IsMove;
            if ((isMove ? _clip.Moves : _clip.Numbers).TryGetValue(track.Name, out var moments))
                AnimationClip.Read(moments, MathF.Min(_time, _clip.Seconds), isMove ? values : values[..1]);
            for (int i = 0; i < MoveValues; i++) track.Now[i] = float.Lerp(track.From[i], values[i], fresh);
            if (track.Target != null) Apply(track);
        }
    }

    void TrackOf(string name, bool isMove)
    {
        foreach (var track in _tracks) if (track.Name == name && track.IsMove == isMove) return;
        var target = isMove ? Below(Object, name) : null;
        if (isMove && target == null) Log.Error($"{State} moves {name}, which is not there ({this}).");
        _tracks.Add(new() { Name = name, IsMove = isMove, Target = target, Place = target?.LocalPosition ?? default, Turn = target?.LocalRotation ?? default });
    }

    static SceneObject? Below(SceneObject root, string name)
    {
        foreach (var child in root.Children) if ((child.Name == name ? child : Below(child, name)) is { } found) return found;
        return null;
    }

    // A full turn that was played looks like none: it must not be turned back.
    static void Unwind(Span<float> turn)
    {
        float angle = new Vector3(turn).Length();
        if (angle <= 180) return;
        float share = MathF.IEEERemainder(angle, 360) / angle;
        foreach (ref float part in turn) part *= share;
    }

    static void Apply(Track track)
    {
        var now = track.Now.AsSpan();
        track.Target!.LocalPosition = track.Place + new Vector3(now);
        track.Target.LocalRotation = Turn(new(now[3..])) * track.Turn;
    }

    /// <summary>The direction is the axis, the length the degrees.</summary>
    static Quaternion Turn(Vector3 turn)
    {
        float angle = turn.Length();
        return angle < 1e-4f ? Quaternion.Identity : Quaternion.CreateFromAxisAngle(turn / angle, angle * MathF.PI / 180);
    }
}
