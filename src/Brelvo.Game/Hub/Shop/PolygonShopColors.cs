/*
 * Makes a tile of each colour upgrade in the shop and equips the one that is clicked. The base
 * section saves and redraws after Choose returns true.
 */
using Brelvo.Game.Hub.Managers;
using Brelvo.Game.World;

namespace Brelvo.Game.Hub.Shop;

/// <summary>The colour in which the harbour glows, and with it the menu.</summary>
public sealed class PolygonShopColors() : PolygonShopSection("hub.colours", "hub.colours_text")
{
    protected override IEnumerable<HubStyle> Items => HubZones.All.Shop.Colours.Select(UpgradeInfo.Of).Select(upgrade =>
    {
        var colour = StagePalette.Of(upgrade.Colour).Accent;
        return new HubStyle(
            upgrade.Id, upgrade.Name, "hub", Color.Lerp(Color.Black, colour, .45f), colour,
            StateOf(upgrade, upgrade.Colour == PolygonColorsManager.Current), WaitsFor(upgrade));
    });

    protected override bool Choose(HubStyle style)
    {
        // The colour in use can't be taken off, just replaced by another owned one.
        if (style.State != StyleState.Owned) return false;
        PolygonColorsManager.Equip(UpgradeInfo.Of(style.Id));
        return true;
    }
}
