namespace Brelvo.Engine.Objects;

/// <summary>
/// Everything that has to end when its owner ends: listeners, routines, tweens, looped sounds.
/// Whoever starts such a thing adds its end here, and the author of a component need not remember it.
/// </summary>
public sealed class Life
{
    readonly List<Action> _ends = [];
    CancellationTokenSource? _cancel;
    int _round;

    /// <summary>Cancelled when this life ends: for tasks that await something.</summary>
    public CancellationToken Token => (_cancel ??= new()).Token;

    public void OnEnd(Action end) => _ends.Add(end);

    /// <summary>For what looks once a frame anyway: it can ask whether this life still goes on, and needs no call at its end.</summary>
    public Lifetime Current => new(this, _round);

    internal void End()
    {
        _round++;
        for (int i = _ends.Count - 1; i >= 0; i--) _ends[i]();
        _ends.Clear();
        _cancel?.Cancel();
        _cancel = null;
    }

    public readonly struct Lifetime(Life life, int round)
    {
        public bool IsOver => life == null || life._round != round;
    }
}
