using Brelvo.Game.Level;
using Brelvo.Game.Player;
using Brelvo.Game.Player.FirstPerson;

namespace Brelvo.Game.Gameplay.Weapons;

/// <summary>
/// The borrowed knives that the player carries, in the order in which he took them. At most one is chosen: that one is in his
/// hand, and good for one use. Sparks of energy weigh: with one, two or three of them he can't use anything.
/// </summary>
public sealed class PlayerBonusWeaponsInventory : Component
{
    const int None = -1, HeaviestSparks = 3;

    /// <summary>A bonus was chosen on the display.</summary>
    public static readonly GameEvent<WeaponBonusInformation> OnChooseWeaponBonus = new();

    public required PlayerAnimationsController PlayerAnimationsController { get; init; }
    /// <summary>Seconds between two changes; less than a frame, so that one press never counts twice.</summary>
    public float ChangeWeaponsDelay { get; init; } = .01f;

    readonly BrelvoInputActions _input = new();
    readonly List<WeaponBonusInformation> _weaponBonusesList = [];
    List<WeaponBonusInformation> _checkpointBonusesList = [];
    int _currentWeaponOrder = None, _checkpointWeaponOrder = None;
    double _canChangeFrom;
    SceneObject? _highlight;

    public IReadOnlyList<WeaponBonusInformation> WeaponBonusesList => _weaponBonusesList;
    public int GetWeaponsCountInInventory() => _weaponBonusesList.Count;

    /// <summary>No sparks weigh him down.</summary>
    public static bool CanUse => GameProcess.InstanceOrNone is not { NoEnergyLevel: >= 1 and <= HeaviestSparks };

    WeaponBonusInformation? Chosen => _currentWeaponOrder == None ? null : _weaponBonusesList[_currentWeaponOrder];
    bool CanChange => Clock.Now >= _canChangeFrom;

    /// <summary>Once the hands hold the player's own knife.</summary>
    public void Initialize()
    {
        Listen(GameEventsManager.OnCollectWeaponBonus, CollectWeaponBonus);
        Listen(GameEventsManager.OnAddWeaponBonusesToInventory, CollectWeaponBonuses);
        Listen(GameEventsManager.OnInitializeWeaponBonus, bonus => Prepare(bonus.GetInformation()));
        Listen(PlayerInput.OnNextWeapon, NextWeapon);
        Listen(PlayerInput.OnPreviousWeapon, PreviousWeapon);
        Listen(PlayerInput.OnUseWeaponBonus, UseWeaponBonus);
        Listen(OnChooseWeaponBonus, ChooseWeaponBonusFromView);
        Listen(
            [
                GameEventsManager.OnTryAgain,
                GameEventsManager.OnRestart,
                GameEventsManager.OnClearWeaponBonusesInventory,
                GameEventsManager.OnEnergyBarrier,
                GameEventsManager.OnStartPolygonRunChallenge,
            ],
            ClearInventory);
        _input.Player.SelectInventoryWeapon.Enable(Life);
        Listen(_input.Player.SelectInventoryWeapon.Performed, HandleSelectFromInput);
    }

    void Prepare(WeaponBonusInformation bonus) => PlayerAnimationsController.AddCachedKnife(bonus.Info, deactivate: true);

    void CollectWeaponBonus(WeaponBonusInformation bonus)
    {
        _weaponBonusesList.Add(bonus);
        Select(_weaponBonusesList.Count - 1);
    }

    /// <summary>Hands over several at once; none of them is chosen.</summary>
    void CollectWeaponBonuses(List<WeaponBonusInformation> bonuses)
    {
        _weaponBonusesList.AddRange(bonuses);
        foreach (var bonus in bonuses) Prepare(bonus);
        Select(None);
    }

    public void NextWeapon() => Change(_currentWeaponOrder + 1);
    public void PreviousWeapon() => Change(_currentWeaponOrder == None ? _weaponBonusesList.Count - 1 : _currentWeaponOrder - 1);

    // The first key is the player's own knife, the second the first that he has borrowed.
    void HandleSelectFromInput()
    {
        if (_weaponBonusesList.Count == 0) return;
        for (var key = Key.D1; key <= Key.D9; key++)
            if (Devices.WasPressed(key)) { Change(key - Key.D1 - 1); return; }
    }

    void ChooseWeaponBonusFromView(WeaponBonusInformation bonus) => Change(Math.Max(_weaponBonusesList.FindIndex(b => b.BonusType == bonus.BonusType), 0));

    void UseWeaponBonus()
    {
        if (Chosen is not { } chosen || !CanUse) return;
        GameEventsManager.ActivateWeaponBonus(chosen.BonusType);
        Burst.On(PlayerAnimationsController.GetCurrentKnife().Object, "Borrowed use", chosen.Light);
        _weaponBonusesList.RemoveAt(_currentWeaponOrder);
        Select(Math.Min(_currentWeaponOrder, _weaponBonusesList.Count - 1));
    }

    /// <returns>Whether there was one of this kind.</returns>
    public bool RemoveWeaponBonus(WeaponBonusType bonusType)
    {
        int found = _weaponBonusesList.FindIndex(b => b.BonusType == bonusType);
        if (found < 0) return false;
        _weaponBonusesList.RemoveAt(found);
        Select(None);
        return true;
    }

    public void ClearInventory()
    {
        _weaponBonusesList.Clear();
        Select(None);
    }

    public void SaveToCheckpoint() => (_checkpointBonusesList, _checkpointWeaponOrder) = ([.. _weaponBonusesList], _currentWeaponOrder);

    public void LoadFromCheckpoint()
    {
        _weaponBonusesList.Clear();
        _weaponBonusesList.AddRange(_checkpointBonusesList);
        Select(_checkpointWeaponOrder);
    }

    void Change(int order)
    {
        if (!CanChange) return;
        Select(order);
        _canChangeFrom = Clock.Now + ChangeWeaponsDelay;
    }

    /// <summary>Puts a knife into the hand; the player's own when there is none in that place.</summary>
    void Select(int order)
    {
        _currentWeaponOrder = order >= 0 && order < _weaponBonusesList.Count ? order : None;
        _highlight?.Destroy();
        _highlight = null;
        if (Chosen is { } chosen)
        {
            PlayerAnimationsController.SetCustomWeapon(chosen.Info);
            GameEventsManager.SelectWeaponBonus(chosen);
            _highlight = Burst.On(PlayerAnimationsController.GetCurrentKnife().Object, "Borrowed glow", chosen.Light);
        }
        else
        {
            PlayerAnimationsController.SetDefaultWeapon();
            GameEventsManager.DeselectWeaponBonus();
        }
        UpdateNoEnergyState();
        GameEventsManager.UpdateWeaponBonusInventory(_weaponBonusesList, Chosen, _currentWeaponOrder);
    }

    void UpdateNoEnergyState()
    {
        int sparks = _weaponBonusesList.Count(b => b.BonusType == WeaponBonusType.Energy);
        if (sparks > 0) GameEventsManager.EnableNoEnergy(sparks); else GameEventsManager.DisableNoEnergy();
    }
}
