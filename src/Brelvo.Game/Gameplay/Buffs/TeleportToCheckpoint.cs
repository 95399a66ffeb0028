using Brelvo.Game.Gameplay.Tricks;
using Brelvo.Game.Gameplay.Weapons;
using Brelvo.Game.Level;
using Brelvo.Game.Player;

namespace Brelvo.Game.Gameplay.Buffs;

/// <summary>
/// The laboratory's checkpoints: one can be set anywhere in a stage, and the player goes back to it as often as he likes, each
/// time for some seconds on the clock. What can change on a stage goes back by itself.
/// </summary>
public sealed class TeleportToCheckpoint : Component
{
    /// <param name="Struck">Of the watchmen who all have to be.</param>
    sealed record Checkpoint(
        Vector3 Position, Quaternion Look, PlayerMovementValues Movement,
        int CompletedStages, float StageTime, float LevelTime, int Struck, SceneObject Marker);

    readonly BrelvoInputActions _input = new();
    Checkpoint? _checkpoint;
    float _delay;
    bool _isOwned;

    /// <summary>The player's eyes.</summary>
    public required SceneObject CameraTransform { get; init; }
    public required PlayerBonusWeaponsInventory BonusWeaponsInventory { get; init; }
    public required TricksController TricksController { get; init; }
    /// <summary>Seconds until another one can be set.</summary>
    public float CheckpointCreateDelay { get; init; } = 1;
    /// <summary>Seconds that each return costs.</summary>
    public float AddTimerForUseCheckpoints { get; init; } = 30;

    public bool IsActiveCheckpoint => _checkpoint != null;
    public bool CanCreateCheckpoint =>
        _isOwned && Play.IsOn && _delay >= CheckpointCreateDelay && GameProcess.Instance!.NoEnergyLevel < TemporaryMegaBuff.TooMuchEnergy;

    static IPlayerController Player => LevelController.Instance!.GetPlayerController();
    static int Struck(LevelGameData run) => run.GetLevelInformation().LevelPassWay == LevelInformation.PassWay.KillEnemies ? run.GetKilledEnemies() : 0;

    /// <summary>Once a level.</summary>
    public void Initialize()
    {
        _isOwned = GameplayBuffsController.Has(MegaBuffType.Checkpoints);
        if (!_isOwned) return;
        Listen(GameEventsManager.OnCreatedCheckpoint, SpawnCheckpoint);
        Listen(GameEventsManager.OnRemovedCheckpoint, RemoveCheckpoint);
        Listen(GameEventsManager.OnBeforeNextStageInitialized, RemoveCheckpoint);
        Listen(GameEventsManager.OnTryAgain, ResetDelay);
        Listen(GameEventsManager.OnRestart, Restart);
        Listen(GameEventsManager.OnEnergyBarrier, ResetDelay);
        Listen(GameEventsManager.OnTeleportToCheckpoint, Teleport);
        _input.Player.Checkpoint.Enable(Life);
        _input.Player.TeleportToCheckpoint.Enable(Life);
        Listen(_input.Player.Checkpoint.Performed, CreateCheckpoint);
        Listen(_input.Player.TeleportToCheckpoint.Performed, () => { if (CanTeleport) GameEventsManager.TeleportToCheckpoint(); });
        ResetDelay();
    }

    /// <summary>While he plays, and from the window after a loss.</summary>
    bool CanTeleport => IsActiveCheckpoint && (Play.IsOn || GameProcess.Instance!.IsLoseWindowShow && Play.CanGoOn);

    public void CreateCheckpoint() { if (CanCreateCheckpoint) GameEventsManager.CreateCheckpoint(); }

    void SpawnCheckpoint()
    {
        if (!CanCreateCheckpoint) return;
        RemoveCheckpoint();
        var (run, place) = (Play.Run!, Player.GetTransform().Position);
        _checkpoint = new(
            place, CameraTransform.Rotation, Player.GetPlayerMovementValues(), run.GetCompletedStages(),
            run.GetStageTimePassed(), run.GetLevelTimePassed(), Struck(run), Scenes.Current.Add(CheckpointMarker.Build()));
        _checkpoint.Marker.LocalPosition = place;
        BonusWeaponsInventory.SaveToCheckpoint();
        TricksController.SaveToCheckpoint();
        ResetDelay();
        Sounds.Play("Blaster ice");
    }

    void Teleport()
    {
        if (_checkpoint is not { } saved || !Play.CanGoOn) return;
        GameEventsManager.Resume();
        Player.TeleportToPoint(saved.Position, saved.Look);
        GameEventsManager.JumpDisabled();
        Player.SetPlayerMovementValues(saved.Movement, recoveryJump: false);
        saved.Movement.UpdateJumpProgress(forceUiUpdate: true);
        var run = Play.Run!;
        // Who was struck since then stays away, and so does the time that it took.
        if (Struck(run) > saved.Struck)
            _checkpoint = saved = saved with { StageTime = run.GetStageTimePassed(), LevelTime = run.GetLevelTimePassed(), Struck = Struck(run) };
        run.SetNewTimePassed(saved.LevelTime + AddTimerForUseCheckpoints);
        run.SetStageTimePassed(saved.StageTime + AddTimerForUseCheckpoints);
        BonusWeaponsInventory.LoadFromCheckpoint();
        TricksController.LoadFromCheckpoint();
        GameEventsManager.LoadCheckpoint();
        GameEventsManager.ChargeTime(AddTimerForUseCheckpoints);
        ResetDelay();
        Sounds.Play("Teleport to spawn bonus");
    }

    void RemoveCheckpoint()
    {
        _checkpoint?.Marker.Destroy();
        _checkpoint = null;
    }

    // A restart leads to the first stage, so one that was set there stays. An endless run begins in another one each time.
    void Restart()
    {
        ResetDelay();
        if (_checkpoint is { CompletedStages: > 0 } || Play.Run!.GetLevelMode() == LevelMode.Endless) RemoveCheckpoint();
    }

    void ResetDelay() => Load(0);

    void Load(float seconds)
    {
        _delay = MathF.Min(seconds, CheckpointCreateDelay);
        GameEventsManager.CreateCheckpointDelayUpdate(_delay / CheckpointCreateDelay);
    }

    protected override void OnUpdate() { if (_isOwned && Play.IsOn && _delay < CheckpointCreateDelay) Load(_delay + Clock.Delta); }
}
