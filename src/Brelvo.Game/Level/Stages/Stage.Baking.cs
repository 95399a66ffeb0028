/*
 * Turns the live pieces below a stage into records and destroys them. Bake runs one pass per type,
 * and DestroyAndCache does the work of each. The lists it fills are what Initialize later builds
 * from, so baking has to come first.
 */
using Brelvo.Game.Gameplay.MoneyCases;
using Brelvo.Game.Gameplay.Platforms;
using Brelvo.Game.Level.Stages.Records;

namespace Brelvo.Game.Level.Stages;

/// <summary>How the pieces that a stage was designed with become its records. The game itself never does this.</summary>
public partial class Stage
{
    public List<CachedGameObject> CachedPlatforms { get; private set; } = [];
    public List<CachedCustomForceValuePlatform> CachedMegaJumpPlatforms { get; private set; } = [];
    public List<CachedCustomForceValuePlatform> CachedAccelerationJumpPlatforms { get; private set; } = [];
    public List<CachedGameObject> CachedObstacles { get; private set; } = [];
    public List<CachedGameObject> CachedWalls { get; private set; } = [];
    public List<CachedMoneyCase> CachedMoneyCases { get; private set; } = [];
    public List<CachedTransition> TransitionEffectsCache { get; private set; } = [];

    /// <summary>Takes a record of every piece below the stage, whatever its mode, and deletes the piece.</summary>
    public void Bake()
    {
        // Both pad types are platforms too, so they go before the Platform pass. Taken there, they
        // would become plain records and lose their force.
        CachedMegaJumpPlatforms = DestroyAndCache<BhopMegaJumpPlatform, CachedCustomForceValuePlatform>((pad, parent) => new(pad, parent));
        CachedAccelerationJumpPlatforms = DestroyAndCache<BhopAccelerationJumpPlatform, CachedCustomForceValuePlatform>((pad, parent) => new(pad, parent));
        CachedPlatforms = DestroyAndCache<Platform, CachedGameObject>((platform, parent) => new(platform, parent));
        CachedObstacles = DestroyAndCache<ObstacleBuild, CachedGameObject>((obstacle, parent) => new(obstacle, parent));
        CachedWalls = DestroyAndCache<StageWallBuild, CachedGameObject>((wall, parent) => new(wall, parent));
        CachedMoneyCases = DestroyAndCache<MoneyCase, CachedMoneyCase>((found, parent) => new(found, parent));
        TransitionEffectsCache = DestroyAndCache<TransitionEffects, CachedTransition>((gate, parent) => new(gate, parent));
    }

    /// <summary>
    /// Returns a new list that replaces the old one, so a second Bake with no pieces left would
    /// empty the records.
    /// </summary>
    List<TRecord> DestroyAndCache<T, TRecord>(Func<T, SceneObject, TRecord> record) where T : Component
    {
        var records = new List<TRecord>();
        // The array is a snapshot, as the loop destroys what it walks over.
        foreach (var piece in Object.All<T>().ToArray())
        {
            // A piece that hung below an earlier one is already gone, and is kept in that one's
            // child records.
            if (piece.IsDestroyed) continue;
            (piece as StageBuildObject)?.CacheChildren();
            // Between two steps that can't move: the record copies ChildrenCached, filled just
            // before, and reads the pose and parent of a piece that must still exist.
            records.Add(record(piece, piece.Object.Parent!));
            piece.Object.DestroyNow();
        }
        return records;
    }
}
