namespace Brelvo.Engine.Objects;

/// <summary>
/// Everything that has to end when its owner ends: listeners, routines, tweens, looped sounds.
/// Whoever starts such a thing adds its end here, and the author of a component need not remember it.
/// </summary>
public sealed class Life
{
    readonly List<Action> _ends = [];
    CancellationTokenSource? _cancel;

    /// <summary>Cancelled when this life ends: for tasks that await something.</summary>
    public CancellationToken Token => (_cancel ??= new()).Token;

    public void OnEnd(Action end) => _ends.Add(end);

    internal void End()
    {
        for (int i = _ends.Count - 1; i >= 0; i--) _ends[i]();
        _ends.Clear();
        _cancel?.Cancel();
        _cancel = null;
    }
}
