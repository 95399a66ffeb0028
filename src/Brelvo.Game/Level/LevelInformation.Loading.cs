using Brelvo.Engine.Drawing;
using Brelvo.Game.Gameplay;
using Brelvo.Game.Player;

namespace Brelvo.Game.Level;

/// <summary>What a level's entry loads on request, once.</summary>
public partial class LevelInformation
{
    Task<DeepLevelInformation>? _deepLevelInformation;

    /// <summary>Two requests share one load; a failed one is tried anew.</summary>
    public virtual Task<DeepLevelInformation> LoadDeepLevelInformation()
    {
        if (_deepLevelInformation is null or { IsFaulted: true })
            _deepLevelInformation = Task.Run(() => new DeepLevelInformation(LevelPlayerSettings.Read(LevelBase), GhostRecord.Read(LevelName)));
        return _deepLevelInformation;
    }

    /// <summary>A sky of the level's own; nothing where the stages bring theirs.</summary>
    public Task<Material?> LoadSkybox() => Task.FromResult<Material?>(null);
}
