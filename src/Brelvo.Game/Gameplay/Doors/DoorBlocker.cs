using Brelvo.Game.Gameplay.HitBonuses;

namespace Brelvo.Game.Gameplay.Doors;

/// <summary>A power line that holds a door. Its first generator drops the shields of the others; those light the wires.</summary>
public sealed class DoorBlocker : Component
{
    public required PowerGenerator StartPowerGenerator { get; init; }
    /// <summary>From the first that can be lit to the door.</summary>
    public required IReadOnlyList<DoorBlockerWire> Wires { get; init; }

    public bool BlockDisabled => Wires[^1].IsBurnt;

    protected override void OnAwake()
    {
        Listen(StartPowerGenerator.OnCollected, DisableShields);
        Listen(GameEventsManager.OnRestart, EnableBlocker);
        Listen(GameEventsManager.OnTryAgain, EnableBlocker);
    }

    protected override void OnStart() => EnableBlocker();

    void EnableBlocker()
    {
        foreach (var wire in Wires) wire.PowerGenerator.ActivateShield();
    }

    void DisableShields()
    {
        foreach (var wire in Wires) wire.PowerGenerator.DisableShield();
        Sounds.PlayAt("Laser explosion 2", StartPowerGenerator.Object);
    }
}
