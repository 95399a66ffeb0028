/*
 * Keeps a sold secret hidden until it may be seen. The component sits on the parent and switches
 * the child, so it stays active itself while the content is off.
 */
using Brelvo.Game.Hub.Look;

namespace Brelvo.Game.Hub;

/// <summary>A secret of the harbour that the shop sells. Until then nobody sees it.</summary>
public sealed class StashItem(HubZones.Stash stash, SceneObject content) : Component, IHubManager
{
    public static SceneObject Build(HubZones.Stash stash)
    {
        var content = HubThings.Secret(stash.Secret).Place;
        content.Add(HubThings.Thing("stash", StandMesh.BuildStash));
        return new(stash.Secret) { Components = { new StashItem(stash, content) }, Children = { content } };
    }

    /// <summary>
    /// Hidden from the start, until Initialize has looked at what was bought.
    /// </summary>
    protected override void OnAwake() => content.SetActive(false);

    public void Initialize(Polygon polygon)
    {
        Listen(Polygon.OnBoughtUpgrade, _ => Show());
        Show();
    }

    /// <summary>
    /// Needs both the paid stash and the upgrade it goes with, and is asked again after each
    /// upgrade bought.
    /// </summary>
    void Show() => content.SetActive(SavePolygonValues.BOUGHT_STASHES_ID.Contains(stash.Secret) && PolygonUpgradeZone.IsBought(stash.With));
}
