namespace Brelvo.Game.Gameplay;

/// <summary>What a bonus weapon does.</summary>
public enum WeaponBonusType { Jump, ForwardImpulse, DownImpulse, Energy }
