using Brelvo.Game.World;

namespace Brelvo.Game.Level;

/// <summary>A run that was left and can be taken up again, as the save keeps it.</summary>
/// <param name="Stage">Where it goes on, from 0.</param>
/// <param name="Skips">Stages skipped for adverts.</param>
/// <param name="Cases">Collected so far, by kind.</param>
/// <param name="Loses">Attempts lost, and jumps, in all stages so far and in the one that was left.</param>
public sealed record UnfinishedRun(int Stage, float Seconds, int Score, int Skips, IReadOnlyList<int> Cases, int Loses, int Jumps)
{
    /// <summary>Nothing when there is none. An endless run ends when it is left, and one whose stage a redesign took away is over too.</summary>
    public static UnfinishedRun? Of(LevelInformation level)
    {
        string name = level.LevelName;
        int stage = SaveManager.NOT_COMPLETED_LEVEL_STAGE_NUMBER_STATES.GetValueOrDefault(name);
        if (level.Mode == LevelMode.Endless || stage < 0 || stage >= level.StageReferences.Count
            || !SaveManager.NOT_COMPLETED_LEVEL_TIME_STATES.TryGetValue(name, out float seconds))
            return null;
        return new(stage, seconds, SaveManager.NOT_COMPLETED_LEVEL_SCORE_STATES.GetValueOrDefault(name),
            SaveManager.NOT_COMPLETED_LEVEL_SKIPS_STATES.GetValueOrDefault(name), SaveManager.NOT_COMPLETED_LEVEL_CASES_STATES.GetValueOrDefault(name) ?? [],
            SaveManager.NOT_COMPLETED_LEVEL_LOSES_STATES.GetValueOrDefault(name), SaveManager.NOT_COMPLETED_LEVEL_JUMPS_STATES.GetValueOrDefault(name));
    }

    public static void Keep(LevelGameData run)
    {
        string name = run.GetLevelInformation().LevelName;
        SaveManager.NOT_COMPLETED_LEVEL_TIME_STATES[name] = run.GetLevelTimePassed();
        SaveManager.NOT_COMPLETED_LEVEL_STAGE_NUMBER_STATES[name] = run.GetCompletedStages();
        SaveManager.NOT_COMPLETED_LEVEL_SCORE_STATES[name] = run.GetScore();
        SaveManager.NOT_COMPLETED_LEVEL_SKIPS_STATES[name] = run.GetSkippedWithAdsCount();
        SaveManager.NOT_COMPLETED_LEVEL_CASES_STATES[name] =
            [.. Enum.GetValues<MoneyCaseType>().Select(type => run.GetCollectedSurfCoinCases(type, run.GetLevelMode()))];
        KeepFlaws(run);
    }

    /// <summary>What spoils a run counts as soon as it happens: leaving the stage doesn't undo it.</summary>
    public static void KeepFlaws(LevelGameData run)
    {
        string name = run.GetLevelInformation().LevelName;
        if (!IsOf(run)) return;
        SaveManager.NOT_COMPLETED_LEVEL_LOSES_STATES[name] = run.Loses;
        SaveManager.NOT_COMPLETED_LEVEL_JUMPS_STATES[name] = run.Jumps;
    }

    /// <summary>The passage itself may have earned points, after the run was kept.</summary>
    public static void KeepScore(LevelGameData run)
    {
        if (IsOf(run)) SaveManager.NOT_COMPLETED_LEVEL_SCORE_STATES[run.GetLevelInformation().LevelName] = run.GetScore();
    }

    /// <summary>Otherwise the save keeps another run.</summary>
    static bool IsOf(LevelGameData run) =>
        !run.IsJumped && SaveManager.NOT_COMPLETED_LEVEL_STAGE_NUMBER_STATES.TryGetValue(run.GetLevelInformation().LevelName, out int stage)
            && stage == run.GetCompletedStages();

    public static void Forget(LevelInformation level)
    {
        SaveManager.NOT_COMPLETED_LEVEL_TIME_STATES.Remove(level.LevelName);
        SaveManager.NOT_COMPLETED_LEVEL_STAGE_NUMBER_STATES.Remove(level.LevelName);
        SaveManager.NOT_COMPLETED_LEVEL_SCORE_STATES.Remove(level.LevelName);
        SaveManager.NOT_COMPLETED_LEVEL_SKIPS_STATES.Remove(level.LevelName);
        SaveManager.NOT_COMPLETED_LEVEL_CASES_STATES.Remove(level.LevelName);
        SaveManager.NOT_COMPLETED_LEVEL_LOSES_STATES.Remove(level.LevelName);
        SaveManager.NOT_COMPLETED_LEVEL_JUMPS_STATES.Remove(level.LevelName);
    }
}
