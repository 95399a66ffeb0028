using Brelvo.Game.Hub.Look;
using Brelvo.Game.World;

namespace Brelvo.Game.Hub.Zones;

/// <summary>A colour, a sky or a track that the harbour's shop offers from now on. Here it is only looked at.</summary>
public sealed class ZoneCosmetic : PolygonZone
{
    protected override SceneObject Build() => Info.Is switch
    {
        "colour" => HubThings.Thing($"colour {Info.Colour}", () => StandMesh.BuildColour(StagePalette.Of(Info.Colour).Glow)),
        "sky" => HubThings.Thing($"sky {Info.Sky}", () => StandMesh.BuildSky(SkyLook.Of(Info.Sky).Mark)),
        _ => HubThings.Thing("music", StandMesh.BuildMusic),
    };
}
