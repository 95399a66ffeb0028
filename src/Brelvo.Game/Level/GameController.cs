namespace Brelvo.Game.Level;

/// <summary>Starts the game scene and runs it.</summary>
public class GameController : MonoSingleton<GameController>
{
    /// <summary>True while the game scene runs.</summary>
    public static bool IsGameScene { get; set; }
}
