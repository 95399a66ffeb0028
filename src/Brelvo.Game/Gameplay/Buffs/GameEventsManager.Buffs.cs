/*
 * Carries news of checkpoints and mega buffs as static events, each with a method that raises it.
 * A button event is only a request, which TemporaryMegaBuff drops when the power can't be used;
 * the begin, end and delay events are what it tells in return.
 */
namespace Brelvo.Game.Core;

/// <summary>Checkpoints and mega buffs.</summary>
public static partial class GameEventsManager
{
    /// <summary>
    /// The checkpoint is set on this event and the powers save their state on it, so both belong to
    /// one moment.
    /// </summary>
    public static readonly GameEvent OnCreatedCheckpoint = new();
    public static void CreateCheckpoint() => OnCreatedCheckpoint.Raise();
    public static readonly GameEvent OnRemovedCheckpoint = new();
    public static void RemoveCheckpoint() => OnRemovedCheckpoint.Raise();
    public static readonly GameEvent OnTeleportToCheckpoint = new();
    public static void TeleportToCheckpoint() => OnTeleportToCheckpoint.Raise();
    /// <summary>
    /// Raised near the end of a return, after the player, his movement and the run's times have
    /// been put back.
    /// </summary>
    public static readonly GameEvent OnLoadSavedStateFromCheckpoint = new();
    public static void LoadCheckpoint() => OnLoadSavedStateFromCheckpoint.Raise();
    public static readonly GameEvent<float> OnCreateCheckpointDelayUpdate = new();
    public static void CreateCheckpointDelayUpdate(float progress) => OnCreateCheckpointDelayUpdate.Raise(progress);
    public static readonly GameEvent OnUseMegaBuffStopObstaclesButton = new();
    public static void UseMegaBuffStopObstaclesButton() => OnUseMegaBuffStopObstaclesButton.Raise();
    public static readonly GameEvent OnStopObstacles = new();
    public static void StopObstaclesMegaBuff() => OnStopObstacles.Raise();
    /// <summary>
    /// Also raised when a power is cut short, as by a restart. Loading a checkpoint over a running
    /// power raises it before any new begin.
    /// </summary>
    public static readonly GameEvent OnCompleteStopObstacles = new();
    public static void CompleteStopObstaclesMegaBuff() => OnCompleteStopObstacles.Raise();
    /// <summary>
    /// From 0 to 1. It is 0 when the power begins and climbs only after it has ended.
    /// </summary>
    public static readonly GameEvent<float> OnStopObstaclesDelayUpdate = new();
    public static void StopObstaclesMegaBuffDelayUpdate(float progress) => OnStopObstaclesDelayUpdate.Raise(progress);
    public static readonly GameEvent OnUseMegaBuffFreezePlayerButton = new();
    public static void UseMegaBuffFreezePlayerButton() => OnUseMegaBuffFreezePlayerButton.Raise();
    public static readonly GameEvent OnFreezePlayer = new();
    public static void FreezePlayerMegaBuff() => OnFreezePlayer.Raise();
    public static readonly GameEvent OnCompleteFreezePlayer = new();
    public static void CompleteFreezePlayerMegaBuff() => OnCompleteFreezePlayer.Raise();
    public static readonly GameEvent<float> OnFreezePlayerDelayUpdate = new();
    public static void FreezePlayerMegaBuffDelayUpdate(float progress) => OnFreezePlayerDelayUpdate.Raise(progress);
}
