/*
 * Pairs each event about weapon bonuses and energy with a method that raises it, so senders and
 * listeners needn't know each other. The methods hand their arguments on as they are and keep no
 * state. Those for the lack of energy first compare with GameProcess, so that repeated calls stay
 * silent once it holds the new state.
 */
using Brelvo.Game.Gameplay.Weapons;
using Brelvo.Game.Level;

namespace Brelvo.Game.Core;

/// <summary>Weapon bonuses and energy.</summary>
public static partial class GameEventsManager
{
    public static readonly GameEvent<WeaponBonusInformation> OnCollectWeaponBonus = new();
    public static void CollectWeaponBonus(WeaponBonusInformation bonus) => OnCollectWeaponBonus.Raise(bonus);
    public static readonly GameEvent<List<WeaponBonusInformation>> OnAddWeaponBonusesToInventory = new();
    public static void AddWeaponBonusesToInventory(List<WeaponBonusInformation> bonuses) => OnAddWeaponBonusesToInventory.Raise(bonuses);
    public static readonly GameEvent OnClearWeaponBonusesInventory = new();
    public static void ClearWeaponBonusesInventory() => OnClearWeaponBonusesInventory.Raise();
    public static readonly GameEvent<WeaponBonus> OnInitializeWeaponBonus = new();
    public static void InitializeWeaponBonus(WeaponBonus bonus) => OnInitializeWeaponBonus.Raise(bonus);
    public static readonly GameEvent<WeaponBonusType> OnActivateWeaponBonus = new();
    public static void ActivateWeaponBonus(WeaponBonusType bonusType) => OnActivateWeaponBonus.Raise(bonusType);
    public static readonly GameEvent<WeaponBonusInformation> OnSelectWeaponBonus = new();
    public static void SelectWeaponBonus(WeaponBonusInformation bonus) => OnSelectWeaponBonus.Raise(bonus);
    public static readonly GameEvent OnDeselectWeaponBonus = new();
    public static void DeselectWeaponBonus() => OnDeselectWeaponBonus.Raise();
    /// <summary>
    /// The selected bonus may be null, so listeners must allow for that before they use it.
    /// </summary>
    public static readonly GameEvent<List<WeaponBonusInformation>, WeaponBonusInformation?, int> OnUpdateWeaponBonusInventory = new();
    public static void UpdateWeaponBonusInventory(List<WeaponBonusInformation> bonuses, WeaponBonusInformation? selected, int index) =>
        OnUpdateWeaponBonusInventory.Raise(bonuses, selected, index);
    public static readonly GameEvent OnWeaponBonusEnergy = new();
    /// <summary>
    /// Called while OnActivateWeaponBonus is being handled, if the type is Energy, and before the
    /// movement element reaches the player.
    /// </summary>
    public static void UseWeaponBonusEnergy() => OnWeaponBonusEnergy.Raise();

    /// <summary>Told only when the level changes; the playing gate keeps it.</summary>
    public static readonly GameEvent<int> OnEnableNoEnergy = new();
    /// <summary>
    /// At level 2, a call with 2 raises nothing and one with 3 does. Without a GameProcess the
    /// comparison is with null, so any level is raised, whereas DisableNoEnergy then stays silent.
    /// </summary>
    public static void EnableNoEnergy(int noEnergyLevel)
    {
        if (noEnergyLevel != GameProcess.InstanceOrNone?.NoEnergyLevel) OnEnableNoEnergy.Raise(noEnergyLevel);
    }
    public static readonly GameEvent OnDisableNoEnergy = new();
    public static void DisableNoEnergy() { if (GameProcess.InstanceOrNone is { IsNoEnergy: true }) OnDisableNoEnergy.Raise(); }
}
