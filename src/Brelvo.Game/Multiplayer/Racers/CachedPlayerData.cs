namespace Brelvo.Game.Multiplayer.Racers;

/// <summary>What is left of a racer who has finished.</summary>
public readonly record struct CachedPlayerData(string Id, string Name, int WeaponId, int HandsId);
