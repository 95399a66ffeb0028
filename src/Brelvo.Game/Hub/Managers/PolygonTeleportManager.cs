using Brelvo.Game.Hub.Zones;
using Brelvo.Game.Level.Stages;

namespace Brelvo.Game.Hub.Managers;

/// <summary>A visit begins where the player wants it to begin.</summary>
public sealed class PolygonTeleportManager : Component
{
    public required Stage Stage { get; init; }
    public required IReadOnlyList<ZoneTeleporter> ZoneTeleporters { get; init; }

    // The player is set there as soon as the stage stands.
    protected override void OnAwake() => UpdateSpawnPoint();

    /// <summary>Without a choice it stays where the stage has it.</summary>
    public void UpdateSpawnPoint()
    {
        if (ZoneTeleporters.FirstOrDefault(z => z.GetID == SavePolygonValues.SPAWN_POINT_ID)?.SpawnPoint is not { } chosen
            || Stage.SpawnPoint is not { } spawn)
            return;
        (spawn.Position, spawn.Rotation) = (chosen.Position, chosen.Rotation);
    }
}
