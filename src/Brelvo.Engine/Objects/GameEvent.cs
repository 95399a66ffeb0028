namespace Brelvo.Engine.Objects;

/// <summary>
/// What all events share. A raise calls the listeners that were there when it began: those with a lower turn first, equal
/// ones in the order they came. A listener added twice runs twice; removing it once removes every registration.
/// A listener that throws ends the raise, and the error reaches whoever raised it.
/// </summary>
public abstract class GameEventBase
{
    // Replaced at every change and never changed in place: a running raise keeps the list it began with.
    private protected Delegate[] Listeners = [];
    int[] _turns = [];

    public int Count => Listeners.Length;
    public void Clear() => (Listeners, _turns) = ([], []);

    internal void AddListener(Delegate listener, int turn = 0)
    {
        int at = Array.FindLastIndex(_turns, t => t <= turn) + 1;
        Listeners = [.. Listeners[..at], listener, .. Listeners[at..]];
        _turns = [.. _turns[..at], turn, .. _turns[at..]];
    }

    internal void RemoveListener(Delegate listener)
    {
        for (int at; (at = Array.FindIndex(Listeners, l => l.Equals(listener))) >= 0;)
        {
            Listeners = [.. Listeners[..at], .. Listeners[(at + 1)..]];
            _turns = [.. _turns[..at], .. _turns[(at + 1)..]];
        }
    }
}

public sealed class GameEvent : GameEventBase
{
    public void Add(Action listener) => AddListener(listener);
    public void Remove(Action listener) => RemoveListener(listener);
    public void Raise() { foreach (var listener in Listeners) ((Action)listener)(); }
}

public sealed class GameEvent<T> : GameEventBase
{
    public void Add(Action<T> listener) => AddListener(listener);
    public void Remove(Action<T> listener) => RemoveListener(listener);
    public void Raise(T value) { foreach (var listener in Listeners) ((Action<T>)listener)(value); }
}

public sealed class GameEvent<T1, T2> : GameEventBase
{
    public void Add(Action<T1, T2> listener) => AddListener(listener);
    public void Remove(Action<T1, T2> listener) => RemoveListener(listener);
    public void Raise(T1 a, T2 b) { foreach (var listener in Listeners) ((Action<T1, T2>)listener)(a, b); }
}

public sealed class GameEvent<T1, T2, T3> : GameEventBase
{
    public void Add(Action<T1, T2, T3> listener) => AddListener(listener);
    public void Remove(Action<T1, T2, T3> listener) => RemoveListener(listener);
    public void Raise(T1 a, T2 b, T3 c) { foreach (var listener in Listeners) ((Action<T1, T2, T3>)listener)(a, b, c); }
}

public sealed class GameEvent<T1, T2, T3, T4> : GameEventBase
{
    public void Add(Action<T1, T2, T3, T4> listener) => AddListener(listener);
    public void Remove(Action<T1, T2, T3, T4> listener) => RemoveListener(listener);
    public void Raise(T1 a, T2 b, T3 c, T4 d) { foreach (var listener in Listeners) ((Action<T1, T2, T3, T4>)listener)(a, b, c, d); }
}
