/*
 * Builds a stage from its records and shows it. Initialize first lets PreInitialize hide the stage
 * and choose the mode's objects, then creates gates, money cases, platforms, obstacles and walls
 * under their recorded parents, and only then switches the stage on and raises the events. The
 * builders match a record to a template by ID and skip it when its parent no longer exists. They
 * fill _platforms, _transitionEffects and _solids, which the rest of the class uses for colours,
 * progress and falls.
 */
using Brelvo.Game.Cases;
using Brelvo.Game.Gameplay.MoneyCases;
using Brelvo.Game.Gameplay.Platforms;
using Brelvo.Game.Level.Stages.Records;
using Brelvo.Game.Player;

namespace Brelvo.Game.Level.Stages;

/// <summary>How a stage rebuilds its pieces from their records.</summary>
public partial class Stage
{
    /// <summary>Builds the stage and shows it, with its money cases, and with its intro when the player is to play it.</summary>
    public void Initialize(LevelMode mode, bool initMoneyCases, bool gameplayActivateStage)
    {
        // A built stage is never built again; a later call can only add money cases that were left
        // out the first time.
        if (IsInitialized)
        {
            if (!initMoneyCases || _moneyCasesAdded) return;
            EnableMoneyCases(mode); // somebody was watched here before
            GameEventsManager.InitializeStageMoneyCases();
            return;
        }
        PreInitialize(mode);
        if (!gameplayActivateStage) PlayIntro = false;

        foreach (var gate in TransitionEffectsCache) InstantiateTransition(gate);
        if (initMoneyCases) EnableMoneyCases(mode);
        // Stops before more is built: IsInitialized stays false and neither StageInstantiate event
        // is raised.
        if (IsDestroyed) return;
        InstantiatePlatforms();
        Instantiate(StageBuildingConfig.ObstaclePrefabs, CachedObstacles, "Obstacle");
        Instantiate(StageBuildingConfig.WallPrefabs, CachedWalls, "Wall");
        if (initMoneyCases) GameEventsManager.InitializeStageMoneyCases();
        InitializeTransitionEffects();
        // Gathered once all pieces exist, for CanCatch. Obstacles are left out because landing on
        // one saves nobody.
        _solids = [.. Object.All<StageBuildObject>().Where(p => p is not ObstacleBuild).Select(p => p.Object), .. _transitionEffects.Select(g => g.Object)];

        Object.SetActive(true);
        ShowGlow();
        // Set before the events, so that a handler calling ChangeTransitionsColors recolours the
        // gates at once.
        IsInitialized = true;
        if (!Play.IsWatching) GameEventsManager.StageInstantiate(); // who only watches doesn't go there
        GameEventsManager.StageInstantiate(this);
        if (PlayIntro) StageIntro?.PlayIntro(); else StageIntro?.CompleteIntro();
        if (SurvivesSceneLoads) Object.KeepAcrossScenes();
    }

    /// <summary>Builds the money cases of the mode, once.</summary>
    public void EnableMoneyCases(LevelMode mode)
    {
        // The first call decides the mode. The flag is set even if no case fitted, so a later call
        // with another mode adds nothing.
        if (_moneyCasesAdded) return;
        foreach (var record in CachedMoneyCases) InstantiateMoneyCase(record, mode);
        _moneyCasesAdded = true;
    }

    MoneyCase? InstantiateMoneyCase(CachedMoneyCase record, LevelMode mode)
    {
        if (record.Parent.OrNone() is not { } parent || !MoneyCase.CaseModeIsTrue(record.CaseMode, mode)) return null;
        var found = StageBuildingConfig.MoneyCasePrefab!.Instantiate(parent);
        (found.Object.LocalPosition, found.Object.LocalRotation) = (record.CachedPosition, record.CachedRotation);
        found.Initialize(record, mode);
        found.Object.Name = $"Money case {record.CaseType}";
        return found;
    }

    void InstantiatePlatforms()
    {
        foreach (var template in StageBuildingConfig.PlatformPrefabs)
        {
            // One missing template ends the whole loop, so the kinds listed after it aren't built
            // either.
            if (IsMissing(template, "Platform")) return;
            // The tag picks the list and the ID then picks the records in it: a mega pad's
            // template reads only CachedMegaJumpPlatforms, a ramp's reads CachedPlatforms.
            IEnumerable<CachedGameObject> records = template!.Tag switch
            {
                PlayerTrigger.BhopPlatformMegaJump => CachedMegaJumpPlatforms,
                PlayerTrigger.BhopAccelerationJumpPlatform => CachedAccelerationJumpPlatforms,
                _ => CachedPlatforms,
            };
            foreach (var record in records)
            {
                if (record.Values.ID != template.Sample.Id || InstantiateGameObject(template, record.Values) is not { } platform) continue;
                if (platform is CustomForceValuePlatform pad && record is CachedCustomForceValuePlatform force) pad.Initialize(StageColor, force);
                // A zone's colour set by SetColor beats the recorded one. This has to precede
                // UpdateMaterial, which refuses a piece without a colour.
                platform.SetColor(_forcePlatformsDefaultColors ? StageColor : record.Values.LevelColor);
                _platforms.Add(platform);
                platform.UpdateMaterial(PlatformPatterns.Worn(platform.PlatformType));
            }
        }
    }

    /// <summary>Builds obstacles or walls, each with the pieces below it.</summary>
    void Instantiate<T>(IReadOnlyList<PieceTemplate<T>?> templates, List<CachedGameObject> records, string kind) where T : StageBuildObject
    {
        foreach (var template in templates)
        {
            if (IsMissing(template, kind)) return;
            foreach (var record in records)
            {
                if (record.Values.ID != template!.Sample.Id || InstantiateGameObject(template, record.Values) is not { } piece) continue;
                foreach (var child in record.ChildrenGameObjects)
                {
                    // The recorded parent was destroyed in baking. Without the new one the child
                    // would be skipped.
                    child.Values.Parent = piece.Object;
                    // A child can be of another kind than its piece. A kind without a template
                    // takes the shape of the piece above it, but still gets its own recorded ID
                    // and material.
                    InstantiateGameObject(templates.FirstOrDefault(t => t?.Sample.Id == child.Values.ID) ?? template, child.Values);
                }
            }
        }
    }

    static T? InstantiateGameObject<T>(PieceTemplate<T> template, CachedGameObjectValues record) where T : StageBuildObject
    {
        if (record.Parent.OrNone() is not { } parent) return null;
        var piece = template.Instantiate(parent);
        piece.Initialize(record);
        return piece;
    }

    bool IsMissing(object? template, string kind)
    {
        if (template == null) Log.Error($"{kind} prefab is NULL! in Level Building prefabs ({Object})");
        return template == null;
    }

    void InstantiateTransition(CachedTransition record)
    {
        if (record.CachedParent.OrNone() is not { } parent) return;
        var gate = StageBuildingConfig.TransitionPrefab!.Instantiate(parent);
        (gate.Object.LocalPosition, gate.Object.LocalRotation, gate.Object.LocalScale) = (record.CachedPosition, record.CachedRotation, record.CachedScale);
        gate.Object.Name = $"Transition {record.CachedColor}";
        _transitionEffects.Add(gate);
        // A gate switched off stays in _transitionEffects: it is still coloured, but PartDone
        // passes over it while it is inactive.
        if (DisableTransitionWhenInstantiate) gate.Object.SetActive(false);
    }

    void InitializeTransitionEffects()
    {
        // Runs after building and again from ChangeTransitionsColors, so the colour may be set
        // before or after the gates exist.
        foreach (var gate in _transitionEffects)
            if (!gate.IsDestroyed) gate.ChangeNextLevelColor(NextLevelColor, IsFinishStage);
    }
}
