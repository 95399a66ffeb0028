namespace Brelvo.Game.Player;

/// <summary>Sparks or light that the player or something of his gives off.</summary>
/// <param name="_effectAsset">Address of an object with <see cref="Particles"/>.</param>
/// <param name="_effectSpawnPoint">Where they appear, unless they are sent elsewhere.</param>
public record PlayerEffect(string _effectAsset, SceneObject? _effectSpawnPoint)
{
    public async Task Play(LocalAssetLoader loader, CancellationToken life, Vector3 elsewhere = default)
    {
        var particles = await loader.LoadAssetAndInstantiate<Particles>(_effectAsset, _effectSpawnPoint, false).WaitAsync(life);
        particles.DestroysItself = true;
        if (elsewhere.LengthSquared() >= 1e-10f) particles.Object.Position = elsewhere;
        else if (_effectSpawnPoint is { } place)
        {
            particles.Object.Position = place.Position;
            particles.Object.SetLayer(place.Layer);
        }
        else Log.Error($"Item effect spawn point is not set! {_effectAsset}");
    }
}
