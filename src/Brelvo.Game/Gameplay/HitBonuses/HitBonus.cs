using System.Collections;
using Brelvo.Game.Level;

namespace Brelvo.Game.Gameplay.HitBonuses;

/// <summary>
/// What the knife strikes by itself when it comes before the player. Each kind does something of its own then, and some are
/// back after a while.
/// </summary>
public abstract class HitBonus : StageThing<HitBonus.Condition>, ICollectable, ICause, IEffect
{
    const float FromAnywhere = 9999999, UsualDelay = 5;
    protected const string TeleportSound = "Teleport to spawn bonus";

    /// <param name="IsTaken">Struck, and not yet back.</param>
    /// <param name="Since">Seconds of play since then, for what comes back by itself.</param>
    /// <param name="IsClosed">No strike can take it now.</param>
    public record struct Condition(bool IsTaken, float Since, bool IsClosed);

    /// <summary>Struck, and what it does is done.</summary>
    public readonly GameEvent OnCollected = new();
    GameEvent ICause.Happened => OnCollected;

    // What a designer sets
    /// <summary>Everything that is seen of it.</summary>
    public SceneObject View { get; set; } = new();
    /// <summary>What is left of it when it was struck.</summary>
    public SceneObject? DisabledGameObject { get; init; }
    /// <summary>How near the player has to be, in metres; 0 for as far as he reaches.</summary>
    public float MaxCollectDistance { get; init; }
    /// <summary>It comes back by itself after so many seconds of play.</summary>
    public bool IsRecoveryBonus { get; set; }
    public float DelayRecovery { get; set; }
    /// <summary>A new try doesn't bring it back; a restart does.</summary>
    public bool StaysTaken { get; init; }
    /// <summary>Off: it stays out of checkpoints.</summary>
    public bool IsSaved { get; init; } = true;
    /// <summary>The sparks in which it bursts.</summary>
    public string? CollectParticles { get; set; }
    public Color? Light { get; set; }
    public Collider? PhysicalBoundsCollider { get; init; }
    /// <summary>Where the kinds that take the player away take him.</summary>
    public SceneObject? CustomTeleportPoint { get; set; }

    Collider? _collider;
    Routine? _effect;
    bool _destroyed = true;

    protected override bool ResetIfTryAgain => !StaysTaken;
    protected override bool WillSave => IsSaved;

    protected override void OnAwake()
    {
        base.OnAwake();
        _destroyed = false;
    }

    /// <summary>Brings it back. What its last strike still has to do is dropped.</summary>
    public virtual void EnableBonus()
    {
        _effect?.Stop();
        State = State with { IsTaken = false, Since = 0 };
        Show();
    }

    public override void Reset() => EnableBonus();

    public virtual bool Collect(SceneObject fromTransform)
    {
        SetCollected(playParticles: true);
        HandleBonusEffect();
        OnCollected.Raise();
        return true;
    }

    public void SetCollected(bool playParticles)
    {
        State = State with { IsTaken = true, Since = 0 };
        Show();
        if (playParticles && CollectParticles != null) Burst.At(Object.Position, CollectParticles, Light);
        if (!IsRecoveryBonus || DelayRecovery > 0) return;
        Log.Error("No delay recovery");
        DelayRecovery = UsualDelay;
    }

    /// <summary>Used up together with another one, without doing what a strike does.</summary>
    void IEffect.Do(Deed deed) { if (Object.IsActive && !IsCollected) SetCollected(playParticles: true); }

    /// <summary>What a strike does.</summary>
    protected virtual void HandleBonusEffect() { }

    /// <summary>After so many seconds of play the player stands at the start of the stage or at another point, unless the run is over by then.</summary>
    protected void TeleportPlayer(float delay, SceneObject? point = null)
    {
        _effect?.Stop();
        _effect = Run(Teleport(delay, point));
    }

    static IEnumerator Teleport(float delay, SceneObject? point)
    {
        for (float time = 0; time < delay; time += Play.IsOn ? Clock.Delta : 0) yield return Wait.EndOfFrame;
        if (GameProcess.InstanceOrNone is { IsLoseWindowShow: true } or { IsWin: true }) yield break;
        if (point.OrNone() is { } there) GameEventsManager.CollectTeleportToCustomPoint(there); else GameEventsManager.CollectTeleportToSpawn();
        Sounds.Play(TeleportSound);
    }

    protected override void Show()
    {
        View.SetActive(!State.IsTaken);
        DisabledGameObject?.SetActive(State.IsTaken);
        (_collider ??= Get<Collider>()!).Enabled = !State.IsTaken;
    }

    public bool IsCollected => State.IsTaken;
    public virtual bool CanCollected => !State.IsClosed;
    public float GetMaxCollectDistance() => MaxCollectDistance == 0 ? FromAnywhere : MaxCollectDistance;
    public SceneObject? GetGameObject() => _destroyed ? null : Object.OrNone();
    public Collider? GetPhysicalBoundsCollider() => PhysicalBoundsCollider;
    public void Disable() => View.SetActive(false);
    void ICollectable.Destroy() => _destroyed = true;

    protected override void OnDisable()
    {
        _effect?.Stop();
        if (IsRecoveryBonus) EnableBonus();
    }

    protected override void OnDestroy() => _destroyed = true;

    protected override void OnUpdate()
    {
        if (!IsRecoveryBonus || !State.IsTaken || !Play.IsOn) return;
        State.Since += Clock.Delta;
        if (State.Since >= DelayRecovery) EnableBonus();
    }
}
