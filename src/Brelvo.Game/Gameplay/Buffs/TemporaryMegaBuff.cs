using Brelvo.Game.Level;

namespace Brelvo.Game.Gameplay.Buffs;

/// <summary>A power from the laboratory: it lasts for a few seconds of play, and then it has to load before it can be used again.</summary>
public abstract class TemporaryMegaBuff : Component, ISavedState
{
    /// <summary>With so much energy in his hands the player has none for powers.</summary>
    internal const int TooMuchEnergy = 3;

    /// <param name="Delay">How long it has been loading.</param>
    record struct Condition(bool IsActive, float Active, float Delay);

    protected readonly BrelvoInputActions Input = new();
    Condition _state, _saved;
    bool _isOwned;

    /// <summary>Seconds.</summary>
    public float ActiveTime { get; init; } = 3;
    public float UseDelay { get; init; } = 1;

    protected abstract MegaBuffType MegaBuff { get; }
    protected abstract ButtonAction Key { get; }
    protected abstract GameEvent Button { get; }
    protected abstract void TellBegin();
    protected abstract void TellEnd();
    /// <param name="progress">How much of the loading is done, 0 to 1.</param>
    protected abstract void TellDelay(float progress);

    /// <summary>Once a level. Who doesn't own it never hears of it.</summary>
    public void Initialize()
    {
        _isOwned = GameplayBuffsController.Has(MegaBuff);
        if (!_isOwned) return;
        Listen(Button, ActivateWithSound);
        Listen(GameEventsManager.OnTryAgain, ResetDelay);
        Listen(GameEventsManager.OnRestart, ResetDelay);
        Listen(GameEventsManager.OnEnergyBarrier, ResetDelay);
        Listen(GameEventsManager.OnCreatedCheckpoint, SaveStateCheckpoint);
        Listen(GameEventsManager.OnLoadSavedStateFromCheckpoint, LoadStateCheckpoint);
        Key.Enable(Life);
        Listen(Key.Performed, ActivateWithSound);
        ResetDelay();
    }

    public bool CanActivate() => Play.IsOn && !_state.IsActive && _state.Delay >= UseDelay && GameProcess.Instance!.NoEnergyLevel < TooMuchEnergy;

    void ActivateWithSound() => Activate(playSound: true);

    public void Activate(bool playSound)
    {
        if (!CanActivate()) return;
        Change(new(true, 0, 0));
        if (playSound) Sounds.Play("Stop obstacles");
    }

    public void ResetDelay() => Change(default);

    public void SaveStateCheckpoint() => _saved = _state;
    public void LoadStateCheckpoint() => Change(_saved);

    void Change(Condition next)
    {
        bool was = _state.IsActive;
        _state = next;
        if (was) TellEnd();
        if (next.IsActive) TellBegin();
        TellDelay(next.Delay / UseDelay);
    }

    protected override void OnUpdate()
    {
        if (!_isOwned || !Play.IsOn) return;
        if (_state.IsActive)
        {
            _state.Active += Clock.Delta;
            if (_state.Active >= ActiveTime) ResetDelay();
        }
        else if (_state.Delay < UseDelay)
        {
            _state.Delay = MathF.Min(_state.Delay + Clock.Delta, UseDelay);
            TellDelay(_state.Delay / UseDelay);
        }
    }
}
