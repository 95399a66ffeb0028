using Brelvo.Game.Multiplayer;

namespace Brelvo.Game.Hud.Results;

/// <summary>In a race who is through waits until its time is up; only then it is over for everybody.</summary>
public sealed partial class GameWin
{
    /// <summary>The player is through, and others still run.</summary>
    public static bool _isBeforeLevelCompletedState;

    void ResetLevelCompletedBeforeTimer() => _isBeforeLevelCompletedState = false;

    /// <summary>False when nothing has changed since the player came through.</summary>
    static bool FinishRace()
    {
        bool isRunning = MultiplayerLevelBestTime.Instance!.RemainingTime > 0;
        if (isRunning && _isBeforeLevelCompletedState) return false;
        if (isRunning) _isBeforeLevelCompletedState = true;
        else
        {
            _isWinState = true;
            MultiplayerEventsManager.CompleteMultiplayer();
        }
        return true;
    }
}
