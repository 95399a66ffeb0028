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
        SetDefaultState();
    }

    void SetDefaultState()
    {
        ViewSurfPatterns.Material = PlatformPatterns.EquipedSurfPlatformPattern.GetCachedVariant(PlatformPatterns.EquippedLevelColor)!.CachedMaterial;
        ViewBhopPatterns.Material = PlatformPatterns.EquipedBhopPlatformPattern.GetCachedVariant(PlatformPatterns.EquippedLevelColor)!.CachedMaterial;
    }
}
