using Brelvo.Game.Gameplay.Buffs;
using Brelvo.Game.Level;
using Brelvo.Game.Multiplayer;

namespace Brelvo.Game.Hud.Results;

/// <summary>In a race who is through waits until its time is up; only then it is over for everybody.</summary>
public sealed partial class GameWin
{
    /// <summary>The player is through, and others still run.</summary>
    public static bool _isBeforeLevelCompletedState;

    void ResetLevelCompletedBeforeTimer() => _isBeforeLevelCompletedState = false;

    /// <summary>False when nothing has changed since the player came through.</summary>
    static bool FinishRace(LevelGameData run)
    {
        bool isRunning = MultiplayerLevelBestTime.Instance!.RemainingTime > 0;
        if (isRunning && _isBeforeLevelCompletedState) return false;
        if (isRunning) _isBeforeLevelCompletedState = true;
        else
        {
            _isWinState = true;
            LikesWallet.Earn("bonus_likes_total", (int)(run.BonusLikesCount * (1 + GameplayBuffsController.Buffs.likesBuff)), true);
            run.BonusLikesCount = 0;
            MultiplayerEventsManager.CompleteMultiplayer();
        }
        return true;
    }
}
