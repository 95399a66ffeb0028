using Brelvo.Game.Level;

namespace Brelvo.Game.Gameplay.Ghosts;

/// <summary>What the ghosts of one run share: the records, the figures, and the stage that the player is in.</summary>
public sealed class GhostsRecordingData
{
    /// <summary>Seconds between two samples of the player's attempts.</summary>
    public float LoserGhostsUpdateInterval { get; init; } = .1f;
    /// <summary>A lost attempt runs again from so far into it, and so a little ahead of the player.</summary>
    public float StartLoserGhostTimePosition { get; init; } = 1.2f;

    /// <summary>The player, and what turns with his look.</summary>
    public SceneObject? PlayerTransform { get; private set; }
    public SceneObject? RotateTransform { get; private set; }

    public int CurrentStage { get; private set; }

    /// <summary>The attempt that the player is in now.</summary>
    public List<GhostPlayer.GhostPlayerTimeState> CurrentLoseRecordingData { get; } = [];
    public List<GhostPlayer.GhostPlayerTimeState> BestDeveloperRecordedData { get; set; } = [];

    public GhostPlayer? GhostDeveloper { get; set; }
    /// <summary>Lost attempts, the first of them made first.</summary>
    public List<GhostPlayer> GhostLosers { get; } = [];
    /// <summary>The one that makes room when there are enough.</summary>
    public int CurrentGhostLooserForRewrite { get; set; }

    public int StartLoserSample => (int)(StartLoserGhostTimePosition / LoserGhostsUpdateInterval + .001f);

    public void Initialize(SceneObject playerTransform, SceneObject rotateTransform, int currentStageIndex)
    {
        (PlayerTransform, RotateTransform, CurrentStage) = (playerTransform, rotateTransform, currentStageIndex);
        GhostLosers.Clear();
        CurrentLoseRecordingData.Clear();
    }

    public void Initialize(SceneObject playerTransform, SceneObject rotateTransform, LevelGameData levelGameData) =>
        Initialize(playerTransform, rotateTransform, levelGameData.GetCompletedStages());

    /// <summary>The player is in another stage: the designers' ghost keeps its place in time, lost attempts stay behind.</summary>
    public void SetStage(int stage)
    {
        CurrentStage = stage;
        ReloadLosers();
        if (GhostDeveloper.OrNone() is { } developer) developer.Reload(stage, developer.Counter);
    }

    public void IncrementStage() => SetStage(CurrentStage + 1);
    public void Reset() => SetStage(0);

    /// <summary>A new attempt begins, and the lost ones run beside it from their start.</summary>
    public void ReloadLosers()
    {
        CurrentLoseRecordingData.Clear();
        foreach (var loser in GhostLosers) loser.OrNone()?.Reload(CurrentStage, StartLoserSample);
    }
}
