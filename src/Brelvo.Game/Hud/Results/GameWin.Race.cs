using Brelvo.Game.Level;
using Brelvo.Game.Multiplayer;

namespace Brelvo.Game.Hud.Results;

/// <summary>In a race who is through waits until its time is up, or runs again; only then it is over for everybody.</summary>
public sealed partial class GameWin
{
    /// <summary>The player is through, and others still run.</summary>
    public static bool _isBeforeLevelCompletedState;

    // Built when a race needs them.
    CompleteLevelBeforeTimer? _completeLevelBeforeTimerWindow;
    MultiplayerWinWindow? _windowWinMultiplayer;

    void ResetLevelCompletedBeforeTimer()
    {
        _isBeforeLevelCompletedState = false;
        _completeLevelBeforeTimerWindow?.Disable();
    }

    // While he looks at somebody else's run the window makes room.
    void ListenToRace()
    {
        Listen(MultiplayerEventsManager.OnObserve, _ => _completeLevelBeforeTimerWindow?.Disable());
        Listen(MultiplayerEventsManager.OnCancelObserve, () => _completeLevelBeforeTimerWindow?.SetActive(_isBeforeLevelCompletedState && !_isWinState));
        Listen(GameEventsManager.OnForceLevelComplete, LeaveSecret, Turn.Gate);
        Listen(MultiplayerEventsManager.OnContinueOffline, ShowOwnWin);
    }

    // What he found waits on the level's card, and in the results.
    void LeaveSecret()
    {
        if (_secretFoundWindow.OrNone() == null) return;
        CloseSecretFoundWindow();
        _isWinState = false;
    }

    // Who was through when the connection broke has won the level all the same.
    void ShowOwnWin()
    {
        if (!_isBeforeLevelCompletedState) return;
        ResetLevelCompletedBeforeTimer();
        ShowWindowWin();
    }

    void FinishRace(LevelGameData run)
    {
        if (MultiplayerLevelBestTime.Instance!.RemainingTime > 0)
        {
            if (_isBeforeLevelCompletedState) return; // nothing has changed since he came through
            _isBeforeLevelCompletedState = true;
            _completeLevelBeforeTimerWindow ??= (CompleteLevelBeforeTimer)Object.Add(new CompleteLevelBeforeTimer(_pause, _winRewards) { ActiveSelf = false });
            _completeLevelBeforeTimerWindow.Activate(run, _record);
        }
        else
        {
            _isWinState = true;
            _completeLevelBeforeTimerWindow?.Disable();
            GameEventsManager.HideHud();
            _pause.PauseGameWithoutShowWindow(); // it may have caught him running, or with that window open
            MultiplayerEventsManager.CompleteMultiplayer();
            _windowWinMultiplayer = (MultiplayerWinWindow)Object.Add(new MultiplayerWinWindow
            {
                ActiveSelf = false, OnMenu = GameEventsManager.BackToMenu, OnAgain = LobbyController.RaceAgain,
            });
            _windowWinMultiplayer.Activate(_raceRewards);
        }
    }
}
