namespace Brelvo.Game.Level;

/// <summary>The state of the running level.</summary>
public class LevelGameData : Component
{
    LevelInformation? _levelInformation;
    int _completedStagesCount;

    public LevelInformation GetLevelInformation() => _levelInformation ?? throw new InvalidOperationException("level information is not initialized!");
    public void SetLevelInformation(LevelInformation level) => _levelInformation = level;
    public int GetCompletedStages() => _completedStagesCount;
    public void SetCompletedStagesCount(int count) => _completedStagesCount = count;
    public float CurrentComboMultiplier { get; set; }
    public float MaxComboMultiplier { get; set; } = 1;
}
