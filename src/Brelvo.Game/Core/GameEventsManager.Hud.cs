/*
 * Carries the signals of the intro, the display, checkpoints and mega buffs between code that
 * doesn't know each other. Listeners attach to a static event, and whoever causes something calls
 * the method next to it, which raises that event and does nothing else. No state is kept here, so
 * no order is enforced and a repeated call raises the event again. The code that calls must get
 * the timing right.
 */
namespace Brelvo.Game.Core;

/// <summary>The intro, the display and what its buttons do.</summary>
public static partial class GameEventsManager
{
    // Intro, HUD and tutorials
    public static readonly GameEvent OnStartIntro = new();
    public static void StartIntro() => OnStartIntro.Raise();
    public static readonly GameEvent OnCompleteIntro = new();
    public static void CompleteIntro() => OnCompleteIntro.Raise();
    public static readonly GameEvent OnCompleteIntroBlending = new();
    public static void CompleteIntroBlending() => OnCompleteIntroBlending.Raise();
    public static readonly GameEvent OnSkipIntro = new();
    /// <summary>
    /// Raises only its own event and not OnCompleteIntro. A listener that must act however the
    /// intro ends has to hear both.
    /// </summary>
    public static void SkipIntro() => OnSkipIntro.Raise();
    public static readonly GameEvent OnHideHud = new();
    public static void HideHud() => OnHideHud.Raise();
    public static readonly GameEvent OnShowHud = new();
    /// <summary>
    /// Hiding and showing aren't counted: after two calls of HideHud, one ShowHUD still raises
    /// OnShowHud.
    /// </summary>
    public static void ShowHUD() => OnShowHud.Raise();
    public static readonly GameEvent OnUpdateTutorial = new();
    public static void UpdateTutorial() => OnUpdateTutorial.Raise();

    // Checkpoints and mega buffs
    public static readonly GameEvent OnCreatedCheckpoint = new();
    public static void CreateCheckpoint() => OnCreatedCheckpoint.Raise();
    public static readonly GameEvent OnRemovedCheckpoint = new();
    public static void RemoveCheckpoint() => OnRemovedCheckpoint.Raise();
    public static readonly GameEvent OnTeleportToCheckpoint = new();
    public static void TeleportToCheckpoint() => OnTeleportToCheckpoint.Raise();
    public static readonly GameEvent OnLoadSavedStateFromCheckpoint = new();
    /// <summary>
    /// Separate from TeleportToCheckpoint: neither raises the other's event.
    /// </summary>
    public static void LoadCheckpoint() => OnLoadSavedStateFromCheckpoint.Raise();
    public static readonly GameEvent<float> OnCreateCheckpointDelayUpdate = new();
    /// <summary>
    /// The number goes out as it comes in, with no clamping, so the caller sets its range.
    /// </summary>
    public static void CreateCheckpointDelayUpdate(float progress) => OnCreateCheckpointDelayUpdate.Raise(progress);
    public static readonly GameEvent OnUseMegaBuffStopObstaclesButton = new();
    /// <summary>
    /// Tells of the button only. OnStopObstacles is raised by a call of its own, so a press alone
    /// doesn't announce that obstacles stand still.
    /// </summary>
    public static void UseMegaBuffStopObstaclesButton() => OnUseMegaBuffStopObstaclesButton.Raise();
    public static readonly GameEvent OnStopObstacles = new();
    public static void StopObstaclesMegaBuff() => OnStopObstacles.Raise();
    public static readonly GameEvent OnCompleteStopObstacles = new();
    /// <summary>
    /// No timer runs here: whoever times the buff has to call this at its end.
    /// </summary>
    public static void CompleteStopObstaclesMegaBuff() => OnCompleteStopObstacles.Raise();
    public static readonly GameEvent<float> OnStopObstaclesDelayUpdate = new();
    public static void StopObstaclesMegaBuffDelayUpdate(float progress) => OnStopObstaclesDelayUpdate.Raise(progress);
    public static readonly GameEvent OnUseMegaBuffFreezePlayerButton = new();
    /// <summary>
    /// Like the button for obstacles, this is apart from OnFreezePlayer, which needs its own call.
    /// </summary>
    public static void UseMegaBuffFreezePlayerButton() => OnUseMegaBuffFreezePlayerButton.Raise();
    public static readonly GameEvent OnFreezePlayer = new();
    public static void FreezePlayerMegaBuff() => OnFreezePlayer.Raise();
    public static readonly GameEvent OnCompleteFreezePlayer = new();
    public static void CompleteFreezePlayerMegaBuff() => OnCompleteFreezePlayer.Raise();
    public static readonly GameEvent<float> OnFreezePlayerDelayUpdate = new();
    public static void FreezePlayerMegaBuffDelayUpdate(float progress) => OnFreezePlayerDelayUpdate.Raise(progress);
}
