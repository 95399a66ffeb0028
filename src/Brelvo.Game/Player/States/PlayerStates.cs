/*
 * Holds one object for each movement state, used again at each change, so what a state keeps in
 * its fields, such as JumpForce, outlasts its turn.
 */
namespace Brelvo.Game.Player.States;

/// <summary>The ten movement states as designers set them in data/player/states.jsonc.</summary>
public sealed class PlayerStates
{
    public SurfingState surfingState = new();
    public ExtraSurfing extraSurfingState = new();
    public BhopState BhopState = new();
    public BhopMegaJumpState BhopMegaJumpState = new();
    public BhopAccelerationPlatformState BhopAccelerationState = new();
    public AirState airState = new();
    public JumpingState jumpingState = new();
    public PlayerPauseState pauseState = new();
    public WallSurfingState wallSurfingState = new();
    public AntigravityState AntigravityState = new();

    public static PlayerStates Read() => DataFile.Read<PlayerStates>("player/states.jsonc");

    /// <summary>
    /// A new state must be listed here as well as above, or code that goes through All passes it
    /// by. Its player, controller and machine stay null until Initialize.
    /// </summary>
    internal PlayerState[] All() =>
        [
            surfingState, extraSurfingState, BhopState, BhopMegaJumpState, BhopAccelerationState,
            airState, jumpingState, pauseState, wallSurfingState, AntigravityState,
        ];
}
