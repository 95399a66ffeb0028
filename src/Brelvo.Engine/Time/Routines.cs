using System.Collections;
using Brelvo.Engine.Objects;

namespace Brelvo.Engine.Time;

/// <summary>What a routine may yield. Null, or anything else, waits for the next frame.</summary>
public abstract class Wait
{
    internal abstract bool IsOver();

    /// <summary>After everything of this frame has been drawn.</summary>
    public static readonly Wait EndOfFrame = new FrameEnd();
    /// <summary>Until the next physics step has run.</summary>
    public static readonly Wait FixedStep = new StepEnd();

    public static Wait Seconds(double seconds) => new Until(Clock.Now + seconds, false);
    public static Wait RealSeconds(double seconds) => new Until(Clock.RealNow + seconds, true);
    public static Wait For(Func<bool> condition) => new Condition(condition);

    sealed class FrameEnd : Wait { internal override bool IsOver() => true; }
    sealed class StepEnd : Wait { internal override bool IsOver() => true; }
    sealed class Until(double time, bool real) : Wait { internal override bool IsOver() => (real ? Clock.RealNow : Clock.Now) >= time; }
    sealed class Condition(Func<bool> condition) : Wait { internal override bool IsOver() => condition(); }
}

/// <summary>A running routine. Another routine may yield it to wait for its end.</summary>
public sealed class Routine
{
    readonly Component _owner;
    readonly Life.Lifetime _life;
    readonly Stack<IEnumerator> _steps = new();
    object? _waitsFor;
    bool _ended;

    internal Routine(Component owner, IEnumerator steps)
    {
        (_owner, _life) = (owner, owner.Life.Current);
        _steps.Push(steps);
    }

    public bool IsOver => _ended || _life.IsOver;
    public void Stop() => _ended = true;

    internal Wait? Waiting => _waitsFor as Wait;

    /// <summary>Runs on until the next wait.</summary>
    internal void Go()
    {
        if (IsOver || _waitsFor is Wait wait && !wait.IsOver() || _waitsFor is Routine { IsOver: false }) return;
        try
        {
            while (!IsOver)
            {
                if (!_steps.Peek().MoveNext())
                {
                    _steps.Pop();
                    if (_steps.Count > 0) continue;
                    _ended = true;
                    return;
                }
                _waitsFor = _steps.Peek().Current;
                if (_waitsFor is not IEnumerator inner) return;
                _steps.Push(inner); // a yielded method runs as part of this routine
            }
        }
        catch (Exception error)
        {
            _ended = true;
            Log.Unhandled($"{_owner} (routine)", error);
        }
    }
}

/// <summary>All running routines.</summary>
public static class Routines
{
    static List<Routine> _all = [];

    /// <summary>Runs at once up to its first wait.</summary>
    internal static Routine Start(Component owner, IEnumerator steps)
    {
        var routine = new Routine(owner, steps);
        routine.Go();
        if (!routine.IsOver) _all.Add(routine);
        return routine;
    }

    internal static void Frame() => Go(null);
    internal static void FixedStep() => Go(Wait.FixedStep);

    internal static void EndOfFrame()
    {
        Go(Wait.EndOfFrame);
        _all.RemoveAll(r => r.IsOver);
    }

    // The two fixed moments have their own call; all other waits are looked at once a frame.
    static void Go(Wait? moment)
    {
        for (int i = 0, count = _all.Count; i < count; i++)
        {
            var waiting = _all[i].Waiting;
            if (moment == null ? waiting != Wait.EndOfFrame && waiting != Wait.FixedStep : waiting == moment) _all[i].Go();
        }
    }
}
