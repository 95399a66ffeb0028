using Brelvo.Game.Level.Design;

namespace Brelvo.Game.Hub.Look;

/// <summary>The ornaments that stand on one island. What is bought later rises beside them.</summary>
public sealed class IslandOrnaments(Surface island) : Component, IHubManager
{
    readonly HashSet<string> _ids = [.. UpgradeInfo.All.Where(u => u.IsOrnament && HubPlan.Stage.IslandOf(u.Id) == island).Select(u => u.Id)];

    public void Initialize(Polygon polygon)
    {
        Listen(Polygon.OnBoughtUpgrade, upgrade => { if (_ids.Contains(upgrade.ID)) Show([upgrade.ID]).Add(new Rising(upgrade.Object.Position)); });
        Show(_ids.Where(PolygonUpgradeZone.IsBought));
    }

    SceneObject Show(IEnumerable<string> ids) => Object.Add(Ornaments.Build(HubPlan.Stage, island, ids));
}
