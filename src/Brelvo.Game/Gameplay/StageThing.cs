namespace Brelvo.Game.Gameplay;

/// <summary>
/// A thing on a stage that changes while it is played. All of that is one small value: a new try and a restart give the
/// first one back, and a checkpoint keeps a copy.
/// </summary>
public abstract class StageThing<TState> : Component, ISavedState where TState : struct
{
    TState? _saved;

    protected TState State;

    /// <summary>Off: a new try leaves it as it is, and only a restart puts it back.</summary>
    protected virtual bool ResetIfTryAgain => true;
    /// <summary>Off: it doesn't go back to a checkpoint.</summary>
    protected virtual bool WillSave => true;

    /// <summary>Makes what is seen and felt fit the state. Called before the first frame and after every way back.</summary>
    protected abstract void Show();

    // For its whole life, so that it is right as well after it was hidden for a while.
    protected override void OnAwake()
    {
        Listen(GameEventsManager.OnRestart, Restart);
        Listen(GameEventsManager.OnTryAgain, () => { if (ResetIfTryAgain) Reset(); });
        Listen(GameEventsManager.OnCreatedCheckpoint, SaveStateCheckpoint);
        Listen(GameEventsManager.OnLoadSavedStateFromCheckpoint, LoadStateCheckpoint);
    }

    protected override void OnStart() => Show();

    /// <summary>The level begins anew.</summary>
    protected virtual void Restart() => Reset();

    public virtual void Reset()
    {
        State = default;
        Show();
    }

    public virtual void SaveStateCheckpoint() => _saved = State;

    public virtual void LoadStateCheckpoint()
    {
        if (!WillSave || _saved is not { } saved) return;
        State = saved;
        Show();
    }
}
