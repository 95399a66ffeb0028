using static Brelvo.Game.Level.Goals.MenuLevelRewardInformation.RewardValue;

namespace Brelvo.Game.Level;

/// <summary>What the player has reached in a level, read from the save each time.</summary>
public partial class LevelsHandler
{
    /// <summary>Seconds that a level's best time becomes when the level was redesigned.</summary>
    const float TimeAfterRedesign = 600;

    /// <summary>For developers every level counts as completed, but without results.</summary>
    static bool AllOpen => DebugParameters.GetAllLevelsOpenedInMenu();

    static Dictionary<int, float> BestTimes(LevelInformation level) =>
        level.Mode == LevelMode.Hard ? SaveManager.TIME_COMPLETED_HARDMOD_LEVELS : SaveManager.TIME_COMPLETED_LEVELS;

    public static bool IsCompletedLevel(LevelInformation? level) => level != null && (level.LevelNumber < 0 || AllOpen || level.Mode switch
    {
        LevelMode.Simple => SaveManager.COMPLETED_LEVELS.Contains(level.LevelNumber),
        LevelMode.Hard => SaveManager.COMPLETED_HARDMOD_LEVELS.Contains(level.LevelNumber),
        LevelMode.Endless => level.MenuLevelReward?.IsAllSimpleRewardsCompleted() == true,
        _ => false,
    });

    /// <summary>Whether the player may play it, and whether he has completed it.</summary>
    public static LevelState GetLevelState(LevelInformation level) =>
        IsCompletedLevel(level) ? LevelState.Completed
        : level.NeedPassLevelToOpenThis is { } first && !IsCompletedLevel(first) ? LevelState.Blocked
        : LevelState.NotCompleted;

    static bool HasResults(LevelInformation level) => IsCompletedLevel(level) && !AllOpen;

    /// <summary>Seconds of the best run; 0 without one.</summary>
    public static float GetTimeLevelCompletedFloat(LevelInformation level) => HasResults(level) ? BestTimes(level).GetValueOrDefault(level.LevelNumber) : 0;

    public static string GetTimeLevelCompletedString(LevelInformation level) =>
        HasResults(level) ? AbbrevationUtility.Time(GetTimeLevelCompletedFloat(level)) : "-:-";

    /// <summary>Seconds of today's best race.</summary>
    public static float GetTimeLevelCompletedMultiplayerFloat(LevelInformation level)
    {
        SaveMultiplayerValues.BeginDay();
        return HasResults(level) ? SaveMultiplayerValues.LEVEL_TIME_RECORD_TODAY.GetValueOrDefault(level.LevelNumber) : 0;
    }

    public static void SetNewTimeLevelCompletedInt(LevelInformation level, float newTime)
    {
        if (IsCompletedLevel(level)) BestTimes(level)[level.LevelNumber] = newTime;
    }

    /// <summary>Old times say nothing about a new design. Who had beaten the developer keeps the developer's time.</summary>
    public void ResetTimesOfRedesignedLevels()
    {
        foreach (var level in AllLevelsInfo)
        {
            if (level.UpdateLevelId == 0 || !IsCompletedLevel(level) || SaveManager.UPDATED_LEVELS_RESET.Contains(level.UpdateLevelId)) continue;
            SaveManager.UPDATED_LEVELS_RESET.Add(level.UpdateLevelId);
            bool hadBest = level.MenuLevelReward?.Rewards.Find(r => r.RewardWay == RewardAchievementWay.BestDeveloperResult)?.IsRewardCompleted() == true;
            SetNewTimeLevelCompletedInt(level, hadBest ? level.BestDeveloperTimeResult : TimeAfterRedesign);
        }
    }

    public static float GetScoreLevelCompletedFloat(LevelInformation level) =>
        level.Mode == LevelMode.Endless || HasResults(level) ? SaveManager.SCORE_COMPLETED_LEVELS.GetValueOrDefault(level.LevelName) : 0;

    public static int GetRecordStagesEndlessLevel(string levelName) => SaveManager.RECORD_STAGES_COMPLETED_ENDLESS_LEVELS.GetValueOrDefault(levelName);
    public static int GetCasesCollectedCountEndlessLevel(string levelName) => SaveManager.CASES_COLLECTED_ENDLESS_LEVELS.GetValueOrDefault(levelName);
}
