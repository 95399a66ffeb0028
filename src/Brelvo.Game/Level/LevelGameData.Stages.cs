using Brelvo.Game.Level.Stages;

namespace Brelvo.Game.Level;

/// <summary>
/// The stages of the run. A simple or hard level is built whole beforehand and stays; an endless one builds each stage while
/// the one before it is played, and destroys what lies behind.
/// </summary>
public sealed partial class LevelGameData
{
    readonly List<Stage> _cachedLevelStagesList = [];
    readonly LocalAssetLoader _localAssetLoader = new();
    Queue<int> _stagesQueue = [];
    Stage? _currentStage, _cachedNextStage;
    int _currentStageIndex, _change;
    bool _levelCached, _nextStageIsLoaded, _firstStageInitialized, _passageCounted;

    public bool LevelCached => _levelCached;
    /// <summary>The way on is open. While it isn't, the navigator waits.</summary>
    public bool NextStageIsLoaded => _nextStageIsLoaded;

    public Stage? GetCurrentStage() => _currentStage.OrNone();
    public int GetCurrentStageIndex() => _currentStageIndex;
    /// <summary>The stage on the screen: the player's own, or the one of somebody whom he watches.</summary>
    public int SeenStageIndex { get; private set; }
    public int GetStageIndex(Stage stage) => _cachedLevelStagesList.IndexOf(stage);
    public Stage GetCachedStageByIndex(int index) => _cachedLevelStagesList[index];
    public IReadOnlyList<string> GetStagePrefabReferences() => GetLevelInformation().StageReferences;
    public string GetStagePrefabByIndex(int index) => GetStagePrefabReferences()[index];
    public int GetAllStagesCount() => GetStagePrefabReferences().Count;

    /// <summary>Stages passed in this run, and so the index of the one being played.</summary>
    public int GetCompletedStages() => _completedStagesCount;
    public void SetCompletedStagesCount(int count) => _completedStagesCount = count;
    /// <summary>The player stands in the last stage.</summary>
    public bool IsLevelEnd => GetAllStagesCount() == _completedStagesCount + 1;
    public void CompleteLevel() => _completedStagesCount++;

    /// <summary>The stages that an endless run plays next.</summary>
    public void SetStagesQueue(IEnumerable<int> stages) => _stagesQueue = new(stages);
    public IEnumerable<int> StagesLeft => _stagesQueue;
    public bool CanNextStage(int minQueueForUnload) => _stagesQueue.Count > minQueueForUnload;

    /// <summary>
    /// For a passage that has to wait for its stage: it is counted now, so that everybody who hears of it finds it counted,
    /// and not again when the stage comes.
    /// </summary>
    public void CountPassageAhead()
    {
        if (_passageCounted || !_firstStageInitialized) return;
        _passageCounted = true;
        _completedStagesCount++;
    }

    async Task CacheAllLevel()
    {
        foreach (string reference in GetStagePrefabReferences()) _cachedLevelStagesList.Add(await Load(reference, isStartScene: false));
        _levelCached = true;
    }

    async Task<Stage> Load(string reference, bool isStartScene)
    {
        var stage = await _localAssetLoader.LoadAssetAndInstantiate<Stage>(reference, null, isStartScene);
        stage.PreInitialize(GetLevelMode());
        return stage;
    }

    /// <summary>Goes on to the next stage, or to the one of this index.</summary>
    public void NextStage(int queueForUnloadLength, int customStageIndex = -1) => Run(async _ =>
    {
        try { await ChangeStage(queueForUnloadLength, customStageIndex); }
        catch (Exception error) when (error is not OperationCanceledException)
        {
            // Without its next stage the run has no way on.
            if (SceneLoader.Instance is not { } loader) throw;
            loader.FailScene(error);
        }
    });

    async Task ChangeStage(int queueForUnloadLength, int customStageIndex)
    {
        Log.Info($"Next Stage Started: {customStageIndex}");
        if (customStageIndex >= _cachedLevelStagesList.Count)
        {
            Log.Error("Custom Stage Index out of range.");
            customStageIndex = -1;
        }
        int change = ++_change;
        bool isEndless = GetLevelMode() == LevelMode.Endless;
        var previous = _currentStage;
        _nextStageIsLoaded = false;

        if (_currentStage == null)
        {
            var first = _levelCached ? _cachedLevelStagesList[0] : await Load(GetStagePrefabByIndex(_stagesQueue.Dequeue()), isStartScene: true);
            if (IsOverrun(first)) return;
            _currentStage = first;
        }
        else if (_currentStage.IsInitialized && customStageIndex >= 0) _currentStage = _cachedLevelStagesList[customStageIndex];
        else if (_currentStage.IsInitialized && _cachedNextStage != null) _currentStage = _cachedNextStage;

        previous?.Leave();
        if (isEndless && previous != _currentStage) previous?.Object.Destroy();
        ActivateCurrentStage(_currentStage);

        if (isEndless ? !CanNextStage(queueForUnloadLength) : IsLevelEnd)
        {
            _currentStage.ChangeTransitionsColors(_currentStage.StageColor, isFinish: true);
            _cachedNextStage = null;
        }
        else
        {
            var next = isEndless
                ? await Load(GetStagePrefabByIndex(_stagesQueue.Dequeue()), isStartScene: false)
                : _cachedLevelStagesList[_completedStagesCount + 1];
            if (IsOverrun(next)) return;
            _cachedNextStage = next;
            _currentStage.ChangeTransitionsColors(next.StageColor, isFinish: false);
        }
        _nextStageIsLoaded = true;

        // The run was restarted or moved on while this stage was being built.
        bool IsOverrun(Stage stage)
        {
            if (change == _change) return false;
            if (isEndless) stage.Object.Destroy();
            return true;
        }
    }

    void ActivateCurrentStage(Stage stage)
    {
        _stageLosesCount = 0;
        if (_firstStageInitialized && !_passageCounted) _completedStagesCount++;
        (_firstStageInitialized, _passageCounted) = (true, false);
        stage.Initialize(GetLevelMode(), initMoneyCases: true, gameplayActivateStage: true);
        stage.Object.SetActive(true);
        UpdateCurrentStageIndex();
    }

    void UpdateCurrentStageIndex()
    {
        if (_cachedLevelStagesList.IndexOf(_currentStage!) is >= 0 and var index) SeenStageIndex = _currentStageIndex = index;
    }

    public void DisableLevel()
    {
        _currentStage.OrNone()?.Leave();
        DisableAllStages();
    }

    public void EnableLevel()
    {
        if (_currentStage.OrNone() is not { } current) return;
        DisableAllStages();
        current.Object.SetActive(true);
        SeenStageIndex = _currentStageIndex;
        current.EnableMoneyCases(GetLevelMode());
    }

    /// <summary>For who looks at somebody else's run: the stage in which that one is, with nothing in it to be played.</summary>
    public void ShowStage(int index)
    {
        if (index < 0 || index >= _cachedLevelStagesList.Count) return; // it came from a stranger
        DisableLevel();
        SeenStageIndex = index;
        var (stage, isLast) = (_cachedLevelStagesList[index], index == _cachedLevelStagesList.Count - 1);
        stage.Initialize(GetLevelMode(), initMoneyCases: false, gameplayActivateStage: false);
        stage.Object.SetActive(true);
        stage.ChangeTransitionsColors(isLast ? stage.StageColor : _cachedLevelStagesList[index + 1].StageColor, isLast);
    }

    public void DisableAllStages()
    {
        foreach (var stage in _cachedLevelStagesList) stage.OrNone()?.Object.SetActive(false);
    }

    public void DestroyCurrentAndNextStages()
    {
        _currentStage.OrNone()?.Object.Destroy();
        _cachedNextStage.OrNone()?.Object.Destroy();
    }

    /// <summary>Forgets where the player is.</summary>
    public void UnloadLevel() => _currentStage = null;

    // A change that still waits for its stage is given up, so that nobody waits for it.
    void ForgetStages()
    {
        if (GetLevelMode() == LevelMode.Endless) DestroyCurrentAndNextStages();
        (_currentStage, _cachedNextStage) = (null, null);
        _change++;
        (_firstStageInitialized, _passageCounted, _nextStageIsLoaded) = (false, false, true);
    }
}
