/*
 * Carries the news of a level's stages as static events, each raised through a method here.
 * Stage.Initialize announces a built stage, while moving on raises a fixed series of events, so
 * listeners can rely on the order.
 */
using Brelvo.Game.Level.Stages;

namespace Brelvo.Game.Core;

/// <summary>The stages of a level, and the way from one to the next.</summary>
public static partial class GameEventsManager
{
    public static readonly GameEvent OnStageInstantiated = new();
    public static void StageInstantiate() => OnStageInstantiated.Raise();
    /// <summary>
    /// Stage.Initialize raises this one even for somebody who only watches; the event without a
    /// stage is left out then.
    /// </summary>
    public static readonly GameEvent<Stage> OnStageInstantiated2 = new();
    public static void StageInstantiate(Stage stage) => OnStageInstantiated2.Raise(stage);

    public static readonly GameEvent OnTransition = new(), OnBeforeNextStageInitialized = new(), OnNextStageInitialized = new();
    public static readonly GameEvent<int> OnTransitionToStageByIndex = new();
    public static void NextStage() { OnTransition.Raise(); InitializeNextStage(); }
    /// <summary>
    /// TeleportStageByIndex(3) raises its own event with 3 in place of OnTransition, then the same
    /// two as NextStage.
    /// </summary>
    public static void TeleportStageByIndex(int index) { OnTransitionToStageByIndex.Raise(index); InitializeNextStage(); }
    static void InitializeNextStage() { OnBeforeNextStageInitialized.Raise(); OnNextStageInitialized.Raise(); }

    public static readonly GameEvent OnSkippedStageWithAds = new();
    public static void SkippedStageWithAds() => OnSkippedStageWithAds.Raise();
    public static readonly GameEvent OnSkippedStage = new();
    public static void SkippedStage() => OnSkippedStage.Raise();
    public static readonly GameEvent<int, float> OnStageTimePassNewRecord = new();
    public static void UpdateStageTimePassRecord(int stageNumber, float newRecord) => OnStageTimePassNewRecord.Raise(stageNumber, newRecord);
}
