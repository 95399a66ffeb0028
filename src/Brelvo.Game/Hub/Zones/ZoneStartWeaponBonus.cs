using Brelvo.Game.Gameplay;
using Brelvo.Game.Gameplay.Weapons;
using Brelvo.Game.Hub.Look;
using Brelvo.Game.Hub.Managers;
using Brelvo.Game.Player;

namespace Brelvo.Game.Hub.Zones;

/// <summary>A rack whose weapon waits for the player at the start of every walk. Its hoop hands all of them out anew.</summary>
public sealed class ZoneStartWeaponBonus : PolygonZone
{
    public WeaponBonusInformation GetWeaponBonusInformation() => WeaponBonusInformation.Of(Info.Weapon);

    public void SpawnEffectCollect() => Burst.At(Object.Position + Vector3.UnitY * 3, "Borrowed knife");

    protected override SceneObject Build()
    {
        var rack = HubThings.Thing("weapon", StandMesh.BuildWeapon);
        rack.Add(HubThings.At(WeaponBonusTemplate.View(Info.Weapon, 2.4f), new(0, 2.3f, 0), 40));
        rack.Add(new SceneObject("Hoop")
        {
            Tag = PlayerTrigger.SpecialTrigger,
            Components =
            {
                new SphereCollider { Radius = 1.2f, IsTrigger = true },
                new SpecialTrigger { TriggerName = PolygonStartBonusWeaponsController.RefreshTrigger },
            },
        });
        return rack;
    }
}
