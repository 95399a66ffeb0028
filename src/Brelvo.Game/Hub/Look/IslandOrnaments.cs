using Brelvo.Game.Level.Design;

namespace Brelvo.Game.Hub.Look;

/// <summary>The ornaments that stand on one island. It is set up anew when another one was bought.</summary>
public sealed class IslandOrnaments(Surface island) : Component, IHubManager
{
    readonly HashSet<string> _ids = [.. UpgradeInfo.All.Where(u => u.IsOrnament && HubPlan.Stage.IslandOf(u.Id) == island).Select(u => u.Id)];
    SceneObject? _branch;

    public void Initialize(Polygon polygon)
    {
        Listen(Polygon.OnBoughtUpgrade, upgrade => { if (_ids.Contains(upgrade.ID)) Show(); });
        Show();
    }

    void Show()
    {
        _branch?.Destroy();
        _branch = Object.Add(Ornaments.Build(HubPlan.Stage, island, _ids.Where(PolygonUpgradeZone.IsBought)));
    }
}
