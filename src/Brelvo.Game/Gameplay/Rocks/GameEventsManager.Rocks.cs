/*
 * Passes on that a rock was hit; LevelParalaxObjectsGenerator listens and decides whether it
 * shatters.
 */
using Brelvo.Game.Gameplay.Rocks;

namespace Brelvo.Game.Core;

/// <summary>Drifting rocks.</summary>
public static partial class GameEventsManager
{
    public static readonly GameEvent<ParallaxObject> OnParallaxObjectHit = new();
    public static void ParallaxObjectHit(ParallaxObject rock) => OnParallaxObjectHit.Raise(rock);
}
