using Brelvo.Engine.Sessions;
using Brelvo.Game.Gameplay.Ghosts;
using Brelvo.Game.Level;
using Brelvo.Game.Player;
using Brelvo.Network;

namespace Brelvo.Game.Multiplayer.Racers;

/// <summary>Where a racer is and looks. Everybody's copy of him moves there evenly, and keeps his way for whoever watches it later.</summary>
public sealed class NetworkPlayerPosition : NetworkComponent
{
    const float TimeSteps = 10_000; // in a second

    [Networked(Fast = true)] public Vector3 NetworkPosition { get; private set; }
    [Networked(Fast = true)] public Quaternion NetworkRotation { get; private set; }
    [Networked(Fast = true)] int When { get; set; } // by his clock

    /// <summary>Where he looks, as evenly as he moves.</summary>
    public Quaternion Look { get; private set; } = Quaternion.Identity;

    /// <summary>Seconds between two samples of his way, at the least.</summary>
    public float RecordStepDelay { get; set; } = .07f;
    /// <summary>His way since the race began, oldest first.</summary>
    public List<GhostPlayer.GhostPlayerTimeState> TimeStateRecording { get; } = [];

    readonly SmoothWay _way = new();
    readonly double _begin = Clock.RealNow;
    float _stateTime, _oldTime;

    protected override void OnNetworkTick(float seconds)
    {
        if (Play.Level?.GetPlayerController() is not PlayerController player || GameProcess.Instance is not { IsObserving: false, IsWatchingReplay: false }) return;
        (NetworkPosition, NetworkRotation, When) = (player.Object.Position, player.camera.GetTargetRotation(), (int)((Clock.RealNow - _begin) * TimeSteps));
    }

    protected override void OnUpdate()
    {
        if (!Play.IsLevelReady) return;
        _way.Hear(When / TimeSteps, NetworkPosition, NetworkRotation);
        (Object.Position, Look) = IsMine ? (NetworkPosition, NetworkRotation) : _way.Go(Clock.RealDelta);
        RecordMovement(Get<NetworkPlayer>()!);
    }

    // Only while his run goes on: a pause leaves no samples, and no gap.
    void RecordMovement(NetworkPlayer player)
    {
        if (player.State.PlayerGameplayState != NetworkPlayerGameplayState.Active) return;
        _stateTime += Clock.Delta;
        float time = player.PlayerLevelInformation.NetworkCurrentTime;
        bool isRunning = time - _oldTime >= .001f;
        _oldTime = time;
        if (!isRunning || _stateTime < RecordStepDelay) return;
        TimeStateRecording.Add(new() { timeInterval = _stateTime, position = Object.Position, rotation = Look, stageNumber = player.PlayerLevelInformation.NetworkStageNumber });
        _stateTime = 0;
    }
}
