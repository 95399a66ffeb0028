namespace Brelvo.Game.Level;

/// <summary>The catalogue of all levels, and what the player has reached in them.</summary>
public class LevelsHandler : MonoSingleton<LevelsHandler>
{
    /// <summary>Every level of every mode, in the order of the catalogue.</summary>
    public IReadOnlyList<LevelInformation> AllLevelsInfo { get; init; } = [];

    public static bool IsCompletedLevel(LevelInformation? level) => level switch
    {
        null => false,
        { LevelNumber: < 0 } => true,
        { Mode: LevelMode.Hard } => SaveManager.COMPLETED_HARDMOD_LEVELS.Contains(level.LevelNumber),
        { Mode: LevelMode.Simple } => SaveManager.COMPLETED_LEVELS.Contains(level.LevelNumber),
        _ => false,
    };

    public int GetAllCompletedLevelsCount() => AllLevelsInfo.Count(IsCompletedLevel);

    /// <summary>Completion or rewards may have changed: what was counted from the save is counted anew. Nothing is kept yet.</summary>
    public void MarkDataDirty() { }

    protected override void Init() => Object.KeepAcrossScenes();
}
