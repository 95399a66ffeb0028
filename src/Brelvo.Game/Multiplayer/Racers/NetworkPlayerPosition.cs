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
    /// <summary>Seconds of a sample. What lasted longer was not seen from here, and nobody shall wait for it.</summary>
    const float LeastStep = .001f, LongestStep = .5f;

    [Networked(Fast = true)] public Vector3 NetworkPosition { get; private set; }
    [Networked(Fast = true)] public Quaternion NetworkRotation { get; private set; }
    [Networked(Fast = true)] int When { get; set; } // by his clock

    /// <summary>He has been in the level: who still sits in the lobby is nowhere.</summary>
    public bool IsKnown => When > 0;

    /// <summary>Where he looks, as evenly as he moves.</summary>
    public Quaternion Look { get; private set; } = Quaternion.Identity;

    /// <summary>Seconds between two samples of his way, at the least.</summary>
    public float RecordStepDelay { get; set; } = .07f;
    /// <summary>Seconds of his try at the stage in which he is.</summary>
    public float InStage => Get<NetworkPlayer>()!.PlayerLevelInformation.NetworkCurrentTime - _stageBegan;
    /// <summary>His way since the race began, oldest first.</summary>
    public List<GhostPlayer.GhostPlayerTimeState> TimeStateRecording { get; } = [];
    /// <summary>The run that gave his best time; empty until he has finished.</summary>
    public List<GhostPlayer.GhostPlayerTimeState> BestRun { get; private set; } = [];

    readonly SmoothWay _way = new();
    readonly List<(float Time, GhostPlayer.GhostPlayerTimeState State)> _run = [];
    readonly double _begin = Clock.RealNow;
    float _recorded, _best, _stageBegan;
    int _stage;

    protected override void OnNetworkTick(float seconds)
    {
        if (Play.Level?.GetPlayerController() is not PlayerController player) return;
        if (GameProcess.Instance is not { IsObserving: false, IsWatchingReplay: false }) return; // what he sees then isn't his way
        (NetworkPosition, NetworkRotation, When) = (player.Object.Position, player.camera.GetTargetRotation(), (int)((Clock.RealNow - _begin) * TimeSteps));
    }

    protected override void OnUpdate()
    {
        if (!Play.IsLevelReady) return;
        _way.Hear(When / TimeSteps, NetworkPosition, NetworkRotation);
        (Object.Position, Look) = IsMine ? (NetworkPosition, NetworkRotation) : _way.Go(Clock.RealDelta);
        RecordMovement(Get<NetworkPlayer>()!);
    }

    // By his level's clock: a pause leaves no samples, and no gap.
    void RecordMovement(NetworkPlayer player)
    {
        if (player.State.PlayerGameplayState != NetworkPlayerGameplayState.Active) return;
        var run = player.PlayerLevelInformation;
        float now = run.NetworkCurrentTime, passed = now - _recorded;
        if (passed < 0) // he lost or began anew, and the clock went back to where he tries again: his run is what he got through
        {
            _run.RemoveAll(sample => sample.Time > now);
            _recorded = now;
        }
        if (passed < 0 || _stage != run.NetworkStageNumber) (_stage, _stageBegan) = (run.NetworkStageNumber, now);
        if (passed < MathF.Max(RecordStepDelay, LeastStep)) return;
        _recorded = now;
        var sample = new GhostPlayer.GhostPlayerTimeState
        {
            timeInterval = MathF.Min(passed, LongestStep), position = Object.Position, rotation = Look, stageNumber = run.NetworkStageNumber,
        };
        _run.Add((now, sample));
        TimeStateRecording.Add(sample);
    }

    /// <summary>He is through. Only a quicker run takes the place of the last one.</summary>
    internal void KeepRun(float best)
    {
        if (best == _best) return;
        (_best, BestRun) = (best, [.. _run.Select(sample => sample.State)]);
    }
}
