using Brelvo.Game.Gameplay.Ghosts;
using Brelvo.Game.Level;
using Brelvo.Game.Multiplayer.Racers;
using Brelvo.Game.Player;

namespace Brelvo.Game.Multiplayer.Watching;

/// <summary>Shows a racer's run behind the results, through his eyes and with his hands, again and again until the scene ends.</summary>
public sealed class PlayerReplayWatch : Component
{
    const float DelayBetweenShowWeapon = 25;
    /// <summary>Where the level is seen from when nothing was recorded, beside its beginning, and how fast the view turns in degrees a second.</summary>
    static readonly Vector3 Above = new(0, 6, -8);
    const float Turn = 3;

    RecordedRun? _run;
    int _currentStageNumber;
    float _showIn, _around;

    static Player.Player Me => Scenes.Find<Player.Player>()!;
    static PlayerController Controller => (PlayerController)Play.Level!.GetPlayerController();

    protected override void OnEnable() => Listen(MultiplayerEventsManager.OnWatchReplay, PlayRecord);

    protected override void OnDisable() => Play.WatchedTime = null;

    /// <summary>In place of the run that is shown now.</summary>
    public void PlayRecord(CachedPlayerData playerData)
    {
        if (!Play.IsLevelReady) return;
        Me.Disable();
        Play.WatchedTime = 0;
        (_run, _currentStageNumber, _showIn) = (playerData.Record is { Count: > 1 } record ? new(record) : null, -1, DelayBetweenShowWeapon);
        if (_run == null) { ShowLevel(); return; }
        Me.handsEquipment.SetCustomItem(playerData.HandsId);
        Me.playerAnimationsController.SetCustomWeapon(playerData.WeaponId);
        Me.ActivateHands();
    }

    void ShowLevel()
    {
        Me.DeactivateHands();
        Play.Run!.ShowStage(0);
        var start = Play.Run.GetCachedStageByIndex(0).GetSpawnPoint();
        Controller.Object.Position = (start?.Position ?? default) + Vector3.Transform(Above, start?.Rotation ?? Quaternion.Identity);
        _around = start == null ? 0 : Compass.Of(start.Forward);
    }

    protected override void OnLateUpdate()
    {
        if (GameProcess.InstanceOrNone is not { IsWatchingReplay: true } || !Play.IsLevelReady) return;
        if (_run == null)
        {
            Play.WatchedTime += Clock.Delta;
            Controller.camera.SetRotation(Compass.Turn(_around += Turn * Clock.Delta, 0));
            return;
        }
        if (_run.IsOver) _run.Restart();
        _run.Go(Clock.Delta);
        Play.WatchedTime = _run.InStage;
        if (_run.Stage != _currentStageNumber) Play.Run!.ShowStage(_currentStageNumber = _run.Stage);
        ObservePlayer.SeeFrom(_run.Place, _run.Look);
        if ((_showIn -= Clock.Delta) > 0) return;
        _showIn = DelayBetweenShowWeapon;
        Me.playerAnimationsController.Show();
    }
}
