using Brelvo.Game.Level;

namespace Brelvo.Game.Hud.Tutorials;

/// <summary>
/// Teaches a way of moving on its own level: each stage has one hint. It runs until the level is completed; who leaves
/// before begins anew the next time.
/// </summary>
public abstract class GameplayTutorial : Component
{
    public static readonly GameEvent<LevelGameData> OnTutorialBegin = new(), OnTutorialComplete = new();

    /// <summary>Everything that the tutorial shows.</summary>
    public required SceneObject _tutorialCanvas { get; init; }
    /// <summary>The hints, in the order of the stages.</summary>
    public required IReadOnlyList<SceneObject> _gameTutorialStepObjects { get; init; }

    protected abstract LevelInformation.LevelBaseType LevelBase { get; }
    protected abstract string LevelName { get; }
    protected abstract ref bool IsCompleted { get; }

    protected LevelGameData GameData { get; private set; } = null!;

    protected override void OnEnable()
    {
        _tutorialCanvas.SetActive(false);
        Listen(GameEventsManager.OnLevelDataInitialized, Initialize);
    }

    public void Initialize(LevelGameData gameData)
    {
        GameData = gameData;
        if (!SaveManager.GAME_TUTORIAL_IS_STARTED)
        {
            SaveManager.GAME_TUTORIAL_IS_STARTED = true;
            SaveManager.SaveAllDatas();
        }
        var level = gameData.GetLevelInformation();
        if (level.LevelBase != LevelBase || level.Mode != LevelMode.Simple || level.LevelName != LevelName || IsCompleted) return;
        GameProcess.Instance!.TutorialIsActive = true;
        _tutorialCanvas.SetActive(true);
        ShowHintOfStage();
        OnTutorialBegin.Raise(gameData);
        Listen(GameEventsManager.OnBeforeNextStageInitialized, ShowHintOfStage);
        Listen(GameEventsManager.OnRestart, ShowHintOfStage);
        Listen(GameEventsManager.OnLevelComplete, GameTutorialEnd);
        Begin();
    }

    /// <summary>Also right for who starts in the middle or begins again.</summary>
    void ShowHintOfStage()
    {
        for (int i = 0; i < _gameTutorialStepObjects.Count; i++) _gameTutorialStepObjects[i].SetActive(i == GameData.GetCompletedStages());
    }

    /// <summary>The tutorial's own lessons start here.</summary>
    protected virtual void Begin() { }

    protected virtual void GameTutorialEnd()
    {
        if (IsCompleted) return; // a level can be completed again in the same scene
        IsCompleted = SaveManager.ANY_GAMEPLAY_TUTORIAL_IS_COMPLETED = true;
        _tutorialCanvas.SetActive(false);
        OnTutorialComplete.Raise(GameData);
        SaveManager.SaveAllDatas();
    }
}
