using Brelvo.Game.Hub.Look;

namespace Brelvo.Game.Hub.Zones;

/// <summary>A spyglass: with it the camera tour shows this part of the harbour.</summary>
public sealed class ZonePointOfView : PolygonZone
{
    public HubZones.View View => HubZones.All.Views[GetID];

    protected override SceneObject Build() => HubThings.Thing("view", StandMesh.BuildView);
}
