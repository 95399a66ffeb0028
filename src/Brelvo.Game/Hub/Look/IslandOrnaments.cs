using Brelvo.Game.Level;
using Brelvo.Game.Level.Design;
using Brelvo.Game.Player;

namespace Brelvo.Game.Hub.Look;

/// <summary>The ornaments that stand on one island. What is bought later rises beside them.</summary>
public sealed class IslandOrnaments(Surface island) : Component, IHubManager
{
    readonly HashSet<string> _ids = [.. UpgradeInfo.All.Where(u => u.IsOrnament && HubPlan.Stage.IslandOf(u.Id) == island).Select(u => u.Id)];
    SceneObject? _new;

    public void Initialize(Polygon polygon)
    {
        Listen(Polygon.OnBoughtUpgrade, upgrade => { if (_ids.Contains(upgrade.ID)) (_new = Show([upgrade.ID])).Add(new Rising(upgrade.Object.Position)); });
        Listen(GameEventsManager.OnDisablePermanentPause, LookAtNew);
        Show(_ids.Where(PolygonUpgradeZone.IsBought));
    }

    SceneObject Show(IEnumerable<string> ids) => Object.Add(Ornaments.Build(HubPlan.Stage, island, ids));

    /// <summary>Gulls, kites and the whale aren't where they were bought: the player finds himself looking at the nearest of them.</summary>
    void LookAtNew()
    {
        var places = _new?.All<InstancedRenderer>().SelectMany(many => many.Places).Select(place => place.Translation).ToList();
        _new = null;
        if (places is not { Count: > 0 } || LevelController.InstanceOrNone?.GetPlayerController() is not PlayerController player) return;
        var eye = player.camera.Object.Position;
        player.camera.SetRotation(Compass.Look(places.MinBy(place => Vector3.Distance(place, eye)) - eye));
    }
}
