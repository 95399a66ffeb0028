namespace Brelvo.Game.Level;

/// <summary>The catalogue of all levels, and what the player has reached in them.</summary>
public class LevelsHandler : MonoSingleton<LevelsHandler>
{
    /// <summary>Every level of every mode, in the order of the catalogue.</summary>
    public IReadOnlyList<LevelInformation> AllLevelsInfo { get; init; } = [];
}
