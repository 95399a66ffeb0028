namespace Brelvo.Game.Level;

/// <summary>How far an endless run has become harder.</summary>
public enum EndlessLevelGrowthInComplexity { Start, Middle, End }

/// <summary>The rules of endless runs.</summary>
public class EndlessLevelController : MonoSingleton<EndlessLevelController>
{
    /// <summary>The player has so many lives from now on.</summary>
    public static readonly GameEvent<int> OnLivesCountUpdate = new();

    /// <summary>The last life of the run is gone.</summary>
    public static readonly GameEvent OnLivesOver = new();

    /// <summary>The band of the running level; the first one while nothing grows yet.</summary>
    public static EndlessLevelGrowthInComplexity GetCurrentGrowthInComplexity { get; set; }
}
