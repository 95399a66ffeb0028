/*
 * Keeps two display pieces, one ramp and one pad, in step with the worn patterns. Both events and
 * the enabling lead to the same refresh, which reads everything anew from PlatformPatterns.
 */
using Brelvo.Game.World;

namespace Brelvo.Game.Cases;

/// <summary>Pieces that nobody rides show what the player's platforms wear, in the harbour's colour.</summary>
public sealed class ViewPatternWorld : Component
{
    public required MeshRenderer ViewSurfPatterns { get; init; }
    public required MeshRenderer ViewBhopPatterns { get; init; }

    protected override void OnEnable()
    {
        Listen(PlatformPatterns.OnEquipItem, SetDefaultState);
        Listen(PlatformPatterns.OnUpdateColor, SetDefaultState);
        // The events tell only of later changes, so the present state is fetched once here.
        SetDefaultState();
    }

    void SetDefaultState() =>
        Show(PlatformPatterns.EquippedLevelColor, PlatformPatterns.EquipedSurfPlatformPattern, PlatformPatterns.EquipedBhopPlatformPattern);

    /// <summary>
    /// Also shows patterns that are not worn; the next of the two events puts the worn ones back.
    /// The colour must not be None.
    /// </summary>
    public void Show(LevelColors color, PlatformSkinInformation surf, PlatformSkinInformation bhop)
    {
        ViewSurfPatterns.Material = surf.GetCachedVariant(color)!.CachedMaterial;
        ViewBhopPatterns.Material = bhop.GetCachedVariant(color)!.CachedMaterial;
    }
}
