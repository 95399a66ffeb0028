/*
 * Carries the chosen colour from the saved equipment to the stage, the glow in the shaders, the
 * theme and the platform patterns. Equip saves the choice before it calls UpdateColor, which reads
 * it back through Current; with no manager in the scene the choice is only saved.
 */
using Brelvo.Game.Cases;
using Brelvo.Game.Level.Stages;
using Brelvo.Game.World;

namespace Brelvo.Game.Hub.Managers;

/// <summary>Gives the harbour the colour that the player chose in its shop.</summary>
public sealed class PolygonColorsManager : Component, IHubManager
{
    /// <summary>Its place among what is equipped.</summary>
    public const string EquipName = "color";

    public required Stage Stage { get; init; }

    /// <summary>The chosen one; else the first that is owned.</summary>
    public static LevelColors Current
    {
        get
        {
            // Reading can write: with nothing equipped, the first owned colour is entered as
            // equipped. An id already there is looked up without asking whether it is owned, and
            // one that matches no colour ends in light blue.
            var equipped = SavePolygonValues.SHOP_UPGRADES_EQUIPPED;
            var owned = UpgradeInfo.All.Where(u => u.Is == "colour" && PolygonUpgradeZone.IsBought(u.Id)).ToList();
            if (!equipped.ContainsKey(EquipName) && owned.Count > 0) equipped[EquipName] = owned[0].Id;
            if (UpgradeInfo.All.FirstOrDefault(u => u.Is == "colour" && u.Id == equipped.GetValueOrDefault(EquipName)) is { } chosen) return chosen.Colour;
            Log.Error("No zone selected");
            return LevelColors.LightBlue;
        }
    }

    public void Initialize(Polygon polygon) => UpdateColor();

    public static void Equip(UpgradeInfo colour)
    {
        SavePolygonValues.SHOP_UPGRADES_EQUIPPED[EquipName] = colour.Id;
        Scenes.Find<PolygonColorsManager>()?.UpdateColor();
    }

    public void UpdateColor()
    {
        Stage.SetColor(Current);
        GlobalShaderValues.InstanceOrNone?.SetGlowColor(Current);
        GameTheme.FollowStage(Current);
        PlatformPatterns.UpdateColor(Current);
    }
}
