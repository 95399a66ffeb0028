using Brelvo.Engine.Sessions;
using Brelvo.Game.Gameplay.Ghosts;
using Brelvo.Game.Level;
using Brelvo.Game.Player;
using Brelvo.Network;

namespace Brelvo.Game.Multiplayer.Racers;

/// <summary>Where a racer is and looks. Everybody's copy glides after him, and keeps his way for whoever watches it later.</summary>
public sealed class NetworkPlayerPosition : NetworkComponent
{
    /// <summary>Of the way that is left, in a sixtieth of a second.</summary>
    const float Follow = .08f;
    /// <summary>Metres between two messages that nobody runs: he was put there.</summary>
    const float Jump = 40;

    [Networked(Fast = true)] public Vector3 NetworkPosition { get; private set; }
    [Networked(Fast = true)] public Quaternion NetworkRotation { get; private set; }

    /// <summary>Seconds between two samples of his way, at the least.</summary>
    public float RecordStepDelay { get; set; } = .07f;
    /// <summary>His way since the race began, oldest first.</summary>
    public List<GhostPlayer.GhostPlayerTimeState> TimeStateRecording { get; } = [];

    Vector3 _target;
    float _stateTime, _oldTime;

    protected override void OnNetworkTick(float seconds)
    {
        if (Play.Level?.GetPlayerController() is PlayerController player && GameProcess.Instance is { IsObserving: false, IsWatchingReplay: false })
            (NetworkPosition, NetworkRotation) = (player.Object.Position, player.camera.GetTargetRotation());
    }

    protected override void OnUpdate()
    {
        if (!Play.IsLevelReady) return;
        bool isPut = Vector3.Distance(_target, NetworkPosition) > Jump;
        _target = NetworkPosition;
        Object.Position = isPut ? _target : Vector3.Lerp(Object.Position, _target, 1 - MathF.Pow(1 - Follow, Clock.Delta * 60));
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
        TimeStateRecording.Add(new() { timeInterval = _stateTime, position = Object.Position, rotation = NetworkRotation, stageNumber = player.PlayerLevelInformation.NetworkStageNumber });
        _stateTime = 0;
    }
}
