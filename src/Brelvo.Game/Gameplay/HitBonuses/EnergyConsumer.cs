using Brelvo.Game.Gameplay.Weapons;
using Brelvo.Game.Level;

namespace Brelvo.Game.Gameplay.HitBonuses;

/// <summary>Takes all sparks of energy that the player carries. Who has none can't strike it.</summary>
public sealed class EnergyConsumer : HitBonus
{
    /// <summary>For every spark.</summary>
    public readonly GameEvent OnEnergyConsumed = new();

    /// <summary>Shown to who carries sparks: they belong here.</summary>
    public required SceneObject Call { get; init; }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        bool isWanted = GameProcess.InstanceOrNone is { IsNoEnergy: true };
        if (Call.ActiveSelf != isWanted) Call.SetActive(isWanted);
    }

    public override bool Collect(SceneObject fromTransform)
    {
        if (fromTransform.FindAbove<PlayerBonusWeaponsInventory>() is not { } inventory
            || !inventory.WeaponBonusesList.Any(b => b.BonusType == WeaponBonusType.Energy))
            return false;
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
