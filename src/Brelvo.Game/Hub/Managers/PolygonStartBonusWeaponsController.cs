/*
 * Fills the player's inventory with the weapon bonuses of the unlocked start zones. In a game
 * scene this happens on initialization, on restart, on a new try and whenever the refresh trigger
 * is entered, through the same method each time.
 */
using Brelvo.Game.Gameplay;
using Brelvo.Game.Hub.Zones;
using Brelvo.Game.Level;

namespace Brelvo.Game.Hub.Managers;

/// <summary>Hands the player the weapons that wait for him at the start of every walk.</summary>
public sealed class PolygonStartBonusWeaponsController : Component, IHubManager
{
    /// <summary>Whoever steps into such a trigger has them all anew.</summary>
    public const string RefreshTrigger = "refresh_bonuses";

    Polygon _polygon = null!;

    public void Initialize(Polygon polygon)
    {
        _polygon = polygon;
        // Elsewhere nothing is handed out and no event is listened to.
        if (!GameController.IsGameScene) return;
        RefreshPlayerBonusWeapons();
        Listen(GameEventsManager.OnRestart, RefreshPlayerBonusWeapons, Turn.Service);
        Listen(GameEventsManager.OnTryAgain, RefreshPlayerBonusWeapons, Turn.Service);
        Listen(GameEventsManager.OnSpecialTriggerEnter, CheckSpecialTrigger);
    }

    public void RefreshPlayerBonusWeapons()
    {
        // Clearing first makes each refill a replacement, so repeated ones don't pile up. With no
        // unlocked zone it stays cleared.
        GameEventsManager.ClearWeaponBonusesInventory();
        var weapons = _polygon.Zones<ZoneStartWeaponBonus>().Where(z => z.IsUnlocked).Select(z => z.GetWeaponBonusInformation()).ToList();
        if (weapons.Count > 0) GameEventsManager.AddWeaponBonusesToInventory(weapons);
    }

    void CheckSpecialTrigger(SpecialTrigger trigger)
    {
        if (trigger.TriggerName != RefreshTrigger) return;
        RefreshPlayerBonusWeapons();
        Sounds.Play("Knife stab 1");
        Sounds.Play("Grab 1");
        // Only a trigger that sits beneath a weapon zone shows the effect; the refill happens
        // either way.
        trigger.Object.FindAbove<ZoneStartWeaponBonus>()?.SpawnEffectCollect();
    }
}
