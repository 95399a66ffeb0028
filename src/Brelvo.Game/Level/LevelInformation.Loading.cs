using Brelvo.Engine.Drawing;
using Brelvo.Game.Gameplay;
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

    /// <summary>A sky of the level's own; nothing where the stages bring theirs.</summary>
    public Task<Material?> LoadSkybox() => Task.FromResult<Material?>(null);
}
