namespace Brelvo.Game.Gameplay.Weapons;

/// <summary>What a bonus weapon does.</summary>
public enum WeaponBonusType { Jump, ForwardImpulse, DownImpulse, Energy }
