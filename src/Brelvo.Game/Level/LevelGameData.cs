namespace Brelvo.Game.Level;

/// <summary>
/// The state of one level run: its level, clocks, counts and score. Its stages and the way through them stand in the
/// second part, what the player collects in the third.
/// </summary>
public sealed partial class LevelGameData : Component
{
    LevelInformation? _levelInformation;
    DeepLevelInformation? _deepLevelInformation;

    float _levelTimePassed, _stageTimePassed, _bestTimeResult, _maxComboMultiplier = 1;
    int _completedStagesCount, _startStageIndex, _score, _comboScore, _bestScoreResult, _skippedWithAdsCount;
    int _stageLosesCount;
    bool _isLevelCompleted, _isStageSkipped;

    public LevelInformation GetLevelInformation() => _levelInformation ?? throw new InvalidOperationException("level information is not initialized!");
    public void SetLevelInformation(LevelInformation level) => _levelInformation = level;
    public DeepLevelInformation? GetDeepLevelInformation() => _deepLevelInformation;
    public LevelInformation? GetNextLevelInformation() => GetLevelInformation().NextLevelInformation;
    public int GetLevelNumber() => GetLevelInformation().LevelNumber;
    public LevelMode GetLevelMode() => GetLevelInformation().Mode;

    // Clocks, in seconds of play
    public float GetLevelTimePassed() => _levelTimePassed;
    public void SetNewTimePassed(float seconds) => _levelTimePassed = seconds;
    /// <summary>A finished run counts whole thousandths, as its clock showed them, the same in every table and window.</summary>
    public void RoundLevelTime() => _levelTimePassed = (float)(Math.Round(_levelTimePassed * 1000d, MidpointRounding.AwayFromZero) / 1000);
    /// <summary>What is left of one is cut. The next higher number is asked, because few thousandths can be held exactly.</summary>
    public static long Thousandths(float seconds) => (long)(MathF.BitIncrement(seconds) * 1000d);
    public void IncreaseLevelTimePassed(float seconds) => _levelTimePassed += MathF.Max(seconds, 0);
    /// <summary>What a lesson costs. The display tells it, for the clock jumps.</summary>
    public void ChargeTime(float seconds)
    {
        IncreaseLevelTimePassed(seconds);
        GameEventsManager.ChargeTime(seconds);
    }
    public float GetStageTimePassed() => _stageTimePassed;
    /// <summary>Where the level time stood when the player came into this stage.</summary>
    public float GetLevelTimeAtStageStart() => MathF.Max(_levelTimePassed - _stageTimePassed, 0);
    public void RefreshStageTimePassed() => (_stageTimePassed, _isStageSkipped) = (0, false);
    public void SetStageTimePassed(float seconds) => _stageTimePassed = seconds;
    public void IncreaseStageTimePassed(float seconds)
    {
        if (seconds < 0) Log.Error("IncreaseTime is negative!");
        _stageTimePassed += seconds;
    }

    // Score
    public int GetScore() => _score;
    public void SetScore(int score) => _score = score;
    public int GetComboScore() => _comboScore;
    public void SetComboScore(int score) => _comboScore = score;
    public float CurrentComboMultiplier { get; set; }
    public int CurrentComboCount { get; set; }
    public float MaxComboMultiplier
    {
        get
        {
            if (_maxComboMultiplier != 0) return _maxComboMultiplier;
            Log.Error("Max Combo Multiplier cannot be zero.");
            return 1;
        }
        set => _maxComboMultiplier = value;
    }

    // Losses, completions, and what lowers the reward
    public int GetStageLoses() => _stageLosesCount;
    /// <summary>In the whole run, also before it was left and taken up again.</summary>
    public int Loses { get; private set; }
    public int Jumps { get; private set; }

    public void IncreaseStageLoses() => _stageLosesCount++;

    public void CountLoss()
    {
        Loses++;
        UnfinishedRun.KeepFlaws(this);
    }

    public void CountJump()
    {
        Jumps++;
        UnfinishedRun.KeepFlaws(this);
    }

    public bool IsLevelCompleted => _isLevelCompleted;
    public void SetCompleteLevel() => _isLevelCompleted = true;
    public int GetSkippedWithAdsCount() => _skippedWithAdsCount;
    /// <summary>Nobody played this stage, so its time is no record.</summary>
    public bool IsStageSkipped => _isStageSkipped;
    public float StagesSkippedReduceRewardsMultiplier { get; set; } = 1;
    public float StagesTeleportReduceRewardsMultiplier { get; set; } = 1;
    /// <summary>It didn't begin at the first stage, so it can't be taken up again later.</summary>
    public bool IsJumped { get; set; }
    /// <summary>Seconds of the level time that the jump cost. The best result doesn't give them back.</summary>
    public float JumpPrice { get; set; }

    // Best results of this scene
    public float GetBestTimeResult() => _bestTimeResult;
    public int GetBestScoreResult() => _bestScoreResult;

    public bool UpdateBestTimeResult(float seconds)
    {
        if (_bestTimeResult >= .01f && seconds >= _bestTimeResult) return false;
        _bestTimeResult = seconds;
        return true;
    }

    public bool UpdateBestScoreResult(int score)
    {
        if (_bestScoreResult != 0 && score <= _bestScoreResult) return false;
        _bestScoreResult = score;
        return true;
    }

    /// <summary>Loads the level, from its first stage or from where the saved run stands.</summary>
    public async Task Initialize(LevelInformation level)
    {
        _levelInformation = level;
        SetSkippedWithAdsCount(0);
        _nextStageIsLoaded = true;
        if (SceneStates.isGameContinue) LoadSavedState();
        if (level.Mode != LevelMode.Endless && !_levelCached)
        {
            await CacheAllLevel();
            _completedStagesCount = _startStageIndex;
            _currentStage = _cachedLevelStagesList[_startStageIndex];
        }
        _deepLevelInformation = await level.LoadDeepLevelInformation();
    }

    void LoadSavedState()
    {
        if (UnfinishedRun.Of(GetLevelInformation()) is not { } run) return;
        (_startStageIndex, _levelTimePassed, _score, _casesCollectedBefore) = (run.Stage, run.Seconds, run.Score, [.. run.Cases]);
        (Loses, Jumps) = (run.Loses, run.Jumps);
        SetSkippedWithAdsCount(run.Skips);
    }

    /// <summary>Puts the run back to its start; the navigator then leads to the first stage.</summary>
    public void PlayLevelAgain()
    {
        DisableLevel();
        _startStageIndex = _stageLosesCount = _completedStagesCount = _score = 0;
        _levelTimePassed = _stageTimePassed = JumpPrice = Loses = Jumps = 0;
        _isLevelCompleted = _isStageSkipped = IsJumped = false;
        SetSkippedWithAdsCount(0);
        StagesTeleportReduceRewardsMultiplier = 1;
        ForgetStages();
    }

    /// <summary>The player watched an advert instead of playing the stage, at the price of the designers' time for the level, where there is one.</summary>
    public void IncreaseSkippedWithAds()
    {
        SetSkippedWithAdsCount(_skippedWithAdsCount + 1);
        _isStageSkipped = true;
        float price = GetLevelInformation() is { HasDeveloperResult: true } level ? level.BestDeveloperTimeResult : 0;
        _levelTimePassed += price;
        _stageTimePassed += price;
        GameEventsManager.SkippedStage();
    }

    void SetSkippedWithAdsCount(int count) =>
        (_skippedWithAdsCount, StagesSkippedReduceRewardsMultiplier) = (count, 1 - count / MathF.Max(GetAllStagesCount(), 1));

    // Best times of the stages, over all runs
    public float GetStageTimePassedRecord(int stage) => SaveManager.TIME_COMPLETED_STAGES.GetValueOrDefault(RecordKey(stage));

    public void SaveStageTimePassedRecord(int stage, float seconds)
    {
        SaveManager.TIME_COMPLETED_STAGES[RecordKey(stage)] = seconds;
        GameEventsManager.UpdateStageTimePassRecord(stage, seconds);
    }

    string RecordKey(int stage) => $"{GetLevelInformation().LevelName}stage{stage}";

    public void CheckFastestStage()
    {
        if (_stageTimePassed == 0 || _isStageSkipped) return;
        if (SaveManager.FASTEST_STAGE_COMPLETED_TIME == 0 || _stageTimePassed < SaveManager.FASTEST_STAGE_COMPLETED_TIME)
            SaveManager.FASTEST_STAGE_COMPLETED_TIME = _stageTimePassed;
    }
}
