using Brelvo.Game.Level;

namespace Brelvo.Game.Services;

/// <summary>
/// The sign-in at the game services. There are none on this platform: the profile on this computer stands in for an account, and
/// everybody is signed in from the start. While he is signed out his runs enter no table, and others see a number for his name.
/// </summary>
public static class GPGManager
{
    public static readonly GameEvent OnGPGSigned = new(), OnGPGSignOut = new();
    /// <summary>A run has its line now: the level's number, and the run's time as text.</summary>
    public static readonly GameEvent<int, string> OnPostScore = new();

    public static bool IsAuthenticated() => SaveManager.IsSignedIn;

    public static void SignIn() => Sign(true);
    public static void SignOut() => Sign(false);

    static void Sign(bool isIn)
    {
        if (IsAuthenticated() == isIn) return;
        (SaveManager.TRY_TO_SIGN, SaveManager.GPG_IS_SIGNED) = (true, isIn);
        SaveManager.SaveAllDatas();
        (isIn ? OnGPGSigned : OnGPGSignOut).Raise();
    }

    /// <summary>Empty for a level that has none.</summary>
    public static string GetLeaderboardName(int levelNumber) => Leaderboard.Names.GetValueOrDefault(levelNumber, "");

    /// <summary>Posts the run to the level's leaderboard, unless a stage was skipped or the build is one for trying things out.</summary>
    public static void ReportLevelScore(LevelGameData run, float timeScore)
    {
        var level = run.GetLevelInformation();
        Leaderboard.ForgetLast(level.LevelNumber);
        if (!IsAuthenticated() || GetLeaderboardName(level.LevelNumber) == "" || run.GetSkippedWithAdsCount() != 0
            || DebugParameters.GetExperimentalBuild() || DebugParameters.GetAllLevelsOpenedInMenu() || DebugParameters.GetDeveloperBuild()) return;
        bool isEndless = level.Mode == LevelMode.Endless;
        if (isEndless && run.GetCompletedStages() == EndlessStart.Of(level)) return; // he only looked in
        Leaderboard.Add(level.LevelNumber, isEndless ? run.GetCompletedStages() : LevelGameData.Thousandths(timeScore), isEndless);
        OnPostScore.Raise(level.LevelNumber, AbbrevationUtility.AbbreviateTimeMinutesSecondsMilisecondsForAnalytics(timeScore));
    }

    /// <summary>Asks for the first lines of a level's leaderboard. The answer comes later, and only while its owner is there.</summary>
    public static void LoadPlayerScore(int levelNumber, int rowCount, Component owner, Action<LeaderboardData> answer) => owner.Run(async life =>
    {
        await MainThread.NextFrame(life);
        answer(Leaderboard.Read(levelNumber, rowCount));
    });
}
