/*
 * Lets the things a player meets announce what happened without knowing who reacts. Each event is
 * a shared static field for those who listen, paired with a method that raises it for those who
 * report. The methods only pass their argument on and keep no state, so a new event needs both
 * halves.
 */
using Brelvo.Game.Gameplay;

namespace Brelvo.Game.Core;

/// <summary>What the player meets on the way.</summary>
public static partial class GameEventsManager
{
    public static readonly GameEvent<bool> OnCollectableCanHit = new();
    /// <summary>
    /// Here the two names differ in word order, unlike the other pairs, where the event is the
    /// method's name after On.
    /// </summary>
    public static void CanHitCollectable(bool canHit) => OnCollectableCanHit.Raise(canHit);
    public static readonly GameEvent OnDestroyCollectable = new();
    public static void DestroyCollectable() => OnDestroyCollectable.Raise();
    public static readonly GameEvent OnCollectTeleportToSpawn = new();
    public static void CollectTeleportToSpawn() => OnCollectTeleportToSpawn.Raise();
    public static readonly GameEvent<SceneObject> OnCollectTeleportToCustomPoint = new();
    public static void CollectTeleportToCustomPoint(SceneObject spawnPoint) => OnCollectTeleportToCustomPoint.Raise(spawnPoint);
    public static readonly GameEvent OnKillEnemy = new();
    public static void KillEnemy() => OnKillEnemy.Raise();
    public static readonly GameEvent OnReloadEnemy = new();
    public static void ReloadEnemy() => OnReloadEnemy.Raise();
    public static readonly GameEvent OnDestroyTurret = new();
    public static void DestroyTurret() => OnDestroyTurret.Raise();
    public static readonly GameEvent OnEnergyBarrier = new();
    public static void EnergyBarrier() => OnEnergyBarrier.Raise();
    public static readonly GameEvent<SpecialTrigger> OnSpecialTriggerEnter = new();
    public static void SpecialTriggerEnter(SpecialTrigger trigger) => OnSpecialTriggerEnter.Raise(trigger);
}
