using Brelvo.Game.Player;

namespace Brelvo.Game.Level;

/// <summary>How far an endless run has become harder.</summary>
public enum EndlessLevelGrowthInComplexity { Start, Middle, End }

/// <summary>
/// The rules of endless runs: the player grows faster with each stage, and each loss takes a life. When none is left, or when he
/// leaves, the run is complete, and what counts is how far he came. In other levels it sleeps.
/// </summary>
public sealed class EndlessLevelController : MonoSingleton<EndlessLevelController>
{
    /// <summary>An endless run has begun; another stage has changed its values.</summary>
    public static readonly GameEvent<EndlessLevelController> OnInitialized = new(), OnUpdated = new();

    /// <summary>The player has so many lives from now on.</summary>
    public static readonly GameEvent<int> OnLivesCountUpdate = new();

    /// <summary>The last life of the run is gone.</summary>
    public static readonly GameEvent OnLivesOver = new();

    public required IPlayerController IPlayerController { get; init; }
    public LevelGameData? GameData { get; private set; }
    public LevelPlayerSettings LevelPlayerSettings { get; private set; } = null!;
    public EndlessLevelValues EndlessLevelValues { get; private set; } = null!;

    public int CurrentLivesCount { get; private set; }

    /// <summary>The most stages that the player had passed before this run.</summary>
    public int RecordBefore { get; private set; }

    /// <summary>The band of the running level; the first one where nothing grows.</summary>
    public static EndlessLevelGrowthInComplexity GetCurrentGrowthInComplexity =>
        InstanceOrNone is { GameData: { } run } rules
            ? rules.EndlessLevelValues.CalculateCurrentLevelComplexity(run.GetCompletedStages())
            : EndlessLevelGrowthInComplexity.Start;

    /// <summary>Shows an endless run, now and after each change, for as long as the listener lives.</summary>
    public static void Follow(Component listener, Action<EndlessLevelController> show)
    {
        listener.Listen(OnUpdated, show, Turn.Service);
        if (InstanceOrNone is { GameData: not null } rules) show(rules);
    }

    protected override void OnEnable()
    {
        Listen(GameEventsManager.OnLevelDataInitialized, Initialize);
        Listen(GameEventsManager.OnBeforeNextStageInitialized, SaveData, Turn.Level); // a run that is cut off still counts
        Listen(GameEventsManager.OnBeforeNextStageInitialized, UpdateLevelController);
        Listen(GameEventsManager.OnLose, PlayerLoseHandle);
        Listen(GameEventsManager.OnLivesAdd, IncrementLives);
        Listen(GameEventsManager.OnLevelComplete, SaveData, Turn.Keep);
        Listen(GameEventsManager.OnMoneyCaseDestroy, _ => IncrementCollectedCases());
        Listen(GameEventsManager.OnRestart, RestartHandle);
        Listen(SceneLoader.OnStartLoadScene, HandleExitScene);
    }

    protected override void OnApplicationQuit() => HandleExitScene();

    void Initialize(LevelGameData run)
    {
        var level = run.GetLevelInformation();
        if (level.Mode != LevelMode.Endless) { Object.SetActive(false); return; }
        LevelPlayerSettings = run.GetDeepLevelInformation()!.PlayerSettings;
        EndlessLevelValues = LevelPlayerSettings.GetEndlessLevelValues(level.LevelBase);
        GameData = run;
        run.SetCompletedStagesCount(EndlessStart.Of(level)); // a later start is as fast from its first stage on
        RestartHandle();
        OnInitialized.Raise(this);
    }

    void RestartHandle()
    {
        RecordBefore = LevelsHandler.GetRecordStagesEndlessLevel(GameData!.GetLevelInformation().LevelName);
        ResetLivesCount();
        UpdateLevelController();
    }

    void ResetLivesCount() => SetLives(EndlessLevelValues._livesCount);
    void IncrementLives(int lives) => SetLives(CurrentLivesCount + lives);

    void SetLives(int lives)
    {
        CurrentLivesCount = lives;
        OnLivesCountUpdate.Raise(lives);
    }

    void PlayerLoseHandle()
    {
        SetLives(CurrentLivesCount - 1);
        if (CurrentLivesCount == 0) OnLivesOver.Raise();
    }

    void UpdateLevelController()
    {
        UpdatePlayerMovementValues();
        OnUpdated.Raise(this);
    }

    // All that a run changes is counted from the designers' values, so that nothing adds up twice.
    void UpdatePlayerMovementValues()
    {
        int stages = GameData!.GetCompletedStages();
        var (first, more) = (LevelPlayerSettings.MovementValues, EndlessLevelValues);
        var values = IPlayerController.GetPlayerMovementValues();
        values.currentSpeed = values.startSpeed = first.startSpeed + more._stageCompleteUpStartSpeedValue * stages;
        values.stepUpSpeed = first.stepUpSpeed + more._stageCompleteIncrementStepUpSpeedValue * stages;
        values.stepUpSpeedAccelerationPlatform = first.stepUpSpeedAccelerationPlatform
            + more._stageCompleteIncrementStepUpSpeedValueAccelerationPlatform * stages;
        values.extraMaxSpeed = more._stageCompleteUpMaxSpeedValue * stages;
        values.extraMaxSpeedAcceleration = first.extraMaxSpeedAcceleration + more._stageCompleteUpMaxSpeedValueAccelerationPlatform * stages;
        values.gravity = new(0, first.gravity.Y + more._stageCompleteUpGravity * stages, 0);
        values.jumpMovementElement = first.jumpMovementElement with { force = first.jumpMovementElement.force + more._stageCompleteUpJumpForce * stages };
        IPlayerController.SetPlayerMovementValues(values, recoveryJump: true);
    }

    void SaveData()
    {
        string level = GameData!.GetLevelInformation().LevelName;
        var (records, scores) = (SaveManager.RECORD_STAGES_COMPLETED_ENDLESS_LEVELS, SaveManager.SCORE_COMPLETED_LEVELS);
        records[level] = Math.Max(records.GetValueOrDefault(level), GameData.GetCompletedStages());
        scores[level] = Math.Max(scores.GetValueOrDefault(level), GameData.GetScore());
    }

    void IncrementCollectedCases()
    {
        string level = GameData!.GetLevelInformation().LevelName;
        SaveManager.CASES_COLLECTED_ENDLESS_LEVELS[level] = SaveManager.CASES_COLLECTED_ENDLESS_LEVELS.GetValueOrDefault(level) + 1;
    }

    /// <summary>Who leaves, in whatever way, has ended his run and is paid for it.</summary>
    void HandleExitScene()
    {
        if (GameData is not { IsLevelCompleted: false } || LevelController.InstanceOrNone is not { LevelInitialized: true }) return;
        CurrentLivesCount = 0;
        GameEventsManager.LevelComplete();
        SaveManager.SaveAllDatas();
    }
}
