/*
 * Takes a run from a loss to the next attempt. Lose pauses the game and starts a routine that
 * shows the panel, then sets Gate.CanRetry; the OnResume that follows reaches TryAgain, which
 * begins the new attempt and hides the panel. _wantsOn carries an early jump press from OnUpdate
 * into that routine, which then resumes by itself instead of offering buttons. A completed level,
 * an ended race or spent endless lives hide the panel without a retry.
 */
using System.Collections;
using Brelvo.Game.Hud.Pause;
using Brelvo.Game.Level;

namespace Brelvo.Game.Hud.Results;

/// <summary>After a loss: stops the run, and a moment later offers another try.</summary>
public sealed class WindowLoseController : Component
{
    const float ShowWindowDelay = 1.5f, ShowButtonsDelay = .1f;

    readonly GamePause _gamePause;
    readonly LosePanel _windowLoseObject;
    Routine? _showing;
    bool _wantsOn;

    public WindowLoseController(GamePause gamePause)
    {
        _gamePause = gamePause;
        _windowLoseObject = new LosePanel(gamePause) { ActiveSelf = false };
    }

    static GameProcess Gate => GameProcess.Instance!;

    protected override void OnAwake() => Object.Add(_windowLoseObject);

    protected override void OnEnable()
    {
        Listen(GameEventsManager.OnLose, Lose);
        Listen(GameEventsManager.OnResume, TryAgain);
        Listen(GameEventsManager.OnLevelComplete, HideWindow);
        Listen(EndlessLevelController.OnLivesOver, HideWindow);
        Listen(MultiplayerEventsManager.OnCompleteMultiplayerLevel, () => { _showing?.Stop(); HideWindow(); }); // the race's time is up while he lies there
        Listen(GameEventsManager.OnEndlessLevelLivesWithAdsAdded, NewLife);
    }

    // Who wants to go on at once just jumps, also while he still falls.
    protected override void OnUpdate() =>
        _wantsOn |= Gate.IsLoseWindowShow && !Gate.CanRetry && (Devices.WasPressed(Key.Space) || Devices.WasPressed(Key.PadSouth));

    void Lose()
    {
        Gate.CanRetry = _wantsOn = false; // also after the last life, when not even a checkpoint leads back
        if (Gate.IsEndlessLivesOver) return;
        Sounds.Play("Lose");
        _gamePause.PauseGameWithoutShowWindow();
        _windowLoseObject.Describe(LevelController.Instance!);
        // A second loss starts the wait anew, and the old routine can't allow the retry too early.
        _showing?.Stop();
        _showing = Run(ShowTryAgainWindowRoutine());
    }

    IEnumerator ShowTryAgainWindowRoutine()
    {
        yield return Wait.Seconds(ShowWindowDelay);
        if (!_wantsOn) _windowLoseObject.Show();
        yield return Wait.Seconds(ShowButtonsDelay);
        // Asked again because 1.6 seconds have passed since the loss: if the run was won or ended
        // meanwhile, CanRetry stays false and the panel goes.
        if (Gate is { IsLoseWindowShow: false } or { IsEndlessLivesOver: true } or { IsWin: true }) { HideWindow(); yield break; }
        // Must come before the resume, as TryAgain ignores an OnResume while CanRetry is false.
        Gate.CanRetry = true;
        if (_wantsOn) _gamePause.ResumeGame(); else _windowLoseObject.ShowButtons();
    }

    void TryAgain()
    {
        if (!Gate.CanRetry) return;
        if (Gate is { IsLoseWindowShow: true, IsEndlessLivesOver: false, IsWin: false })
        {
            GameEventsManager.TryAgain();
            if (Gate.IsPaused) _gamePause.ResumeGame();
        }
        HideWindow();
    }

    void HideWindow() => _windowLoseObject.SetActive(false);

    /// <summary>
    /// Begins the attempt without asking for CanRetry, then pauses it.
    /// </summary>
    void NewLife()
    {
        GameEventsManager.TryAgain();
        _gamePause.PauseGame();
    }
}
