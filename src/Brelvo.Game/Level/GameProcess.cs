using System.Collections;
using Brelvo.Game.Rewards.Adverts;

namespace Brelvo.Game.Level;

/// <summary>
/// The playing gate: is the game being played right now? The clocks of the run, the player and the hazards go on only
/// while it is.
/// </summary>
public sealed class GameProcess : MonoSingleton<GameProcess>
{
    /// <summary>Told in the frame after play stopped or went on, however many reasons there were.</summary>
    public static readonly GameEvent OnPause = new(), OnResume = new();

    /// <summary>The reasons to stand still. Play goes on when none is left.</summary>
    [Flags]
    enum Stop
    {
        Pause = 1, Win = 2, LoseWindow = 4, LivesOver = 8, Intro = 16, AdReward = 32,
        PermanentPause = 64, Observing = 128, Replay = 256, Arrival = 512,
    }

    /// <summary>Seconds from the moment in which the loading picture begins to fade: the player sees where he stands before he runs.</summary>
    const float Breath = 1;

    Stop _stops;
    bool _canUseButtons, _isPlaying, _onceWasPlaying, _lastPlayingState;

    public bool IsGameProcessPlaying => _isPlaying;
    public bool IsPaused => Has(Stop.Pause);
    public bool IsWin => Has(Stop.Win);
    public bool IsLoseWindowShow => Has(Stop.LoseWindow);
    public bool IsEndlessLivesOver => Has(Stop.LivesOver);
    public bool IsIntro => Has(Stop.Intro);
    public bool IsPermanentPause => Has(Stop.PermanentPause);
    public bool IsPermanentPauseCanUseButtons => IsPermanentPause && _canUseButtons;
    public bool IsObserving => Has(Stop.Observing);
    public bool IsWatchingReplay => Has(Stop.Replay);

    // What others ask the gate although it doesn't stop play
    public bool IsStopObstaclesBuffActive { get; private set; }
    public bool IsFreezePlayerBuffActive { get; private set; }
    /// <summary>0 when the player has energy.</summary>
    public int NoEnergyLevel { get; private set; }
    public bool IsNoEnergy => NoEnergyLevel > 0;
    public bool DisabledJumpButton { get; set; }
    public bool TutorialIsActive { get; set; }
    /// <summary>After a loss nobody goes on before the lose window offers it.</summary>
    public bool CanRetry { get; set; }

    protected override void Init()
    {
        if (SceneLoader.IsCovered)
        {
            _stops = Stop.Arrival;
            Run(Arrive());
        }
        Between(Stop.Pause, GameEventsManager.OnPause, GameEventsManager.OnResume, SceneLoader.OnStartLoadScene);
        Between(Stop.LoseWindow, GameEventsManager.OnLose, GameEventsManager.OnTryAgain);
        Between(Stop.Win, GameEventsManager.OnLevelComplete);
        Between(Stop.Intro, GameEventsManager.OnStartIntro, GameEventsManager.OnCompleteIntroBlending);
        Between(Stop.Observing, GameEventsManager.OnViewLevel, GameEventsManager.OnCancelViewLevel);
        On(GameEventsManager.OnLevelComplete, () => Change(Stop.LoseWindow, false));
        On(GameEventsManager.OnRestart, Restart);
        On(GameEventsManager.OnContinueAfterSecretFound, Restart);

        Listen(GameEventsManager.OnPermanentPause, canUseButtons => { _canUseButtons = canUseButtons; Change(Stop.PermanentPause, true); }, Turn.Gate);
        On(GameEventsManager.OnDisablePermanentPause, () => Change(Stop.PermanentPause, false));
        Listen(MultiplayerEventsManager.OnObserve, _ => Change(Stop.Observing, true), Turn.Gate);
        On(MultiplayerEventsManager.OnCancelObserve, () => Change(Stop.Observing, false));
        Listen(MultiplayerEventsManager.OnWatchReplay, _ => Change(Stop.Replay, true), Turn.Gate);

        // These count from the next frame on.
        On(EndlessLevelController.OnLivesOver, () => _stops |= Stop.LivesOver);
        On(GameEventsManager.OnEndlessLevelLivesWithAdsAdded, () => _stops &= ~Stop.LivesOver);
        On(AdsReward.OnShowRewardedWindow, () => _stops |= Stop.AdReward);
        On(AdsRewardView.OnClosed, () => _stops &= ~Stop.AdReward);

        Listen(GameEventsManager.OnEnableNoEnergy, level => NoEnergyLevel = level, Turn.Gate);
        On(GameEventsManager.OnDisableNoEnergy, () => NoEnergyLevel = 0);
        On(GameEventsManager.OnStopObstacles, () => IsStopObstaclesBuffActive = true);
        On(GameEventsManager.OnCompleteStopObstacles, () => IsStopObstaclesBuffActive = false);
        On(GameEventsManager.OnFreezePlayer, () => IsFreezePlayerBuffActive = true);
        On(GameEventsManager.OnCompleteFreezePlayer, () => IsFreezePlayerBuffActive = false);
    }

    public void DisableWatchReplay() => Change(Stop.Replay, false);

    /// <summary>Works the answer out anew.</summary>
    public void UpdateState()
    {
        _isPlaying = _stops == 0 && GameController.IsGameScene && !Play.IsOver && !Play.IsLoading && IsConnected && Play.IsLevelReady;
        _onceWasPlaying |= _isPlaying;
    }

    protected override void OnUpdate()
    {
        UpdateState();
        PauseWithoutFocus();
        // The beginning of a permanent pause is told to nobody, its end is.
        if (!IsPermanentPause && _isPlaying != _lastPlayingState) (_isPlaying ? OnResume : OnPause).Raise();
        _lastPlayingState = _isPlaying;

        SaveManager.CURRENT_SESSION_TIME_LEFT += Clock.Delta;
        SaveManager.DAILY_TIME_LEFT += Clock.Delta;
        SaveManager.TIME_LEFT += Clock.Delta;
    }

    protected override void OnApplicationFocus(bool focused) => PauseWithoutFocus();

    // Never from inside an event: whoever goes on without the focus is paused again in the next frame.
    void PauseWithoutFocus()
    {
        if (GameController.IsGameScene && !Application.HasFocus && !IsPaused && _onceWasPlaying && !Play.IsLoading) GameEventsManager.Pause();
    }

    IEnumerator Arrive()
    {
        while (SceneLoader.IsCovered) yield return null;
        yield return Wait.Seconds(Breath);
        Change(Stop.Arrival, false);
    }

    void Restart()
    {
        _stops &= ~(Stop.Win | Stop.LivesOver);
        Play.IsOver = false;
        UpdateState();
    }

    // Only a race needs the others.
    static bool IsConnected => Play.Race is not { IsConnected: false };

    bool Has(Stop stop) => (_stops & stop) != 0;

    void Change(Stop stop, bool stops)
    {
        _stops = stops ? _stops | stop : _stops & ~stop;
        UpdateState();
    }

    void Between(Stop stop, GameEvent from, params ReadOnlySpan<GameEvent> until)
    {
        On(from, () => Change(stop, true));
        foreach (var end in until) On(end, () => Change(stop, false));
    }

    void On(GameEvent happening, Action change) => Listen(happening, change, Turn.Gate);
}
