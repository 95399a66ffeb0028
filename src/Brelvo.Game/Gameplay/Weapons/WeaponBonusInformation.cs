namespace Brelvo.Game.Gameplay.Weapons;

/// <summary>One kind of bonus weapon, as a designer wrote it.</summary>
public class WeaponBonusInformation;
