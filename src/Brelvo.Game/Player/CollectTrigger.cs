/*
 * Keeps a list of the collectables that overlap the knife's box and hits the nearest that is close
 * enough and not hidden. Trigger events fill and empty the list; the fixed step and the player's
 * hit input both end in DestroyNearestCollectableObject. Initialize must come before distances are
 * measured, as they start from _playerTransform. Entries can go stale between events, so they are
 * swept out before hits are judged.
 */
using Brelvo.Game.Gameplay;
using Brelvo.Game.Gameplay.Buffs;
using Brelvo.Game.Items;
using Brelvo.Game.Level;
using Brelvo.Game.Player.Look;

namespace Brelvo.Game.Player;

/// <summary>
/// The reach of the knife. What can be collected and comes into it is hit by itself, the nearest first, unless something
/// stands in between; the display learns whether a hit is possible.
/// </summary>
public sealed class CollectTrigger : Component
{
    /// <summary>
    /// Objects with other tags are ignored. One that bears such a tag needs an ICollectable as
    /// well, or entering the reach logs an error and adds nothing.
    /// </summary>
    public const string
        MoneyCaseTag = "Money Case", WeaponBonusTag = "WeaponBonus", SecretTag = "Secret",
        GhostEnemyTag = "GhostEnemy", HitTriggerTag = "HitTrigger";

    /// <summary>The reach begins this far behind the player, and obstacles this near to the goal don't count.</summary>
    const float Behind = 1.25f, NearGoal = 1.5f;

    readonly record struct CollectTriggerData(ICollectable collectable, Collider collider)
    {
        /// <summary>
        /// Collected, missing and inactive objects all count as stale.
        /// </summary>
        public bool IsStale => collectable.IsCollected || collectable.GetGameObject().OrNone() is not { IsActive: true };
    }

    static readonly Predicate<CollectTriggerData> Stale = entry => entry.IsStale;
    static readonly LayerMask Obstacles = LayerMask.Only(Layers.Default);

    /// <summary>In the order in which they came.</summary>
    readonly List<CollectTriggerData> _canHitCollectable = [];
    SceneObject? _playerTransform;
    float _hitDistance;

    public required RotateCamera Eyes { get; init; }

    /// <summary>
    /// Without an item, or with a hit distance of 0, it logs an error and leaves the box and
    /// _hitDistance as they were; the player's transform is set in either case.
    /// </summary>
    public void Initialize(SkinInfo? skinInfo, SceneObject playerTransform)
    {
        _playerTransform = playerTransform;
        if (skinInfo is { HitDistance: not 0 }) InitializeHitColliderSize(skinInfo);
        else Log.Error("skinInfo hit distance equals 0! " + skinInfo?.ItemName);
    }

    public void InitializeHitColliderSize(SkinInfo skinInfo)
    {
        var reach = Get<BoxCollider>()!;
        _hitDistance = skinInfo.HitDistance;
        reach.Size = new Vector3(skinInfo.HitRadius, skinInfo.HitRadius, _hitDistance) * (1 + GameplayBuffsController.Buffs.shotDistanceBuff);
        // The box lies along z. Without a buff, a HitDistance of 4 gives a length of 4 and a
        // centre at 0.75, so it runs from 1.25 behind to 2.75 ahead.
        reach.Center = reach.Center with { Z = _hitDistance * .5f - Behind };
    }

    protected override void OnEnable()
    {
        Listen(GameEventsManager.OnChangedEquipWeapon, InitializeHitColliderSize);
        Listen(PlayerInput.OnHit, DestroyNearestCollectableObject);
        Listen(GameEventsManager.OnLose, TellCanHit);
        Listen(GameEventsManager.OnRestart, TellCanHit);
        Listen(GameEventsManager.OnMoneyCaseDestroy, RemoveFromCollectables);
        Listen(MultiplayerEventsManager.OnLikeCaseDespawned, RemoveFromCollectables);
    }

    /// <summary>
    /// Removing the first match is enough, because OnTriggerEnter removes a collectable before
    /// adding it and so keeps it from being listed twice. One that isn't listed is passed over.
    /// </summary>
    public void RemoveFromCollectables(ICollectable collectable)
    {
        int at = _canHitCollectable.FindIndex(entry => entry.collectable == collectable);
        if (at >= 0) _canHitCollectable.RemoveAt(at);
    }

    void TellCanHit() => GameEventsManager.CanHitCollectable(CanHit());

    static bool IsCollectable(Collider other) => other.Object.Tag is MoneyCaseTag or WeaponBonusTag or SecretTag or GhostEnemyTag or HitTriggerTag;

    // Also while nobody plays: what is in reach by then is there when play begins or goes on.
    protected override void OnTriggerEnter(Collider other)
    {
        if (!IsCollectable(other)) return;
        if (other.Get<ICollectable>() is not { } collectable) { Log.Error($"{other.Object.Name} can't be collected."); return; }
        RemoveFromCollectables(collectable);
        _canHitCollectable.Add(new(collectable, other));
        TellCanHit();
    }

    protected override void OnTriggerExit(Collider other)
    {
        if (!IsCollectable(other) || other.Get<ICollectable>() is not { } collectable) return;
        RemoveFromCollectables(collectable);
        TellCanHit();
    }

    /// <summary>Whether anything is in reach and in sight.</summary>
    public bool CanHit()
    {
        // The list is kept while play is off; only the answer is no.
        if (!Play.IsOn) return false;
        // Has to come before the loop: the test for obstacles reads the object's position and
        // relies on the object being there.
        _canHitCollectable.RemoveAll(Stale);
        foreach (var entry in _canHitCollectable) if (CanHit(entry)) return true;
        return false;
    }

    /// <summary>Hits the nearest, if there is one.</summary>
    public void DestroyNearestCollectableObject()
    {
        bool canHit = CanHit();
        GameEventsManager.CanHitCollectable(canHit);
        if (!canHit) return;
        var (nearest, distance) = (default(CollectTriggerData), float.MaxValue);
        // The ray is cast last, and only for an entry nearer than the best so far. With distances
        // 3, 5 and 2, all of them free, the first and third are taken in turn and the second costs
        // no ray.
        foreach (var entry in _canHitCollectable)
            if (entry.collectable.CanCollected && Distance(entry) is var far && far < distance && CanHit(entry)) (nearest, distance) = (entry, far);
        // Nothing is chosen when what is in sight can't be collected now, and Collect itself may
        // refuse; in both cases the list stays and no hit is told.
        if (nearest.collectable != null && nearest.collectable.Collect(Object))
        {
            RemoveFromCollectables(nearest.collectable);
            GameEventsManager.DestroyCollectable();
        }
        TellCanHit();
    }

    protected override void OnFixedStep()
    {
        // A wider test than CanHit: with a hit distance of 4 and an entry's own limit of 2, it
        // lets 6 through, and the call then applies the limit of 2.
        foreach (var entry in _canHitCollectable)
            if (!entry.IsStale && Distance(entry) < _hitDistance + entry.collectable.GetMaxCollectDistance())
            {
                DestroyNearestCollectableObject();
                // The hit may have changed the list, and going on with the loop would then throw.
                return;
            }
        _canHitCollectable.RemoveAll(Stale);
    }

    bool CanHit(CollectTriggerData entry) => Distance(entry) <= entry.collectable.GetMaxCollectDistance() && !HaveObstaclesBeforeObject(entry);

    /// <summary>
    /// Measured to the nearest point of the collider, so a large object counts from its surface and
    /// not from its middle.
    /// </summary>
    float Distance(CollectTriggerData entry) => Vector3.Distance(entry.collider.ClosestPoint(_playerTransform!.Position), _playerTransform.Position);

    bool HaveObstaclesBeforeObject(CollectTriggerData entry)
    {
        var from = _playerTransform!.Position;
        var goal = entry.collectable.GetPhysicalBoundsCollider()?.ClosestPoint(from) ?? entry.collider.Object.Position;
        // At 5 metres the ray is 3.5 long; at 1.5 or less none is cast and nothing counts as in
        // between.
        float distance = Vector3.Distance(from, entry.collectable.GetGameObject()!.Position) - NearGoal;
        // The ray starts at the eyes, but its direction is that from the player's position to the
        // goal.
        return distance > 0 && Space.Ray(Eyes.Object.Position, goal - from, distance, Obstacles);
    }
}
