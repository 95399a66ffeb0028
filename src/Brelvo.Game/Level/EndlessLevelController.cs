namespace Brelvo.Game.Level;

/// <summary>The rules of endless runs.</summary>
public class EndlessLevelController : MonoSingleton<EndlessLevelController>
{
    /// <summary>The last life of the run is gone.</summary>
    public static readonly GameEvent OnLivesOver = new();
}
