using Brelvo.Game.Hub.Look;
using Brelvo.Game.World;

namespace Brelvo.Game.Hub.Zones;

/// <summary>A colour, a sky or a track that the harbour's shop offers from now on. Here it is only looked at.</summary>
public sealed class ZoneCosmetic : PolygonZone
{
    /// <summary>By which one knows a sky from the others.</summary>
    public static Color LightOf(string sky) => sky switch { "dawn" => new(0xFF, 0xC0, 0xA0), "aurora" => new(0x6A, 0xFF, 0xC0), _ => new(0xFF, 0xE0, 0xB0) };

    protected override SceneObject Build() => Info.Is switch
    {
        "colour" => HubThings.Thing($"colour {Info.Colour}", () => StandMesh.BuildColour(StagePalette.Of(Info.Colour).Glow)),
        "sky" => HubThings.Thing($"sky {Info.Sky}", () => StandMesh.BuildSky(LightOf(Info.Sky))),
        _ => HubThings.Thing("music", StandMesh.BuildMusic),
    };
}
