using Brelvo.Game.Gameplay.Weapons;

namespace Brelvo.Game.Gameplay.HitBonuses;

/// <summary>Takes all sparks of energy that the player carries. Who has none can't strike it.</summary>
public sealed class EnergyConsumer : HitBonus
{
    /// <summary>For every spark.</summary>
    public readonly GameEvent OnEnergyConsumed = new();

    public SceneObject? CustomTeleportPoint { get; init; }

    public override bool Collect(SceneObject fromTransform)
    {
        if (fromTransform.FindAbove<PlayerBonusWeaponsInventory>() is not { } inventory || !inventory.WeaponBonusesList.Any(b => b.BonusType == WeaponBonusType.Energy)) return false;
        base.Collect(fromTransform);
        while (inventory.RemoveWeaponBonus(WeaponBonusType.Energy))
        {
            OnEnergyConsumed.Raise();
            DebugLog.Write("energy consumed");
        }
        Sounds.PlayAt("Destroy collectable 1", Object);
        Sounds.PlayAt("Energy fill", Object);
        if (CustomTeleportPoint.OrNone() is { } point) GameEventsManager.CollectTeleportToCustomPoint(point);
        return true;
    }
}
