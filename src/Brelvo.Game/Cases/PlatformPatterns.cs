using Brelvo.Game.World;

namespace Brelvo.Game.Cases;

/// <summary>The patterns that the player owns and wears. So far everybody wears the first two.</summary>
public class PlatformPatterns : MonoSingleton<PlatformPatterns>
{
    public PlatformSkinInformation EquipedSurfPlatformPattern { get; private set; } = new(PlatformType.Surf, StageMaterials.Ramp);
    public PlatformSkinInformation EquipedBhopPlatformPattern { get; private set; } = new(PlatformType.Bhop, StageMaterials.Pad);

    public PlatformSkinInformation? GetInfoByID(int id) => id switch { 0 => EquipedSurfPlatformPattern, 1 => EquipedBhopPlatformPattern, _ => null };

    public Task Initialize() => Task.CompletedTask;
}
