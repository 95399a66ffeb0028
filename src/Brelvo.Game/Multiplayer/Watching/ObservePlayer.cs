using Brelvo.Game.Level;
using Brelvo.Game.Multiplayer.Racers;
using Brelvo.Game.Player;

namespace Brelvo.Game.Multiplayer.Watching;

/// <summary>
/// Shows another racer's run through his eyes: his stage, his hands and what he does with them. This computer's player waits meanwhile
/// where he stands. <see cref="MultiplayerEventsManager.Observe"/> begins it.
/// </summary>
public sealed class ObservePlayer : Component
{
    /// <summary>Who has fewer samples of his way has hardly begun to run.</summary>
    const int LeastSamples = 10;

    /// <summary>What is left of the player's own run.</summary>
    /// <param name="WasPaused">He came from the pause, and goes back there.</param>
    readonly record struct Place(Vector3 Position, Quaternion Look, PlayerMovementValues Movement, bool WasPaused);

    NetworkPlayer? _networkPlayer;
    Place _mine;
    int _currentStageNumber = -1;
    float _behind;
    bool _hasLost;

    static MultiplayerController Room => MultiplayerController.Instance!;
    static Player.Player Me => Scenes.Find<Player.Player>()!;
    static PlayerController Controller => (PlayerController)Play.Level!.GetPlayerController();

    protected override void OnEnable()
    {
        Listen(MultiplayerEventsManager.OnObserve, Observe);
        // When the pause has heard it: it doesn't open over somebody else's run.
        Listen([GameEventsManager.OnPause, BackButtonInputHandler.OnBackButtonClick], CancelObserve, Turn.Service);
    }

    protected override void OnDisable()
    {
        if (_networkPlayer == null) return;
        Room.ObservePlayer = null;
        Play.WatchedTime = null;
    }

    /// <summary>He is somebody else, has begun to run, and isn't through.</summary>
    public static bool CanBeWatched(NetworkPlayer player) =>
        !player.IsMine && player.State.PlayerGameplayState != NetworkPlayerGameplayState.Won
            && player.PlayerPosition.TimeStateRecording.Count > LeastSamples;

    void Observe(NetworkPlayer player)
    {
        if (MultiplayerController.Race == null) return;
        if (!Room.CanObserve || player == _networkPlayer || Play.Run == null) // pressed twice
        {
            if (_networkPlayer != null) CancelObserve(); else MultiplayerEventsManager.CancelObserve();
            return;
        }
        if (_networkPlayer == null) Leave(); else _networkPlayer.OrNone()?.RemoveObserver();

        Room.ObservePlayer = _networkPlayer = player;
        (_currentStageNumber, _hasLost) = (-1, false);
        player.AddObserver();
        Wear(player.PlayerInventory);
        Follow();
        if (_mine.WasPaused) GameEventsManager.Resume();
    }

    /// <summary>The player's own run is left as it is.</summary>
    void Leave()
    {
        _mine = new(Controller.Object.Position, Controller.camera.GetTargetRotation(), Controller.movementValues, Play.IsPaused);
        Me.Disable();
        Play.WatchedTime = 0;
    }

    static void Wear(NetworkPlayerInventory items)
    {
        Me.handsEquipment.SetCustomItem(items.GetEquipedHandsSkinInfo().ID, items.HandsShaderSettings);
        Me.playerAnimationsController.SetCustomWeapon(items.GetEquipedWeaponSkinInfo().ID, items.WeaponShaderSettings);
        Me.ActivateHands();
    }

    protected override void OnLateUpdate()
    {
        if (_networkPlayer == null) return;
        bool isRunning = _networkPlayer.OrNone() is { State.PlayerGameplayState: not NetworkPlayerGameplayState.Won };
        if (!isRunning || GameProcess.Instance is not { IsObserving: true } || !Controller.camera.IsEnabledCamera()) CancelObserve();
        else Follow();
    }

    void Follow()
    {
        var player = _networkPlayer!;
        int stage = player.PlayerLevelInformation.NetworkStageNumber;
        _behind = stage == _currentStageNumber ? 0 : _behind + Clock.RealDelta;
        if (_currentStageNumber < 0 || _behind > SmoothWay.Late) ShowStage(stage); // his place is shown as late

        bool lost = player.State.PlayerGameplayState == NetworkPlayerGameplayState.Lose;
        if (lost != _hasLost) { if (lost) Me.DeactivateHands(); else Me.ActivateHands(); }
        _hasLost = lost;
        if (lost) return;

        SeeFrom(player.Object.Position, player.PlayerPosition.Look);
        FollowClock(player);
    }

    // What he tells of his clock comes in steps.
    static void FollowClock(NetworkPlayer player)
    {
        float time = player.PlayerPosition.InStage - SmoothWay.Late;
        float shown = Play.WatchedTime!.Value + (player.State.PlayerGameplayState == NetworkPlayerGameplayState.Active ? Clock.Delta : 0);
        Play.WatchedTime = MathF.Abs(time - shown) > SmoothWay.Late ? time : shown + (time - shown) * MathF.Min(Clock.Delta, 1);
    }

    /// <summary>The view widens and the wind blows as they do for who runs there.</summary>
    internal static void SeeFrom(Vector3 place, Quaternion look)
    {
        var way = place - Controller.Object.Position;
        Controller.Object.Position = place;
        Controller.camera.SetRotation(look);
        if (Clock.Delta <= 0 || way.Length() >= SmoothWay.Jump) return;
        var speed = way / Clock.Delta;
        ref var values = ref Controller.movementValues;
        values.metersPerSecond += (speed.Length() - values.metersPerSecond) * .1f;
        values.currentSpeed = values.metersPerSecondXZ += ((speed with { Y = 0 }).Length() - values.metersPerSecondXZ) * .1f;
    }

    void ShowStage(int index)
    {
        var run = Play.Run!;
        if (index < 0 || index >= run.GetAllStagesCount()) return; // it came from a stranger
        (_currentStageNumber, _behind) = (index, 0);
        run.ShowStage(index);
    }

    /// <summary>The next one in the room who can be watched, and after the last the first again.</summary>
    public void ObserveNextPlayer() => Step(1);
    public void ObservePreviousPlayer() => Step(-1);

    void Step(int by)
    {
        if (_networkPlayer == null || !Room.CanObserve) return;
        var all = Room.NetworkPlayersList;
        int from = 0;
        while (from < all.Count && all[from] != _networkPlayer) from++;
        for (int i = 1; i < all.Count; i++)
        {
            var next = all[(from + i * by + all.Count * all.Count) % all.Count];
            if (next == _networkPlayer || !CanBeWatched(next)) continue;
            MultiplayerEventsManager.Observe(next);
            return;
        }
    }

    /// <summary>Back to the player's own run.</summary>
    public void CancelObserve()
    {
        if (_networkPlayer == null) return;
        _networkPlayer.OrNone()?.RemoveObserver();
        Room.ObservePlayer = _networkPlayer = null;
        Play.WatchedTime = null;
        Play.Run!.EnableLevel();
        Controller.movementValues = _mine.Movement;
        Controller.motor.SetPosition(_mine.Position);
        Controller.camera.SetRotation(_mine.Look);
        Me.Enable();
        Me.handsEquipment.SetDefaultItem();
        Me.playerAnimationsController.SetDefaultWeapon();
        Me.ActivateHands();
        MultiplayerEventsManager.CancelObserve();
        if (_mine.WasPaused) GameEventsManager.Pause();
    }
}
