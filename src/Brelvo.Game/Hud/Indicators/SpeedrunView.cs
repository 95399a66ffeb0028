/*
 * Keeps the split list in step with the run. Initialize builds a row for each stage and fills in
 * the records, events later renew single records, and every frame the row of the stage being
 * played gets its time. Rows of finished stages keep the last time written to them.
 */
using Brelvo.Game.Level;

namespace Brelvo.Game.Hud.Indicators;

/// <summary>Lets the list that it sits on tell stage by stage how the run compares with the best ones.</summary>
public sealed class SpeedrunView : Component
{
    LevelGameData? _levelGameData;

    SplitList List => (SplitList)Object;

    protected override void OnAwake()
    {
        Listen(GameEventsManager.OnLevelDataInitialized, Initialize);
        Listen(GameEventsManager.OnStageTimePassNewRecord, UpdateRecord);
        Listen(GameEventsManager.OnSkippedStage, OnUpdate); // by the next frame another stage is played
        // A time of 0 makes the row's time invisible, while its record stays.
        Listen(GameEventsManager.OnRestart, () => { foreach (var stage in List.Stages) stage.UpdateCurrentTimer(0); });
        if (Play.Level is { } level) Initialize(level.GetGameData());
    }

    public void Initialize(LevelGameData levelGameData)
    {
        // The same data again would rebuild the rows and lose the times already in them.
        if (levelGameData == _levelGameData || levelGameData.GetLevelMode() == LevelMode.Endless) return;
        _levelGameData = levelGameData;
        List.Show(levelGameData.GetAllStagesCount());
        for (int i = 0; i < List.Stages.Count; i++) UpdateRecord(i, levelGameData.GetStageTimePassedRecord(i));
    }

    /// <summary>
    /// A stage without a row, as when the list is empty, is passed over.
    /// </summary>
    void UpdateRecord(int stage, float newRecord) => List.Stages.ElementAtOrDefault(stage)?.UpdateRecord(newRecord);

    protected override void OnUpdate()
    {
        // After the last of 5 stages the count is 5, for which there is no row.
        if (_levelGameData is { } run && run.GetCompletedStages() < List.Stages.Count)
            List.Stages[run.GetCompletedStages()].UpdateCurrentTimer(run.GetStageTimePassed());
    }
}
