namespace Brelvo.Game.Level;

/// <summary>Starts the game scene and runs it.</summary>
public sealed class GameController : Component
{
    /// <summary>True while the game scene runs.</summary>
    public static bool IsGameScene { get; internal set; }

    protected override void OnAwake() => IsGameScene = true;
    protected override void OnDestroy() => IsGameScene = false;
}
