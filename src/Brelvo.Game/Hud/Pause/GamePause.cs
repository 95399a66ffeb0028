using Brelvo.Game.Hud.Results;
using Brelvo.Game.Level;
using Brelvo.Game.Multiplayer;
using Brelvo.Game.Services.Adverts;

namespace Brelvo.Game.Hud.Pause;

/// <summary>The pause window: it stops the run, and from it the player goes on, restarts, skips a stage or leaves.</summary>
public sealed class GamePause : Component
{
    const int MaxSkipStagesForAds = 2, FewestStagesToSkip = 3;

    /// <summary>The player wants to watch an advert and skip the stage.</summary>
    public static readonly GameEvent OnSkipStageWithAds = new();

    readonly WindowManager _pauseWindow;
    readonly PausePage _page;
    readonly Appearing _fading;
    readonly WindowDisconnect _disconnectWindow;
    LevelGameData? _run;
    bool _isPausing;

    public GamePause()
    {
        _page = new PausePage(this);
        _disconnectWindow = new WindowDisconnect { OnLeave = OnBackToMenu };
        _fading = new() { Moves = _page.Middle };
        _pauseWindow = new() { ActiveSelf = false, Children = { _page }, Components = { _fading } };
    }

    int SkipsLeft => MaxSkipStagesForAds - (_run?.GetSkippedWithAdsCount() ?? MaxSkipStagesForAds);

    static GameProcess Gate => GameProcess.Instance!;
    static bool IsOver => GameWin._isWinState || Gate is { IsWin: true } or { IsEndlessLivesOver: true } or { IsObserving: true } or { IsWatchingReplay: true };
    // A loss waits for the player even if somebody else has ended its pause.
    static bool Waits => Gate is { IsPaused: true } or { IsLoseWindowShow: true };
    /// <summary>Not on its way out.</summary>
    bool IsOpen => _pauseWindow is { ActiveSelf: true, Fade.BlocksPointer: true };

    protected override void OnAwake() => Object.Children.Add([_pauseWindow, _disconnectWindow]);

    protected override void OnEnable()
    {
        Listen(GameEventsManager.OnLevelDataInitialized, Initialize);
        Listen(GameEventsManager.OnPause, PauseGame);
        Listen(GameEventsManager.OnResume, ResumeGame);
        Listen(BackButtonInputHandler.OnBackButtonClick, BackButtonHandle);
        Listen(GameEventsManager.OnLevelComplete, PauseGameWithoutShowWindow);
        Listen(GameEventsManager.OnRestart, ShowSkips);
        Listen(MultiplayerEventsManager.OnDisconnected, _disconnectWindow.Disable);
        Listen([MultiplayerEventsManager.OnContinueOffline, LocalizationManager.OnLanguageChanged], () => { if (IsOpen) ShowRun(); });
        // Paused meanwhile, for example because the player was in another program, the game would stand still without a window.
        Listen(GameEventsManager.OnDisablePermanentPause, () => { if (Gate.IsPaused && !IsOpen) PauseGame(); });
    }

    protected override void OnApplicationPause(bool paused) { if (paused && !Gate.IsPaused) PauseGame(); }

    void Initialize(LevelGameData gameData)
    {
        _run = gameData;
        _page.CanSkip = MultiplayerController.Race == null && SaveManager.COMPLETED_LEVELS.Count > 0 && gameData.GetAllStagesCount() >= FewestStagesToSkip;
        ShowSkips();
    }

    /// <summary>Pauses, or goes on when the window is open already.</summary>
    public void PauseGame()
    {
        if (_isPausing || !Play.IsLevelReady) return;
        if (IsOver) Close();
        else if (Gate.IsPermanentPause || Gate.IsLoseWindowShow) { }
        else if (Gate.IsPaused && IsOpen) ResumeGame();
        else Open();
    }

    void Open()
    {
        Sounds.Play("Pause game");
        _pauseWindow.SetActive(false); // it may still be fading away
        _pauseWindow.SetActive(true);
        _page.LastFocus = null; // each pause begins at the way back
        _pauseWindow.OpenFirst();
        _page.UpdateState();
        _isPausing = true;
        try { GameEventsManager.Pause(); }
        finally { _isPausing = false; }
    }

    /// <summary>To the chat, and with the same key back into the run.</summary>
    internal void SwitchChat()
    {
        if (IsOpen && _page.IsChatOpen) { ResumeGame(); return; }
        if (Play.IsOn) GameEventsManager.Pause();
        if (IsOpen) _page.OpenChat();
    }

    void Close()
    {
        _disconnectWindow.Disable();
        if (IsOpen) _fading.Leave();
    }

    public void PauseGameWithoutShowWindow()
    {
        DebugLog.Write("Paused");
        GameEventsManager.Pause();
        Close();
    }

    public void ResumeGame()
    {
        if (Gate.IsLoseWindowShow && !Gate.CanRetry) return;
        bool goesOn = Waits && !IsOver;
        if (goesOn) Sounds.Play("Resume game");
        Close();
        if (goesOn) GameEventsManager.Resume();
    }

    void BackButtonHandle()
    {
        if (IsOpen && _pauseWindow.CurrentIndex > 0)
        {
            SoundPlayer.Instance?.PlayBtExitWindow();
            _pauseWindow.Back();
        }
        else if (Waits) ResumeGame();
        else PauseGame();
    }

    public void RestartGame()
    {
        Sounds.Play("Restart game");
        GameEventsManager.TryAgain(); // counts as a loss, which the restart then clears
        GameEventsManager.RestartLevel();
        ResumeGame();
    }

    /// <summary>A race that still counts is only left by who says so twice.</summary>
    public void OnBackToMenu()
    {
        if (MultiplayerController.Race is { EnoughPlayersToPlay: true } && !_disconnectWindow.IsActivated && !GameWin._isWinState)
        {
            _disconnectWindow.Activate();
            SoundPlayer.Instance?.PlayBtOpenWindow();
            return;
        }
        SoundPlayer.Instance?.PlayBtExitWindow();
        GameEventsManager.BackToMenu();
    }

    internal void OpenSettings()
    {
        if (_pauseWindow.Children.Count == 1)
        {
            var settings = new SettingsPage();
            _pauseWindow.Add(settings);
            settings.Setup.UpdateSettings();
        }
        SoundPlayer.Instance?.PlayBtOpenWindow();
        _pauseWindow.Open(_pauseWindow.Children[1].Name);
    }

    /// <summary>What it shows of the run has changed while it stood still.</summary>
    internal void ShowRun() => _page.UpdateState();

    /// <summary>So many more lives can be had for adverts; nothing where there are none.</summary>
    internal int? LivesLeft { set => _page.LivesLeft = value; }
    internal Action? OnAddLife { get; set; }

    internal void SkipStageForAds()
    {
        if (SkipsLeft <= 0) return;
        RewardedAdsController.AddEarnRewardListener(SkipStage);
        OnSkipStageWithAds.Raise();
    }

    /// <summary>The advert was watched. The price is paid now: time, and a share of the reward.</summary>
    void SkipStage()
    {
        if (IsDestroyed || SkipsLeft <= 0) return;
        _run!.IncreaseSkippedWithAds();
        GameEventsManager.NextStage();
        GameEventsManager.SkippedStageWithAds();
        ShowSkips();
        _page.UpdateState();
    }

    void ShowSkips() => _page.SkipsLeft = SkipsLeft;
}
