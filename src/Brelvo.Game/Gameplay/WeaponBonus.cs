namespace Brelvo.Game.Gameplay;

/// <summary>A bonus weapon to pick up.</summary>
public class WeaponBonus : Component;
