/*
 * Connects the game's events to the handlers of the current movement state. Listen sets up the
 * wiring through Always, for events that reach whichever state runs, and through the two forms of
 * On, which ask the state's Hears first; the second form passes on a pad's force. Each listener
 * looks Current up when its event is raised, so the wiring holds through changes of state. The
 * handler called then asks the machine for the change.
 */
namespace Brelvo.Game.Player.States;

/// <summary>
/// Tells the current state what happens. Each event reaches one state only, the one that was current when it was raised,
/// even if that state hands over to the next within it.
/// </summary>
sealed class StateEvents(Player player)
{
    /// <summary>
    /// Null until the player has a machine and that has been initialized; events raised before then
    /// are dropped.
    /// </summary>
    PlayerState? Current => player.movementStateMachine?.CurrentState;

    public void Listen()
    {
        // These pass by _stateTransitions, so no list in the data can keep a state from being told
        // of a pause or a loss.
        Always(GameEventsManager.OnAfterPaused, state => state.Pause());
        Always(GameEventsManager.OnAfterLevelCompleted, state => state.Pause());
        Always(GameEventsManager.OnResume, state => state.Unpause());
        Always(GameEventsManager.OnLose, state => state.ResetState());
        Always(GameEventsManager.OnRestart, state => state.ResetState());
        Always(GameEventsManager.OnSkippedStage, state => state.ResetState());
        Always(GameEventsManager.OnBeforeNextStageInitialized, state => state.OnTransitionCollision());

        // The rest only reaches states that name the kind among their transitions.
        var trigger = player.playerTrigger;
        On(PlayerStateID.WallSurfing, player.OnWallCollision, state => state.WallCollision());
        // A jump has a second gate: Jump itself asks CanJump, and wall surfing asks its own
        // _canJump before that.
        On(PlayerStateID.JumpingState, PlayerInput.OnJump, state => state.Jump());

        On(PlayerStateID.SurfingState, trigger.OnPlatformCollisionEnter, state => state.PlatformCollision());
        // Staying leads to the same handler as landing, so a player who landed in a state deaf to
        // platforms still gets onto this one once a later state hears it.
        On(PlayerStateID.SurfingState, trigger.OnPlatformCollisionStay, state => state.PlatformCollision());
        On(PlayerStateID.ExtraSurfingState, trigger.OnAccelerationPlatformCollisionEnter, state => state.AccelerationPlatform());
        On(PlayerStateID.ExtraSurfingState, trigger.OnAccelerationPlatformCollisionStay, state => state.AccelerationPlatform());

        On(PlayerStateID.BhopState, trigger.OnBhopPlatformCollisionEnter, state => state.BhopPlatformCollision());
        On(PlayerStateID.BhopState, trigger.OnBhopPlatformCollisionStay, state => state.BhopPlatformCollisionStay());
        On(
            PlayerStateID.BhopAccelerationPlatformState, trigger.OnBhopAccelerationPlatformCollisionEnter,
            (state, force) => state.BhopAccelerationPlatformCollision(force));
        On(
            PlayerStateID.BhopAccelerationPlatformState, trigger.OnBhopAccelerationPlatformCollisionStay,
            (state, force) => state.BhopAccelerationPlatformCollisionStay(force));
        On(PlayerStateID.BhopMegaJumpState, trigger.OnBhopMegaJumpPlatformCollisionEnter, (state, force) => state.BhopMegaJumpPlatformCollision(force));
        On(PlayerStateID.BhopMegaJumpState, trigger.OnBhopMegaJumpPlatformCollisionStay, (state, force) => state.BhopMegaJumpPlatformCollisionStay(force));

        // A state without AirState in its list goes on when the surface is left. Surfing falls all
        // the same, by its own timer, after a tenth of a second without a surface.
        On(PlayerStateID.AirState, trigger.OnBhopPlatformCollisionExit, state => state.Air());
        On(PlayerStateID.AirState, trigger.OnPlatformCollisionExit, state => state.Air());
        On(PlayerStateID.AirState, trigger.OnAccelerationPlatformCollisionExit, state => state.Air());
        On(PlayerStateID.AirState, trigger.OnBhopAccelerationPlatformCollisionExit, (state, _) => state.Air());
        On(PlayerStateID.AirState, trigger.OnBhopMegaJumpPlatformCollisionExit, (state, _) => state.Air());

        On(PlayerStateID.Antigravity, trigger.OnAntigravityEnable, state => state.Antigravity());
        // The end goes by the same kind as the start, so the antigravity state must list
        // Antigravity itself to hear that it is over.
        On(PlayerStateID.Antigravity, trigger.OnAntigravityDisable, state => state.AntigravityDisable());
        On(PlayerStateID.Antigravity, GameEventsManager.OnTemporaryAntigravity, state => state.TemporaryAntigravity());
    }

    void Always(GameEvent happening, Action<PlayerState> act) => player.Listen(happening, () => { if (Current is { } state) act(state); });

    void On(PlayerStateID about, GameEvent happening, Action<PlayerState> act) =>
        player.Listen(happening, () => { if (Current is { } state && state.Hears(about)) act(state); });

    void On(PlayerStateID about, GameEvent<float> happening, Action<PlayerState, float> act) =>
        player.Listen(happening, force => { if (Current is { } state && state.Hears(about)) act(state, force); });
}
