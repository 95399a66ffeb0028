namespace Brelvo.Game.Player.FirstPerson;

/// <summary>What an item gives off at one moment of its life.</summary>
/// <param name="_delay">Seconds from the moment to the effect.</param>
public sealed record ItemEffect(ItemEffect.ItemEffectType _effectType, string _effectAsset, SceneObject? _effectSpawnPoint, float _delay)
    : PlayerEffect(_effectAsset, _effectSpawnPoint)
{
    public enum ItemEffectType
    {
        Hit, StartIdle, Showing,
        /// <summary>A hit that met something in reach, at the place it met.</summary>
        Hitted,
        /// <summary>The same beyond the item's reach.</summary>
        HitOver,
    }
}
