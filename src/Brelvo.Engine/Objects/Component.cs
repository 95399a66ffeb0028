using System.Collections;
using Brelvo.Engine.Physics;
using Brelvo.Engine.Time;

namespace Brelvo.Engine.Objects;

/// <summary>
/// A piece of behaviour on a scene object. The engine calls it in this order: OnAwake once, OnEnable, OnStart once before
/// its first frame, then OnFixedStep, OnUpdate and OnLateUpdate, at last OnDisable and OnDestroy.
/// </summary>
public abstract class Component
{
    bool _enabled = true;
    internal bool Woken, Running, Started;
    readonly Life _whole = new(), _whileEnabled = new();
    bool _enabling;

    /// <summary>The object it sits on; there from before OnAwake to the end.</summary>
    public SceneObject Object { get; internal set; } = null!;
    public bool IsDestroyed { get; internal set; }

    /// <summary>True while the component is switched on and its object is active in a running scene.</summary>
    public bool IsRunning => Running;

    public bool Enabled
    {
        get => _enabled;
        set
        {
            if (_enabled == value) return;
            _enabled = value;
            if (Object is { IsActive: true }) { if (value) SwitchOn(); else SwitchOff(); }
        }
    }

    /// <summary>
    /// What is started in OnEnable ends at OnDisable; what is started anywhere else ends with the component.
    /// </summary>
    public Life Life => _enabling ? _whileEnabled : _whole;

    protected virtual void OnAwake() { }
    protected virtual void OnEnable() { }
    protected virtual void OnStart() { }
    protected virtual void OnFixedStep() { }
    protected virtual void OnUpdate() { }
    protected virtual void OnLateUpdate() { }
    protected virtual void OnDisable() { }
    protected virtual void OnDestroy() { }
    protected internal virtual void OnTriggerEnter(Collider other) { }
    protected internal virtual void OnTriggerStay(Collider other) { }
    protected internal virtual void OnTriggerExit(Collider other) { }
    protected virtual void OnApplicationPause(bool paused) { }
    protected virtual void OnApplicationFocus(bool focused) { }
    protected virtual void OnApplicationQuit() { }

    /// <summary>Hears an event for this component's life. Where it matters who hears it first, a lower turn does.</summary>
    public void Listen(GameEvent happening, Action listener, int turn = 0) => Listen(happening, (Delegate)listener, turn);
    public void Listen<T>(GameEvent<T> happening, Action<T> listener, int turn = 0) => Listen(happening, (Delegate)listener, turn);
    public void Listen<T1, T2>(GameEvent<T1, T2> happening, Action<T1, T2> listener, int turn = 0) => Listen(happening, (Delegate)listener, turn);
    public void Listen<T1, T2, T3>(GameEvent<T1, T2, T3> happening, Action<T1, T2, T3> listener, int turn = 0) => Listen(happening, (Delegate)listener, turn);
    public void Listen<T1, T2, T3, T4>(GameEvent<T1, T2, T3, T4> happening, Action<T1, T2, T3, T4> listener, int turn = 0) =>
        Listen(happening, (Delegate)listener, turn);

    /// <summary>Hears each of several events.</summary>
    public void Listen(ReadOnlySpan<GameEvent> happenings, Action listener, int turn = 0)
    {
        foreach (var happening in happenings) Listen(happening, listener, turn);
    }

    void Listen(GameEventBase happening, Delegate listener, int turn)
    {
        happening.AddListener(listener, turn);
        Life.OnEnd(() => happening.RemoveListener(listener));
    }

    /// <summary>Starts a routine that ends with this component. See <see cref="Wait"/> for what it may yield.</summary>
    public Routine Run(IEnumerator steps) => Routines.Start(this, steps);

    /// <summary>
    /// Starts an asynchronous flow bound to this component: it goes on on the main thread, its waits are cancelled
    /// through the token, and a failure is logged and ends only this flow.
    /// </summary>
    public void Run(Func<CancellationToken, Task> flow)
    {
        MainThread.Enter(); // before the flow begins, or whoever called from outside the game would wait for its end
        Follow(flow);
    }

    async void Follow(Func<CancellationToken, Task> flow)
    {
        try { await flow(Life.Token); }
        catch (OperationCanceledException) { }
        catch (Exception error) { Log.Unhandled(ToString(), error); }
    }

    public T? Get<T>() where T : class => Object.Get<T>();
    public void Destroy() => Destruction.Later(this);

    public override string ToString() => $"{Object?.Name ?? "?"}.{GetType().Name}";

    internal void SwitchOn()
    {
        if (!Woken) { Woken = true; Guarded(Call.Awake); }
        if (!_enabled || Running || IsDestroyed || !Object.IsActive) return;
        Running = true;
        _enabling = true;
        Guarded(Call.Enable);
        _enabling = false;
        if (Running) FrameCalls.Add(this);
    }

    internal void SwitchOff()
    {
        if (!Running) return;
        Running = false;
        FrameCalls.Remove(this);
        Guarded(Call.Disable);
        _whileEnabled.End();
    }

    internal void End()
    {
        if (IsDestroyed) return;
        SwitchOff();
        IsDestroyed = true;
        if (Woken) Guarded(Call.Destroy);
        _whole.End();
    }

    /// <summary>An exception in one callback is logged with the object's name and ends that callback alone.</summary>
    internal void Guarded(Call call)
    {
        try
        {
            switch (call)
            {
                case Call.Awake: OnAwake(); break;
                case Call.Enable: OnEnable(); break;
                case Call.Start: OnStart(); break;
                case Call.FixedStep: OnFixedStep(); break;
                case Call.Update: OnUpdate(); break;
                case Call.LateUpdate: OnLateUpdate(); break;
                case Call.Disable: OnDisable(); break;
                case Call.Destroy: OnDestroy(); break;
                case Call.Pause: OnApplicationPause(true); break;
                case Call.Resume: OnApplicationPause(false); break;
                case Call.Focus: OnApplicationFocus(true); break;
                case Call.Unfocus: OnApplicationFocus(false); break;
                case Call.Quit: OnApplicationQuit(); break;
            }
        }
        catch (Exception error) { Log.Unhandled($"{this} ({call})", error); }
    }
}

enum Call { Awake, Enable, Start, FixedStep, Update, LateUpdate, Disable, Destroy, Pause, Resume, Focus, Unfocus, Quit }
