using System.Collections;

namespace Brelvo.Engine.Time;

/// <summary>
/// Several tweens and calls on one time line, written as a list:
/// <code>new Sequence { Tweens.Scale(card, one, .3f), { .1f, Tweens.Move(card, up, .5f) }, () => _sound.Play() }</code>
/// An entry follows the one before it, or begins at the second written in front of it.
/// </summary>
public sealed class Sequence : Tween, IEnumerable
{
    readonly List<Entry> _entries = [];

    sealed class Entry(float at, Tween? tween, Action? call)
    {
        public readonly float At = at, End = at + (tween?.Seconds ?? 0);
        public readonly Tween? Tween = tween;
        public bool Begun, Done;
        public void Call() => call?.Invoke();
    }

    public void Add(Tween tween) => Add(Seconds, tween);
    public void Add(Action call) => Add(Seconds, call);
    /// <summary>A pause.</summary>
    public void Add(float seconds) => Seconds += seconds;
    public void Add(float at, Tween tween) => Add(new Entry(at, tween, null));
    public void Add(float at, Action call) => Add(new Entry(at, null, call));

    void Add(Entry entry)
    {
        _entries.Add(entry);
        Seconds = MathF.Max(Seconds, entry.End);
    }

    internal override void Begin()
    {
        foreach (var entry in _entries) entry.Begun = entry.Done = false;
    }

    internal override void Show(float time)
    {
        // A new round goes back in time. Last come, first put back, as several entries may change the same thing.
        for (int i = _entries.Count - 1; i >= 0; i--)
            if (_entries[i] is { Begun: true } later && time < later.At) { later.Tween?.Show(0); later.Begun = later.Done = false; }
        foreach (var entry in _entries)
        {
            if (time < entry.At || entry.Done && time >= entry.End) continue;
            if (!entry.Begun) { entry.Begun = true; entry.Tween?.Begin(); entry.Call(); }
            entry.Done = time >= entry.End;
            entry.Tween?.Show(MathF.Min(time, entry.End) - entry.At);
        }
    }

    internal override bool Changes(object target)
    {
        if (base.Changes(target)) return true;
        foreach (var entry in _entries) if (entry.Tween?.Changes(target) == true) return true;
        return false;
    }

    IEnumerator IEnumerable.GetEnumerator() => _entries.GetEnumerator();
}
