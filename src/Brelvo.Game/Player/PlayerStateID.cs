/*
 * Names the movement states, which other code compares to tell how the player moves.
 */
namespace Brelvo.Game.Player;

/// <summary>The movement states.</summary>
public enum PlayerStateID
{
    SurfingState, ExtraSurfingState, BhopState, BhopMegaJumpState, BhopAccelerationPlatformState,
    AirState, JumpingState, PlayerPauseState, WallSurfing, Antigravity,
}
