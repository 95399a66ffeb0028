using Brelvo.Game.Gameplay.Ragdolls;

namespace Brelvo.Game.Gameplay.Ghosts;

/// <summary>A figure that runs a recorded way again.</summary>
public sealed class GhostPlayer : Component
{
    /// <summary>Where a player was, where he looked and in which stage, for one short step of time. A list of them is a record.</summary>
    public struct GhostPlayerTimeState
    {
        /// <summary>How long the step lasts, in seconds.</summary>
        public float timeInterval;
        public Vector3 position;
        public Quaternion rotation;
        /// <summary>Never written and never read; it keeps old records readable.</summary>
        public Vector3 forward;
        /// <summary>Counted from 0.</summary>
        public int stageNumber;
    }

    /// <summary>The figure collapses where its record ends.</summary>
    public bool CreateRagdollInTheEnd { get; init; }
    public float ForceRagdollMultiplier { get; init; } = 1;
    public float RagdollDestroyDelay { get; init; } = 5;

    readonly List<GhostPlayerTimeState> _recordedTimePosition = [];
    Vector3 _startLerpPosition;
    Quaternion _startLerpRotation = Quaternion.Identity;
    bool _ragdollCreated;

    /// <summary>The sample that it is on its way to.</summary>
    public int Counter { get; private set; }

    /// <summary>Takes a copy of the record.</summary>
    public void Initialize(List<GhostPlayerTimeState> record)
    {
        _recordedTimePosition.Clear();
        _recordedTimePosition.AddRange(record);
    }

    public GhostPlayerTimeState GetCurrentTimeState() => Counter < _recordedTimePosition.Count ? _recordedTimePosition[Counter] : default;

    public bool CanUpdateState(int currentStage) => Counter < _recordedTimePosition.Count && _recordedTimePosition[Counter].stageNumber == currentStage;

    /// <summary>Puts the ghost to a sample at once.</summary>
    public void Reload(int currentStage, int startCounter)
    {
        Counter = startCounter;
        _ragdollCreated = false;
        if (_recordedTimePosition.Count > 0)
        {
            var state = _recordedTimePosition[Math.Min(Counter, _recordedTimePosition.Count - 1)];
            (Object.Position, Object.Rotation) = (state.position, Upright(state.rotation));
        }
        BeginStep();
        Object.SetActive(CanUpdateState(currentStage));
    }

    public void IncrementCounter()
    {
        Counter++;
        BeginStep();
    }

    void BeginStep() => (_startLerpPosition, _startLerpRotation) = (Object.Position, Object.Rotation);

    /// <param name="timer">Seconds since the last sample.</param>
    public void UpdateState(int currentStage, float timer)
    {
        if (!CanUpdateState(currentStage))
        {
            if (Counter >= _recordedTimePosition.Count) CreateRagdoll(currentStage);
            Object.SetActive(false);
            return;
        }
        if (!Object.ActiveSelf) Reload(currentStage, Counter);
        var state = _recordedTimePosition[Counter];
        float share = Math.Clamp(timer / state.timeInterval, 0, 1);
        Object.Position = Vector3.Lerp(_startLerpPosition, state.position, share);
        Object.Rotation = Quaternion.Lerp(_startLerpRotation, Upright(state.rotation), share);
    }

    // A ghost turns with the look, but never bends with it.
    static Quaternion Upright(Quaternion look) => Compass.Turn(Compass.Of(Vector3.Transform(Vector3.UnitZ, look)), 0);

    // Stages lie in the same place: one that ended in another stage must not fall into this one.
    void CreateRagdoll(int currentStage)
    {
        if (!CreateRagdollInTheEnd || _ragdollCreated || _recordedTimePosition.Count == 0 || _recordedTimePosition[^1].stageNumber != currentStage) return;
        _ragdollCreated = true;
        var ragdoll = RagdollCharacter.Create(Object.Position, Object.Rotation);
        ragdoll.Initialize(Object.Forward * ForceRagdollMultiplier, activateLookAtCamera: false);
        ragdoll.SetDestroyDelay(RagdollDestroyDelay);
    }
}
