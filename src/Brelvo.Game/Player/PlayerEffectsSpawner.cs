namespace Brelvo.Game.Player;

/// <summary>Light under the player's feet when he jumps.</summary>
public sealed class PlayerEffectsSpawner : Component
{
    /// <summary>Address of an object with particles, and where it appears.</summary>
    public sealed record PlayerEffect(string _effectAsset, SceneObject? _effectSpawnPoint)
    {
        public SceneObject? GetSpawnPoint() => _effectSpawnPoint;

        public Task<Particles> GetEffect(LocalAssetLoader loader, CancellationToken life) =>
            loader.LoadAssetAndInstantiate<Particles>(_effectAsset, _effectSpawnPoint, false).WaitAsync(life);
    }

    public required PlayerEffect _jumpEffect { get; init; }
    public required PlayerEffect _fastJumpEffect { get; init; }

    readonly LocalAssetLoader _localAssetLoader = new();

    protected override void OnStart()
    {
        if (Get<Player>() is { } player) Listen(player.OnJumped, fast => Run(_ => fast ? SpawnFastJumpEffect() : SpawnJumpEffect()));
    }

    public Task SpawnJumpEffect() => Spawn(_jumpEffect);
    public Task SpawnFastJumpEffect() => Spawn(_fastJumpEffect);

    async Task Spawn(PlayerEffect effect)
    {
        var light = await effect.GetEffect(_localAssetLoader, Life.Token);
        light.DestroysItself = true;
        if (effect.GetSpawnPoint() is { } place) light.Object.Position = place.Position;
        else Log.Error($"Item effect spawn point is not set! ({this})");
    }
}
