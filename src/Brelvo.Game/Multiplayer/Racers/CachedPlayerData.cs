using Brelvo.Game.Gameplay.Ghosts;

namespace Brelvo.Game.Multiplayer.Racers;

/// <summary>A racer's run, to be watched again with his own hands, also when he has left.</summary>
/// <param name="Record">His way, oldest first; empty when nothing of it was seen.</param>
public readonly record struct CachedPlayerData(IReadOnlyList<GhostPlayer.GhostPlayerTimeState> Record, string Id, string Name, int WeaponId, int HandsId);
