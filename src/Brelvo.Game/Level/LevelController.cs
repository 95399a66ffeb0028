using Brelvo.Game.Gameplay.Buffs;
using Brelvo.Game.Gameplay.Rocks;
using Brelvo.Game.Level.Navigation;
using Brelvo.Game.Level.Stages;
using Brelvo.Game.Player;

namespace Brelvo.Game.Level;

/// <summary>Owns one level run: loads the level, runs its clocks, and answers when it is lost, restarted or won.</summary>
public sealed class LevelController : MonoSingleton<LevelController>
{
    const int MinStageQueueForUnload = 2;

    /// <summary>The level time, in every frame of play.</summary>
    public static readonly GameEvent<float> OnTimePassedUpdate = new();

    // What the scene gives it
    public required LevelGameData _currentLevelGameData;
    public required TeleportToCheckpoint _teleportToCheckpoint;
    public required StopObstacles _stopObstacles;
    public required FreezePlayer _freezePlayer;
    public required LevelParalaxObjectsGenerator _paralaxObjectsGenerator;
    /// <summary>Played instead of the chosen level while the debug switch for it is on.</summary>
    public LevelInformation? _debugPlayLevel;

    IPlayer _player = null!;
    IPlayerController _playerController = null!;
    LevelNavigator? _levelNavigator;
    bool _multiplayerWrote;

    public LevelGameData GetGameData() => _currentLevelGameData;
    public IPlayerController GetPlayerController() => _playerController;

    /// <summary>The level stands, with the player at its start.</summary>
    public bool LevelInitialized { get; private set; }

    public bool IsActiveCheckpoint => _teleportToCheckpoint.IsActiveCheckpoint;
    public bool CanCreateCheckpoint => _teleportToCheckpoint.CanCreateCheckpoint;

    protected override void OnEnable()
    {
        Listen(BackButtonInputHandler.OnForcedWin, LevelComplete, Turn.Level);
        Listen(GameEventsManager.OnLevelComplete, LevelComplete, Turn.Level);
        Listen(GameEventsManager.OnForceLevelComplete, ForceLevelComplete, Turn.Level);
        Listen(GameEventsManager.OnBeforeNextStageInitialized, SaveStageState, Turn.Level);
        Listen(GameEventsManager.OnNextStageInitialized, () => UnfinishedRun.KeepScore(_currentLevelGameData));
        Listen(GameEventsManager.OnRestart, PlayAgain, Turn.Level);
        Listen(GameEventsManager.OnLose, _currentLevelGameData.CountLoss, Turn.Level); // also for who leaves instead of trying again
        Listen(GameEventsManager.OnTryAgain, HandleLose, Turn.Level);
        Listen(GameEventsManager.OnKillEnemy, CheckCompletionKillEnemies);
        Listen(GameEventsManager.OnLoadNextLevel, LoadNextLevel);
    }

    // The hubs outlive the scene; nobody of the next level may hear this one's end.
    protected override void OnDisable()
    {
        _levelNavigator?.Destroy();
        GameEventsManager.OnLevelComplete.Clear();
        GameEventsManager.OnAfterLevelCompleted.Clear();
        GameEventsManager.OnForceLevelComplete.Clear();
        MultiplayerEventsManager.OnLevelCompleteMultiplayerWrote.Clear();
    }

    /// <summary>Loads the chosen level and puts the player at its start.</summary>
    public async Task<LevelGameData> Initialize(IPlayer player, IPlayerController playerController)
    {
        (_player, _playerController) = (player, playerController);
        var life = Life.Token;
        var level = GetLevel();
        await _currentLevelGameData.Initialize(level).WaitAsync(life);

        var settings = _currentLevelGameData.GetDeepLevelInformation()?.PlayerSettings
            ?? throw new InvalidDataException($"{level.LevelName} has no player settings.");
        var values = settings.MovementValues;
        values.currentSpeed = values.startSpeed;
        values.JumpDelayCompleted = true;
        playerController.SetPlayerMovementValues(values, recoveryJump: true);

        SaveManager.LAST_LEVEL_NUMBER = level.LevelNumber;
        GameEventsManager.LevelDataInitialize(_currentLevelGameData);
        _paralaxObjectsGenerator.Initialize();
        InitializeLevelNavigator();
        Run(end => InitializeLevelSkybox(level, end));
        _teleportToCheckpoint.Initialize();
        _stopObstacles.Initialize();
        _freezePlayer.Initialize();
        LevelInitialized = true;
        return _currentLevelGameData;
    }

    LevelInformation GetLevel()
    {
        if (DebugParameters.GetLevelControllerStartsSerializedLevelDebug() && _debugPlayLevel is { } debugLevel)
        {
            Log.Warning("DEBUG MODE IN LEVEL_CONTROLLER");
            return debugLevel;
        }
        return LevelsHandler.Instance!.GetLevelInformationByName(SaveManager.PLAY_LEVEL_NAME)
            ?? throw new InvalidOperationException($"There is no level \"{SaveManager.PLAY_LEVEL_NAME}\" to play.");
    }

    void InitializeLevelNavigator()
    {
        _levelNavigator ??= Object.Add<LevelNavigator>(_currentLevelGameData.GetLevelMode() switch
        {
            LevelMode.Simple => new DefaultLevelNavigator(),
            LevelMode.Hard => new HardLevelNavigator(),
            _ => new EndlessLevelNavigator(),
        });
        _levelNavigator.Initialize(_player, _currentLevelGameData, MinStageQueueForUnload);
    }

    static async Task InitializeLevelSkybox(LevelInformation level, CancellationToken end)
    {
        if (await level.LoadSkybox().WaitAsync(end) is { } sky) Sky.Material = sky;
    }

    protected override void OnUpdate()
    {
        if (!Play.IsOn) return;
        _currentLevelGameData.IncreaseLevelTimePassed(Clock.Delta);
        _currentLevelGameData.IncreaseStageTimePassed(Clock.Delta);
        OnTimePassedUpdate.Raise(_currentLevelGameData.GetLevelTimePassed());
    }

    void HandleLose()
    {
        var run = _currentLevelGameData;
        if (run.GetCurrentStage() is not { } stage) return;
        if (!LeavesSomethingDone(run, stage)) PutClockBack(run, stage);
        run.IncreaseStageLoses();
    }

    static void PutClockBack(LevelGameData run, Stage stage)
    {
        int completed = run.GetCompletedStages();
        if (stage.RefreshTimerWhenLose || run.GetLevelInformation().Gameplay == LevelInformation.LevelGameplay.Legacy && completed == 0)
            run.SetNewTimePassed(run.JumpPrice = 0);
        else if (completed > 0 && GameplayBuffsController.Instance!.IsActiveMegaBuff(MegaBuffType.BestResult))
            run.SetNewTimePassed(MathF.Max(run.GetLevelTimeAtStageStart(), run.JumpPrice));
        else return;
        run.RefreshStageTimePassed(); // no stage takes longer than its run
    }

    /// <summary>
    /// Watchmen who stay away, or a barrier behind which the next try begins: the time that this took counts on, else whoever does the rest
    /// has a record.
    /// </summary>
    static bool LeavesSomethingDone(LevelGameData run, Stage stage) =>
        stage.HasCustomSpawnPoint
        || run.GetLevelInformation() is { LevelPassWay: LevelInformation.PassWay.KillEnemies, Mode: not LevelMode.Hard } && run.GetKilledEnemies() > 0;

    void PlayAgain()
    {
        _currentLevelGameData.PlayLevelAgain();
        InitializeLevelNavigator();
    }

    /// <summary>Writes down the stage that was just passed.</summary>
    void SaveStageState()
    {
        var run = _currentLevelGameData;
        if (run.GetStageTimePassed() == 0) return;
        if (run is { IsLevelCompleted: false, IsJumped: false }) LevelDataSaver.SaveLevelNotCompleteData(run);
        LevelDataSaver.SaveStageRecord(run);
        run.RefreshStageTimePassed();
    }

    void LevelComplete()
    {
        DebugLog.Write("Level completed start handle");
        Sounds.Play("Win");
        var run = _currentLevelGameData;
        if (run.GetNextLevelInformation() is { } next) SaveManager.LAST_LEVEL_NUMBER = next.LevelNumber;
        run.RoundLevelTime();
        run.UpdateBestTimeResult(run.GetLevelTimePassed());
        run.UpdateBestScoreResult(run.GetScore());
        WriteMultiplayerWin();
        if (run.GetLevelMode() != LevelMode.Endless) // there the last stage was left, not passed
        {
            run.CompleteLevel();
            SaveStageState();
        }
        LevelDataSaver.SaveLevelCompleteData(run);
        GameEventsManager.LevelScoreWrote(run);
        GameEventsManager.LevelCompleteDataWrote();
        DebugLog.Write("Level completed end handle");
    }

    /// <summary>The race's time is up. Who has not finished writes no results.</summary>
    void ForceLevelComplete()
    {
        DebugLog.Write("Force Level completed start handle");
        Sounds.Play("Win");
        WriteMultiplayerWin();
        GameEventsManager.LevelCompleteDataWrote();
        GameEventsManager.OnAfterLevelCompleted.Raise();
        DebugLog.Write("Level completed end handle");
    }

    // A victory counts once a scene, and only among enough players. That the player has finished is told each time, as his time may have improved.
    void WriteMultiplayerWin()
    {
        if (Play.Race is not { } race) return;
        if (race.EnoughPlayersToComplete)
        {
            string name = _currentLevelGameData.GetLevelInformation().LevelName;
            if (!_multiplayerWrote) SaveMultiplayerValues.VICTORIES[name] = SaveMultiplayerValues.VICTORIES.GetValueOrDefault(name) + 1;
            SaveMultiplayerValues.BeginDay();
            if (!SaveMultiplayerValues.COMPLETED_DAILY_LEVELS.Contains(name)) SaveMultiplayerValues.COMPLETED_DAILY_LEVELS.Add(name);
            _multiplayerWrote = true;
        }
        MultiplayerEventsManager.LevelCompleteMultiplayerWrote();
    }

    void CheckCompletionKillEnemies()
    {
        var run = _currentLevelGameData;
        if (run.GetLevelInformation().LevelPassWay == LevelInformation.PassWay.KillEnemies && run.GetKilledEnemies() >= run.GetEnemiesCount())
            GameEventsManager.LevelComplete();
    }

    void LoadNextLevel()
    {
        if (_currentLevelGameData.GetNextLevelInformation() is { } next) SceneLoader.Instance!.LoadLevel(next, isContinue: false, sceneLoad: true);
        else GameEventsManager.BackToMenu();
    }
}
