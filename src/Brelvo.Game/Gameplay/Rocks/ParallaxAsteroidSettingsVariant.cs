namespace Brelvo.Game.Gameplay.Rocks;

/// <summary>How many rocks fly at one step of the setting, with the seconds between two starts and between two looks at all of them.</summary>
public readonly record struct ParallaxAsteroidSettingsVariant(int MaxObjects, float SpawnObjectsDelay, float ParallaxCheckStateDelay);

/// <summary>Where and how rocks drift, as data/look/rocks.jsonc says it.</summary>
public sealed record RockSky(
    IReadOnlyList<ParallaxAsteroidSettingsVariant> Amounts, Vector3 Nearest, Vector3 Farthest, float TooLow, float TooFar,
    FromTo Size, FromTo Drift, FromTo Turn, FromTo Seconds, ParticleLook Splinters);
