namespace Brelvo.Game.Gameplay.Weapons;

/// <summary>A bonus weapon to pick up.</summary>
public class WeaponBonus : Component;
