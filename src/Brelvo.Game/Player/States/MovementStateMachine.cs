namespace Brelvo.Game.Player.States;

/// <summary>Knows which movement state runs. The states decide when to change.</summary>
public sealed class MovementStateMachine
{
    Player _player = null!;

    /// <summary>None until play starts.</summary>
    public PlayerState? CurrentState { get; private set; }
    /// <summary>The one before; a pause goes back to it.</summary>
    public PlayerState? LastState { get; internal set; }

    public void Initialize(Player player, PlayerState startingState)
    {
        _player = player;
        CurrentState = LastState = startingState;
        DebugLog.Write("State initialized: " + startingState.GetType().Name);
        startingState.Enter();
    }

    public void ChangeState(PlayerState newState)
    {
        if (_player is not { IsRunning: true } || CurrentState == null || newState == CurrentState && !newState.CanTransitSameStage) return;
        CurrentState.Exit(newState);
        (LastState, CurrentState) = (CurrentState, newState);
        newState.Enter(); // may well change the state again before it returns
        GameEventsManager.PlayerChangeState(_player.stateID);
    }
}
