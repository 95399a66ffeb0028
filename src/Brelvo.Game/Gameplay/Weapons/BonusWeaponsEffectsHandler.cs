/*
 * Answers OnActivateWeaponBonus by looking up what belongs to the type, playing its sound if there
 * is one and handing its movement element to the player; with no PlayerController set, sound and
 * energy event still happen.
 */
using Brelvo.Game.Player;

namespace Brelvo.Game.Gameplay.Weapons;

/// <summary>Turns a used knife into a push on the player.</summary>
public sealed class BonusWeaponsEffectsHandler : Component
{
    public PlayerController? PlayerController { get; set; }

    protected override void OnEnable() => Listen(GameEventsManager.OnActivateWeaponBonus, ActivateBonus);

    void ActivateBonus(WeaponBonusType bonusType)
    {
        DebugLog.Write($"Bonus activated: {bonusType}");
        var bonus = WeaponBonusInformation.Of(bonusType);
        if (bonus.Sound != null) Sounds.Play(bonus.Sound);
        if (bonusType == WeaponBonusType.Energy) GameEventsManager.UseWeaponBonusEnergy();
        PlayerController?.AddMovementElement(bonus.MovementElement);
    }
}
