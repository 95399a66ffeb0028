using Brelvo.Game.Gameplay.Figures;
using Brelvo.Game.Gameplay.Ragdolls;
using Brelvo.Game.Level;

namespace Brelvo.Game.Gameplay.Ghosts;

/// <summary>A watchman who walks along his path and back until the knife ends him. In simple levels he stays away after a loss.</summary>
public sealed class GhostEnemy : StageThing<GhostEnemy.Walk>, ICollectable, ICause
{
    /// <param name="Time">Seconds since he set out.</param>
    public record struct Walk(bool IsKilled, float Time);

    /// <summary>Metres per second with which a struck one flies off.</summary>
    const float Throw = 25;
    const float RagdollDestroyDelay = 5;

    /// <summary>Places that he passes at equal times, in the axes of his parent.</summary>
    public required IReadOnlyList<Vector3> Path { get; init; }
    /// <summary>There and back.</summary>
    public float Seconds { get; init; } = 8;
    public required Walker Figure { get; init; }

    readonly GameEvent _onKilled = new();
    public GameEvent Happened => _onKilled;

    protected override bool ResetIfTryAgain => Play.Run?.GetLevelMode() == LevelMode.Hard;
    protected override bool WillSave => false;

    protected override void OnAwake()
    {
        base.OnAwake();
        Listen(GameEventsManager.OnCompleteIntro, Reset);
    }

    public override void Reset()
    {
        base.Reset();
        GameEventsManager.ReloadEnemy();
    }

    protected override void Show()
    {
        Figure.Object.SetActive(!State.IsKilled);
        Stand(State.Time);
    }

    /// <summary>Also while the camera shows the way.</summary>
    bool Walks => !State.IsKilled && (Play.IsOn || GameProcess.InstanceOrNone is { IsIntro: true });

    // He is struck where a physics step puts him, and drawn on the way there.
    protected override void OnFixedStep()
    {
        if (!Walks) return;
        State.Time += Clock.FixedStep;
        Stand(State.Time);
    }

    protected override void OnUpdate()
    {
        if (Walks) Stand(State.Time - (1 - Clock.BetweenSteps) * Clock.FixedStep);
    }

    void Stand(float time)
    {
        float share = time / Seconds % 1 * 2, at = (share < 1 ? share : 2 - share) * (Path.Count - 1);
        int from = Math.Clamp((int)at, 0, Path.Count - 2);
        var step = Path[from + 1] - Path[from];
        Object.LocalPosition = Path[from] + step * (at - from);
        Object.LocalRotation = Compass.Look(share < 1 ? step : -step);
        Figure.Go(time);
    }

    public bool Collect(SceneObject fromTransform)
    {
        State.IsKilled = true;
        Show();
        var body = RagdollCharacter.Create(Object.Position, Object.Rotation);
        body.Initialize(fromTransform.Forward * Throw, activateLookAtCamera: false);
        body.SetDestroyDelay(RagdollDestroyDelay);
        Sounds.PlayAt("Laser explosion", Object.Position);
        GameEventsManager.KillEnemy();
        _onKilled.Raise();
        return true;
    }

    public void Disable() => Figure.Object.SetActive(false);
    void ICollectable.Destroy() => Disable();
    public bool IsCollected => State.IsKilled;
    public bool CanCollected => true;
    public float GetMaxCollectDistance() => ICollectable.FromAnywhere;
    public SceneObject? GetGameObject() => Object.OrNone();
    public Collider? GetPhysicalBoundsCollider() => null;
}
