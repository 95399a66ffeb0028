using Brelvo.Game.Gameplay;
using Brelvo.Game.Hub.Look;
using Brelvo.Game.Player;

namespace Brelvo.Game.Hub.Zones;

/// <summary>Leads to the others of its kind, and visits may begin here.</summary>
public sealed class ZoneTeleporter : PolygonZone, IZone
{
    /// <summary>Metres from its middle to where one arrives.</summary>
    const float Before = 8;

    /// <summary>Before its front, looking away from it.</summary>
    public SceneObject SpawnPoint => field ??= HubPlan.Upgrade(GetID) is var place && ((Level.Design.Upgrade)place.What).Heading is var heading
        ? HubPlan.StandingPoint($"Before {GetID}", place.Position + Compass.Ahead(heading) * Before, heading) : null!;

    public void Enter() => GameEventsManager.TeleporterZoneEnter(this);

    protected override SceneObject Build()
    {
        var dais = HubThings.Thing("teleporter", StandMesh.BuildTeleporter);
        dais.Add(new SceneObject("Inside")
        {
            Tag = PlayerTrigger.Teleporter,
            Components = { new SphereCollider { Radius = 2, IsTrigger = true }, new HubDoor { Through = Enter } },
        });
        return dais;
    }
}
