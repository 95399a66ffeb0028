using Brelvo.Game.Cases;
using Brelvo.Game.Gameplay;
using Brelvo.Game.Gameplay.Ghosts;
using Brelvo.Game.Gameplay.HitBonuses;
using Brelvo.Game.World;

namespace Brelvo.Game.Level.Stages;

/// <summary>
/// One part of a level, from its spawn to its gates. It is stored as records: first the mode's objects are chosen while it
/// is hidden, then its pieces are built and it is shown. Both happen once.
/// </summary>
public partial class Stage : Component
{
    /// <summary>What a jump and a borrowed knife together may give to somebody who falls: metres up, and metres a second ahead.</summary>
    const float MostLift = 25, MostPush = 50;

    readonly List<TransitionEffects> _transitionEffects = [];
    readonly List<Platform> _platforms = [];
    IReadOnlyList<SceneObject> _solids = [];
    SceneObject? _spawnPoint, _cachedSpawnPoint;
    bool _isPreInitialized, _moneyCasesAdded, _forcePlatformsDefaultColors;

    // What a designer sets
    public required StageBuildingConfig StageBuildingConfig { get; init; }
    public LevelColors StageColor { get; set; }
    /// <summary>A loss here puts the level's time back to 0.</summary>
    public bool RefreshTimerWhenLose { get; init; }
    public bool PlayIntro { get; set; }
    /// <summary>Shows the way before the player starts.</summary>
    public StageIntro? StageIntro { get; set; }
    public bool DisableTransitionWhenInstantiate { get; init; }
    public bool SurvivesSceneLoads { get; init; }
    public List<SceneObject> NormalModeGameObjects { get; init; } = [];
    public List<SceneObject> HardModeGameObjects { get; init; } = [];
    public StageObjectsEndlessLevel? StageObjectsEndlessLevel { get; set; }
    public SceneObject? SpawnPoint { get => _spawnPoint; set => _spawnPoint = value; }

    // What stands in it and is counted by the run
    public IReadOnlyList<KeyBonus> KeyBonuses { get; private set; } = [];
    public IReadOnlyList<GhostEnemy> GhostEnemies { get; private set; } = [];

    public bool IsInitialized { get; private set; }
    /// <summary>Its gates end the level.</summary>
    public bool IsFinishStage { get; private set; }
    /// <summary>The colour that its gates show.</summary>
    public LevelColors NextLevelColor { get; private set; }

    /// <summary>Takes it out of play. An intro that still runs ends with it, or the game would wait for it for ever.</summary>
    public void Leave()
    {
        if (StageIntro is { IsPlaying: true }) StageIntro.CompleteIntro();
        Object.SetActive(false);
    }

    public SceneObject? GetSpawnPoint() => _spawnPoint;
    /// <summary>Another try begins somewhere on the way.</summary>
    public bool HasCustomSpawnPoint => _cachedSpawnPoint != null && _spawnPoint != _cachedSpawnPoint;

    public void SetCustomSpawnPoint(SceneObject point)
    {
        _cachedSpawnPoint ??= _spawnPoint;
        _spawnPoint = point;
    }

    public void SetDefaultSpawnPoint() => _spawnPoint = _cachedSpawnPoint ??= _spawnPoint;

    /// <summary>How far on this place lies: 0 at the start, 1 at the nearest gate, whatever bends the way takes.</summary>
    public float PartDone(Vector3 place)
    {
        float behind = Vector3.Distance(place, (_cachedSpawnPoint ?? _spawnPoint)?.Position ?? place), ahead = float.MaxValue;
        foreach (var gate in _transitionEffects)
            if (gate is { IsDestroyed: false, Object.IsActive: true })
                ahead = MathF.Min(ahead, Vector3.Distance(place, gate.Object.Position));
        return behind / (behind + ahead);
    }

    /// <summary>Whether somebody who falls here could still reach a surface or a gate, however well he steers.</summary>
    /// <param name="speed">Along the ground, in metres per second.</param>
    public bool CanCatch(Vector3 place, float speed, float gravity)
    {
        if (_transitionEffects.Count == 0) return true; // the harbour has a net of its own
        foreach (var solid in _solids)
        {
            if (solid.IsDestroyed) continue;
            var pose = solid.World;
            var half = new Vector3(Reach(pose.M11, pose.M21, pose.M31), Reach(pose.M12, pose.M22, pose.M32), Reach(pose.M13, pose.M23, pose.M33));
            var away = Vector3.Max(Vector3.Abs(place - pose.Translation) - half, default) with { Y = 0 };
            float seconds = away.Length() / (speed + MostPush), sinks = gravity * seconds * seconds / 2;
            if (place.Y + MostLift - sinks > pose.Translation.Y - half.Y) return true;
        }
        return false;

        static float Reach(float x, float y, float z) => (MathF.Abs(x) + MathF.Abs(y) + MathF.Abs(z)) / 2;
    }

    /// <summary>Hides the stage and chooses the objects of the mode.</summary>
    public void PreInitialize(LevelMode mode)
    {
        if (_isPreInitialized) return;
        _cachedSpawnPoint = _spawnPoint;
        Object.SetActive(false);
        StageObjectsEndlessLevel ??= Get<StageObjectsEndlessLevel>();
        NormalModeGameObjects.SetActive(mode == LevelMode.Simple);
        HardModeGameObjects.SetActive(mode == LevelMode.Hard);
        if (mode != LevelMode.Endless) StageObjectsEndlessLevel?.DisableAllStageVariants();
        else if (StageObjectsEndlessLevel == null) throw new InvalidOperationException("_stageObjectsEndlessLevel in Stage is NULL!");
        else StageObjectsEndlessLevel.ActivateRandomStageVariantByDifficult();
        KeyBonuses = [.. Chosen<KeyBonus>(Object)];
        GhostEnemies = [.. Chosen<GhostEnemy>(Object)];
        _isPreInitialized = true;
    }

    /// <summary>What stands in the chosen mode, although the stage is hidden.</summary>
    static IEnumerable<T> Chosen<T>(SceneObject part) where T : Component =>
        part.Components.OfType<T>().Concat(part.Children.Where(c => c.ActiveSelf).SelectMany(Chosen<T>));

    /// <summary>What its gates show: the next stage's colour, or on the last stage its own.</summary>
    public void ChangeTransitionsColors(LevelColors color, bool isFinish)
    {
        (NextLevelColor, IsFinishStage) = (color, isFinish);
        if (IsInitialized) InitializeTransitionEffects();
    }

    /// <summary>Gives every platform, now and later, the colour of a zone.</summary>
    public void SetColor(LevelColors zone)
    {
        StageColor = zone;
        _forcePlatformsDefaultColors = true;
        foreach (var platform in _platforms)
        {
            if (platform.IsDestroyed) continue;
            platform.SetColor(zone);
            platform.UpdateMaterial(platform.SkinInformation ?? PlatformPatterns.Worn(platform.PlatformType)); // what had no colour wears nothing yet
        }
    }

    // The next stage of an endless run is built while this one is played, and keeps its colour to itself until then.
    protected override void OnEnable() { if (_isPreInitialized) ShowGlow(); }

    void ShowGlow()
    {
        if (GlobalShaderValues.HasInstance) GlobalShaderValues.Instance!.SetGlowColor(StageColor);
    }
}
