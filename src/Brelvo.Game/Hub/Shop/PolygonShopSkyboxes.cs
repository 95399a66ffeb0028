/*
 * Makes a tile of each sky upgrade and hands the chosen sky to SceneSkyboxController, which stores
 * it and changes the sky in the scene.
 */
using Brelvo.Game.Hub.Managers;
using Brelvo.Game.World;

namespace Brelvo.Game.Hub.Shop;

/// <summary>What hangs over the harbour.</summary>
public sealed class PolygonShopSkyboxes() : PolygonShopSection("hub.skies", "hub.skies_text")
{
    protected override IEnumerable<HubStyle> Items => HubZones.All.Shop.Skies.Select(UpgradeInfo.Of).Select(upgrade =>
    {
        var look = SkyLook.Of(upgrade.Sky);
        // Shaded with the harbour's current colour, so the pictures change with it.
        var colours = look.Shade(StagePalette.Of(PolygonColorsManager.Current));
        // The empty icon makes the tile paint a sun. Equipped falls back to the shop's first sky,
        // so that one can be marked as used before any was chosen, if its upgrade is owned.
        return new HubStyle(
            upgrade.Id, upgrade.Name, "", colours.Zenith, Color.Lerp(colours.Horizon, look.Mark, .35f),
            StateOf(upgrade, look == SceneSkyboxController.Equipped), WaitsFor(upgrade));
    });

    protected override bool Choose(HubStyle style)
    {
        if (style.State != StyleState.Owned) return false;
        SceneSkyboxController.Equip(SkyLook.Of(UpgradeInfo.Of(style.Id).Sky));
        return true;
    }
}
