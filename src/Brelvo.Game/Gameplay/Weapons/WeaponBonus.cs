/*
 * Lets one knife hang on a stage until it is taken, and hang there again later. Its state is a
 * single flag, true once the knife is taken; Collect sets it by way of DisableBonus, and Show
 * turns it into a hidden view and a switched-off collider. Collect also passes the knife's
 * information to GameEventsManager, which is how it reaches the inventory.
 */
namespace Brelvo.Game.Gameplay.Weapons;

/// <summary>A borrowed knife that hangs on a stage, to be taken with a strike.</summary>
public sealed class WeaponBonus : StageThing<bool>, ICollectable, ICause
{
    const float FromAnywhere = 9999999;

    /// <summary>The player has it now.</summary>
    public readonly GameEvent OnCollect = new();
    GameEvent ICause.Happened => OnCollect;

    public required WeaponBonusInformation BonusInformation { get; init; }
    public required SceneObject View { get; init; }
    public float MaxCollectDistance { get; init; }
    public bool CanCollected { get; init; } = true;
    public Collider? PhysicalBoundsCollider { get; init; }

    /// <summary>
    /// _destroyed starts as true, so GetGameObject gives null until OnStart has run.
    /// </summary>
    bool _resetIfTryAgain = true, _destroyed = true;

    public void EnableResetIfTryAgain() => _resetIfTryAgain = true;
    public void DisableResetIfTryAgain() => _resetIfTryAgain = false;
    protected override bool ResetIfTryAgain => _resetIfTryAgain;

    public WeaponBonusInformation GetInformation() => BonusInformation;

    protected override void OnAwake()
    {
        base.OnAwake();
        Listen(GameEventsManager.OnCollectTeleportToSpawn, HangAgain);
    }

    // From the start of a stage nobody gets on without its knives. As with a new try, what he held is gone.
    void HangAgain()
    {
        // A knife that still hangs, or one set not to come back, must not empty the inventory.
        if (!IsCollected || !ResetIfTryAgain) return;
        GameEventsManager.ClearWeaponBonusesInventory();
        EnableBonus();
    }

    protected override void OnStart()
    {
        base.OnStart();
        _destroyed = false;
        GameEventsManager.InitializeWeaponBonus(this);
    }

    public bool Collect(SceneObject fromTransform)
    {
        Burst.At(View.Position, "Borrowed knife", BonusInformation.Light);
        GameEventsManager.CollectWeaponBonus(BonusInformation);
        DisableBonus();
        Sounds.PlayAt("Grab bonus", Object);
        OnCollect.Raise();
        return true;
    }

    public void EnableBonus() => Reset();
    public void DisableBonus() { State = true; Show(); }
    public void Disable() => DisableBonus();

    protected override void Show()
    {
        View.SetActive(!State);
        // The object needs a collider beside this component; WeaponBonusTemplate gives it a box.
        Get<Collider>()!.Enabled = !State;
    }

    public bool IsCollected => State;
    /// <summary>
    /// Zero stands for no set limit: 0 gives 9999999, while 50 stays 50.
    /// </summary>
    public float GetMaxCollectDistance() => MaxCollectDistance == 0 ? FromAnywhere : MaxCollectDistance;
    public SceneObject? GetGameObject() => _destroyed ? null : Object.OrNone();
    public Collider? GetPhysicalBoundsCollider() => PhysicalBoundsCollider;
    /// <summary>
    /// Only marks the knife as gone; from then on GetGameObject gives null.
    /// </summary>
    void ICollectable.Destroy() => _destroyed = true;
    protected override void OnDestroy() => _destroyed = true;
}
