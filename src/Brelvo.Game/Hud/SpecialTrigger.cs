namespace Brelvo.Game.Hud;

/// <summary>A zone that a tutorial waits for.</summary>
public class SpecialTrigger : Component
{
    public string TriggerName { get; init; } = "";
    /// <summary>Where the tutorial puts the player to repeat the lesson.</summary>
    public SceneObject? TeleportPoint { get; init; }
    /// <summary>It only acts once the stage was lost so often.</summary>
    public int StageLosesForActivate { get; init; }
    /// <summary>The player ran into it.</summary>
    public readonly GameEvent OnActivate = new();
}
