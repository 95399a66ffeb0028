namespace Brelvo.Game.Player.FirstPerson;

/// <summary>Sparks or light that an item gives off at one moment of its life.</summary>
public sealed class ItemEffect
{
    public enum ItemEffectType
    {
        Hit, StartIdle, Showing,
        /// <summary>A hit that met something in reach, at the place it met.</summary>
        Hitted,
        /// <summary>The same beyond the item's reach.</summary>
        HitOver,
    }

    /// <summary>Address of an object with <see cref="Particles"/>.</summary>
    public required string _effectAsset { get; init; }
    public ItemEffectType _effectType { get; init; }
    /// <summary>Seconds from the moment to the effect.</summary>
    public float _delay { get; init; }
    public SceneObject? _effectSpawnPoint { get; init; }

    public ItemEffectType GetEffectType() => _effectType;
    public float GetDelay() => _delay;
    public SceneObject? GetSpawnPoint() => _effectSpawnPoint;

    public async Task<Particles> GetEffect(LocalAssetLoader loader, CancellationToken life) =>
        await loader.LoadAssetAndInstantiate<Particles>(_effectAsset, _effectSpawnPoint, false).WaitAsync(life);
}
