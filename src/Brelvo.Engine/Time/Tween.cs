using Brelvo.Engine.Objects;

namespace Brelvo.Engine.Time;

/// <summary>
/// A value that changes over some time. Build it once, play it as often as needed: <see cref="Play"/> begins anew.
/// It ends with the component that plays it. <see cref="Tweens"/> makes the usual ones, <see cref="Sequence"/> puts several in a row.
/// </summary>
public abstract class Tween
{
    static List<Tween> _running = [];

    Component _owner = null!;
    Life.Lifetime _life;
    bool _listed;
    float _time;
    int _round, _rounds = 1;
    bool _returns, _real;
    object? _target;
    Action? _finished;

    /// <summary>The length of one round.</summary>
    public float Seconds { get; protected set; }

    /// <summary>Runs through so often, without a number for ever; with <paramref name="returns"/> every second round runs backwards.</summary>
    public Tween Repeat(int rounds = 0, bool returns = false) { (_rounds, _returns) = (rounds, returns); return this; }
    /// <summary>Goes on while the game's time stands still.</summary>
    public Tween InRealTime() { _real = true; return this; }
    /// <summary>Says what it changes, for <see cref="Stop(object)"/>.</summary>
    public Tween For(object target) { _target = target; return this; }
    /// <summary>Called when it has run through, not when it is stopped.</summary>
    public Tween WhenDone(Action finished) { _finished = finished; return this; }

    public bool IsPlaying { get; private set; }
    public bool IsPaused { get; set; }

    public Tween Play(Component owner)
    {
        (_owner, _life) = (owner, owner.Life.Current);
        (_time, _round) = (0, 0);
        IsPlaying = true;
        IsPaused = false;
        if (!_listed) _running.Add(this);
        _listed = true;
        Begin();
        Show(0);
        return this;
    }

    /// <summary>Leaves everything as it is now.</summary>
    public void Stop() => IsPlaying = false;

    /// <summary>Goes to the end at once.</summary>
    public void Finish()
    {
        if (!IsPlaying) return;
        IsPlaying = false;
        if (_rounds > 0) _round = _rounds - 1;
        Show(IsBackwards ? 0 : Seconds);
        _finished?.Invoke();
    }

    /// <summary>Stops whatever changes this target.</summary>
    public static void Stop(object target)
    {
        foreach (var tween in _running) if (tween.Changes(target)) tween.Stop();
    }

    /// <summary>For a scene that is about to end. What outlives it moves on.</summary>
    public static void StopAll(Scene scene)
    {
        foreach (var tween in _running) if (scene.Holds(tween._owner.Object)) tween.Stop();
    }

    /// <summary>Notes where it starts from.</summary>
    internal abstract void Begin();
    /// <summary>Shows the moment so many seconds into a round.</summary>
    internal abstract void Show(float time);
    internal virtual bool Changes(object target) => _target == target;

    internal static void Frame()
    {
        // What a tween starts while it is shown moves from the next frame on.
        for (int i = 0, count = _running.Count; i < count; i++)
        {
            var tween = _running[i];
            if (tween._life.IsOver) tween.Stop();
            if (!tween.IsPlaying || tween.IsPaused) continue;
            try { tween.Advance(tween._real ? Clock.RealDelta : Clock.Delta); }
            catch (Exception error) { tween.Stop(); Log.Unhandled($"tween of {tween._target ?? "a value"}", error); }
        }
        for (int i = _running.Count - 1; i >= 0; i--)
            if (!_running[i].IsPlaying) { _running[i]._listed = false; _running.RemoveAt(i); }
    }

    void Advance(float seconds)
    {
        _time += seconds;
        if (_time >= Seconds)
        {
            if (_round + 1 == _rounds || Seconds <= 0) { Finish(); return; }
            Show(IsBackwards ? 0 : Seconds);
            _time %= Seconds;
            _round++;
        }
        Show(IsBackwards ? Seconds - _time : _time);
    }

    bool IsBackwards => _returns && _round % 2 == 1;
}

/// <summary>A value on its way from one place to another.</summary>
public sealed class Tween<T> : Tween
{
    readonly Func<T> _from;
    readonly Func<T, T, float, T> _between;
    readonly Action<T> _set;
    readonly T _to;
    readonly Ease _ease;
    T _start;

    /// <param name="from">Asked at every start.</param>
    /// <param name="between">The value at 0 (start) to 1 (end); elastic curves go beyond.</param>
    public Tween(Func<T> from, T to, float seconds, Action<T> set, Ease ease, Func<T, T, float, T> between)
    {
        (_from, _to, Seconds, _set, _ease, _between) = (from, to, seconds, set, ease, between);
        _start = to;
    }

    internal override void Begin() => _start = _from();
    internal override void Show(float time) => _set(_between(_start, _to, _ease.Evaluate(time, Seconds)));
}
