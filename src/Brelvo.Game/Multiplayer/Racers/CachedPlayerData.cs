using Brelvo.Game.Gameplay.Ghosts;

namespace Brelvo.Game.Multiplayer.Racers;

/// <summary>A racer's run, to be watched again.</summary>
/// <param name="Record">His way, oldest first.</param>
public readonly record struct CachedPlayerData(List<GhostPlayer.GhostPlayerTimeState> Record, string Id, string Name, int WeaponId = 0, int HandsId = 0);
