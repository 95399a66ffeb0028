namespace Brelvo.Game.Level;

/// <summary>Writes what a run has reached into the game's memory. The save controller stores it.</summary>
static class LevelDataSaver
{
    /// <summary>Where the run can be taken up again.</summary>
    public static void SaveLevelNotCompleteData(LevelGameData run) => UnfinishedRun.Keep(run);

    /// <summary>The best time of the stage that was passed last.</summary>
    public static void SaveStageRecord(LevelGameData run)
    {
        if (run.IsStageSkipped) return;
        int stage = run.GetCompletedStages() - 1;
        if (run.GetStageTimePassedRecord(stage) is var record && record != 0 && record <= run.GetStageTimePassed()) return;
        run.SaveStageTimePassedRecord(stage, run.GetStageTimePassed());
    }

    public static void SaveLevelCompleteData(LevelGameData run)
    {
        DebugLog.Write("SaveLevelCompleteData start handle");
        var level = run.GetLevelInformation();
        float time = run.GetLevelTimePassed();

        bool isHard = CountsAsHard(level);
        AddOnce(isHard ? SaveManager.COMPLETED_HARDMOD_LEVELS : SaveManager.COMPLETED_LEVELS, level.LevelNumber);
        KeepLowest(isHard ? SaveManager.TIME_COMPLETED_HARDMOD_LEVELS : SaveManager.TIME_COMPLETED_LEVELS, level.LevelNumber, time);
        if (Play.Race != null)
        {
            SaveMultiplayerValues.BeginDay();
            KeepLowest(SaveMultiplayerValues.LEVEL_TIME_RECORD_TODAY, level.LevelNumber, time);
        }
        if (level.UpdateLevelId != 0) AddOnce(SaveManager.UPDATED_LEVELS_RESET, level.UpdateLevelId);
        if (!SaveManager.SCORE_COMPLETED_LEVELS.TryGetValue(level.LevelName, out int best) || best < run.GetScore())
            SaveManager.SCORE_COMPLETED_LEVELS[level.LevelName] = run.GetScore();

        UnfinishedRun.Forget(level);
        DebugLog.Write("SaveLevelCompleteData end handle");
    }

    /// <summary>The switch belongs to simple and hard levels; an endless one finds it as the last of them left it.</summary>
    public static bool CountsAsHard(LevelInformation level) => SaveManager.IS_ENABLED_HARDMOD && level.Mode != LevelMode.Endless;

    static void AddOnce(List<int> list, int id) { if (!list.Contains(id)) list.Add(id); }

    static void KeepLowest(Dictionary<int, float> times, int level, float time)
    {
        if (!times.TryGetValue(level, out float best) || time < best) times[level] = time;
    }
}
