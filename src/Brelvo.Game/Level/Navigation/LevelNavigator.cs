/*
 * Turns game events into moves between stages, the end of the level or a return to the spawn
 * point. Initialize comes first, as it sets the player and the data that the handlers use. A gate
 * leads through NextStage and CountPassage to TransitNextStage, whose routine waits for the next
 * stage to load, switches GameData to it and places the player. Subclasses change the course by
 * overriding CreateLevel and NextStage.
 */
using System.Collections;
using Brelvo.Game.Player;

namespace Brelvo.Game.Level.Navigation;

/// <summary>Leads the player through the stages of a level, and back to where he started when he fails.</summary>
public abstract class LevelNavigator : Component
{
    protected LevelGameData GameData { get; private set; } = null!;
    protected int MinStageQueueForUnloadLength { get; private set; }

    IPlayer _player = null!;
    Routine? _transit;
    /// <summary>
    /// The stage asked for by index until Transit has handed it to GameData; -1 when none was.
    /// </summary>
    int _customStageIndex = -1;
    bool _eventsSubscribed, _hasLost;

    /// <summary>Begins the level, also anew.</summary>
    public void Initialize(IPlayer player, LevelGameData gameData, int minStageQueueForUnloadLength)
    {
        (_player, GameData, MinStageQueueForUnloadLength) = (player, gameData, minStageQueueForUnloadLength);
        // Beginning anew must not subscribe again, or one gate would be counted twice.
        if (!_eventsSubscribed) Subscribe();
        _eventsSubscribed = true;
        CreateLevel();
    }

    void Subscribe()
    {
        Listen(GameEventsManager.OnTransition, NextStage, Turn.Navigator);
        Listen(GameEventsManager.OnTransitionToStageByIndex, TeleportToStage, Turn.Navigator);
        Listen(GameEventsManager.OnLose, LoseRefresh);
        Listen(GameEventsManager.OnTryAgain, () => { if (_hasLost) TeleportPlayerToSpawn(); });
        Listen(GameEventsManager.OnBeforeRestart, SetDefaultSpawnPoint);
        Listen(GameEventsManager.OnRestart, TeleportPlayerToSpawn);
        Listen(GameEventsManager.OnStageInstantiated, TeleportPlayerToSpawn);
        Listen(GameEventsManager.OnLevelComplete, SetCompletedLevel);
        Listen(GameEventsManager.OnCollectTeleportToSpawn, TeleportPlayerToSpawn);
        Listen(GameEventsManager.OnCollectTeleportToCustomPoint, TeleportPlayerToCustomPoint);
    }

    protected virtual void CreateLevel() => TransitNextStage();

    /// <summary>The player went through a gate.</summary>
    protected virtual void NextStage()
    {
        if (!CountPassage()) return;
        if (GameData.IsLevelEnd) GameEventsManager.LevelComplete();
        else TransitNextStage();
    }

    /// <summary>
    /// False once the level is completed: a late gate then adds no record and no count, and callers
    /// must not move on.
    /// </summary>
    protected bool CountPassage()
    {
        if (GameData.IsLevelCompleted) return false;
        GameData.CheckFastestStage();
        SaveManager.STAGES_COMPLETED++;
        return true;
    }

    // The time so far was spent in another stage: it is no record of the one that counts as passed.
    void TeleportToStage(int index)
    {
        _customStageIndex = index;
        // For index 4 the count becomes 3, as if the player stood just before that stage.
        GameData.SetCompletedStagesCount(index - 1);
        GameData.RefreshStageTimePassed();
        NextStage();
    }

    /// <summary>A passage that still waits gives way to this one.</summary>
    protected void TransitNextStage()
    {
        // Two waiting routines would each switch GameData a stage further.
        _transit?.Stop();
        if (!GameData.NextStageIsLoaded) GameData.CountPassageAhead();
        _transit = Run(Transit());
    }

    IEnumerator Transit()
    {
        while (!GameData.NextStageIsLoaded) yield return Wait.EndOfFrame;
        // Told before the switch, because Tell reads level, count and time from GameData at that
        // moment and they must be those of the stage that ends.
        Tell(GameEventsManager.OnStageEnd);
        Sounds.Play("Transition");
        GameData.NextStage(MinStageQueueForUnloadLength, _customStageIndex);
        TeleportPlayerToSpawn();
        _customStageIndex = -1;
    }

    void LoseRefresh()
    {
        if (GameData.IsLevelCompleted) return;
        Tell(GameEventsManager.OnLevelLoseSendInfo);
        // Lets the next OnTryAgain teleport the player; any return to the spawn point clears it.
        _hasLost = true;
    }

    void Tell(GameEvent<LevelMode, string, int, float> happening) =>
        happening.Raise(GameData.GetLevelMode(), GameData.GetLevelInformation().LevelName, GameData.GetCompletedStages(), GameData.GetStageTimePassed());

    void SetCompletedLevel()
    {
        GameData.SetCompleteLevel();
        TeleportPlayerToSpawn();
    }

    void SetDefaultSpawnPoint() => GameData.GetCurrentStage()?.SetDefaultSpawnPoint();

    void TeleportPlayerToSpawn()
    {
        _hasLost = false;
        if (GameData.GetCurrentStage()?.GetSpawnPoint() is { } spawn) TeleportPlayerToCustomPoint(spawn);
    }

    // Points are set looking across the way.
    void TeleportPlayerToCustomPoint(SceneObject point)
    {
        // Does nothing while no stage stands. The quarter turn is applied about the point's own
        // upward axis.
        if (GameData.GetCurrentStage() != null)
            _player.TeleportToSpawn(point.Position, point.Rotation * Quaternion.CreateFromAxisAngle(Vector3.UnitY, MathF.PI / 2));
    }

    /// <summary>
    /// GameData is still null if this is destroyed before Initialize.
    /// </summary>
    protected override void OnDestroy() => GameData?.UnloadLevel();
}

/// <summary>Simple levels are played from the first stage to the last.</summary>
public sealed class DefaultLevelNavigator : LevelNavigator;

/// <summary>So are hard ones.</summary>
public sealed class HardLevelNavigator : LevelNavigator;
