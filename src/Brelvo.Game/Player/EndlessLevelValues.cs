using Brelvo.Game.Level;

namespace Brelvo.Game.Player;

/// <summary>What each completed stage adds in an endless run.</summary>
public sealed class EndlessLevelValues
{
    /// <summary>How hard the stages below this number are.</summary>
    public record struct GrowthInComplexity(EndlessLevelGrowthInComplexity growthInComplexityValue, int lastStageValue);

    public float _stageCompleteUpStartSpeedValue;
    public float _stageCompleteIncrementStepUpSpeedValue;
    public float _stageCompleteIncrementStepUpSpeedValueAccelerationPlatform;
    public float _stageCompleteUpMaxSpeedValue;
    public float _stageCompleteUpMaxSpeedValueAccelerationPlatform;
    public float _stageCompleteUpGravity;
    public int _stageCompleteIncrementReward;
    public float _stageCompleteUpJumpForce;
    public int _livesCount;
    public GrowthInComplexity[] _levelGrowthInComplexityValues = [];
    public int _rewardForStageComplete;

    public EndlessLevelGrowthInComplexity CalculateCurrentLevelComplexity(int stageIndex)
    {
        if (_levelGrowthInComplexityValues.Length == 0) throw new InvalidOperationException($"_levelGrowthInComplexityValues length is equals 0!{GetType()}");
        // Past the last band the run stays as hard as it was there.
        return _levelGrowthInComplexityValues.Where(band => band.lastStageValue > stageIndex)
            .DefaultIfEmpty(_levelGrowthInComplexityValues.MaxBy(band => band.lastStageValue))
            .OrderByDescending(band => band.lastStageValue).Last().growthInComplexityValue;
    }

    public int CalculateRewardForStage(LevelGameData level) => Reward(level.GetCompletedStages());

    /// <summary>For all stages of the run, from the one it began with: each pays what was told while it was played.</summary>
    public int CalculateRewardForStagesCompleteCount(LevelGameData level)
    {
        int sum = 0;
        for (int stage = EndlessStart.Of(level.GetLevelInformation()); stage < level.GetCompletedStages(); stage++) sum += Reward(stage);
        return sum;
    }

    int Reward(int stages) => _rewardForStageComplete + _stageCompleteIncrementReward * stages;
}
