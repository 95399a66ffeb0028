namespace Brelvo.Engine.Objects;

/// <summary>
/// What all events share. A raise calls the listeners that were there when it began, in the order they came.
/// A listener added twice runs twice; removing it once removes every registration.
/// A listener that throws ends the raise, and the error reaches whoever raised it.
/// </summary>
public abstract class GameEventBase
{
    // Replaced at every change and never changed in place: a running raise keeps the list it began with.
    private protected Delegate[] Listeners = [];

    public int Count => Listeners.Length;
    public void Clear() => Listeners = [];

    internal void AddListener(Delegate listener) => Listeners = [.. Listeners, listener];
    internal void RemoveListener(Delegate listener) => Listeners = Array.FindAll(Listeners, l => !l.Equals(listener));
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
