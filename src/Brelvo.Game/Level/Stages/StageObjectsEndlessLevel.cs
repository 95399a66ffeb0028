namespace Brelvo.Game.Level.Stages;

/// <summary>The variants of a stage in endless runs: each a set of objects for one band of difficulty.</summary>
public class StageObjectsEndlessLevel : Component
{
    public readonly record struct StageVariants(EndlessLevelGrowthInComplexity StageGrowthInComplexity, IReadOnlyList<SceneObject> StageObjects);

    public IReadOnlyList<StageVariants> Variants { get; set; } = [];

    IEnumerable<SceneObject> AllObjects => Variants.SelectMany(v => v.StageObjects);

    /// <summary>Shows one variant of the band that the run has reached, or any when the band has none, and deletes the others.</summary>
    public void ActivateRandomStageVariantByDifficult()
    {
        if (Variants.Count == 0) return;
        DisableAllStageVariants();
        var band = EndlessLevelController.GetCurrentGrowthInComplexity;
        StageVariants[] candidates = [.. Variants.Where(v => v.StageGrowthInComplexity == band)];
        ActivateStageObjects(Chance.Pick(candidates.Length > 0 ? candidates : Variants).StageObjects);
        DestroyInactiveStageVariants();
    }

    public void DisableAllStageVariants() => AllObjects.SetActive(false);
    public static void ActivateStageObjects(IEnumerable<SceneObject> objects) => objects.SetActive(true);

    /// <summary>An object of two variants stays when either is shown.</summary>
    public void DestroyInactiveStageVariants()
    {
        foreach (var part in AllObjects.ToArray()) if (!part.ActiveSelf) part.Destroy();
    }
}

static class ObjectSets
{
    /// <summary>Switches all that still exist.</summary>
    public static void SetActive(this IEnumerable<SceneObject> objects, bool active)
    {
        foreach (var part in objects) part.OrNone()?.SetActive(active);
    }
}
