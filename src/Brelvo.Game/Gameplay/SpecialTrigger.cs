using Brelvo.Game.Level;

namespace Brelvo.Game.Gameplay;

/// <summary>An invisible zone on a stage that a lesson waits for.</summary>
public sealed class SpecialTrigger : Component, IZone, ICause
{
    public string TriggerName { get; init; } = "";
    /// <summary>Where a lesson puts the player to repeat it.</summary>
    public SceneObject? TeleportPoint { get; init; }
    /// <summary>It only counts once the player has lost the stage so often.</summary>
    public int StageLosesForActivate { get; init; }

    /// <summary>The player ran into it.</summary>
    public readonly GameEvent OnActivate = new();
    public GameEvent Happened => OnActivate;

    protected override void OnStart() { if (TriggerName == "") Log.Error($"Trigger name is empty ({this})"); }

    public void Enter()
    {
        OnActivate.Raise();
        GameEventsManager.SpecialTriggerEnter(this);
    }

    public bool CanActivate() => StageLosesForActivate == 0 || LevelController.Instance!.GetGameData().GetStageLoses() >= StageLosesForActivate;
}
