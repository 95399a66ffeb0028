using Brelvo.Game.Gameplay.Ghosts;
using Brelvo.Game.Player;

namespace Brelvo.Game.Level;

/// <summary>What a level's entry loads on request, once.</summary>
public partial class LevelInformation
{
    DeepLevelInformation? _loadedDeepLevelInformation;

    public virtual async Task<DeepLevelInformation> LoadDeepLevelInformation()
    {
        if (_loadedDeepLevelInformation != null) return _loadedDeepLevelInformation;
        await MainThread.NextFrame();
        return _loadedDeepLevelInformation ??= new(LevelPlayerSettings.Read(LevelBase), GhostRecord.Read(LevelName));
    }

    /// <summary>The level's picture, taken when it is first asked for.</summary>
    public virtual async Task<Texture?> LoadIcon()
    {
        if (StageReferences.Count > 0) return await LevelPicture.Of(this);
        Log.Error($"Sprite Icon Reference is NULL! {LevelName}");
        return null;
    }

    /// <summary>A sky of the level's own; nothing where the stages bring theirs.</summary>
    public async Task<Material?> LoadSkybox() => CustomSkyboxMaterialReference is { } address ? await SharedAssets.Load<Material>(address) : null;
}
