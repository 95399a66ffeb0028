/*
 * Keeps one developer ghost and a ring of loser ghosts in step with the run, through one shared
 * GhostsRecordingData. Initialize must come before the game events, since their handlers read the
 * level data it stores; it fills the shared data, makes the developer ghost and starts the clocks.
 * From then on OnUpdate drives GhostsUpdateController, which records the player and moves the
 * figures, while losing, resuming, retrying and restarting change which ghosts exist and where in
 * their records they stand.
 */
using Brelvo.Game.Level;

namespace Brelvo.Game.Gameplay.Ghosts;

/// <summary>The ghosts of a level: the designers' best run through the whole of it, and the player's own lost attempts at the stage.</summary>
public sealed class GhostController : Component
{
    public Func<SceneObject>? GhostLoserPrefab { get; init; }
    public Func<SceneObject>? GhostDeveloperPrefab { get; init; }
    public bool EnableDeveloperGhostOnlyIfLevelCompleted { get; init; }

    readonly GhostsRecordingData _ghostsRecordingData = new();
    GhostsUpdateController? _ghostsUpdateController;
    LevelGameData _levelGameData = null!;

    protected override void OnEnable()
    {
        Listen(GameEventsManager.OnLose, CreateGhostLoser);
        Listen(GameEventsManager.OnResume, DismissLosers);
        Listen([GameEventsManager.OnTryAgain, GameEventsManager.OnLoadSavedStateFromCheckpoint], FollowClock);
        Listen(GameEventsManager.OnRestart, Restart);
        Listen(GameEventsManager.OnNextStageInitialized, () => _ghostsRecordingData.SetStage(_levelGameData.GetCompletedStages()));
    }

    public void Initialize(SceneObject playerTransform, SceneObject rotateTransform, LevelGameData levelGameData)
    {
        _levelGameData = levelGameData;
        _ghostsRecordingData.Initialize(playerTransform, rotateTransform, levelGameData);
        CreateGhostDeveloper();
        StartClocks();
    }

    /// <summary>
    /// Fresh clocks start with both timers at zero, so replacing the controller is also how a
    /// restart drops the leftover time.
    /// </summary>
    void StartClocks() => _ghostsUpdateController = new(_ghostsRecordingData, new(_ghostsRecordingData));

    void CreateGhostDeveloper()
    {
        var level = _levelGameData.GetLevelInformation();
        if (level.Mode == LevelMode.Endless || level.IsHub) return;
        if (EnableDeveloperGhostOnlyIfLevelCompleted && !LevelsHandler.IsCompletedLevel(level)) return;
        // An empty record is refused as well as a missing one, so a developer ghost made here has
        // a first sample to take its interval from.
        if (_levelGameData.GetDeepLevelInformation()?.BestResultDeveloperTimePosition is not { Count: > 0 } record) return;
        if (CreateGhost(GhostDeveloperPrefab, "developer") is not { } ghost) return;

        ghost.Initialize(record);
        (_ghostsRecordingData.GhostDeveloper, _ghostsRecordingData.BestDeveloperRecordedData) = (ghost, record);
        FollowClock();
    }

    /// <summary>Puts the designers' ghost where it was at the level's time, which another try and a checkpoint put back.</summary>
    void FollowClock()
    {
        _ghostsRecordingData.GhostDeveloper.OrNone()?.Reload(
            _ghostsRecordingData.CurrentStage,
            SampleAt(_ghostsRecordingData.BestDeveloperRecordedData, _levelGameData.GetLevelTimePassed()));
        // The ghost now stands exactly on a sample, so time left over from its former place must
        // not carry it further. On the first call, from Initialize, there is no controller yet and
        // the new one starts at zero anyway.
        _ghostsUpdateController?.SetDeveloperStartTimer(0);
    }

    static int SampleAt(List<GhostPlayer.GhostPlayerTimeState> record, float seconds)
    {
        int sample = 0;
        // Each whole interval is taken off the time until less than one is left: with intervals of
        // .1, .25 seconds gives sample 2 and the remaining .05 is dropped. The .001 keeps rounding
        // from costing a sample at an exact multiple. Past the end it returns the record's count,
        // at which Reload hides the ghost.
        for (; sample < record.Count && seconds >= record[sample].timeInterval - .001f; sample++) seconds -= record[sample].timeInterval;
        return sample;
    }

    GhostPlayer? CreateGhost(Func<SceneObject>? prefab, string kind)
    {
        if (prefab != null) return Scenes.Current.Add(prefab()).Get<GhostPlayer>();
        Log.Error($"Ghost {kind} prefab is not assigned!");
        return null;
    }

    /// <summary>The attempt that was just lost runs again, in place of the oldest one when there are enough.</summary>
    void CreateGhostLoser()
    {
        int most = SaveSettingsValues.LOSE_GHOSTS_COUNT;
        // With no ghosts wanted, the lost attempt's samples must still be cleared, or the next
        // attempt would be appended to them.
        if (most <= 0) { _ghostsRecordingData.ReloadLosers(); return; }
        var losers = _ghostsRecordingData.GhostLosers;
        GhostPlayer? ghost;
        if (losers.Count < most)
        {
            ghost = CreateGhost(GhostLoserPrefab, "loser");
            if (ghost == null) return;
            losers.Add(ghost);
        }
        else
        {
            ghost = losers[_ghostsRecordingData.CurrentGhostLooserForRewrite];
            // The index walks round the full list, so it points at the oldest again: with three
            // ghosts, 0, 1, 2, then 0.
            _ghostsRecordingData.CurrentGhostLooserForRewrite = (_ghostsRecordingData.CurrentGhostLooserForRewrite + 1) % losers.Count;
        }
        // The ghost copies the samples before ReloadLosers clears that same list; the other way
        // round it would get an empty record.
        ghost.Initialize(_ghostsRecordingData.CurrentLoseRecordingData);
        _ghostsRecordingData.ReloadLosers();
    }

    /// <summary>In the pause the player may have chosen fewer: the oldest go.</summary>
    void DismissLosers()
    {
        var losers = _ghostsRecordingData.GhostLosers;
        while (losers.Count > Math.Max(SaveSettingsValues.LOSE_GHOSTS_COUNT, 0))
        {
            int oldest = _ghostsRecordingData.CurrentGhostLooserForRewrite;
            losers[oldest].Object.Destroy();
            losers.RemoveAt(oldest);
            // Removal slides the next oldest into the same index, so it moves only when the last
            // entry went: with three ghosts, index 2 and a limit of 1, entry 2 goes, then entry 0.
            if (oldest == losers.Count) _ghostsRecordingData.CurrentGhostLooserForRewrite = 0;
        }
    }

    void Restart()
    {
        _ghostsRecordingData.Reset();
        // Reset keeps the developer ghost's sample and changes only its stage, so it is sent back
        // to sample 0 here.
        _ghostsRecordingData.GhostDeveloper.OrNone()?.Reload(0, 0);
        StartClocks();
    }

    protected override void OnUpdate()
    {
        if (Play.IsOn) _ghostsUpdateController?.Update();
    }
}
