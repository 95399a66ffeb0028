using Brelvo.Game.Level;

namespace Brelvo.Game.Services;

/// <summary>The sign-in at the game services. There are none on this platform yet: nobody is signed in.</summary>
public static class GPGManager
{
    public static readonly GameEvent OnGPGSigned = new();

    public static bool IsAuthenticated() => false;

    /// <summary>Posts the run to the level's leaderboard, for who is signed in.</summary>
    public static void ReportLevelScore(LevelGameData run, float levelTime) { }
}
