using System.Globalization;
using Brelvo.Game.Level;

namespace Brelvo.Game.Core;

/// <summary>
/// Everything that happens while the player is in play; each feature keeps its own part of it. Listeners rely on the order in
/// which a raiser tells its events: before, main, after.
/// </summary>
public static partial class GameEventsManager
{
    // Start and end of a level
    public static readonly GameEvent<LevelGameData> OnLevelDataInitialized = new();
    public static void LevelDataInitialize(LevelGameData level)
    {
        OnLevelDataInitialized.Raise(level);
        DebugLog.Write("Level Data Initialized");
    }

    public static readonly GameEvent OnLevelComplete = new(), OnAfterLevelCompleted = new();
    public static void LevelComplete()
    {
        Log.Info(string.Create(CultureInfo.InvariantCulture, $"MultiplayerLevelBestTime.Instance.RemainingTime: {Play.Race?.RemainingTime}"));
        if (!CanComplete()) return;
        try { OnLevelComplete.Raise(); }
        finally { OnAfterLevelCompleted.Raise(); } // a win is paid whoever fails to hear of it
    }

    public static readonly GameEvent OnForceLevelComplete = new();
    public static void ForceLevelComplete() { if (CanComplete()) OnForceLevelComplete.Raise(); }

    // A won level is not won again, except that a race's end takes its result once more.
    static bool CanComplete()
    {
        if (!Play.IsOver || Play.Race?.RemainingTime <= 0) return true;
        Log.Error("GameWin._isWinState == true ---- OnLevelComplete?.Invoke() cant be called!");
        return false;
    }

    public static readonly GameEvent OnLevelCompleteDataWrote = new();
    public static void LevelCompleteDataWrote() => OnLevelCompleteDataWrote.Raise();
    public static readonly GameEvent<LevelGameData> OnLevelScoreWrote = new();
    public static void LevelScoreWrote(LevelGameData level) => OnLevelScoreWrote.Raise(level);
    public static readonly GameEvent OnLoadNextLevel = new();
    public static void LoadNextLevel() => OnLoadNextLevel.Raise();

    public static readonly GameEvent OnBeforeBackMenu = new(), OnBackMenu = new();
    public static void BackToMenu() { OnBeforeBackMenu.Raise(); OnBackMenu.Raise(); }

    // Losing and trying again
    public static readonly GameEvent OnLose = new(), OnLoseWindowAds = new();
    /// <summary>An attempt is lost once, whatever hits in the same moment, and never after it was won.</summary>
    public static void Lose()
    {
        if (GameProcess.InstanceOrNone is { IsLoseWindowShow: true } or { IsWin: true }) return;
        OnLose.Raise();
        AdsInLoseWindow();
    }
    public static void AdsInLoseWindow() => OnLoseWindowAds.Raise();

    /// <summary>Mode, name of the level, completed stages, time in the stage. Raised by the level's navigator itself.</summary>
    public static readonly GameEvent<LevelMode, string, int, float> OnLevelLoseSendInfo = new(), OnStageEnd = new();

    public static readonly GameEvent OnBeforeTryAgain = new(), OnTryAgain = new(), OnAfterTryAgain = new();
    public static void TryAgain() { OnBeforeTryAgain.Raise(); OnTryAgain.Raise(); OnAfterTryAgain.Raise(); }

    public static readonly GameEvent OnBeforeRestart = new(), OnRestart = new();
    public static void RestartLevel()
    {
        DebugLog.Write("Restarting Level");
        OnBeforeRestart.Raise();
        OnRestart.Raise();
    }

    public static readonly GameEvent OnTeleportToSpawn = new();
    public static void TeleportToSpawn() => OnTeleportToSpawn.Raise();
    public static readonly GameEvent<int> OnLivesAdd = new();
    public static void AddLives(int livesCount) => OnLivesAdd.Raise(livesCount);
    public static readonly GameEvent OnEndlessLevelLivesWithAdsAdded = new();
    public static void EndlessLevelLivesWithAdsAdded() => OnEndlessLevelLivesWithAdsAdded.Raise();

    // Pauses
    public static readonly GameEvent OnPause = new(), OnAfterPaused = new();
    public static void Pause() { OnPause.Raise(); OnAfterPaused.Raise(); }
    public static readonly GameEvent OnResume = new();
    public static void Resume() => OnResume.Raise();
    public static readonly GameEvent<bool> OnPermanentPause = new();
    public static void PermanentPause(bool canUseButtons) => OnPermanentPause.Raise(canUseButtons);
    public static readonly GameEvent OnDisablePermanentPause = new();
    public static void DisablePermanentPause() => OnDisablePermanentPause.Raise();
    public static readonly GameEvent OnViewLevel = new();
    public static void ViewLevel() => OnViewLevel.Raise();
    public static readonly GameEvent OnCancelViewLevel = new();
    public static void CancelViewLevel() => OnCancelViewLevel.Raise();

    public static readonly GameEvent OnContinueAfterSecretFound = new();
    public static void ContinueAfterSecretFound()
    {
        DebugLog.Write("Continue after secret found");
        OnContinueAfterSecretFound.Raise();
    }
}
