using Brelvo.Game.Level.Design;

namespace Brelvo.Game.Hub.Look;

/// <summary>The ornaments that stand on one island. What is bought later rises beside them.</summary>
public sealed class IslandOrnaments(Surface island) : Component, IHubManager
{
    readonly HashSet<string> _ids = [.. UpgradeInfo.All.Where(u => u.IsOrnament && HubPlan.Stage.IslandOf(u.Id) == island).Select(u => u.Id)];
    (PolygonUpgradeZone Ring, SceneObject Look)? _new;

    public void Initialize(Polygon polygon)
    {
        Listen(Polygon.OnBoughtUpgrade, upgrade => { if (_ids.Contains(upgrade.ID)) Raise(upgrade); });
        Listen(GameEventsManager.OnDisablePermanentPause, LookAtNew);
        Show(_ids.Where(PolygonUpgradeZone.IsBought));
    }

    SceneObject Show(IEnumerable<string> ids) => Object.Add(Ornaments.Build(HubPlan.Stage, island, ids));

    void Raise(PolygonUpgradeZone upgrade)
    {
        _new = (upgrade, Show([upgrade.ID]));
        _new.Value.Look.Add(new Rising(upgrade.Object.Position));
    }

    /// <summary>Gulls, kites and the whale aren't where they were bought: the player finds himself looking at the nearest of them.</summary>
    void LookAtNew()
    {
        if (_new is not { } bought) return;
        _new = null;
        var ring = bought.Ring.Object.Position;
        Mooring.LookAt(
            bought.Look.All<InstancedRenderer>().SelectMany(many => many.Places).Select(place => place.Translation)
                .DefaultIfEmpty(ring + Vector3.UnitY * 1.5f).MinBy(place => Vector3.Distance(place, ring)));
    }
}
