using Brelvo.Game.Level;

namespace Brelvo.Game.Services;

/// <summary>The sign-in at the game services. There are none on this platform yet: the profile on this computer stands in for an account.</summary>
public static class GPGManager
{
    public static readonly GameEvent OnGPGSigned = new();
    /// <summary>A run has its line now: the level's number, and the run's time as text.</summary>
    public static readonly GameEvent<int, string> OnPostScore = new();

    static bool _isAuthenticated;
    public static bool IsAuthenticated() => _isAuthenticated;

    public static void SignIn()
    {
        _isAuthenticated = true;
        OnGPGSigned.Raise();
    }

    /// <summary>Posts the run to the level's leaderboard, unless a stage was skipped or the build is one for trying things out.</summary>
    public static void ReportLevelScore(LevelGameData run, float timeScore)
    {
        if (run.GetSkippedWithAdsCount() != 0 || DebugParameters.GetExperimentalBuild() || DebugParameters.GetAllLevelsOpenedInMenu() || DebugParameters.GetDeveloperBuild()) return;
        var level = run.GetLevelInformation();
        bool isEndless = level.Mode == LevelMode.Endless;
        if (isEndless && run.GetCompletedStages() == 0) return; // he only looked in
        Leaderboard.Add(level.LevelNumber, isEndless ? run.GetCompletedStages() : (long)MathF.Round(timeScore * 1000), isEndless);
        OnPostScore.Raise(level.LevelNumber, AbbrevationUtility.AbbreviateTimeMinutesSecondsMilisecondsForAnalytics(timeScore));
    }

    /// <summary>Asks for the first lines of a level's leaderboard. The answer comes later, and only while its owner is there.</summary>
    public static void LoadPlayerScore(int levelNumber, int rowCount, Component owner, Action<LeaderboardData> answer) => owner.Run(async life =>
    {
        await MainThread.NextFrame(life);
        answer(Leaderboard.Read(levelNumber, rowCount));
    });
}
