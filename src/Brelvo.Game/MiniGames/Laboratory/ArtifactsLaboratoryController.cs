/*
 * Raises an artifact by one level in exchange for the items on the laboratory's table and a number
 * of cases. All three checks come before the first write, so a refusal leaves level, items and
 * cases as they were.
 */
using Brelvo.Game.Cases;

namespace Brelvo.Game.MiniGames.Laboratory;

/// <summary>Makes artifacts: the first time one is found, the second time it works.</summary>
public static class ArtifactsLaboratoryController
{
    public static readonly GameEvent OnUpgrade = new();

    public static bool Upgrade(ArtifactInformation artifact, LaboratoryRecipes recipes)
    {
        var (level, cases) = (artifact.GetLevel(), artifact.CaseCost.ID);
        if (level >= ArtifactInformation.Crafted) return LaboratoryController.Refuse("level error!");
        if (!recipes.IsFull) return LaboratoryController.Refuse("upgrade failed!");
        if (CaseInventory.CountCasesInInventoryByID(cases) < artifact.CaseCountUpgradeCost) return LaboratoryController.Refuse("not enough!");
        // Uses the level read at the start, and is written before the items go, so a recipe
        // rebuilt meanwhile is that of the new level.
        SaveLaboratoryValues.ARTIFACTS_LEVEL[artifact.ID] = level + 1;
        recipes.TakeItems();
        CaseInventory.RemoveMultipleCase(cases, artifact.CaseCountUpgradeCost); // saves, so it comes last
        OnUpgrade.Raise();
        return true;
    }
}
