/*
 * Carries the signals for what the player meets in a level: money cases, secrets, rewards,
 * enemies, tricks, weapon bonuses, energy and zones. Each method raises the event declared above
 * it and hands its arguments on unchanged. Only EnableNoEnergy and DisableNoEnergy look at the
 * state of the running GameProcess first, and may then raise nothing. Nothing is stored here, so
 * counts, scores and inventories belong to the callers and listeners.
 */
using Brelvo.Game.Gameplay;
using Brelvo.Game.Gameplay.MoneyCases;
using Brelvo.Game.Gameplay.Secrets;
using Brelvo.Game.Gameplay.Tricks;
using Brelvo.Game.Gameplay.Weapons;
using Brelvo.Game.Hub;
using Brelvo.Game.Level;
using Brelvo.Game.Level.Goals;

namespace Brelvo.Game.Core;

/// <summary>What the player meets on the way.</summary>
public static partial class GameEventsManager
{
    // Collectables, secrets, rewards and enemies
    public static readonly GameEvent<MoneyCase> OnMoneyCaseInitialized = new();
    public static void InitializeMoneyCase(MoneyCase moneyCase) => OnMoneyCaseInitialized.Raise(moneyCase);
    public static readonly GameEvent OnStageMoneyCasesInitialized = new();
    /// <summary>
    /// Speaks for the stage as a whole and names no case; InitializeMoneyCase speaks for a single
    /// one.
    /// </summary>
    public static void InitializeStageMoneyCases() => OnStageMoneyCasesInitialized.Raise();
    public static readonly GameEvent<MoneyCase> OnMoneyCaseDestroy = new();
    public static void DestroyMoneyCase(MoneyCase moneyCase) => OnMoneyCaseDestroy.Raise(moneyCase);
    public static readonly GameEvent<int> OnMoneyCaseCollectedOnLevel = new();
    /// <summary>
    /// The count is passed on as given; nothing is added up here.
    /// </summary>
    public static void MoneyCaseCollectedOnLevelCount(int count) => OnMoneyCaseCollectedOnLevel.Raise(count);
    public static readonly GameEvent<MoneyCase> OnMoneyCaseDespawned = new();
    /// <summary>
    /// Despite the similar name this doesn't raise OnMoneyCaseDestroy. A listener that must drop a
    /// case in both events has to hear both.
    /// </summary>
    public static void DestroyMoneyCaseDespawn(MoneyCase moneyCase) => OnMoneyCaseDespawned.Raise(moneyCase);
    public static readonly GameEvent<LevelGameData> OnLevelCasesUpdate = new();
    public static void LevelCasesUpdate(LevelGameData level) => OnLevelCasesUpdate.Raise(level);
    public static readonly GameEvent<bool> OnCollectableCanHit = new();
    /// <summary>
    /// One event serves both ways: true allows hits, false forbids them.
    /// </summary>
    public static void CanHitCollectable(bool canHit) => OnCollectableCanHit.Raise(canHit);
    public static readonly GameEvent OnDestroyCollectable = new();
    public static void DestroyCollectable() => OnDestroyCollectable.Raise();
    public static readonly GameEvent OnCollectKey = new();
    public static void CollectKey() => OnCollectKey.Raise();
    public static readonly GameEvent<SecretWithKeysOpen> OnSpawnKey3dView = new();
    public static void SpawnKey3dView(SecretWithKeysOpen secret) => OnSpawnKey3dView.Raise(secret);
    public static readonly GameEvent<string> OnSecretCollected = new();
    /// <summary>
    /// Doesn't check whether the secret was found before.
    /// </summary>
    public static void CollectSecret(string id) => OnSecretCollected.Raise(id);
    public static readonly GameEvent<string> OnFirstSecretCollected = new();
    /// <summary>
    /// The caller decides that it is the first time. This doesn't raise OnSecretCollected as well.
    /// </summary>
    public static void FirstCollectSecret(string id) => OnFirstSecretCollected.Raise(id);
    public static readonly GameEvent<MenuLevelRewardInformation.RewardValue> OnRewardCollected = new();
    /// <summary>
    /// Shares its name with the method for secrets, but the type of the argument picks this one,
    /// and it raises OnRewardCollected. Changing an argument from an id to a reward therefore
    /// reaches other listeners.
    /// </summary>
    public static void CollectSecret(MenuLevelRewardInformation.RewardValue reward) => OnRewardCollected.Raise(reward);
    public static readonly GameEvent<List<MenuLevelRewardInformation.RewardValue>> OnRewardsCollected = new();
    /// <summary>
    /// The list goes out in one piece: three rewards raise this event once and OnRewardCollected
    /// not at all.
    /// </summary>
    public static void CollectReward(List<MenuLevelRewardInformation.RewardValue> rewards) => OnRewardsCollected.Raise(rewards);
    public static readonly GameEvent OnCollectTeleportToSpawn = new();
    public static void CollectTeleportToSpawn() => OnCollectTeleportToSpawn.Raise();
    public static readonly GameEvent<SceneObject> OnCollectTeleportToCustomPoint = new();
    /// <summary>
    /// Hands over the target object, since the listener can't know the place otherwise. The
    /// teleport to the spawn needs no such argument.
    /// </summary>
    public static void CollectTeleportToCustomPoint(SceneObject spawnPoint) => OnCollectTeleportToCustomPoint.Raise(spawnPoint);
    public static readonly GameEvent OnKillEnemy = new();
    public static void KillEnemy() => OnKillEnemy.Raise();
    public static readonly GameEvent OnReloadEnemy = new();
    public static void ReloadEnemy() => OnReloadEnemy.Raise();
    public static readonly GameEvent OnDestroyTurret = new();
    /// <summary>
    /// Doesn't count as KillEnemy: a listener of OnKillEnemy hears nothing of turrets unless that
    /// is raised too.
    /// </summary>
    public static void DestroyTurret() => OnDestroyTurret.Raise();
    public static readonly GameEvent OnEnergyBarrier = new();
    public static void EnergyBarrier() => OnEnergyBarrier.Raise();

    // Tricks
    public static readonly GameEvent<int> OnUpdateTricksScore = new();
    public static void UpdateTricksScore(int score) => OnUpdateTricksScore.Raise(score);
    public static readonly GameEvent<int> OnUpdateComboTricksScore = new();
    /// <summary>
    /// The combo's score has its own event, so updating it leaves listeners of OnUpdateTricksScore
    /// untouched.
    /// </summary>
    public static void UpdateComboTricksScore(int score) => OnUpdateComboTricksScore.Raise(score);
    public static readonly GameEvent<Trick> OnTrickComplete = new();
    public static void TrickComplete(Trick trick) => OnTrickComplete.Raise(trick);
    public static readonly GameEvent<Trick> OnTrickContinueComplete = new();
    /// <summary>
    /// Told apart from TrickComplete, so a continued trick doesn't reach listeners of
    /// OnTrickComplete through this call.
    /// </summary>
    public static void TrickContinueComplete(Trick trick) => OnTrickContinueComplete.Raise(trick);

    // Weapon bonuses and energy
    public static readonly GameEvent<WeaponBonusInformation> OnCollectWeaponBonus = new();
    public static void CollectWeaponBonus(WeaponBonusInformation bonus) => OnCollectWeaponBonus.Raise(bonus);
    public static readonly GameEvent<List<WeaponBonusInformation>> OnAddWeaponBonusesToInventory = new();
    /// <summary>
    /// Takes several bonuses at once and doesn't raise OnCollectWeaponBonus for each of them.
    /// </summary>
    public static void AddWeaponBonusesToInventory(List<WeaponBonusInformation> bonuses) => OnAddWeaponBonusesToInventory.Raise(bonuses);
    public static readonly GameEvent OnClearWeaponBonusesInventory = new();
    public static void ClearWeaponBonusesInventory() => OnClearWeaponBonusesInventory.Raise();
    public static readonly GameEvent<WeaponBonus> OnInitializeWeaponBonus = new();
    /// <summary>
    /// Passes the WeaponBonus itself, while ActivateWeaponBonus passes only a type and so can't
    /// tell which bonus it came from.
    /// </summary>
    public static void InitializeWeaponBonus(WeaponBonus bonus) => OnInitializeWeaponBonus.Raise(bonus);
    public static readonly GameEvent<WeaponBonusType> OnActivateWeaponBonus = new();
    public static void ActivateWeaponBonus(WeaponBonusType bonusType) => OnActivateWeaponBonus.Raise(bonusType);
    public static readonly GameEvent<WeaponBonusInformation> OnSelectWeaponBonus = new();
    public static void SelectWeaponBonus(WeaponBonusInformation bonus) => OnSelectWeaponBonus.Raise(bonus);
    public static readonly GameEvent OnDeselectWeaponBonus = new();
    /// <summary>
    /// Giving up the selection has its own event, so listeners of OnSelectWeaponBonus needn't
    /// expect a null for it.
    /// </summary>
    public static void DeselectWeaponBonus() => OnDeselectWeaponBonus.Raise();
    public static readonly GameEvent<List<WeaponBonusInformation>, WeaponBonusInformation?, int> OnUpdateWeaponBonusInventory = new();
    /// <summary>
    /// List, selection and index travel together, so a listener gets them in one call and needn't
    /// match up separate events. The selection may be null, and a listener must check it before
    /// use.
    /// </summary>
    public static void UpdateWeaponBonusInventory(List<WeaponBonusInformation> bonuses, WeaponBonusInformation? selected, int index) => OnUpdateWeaponBonusInventory.Raise(bonuses, selected, index);
    public static readonly GameEvent OnWeaponBonusEnergy = new();
    public static void UseWeaponBonusEnergy() => OnWeaponBonusEnergy.Raise();

    /// <summary>Told only when the level changes; the playing gate keeps it.</summary>
    public static readonly GameEvent<int> OnEnableNoEnergy = new();
    /// <summary>
    /// If the process holds level 1, a call with 1 is silent and a call with 2 raises the event.
    /// The level isn't stored here, so the silence depends on NoEnergyLevel being updated. Without
    /// a GameProcess the left side is compared with null, which always differs, and the event is
    /// raised.
    /// </summary>
    public static void EnableNoEnergy(int noEnergyLevel) { if (noEnergyLevel != GameProcess.Instance?.NoEnergyLevel) OnEnableNoEnergy.Raise(noEnergyLevel); }
    public static readonly GameEvent OnDisableNoEnergy = new();
    /// <summary>
    /// Raised only while a process exists and is out of energy, so repeated calls stay silent once
    /// IsNoEnergy is false. Unlike EnableNoEnergy, it does nothing without a process.
    /// </summary>
    public static void DisableNoEnergy() { if (GameProcess.Instance is { IsNoEnergy: true }) OnDisableNoEnergy.Raise(); }

    // Hub area and tutorial triggers
    public static readonly GameEvent<SpecialTrigger> OnSpecialTriggerEnter = new();
    public static void SpecialTriggerEnter(SpecialTrigger trigger) => OnSpecialTriggerEnter.Raise(trigger);
    public static readonly GameEvent<PolygonUpgradeZone> OnUpgradeZoneTriggerEnter = new();
    public static void UpgradeZoneTriggerEnter(PolygonUpgradeZone zone) => OnUpgradeZoneTriggerEnter.Raise(zone);
    public static readonly GameEvent<ZoneTeleporter> OnTeleporterZoneEnter = new();
    /// <summary>
    /// Hands over the teleporter that was entered, so one listener can serve many and tell them
    /// apart.
    /// </summary>
    public static void TeleporterZoneEnter(ZoneTeleporter teleporter) => OnTeleporterZoneEnter.Raise(teleporter);
    public static readonly GameEvent OnStartPolygonRunChallenge = new();
    public static void StartPolygonRunChallenge() => OnStartPolygonRunChallenge.Raise();
}
