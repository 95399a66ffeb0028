using Brelvo.Game.World;

namespace Brelvo.Game.Cases;

/// <summary>The patterns that the player owns and wears. So far everybody wears the first two.</summary>
public class PlatformPatterns : MonoSingleton<PlatformPatterns>
{
    public PlatformSkinInformation EquipedSurfPlatformPattern { get; set; } = new(PlatformType.Surf, StageMaterials.Ramp);
    public PlatformSkinInformation EquipedBhopPlatformPattern { get; set; } = new(PlatformType.Bhop, StageMaterials.Pad);

    public PlatformSkinInformation? GetInfoByID(int id) => id switch { 0 => EquipedSurfPlatformPattern, 1 => EquipedBhopPlatformPattern, _ => null };

    /// <summary>What he wears on this kind of platform.</summary>
    public PlatformSkinInformation? Worn(PlatformType type) => type switch
    {
        PlatformType.None => null,
        PlatformType.Surf => EquipedSurfPlatformPattern,
        PlatformType.Bhop => EquipedBhopPlatformPattern,
        _ => throw new ArgumentOutOfRangeException(nameof(type)),
    };

    public Task Initialize() => Task.CompletedTask;
}
