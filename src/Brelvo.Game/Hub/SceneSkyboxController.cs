using Brelvo.Game.World;

namespace Brelvo.Game.Hub;

/// <summary>Hangs the sky over the harbour that the player chose in its shop.</summary>
public static class SceneSkyboxController
{
    /// <summary>Its place among what is equipped, as a number of data/look/skies.jsonc.</summary>
    public const string EquipName = "sky";

    static SkyLook[] Skies => [.. HubZones.All.Shop.Skies.Select(id => SkyLook.Of(UpgradeInfo.Of(id).Sky))];

    /// <summary>The first sky of the shop, for whoever has chosen none that there still is.</summary>
    public static SkyLook Equipped => Skies.FirstOrDefault(s => $"{s.Id}" == SavePolygonValues.SHOP_UPGRADES_EQUIPPED.GetValueOrDefault(EquipName)) ?? Skies[0];

    public static void Equip(SkyLook sky)
    {
        SavePolygonValues.SHOP_UPGRADES_EQUIPPED[EquipName] = $"{sky.Id}";
        UpdateEquippedSkybox();
    }

    /// <summary>Another sky takes a long frame to paint.</summary>
    public static void UpdateEquippedSkybox() { if (Scenes.Find<StageSky>() is { } sky && sky.Look != Equipped) sky.Look = Equipped; }
}
