using Brelvo.Game.Hub.Look;
using Brelvo.Game.Hub.Managers;
using Brelvo.Game.Level;
using Brelvo.Game.World;

namespace Brelvo.Game.Hub.Zones;

/// <summary>A colour, a sky or a track that the harbour's shop offers from now on. Whoever buys it here sees or hears it at once.</summary>
public sealed class ZoneCosmetic : PolygonZone
{
    public override void BuyZone()
    {
        if (Info.Is == "colour") PolygonColorsManager.Equip(Info);
        else if (Info.Is == "sky") SceneSkyboxController.Equip(SkyLook.Of(Info.Sky));
        else
        {
            SavePolygonValues.MUSIC_EQUIPPED.Insert(0, Info.Track);
            MusicPlayer.InstanceOrNone?.UpdateMusicToPolygonPlaylist();
        }
    }

    protected override SceneObject Build() => Info.Is switch
    {
        "colour" => HubThings.Thing($"colour {Info.Colour}", () => StandMesh.BuildColour(StagePalette.Of(Info.Colour).Glow)),
        "sky" => HubThings.Thing($"sky {Info.Sky}", () => StandMesh.BuildSky(SkyLook.Of(Info.Sky).Mark)),
        _ => HubThings.Thing("music", StandMesh.BuildMusic),
    };
}
