/*
 * Ties the timing in TemporaryMegaBuff to the halt of obstacles. It moves and stops nothing
 * itself: the begin and end go out through GameEventsManager, and whoever listens there has to act
 * on them.
 */
namespace Brelvo.Game.Gameplay.Buffs;

/// <summary>Holds all hazards still.</summary>
public sealed class StopObstacles : TemporaryMegaBuff
{
    protected override MegaBuffType MegaBuff => MegaBuffType.StopDynamicObstacles;
    protected override ButtonAction Key => Input.Player.StopObstacles;
    protected override GameEvent Button => GameEventsManager.OnUseMegaBuffStopObstaclesButton;
    protected override void TellBegin() => GameEventsManager.StopObstaclesMegaBuff();
    protected override void TellEnd() => GameEventsManager.CompleteStopObstaclesMegaBuff();
    protected override void TellDelay(float progress) => GameEventsManager.StopObstaclesMegaBuffDelayUpdate(progress);
}
